import { VMBattle } from '../battle/vm_battle';
import { sAudioConfig } from '../data/audio_config';
import type { EncourageId } from '../data/encourage_config';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { eEncourageType } from '../platform/encourage_type';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import type { RewardingTower } from './rewarding_tower';

/** Offers another reset for a video after the free reset of the day. */
export abstract class TowerResetUI extends Component {
  confirmButton!: Button;
  encourageIconUI!: EncourageIconUI;
  currentLabel!: Label;

  protected abstract readonly offered: EncourageId;
  protected abstract readonly tower: RewardingTower;
  private readonly offer = new EncourageOffer();
  private confirmCallback?: () => void;

  /** Name of the floor that the player has reached. */
  protected abstract getFloorName(): string;
  protected abstract reset(isPaid: boolean): void;

  /** `done` is called after the reset, when the dialog is already closed. */
  init(done: () => void): void {
    this.confirmCallback = done;
  }

  override onLoad(): void {
    this.confirmButton.node.on('click', this.confirm, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.offer.entry = this.offered;
    this.offer.refresh(this.encourageIconUI);
    sGGame.on(sGLocalModelEvent.dailyClear, this.showFree, this);
    this.currentLabel.text = this.getFloorName();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** Called if midnight passes while the dialog is open. The first reset of the new day is free. */
  private showFree(): void {
    this.encourageIconUI.setEncourageType(eEncourageType.free);
  }

  private confirm(): void {
    if (this.tower.getResetTimes() > 0) this.offer.run(() => this.confirmed(true));
    else this.confirmed(false);
  }

  private confirmed(isPaid: boolean): void {
    // The player can close the dialog before the video ends, and then start or win the next fight.
    if (sGViewModel.getModule(VMBattle).isBusy || !this.tower.rewardList.isEmpty()) return;
    this.reset(isPaid);
    if (this.node.isValid) sGNode.destoryNode(this.node);
    this.confirmCallback?.();
  }
}
