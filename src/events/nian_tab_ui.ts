import { sGViewModel } from '../framework/g_view_model';
import { TabDialogUI } from '../ui/widgets/tab_dialog_ui';
import { VMNian } from './vm_nian';

export enum eNianTabType {
  /** The beast and its quests. */
  nian = 0,
  /** The signs of luck. */
  fu = 1,
}

/** The dialog of the new-year event. */
export class NianTabUI extends TabDialogUI {
  protected override hasWork(tab: eNianTabType): boolean {
    const vm = sGViewModel.getModule(VMNian);
    return tab === eNianTabType.fu ? vm.has5FuCanCollect() : vm.hasQuestReward() || vm.hasChallengeTimes();
  }
}
