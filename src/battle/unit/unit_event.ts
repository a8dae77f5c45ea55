import { event } from '../../engine/event';
import type { Unit } from './unit';
/** What a body on the lane tells when it is struck. */
export const sUnitHealthEvent = {
  /** On the unit's node: (damage, team) */
  hurt: event<[damage: number, teamID: number]>('sUnitHealthEvent.hurt'),
  /** On the hub: (UnitDamageResult), the number that floats up. */
  damageResult: event<[result: UnitDamageResult]>('sUnitHealthEvent.damageResult'),
} as const;

/** On the soldier's own node; buffs answer them. */
export const sSoldierNodeEvent = {
  attack: event<[target: Unit, damage: number]>('sSoldierNodeEvent.attack'),
  hurt: event<[source: Unit | null, damage: number]>('sSoldierNodeEvent.hurt'),
} as const;

/** The member's name chooses the layout of the floating number. */
export enum eUnitHurtType {
  invalid = 0,
  normal = 1,
  critical = 2,
  extra = 3,
  splash = 4,
  shield = 5,
  oneHitKill = 6,
  immuneDamage = 7,
  heal = 8,
}

/** One floating number. */
export interface UnitDamageResult {
  unitID: number;
  damage: number | null;
  hurtType: eUnitHurtType;
}
