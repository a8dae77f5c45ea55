import type { LocalSoldier } from '../../army/local_soldier';
import type { AvatarRow } from '../../data/avatar_config';
import { Component } from '../../engine/component';
import type { Unit } from './unit';
import type { UnitAttribute } from './unit_attribute';
import type { eUnitHurtType } from './unit_event';
import type { UnitHealth } from './unit_health';
import type { UnitSkillBuffPackage } from './unit_skill_buff_package';
import type { UnitSkillPackage } from './unit_skill_package';

/** What the parts of a unit, and the field, know of the soldier on its node. */
export abstract class Fighter extends Component {
  /** The kind, as the player's roster has it. */
  soldier!: LocalSoldier;
  /** The look in use. */
  avatarEntry!: AvatarRow;
  /** Extra strength that his wave has given him, in percent. */
  extraPercent = 0;
  unit!: Unit;
  unitHealth!: UnitHealth;
  unitAttribute!: UnitAttribute;
  unitSkillPackage!: UnitSkillPackage;
  unitBuffPackage!: UnitSkillBuffPackage;

  abstract get isWalking(): boolean;
  /** Deals a blow, with everything that this soldier's own strength adds to it. */
  abstract onAttackDamage(target: Unit, damage: number): void;
  /** Takes a blow, with everything that softens it. */
  abstract onHurt(source: Unit | null, damage: number, hurtType: eUnitHurtType): void;
}
