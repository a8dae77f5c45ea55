import { LocalStage } from '../campaign/local_stage';
import { sStageConfig } from '../data/stage_config';
import { sGGame } from '../framework/g_game';
import { askNumber } from './ask_number';
import { DeveloperButton } from './developer_button';

/** Jumps to a stage of the campaign; a number below 0 counts back from the last one. */
export class TestButtonUI3 extends DeveloperButton {
  protected clicked(): void {
    askNumber('Input Pass StageID', jumpToStage);
  }
}

export function jumpToStage(value: number): void {
  const stages = sGGame.localModel.getModule(LocalStage);
  const passed = sStageConfig.getEntry(value > 0 ? value : stages.maxStageID + value);
  if (!passed) return;
  stages.currentPassStageID = passed.id;
  stages.currentBattleStageID = passed.nextID || passed.id;
}
