import { VMBattle } from '../../battle/vm_battle';
import { sAudioConfig } from '../../data/audio_config';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import { sGGame } from '../../framework/g_game';
import { sGNumber } from '../../framework/g_number';
import { sGViewModel } from '../../framework/g_view_model';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { LocalStage } from '../local_stage';

/** Dialog of the next stage, from which the player starts the battle. */
export class BattleStartUI extends Component {
  cancelButton!: Button;
  confirmButton!: Button;
  stageLabel!: Label;
  recommendBattleScoreLabel!: Label;

  override onLoad(): void {
    this.cancelButton.node.on('click', () => sGNode.destoryNode(this.node), this);
    this.confirmButton.node.on('click', this.fight, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    const { name, recommendBattleScore } = sGGame.localModel.getModule(LocalStage).currentBattleStageEntry;
    this.stageLabel.text = name;
    this.recommendBattleScoreLabel.text = sGNumber.toHuman(recommendBattleScore ?? 0);
  }

  /** The battle's scene closes this dialog. With too few action points, it stays open below the offer of more. */
  private fight(): void {
    if (sGViewModel.getModule(VMBattle).enterBattleStage())
      sGAudio.playEffect(sAudioConfig.config.joinBattle);
  }
}
