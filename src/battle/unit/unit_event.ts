import { event } from '../../engine/event';
import type { Unit } from './unit';
/** Events of units that are damaged or healed. */
export const sUnitHealthEvent = {
  /** Emitted on the unit's node. */
  hurt: event<[damage: number, teamID: number]>('sUnitHealthEvent.hurt'),
  /** Emitted on `sGGame`. Shows a damage number. */
  damageResult: event<[result: UnitDamageResult]>('sUnitHealthEvent.damageResult'),
} as const;

/** Emitted on the soldier's node. They trigger buffs. */
export const sSoldierNodeEvent = {
  attack: event<[target: Unit, damage: number]>('sSoldierNodeEvent.attack'),
  hurt: event<[source: Unit | null, damage: number]>('sSoldierNodeEvent.hurt'),
} as const;

/** Kinds of damage. The member's name is part of the path of the damage number's layout. */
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

/** The data of one damage number. */
export interface UnitDamageResult {
  unitID: number;
  damage: number | null;
  hurtType: eUnitHurtType;
}
