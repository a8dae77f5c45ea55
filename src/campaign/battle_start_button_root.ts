/*
 * Shows either the start button or the final text, and enters the next stage on a click. The
 * choice is made whenever the component is enabled, so progress made while it stays enabled shows
 * only after the next time.
 */
import { VMBattle } from '../battle/vm_battle';
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGAudio } from '../ui/g_audio';
import { LocalStage } from './local_stage';

/** The button that starts the next stage. After the last stage, a text replaces it. */
export class BattleStartButtonRoot extends Component {
  startButton!: Button;
  finishedNode!: Node;

  override onLoad(): void {
    this.startButton.node.on('click', this.fight, this);
  }

  override onEnable(): void {
    const isFinished = sGGame.localModel.getModule(LocalStage).isFinished();
    this.startButton.node.active = !isFinished;
    this.finishedNode.active = isFinished;
  }

  private fight(): void {
    // The sound belongs to a battle that really begins, so a refused start stays silent.
    if (sGViewModel.getModule(VMBattle).enterBattleStage())
      sGAudio.playEffect(sAudioConfig.config.joinBattle);
  }
}
