import { Component } from '../../engine/component';
import type { Unit } from './unit';
import type { eUnitHurtType } from './unit_event';

/** The part of `UnitHealth` that the other components of a unit use. */
export abstract class HitPoints extends Component {
  abstract onHurt(source: Unit | null, damage: number, hurtType: eUnitHurtType): void;
  abstract onHeal(source: Unit | null, amount: number): void;
  abstract isDead(): boolean;
}
