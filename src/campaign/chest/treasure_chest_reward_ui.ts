/*
 * Connects the two buttons of the reward dialog. Collecting goes through the offer, which calls
 * take; declining only closes the dialog and leaves LocalStage untouched.
 */
import { VMReward } from '../../economy/vm_reward';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import type { EncourageIconUI } from '../../platform/encourage_icon_ui';
import { EncourageOffer } from '../../platform/encourage_offer';
import { sGNode } from '../../ui/g_node';
import { LocalStage } from '../local_stage';

/** Dialog in which the player takes a chest. If he declines, the chest stays available. */
export class TreasureChestRewardUI extends Component {
  collectButton!: Button;
  declineButton!: Button;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer('stageTreasureChestReward');

  override onLoad(): void {
    this.collectButton.node.on('click', () => this.offer.run(() => this.take()), this);
    this.declineButton.node.on('click', () => sGNode.destoryNode(this.node), this);
  }

  override onEnable(): void {
    // Done each time the dialog is enabled, so the icon matches the current state of the offer.
    this.offer.refresh(this.encourageIconUI);
  }

  private take(): void {
    const result = sGGame.localModel.getModule(LocalStage).takeTreasureChest();
    // Without a result nothing was taken, so the dialog stays open.
    if (!result) return;
    // The dialog may already be gone when the offer calls back.
    if (this.node.isValid) sGNode.destoryNode(this.node);
    sGViewModel.getModule(VMReward).openRewardResult(result.rewardList);
  }
}
