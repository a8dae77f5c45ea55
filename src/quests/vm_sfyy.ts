/*
 * Links the views of the sign-up activity to LocalSfyy, which is asked anew at each call, so no
 * state is kept here. Signing up passes through a confirmation box, whose callback commits the
 * data and then shows either the reward or an error tip.
 */
import { VMReward } from '../economy/vm_reward';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { MB_OKCANCEL, MessageBoxUI } from '../ui/message_box_ui';
import { VMUI } from '../ui/vm_ui';
import { LocalSfyy } from './local_sfyy';

/** The dialogs of the sign-up activity. */
export class VMSfyy extends GModule {
  private get activity(): LocalSfyy {
    return sGGame.localModel.getModule(LocalSfyy);
  }

  canShowButton(): boolean {
    return this.activity.isSystemOpen() && this.activity.isTimeStart();
  }

  hasReddot(): boolean {
    return this.activity.hasAnyThingTodo();
  }

  openMainUI(): void {
    sGUI.openDialogUI('prefabs/ui/activity_iphone_bottom');
  }

  openCommitUI(): void {
    sGUI.openDialogUI('prefabs/ui/activity_iphone_bottom_commit');
  }

  /** Asks the player to confirm his data, and signs him up. `success` runs only if that worked. */
  openCommitConfirmUI(playerName: string, phoneNumber: string, success?: () => void): void {
    const text = i18n.t('sfyy.labeLactivityIphoneCommitConfirmTips', { playerName, phoneNumber });
    sGUI.openDialogUI('prefabs/ui/activity_iphone_message_box_ui', (node) =>
      node?.getComponent(MessageBoxUI)?.init(MB_OKCANCEL, undefined, text, (confirmed) => {
        // Cancelling ends here: nothing is committed, and neither `success` nor a tip follows.
        if (!confirmed) return;
        const { rewardResult } = this.activity.commit(playerName, phoneNumber);
        // A commit without `rewardResult` counts as failed. `success` runs before the reward is
        // opened, so what it does synchronously is finished by then.
        if (rewardResult) {
          success?.();
          sGViewModel.getModule(VMReward).openRewardResult(rewardResult.rewardList);
        } else {
          sGViewModel.getModule(VMUI).addMessageTip(i18n.t('sfyy.commitError'));
        }
      }),
    );
  }
}
