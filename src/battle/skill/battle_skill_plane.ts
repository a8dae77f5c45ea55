/*
 * Moves a plane across the lane in battle time and drops missiles at intervals until it is well
 * past the far end. `onEnable` sets the start, the direction and the finish, and `battleUpdate`
 * derives the position from the start and the elapsed time. `battleManager` must be set before the
 * node is enabled, since `onEnable` reads the spawn points from it.
 */
import { GameDefine } from '../../data/game_define';
import { battleChance } from '../battle_chance';
import { BattleSkill, defaultDamage } from './battle_skill';

const speed = 400;
const height = 500;
const missileInterval = 0.17;
/** Distance that the plane flies beyond the end of the lane. */
const margin = 300;

/** A plane that flies over the lane and drops missiles. */
export class BattleSkillPlane extends BattleSkill {
  skillID = 0;
  private _passTime = 0;
  private _passTimeCreateBullet = 0;
  private readonly _startPos = { x: 0, y: 0 };
  private _bulletFinishX = 0;
  private _dir = 1;

  override onEnable(): void {
    super.onEnable();
    const { node, _startPos, isEnemys } = this;
    const { spawnPositionOfPlayer: left, spawnPositionOfEnemy: right, totalLength } = this.battleManager;
    this._dir = isEnemys ? -1 : 1;
    const start = isEnemys ? right : left;
    // Between 250 (chance 0) and 350 (chance 1) behind the spawn point.
    _startPos.x = start.x - this._dir * (250 + 100 * battleChance());
    _startPos.y = start.y + height;
    this._bulletFinishX = isEnemys ? left.x : left.x + totalLength;
    node.setPosition(_startPos.x, _startPos.y);
    node.scaleX = Math.abs(node.scaleX) * this._dir;
  }

  protected battleUpdate(dt: number): void {
    const { battleManager, node, _startPos, _dir } = this;
    this._passTime += dt;
    this._passTimeCreateBullet += dt;
    node.x = _startPos.x + _dir * this._passTime * speed;
    if (this._passTimeCreateBullet > missileInterval) {
      this._passTimeCreateBullet = 0;
      const way = node.x - battleManager.spawnPositionOfPlayer.x;
      if (way > 0 && way < battleManager.totalLength) this.drop();
    }
    // `_dir` makes one test serve both directions: with a finish at 0 and direction -1, an x of
    // -301 gives 301, which is over the margin.
    if ((node.x - this._bulletFinishX) * _dir > margin) this.finish();
  }

  private drop(): void {
    const { x, y } = this.node;
    const missile = GameDefine.prefabBattleSkillMissile;
    this.battleManager.createBullet(null, missile, x, y, 270, 1, defaultDamage, this.teamID);
  }
}
