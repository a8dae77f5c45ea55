import type { AttributeSystem } from '../../army/attribute_system';
import { Component } from '../../engine/component';

/** The attributes of a unit. */
export class UnitAttribute extends Component {
  attributeSystem!: AttributeSystem;
}
