/*
 * Checks how currencies, rewards, action points, daily gifts and attribute bonuses work together,
 * mostly through the real modules and the game's own tables. Many expected numbers come from those
 * tables, so a change of balance there can fail a test here. Spies replace only the log, the
 * production rate and the check for opened systems. Several tests restart the game in between to
 * see what survives the save.
 */
import { expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalAttribute } from '../army/local_attribute';
import { LocalSoldierPackage } from '../army/local_soldier';
import { CardOwner } from '../army/owners';
import { sCurrencyConfig } from '../data/currency_config';
import { sPlayerAttributeConfig } from '../data/player_attribute_config';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGTime } from '../framework/g_time';
import { LocalAction } from './local_action';
import { eLocalBenefitsError, LocalBenefits } from './local_benefits';
import { LocalCurrency, sLocalCurrencyEvent } from './local_currency';
import { LocalReward } from './local_reward';
import { ProductionOwner, StageOwner } from './owners';
import { eReasonType } from './reason_type';
import { RewardList } from './reward_list';

const { localModel } = sGGame;
const { actionPoint, pullCardPoint } = sCurrencyConfig.config;
/**
 * `getModule` needs its `this`, hence the binding. The tests look modules up again after a restart
 * instead of keeping the old ones.
 */
const find = localModel.getModule.bind(localModel);
const time = useNewGames();

test('a currency keeps whole numbers within its limits and emits each change', () => {
  const currency = find(LocalCurrency);
  const changes: unknown[][] = [];
  const listener = (row: { id: string }, ...rest: unknown[]) => changes.push([row.id, ...rest]);
  sGGame.on(sLocalCurrencyEvent.changed, listener);
  const notified = vi.fn();
  sGGame.on(sLocalCurrencyEvent.notifyChangedWhenLateUpdate, notified);

  currency.add(pullCardPoint, 10, eReasonType.test);
  // The event carries the amount before rounding, 12.5, but 12 is stored.
  currency.add(pullCardPoint, 2.5);
  // 12 - 20 stops at the minimum of 0. The event still reports the requested change of -20, not
  // the -12 that was really taken.
  currency.use(pullCardPoint, 20, eReasonType.pullCard);
  // Amounts that aren't positive are ignored, so this adds no entry to `changes`.
  currency.add(pullCardPoint, -3);
  currency.lateUpdate();
  // The second call has nothing new to report. However many changes came before, the listeners get
  // one notification.
  currency.lateUpdate();

  expect(changes).toEqual([
    ['pullCardPoint', 10, 10, eReasonType.test],
    ['pullCardPoint', 12.5, 2.5, undefined],
    ['pullCardPoint', 0, -20, eReasonType.pullCard],
  ]);
  expect(notified).toHaveBeenCalledTimes(1);
  expect([currency.get(pullCardPoint), currency.get(actionPoint)]).toEqual([0, 50]);
  sGGame.off(sLocalCurrencyEvent.changed, listener);
});

test('the save keeps the amount of a currency, in a masked form', () => {
  find(LocalCurrency).add(pullCardPoint, 880);
  restart();
  expect(find(LocalCurrency).get(pullCardPoint)).toBe(880);
  // `data` exposes the stored record, while `get` removes the mask.
  expect(find(LocalCurrency).data.pullCardPoint.value).not.toBe(880);
});

// 7 is a number, but not a masked one, so it has to be rejected like the other values.
test.each([null, 'much', {}, true, 7])(
  'an invalid stored amount (%j) becomes the default amount',
  (value) => {
    find(LocalCurrency).add(pullCardPoint, 880);
    // Raises the amount to 55, so that the 50 expected below can only be the default and not the
    // earlier amount. The 880 shows that one bad record leaves the others alone.
    find(LocalCurrency).add(actionPoint, 5);
    restart(({ currency }) => Object.assign(currency.actionPoint, { value }));
    expect([find(LocalCurrency).get(pullCardPoint), find(LocalCurrency).get(actionPoint)]).toEqual([880, 50]);
  },
);

test('rewards are read from a text and written as a text', () => {
  const warn = vi.spyOn(sGLog, 'warn').mockImplementation(() => {});
  // In order: a missing id becomes 0, equal rewards are merged (50 + 25 = 75), and spaces and a
  // last semicolon don't matter. A comma doesn't separate rewards: the second part is read as the
  // id 100. A count of 0 becomes 1, a type without a count is dropped, and a huge count is written
  // without an exponent.
  const cases: [text: string, written: string][] = [
    ['questToken/30', 'questToken/0/30'],
    ['pullCardPoint/50;pullCardPoint/25', 'pullCardPoint/0/75'],
    [' card / 39 / 1 ;card/40/1;', 'card/39/1;card/40/1'],
    ['buildingUpgradePoint/100,techUpgradePoint/100', 'buildingUpgradePoint/100/100'],
    ['pullCardPoint/0;card;', 'pullCardPoint/0/1'],
    ['buildingUpgradePoint/2000000000000000000000', 'buildingUpgradePoint/0/2000000000000000000000'],
    ['', ''],
  ];
  for (const [text, written] of cases) expect(RewardList.createFromString(text).toString()).toBe(written);
  expect(warn).not.toHaveBeenCalled();
  // An unknown type is skipped with a warning, unlike the odd texts above, which pass silently.
  expect(RewardList.createFromString('gem/100').isEmpty()).toBe(true);
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});

test('a card that the player already has becomes fragments, also in the result', () => {
  // The first copy gives the card itself at level 1, the second one is turned into 60 fragments.
  const result = find(LocalReward).takeRewardString('card/39/2');
  expect(result.getRewardString()).toBe('card/39/1;card2Fragment/39/60');
  const card = find(CardOwner).getCard(39)!;
  expect([card.getLevel(), card.record]).toEqual([1, expect.objectContaining({ fragment: 60 })]);
});

test('the result of each type of reward contains the rewards that the player really gets', () => {
  // Fixes the production, so that 60 seconds are worth 60 * 12 = 720 points.
  vi.spyOn(find(ProductionOwner), 'getTotalCollectPerSecond').mockReturnValue(12);
  // A multiplier of 0 counts as 1. Fragments for a card that the player doesn't have, and ids that
  // don't exist, give nothing and leave the result empty.
  const cases: [text: string, multiplier: number, given: string][] = [
    ['buildingUpgradePointOverTime/60', 1, 'buildingUpgradePoint/0/720'],
    ['pullCardPoint/50', 2, 'pullCardPoint/0/100'],
    ['pullCardPoint/50', 0, 'pullCardPoint/0/50'],
    ['randomCardFragment/3/10', 1, 'cardFragment/31/10'],
    ['card2Fragment/39/5;card/99/1;equipFragment/99/1', 1, ''],
    ['activeSweep/7', 1, 'activeSweep/0/1'],
  ];
  for (const [text, multiplier, given] of cases) {
    expect(find(LocalReward).takeRewardString(text, multiplier).getRewardString()).toBe(given);
  }
  const pack = find(LocalReward).takeRewardString('cardFragmentPack/1/5').rewardList.getReward(0)!;
  // The pack picks a card at random. Card 31 already has 10 fragments from the loop above, so it
  // ends with 15 and any other card with 5.
  expect(find(CardOwner).getCard(pack.id)?.record).toMatchObject({ fragment: pack.id === 31 ? 15 : 5 });
});

test('action points recover over time, and the player can get more a few times per day', () => {
  const action = find(LocalAction);
  const currency = find(LocalCurrency);
  // Sets the points, lets the time pass and runs one update. The recovery period isn't reset here,
  // so each call depends on the ones before it.
  const after = (points: number, seconds: number) => {
    currency.set(actionPoint, points);
    time.pass(seconds);
    action.update1();
    return currency.get(actionPoint);
  };
  expect(after(50, 600)).toBe(50);
  // No time passes here, but the 600 seconds spent at the maximum still count and give three
  // points at once. That restarts the period, so the next call begins from zero.
  expect(after(45, 0)).toBe(48);
  expect(after(40, 185)).toBe(41);
  // Two hours would give far more than 40 points, but the recovery stops at the maximum of 50.
  expect(after(10, 7200)).toBe(50);

  expect([action.addActionPointByEncorage(), action.addActionPointByEncorage()]).toEqual([0, 0]);
  // Two videos give 30 points each on top of 50. Rewards may exceed the maximum, recovery may not.
  expect(currency.get(actionPoint)).toBe(110);
  expect(action.addActionPointByEncorage()).toBe(1);
  action.dailyClear();
  expect(action.checkAddActionPointByEncorage()).toBe(0);
});

test('a daily gift can be collected once, and only in its hours', () => {
  const gifts = find(LocalBenefits);
  // The closed system is reported before anything else about the gift is checked.
  expect(gifts.checkCollectReward(1)).toBe(eLocalBenefitsError.systemNotOpen);
  vi.spyOn(find(StageOwner), 'isSystemIsOpened').mockReturnValue(true);
  // The start of the opening hours is included, the end is not.
  const times: [hours: number, minutes: number, seconds: number, error: eLocalBenefitsError][] = [
    [10, 59, 59, eLocalBenefitsError.notOpeningTime],
    [11, 0, 0, eLocalBenefitsError.ok],
    [13, 0, 0, eLocalBenefitsError.notOpeningTime],
  ];
  for (const [hours, minutes, seconds, error] of times) {
    sGTime.resetStartTime(new Date(2026, 4, 10, hours, minutes, seconds).getTime());
    expect(gifts.checkCollectReward(1)).toBe(error);
  }
  sGTime.resetStartTime(new Date(2026, 4, 10, 12).getTime());
  expect(gifts.collectReward(1).data?.getRewardString()).toBe('actionPoint/0/30');
  // The gift is still within its hours, so only the count can refuse it.
  expect(gifts.collectReward(1).err).toBe(eLocalBenefitsError.timesNotEnough);
  expect(gifts.checkCollectReward(9)).toBe(eLocalBenefitsError.entryNotExist);
});

test("a soldier's attributes depend on the level of its card and on the player's bonuses", () => {
  // Changes the record directly, which avoids paying for the upgrades.
  Object.assign(find(CardOwner).getCard(31)!.record, { level: 3 });
  const soldier = find(LocalSoldierPackage).getSoldier(1001)!;
  const system = soldier.getPlayerSoldierLevelAttributeSystem(3);
  const read = (...ids: string[]) => ids.map((id) => system.getValue(id));
  expect(read('maxHP', 'attack', 'attackInterval', 'moveSpeed')).toEqual([260, 40, 1.4, 50]);
  expect(soldier.getPlayerSoldierLevelAttributeSystem(9).getValue('maxHP')).toBe(660);

  const attributes = find(LocalAttribute);
  attributes.addPosValue('player', 0, 'card', 'allSoldierMaxHPPercent', 'percentAdd', 10);
  attributes.addPosValue('player', 0, 'building', 'meleeSoldierMaxHPAddPercent', 'add', 5);
  // The two bonuses add up before they are applied: 260 * 1.15 = 299. Applied one after the other,
  // they would give 300.3.
  expect(soldier.getSoldierFullAttributeSystem().getValue('maxHP')).toBeCloseTo(299);

  attributes.addPosValue('soldier', 1001, 'pata', 'pataAddStar', 'add', 2);
  // Level 3 of the card plus the 2 added here.
  expect(soldier.getPataLevel()).toBe(5);
  attributes.addPosValue('skill', 5, 'card', 'attr1', 'add', 60);
  attributes.addPosValue('skill', 5, 'card', 'attr1', 'percentAdd', 30);
  // The percentage also raises the added amount: 60 * 1.3 = 78.
  expect(attributes.getValue('skill', 5, 'attr1')).toBe(78);
  expect(attributes.getValue('soldier', 7, 'maxHP')).toBe(0);
});

test('loading the save again adds no bonus twice', () => {
  find(LocalReward).takeRewardString('card/12/1;card/7/1;card/1/1;homeMan/103/1;homeMan/101/1');
  // Looks everything up on each call, so that the second reading shows what the restarted game
  // computed from the save.
  const totals = () => {
    const attributes = find(LocalAttribute);
    const soldier = find(LocalSoldierPackage).getSoldier(1001)!.getSoldierFullAttributeSystem();
    const player = Object.keys(sPlayerAttributeConfig.config).map((id) =>
      attributes.getValue('player', 0, id),
    );
    return [player, soldier.toDic(), attributes.getValue('skill', 5, 'attr1')];
  };
  const before = totals();
  restart();
  expect(totals()).toEqual(before);
  // The fixed numbers here and below prove that the bonuses were there at all. Without them, two
  // readings that both lack the bonuses would be equal too.
  expect(find(LocalAttribute).getValue('player', 0, 'techPointExtRewardPercent')).toBe(106);
  expect(before[1]).toMatchObject({ maxHP: expect.closeTo(180 * 1.06) });
});
