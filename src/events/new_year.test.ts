/*
 * Checks the rules of the event on the models alone, without any screen: opening days, tries, the
 * doubled reward, the five signs and the quests. The tests call the model methods in the order in
 * which a battle would. A change of day is played by sending `dailyClear` to the modules, so the
 * clock stays where it is.
 */
import { beforeEach, expect, test } from 'vitest';
import { daysOf } from '../../tests/support/festivals';
import { useNewGames } from '../../tests/support/models';
import { LocalStage } from '../campaign/local_stage';
import { sCurrencyConfig } from '../data/currency_config';
import { sNianConstConfig } from '../data/nian_activity_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { LocalHomeManPackage } from '../home/local_home_man_package';
import { LocalNian } from './local_nian';
import { sLocalBattleNianEvent } from './local_nian_event';
import { LocalQuestNian } from './local_quest_nian';
import { VMNian } from './vm_nian';

const { localModel } = sGGame;
const { begins, ends, firstDay } = daysOf(sNianConstConfig.config);
useNewGames(firstDay);
let nian: LocalNian;
let quests: LocalQuestNian;

beforeEach(() => {
  nian = localModel.getModule(LocalNian);
  quests = localModel.getModule(LocalQuestNian);
});

/**
 * Battle tries first, then the videos that are left today.
 */
const tries = () => [nian.getBattleTimes(), nian.getADTimes()];
const diamonds = () => localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint);
const midnight = () => localModel.forEachModule('dailyClear');

test('the event is open from stage 10 on, and only on its days', () => {
  const hasRedDot = () => sGViewModel.getModule(VMNian).hasAnythingToDo();
  expect([nian.isSystemOpened(), hasRedDot()]).toEqual([false, false]);
  localModel.getModule(LocalStage).currentPassStageID = 10;
  const isOpen = (time: number) => {
    sGTime.resetStartTime(time);
    return [nian.isSystemOpened(), hasRedDot()];
  };
  // The beginning belongs to the event and the end doesn't: `begins` itself is open, `ends` itself
  // is closed again.
  expect(isOpen(begins - 1000)).toEqual([false, false]);
  expect(isOpen(begins)).toEqual([true, true]);
  expect(isOpen(ends - 1000)).toEqual([true, true]);
  expect(isOpen(ends)).toEqual([false, false]);
});

test('a new day keeps unused tries, gives one to a player without any, and allows three videos again', () => {
  expect(tries()).toEqual([1, 3]);
  nian.onVictory();
  // `readyBattle` answers 1 when no try is left.
  expect([tries(), nian.readyBattle()]).toEqual([[0, 3], 1]);
  midnight();
  expect(tries()).toEqual([1, 3]);
  // Three videos succeed with 0 and the fourth is refused with 1, so the tries go from 1 to 4 and
  // the videos from 3 to 0.
  expect([0, 1, 2, 3].map(() => nian.addTimes())).toEqual([0, 0, 0, 1]);
  expect(tries()).toEqual([4, 0]);
  // The 4 tries stay as they are, because the free one is only for a player with none.
  midnight();
  expect(tries()).toEqual([4, 3]);
});

test('a battle that ends after midnight uses up a try of the old day', () => {
  nian.readyBattle();
  midnight();
  nian.onVictory();
  expect(tries()).toEqual([1, 3]);
  nian.readyBattle();
  nian.onVictory();
  expect(tries()).toEqual([0, 3]);
});

test('a video doubles the reward of a battle, and five battles give the guardian once', () => {
  const before = diamonds();
  // No battle has been won yet, so there is nothing to double, and the exchange fails with 1
  // because signs are missing.
  nian.collectDoubleReward();
  expect([diamonds(), nian.collect5FuReward()]).toEqual([before, { err: 1 }]);
  for (let battle = 1; battle <= 6; battle++) {
    nian.onVictory();
    nian.collectDoubleReward();
    // The second call in a row pays nothing. Each round therefore adds 200: 100 for the victory
    // and 100 for one doubling.
    nian.collectDoubleReward();
    expect(diamonds()).toBe(before + battle * 200);
  }
  // The sixth victory adds no sign. The first exchange succeeds with 0, a repeated one fails with
  // 2.
  expect([nian.getFuCount(), nian.collect5FuReward().err, nian.collect5FuReward()]).toEqual([
    5,
    0,
    { err: 2 },
  ]);
  expect(localModel.getModule(LocalHomeManPackage).getHomeManDic()[104].active).toBe(true);
});

test('quests count the damage of all battles, and each one pays twice at most', () => {
  // 400,000 + 250,000 = 650,000, which is 65万 of the 70万 that quest 3 needs. It therefore stays at
  // code 2.
  for (const damage of [400_000, 250_000]) sGGame.emit(sLocalBattleNianEvent.victory, damage);
  const codes = () => [1, 2, 3].map((id) => quests.checkCommitQuest(id));
  expect([codes(), quests.getQuest(3)!.getProgressString()]).toEqual([[0, 0, 2], '65万/70万']);
  // Quest 1 can't be doubled before it is committed. Quest 2 takes both payments at once, so it
  // goes straight to code 3, while quest 1 stops at code 1 until its video.
  expect([quests.adCollectQuest(1), quests.commitQuest(1), quests.commitQuest(2, true)]).toEqual([1, 0, 0]);
  expect([codes(), quests.adCollectQuest(1), quests.adCollectQuest(1)]).toEqual([[1, 3, 2], 0, 2]);
  expect([codes(), quests.commitQuest(3)]).toEqual([[3, 3, 2], 2]);
});
