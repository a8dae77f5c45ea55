import { LocalSkillPackage } from '../../src/army/local_skill';
import { seedBattleChance } from '../../src/battle/battle_chance';
import { enumBattleType } from '../../src/battle/battle_type';
import { BattleManager } from '../../src/battle/field/battle_manager';
import { LocalBattle } from '../../src/battle/local_battle';
import { sLocalBattleEvent } from '../../src/battle/local_battle_event';
import { VMBattle } from '../../src/battle/vm_battle';
import { instantiate, Prefab } from '../../src/engine/assets';
import { node } from '../../src/engine/build';
import { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import type { HeadlessHost } from '../../src/engine/headless_host';
import { host } from '../../src/engine/host';
import { sGGame } from '../../src/framework/g_game';
import { sGViewModel } from '../../src/framework/g_view_model';
import { sGRes } from '../../src/ui/g_res';

interface Options {
  /** The same seed, frames and purchases give the same battle. */
  seed?: number;
  /** Seconds per frame. */
  frameTime?: number;
}

/** Called in every frame to control the player. */
export type Strategy = (battle: BattlePlayer) => void;

/**
 * Fights battles without a screen, as fast as possible. The models must be running, and the bundle "game" must be loaded.
 *
 *     const battle = new BattlePlayer(enumBattleType.stage, { seed: 7 });
 *     const isWon = battle.playOut((player) => player.buy(1001));
 */
export class BattlePlayer {
  readonly model = sGGame.localModel.getModule(LocalBattle);
  readonly field: BattleManager;
  private readonly frameTime: number;

  /** Enters the battle and starts it. */
  constructor(mode = enumBattleType.stage, { seed = 1, frameTime = 1 / 30 }: Options = {}) {
    this.frameTime = frameTime;
    seedBattleChance(seed);
    let layout: Prefab | null = null;
    sGRes.loadRes(this.model.getMode(mode).layout, Prefab, (_error, prefab) => {
      layout = prefab;
    });
    const screen = instantiate(layout!);
    this.field = screen.getComponent(BattleManager)!;
    director.runScene(() => node('battle', {}, new Clock(), screen));
    this.field.startBattle();
  }

  get isFinished(): boolean {
    return this.model.battleFinish;
  }

  /** Returns 0 when the soldier was bought, or an `eBuySoldierCode`. */
  buy(soldierID: number): number {
    return sGViewModel.getModule(VMBattle).buySoldier(soldierID, true);
  }

  cast(skillID: number): number {
    const skill = sGGame.localModel.getModule(LocalSkillPackage).getSkill(skillID)!;
    return sGViewModel.getModule(VMBattle).useLocalSkill(skill);
  }

  /** True while the battle waits for the choice of a bonus before the last waves. */
  get isChoosing(): boolean {
    const { field, model } = this;
    const isWarning = field.warnningAnim?.node.active;
    return field.battleStep === 2 && model.pauseBattle() && !isWarning && !model.battleStartBuffSelected;
  }

  choose(index: number): void {
    sGViewModel.getModule(VMBattle).selectBattleStartBuff(index);
  }

  step(): void {
    (host as HeadlessHost).advance(this.frameTime * 1000);
    director.step(this.frameTime);
  }

  pass(seconds: number): void {
    for (let left = Math.round(seconds / this.frameTime); left > 0; left--) this.step();
  }

  /**
   * Plays to the end. Returns whether the battle was won, or undefined if it didn't end in time. Chooses the first bonus
   * unless the strategy has chosen another one.
   */
  playOut(strategy: Strategy, limit = 600): boolean | undefined {
    for (let left = limit / this.frameTime; left > 0 && !this.isFinished; left--) {
      strategy(this);
      if (this.isChoosing) this.choose(0);
      this.step();
    }
    return this.isFinished ? this.field.isVictory : undefined;
  }
}

/** Updates the battle, and clears the field at the end, so that no dialog opens. */
class Clock extends Component {
  override onEnable(): void {
    sGGame.on(sLocalBattleEvent.finished, () => this.node.destroyAllChildren(), this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  override update(dt: number): void {
    sGGame.localModel.getModule(LocalBattle).update(dt);
  }
}
