import { sGGame } from '../../framework/g_game';
import { battleChance } from '../battle_chance';
import { sBattleManagerEvent } from '../battle_manager_event';
import type { Fighter } from '../unit/fighter';
import { eUnitHurtType } from '../unit/unit_event';
import { BattleSkill, defaultDamage } from './battle_skill';

/** Distance outside the lane at which the movement starts and ends. */
const margin = 300;
/** Hits enemies up to this distance ahead. */
const reach = 150;

/** A skill that moves along the lane, hits every enemy once and pushes some of them along. */
abstract class SweepSkill extends BattleSkill {
  protected abstract readonly _moveSpeed: number;
  /** Whether the skill's node moves along the lane. */
  protected abstract readonly moves: boolean;
  /** If true, it moves in the opposite direction when the enemy uses it. */
  protected readonly turns: boolean = true;

  protected _passTime = 0;
  protected readonly _startPos = { x: 0, y: 0 };
  protected _bulletFinishX = 0;
  protected _dir = 1;
  /** Position up to which the previous update has hit enemies. */
  private lastX = 0;
  private readonly _damageEnemyDic = new Set<number>();
  private readonly _pushEnemyDic = new Set<number>();

  /** Whether the next soldier that survives the hit is pushed along. */
  protected abstract pushes(): boolean;

  override onEnable(): void {
    super.onEnable();
    const { battleManager, _startPos, node } = this;
    const { spawnPositionOfPlayer: left, spawnPositionOfEnemy: right, totalLength } = battleManager;
    const comesFromRight = this.turns && this.isEnemys;
    this._dir = comesFromRight ? -1 : 1;
    const start = comesFromRight ? right : left;
    Object.assign(_startPos, { x: start.x - this._dir * margin, y: start.y });
    this._bulletFinishX = comesFromRight ? left.x : left.x + totalLength;
    this.lastX = _startPos.x + reach;
    node.setPosition(_startPos.x, _startPos.y);
    node.scaleX = Math.abs(node.scaleX) * this._dir;
  }

  protected battleUpdate(dt: number): void {
    this._passTime += dt;
    const front = this._startPos.x + this._dir * this._passTime * this._moveSpeed;
    if (this.moves) this.node.x = front;
    if ((front - this._bulletFinishX) * this._dir > margin) {
      this.finish();
      return;
    }
    this.strikeAt(front + reach);
    if (front < this._bulletFinishX) this.carry(front);
  }

  /** Also hits soldiers between the previous position and `x`. On a slow device they would be missed otherwise. */
  private strikeAt(x: number): void {
    const damage = this._skill.getAttr1() || defaultDamage;
    const middle = (x + this.lastX) / 2;
    const halfWay = Math.abs(x - this.lastX) / 2;
    this.lastX = x;
    for (const [id, fighter] of this.hostiles) {
      if (Math.abs(fighter.node.x - middle) >= halfWay + fighter.soldier.entry.bodyWidth / 2) continue;
      if (this._damageEnemyDic.has(id)) continue;
      this._damageEnemyDic.add(id);
      const { x, y } = fighter.node;
      sGGame.emit(sBattleManagerEvent.skillStrike, this.node.name, x, y);
      fighter.onHurt(null, damage, eUnitHurtType.normal);
      if (fighter.unitHealth.hp > 0 && this.pushes()) this._pushEnemyDic.add(id);
    }
  }

  private carry(front: number): void {
    for (const id of this._pushEnemyDic) {
      const fighter: Fighter | undefined = this.hostiles.get(id);
      if (fighter && fighter.node.x < front) fighter.node.x = front;
    }
  }
}

export class BattleSkillTsunami extends SweepSkill {
  skillID = 3;
  protected readonly _moveSpeed = 200;
  protected readonly moves = true;
  protected override readonly turns = false;
  protected pushes = () => true;
}

/** The cannon. It doesn't move, and its shot is fast. */
export class BattleSkillConnon extends SweepSkill {
  skillID = 7;
  protected readonly _moveSpeed = 2400;
  protected readonly moves = false;
  protected pushes = () => 100 * battleChance() <= this._skill.getAttr2();
}

export class BattleSkillTank extends SweepSkill {
  skillID = 7;
  protected readonly _moveSpeed = 200;
  protected readonly moves = true;
  protected pushes = () => this._skill.getAttr2() < 100 * battleChance();
}
