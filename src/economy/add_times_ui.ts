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

/** Dialog that gives more attempts today for a video. `moreTimesOffer` creates its layout. */
export abstract class AddTimesUI extends Component {
  tipLabel!: Label;
  timesLabel!: Label;
  adConfirmButton!: Button;
  closeButton?: Button;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer();

  protected abstract readonly entry: EncourageId;
  /** Events after which the shown numbers are updated. They are always updated at midnight. */
  protected abstract readonly changes: string[];
  protected abstract add(): void;
  /** Returns how many offers are left today, how many there are per day, and the text of the offer. */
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

  /** The dialog can already be closed when the video ends. */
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
