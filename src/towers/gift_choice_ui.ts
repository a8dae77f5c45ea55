import { BattleResultUI } from '../battle/battle_result_ui';
import { sAudioConfig } from '../data/audio_config';
import type { Button } from '../engine/components';
import type { Node } from '../engine/node';
import { tween } from '../engine/tween';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import type { GiftFace, GiftPanel, GiftState } from './gift_panel';
import { showRewards } from './reward_place';
import type { RewardingTower } from './rewarding_tower';

/** The choice of one of three gifts after a victory. The dialog can be closed only after the choice. */
export abstract class GiftChoiceUI<Gift = unknown> extends BattleResultUI {
  buffRootArray!: GiftPanel[];
  /** Closes the dialog. Visible after the choice. */
  closeButton2!: Button;
  /** Slots for the floor's rewards. Empty if the player makes the choice later. */
  earnings: Node[] = [];
  /** Index of the gift that the player took. -1 before the choice. */
  collectIndex = -1;
  /** A copy of the offer, because the model deletes it after the choice. */
  protected gifts: readonly Gift[] = [];

  protected abstract readonly tower: RewardingTower;
  protected abstract getOffer(): readonly Gift[];
  protected abstract getFace(gift: Gift): GiftFace;
  protected abstract take(place: number): void;

  override onLoad(): void {
    for (const [place, panel] of this.buffRootArray.entries()) {
      panel.receiveButton!.node.on('click', () => this.choose(place), this);
    }
    this.closeButton2.node.on('click', () => this.leave(), this);
  }

  override onEnable(): void {
    this.gifts = [...this.getOffer()];
    showRewards(this.earnings, this.tower.earned.getArray());
    this.refresh();
  }

  /** Also true if gifts are missing in the offer, so that the player can always close the dialog. */
  protected get isDone(): boolean {
    return this.collectIndex >= 0 || this.gifts.length < this.buffRootArray.length;
  }

  protected refresh(): void {
    for (const [place, panel] of this.buffRootArray.entries()) {
      const gift = this.gifts[place];
      panel.node.active = gift !== undefined;
      if (gift !== undefined) panel.show(this.getFace(gift), this.getState(place));
    }
    this.updateCloseButton();
  }

  protected getState(place: number): GiftState {
    if (this.isDone) return place === this.collectIndex ? 'taken' : 'left';
    return 'offered';
  }

  private choose(place: number): void {
    if (this.isDone) return;
    this.take(place);
    this.chosen(place);
  }

  protected chosen(index: number): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.collectIndex = index;
    this.refresh();
  }

  /** Shows the button with a delay, so that a double tap on the button that was there before doesn't hit it. */
  private updateCloseButton(): void {
    const { node } = this.closeButton2;
    if (node.active === this.isDone) return;
    node.active = this.isDone;
    node.scale = 0;
    tween(node).delay(0.4).scaleTo(0.3, 1, 1, 'backOut').start();
  }
}

/** Opens a choice that the player hasn't made yet. `closed` is called when he closes the dialog. */
export function openWaitingChoice(path: string, closed: () => void): void {
  sGUI.openDialogUI(path, (dialog) => {
    dialog?.getComponent(GiftChoiceUI)?.init(() => {
      // Fades out, so that a double tap doesn't hit anything behind the dialog.
      const destroy = () => sGNode.destoryNode(dialog);
      tween(dialog).fadeTo(0.3, 0).call(destroy).start();
      closed();
    });
  });
}
