/*
 * Tests the rules of the two long activities on their models, without dialogs. Passing stage 7
 * starts the first activity, `reachAge` raises the age through the buildings, and `pass` moves the
 * clock. Most checks compare a list of results at once, in which the code 0 means that a claim is
 * possible or has succeeded.
 */
import { beforeEach, expect, test } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalStage } from '../campaign/local_stage';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalQuestNhours } from './local_quest_nhours';
import { LocalQuestNhours2 } from './local_quest_nhours2';

const { localModel } = sGGame;
const { pass } = useNewGames();
const hour = 3600;
let first: LocalQuestNhours;
let second: LocalQuestNhours2;
let stages: LocalStage;

beforeEach(() => {
  first = localModel.getModule(LocalQuestNhours);
  second = localModel.getModule(LocalQuestNhours2);
  stages = localModel.getModule(LocalStage);
});

/**
 * Does nothing if the age is already reached. The levels are filled before each step, because the
 * loop ends only when `upgradeAge` succeeds often enough.
 */
function reachAge(age: number): void {
  const buildings = localModel.getModule(LocalBuildingPackage);
  while (buildings.getCurrentAge() < age) {
    buildings.testAllUpgrade();
    buildings.upgradeAge();
  }
}

const diamonds = () => localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint);
const periods = () => [first.isInActivePeriod(), second.isInActivePeriod()];
/**
 * One code for each age reward. At age 3 this gives 0, 0, 1, because the third reward needs a
 * higher age.
 */
const ageChecks = () => [1, 2, 3].map((id) => first.checkCommitAgeQuest(id));

test('a stage starts the 72 hours only once, and the next activity starts when they are over', () => {
  expect([periods(), first.getRemainTime()]).toEqual([[false, false], 0]);
  reachAge(2);
  stages.currentPassStageID = 7;
  expect([periods(), first.getRemainTime(), first.hasReward()]).toEqual([[true, false], 72 * hour, true]);
  pass(71 * hour);
  stages.currentPassStageID = 8;
  reachAge(3);
  // Stage 8 didn't restart the clock: 72 minus 71 hours leaves one.
  expect([first.getRemainTime(), ageChecks()]).toEqual([hour, [0, 0, 1]]);
  pass(hour);
  // This age comes too late for the first activity, so its third reward stays locked below.
  reachAge(4);
  expect([periods(), ageChecks()]).toEqual([
    [false, true],
    [0, 0, 1],
  ]);
  // The first activity still has unclaimed rewards, but `hasReward` is false outside the active
  // period. The second one lists 6 quests at age 4 and 12 at age 6.
  expect([
    first.hasReward(),
    second.hasReward(),
    Object.keys(second.getActiveQuestRecordDic()).length,
  ]).toEqual([false, false, 6]);
  reachAge(6);
  expect([second.hasReward(), Object.keys(second.getActiveQuestRecordDic()).length]).toEqual([true, 12]);
});

test('a player who reaches the last age in time can take all other rewards later', () => {
  stages.currentPassStageID = 7;
  reachAge(4);
  // The time limit is long over, yet the first activity stays active, because its last age was
  // reached before.
  pass(100 * hour);
  expect([periods(), Object.keys(first.getActiveQuestRecordDic()).length]).toEqual([[true, false], 12]);
  for (const id of [1, 2, 3]) first.commitAgeQuest(id);
  // Three quests are locked until their stages are passed. The others are still to be claimed.
  expect(periods()).toEqual([true, false]);
  // These events stand for victories in the dungeons, so the quests that count them are complete
  // without a battle.
  sGGame.emit('sLocalFubenEvent.lastPassedFubenChanged', 0, 1010, 10);
  sGGame.emit('sLocalFubenEvent.lastPassedFubenChanged', 1, 2010, 10);
  sGGame.emit('sLocalPataEvent.currentPassPataChanged', 40);
  // Quest 1 is still locked and gives 3. Quest 4 can be claimed.
  expect([first.checkCommitQuest(1), first.checkCommitQuest(4)]).toEqual([3, 0]);
  stages.currentPassStageID = 135;
  for (let id = 1; id <= 12; id++) expect(first.commitQuest(id), `quest ${id}`).toBe(0);
  // The last claim ends the first activity, and that alone starts the second.
  expect(periods()).toEqual([false, true]);
});

test('a reward can be doubled at once or taken a second time later, but not both', () => {
  stages.currentPassStageID = 7;
  reachAge(3);
  const before = diamonds();
  // A second helping is refused before the first claim, and the normal claim works just once.
  expect([first.adCollectAgeQuest(1), first.commitAgeQuest(1), first.commitAgeQuest(1)]).toEqual([1, 0, 1]);
  expect(diamonds()).toBe(before + 500);
  expect([first.adCollectAgeQuest(1), first.adCollectAgeQuest(1)]).toEqual([0, 2]);
  expect([first.commitAgeQuest(2, true), first.adCollectAgeQuest(2)]).toEqual([0, 2]);
  // The first reward was taken twice, 2 x 500, and the second was doubled, 2 x 1000.
  expect(diamonds()).toBe(before + 3000);
});

test('an older save without the reached age gets it from the buildings', () => {
  reachAge(3);
  // Changes the save between two runs, so that the age has to be restored at the start.
  restart(({ playerQuestNhours }) => Object.assign(playerQuestNhours, { unlockAgeWithinTimeLimit: 0 }));
  stages.currentPassStageID = 7;
  expect(ageChecks()).toEqual([0, 0, 1]);
});
