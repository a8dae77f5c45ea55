/*
 * Shows the team and the tries before a battle and starts it. Actions go through `VMNian`, while
 * the displayed values come from `LocalNian`. The click handlers don't touch the display: events
 * about the team, the tries and a new day lead to the same `refresh`.
 */
import { openLineupEditor } from '../cards/lineup/lineup_editor_ui';
import { showLineup } from '../cards/lineup/lineup_slot_ui';
import { sAudioConfig } from '../data/audio_config';
import { GameDefine } from '../data/game_define';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import { sGAudio } from '../ui/g_audio';
import { RedDot } from '../ui/widgets/reddot';
import { LocalNian } from './local_nian';
import { sLocalNianEvent } from './local_nian_event';
import { NianMainPlayerSoldierIconUI } from './nian_lineup';
import { VMNian } from './vm_nian';

/** The dialog before the battle: the player's team and the tries that are left. */
export class NianReadyBattleUI extends Component {
  soldierRoot!: Node;
  timesLabel!: Label;
  addTimesButton!: Button;
  startButton!: Button;

  /**
   * The dialog can still be open when the event ends, so both clicks check the days again through
   * `runIfOpen`.
   */
  override onLoad(): void {
    const vm = sGViewModel.getModule(VMNian);
    this.startButton.node.on('click', () => vm.runIfOpen(() => vm.startChallenge()), this);
    this.startButton.node.addComponent(RedDot).init(() => vm.hasChallengeTimes());
    this.addTimesButton.node.on('click', () => vm.runIfOpen(() => vm.openAddRemainChallengeTimesUI()), this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    sGGame.on(sLocalNianEvent.soldierArrayChanged, this.refresh, this);
    sGGame.on(sLocalNianEvent.addTimes, this.refresh, this);
    // A new day changes tries and videos together, for example from 0 and 0 to 1 and 3.
    sGGame.on(sGLocalModelEvent.dailyClear, this.refresh, this);
    // Events are missed while the dialog is disabled, so the values are read again here.
    this.refresh();
  }

  /**
   * Counterpart to the three `on` calls in `onEnable`. Without it they would pile up each time the
   * dialog is shown.
   */
  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private refresh(): void {
    const nian = sGGame.localModel.getModule(LocalNian);
    showLineup(this.soldierRoot, NianMainPlayerSoldierIconUI, nian.getSoldierArray(), () =>
      openLineupEditor(GameDefine.prefabBattleNianTeamChange),
    );
    this.timesLabel.text = String(nian.getBattleTimes());
    this.addTimesButton.node.active = nian.getADTimes() > 0;
  }
}
