/*
 * Shows a question with two buttons and answers through one callback. `reset` hands over the text
 * and the offer's entry, and has to run before the node is enabled, because `onEnable` reads both
 * to choose the icon and fill in the text. Cancelling closes with false; confirming closes with
 * true, but only once the offer has succeeded.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import type { EncourageIconUI } from './encourage_icon_ui';
import { EncourageOffer } from './encourage_offer';
import { eEncourageType } from './encourage_type';
import type { EncourageEntry } from './owners';

/** A message box whose confirm button runs an offer, such as a video. */
export class EncourageMessageBoxUI extends Component {
  cancelButton!: Button;
  confirmButton!: Button;
  textLabel?: Label;
  encourageIconUI?: EncourageIconUI;

  private text = '';
  private readonly offer = new EncourageOffer();
  private callback?: (confirmed: boolean) => void;

  /** "${adType}" in the text is replaced by the way of paying. */
  reset(text: string, entry: EncourageEntry, callback?: (confirmed: boolean) => void): void {
    this.text = text;
    this.offer.entry = entry;
    this.callback = callback;
  }

  override onLoad(): void {
    this.cancelButton.node.on('click', this.cancel, this);
    this.confirmButton.node.on('click', this.confirm, this);
  }

  override onEnable(): void {
    this.offer.refresh(this.encourageIconUI);
    if (!this.text || !this.textLabel) return;
    const { type } = this.offer;
    const way = i18n.t(`ad.${type === undefined ? '' : eEncourageType[type]}`);
    // Only the first placeholder is replaced. The function keeps a `$` in the translation from
    // being read as a replacement pattern.
    this.textLabel.text = this.text.replace(/\$\{adType\}/, () => way);
  }

  private cancel(): void {
    this.close(false);
  }

  private confirm(): void {
    // `run` may ignore the tap, and then the box stays open.
    this.offer.run(() => this.close(true));
  }

  private close(confirmed: boolean): void {
    // A second tap may have started a second video.
    if (!this.node.isValid) return;
    this.callback?.(confirmed);
    sGNode.destoryNode(this.node);
  }
}
