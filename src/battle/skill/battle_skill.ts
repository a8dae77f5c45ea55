import { type LocalSkill, LocalSkillPackage } from '../../army/local_skill';
import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import type { BattleField } from '../battle_field';
import { enumTeam } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';
import type { Fighter } from '../unit/fighter';

/** Dealt where a skill has no damage of its own. */
export const defaultDamage = 10000;

/** One cast of a player's skill: it lives on the lane until it has done its work. */
export abstract class BattleSkill extends Component {
  battleManager!: BattleField;
  /** Row of the skill whose attributes count; 0 for none. */
  abstract skillID: number;
  protected _skill!: LocalSkill;

  protected abstract battleUpdate(dt: number): void;

  override onEnable(): void {
    this._skill = sGGame.localModel.getModule(LocalSkillPackage).getSkill(this.skillID)!;
    sGGame.on(sLocalBattleEvent.battleUpdate, this.battleUpdate, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** Developers may cast for the enemy. */
  protected get isEnemys(): boolean {
    return this.battleManager.localBattle.debugEnemyOperate;
  }

  protected get teamID(): enumTeam {
    return this.isEnemys ? enumTeam.enemy : enumTeam.player;
  }

  /** Whom it strikes, by unit id. */
  protected get hostiles(): ReadonlyMap<number, Fighter> {
    const { playerSoldierDic, enemySoldierDic } = this.battleManager;
    return this.isEnemys ? playerSoldierDic : enemySoldierDic;
  }

  protected finish(): void {
    sGNode.destoryNode(this.node);
  }
}

/** A cast that does something every so many battle seconds, a number of times. */
export abstract class TickingSkill extends BattleSkill {
  protected _passTime = 0;
  protected abstract readonly _oneBulletTime: number;
  protected _bulletCount = 0;
  protected _bulletCountMax = 0;

  protected abstract tick(): void;

  protected battleUpdate(dt: number): void {
    this._passTime += dt;
    if (this._passTime <= this._oneBulletTime) return;
    this._passTime = 0;
    this.tick();
  }

  /** After the last one the cast is over. */
  protected count(): void {
    if (++this._bulletCount >= this._bulletCountMax) this.finish();
  }
}
