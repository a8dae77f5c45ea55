/*
 * Offers a reward as it is, or doubled after an encourage offer has been run. `reset` only stores
 * its arguments, and `onEnable` draws them, so call `reset` before the node is enabled. Both
 * buttons end in `close`, which tells the caller the choice; giving out the reward is left to the
 * callback.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import type { EncourageIconUI } from './encourage_icon_ui';
import { EncourageOffer } from './encourage_offer';
import { type EncourageEntry, type OfferedRewards, RewardShow } from './owners';

/** A dialog with a reward that can be doubled for a video. */
export class DoubleEncourageMessageBoxUI extends Component {
  /** Takes the normal reward. */
  cancelButton!: Button;
  /** Takes the doubled reward. */
  confirmButton!: Button;
  rewardIconSprite!: Sprite;
  rewardCountLabel!: Label;
  fragmentNode!: Node;
  encourageIconUI?: EncourageIconUI;

  private rewardList?: OfferedRewards;
  private readonly offer = new EncourageOffer();
  private callback?: (doubled: boolean) => void;

  /** Without `entry`, the reward can't be doubled. */
  reset(rewardList: OfferedRewards, entry?: EncourageEntry, callback?: (doubled: boolean) => void): void {
    this.rewardList = rewardList;
    this.offer.entry = entry;
    this.callback = callback;
  }

  override onLoad(): void {
    this.cancelButton.node.on('click', this.takePlain, this);
    this.confirmButton.node.on('click', this.takeDouble, this);
  }

  override onEnable(): void {
    // Without an entry there is nothing to run, so only the normal reward can be taken.
    this.confirmButton.node.active = !!this.offer.entry;
    this.offer.refresh(this.encourageIconUI);
    this.showReward();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private showReward(): void {
    // Only the first reward of the list is shown.
    const reward = this.rewardList?.getReward(0);
    const rewards = sGViewModel.getModule(RewardShow);
    // Set before the early return, so that the fragment mark is also hidden when there is no
    // reward.
    this.fragmentNode.active = !!reward && rewards.isFragment(reward.type);
    if (!reward) return;
    sGNode.setSprite(this.rewardIconSprite, rewards.getIcon(reward.type, reward.id), this);
    this.rewardCountLabel.text = rewards.getCount(reward.type, reward.count);
  }

  private takePlain(): void {
    this.close(false);
  }

  /**
   * The dialog stays open until the offer calls back, so the player can still take the normal
   * reward.
   */
  private takeDouble(): void {
    this.offer.run(() => this.close(true));
  }

  /**
   * The callback runs before the node is destroyed, so it still finds the dialog in place.
   */
  private close(doubled: boolean): void {
    this.callback?.(doubled);
    sGNode.destoryNode(this.node);
  }
}
