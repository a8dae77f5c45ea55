/*
 * Checks `jumpToStage` through the progress that the stage, tower and dungeon modules report
 * afterwards; the jumps share one game.
 */
import { expect, test } from 'vitest';
import { useNewGames } from '../../tests/support/models';
import { LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sGGame } from '../framework/g_game';
import { LocalPata } from '../towers/pata/local_pata';
import { jumpToStage } from './test_button_ui3';

useNewGames();

const { localModel } = sGGame;
const passed = () => [
  localModel.getModule(LocalStage).getCurrentPassStageID(),
  localModel.getModule(LocalStage).getCurrentBattleStageID(),
  localModel.getModule(LocalPata).getCurrentPassPataID(),
  localModel.getModule(LocalFuben).getLastPassedFubenID(0),
  localModel.getModule(LocalFuben).getLastPassedFubenID(1),
];

test('developers can jump to a stage, or to one before the end of the campaign, tower and dungeons', () => {
  jumpToStage(12);
  expect(passed()).toEqual([12, 13, 0, 0, 0]);
  // Stage 360 is the last, so the stage to battle stays at 360 instead of becoming 361.
  jumpToStage(360);
  expect(passed()).toEqual([360, 360, 0, 0, 0]);
  // Negative numbers count back from each end: 360 - 1 = 359 for the campaign, 200 - 1 = 199 for
  // the tower.
  jumpToStage(-1);
  expect(passed()).toEqual([359, 360, 199, 1034, 2034]);
  // The dungeons have fewer levels.
  jumpToStage(-100);
  expect(passed()).toEqual([260, 261, 100, 1034, 2034]);
});
