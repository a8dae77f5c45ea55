/*
 * Shows the amounts of the daily reward and lets the player collect it, either at once or doubled
 * after an offer. Each state of the dialog is derived anew in `refresh` from the view model, which
 * runs on enabling, after a successful collection and when the day changes. Both buttons end in
 * `take`, which differs only in the flag for doubling.
 */
import { sAudioConfig } from '../data/audio_config';
import { getCount } from '../economy/reward_look';
import { eRewardType } from '../economy/reward_type';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import { type Button, Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { VMArena } from './vm_arena';

/** The reward for yesterday's division or rank. A video doubles it. */
export class ArenaRewardUI extends Component {
  rewardLayoutNode!: Node;
  /** In the order of `getRewardCounts`. */
  rewardRootArray: Node[] = [];
  collectLayoutNode!: Node;
  collectButton!: Button;
  doubleCollectButton!: Button;
  noRewardTipNode!: Node;
  hasRewardTakenNode!: Node;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer('arenaDoubleReward');

  private get vm(): VMArena {
    return sGViewModel.getModule(VMArena);
  }

  override onLoad(): void {
    this.collectButton.node.on('click', () => this.take(false), this);
    // The doubled reward is taken only in the callback handed to the offer, not on the click
    // itself.
    this.doubleCollectButton.node.on('click', () => this.offer.run(() => this.take(true)), this);
  }

  override onEnable(): void {
    this.offer.refresh(this.encourageIconUI);
    // At the change of day the amounts and the taken state can both change under an open dialog.
    sGGame.on(sGLocalModelEvent.dailyClear, this.refresh, this);
    this.refresh();
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** The dialog may already be closed when a video ends. */
  private take(isDouble: boolean): void {
    // An error code other than 0 means that nothing is shown as received, and the dialog stays as
    // it is.
    const { errorCode, rewardResult } = this.vm.takeReward(isDouble);
    if (errorCode) return;
    // `onEnable` refreshes anyway, so a closed dialog needs no update here. The result is opened
    // in both cases.
    if (this.enabledInHierarchy) this.refresh();
    sGViewModel.getModule(VMReward).openRewardResult(rewardResult?.rewardList);
  }

  private refresh(): void {
    const counts = this.vm.getRewardCountArray();
    // Empty on the player's first day in the game.
    if (counts.length) this.showRewards(counts);
    const isTaken = this.vm.hasRewardTaken();
    // Both buttons share one condition, so collecting with one disables the other as well.
    const canTake = this.vm.checkTakeReward() === 0;
    this.rewardLayoutNode.active = counts.length > 0;
    this.noRewardTipNode.active = !counts.length;
    this.collectLayoutNode.active = !isTaken;
    this.hasRewardTakenNode.active = isTaken && counts.length > 0;
    this.collectButton.interactable = canTake;
    this.doubleCollectButton.interactable = canTake;
  }

  private showRewards(counts: number[]): void {
    // The first two amounts have their own formats; the rest become "x5" and the like. `texts`
    // keeps the order of `counts`, because both are read with the index of the root.
    const [gems, seconds, ...others] = counts;
    const texts = [
      getCount(eRewardType.pullCardPoint, gems),
      getCount(eRewardType.buildingUpgradePointOverTime, seconds),
      ...others.map((count) => `x${count}`),
    ];
    // Diamonds and production are shown even at 0. With counts of [100, 600, 0, 5, 0], the third
    // and fifth roots are hidden and the fourth shows "x5".
    this.rewardRootArray.forEach((root, i) => {
      root.active = i < 2 || counts[i] > 0;
      // The equipment has no amount, because it is drawn by chance later.
      const label = sGNode.findComponent(root, 'Label_name', Label);
      if (label) label.text = texts[i];
    });
  }
}
