import { beforeEach, expect, test } from 'vitest';
import { useNewGames } from '../../tests/support/models';
import { sStageConfig } from '../data/stage_config';
import { sGGame } from '../framework/g_game';
import { LocalStage, sLocalStageEvent } from './local_stage';

const { localModel } = sGGame;
useNewGames();
let stages: LocalStage;

beforeEach(() => {
  stages = localModel.getModule(LocalStage);
});

test('the campaign leads through all ages, each with its enemy, rewards and chests', () => {
  const rows = Object.values(sStageConfig.config);
  expect([stages.maxStageID, rows.length, rows.every((row) => row.sortID === row.id)]).toEqual([
    360,
    360,
    true,
  ]);
  expect(rows.filter((row) => row.agePosID === 1).map((row) => row.id)).toEqual([
    1, 6, 36, 86, 136, 186, 236, 286,
  ]);
  expect(
    rows
      .filter((row) => row.hasTreasureChest)
      .map((row) => row.id)
      .slice(0, 8),
  ).toEqual([10, 15, 20, 25, 30, 35, 40, 45]);
  const told = [1, 5, 46, 50, 84, 85, 360].map((id) => {
    const { name, baseMaxHP, recommendBattleScore } = sStageConfig.config[id];
    return [name, baseMaxHP, recommendBattleScore];
  });
  expect(told).toEqual([
    ['0-1', 150, 200],
    ['0-5', 150, 1000],
    ['2-11', 500, 4200],
    ['2-15', 500, 4700],
    ['2-49', 800, 8100],
    ['2-50', 800, 8200],
    ['7-75', 5000, 35700],
  ]);
});

test('features open with the stage passed', () => {
  expect([1, 10, 0, 999].map((id) => stages.isSystemIsOpened(id))).toEqual([true, false, true, true]);
  stages.currentPassStageID = 10;
  stages.currentBattleStageID = 11;
  expect([10, 11].map((id) => stages.isSystemIsOpened(id))).toEqual([true, false]);
});

test('after the last stage the player stays on it', () => {
  const told: number[] = [];
  const listen = (id: number) => told.push(id);
  sGGame.on(sLocalStageEvent.currentStageChanged, listen);
  stages.currentPassStageID = 360;
  stages.currentBattleStageID = 0;
  expect([
    stages.getCurrentBattleStageID(),
    stages.currentBattleStageEntry.id,
    stages.isFinished(),
    told,
  ]).toEqual([360, 360, true, [0]]);
  sGGame.off(sLocalStageEvent.currentStageChanged, listen);
});

test('a save from a longer campaign falls back to the last stage there is', () => {
  stages.stagePlayerRecord.currentPassStageID = 400;
  stages.stagePlayerRecord.currentBattleStageID = 401;
  stages.load();
  expect([stages.getCurrentPassStageID(), stages.getCurrentBattleStageID()]).toEqual([360, 360]);
  expect(stages.isSystemIsOpened(25)).toBe(true);
});
