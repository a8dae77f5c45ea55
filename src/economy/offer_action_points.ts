import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';

/** Height of a short message that stands below the offer's dialog. */
const belowOffer = -570;

/** Shows a short message that does not cover the offer of action points. */
export function tipBelowOffer(key: string): void {
  sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key), belowOffer);
}

/** Offers more action points. The message tells why they are needed. */
export function offerActionPoints(message: string): void {
  tipBelowOffer(message);
  sGUI.openDialogUI('prefabs/ui/tl_add_tips_bottom');
}
