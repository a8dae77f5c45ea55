import { sGViewModel } from '../framework/g_view_model';
import { TabDialogUI } from '../ui/widgets/tab_dialog_ui';
import { VMCard } from './vm_card';

/** The player's collection: soldiers on one page, skills on the other. */
export class CardPackageTabUI extends TabDialogUI {
  protected override hasWork(tab: number): boolean {
    const badges = sGViewModel.getModule(VMCard);
    return tab === 0 ? badges.soldierCardPackageHasReddot() : badges.skillCardPackageHasReddot();
  }
}
