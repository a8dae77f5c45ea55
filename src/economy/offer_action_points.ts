import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';

/** Height of a tip that is below the dialog of the offer. */
const belowOffer = -570;

/** Shows a tip that doesn't cover the offer of action points. */
export function tipBelowOffer(key: string): void {
  sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key), belowOffer);
}

/** Offers more action points. `message` is the key of a text that says why. */
export function offerActionPoints(message: string): void {
  tipBelowOffer(message);
  sGUI.openDialogUI('prefabs/ui/tl_add_tips_bottom');
}
