/*
 * Puts the current campaign stage's name in the title whenever the display is enabled; the clock,
 * bars and speed buttons come from `BattleHud`.
 */
import { LocalStage } from '../../campaign/local_stage';
import type { Label } from '../../engine/components/label';
import { sGGame } from '../../framework/g_game';
import { BattleHud } from './battle_hud';

/** Above a stage of the campaign. */
export class BattleMonitorUI extends BattleHud {
  battleStageLabel!: Label;

  protected showTitle(): void {
    this.battleStageLabel.text = sGGame.localModel.getModule(LocalStage).currentBattleStageEntry.name;
  }
}
