import { GameDefine } from '../../data/game_define';
import { offerActionPoints } from '../../economy/offer_action_points';
import { sGGame } from '../../framework/g_game';
import { sGLog } from '../../framework/g_log';
import { sGTime } from '../../framework/g_time';
import { sGViewModel } from '../../framework/g_view_model';
import { isInMain, isQuiet } from '../../platform/quiet_moment';
import { VMEncourage } from '../../platform/vm_encourage';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import { VMUI } from '../../ui/vm_ui';
import { LocalStage } from '../local_stage';

type Done = (code: number) => void;

const tip = (key: string): void => sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key));

/**
 * Sweeps the last passed stage `times` times. `done` receives 0 after the sweep, 1 if the player can't sweep now, and 2
 * if there are too few action points.
 */
export function sweepStage(done: Done, times = 1): void {
  const stages = sGGame.localModel.getModule(LocalStage);
  const remaining = stages.getSweepRemainEffectiveTime();
  if (remaining) {
    sGLog.info('sweepRemainEffectiveTime:', sGTime.toTimeSpanString(remaining / 1000));
    sweepNow(done, times);
    return;
  }
  // Until sweeping is unlocked, a video would have no effect.
  if (!stages.sweepEnabled) {
    tip('tip.sweepSystemIsNotUnlock');
    done(1);
    return;
  }
  sGViewModel
    .getModule(VMEncourage)
    .openEncourageMessageBox(i18n.t('sweep.encourageMessage'), 'effectSweep', (accepted) => {
      if (!accepted) {
        done(1);
        return;
      }
      stages.effectSweep();
      sweepNow(done, times);
    });
}

/** Opens the result of the open sweep again, for example after a restart, when no other dialog is open. */
export function reopenSweep(): void {
  const stages = sGGame.localModel.getModule(LocalStage);
  if (isInMain() && isQuiet() && stages.reopenSweep()) sGUI.openDialogUI(GameDefine.prefabBattleSweepResult);
}

function sweepNow(done: Done, times: number): void {
  const code = sGGame.localModel.getModule(LocalStage).sweep(times);
  done(code);
  if (!code) sGUI.openDialogUI(GameDefine.prefabBattleSweepResult);
  if (code === 2) offerActionPoints('tip.sweepActionPointNotEnough');
}
