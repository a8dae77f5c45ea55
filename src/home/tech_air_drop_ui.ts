/*
 * Runs the dialog in which the player takes an air drop, either directly or after a video. Both
 * ways end in `collect`, which leaves the payment to `LocalTechPackage` and then replaces the
 * dialog with the list of rewards. Closing the dialog collects nothing.
 */
import { sAudioConfig } from '../data/audio_config';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { LocalTechPackage } from './local_tech_package';

/** Dialog of the air drop. A video pays five times as much. */
export class TechAirDropUI extends Component {
  adConfirmButton!: Button;
  collectButton!: Button;
  closeButton!: Button;
  cardPointLabel!: Label;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer('techAirDrop');

  override onLoad(): void {
    this.adConfirmButton.node.on('click', this.onAdConfirmClick, this);
    this.collectButton.node.on('click', this.onCollectClick, this);
    this.closeButton.node.on('click', this.onCloseButtonClick, this);
  }

  override onEnable(): void {
    // The offer's icon and the amount are set each time the dialog is enabled, and the amount
    // isn't updated while it stays open.
    this.offer.refresh(this.encourageIconUI);
    const value = sGGame.localModel.getModule(LocalTechPackage).getAirDropValue();
    this.cardPointLabel.text = sGNumber.toHuman(value);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  onCollectClick(): void {
    this.collect(false);
  }

  onAdConfirmClick(): void {
    // Collection is in the callback, so it waits until the offer calls back.
    this.offer.run(() => this.collect(true));
  }

  onCloseButtonClick(): void {
    sGNode.destoryNode(this.node);
  }

  /**
   * `isAD` is only passed on. The higher amount for a video isn't calculated here, and the rewards
   * shown are those in the result.
   */
  private collect(isAD: boolean): void {
    sGGame.localModel.getModule(LocalTechPackage).collectAirDrop(isAD, (code, result) => {
      // Any code other than 0 is a failure. The dialog then stays open and shows no reward.
      if (code) return;
      // The dialog goes first, so the rewards don't open on top of it.
      sGNode.destoryNode(this.node);
      sGViewModel.getModule(VMReward).openRewardResult(result.rewardList);
    });
  }
}
