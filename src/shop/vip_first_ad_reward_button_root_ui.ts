/*
 * Shows a button for the first-video dialog while `VMVIP` allows it. The visibility is worked out
 * on enable and again when the reward is collected, and the subscription is dropped on disable.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { sLocalVIPEvent } from './local_vip_event';
import { VMVIP } from './vm_vip';

/** The button that opens the reward for the first video. Hidden after the reward was taken. */
export class VIPFirstADRewardButtonRootUI extends Component {
  button!: Button;

  override onLoad(): void {
    this.button.node.on('click', () => sGUI.openDialogUI('prefabs/ui/first_ad_reward_pop'), this);
  }

  override onEnable(): void {
    sGGame.on(sLocalVIPEvent.collectVipADReward, this.refresh, this);
    // A collection that happened while this was disabled sent its event unheard, so the state is
    // read again.
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private refresh(): void {
    this.button.node.active = sGViewModel.getModule(VMVIP).canShowFirstAdButton();
  }
}
