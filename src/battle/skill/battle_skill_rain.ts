/*
 * Drops a set number of objects from above the lane, one per tick. `onEnable` reads the number,
 * and each tick draws a random place, angle and size, creates the bullet and counts it, which ends
 * the skill after the last. The subclasses differ in pace, bullet and the skill values that hold
 * number and damage.
 */
import type { LocalSkill } from '../../army/local_skill';
import { GameDefine } from '../../data/game_define';
import { battleChance } from '../battle_chance';
import { defaultDamage, TickingSkill } from './battle_skill';

/** Start height above the lane. */
const _maxSkyY = 700;

/** Objects fall at random places of the lane. The first one falls on the enemy that has been there longest. */
abstract class RainSkill extends TickingSkill {
  protected abstract readonly bullet: string;

  protected abstract getCount(skill: LocalSkill): number;
  protected abstract getDamage(skill: LocalSkill): number;

  override onEnable(): void {
    super.onEnable();
    this._bulletCountMax = this.getCount(this._skill);
  }

  protected tick(): void {
    const { battleManager } = this;
    const { x: left, y } = battleManager.spawnPositionOfPlayer;
    let angle = 260 + 20 * battleChance();
    let x = left + battleChance() * battleManager.totalLength;
    const scale = (120 + 70 * battleChance()) / 100;
    // A `Map` yields its values in insertion order, so the first one is the oldest. With no
    // enemies `oldest` is undefined and the random place stays.
    const [oldest] = this._bulletCount ? [] : this.hostiles.values();
    if (oldest) {
      x = oldest.node.x;
      angle = 270;
    }
    // A damage of 0 counts as not set and becomes 10000.
    const damage = this.getDamage(this._skill) || defaultDamage;
    battleManager.createBullet(null, this.bullet, x, y + _maxSkyY, angle, scale, damage, this.teamID);
    this.count();
  }
}

export class BattleSkillStone extends RainSkill {
  skillID = 1;
  protected readonly _oneBulletTime = 0.225;
  protected readonly bullet = GameDefine.prefabBattleSkillStone;
  protected getCount = (skill: LocalSkill) => skill.getAttr1();
  protected getDamage = (skill: LocalSkill) => skill.getAttr2();
}

export class BattleSkillArrow extends RainSkill {
  skillID = 5;
  protected readonly _oneBulletTime = 0.125;
  protected readonly bullet = GameDefine.prefabBattleSkillArrow;
  /**
   * The fourth value replaces the second and isn't added to it: a second value of 20 and a fourth
   * of 30 give 30 arrows, 20 and 0 give 20.
   */
  protected getCount = (skill: LocalSkill) => skill.getAttr4() || skill.getAttr2();
  protected getDamage = (skill: LocalSkill) => skill.getAttr1();
}

/** The boulders of the catapult. */
export class BattleSkillTonecastn extends RainSkill {
  skillID = 6;
  protected readonly _oneBulletTime = 0.225;
  protected readonly bullet = GameDefine.prefabBattleSkillStonecastn;
  protected getCount = (skill: LocalSkill) => skill.getAttr4() || skill.getAttr2();
  protected getDamage = (skill: LocalSkill) => skill.getAttr1();
}
