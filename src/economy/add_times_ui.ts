import { sAudioConfig } from '../data/audio_config';
import type { EncourageId } from '../data/encourage_config';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';

/** More tries today for a video. `moreTimesOffer` makes its layout. */
export abstract class AddTimesUI extends Component {
  tipLabel!: Label;
  timesLabel!: Label;
  adConfirmButton!: Button;
  closeButton?: Button;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer();

  protected abstract readonly entry: EncourageId;
  /** What changes the numbers that are shown, besides midnight. */
  protected abstract readonly changes: string[];
  protected abstract add(): void;
  /** How often it can be had today, and what it brings. */
  protected abstract read(): { left: number; total: number; tip: string };

  override onLoad(): void {
    this.adConfirmButton.node.on('click', () => this.offer.run(() => this.take()), this);
    this.closeButton?.node.on('click', () => sGNode.destoryNode(this.node), this);
  }

  override onEnable(): void {
    for (const event of [...this.changes, sGLocalModelEvent.dailyClear]) sGGame.on(event, this.refresh, this);
    this.refresh();
    this.offer.entry = this.entry;
    this.offer.refresh(this.encourageIconUI);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** A video may end when the dialog has long been closed. */
  private take(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    if (this.isValid) sGNode.destoryNode(this.node);
    this.add();
  }

  private refresh(): void {
    const { left, total, tip } = this.read();
    this.timesLabel.text = `${left}/${total}`;
    this.tipLabel.text = tip;
  }
}
