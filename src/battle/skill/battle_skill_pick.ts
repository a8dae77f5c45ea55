/*
 * Strikes enemies through bullets created at the x position of each target. `onEnable` takes the
 * number of hits from the skill, after the base class has loaded it, and each tick then tries one
 * random enemy. The subclasses decide which enemies can be reached and at what height the bullet
 * starts.
 */
import { GameDefine } from '../../data/game_define';
import { battleChance } from '../battle_chance';
import type { Fighter } from '../unit/fighter';
import { TickingSkill } from './battle_skill';

/** Hits random enemies one after another, each only once. The damage is a part of the enemy's maximum hit points. */
abstract class PickSkill extends TickingSkill {
  protected readonly _oneBulletTime = 0.125;
  protected readonly _damageEnemyDic = new Set<number>();
  protected abstract readonly bullet: string;

  protected abstract reaches(target: Fighter): boolean;
  protected abstract getHeight(target: Fighter): number;

  override onEnable(): void {
    super.onEnable();
    this._bulletCountMax = this._skill.getAttr1();
  }

  protected tick(): void {
    const ids = [...this.hostiles.keys()];
    if (!ids.length) {
      this.finish();
      return;
    }
    const id = ids[Math.floor(battleChance() * ids.length)];
    // A repeated pick uses up the tick but isn't counted as a hit.
    if (this._damageEnemyDic.has(id)) return;
    // Marked before the test of `reaches`, so an enemy out of reach is not tested again.
    this._damageEnemyDic.add(id);
    const target = this.hostiles.get(id)!;
    if (!this.reaches(target)) return;
    // With a second value of 30 and 250 maximum hit points: 7500 / 100 = 75.
    const damage = Math.floor((this._skill.getAttr2() * target.unitHealth.maxHP) / 100);
    const { node, unit } = target;
    const y = this.getHeight(target);
    this.battleManager.createBullet(null, this.bullet, node.x, y, 0, 1, damage, this.teamID, unit);
    this.count();
  }
}

export class BattleSkillEarthquake extends PickSkill {
  skillID = 2;
  protected readonly bullet = GameDefine.prefabBattleSkillEarthquake;
  protected reaches = (target: Fighter) => !target.avatarEntry.height;
  protected getHeight = (target: Fighter) => target.node.y;
}

export class BattleSkillTornado extends PickSkill {
  skillID = 4;
  protected readonly bullet = GameDefine.prefabBattleSkillTornado;
  protected reaches = () => true;
  protected getHeight = () => this.battleManager.spawnPositionOfPlayer.y - 20;
}
