import type { LocalSoldier } from '../../army/local_soldier';
import type { AvatarRow } from '../../data/avatar_config';
import { Component } from '../../engine/component';
import { attack, hurt } from './damage';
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
  /** Uses every skill that is ready. True when a skill was used. */
  abstract tryUseSkill(): boolean;

  onAttackDamage(target: Unit, damage: number): void {
    attack(this, target, damage);
  }

  onHurt(source: Unit | null, damage: number, hurtType: eUnitHurtType): void {
    hurt(this.unit, source, damage, hurtType);
  }
}
