import { host } from '../engine/host';
import { touches } from '../engine/touch';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from './encourage_icon_ui';
import { eEncourageType } from './encourage_type';
import { type EncourageEntry, OfferRunner } from './owners';

/** Milliseconds after a change of the price in which taps are ignored, because they were meant for the old price. */
const secondTap = 400;

/** An offer in a view: its id, and how it is paid this time. */
export class EncourageOffer {
  type?: eEncourageType;
  /** Time of the last visible change of the price, in milliseconds of `host.ticks`. */
  private pricedAt = -secondTap;

  constructor(public entry?: EncourageEntry) {}

  /** Updates how the offer is paid, and its icon. Call it when the view is shown. */
  refresh(icon?: EncourageIconUI): void {
    if (!this.entry) return;
    const before = this.type;
    this.type = sGViewModel.getModule(OfferRunner).preEncourage(this.entry);
    if (this.type !== before) this.onPriceShown();
    icon?.setEncourageType(this.type);
  }

  /** Call it also when the button appears, if that is later than the view. */
  onPriceShown(): void {
    if (this.type !== eEncourageType.free) this.pricedAt = host.ticks();
  }

  run(success: () => void): void {
    if (host.ticks() - this.pricedAt < secondTap) return;
    // Ignores a whole series of quick taps if it started before the player could see the price.
    if (touches.tappingSince <= this.pricedAt) return;
    sGViewModel.getModule(OfferRunner).encourage(this.entry, this.type, success);
  }
}
