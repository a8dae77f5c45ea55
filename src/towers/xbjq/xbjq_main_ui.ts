/*
 * Shows the hero's strength and the tower's progress, and leads from here into fights, dialogs and
 * the reset. The progress is kept in `LocalXbjq`; this screen reads it again in `refresh()` after
 * events and after a fight. A fight hides the controls, and its callback decides whether the
 * floors slide, are restored or stay as they are before the controls return. `XbjqMainFloorsUI`
 * draws the floors and their soldiers.
 */
import { LocalSoldierPackage } from '../../army/local_soldier';
import { VMBattle } from '../../battle/vm_battle';
import { GameDefine } from '../../data/game_define';
import { Component } from '../../engine/component';
import type { Animation, Button, Label } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { GuideState } from '../../platform/owners';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { RedDot } from '../../ui/widgets/reddot';
import { askReset } from '../ask_reset';
import { openWaitingChoice } from '../gift_choice_ui';
import { sLocalTalentEvent } from './local_talent_event';
import { LocalXbjq, sLocalXbjqEvent } from './local_xbjq';
import { VMXbjq } from './vm_xbjq';
import { xbjqFloorName } from './xbjq_floor_name';
import { XbjqMainFloorsUI } from './xbjq_main_floors_ui';

const rewardsPath = 'prefabs/ui/battle_pt_reward_bottom_pop';

/** Main screen of the hero's tower: the hero's strength, and buttons for the fight, rewards, talents and the reset. */
export class XbjqMainUI extends Component {
  closeButton!: Button;
  startBattleButton!: Button;
  resetButton!: Button;
  rewardButton!: Button;
  talentButton!: Button;
  /** All labels and buttons. Hidden during a fight. */
  uiRoot!: Node;
  uiRootAnimtion!: Animation;
  finishNode!: Node;
  hpLabel!: Label;
  attackLabel!: Label;
  /** Bonus since the last reset. */
  hpAddLabel!: Label;
  attackAddLabel!: Label;
  currentFloorLabel!: Label;
  /** True once the pending choice of bonuses has been opened. It opens once each time the player enters. */
  private shownWaitBuffArray = false;

  private get tower(): LocalXbjq {
    return sGGame.localModel.getModule(LocalXbjq);
  }

  /**
   * Must be on the same node as this component.
   */
  private get floors(): XbjqMainFloorsUI {
    return this.getComponent(XbjqMainFloorsUI)!;
  }

  override onLoad(): void {
    const work = sGViewModel.getModule(VMXbjq);
    this.closeButton.node.on('click', this.close, this);
    this.startBattleButton.node.on('click', this.startBattle, this);
    this.resetButton.node.on('click', this.reset, this);
    this.rewardButton.node.on('click', () => sGUI.openDialogUI(rewardsPath), this);
    this.talentButton.node.on('click', () => sGUI.openDialogUI('prefabs/ui/battle_pt_talent'), this);
    // The red dots get functions instead of values, so that they can ask again later.
    this.resetButton.node.addComponent(RedDot).init(() => work.hasResetTimes());
    this.rewardButton.node.addComponent(RedDot).init(() => work.hasReward());
    this.talentButton.node.addComponent(RedDot).init(() => work.hasUpgradeTalent());
  }

  override onEnable(): void {
    // Lets a choice that is still pending open again at the next visit.
    this.shownWaitBuffArray = false;
    this.refresh();
    const { collectReward, collectDoubleReward, reset, collectBuff } = sLocalXbjqEvent;
    for (const event of [collectReward, collectDoubleReward, reset, collectBuff]) {
      sGGame.on(event, this.refresh, this);
    }
    // A talent can change the hero's skin. Refreshing the floors alone would keep the hero who
    // already stands there, so the current floor is cleared first and then filled again.
    const changed = () => {
      this.refresh();
      this.floors.clearCurrentFloor();
      this.floors.refresh();
    };
    sGGame.on(sLocalTalentEvent.upgrade, changed, this);
    sGGame.on(sLocalTalentEvent.resetByDebug, changed, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  override update(): void {
    // The controls are hidden during a fight and while the floors slide, so the choice waits for
    // both to end.
    if (this.shownWaitBuffArray || !this.uiRoot.active) return;
    if (!this.tower.getXbjqWaitCollectBuffArray().length) return;
    // The flag is still false here, so the choice opens in a later frame, once the guide has
    // closed.
    if (sGViewModel.getModule(GuideState).isGuideOpened()) return;
    // Set before opening, or the next frame would open the dialog again.
    this.shownWaitBuffArray = true;
    openWaitingChoice('prefabs/ui/battle_pt_settlement_win2', () => this.refresh());
  }

  private refresh(): void {
    // Callbacks of dialogs and fights can arrive after the player has left the tower.
    if (!this.node.isValid) return;
    const { tower } = this;
    const values = sGGame.localModel
      .getModule(LocalSoldierPackage)
      .getSoldier(GameDefine.towerHero)!
      .getSoldierFullAttributeSystem();
    this.hpLabel.text = `${Math.floor(values.getValue('maxHP'))}`;
    this.attackLabel.text = `${Math.floor(values.getValue('attack'))}`;
    // The bonus isn't part of the value above it. With 1240.7 health and a bonus of 60.5, the
    // labels show 1240 and +(60).
    this.hpAddLabel.text = `+(${Math.floor(tower.getMaxHPAdd())})`;
    this.attackAddLabel.text = `+(${Math.floor(tower.getAttackAdd())})`;
    this.currentFloorLabel.text = `${tower.getCurrentBattleXbjqID()}`;
    this.rewardButton.node.active = sGViewModel.getModule(VMXbjq).hasReward();
    this.startBattleButton.node.active = !tower.isFinished();
    this.finishNode.active = tower.isFinished();
  }

  private close(): void {
    sGViewModel.getModule(VMBattle).exitXbjqMain();
  }

  // --- a fight ----------------------------------------------------------------------------------------------

  private startBattle(): void {
    // The battle places its own soldiers at the same points, so those on the floor must go first,
    // or they would be seen twice.
    this.floors.clearCurrentFloor();
    sGViewModel.getModule(VMBattle).enterBattleXbjq((isVictory) => this.onBattleEnd(isVictory));
    this.uiRoot.active = false;
  }

  /**
   * After a victory the controls wait for the slide. After a defeat, or when the last floor is
   * won, there is no slide and they return at once.
   */
  private onBattleEnd(isVictory: boolean): void {
    if (!this.node.isValid) return;
    if (isVictory && !this.tower.isFinished()) this.floors.onVictory(() => this.showControls());
    else {
      // Puts back the soldiers who were removed for the fight.
      if (!isVictory) this.floors.onDefeat();
      this.showControls();
    }
    // Runs while the floors may still be sliding, so the labels are already up to date when the
    // controls appear.
    this.refresh();
  }

  private showControls(): void {
    this.uiRoot.active = true;
    this.uiRootAnimtion.play();
  }

  private reset(): void {
    const { tower } = this;
    askReset({
      tower,
      floor: xbjqFloorName(tower.getCurrentBattleXbjqID()),
      words: {
        takeRewards: 'tips.resetXbjqNeedEmptyReward',
        confirm: 'tips.confirmResetXbjq',
        done: 'tips.resetXbjqOK',
      },
      rewards: rewardsPath,
      paidReset: 'prefabs/ui/battle_pt_reset',
      // Passes no paid flag, unlike the reset in `XbjqResetUI`.
      reset: () => tower.resetXbjq(),
      refresh: () => {
        this.refresh();
        // `refresh()` checks the node itself, but the floors need their own check: a reset can
        // finish after this screen is gone.
        if (this.node.isValid) this.floors.recreateSoldiers();
      },
    });
  }
}
