/*
 * Presents a reward and lets the player enlarge it with a video. `reset` supplies the reward, the
 * offer and the callback, and `onEnable` then draws them and picks the button to show. After the
 * video `takeMore` grants the extra and rolls the number up. `finish` ends the dialog from either
 * plain button and opens the result with the whole list.
 */
import { sAudioConfig } from '../data/audio_config';
import { eIconType } from '../economy/icon_type';
import { LocalReward } from '../economy/local_reward';
import type { GivenRewards } from '../economy/local_reward_result';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { eEncourageType } from '../platform/encourage_type';
import type { EncourageEntry } from '../platform/owners';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { EncourageCloseButtonUI } from './encourage_close_button_ui';
import { ScrollDecimal } from './widgets/scroll_decimal';

/** The player's total reward after the video, as a multiple of the first reward. */
const fullMultiplier = 3;

/** Shows a reward that the player has got, and offers two more of it for a video. */
export class AdRewardCollectUI extends Component {
  closeButton!: Button;
  /** Shown instead of `adConfirmButton` when there is no offer. */
  confirmButton!: Button;
  adConfirmButton!: Button;
  numberLabel!: Label;
  iconNode!: Sprite;
  superIconNode!: Sprite;
  encourageIconUI?: EncourageIconUI;

  /**
   * The running total: the first reward from `reset`, then the extra from `takeMore`.
   */
  private readonly rewards = new RewardList() as GivenRewards;
  private readonly offer = new EncourageOffer();
  private callback?: (confirmed: boolean) => void;
  private number!: ScrollDecimal;

  /**
   * Call this once, before the node is enabled, because `onEnable` reads the list and the offer.
   * The rewards are added to the list and do not replace what is in it.
   */
  reset(rewards: GivenRewards, entry?: EncourageEntry, callback?: (confirmed: boolean) => void): true {
    this.rewards.addList(rewards);
    this.offer.entry = entry;
    this.offer.type = eEncourageType.closed;
    this.callback = callback;
    return true;
  }

  override onLoad(): void {
    this.closeButton.node.on('click', () => this.finish(false), this);
    this.confirmButton.node.on('click', () => this.finish(true), this);
    this.adConfirmButton.node.on('click', () => this.offer.run(() => this.takeMore()), this);
    this.confirmButton.node.active = false;
    this.number = this.numberLabel.node.addComponent(ScrollDecimal);
    this.number.prefix = '+';
    this.node.addComponent(EncourageCloseButtonUI).init(this.closeButton);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    if (this.getComponent(Animation)) sGNode.playAnimation(this.node);
    this.show(false);
    // The refresh must come before the next line, which reads the type. If it is still `closed`,
    // as `reset` left it, the plain confirm button is shown.
    this.offer.refresh(this.encourageIconUI);
    this.showButtons(this.offer.type !== eEncourageType.closed);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private show(rolling: boolean): void {
    // The dialog has room for one reward, so the first entry is drawn. An empty list leaves the
    // icons and the number as they are.
    const reward = this.rewards.getReward(0);
    if (!reward) return;
    const vmReward = sGViewModel.getModule(VMReward);
    const { type, id, count } = reward;
    sGNode.setSprite(this.iconNode, vmReward.getIcon(type, id, eIconType.smallIcon), this);
    sGNode.setSprite(this.superIconNode, vmReward.getIcon(type, id, eIconType.superIcon), this);
    this.number.setNumber(count, rolling);
  }

  private takeMore(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    // The player already has the first share, so 3 - 1 = 2 shares are granted here. For a count of
    // 50 that is 100 more, 150 in total.
    const { rewardList } = sGGame.localModel
      .getModule(LocalReward)
      .takeRewardList(this.rewards, fullMultiplier - 1, eReasonType.encourage);
    // Must precede `show`, which takes the number from this list. `finish` later passes the same
    // list to the result.
    this.rewards.addList(rewardList);
    this.show(true);
    // Replaces the video button with the plain one, so the extra is not offered again.
    this.showButtons(false);
  }

  private showButtons(offered: boolean): void {
    this.adConfirmButton.node.active = offered;
    this.confirmButton.node.active = !offered;
  }

  /**
   * `confirmed` is false for the close button and true for the confirm button. It only affects the
   * callback: the result opens in both cases.
   */
  private finish(confirmed: boolean): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.callback?.(confirmed);
    sGViewModel.getModule(VMReward).openRewardResult(this.rewards);
    sGNode.destoryNode(this.node);
  }
}
