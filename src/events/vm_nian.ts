import { VMBattle } from '../battle/vm_battle';
import { withTeam } from '../cards/lineup/lineup_editor_ui';
import { GameDefine } from '../data/game_define';
import { VMReward } from '../economy/vm_reward';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { LocalNian } from './local_nian';
import { LocalQuestNian } from './local_quest_nian';
import { nianLineup } from './nian_lineup';

/** Opens the dialogs of the new-year event and starts its battles. */
export class VMNian extends GModule {
  private get nian(): LocalNian {
    return sGGame.localModel.getModule(LocalNian);
  }

  // --- conditions for the red dots; false while the event is closed -----------------------------------------

  hasAnythingToDo(): boolean {
    return this.hasQuestReward() || this.hasChallengeTimes() || this.has5FuCanCollect();
  }

  hasChallengeTimes(): boolean {
    return this.nian.isSystemOpened() && !this.nian.checkReadyBattle();
  }

  has5FuCanCollect(): boolean {
    return this.nian.isSystemOpened() && !this.nian.checkCollect5FuReward();
  }

  hasQuestReward(): boolean {
    return sGGame.localModel.getModule(LocalQuestNian).hasReward();
  }

  // --- dialogs ----------------------------------------------------------------------------------------------

  openMainUI(): void {
    sGUI.openDialogUI('prefabs/ui/happy_new_year_bottom');
  }

  openBattleReadyUI(): void {
    sGUI.openDialogUI('prefabs/ui/nian_ready_ui');
  }

  /** Returns 0 if the dialog opens. */
  openAddRemainChallengeTimesUI(): number {
    const code = this.nian.checkAddTimes();
    if (!code) sGUI.openDialogUI('prefabs/ui/nian_tl_add_tips_bottom');
    return code;
  }

  // --- actions of the player --------------------------------------------------------------------------------

  /** Runs `action`, or tells the player that the event is over. Its dialogs can still be open after the last day. */
  runIfOpen(action: () => void): void {
    if (this.nian.isSystemOpened()) action();
    else sGViewModel.getModule(VMUI).addMessageTip(i18n.t('nianTip.isOver'));
  }

  /** Without a try, the player is offered a video for another one. */
  startChallenge(): void {
    if (this.nian.checkReadyBattle()) {
      if (this.openAddRemainChallengeTimesUI()) {
        sGViewModel.getModule(VMUI).addMessageTip(i18n.t('nianTip.notEnoughTimes'));
      }
      return;
    }
    // Checks again, because the event can end while the player chooses a team.
    withTeam(nianLineup, GameDefine.prefabBattleNianTeamChange, () =>
      this.runIfOpen(() => sGViewModel.getModule(VMBattle).enterBattleNian()),
    );
  }

  /** Exchanges the five signs of luck for the guardian. `done` is called only if that worked. */
  merge5Fu(done: () => void): void {
    const { result } = this.nian.collect5FuReward();
    if (!result) return;
    sGViewModel.getModule(VMReward).openRewardResult(result.rewardList);
    done();
  }
}
