/*
 * Exercises card pulls on the model alone, without dialogs: prices, limits, cooldowns, odds, the
 * box and the choice of card. A test sets the age, points or counters it needs on the modules
 * fetched in `beforeEach`, calls the package, and compares the returned code with the state left
 * behind. Code 0 means success. In these cases 1 stands for too few points, a box that is not full
 * or a running cooldown, 2 for a used-up daily limit or a stage not passed, and 3 for an age that
 * is too low.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalStage } from '../campaign/local_stage';
import { type CardRow, sCardConfig } from '../data/card_config';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sLocalCardEvent } from './local_card_event';
import { LocalCardPackage } from './local_card_package';
import { VMCard } from './vm_card';

const { localModel } = sGGame;
const time = useNewGames();
let cards: LocalCardPackage;
let currency: LocalCurrency;
const points = sCurrencyConfig.config.pullCardPoint;

const enterAge = (age: number) => {
  localModel.tables!.buildingPlayer.age = age;
};

beforeEach(() => {
  cards = localModel.getModule(LocalCardPackage);
  currency = localModel.getModule(LocalCurrency);
});

test('pulls cost points and are open from the second age, and the first pull gives a fixed card', () => {
  // The amount is exact: one pull takes 100 (980 to 880), and ten pulls together take the
  // remaining 880.
  currency.set(points, 980);
  // The points would be enough here, so code 3 can only come from the age.
  expect([cards.pull(false), cards.pull(true), cards.pull10Times()]).toEqual([3, 3, 3]);
  enterAge(2);
  const given: (string | undefined)[] = [];
  const counted: number[] = [];
  const count = (_: LocalRewardResult, pulls: number) => counted.push(pulls);
  sGGame.on(sLocalCardEvent.pullCard, count);
  const keepReward = (_code: number, result?: LocalRewardResult) => given.push(result?.getRewardString());
  expect([cards.pull(false, keepReward), currency.get(points)]).toEqual([0, 880]);
  expect(given).toEqual(['card/34/1']);
  expect([cards.pull10Times(keepReward), currency.get(points)]).toEqual([0, 0]);
  expect(given[1]!.split(';').length).toBe(10);
  // A refused pull still calls back, but without a result. `given.slice(2)` is evaluated after
  // both pulls because array elements are evaluated from left to right.
  expect([cards.pull10Times(keepReward), cards.pull(false, keepReward), given.slice(2)]).toEqual([
    1,
    1,
    [undefined, undefined],
  ]);
  sGGame.off(sLocalCardEvent.pullCard, count);
  // The event comes once per call with the number of cards, so 1 + 10 = 11, and the refused pulls
  // add nothing.
  expect([cards.cardPlayerRecord.pullCardTimesForBox, counted]).toEqual([11, [1, 10]]);
});

test('the player can pull two cards a day for an ad', () => {
  enterAge(2);
  expect([cards.pull(true), cards.pull(true), cards.pull(true), cards.getRemainPullTimes()]).toEqual([
    0, 0, 2, 0,
  ]);
  // `dailyClear` gives the ad pulls back. `checkPull` then only asks and uses none up.
  localModel.forEachModule('dailyClear');
  expect(cards.checkPull(true)).toBe(0);
});

test('the qualities of drawn cards match their weights', () => {
  enterAge(2);
  const counts: Record<number, number> = { 3: 0, 4: 0, 5: 0 };
  for (let i = 0; i < 30_000; i++) counts[cards.randomCard(0)!.quality]++;
  // The expected share comes from the weights of the cards up to age 2, the same cards that can be
  // drawn.
  const open = Object.values(sCardConfig.config).filter((row) => row.unlockAge <= 2);
  const weigh = (rows: CardRow[]) => rows.reduce((sum, row) => sum + row.pullWeight, 0);
  for (const quality of [3, 4, 5]) {
    const percent = (100 * weigh(open.filter((row) => row.quality === quality))) / weigh(open);
    // 30,000 draws divided by 300 give a percentage, so 22,200 draws of a quality count as 74. The
    // tolerance is 1.5 percentage points.
    expect(Math.abs(counts[quality] / 300 - percent), `quality ${quality}`).toBeLessThan(1.5);
  }
});

test('a stage unlocks the free pulls, and their cooldown continues after a reload', () => {
  const badges = sGViewModel.getModule(VMCard);
  localModel.getModule(LocalStage).currentPassStageID = 9;
  expect([cards.startNormalFreePull(), cards.startAdvancedFreePull(), badges.freePullHasReddot()]).toEqual([
    2,
    2,
    false,
  ]);
  localModel.getModule(LocalStage).currentPassStageID = 10;
  // Before the first pull there is no cooldown, which shows as -1.
  expect([cards.getNormalFreePullRemainTime(), badges.freePullHasReddot()]).toEqual([-1, true]);
  const qualities: number[] = [];
  const note = (_code: number, result?: LocalRewardResult) =>
    qualities.push(cards.getCard(result!.rewardList.getReward(0)!.id)!.entry.quality);
  enterAge(2);
  expect([cards.startNormalFreePull(note), cards.startAdvancedFreePull(note), qualities]).toEqual([
    0,
    0,
    [4, 5],
  ]);
  // Free pulls count towards the box too.
  expect(cards.cardPlayerRecord.pullCardTimesForBox).toBe(2);
  expect([cards.getNormalFreePullRemainTime(), cards.getAdvancedFreePullRemainTime()]).toEqual([
    21600, 43200,
  ]);
  // One second of the 21600 is left after this, so the pull is still refused, and the other
  // cooldown stands at 43200 - 21599 = 21601.
  time.pass(21599);
  restart();
  expect([cards.startNormalFreePull(), cards.getAdvancedFreePullRemainTime()]).toEqual([1, 21601]);
  time.pass(1);
  expect([cards.checkStartNormalFreePull(), badges.freePullHasReddot()]).toEqual([0, true]);
});

test('after 25 pulls, the box gives a card of the current age', () => {
  enterAge(3);
  currency.set(points, 3000);
  // 14 + 10 = 24 is one pull short of the box, so collecting fails and the callback is not called.
  cards.cardPlayerRecord.pullCardTimesForBox = 14;
  cards.pull10Times();
  const collected = vi.fn();
  expect([cards.collectPullCardTimesBox(collected), collected.mock.calls.length]).toEqual([1, 0]);
  cards.pull10Times();
  // The counter stops at 25 instead of going on to 34.
  expect(cards.cardPlayerRecord.pullCardTimesForBox).toBe(25);
  expect([cards.collectPullCardTimesBox(collected), cards.cardPlayerRecord.pullCardTimesForBox]).toEqual([
    0, 0,
  ]);
  const [, result] = collected.mock.calls[0] as [number, LocalRewardResult];
  const [{ type, id }] = result.rewardList.getArray();
  expect([eRewardType.card, eRewardType.card2Fragment]).toContain(type);
  expect(cards.getCard(id)!.entry).toMatchObject({ quality: 5, unlockAge: 3 });
});

test('a pull gives a card that needs fragments as long as there is one', () => {
  const complete = (quality: number, ages = [1, 2, 3]) => {
    for (const { entry, totalUpgradeFragmentNeed } of cards.getCardArray()) {
      if (entry.quality === quality && ages.includes(entry.unlockAge))
        cards.addCardFragment(entry.id, totalUpgradeFragmentNeed);
    }
  };
  /** The qualities and ages of many drawn cards. */
  const draw = (pull: () => CardRow | undefined) =>
    [...new Set(Array.from({ length: 300 }, pull).map((row) => `${row!.quality}/${row!.unlockAge}`))].sort();
  const purple = () => draw(() => cards.randomCard(4));
  const box = () => draw(() => cards.randomMaxAgeCard(5));
  // No card of quality 5 can be drawn at this age, so the box falls back to lower qualities.
  expect(box()).toEqual(['3/1', '4/1']);
  enterAge(3);
  expect([purple(), box()]).toEqual([['4/1', '4/2', '4/3'], ['5/3']]);
  complete(4);
  complete(5, [3]);
  // With purple complete, the draw moves up to orange. Age 3 is complete there too, so only 5/2 is
  // left.
  expect([purple(), box()]).toEqual([['5/2'], ['5/2']]);
  complete(5);
  // Only quality 3 still needs fragments, and ordinary draws move down to it. The box does not: it
  // gives a surplus card of the current age.
  expect([purple(), draw(() => cards.randomCard(0)), box()]).toEqual([
    ['3/1', '3/2'],
    ['3/1', '3/2'],
    ['5/3'],
  ]);
  // Once nothing is needed, both draws return to the quality that was asked for.
  complete(3);
  expect([purple(), box()]).toEqual([['4/1', '4/2', '4/3'], ['5/3']]);
});
