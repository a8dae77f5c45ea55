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

/** A tower's victory: one of three gifts is the player's, and only then he may go on. */
export abstract class GiftChoiceUI<Gift = unknown> extends BattleResultUI {
  buffRootArray!: GiftPanel[];
  /** Goes on. */
  closeButton2!: Button;
  /** Where a victory shows what the floor has given. */
  earnings: Node[] = [];
  /** Place of the gift that was taken; -1 before. */
  collectIndex = -1;
  /** As they were offered: the model forgets them with the choice. */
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

  /** Nobody is held back by an offer that is none. */
  protected get isDone(): boolean {
    return this.collectIndex >= 0 || this.gifts.length < this.buffRootArray.length;
  }

  protected refresh(): void {
    for (const [place, panel] of this.buffRootArray.entries()) {
      const gift = this.gifts[place];
      panel.node.active = gift !== undefined;
      if (gift !== undefined) panel.show(this.getFace(gift), this.getState(place));
    }
    this.showWayOut();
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

  /** It comes a little later, so that a second tap on what stood there does not touch it. */
  private showWayOut(): void {
    const { node } = this.closeButton2;
    if (node.active === this.isDone) return;
    node.active = this.isDone;
    node.scale = 0;
    tween(node).delay(0.4).scaleTo(0.3, 1, 1, 'backOut').start();
  }
}

/** Brings back a choice that was left open; `closed` runs when it is made. */
export function openWaitingChoice(path: string, closed: () => void): void {
  sGUI.openDialogUI(path, (dialog) => {
    dialog?.getComponent(GiftChoiceUI)?.init(() => {
      // It goes slowly, so that a second tap touches nothing behind it.
      const gone = () => sGNode.destoryNode(dialog);
      tween(dialog).fadeTo(0.3, 0).call(gone).start();
      closed();
    });
  });
}
