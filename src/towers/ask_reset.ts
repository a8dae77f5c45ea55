import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import type { RewardingTower } from './rewarding_tower';
import { TowerResetUI } from './tower_reset_ui';

interface ClimbReset {
  tower: RewardingTower;
  /** Name of the player's current floor. */
  floor: string;
  /** Text keys of the messages. */
  words: { takeRewards: string; confirm: string; done: string };
  /** Path of the dialog with the uncollected rewards. */
  rewards: string;
  /** Path of the dialog for every reset after the first one of a day. */
  paidReset: string;
  reset(): void;
  /** Updates the tower's screen after the reset. */
  refresh(): void;
}

/**
 * Resets a tower to the first floor. The player must collect all rewards before. The first reset of a day needs a
 * confirmation, each further one costs a video.
 */
export function askReset({ tower, floor, words, rewards, paidReset, reset, refresh }: ClimbReset): void {
  const messages = sGViewModel.getModule(VMUI);
  const done = () => {
    refresh();
    messages.addMessageTip(i18n.t(words.done));
  };
  if (!tower.rewardList.isEmpty()) {
    messages.openMessageBoxOKUI(i18n.t(words.takeRewards), () => sGUI.openDialogUI(rewards));
  } else if (tower.getResetTimes() > 0) {
    sGUI.openDialogUI(paidReset, (dialog) => dialog?.getComponent(TowerResetUI)?.init(done));
  } else {
    messages.openMessageBoxOKCancelUI(i18n.t(words.confirm, { value: floor }), (confirmed) => {
      if (!confirmed) return;
      reset();
      done();
    });
  }
}
