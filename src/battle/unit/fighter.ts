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

/** The part of a soldier that the other components of his node and the battle field use. */
export abstract class Fighter extends Component {
  /** The soldier kind. */
  soldier!: LocalSoldier;
  /** The avatar of the soldier or of his skin. */
  avatarEntry!: AvatarRow;
  /** Additional strength from his wave, in percent. */
  extraPercent = 0;
  unit!: Unit;
  unitHealth!: UnitHealth;
  unitAttribute!: UnitAttribute;
  unitSkillPackage!: UnitSkillPackage;
  unitBuffPackage!: UnitSkillBuffPackage;

  abstract get isWalking(): boolean;
  /** Uses every skill that is ready. Returns true if a skill was used. */
  abstract tryUseSkill(): boolean;

  onAttackDamage(target: Unit, damage: number): void {
    attack(this, target, damage);
  }

  onHurt(source: Unit | null, damage: number, hurtType: eUnitHurtType): void {
    hurt(this.unit, source, damage, hurtType);
  }
}
