/*
 * Shows how many building points were earned offline and for how long, next to the current
 * balance. `init` stores the numbers and `show` draws the whole dialog from them, so each later
 * change only updates a field and calls `show` again. The video button ends in
 * `collectOfflineUpgradePointByAD`; the paid amount arrives in `showPaidAgain` through an event,
 * and a `paidAgain` above 0 switches the dialog to its confirm state.
 */
import { sAudioConfig } from '../data/audio_config';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency, sLocalCurrencyEvent } from '../economy/local_currency';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { VIPOwner } from '../economy/owners';
import { eRewardType } from '../economy/reward_type';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { ScrollNumber } from '../ui/widgets/scroll_number';
import { LocalBuildingPackage, sLocalBuildingEvent } from './local_building_package';

/** Dialog with the offline earnings. A video pays them again. */
export class OfflineRewardUI extends Component {
  offlineBuildingPoint!: Label;
  offlineTimeLabel!: Label;
  maxOfflineTimeLabel!: Label;
  currentBuildingPoint!: Label;
  collectButton!: Button;
  adCollectButton!: Button;
  /** Replaces the other two buttons after the video. */
  confirmButton!: Button;
  vipTipNode!: Node;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer('collectDoubleOfflineReward');
  private offlineCollectedBuildingUpgradePoint = 0;
  private offlineDuration = 0;
  /** Points that the video has paid in addition. 0 before the video. */
  private paidAgain = 0;

  /** `amount` is already paid. */
  init(amount: number, seconds: number): void {
    this.offlineCollectedBuildingUpgradePoint = amount;
    this.offlineDuration = seconds;
    // If the dialog is not enabled yet, `onEnable` draws it later from the two stored fields.
    if (this.enabledInHierarchy) this.show();
  }

  override onLoad(): void {
    this.collectButton.node.on('click', this.close, this);
    this.confirmButton.node.on('click', this.close, this);
    this.adCollectButton.node.on('click', this.takeAgain, this);
  }

  override onEnable(): void {
    this.offer.refresh(this.encourageIconUI);
    sGGame.on(sLocalBuildingEvent.collectOfflineByAD, this.showPaidAgain, this);
    // The balance can change while the dialog is open, so a currency change redraws it too.
    sGGame.on(sLocalCurrencyEvent.notifyChangedWhenLateUpdate, this.show, this);
    this.show();
  }

  override onDisable(): void {
    // Removes both listeners of `onEnable`, which adds them again the next time.
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private showPaidAgain({ rewardList }: LocalRewardResult): void {
    // Takes the amount from the reward that was paid instead of computing it. The result must
    // contain building points, otherwise this throws.
    this.paidAgain = rewardList.findReward(eRewardType.buildingUpgradePoint)!.count;
    this.show();
  }

  private show(): void {
    const { localModel } = sGGame;
    const isDoubled = this.paidAgain > 0;
    const balance = localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.buildingUpgradePoint);
    const roll = (label: Label, value: number): void =>
      sGNode.addUniqueComponent(label.node, ScrollNumber).setNumber(value, isDoubled);
    // With 500 points earned and 500 more from the video, this label goes from 500 to 1000. The
    // balance below is read as it is and nothing is added to it, because both payments are made
    // outside this dialog.
    roll(this.offlineBuildingPoint, this.offlineCollectedBuildingUpgradePoint + this.paidAgain);
    roll(this.currentBuildingPoint, balance);
    this.offlineTimeLabel.text = sGTime.toTimeSpanString(this.offlineDuration);
    this.maxOfflineTimeLabel.text = i18n.t('offlineReward.maxOfflineHours', {
      value: localModel.getModule(LocalBuildingPackage).getMaxOfflineHours(),
    });
    this.collectButton.node.active = !isDoubled;
    this.adCollectButton.node.active = !isDoubled;
    this.confirmButton.node.active = isDoubled;
    // The tip is hidden if there is no `VIPOwner` module or if it has no next entry.
    this.vipTipNode.active = !!localModel.findModule(VIPOwner)?.getNextEntry();
  }

  private close(): void {
    sGNode.destoryNode(this.node);
  }

  private takeAgain(): void {
    // The points are requested inside the callback of the offer, not on the click. The amount
    // passed is the original one, without `paidAgain`.
    this.offer.run(() => {
      sGAudio.playEffect(sAudioConfig.config.reward);
      sGGame.localModel
        .getModule(LocalBuildingPackage)
        .collectOfflineUpgradePointByAD(this.offlineCollectedBuildingUpgradePoint);
    });
  }
}
