/*
 * Checks that opening a save corrects numbers outside their limits. `reopenedWith` plants a number
 * at a dotted path, restarts the game with that save and reads the same place again. One table
 * covers counters with an upper limit, the other covers timestamps.
 */
import { expect, test } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { sGGame } from '../framework/g_game';
import type { Tables } from '../framework/g_game_data';
import { sGTime } from '../framework/g_time';

const { localModel } = sGGame;
useNewGames();

/** Writes a number into the save, opens it again, and returns the number after that. */
function reopenedWith(path: string, value: number): number {
  // 'card.1.level' gives the places 'card' and '1' and the field 'level'.
  const places = path.split('.');
  const field = places.pop()!;
  // A function, because the record is looked up twice: in the stored tables before the restart,
  // and in the live data after it.
  const record = (tables: Tables) => places.reduce((place, name) => place[name], tables);
  restart((stored) => Object.assign(record(stored), { [field]: value }));
  return record(localModel.localData)[field];
}

test.each([
  ['vipPlayer.level', 5],
  ['vipPlayer.exp', 9],
  ['playerCheckinBeginner.dayForChecked', 7],
  ['playerCheckIn7Day.dayForChecked', 7],
  ['stagePlayer.treasureChestStageID', 360],
  ['card.1.level', 7],
  ['building.1002.level', 5],
  ['nianPlayer.todayBattleTimes', 99],
  ['nianPlayer.fuCount', 5],
  ['arenaPlayer.remainChallengeTimes', 5],
  ['storePlacement.201.stockNumber', 1],
  ['fubenPlayer.adSweepTimesArray.1', 2],
])('%s stays between 0 and %i', (path, last) => {
  // For a limit of 7, 1e9 becomes 7, -5 becomes 0, and 7 itself stays.
  expect([1e9, -5, last].map((value) => reopenedWith(path, value))).toEqual([last, 0, last]);
});

test.each([
  'playerInfo.logoutTimeTick',
  'playerBaseInfo.dailyResetTick',
  'actionPlayer.recoverTimestamp',
  'cardPlayer.normalPullTimestamp',
  'techPlayer.airDropCollectTimestamp',
  'buildingPlayer.doubleCollectTimestamp',
  'playerStore.lastAutoRefreshTimestamp',
  'playerSlotMachine.timesRecoverStartTimestamp',
  'playerCheckinBeginner.lastCheckInTime',
  'playerQuestNhours.activeTimestamp',
])('if %s is in the future, it is set to the current time', (path) => {
  // The comparison is exact, so the clock must stand still between the reopening and this reading.
  expect(reopenedWith(path, 9e15)).toBe(sGTime.timestamp());
});
