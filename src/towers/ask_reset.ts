import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import type { RewardingTower } from './rewarding_tower';
import { TowerResetUI } from './tower_reset_ui';

interface ClimbReset {
  tower: RewardingTower;
  /** Name of the floor that the player gives up. */
  floor: string;
  /** Keys of what the player is told. */
  words: { takeRewards: string; confirm: string; done: string };
  /** Path of the dialog in which the rewards wait. */
  rewards: string;
  /** Path of the dialog for every reset after the first one of a day. */
  paidReset: string;
  reset(): void;
  /** Shows the first floor. */
  refresh(): void;
}

/** Leads to the first floor again: past the rewards, and with the player's word or a video. */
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
