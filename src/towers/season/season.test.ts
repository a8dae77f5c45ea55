/*
 * Tests when a season is open, when it shows a red dot, and how a new one resets the quests.
 * Floors are won by emitting the dungeon's event, so no fight or dungeon progress is needed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { daysOf } from '../../../tests/support/festivals';
import { restart, useNewGames } from '../../../tests/support/models';
import { LocalStage } from '../../campaign/local_stage';
import { sPataActivityConstConfig } from '../../data/pata_activity_config';
import { sGGame } from '../../framework/g_game';
import { sGLog } from '../../framework/g_log';
import { sGTime } from '../../framework/g_time';
import { LocalQuestStat } from '../../quests/local_quest_stat';
import { sLocalPataEvent } from '../pata/local_pata_event';
import { LocalQuestPataActivity } from './local_quest_pata_activity';

const { localModel } = sGGame;
const { config } = sPataActivityConstConfig;
const { firstDay, ends } = daysOf(config);
useNewGames(firstDay);
let season: LocalQuestPataActivity;

beforeEach(() => {
  season = localModel.getModule(LocalQuestPataActivity);
});

/**
 * The event carries the next floor, so a win on floor 19 emits 20.
 */
const winFloor = (floor: number) => sGGame.emit(sLocalPataEvent.currentPassPataChanged, floor + 1);
/**
 * In these tests 0 means that the quest can be claimed and 2 that its floor hasn't been reached.
 */
const codes = () => [1, 2, 3].map((id) => season.checkCommitQuest(id));

test('the season ends on time, and has a red dot until the player has opened its dialog', () => {
  expect(season.isSystemOpened()).toBe(false);
  // The date alone doesn't open the season; the campaign progress counts too.
  localModel.getModule(LocalStage).currentPassStageID = 25;
  expect([season.isSystemOpened(), season.hasReward()]).toEqual([true, true]);
  season.onOpenUI();
  expect(season.hasReward()).toBe(false);
  winFloor(19);
  expect(season.hasReward()).toBe(true);
  sGTime.resetStartTime(ends);
  expect([season.isSystemOpened(), season.hasReward()]).toEqual([false, false]);
});

test('a new season resets the quests once', () => {
  // beginSeason() logs one line, so counting that line counts the new seasons.
  const log = vi.spyOn(sGLog, 'info');
  const begins = () => log.mock.calls.filter(([text]) => text === 'activity pt new season').length;
  winFloor(45);
  // The reward of quest 1 is a guardian, who can't be doubled.
  expect([codes(), season.commitQuest(1, true), season.commitQuest(2)]).toEqual([[0, 0, 2], 0, 0]);
  expect(codes()).toEqual([3, 1, 2]);
  restart();
  expect([codes(), begins()]).toEqual([[3, 1, 2], 0]);

  // A saved season other than the configured one makes start() call beginSeason(). The plain
  // restart above kept the claims and logged nothing.
  restart(({ questPataPlayer }) => Object.assign(questPataPlayer, { pataSeason: config.season - 1 }));
  expect([codes(), begins()]).toEqual([[2, 2, 2], 1]);
  expect(localModel.getModule(LocalQuestStat).getValue('statTopPataActivity').toNumber()).toBe(0);
  // The top floor went back to 0, so quests 1 and 2 can be claimed a second time.
  winFloor(46);
  expect(codes()).toEqual([0, 0, 2]);
});
