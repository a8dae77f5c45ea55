import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from './encourage_icon_ui';
import type { eEncourageType } from './encourage_type';
import { type EncourageEntry, OfferRunner } from './owners';

/** An offer as a view carries it: what is offered, and how it is paid this time. */
export class EncourageOffer {
  entry?: EncourageEntry;
  type?: eEncourageType;

  /** Asks anew how the offer is paid, and shows it. Call it when the view is shown. */
  refresh(icon?: EncourageIconUI): void {
    if (!this.entry) return;
    this.type = sGViewModel.getModule(OfferRunner).preEncourage(this.entry);
    icon?.setEncourageType(this.type);
  }

  run(success: () => void): void {
    sGViewModel.getModule(OfferRunner).encourage(this.entry, this.type, success);
  }
}
