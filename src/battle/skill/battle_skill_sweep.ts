import { sGGame } from '../../framework/g_game';
import { battleChance } from '../battle_chance';
import { sBattleManagerEvent } from '../battle_manager_event';
import type { Fighter } from '../unit/fighter';
import { eUnitHurtType } from '../unit/unit_event';
import { BattleSkill, defaultDamage } from './battle_skill';

/** A sweep begins so far before the lane, and ends so far behind it. */
const margin = 300;
/** It strikes so far before its front. */
const reach = 150;

/** A front that runs along the lane, strikes everybody once, and carries some of them along. */
abstract class SweepSkill extends BattleSkill {
  protected abstract readonly _moveSpeed: number;
  /** Whether the node runs with the front. */
  protected abstract readonly moves: boolean;
  /** The side that casts it decides from where it comes. */
  protected readonly turns: boolean = true;

  protected _passTime = 0;
  protected readonly _startPos = { x: 0, y: 0 };
  protected _bulletFinishX = 0;
  protected _dir = 1;
  /** Where it struck in the last moment. */
  private lastX = 0;
  private readonly _damageEnemyDic = new Set<number>();
  private readonly _pushEnemyDic = new Set<number>();

  /** Whether a soldier who survives the blow is carried along. */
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

  /** Also those whom a quick front has passed since its last place, or slow machines would miss them. */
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

/** The great gun. It stays where it is; its shot is quick. */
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
