import type { AttributeSystem } from '../../army/attribute_system';
import { Component } from '../../engine/component';

/** The fighting values of a unit. */
export class UnitAttribute extends Component {
  attributeSystem!: AttributeSystem;
}
