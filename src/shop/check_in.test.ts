/*
 * Tests the three check-ins through the models, with the clock set by hand. `at` moves the game's
 * time, then a check-in is tried and its error code, day number or paid diamonds are compared. The
 * order inside a test matters, since each step builds on the days already taken.
 */
import { expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { sClientConfig } from '../platform/client_config';
import { LocalCheckIn7Day } from './local_check_in_7day';
import { LocalCheckInDaily } from './local_check_in_daily';
import { sLocalCheckinBeginnerEventType } from './local_check_in_event';
import { eLocalCheckinError, LocalCheckinBeginner } from './local_checkin_beginner';

useNewGames();
const { localModel } = sGGame;
/**
 * A function, so that each use asks `localModel` again, also after `restart()`.
 */
const checkIn = () => localModel.getModule(LocalCheckinBeginner);
const diamonds = () => localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint);
/**
 * `Date` counts months from 0, so the default 4 is May and 9 is October.
 */
const at = (day: number, hours = 12, minutes = 0, month = 4) =>
  sGTime.resetStartTime(new Date(2026, month, day, hours, minutes).getTime());

const { ok, illegalDay, alreadyDouble } = eLocalCheckinError;

test('the player gets one reward each calendar day, and loses none when he misses a day', () => {
  const checkedIn = vi.fn();
  sGGame.on(sLocalCheckinBeginnerEventType.checkin, checkedIn);
  // The 21st is ten days after the 11th, yet the number only rises from 2 to 3. Setting the clock
  // back to the 20th gives 2, a day already taken, so the check-in is refused.
  const checkIns: [day: number, hours: number, minutes: number, errorCode: number, current: number][] = [
    [10, 23, 59, ok, 1],
    [11, 0, 1, ok, 2],
    [11, 0, 2, illegalDay, 2],
    [21, 12, 0, ok, 3],
    [20, 12, 0, illegalDay, 2],
  ];
  for (const [day, hours, minutes, errorCode, current] of checkIns) {
    at(day, hours, minutes);
    // The current day is read first, because array elements are evaluated from left to right.
    expect([checkIn().getCurrentDay(), checkIn().checkIn(false).errorCode]).toEqual([current, errorCode]);
  }
  // Five attempts give three events: a refused check-in emits none.
  expect(checkedIn.mock.calls).toEqual([[1], [2], [3]]);
});

test('on the day when the clocks go back, the player can check in only once', () => {
  const zone = process.env.TZ;
  // In this zone 25 October 2026 has 25 hours. From 0:05 to 23:55 more than 24 hours pass within
  // one calendar day, so counting hours would wrongly allow a second check-in.
  process.env.TZ = 'Europe/Berlin';
  const october = 9;
  at(25, 0, 5, october);
  expect(checkIn().checkIn(false).errorCode).toBe(ok);
  at(25, 23, 55, october);
  expect(checkIn().checkIn(false).errorCode).toBe(illegalDay);
  at(26, 0, 5, october);
  expect(checkIn().checkIn(false).errorCode).toBe(ok);
  process.env.TZ = zone;
});

test('a video doubles a reward at once or later, and the check-in ends when all rewards were doubled', () => {
  expect(checkIn().patchDoubleReward(1).errorCode).toBe(illegalDay);
  checkIn().checkIn(true);
  expect([diamonds(), checkIn().patchDoubleReward(1).errorCode]).toEqual([400, alreadyDouble]);
  for (let day = 2; day <= 7; day++) {
    at(9 + day);
    expect(checkIn().checkIn(false).errorCode).toBe(ok);
  }
  // Days 2 to 7 add 1000 to the 400 of the doubled first day. Doubling them later pays the same
  // 1000 again, which makes 2400.
  expect(diamonds()).toBe(1400);
  restart();
  for (let day = 2; day <= 7; day++) {
    expect(checkIn().checkEnd()).toBe(false);
    expect(checkIn().patchDoubleReward(day).errorCode).toBe(ok);
  }
  expect([checkIn().checkEnd(), diamonds()]).toEqual([true, 2400]);
});

test('after a missed day, the old seven-day check-in continues, and the daily one starts again', () => {
  const week = localModel.getModule(LocalCheckIn7Day);
  const daily = localModel.getModule(LocalCheckInDaily);
  // The daily check-in refuses until its switch in the client config is on. The switch is shared,
  // so it is turned off again below.
  expect(daily.checkIn().errorCode).toBe(1);
  sClientConfig.config.checkInDailyEnabled = true;
  // The 12th is left out as the missed day. A refused check-in is noted as 0.
  const days = [10, 11, 13, 14, 15, 16, 17, 18, 19, 20].map((day) => {
    at(day);
    return [week, daily].map((model) => (model.checkIn().errorCode ? 0 : model.getDayForChecked()));
  });
  sClientConfig.config.checkInDailyEnabled = false;
  expect(days.map(([day]) => day)).toEqual([1, 2, 3, 4, 5, 6, 7, 0, 0, 0]);
  expect(days.map(([, day]) => day)).toEqual([1, 2, 1, 2, 3, 4, 5, 6, 7, 1]);
  expect(week.checkEnd()).toBe(true);
});
