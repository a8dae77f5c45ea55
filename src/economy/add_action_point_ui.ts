/*
 * Shows how many video offers are left today and trades a watched video for action points. A click
 * goes through `confirm`, which first checks the daily limit, then hands over to `offer.run`,
 * whose callback claims the points through `LocalAction`. That result closes the dialog and passes
 * its reward list to `VMReward` for display.
 */
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { LocalAction } from './local_action';
import { tipBelowOffer } from './offer_action_points';
import { VIPOwner } from './owners';
import { VMReward } from './vm_reward';

/** Dialog that gives action points for a video, a few times per day. */
export class AddActionPointUI extends Component {
  adConfirmButton!: Button;
  closeButton?: Button;
  timesLabel!: Label;
  encourageIconUI?: EncourageIconUI;

  private readonly offer = new EncourageOffer('collectActionPointDaily');

  override onLoad(): void {
    this.adConfirmButton.node.on('click', this.confirm, this);
    this.closeButton?.node.on('click', this.close, this);
  }

  override onEnable(): void {
    // The daily reset changes the count while the dialog is open, so the label and the grey state
    // must follow it.
    sGGame.on(sGLocalModelEvent.dailyClear, this.showTimes, this);
    this.showTimes();
    this.offer.refresh(this.encourageIconUI);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private showTimes(): void {
    const action = sGGame.localModel.getModule(LocalAction);
    const max = action.getAddActionPointByEncorageMaxTimes();
    // The check returns something truthy when no claim is possible. `confirm` makes the same
    // check, so a click on the grey button leads to a tip instead of a video.
    this.adConfirmButton.showGrey(!!action.checkAddActionPointByEncorage());
    // With a maximum of 5 and 2 used, this shows "3/5". If the used count exceeds the maximum, it
    // shows 0 instead of a negative number.
    this.timesLabel.text = `${Math.max(0, max - action.getAddActionPointByEncorageTimes())}/${max}`;
  }

  private confirm(): void {
    const action = sGGame.localModel.getModule(LocalAction);
    if (action.checkAddActionPointByEncorage()) {
      // Without a `VIPOwner` module or a next VIP entry, the tip is the plain one.
      const canRaiseVip = !!sGGame.localModel.findModule(VIPOwner)?.getNextEntry();
      tipBelowOffer(canRaiseVip ? 'action.notTimesToBuy' : 'action.noTimesLeft');
      return;
    }
    this.offer.run(() => {
      action.addActionPointByEncorage((_error, result) => {
        sGNode.destoryNode(this.node);
        sGViewModel.getModule(VMReward).openRewardResult(result.rewardList);
      });
    });
  }

  private close(): void {
    sGNode.destoryNode(this.node);
  }
}
