/*
 * Runs the dialog in which a tower's rewards are collected. Enabling it copies the rewards into
 * the list. A click then makes the tower pay, either directly or from within the video offer, and
 * `showCollected` rewrites the list with what was paid and swaps the collecting buttons for the
 * confirm button. Subclasses supply the tower and the id of the offer.
 */
import { pulse } from '../battle/result/swell';
import { sAudioConfig } from '../data/audio_config';
import type { EncourageId } from '../data/encourage_config';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { Reward } from '../economy/reward';
import { eRewardType } from '../economy/reward_type';
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import type { Node } from '../engine/node';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import { FloorRewardIconUI, type ShownReward } from './floor_reward_icon_ui';
import type { RewardingTower } from './rewarding_tower';

/** Lets the player collect a tower's rewards. A video doubles them. */
export abstract class FloorRewardUI extends Component {
  collectButton!: Button;
  adCollectButton!: Button;
  encourageIconUI!: EncourageIconUI;
  /** Closes the dialog. Visible after the rewards were collected. */
  confirmButton!: Button;
  emptyTipNode!: Node;
  doubleCollectTipNode!: Node;
  list!: FastScrollView;

  protected abstract readonly tower: RewardingTower;
  protected abstract readonly doubling: EncourageId;
  private readonly offer = new EncourageOffer();

  override onLoad(): void {
    this.collectButton.node.on('click', () => this.showCollected(this.tower.collectReward(), 1), this);
    this.adCollectButton.node.on('click', this.collectDouble, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.offer.entry = this.doubling;
    this.offer.refresh(this.encourageIconUI);
    const rewards = this.tower.rewardList.getArray();
    // Without rewards both buttons stay visible but can't be clicked, and the hint takes the place
    // of the cells.
    this.collectButton.interactable = rewards.length > 0;
    this.adCollectButton.interactable = rewards.length > 0;
    this.emptyTipNode.active = !rewards.length;
    this.doubleCollectTipNode.active = false;
    this.confirmButton.node.active = false;
    this.list.reset();
    for (const { type, id, count } of rewards) {
      // Wraps a new `Reward` for the list, so that `showCollected` can later replace it without
      // touching the tower's own entries.
      this.list.pushCell<ShownReward>({ reward: new Reward(type, id, count), isCollected: false });
    }
    this.list.initPosition();
  }

  private collectDouble(): void {
    // The tower pays inside the callback, so nothing is collected unless the offer calls it.
    this.offer.run(() => this.showCollected(this.tower.collectDoubleReward(), 2));
  }

  /** Also updates the list's data, for cells that scroll into view later. */
  private showCollected(result: LocalRewardResult | undefined, times: 1 | 2): void {
    // Without a result nothing was collected, and the buttons stay for another try. The node is
    // checked too, because the callback of an offer can arrive when the dialog is already gone.
    if (!result || !this.node.isValid) return;
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.collectButton.node.active = false;
    this.adCollectButton.node.active = false;
    this.confirmButton.node.active = true;
    this.doubleCollectTipNode.active = times > 1;
    if (times > 1) pulse(this.doubleCollectTipNode);
    // The data has to change before the cells are told below, since `collected` makes a cell read
    // its data again.
    for (const { data } of this.list.cellDataList) {
      const shown: ShownReward = data;
      shown.reward = receivedOf(shown.reward, result, times);
      shown.isCollected = true;
    }
    // Places without a cell are skipped. Their data is already up to date.
    for (const cell of this.list.nodeCellList) cell?.getComponent(FloorRewardIconUI)?.collected(times > 1);
  }
}

/** The reward as it was paid. Seconds of production were paid as points. */
function receivedOf({ type, id, count }: Reward, { rewardList }: LocalRewardResult, times: number): Reward {
  // Points are returned as the result holds them, without `times`. Other rewards are multiplied
  // here: a count of 50 collected double is shown as 100. If the result has no points, a reward of
  // production time is multiplied in the same way.
  const points =
    type === eRewardType.buildingUpgradePointOverTime &&
    rewardList.findReward(eRewardType.buildingUpgradePoint);
  return points || new Reward(type, id, count * times);
}
