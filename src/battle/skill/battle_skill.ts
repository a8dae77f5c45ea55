import { type LocalSkill, LocalSkillPackage } from '../../army/local_skill';
import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import type { BattleField } from '../battle_field';
import { enumTeam } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';
import type { Fighter } from '../unit/fighter';

/** Damage of skills without a value in the table. */
export const defaultDamage = 10000;

/** One use of a player's skill. Its node is removed when the effect is over. */
export abstract class BattleSkill extends Component {
  battleManager!: BattleField;
  /** Id of the skill whose attributes are used. 0 for none. */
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

  /** True when the developers' panel uses the skill for the enemy. */
  protected get isEnemys(): boolean {
    return this.battleManager.localBattle.debugEnemyOperate;
  }

  protected get teamID(): enumTeam {
    return this.isEnemys ? enumTeam.enemy : enumTeam.player;
  }

  /** The soldiers that it can hit, by unit id. */
  protected get hostiles(): ReadonlyMap<number, Fighter> {
    const { playerSoldierDic, enemySoldierDic } = this.battleManager;
    return this.isEnemys ? playerSoldierDic : enemySoldierDic;
  }

  protected finish(): void {
    sGNode.destoryNode(this.node);
  }
}

/** A skill that acts `_bulletCountMax` times, every `_oneBulletTime` battle seconds. */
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

  /** Counts one action, and ends the skill after the last one. */
  protected count(): void {
    if (++this._bulletCount >= this._bulletCountMax) this.finish();
  }
}
