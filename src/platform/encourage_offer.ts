import { host } from '../engine/host';
import { touches } from '../engine/touch';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from './encourage_icon_ui';
import { eEncourageType } from './encourage_type';
import { type EncourageEntry, OfferRunner } from './owners';

/** Milliseconds in which a tap still means what was there before. */
const secondTap = 400;

/** An offer as a view carries it: what is offered, and how it is paid this time. */
export class EncourageOffer {
  type?: eEncourageType;
  /** When it began to cost something before the player's eyes. */
  private pricedAt = -secondTap;

  constructor(public entry?: EncourageEntry) {}

  /** Asks anew how the offer is paid, and shows it. Call it when the view is shown. */
  refresh(icon?: EncourageIconUI): void {
    if (!this.entry) return;
    const before = this.type;
    this.type = sGViewModel.getModule(OfferRunner).preEncourage(this.entry);
    if (this.type !== before && this.type !== eEncourageType.free) this.pricedAt = host.ticks();
    icon?.setEncourageType(this.type);
  }

  run(success: () => void): void {
    // Quick taps that began before the price could be seen mean something else, however long they go on.
    if (touches.tappingSince - this.pricedAt < secondTap) return;
    sGViewModel.getModule(OfferRunner).encourage(this.entry, this.type, success);
  }
}
