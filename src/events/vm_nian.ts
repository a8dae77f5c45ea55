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

/** The dialogs of the new-year event, and the way to its beast. */
export class VMNian extends GModule {
  private get nian(): LocalNian {
    return sGGame.localModel.getModule(LocalNian);
  }

  // --- red marks, while the event is open -------------------------------------------------------------------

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

  /** Answers why it stays closed, or 0. */
  openAddRemainChallengeTimesUI(): number {
    const code = this.nian.checkAddTimes();
    if (!code) sGUI.openDialogUI('prefabs/ui/nian_tl_add_tips_bottom');
    return code;
  }

  // --- what the player does ---------------------------------------------------------------------------------

  /** For ways to the beast: the dialogs in which they stand may stay open beyond the last day. */
  beforeTheEnd(go: () => void): void {
    if (this.nian.isSystemOpened()) go();
    else sGViewModel.getModule(VMUI).addMessageTip(i18n.t('nianTip.isOver'));
  }

  /** Who has no try is offered one. */
  startChallenge(): void {
    if (this.nian.checkReadyBattle()) {
      if (this.openAddRemainChallengeTimesUI()) {
        sGViewModel.getModule(VMUI).addMessageTip(i18n.t('nianTip.notEnoughTimes'));
      }
      return;
    }
    // Who chooses a team first may take long.
    withTeam(nianLineup, GameDefine.prefabBattleNianTeamChange, () =>
      this.beforeTheEnd(() => sGViewModel.getModule(VMBattle).enterBattleNian()),
    );
  }

  /** The guardian comes for all five signs of luck. */
  merge5Fu(done: () => void): void {
    const { result } = this.nian.collect5FuReward();
    if (!result) return;
    sGViewModel.getModule(VMReward).openRewardResult(result.rewardList);
    done();
  }
}
