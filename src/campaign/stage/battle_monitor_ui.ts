import { BattleHud } from '../../battle/hud/battle_hud';
import type { Label } from '../../engine/components/label';
import { sGGame } from '../../framework/g_game';
import { LocalStage } from '../local_stage';

/** HUD of a campaign battle, with the name of the stage. */
export class BattleMonitorUI extends BattleHud {
  battleStageLabel!: Label;

  protected showTitle(): void {
    this.battleStageLabel.text = sGGame.localModel.getModule(LocalStage).currentBattleStageEntry.name;
  }
}
