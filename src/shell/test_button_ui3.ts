/*
 * Asks for a number and moves the player's progress to that stage. Positive numbers name a stage
 * directly. Zero and negative ones are added to the highest stage ID, and negative ones also move
 * the tower and both dungeon tracks.
 */
import { enumFubenType, LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sFubenConfig } from '../data/fuben_config';
import { sPataConfig } from '../data/pata_config';
import { sStageConfig } from '../data/stage_config';
import { sGGame } from '../framework/g_game';
import { LocalPata } from '../towers/pata/local_pata';
import { askNumber } from './ask_number';
import { DeveloperButton } from './developer_button';

/** Jumps to a stage. A negative number counts back from the end, also in the dungeon of time and the other dungeons. */
export class TestButtonUI3 extends DeveloperButton {
  protected clicked(): void {
    askNumber('Input Pass StageID', jumpToStage);
  }
}

export function jumpToStage(value: number): void {
  const stages = sGGame.localModel.getModule(LocalStage);
  // With a highest ID of 360, -1 gives 359 and 0 gives 360. An ID without an entry leaves the
  // stages unchanged.
  const passed = sStageConfig.getEntry(value > 0 ? value : stages.maxStageID + value);
  if (passed) {
    stages.currentPassStageID = passed.id;
    // An entry without a following stage has no `nextID` to use, so the battle stays at the stage
    // just passed.
    stages.currentBattleStageID = passed.nextID || passed.id;
  }
  if (value < 0) jumpInTowerAndDungeons(value);
}

function jumpInTowerAndDungeons(value: number): void {
  const { localModel } = sGGame;
  const tower = localModel.getModule(LocalPata);
  const floor = tower.maxStageID + value;
  if (sPataConfig.getEntry(floor)) tower.gotoNext(floor);
  const dungeons = localModel.getModule(LocalFuben);
  for (const track of [enumFubenType.fuben1, enumFubenType.fuben2]) {
    // Each track counts back from its own highest level, and one with no such level is skipped
    // without stopping the other.
    const level = dungeons.maxStageIDArray[track] + value;
    if (sFubenConfig.getEntry(level)) dungeons.gotoNext(track, level);
  }
}
