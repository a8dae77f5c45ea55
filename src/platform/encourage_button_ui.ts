/*
 * Runs an offer on a click and calls `success` when the offer calls back. `init` supplies both and
 * may come before or after the node is enabled.
 */
import { Component } from '../engine/component';
import { Button } from '../engine/components/button';
import type { EncourageIconUI } from './encourage_icon_ui';
import { EncourageOffer } from './encourage_offer';
import type { EncourageEntry } from './owners';

/** A button that runs an offer directly. */
export class EncourageButtonUI extends Component {
  /** Undefined means the button on the component's own node. */
  confirmButton?: Button;
  encourageIconUI?: EncourageIconUI;

  private readonly offer = new EncourageOffer();
  private success?: () => void;

  init(entry: EncourageEntry, success?: () => void): void {
    this.offer.entry = entry;
    this.success = success;
    // While the node is disabled, the icon can wait, because `onEnable` refreshes it.
    if (this.enabledInHierarchy) this.refresh();
  }

  override onLoad(): void {
    const button = this.confirmButton ?? this.getComponent(Button);
    // `success` is read when the offer calls back, so a later `init` takes effect without a new
    // listener.
    button?.node.on('click', () => this.offer.run(() => this.success?.()), this);
  }

  override onEnable(): void {
    this.refresh();
  }

  private refresh(): void {
    this.offer.refresh(this.encourageIconUI);
  }
}
