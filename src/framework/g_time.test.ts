/*
 * Checks GTime against a host whose time moves only when a test advances it, so exact milliseconds
 * can be expected. Dates are built in local time, which keeps the results independent of the
 * machine's time zone. The last test covers the log, whose lines carry the time of the shared
 * sGTime.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { sGLog } from './g_log';
import { GTime } from './g_time';

const noon = new Date(2023, 4, 10, 12).getTime();
let host: HeadlessHost;
let time: GTime;

// Old spies are restored before the new one is set, or console.info would not stay muted when the
// clock is reset. A new GTime drops any pause or scale.
beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'info').mockImplementation(() => {});
  host = new HeadlessHost(noon);
  setHost(host);
  time = new GTime();
});

test('the clock stops during a pause, jumps forward after it, and can be set', () => {
  // The first use sets the clock, so pausing must already fix it at noon.
  time.pause();
  host.advance(1000);
  expect(time.timestamp()).toBe(noon);
  time.continue();
  expect(time.timestamp()).toBe(noon + 1000);
  time.debugTimeScale = 2;
  host.advance(1000);
  // Changing the scale rebases the clock at noon + 1000, then 1000 ticks count double.
  expect(time.timestamp()).toBe(noon + 3000);
  time.pause();
  time.resetStartTime(5000);
  expect(time.timestamp()).toBe(5000);
  time.resetStartTime();
  // Without an argument the clock returns to the host's time, which the scale never affected.
  expect(time.timestamp()).toBe(noon + 2000);
});

test('local days and hours', () => {
  const midnight = new Date(2023, 4, 10).getTime();
  expect(time.midnight(midnight).getTime()).toBe(midnight);
  expect(time.todayMidnight().getTime()).toBe(midnight);
  expect(time.tomorrowMidnight()).toEqual(new Date(2023, 4, 11));
  expect(time.nearestTime(noon, 12, 0, 0).getTime()).toBe(noon);
  // One millisecond past noon already means tomorrow's noon.
  expect(time.nearestTime(noon + 1, 12, 0, 0)).toEqual(new Date(2023, 4, 11, 12));
  expect(time.fromString('2023-1-16 00:00:00')).toBe(new Date(2023, 0, 16).getTime());
  expect(time.fromString('2023-01-16T00:00:00Z')).toBe(Date.UTC(2023, 0, 16));
});

test('times as text', () => {
  const moment = new Date(2021, 8, 10, 8, 5, 3).getTime();
  expect(time.format(moment)).toBe('2021-09-10 08:05:03');
  expect(time.format(moment, 'yy/M/d q')).toBe('21/9/10 3');
  // Fractions round up, so 59.2 seconds show as a full minute.
  const spans = [59.2, 3600, 36000, 360000].map((seconds) => time.toTimeSpanString(seconds));
  expect(spans).toEqual(['01:00', '01:00:00', '10:00:00', '100:00:00']);
  expect(time.toTimeSpanString(65, true)).toBe('00:01:05');
  const largest = [90000, 7200, 59, 0, -1].map((seconds) => time.toTimeSpanString2(seconds));
  expect(largest).toEqual(['1 time.day', '2 time.hour', '59 time.second', '0 time.second', '']);
  expect(time.toTimeSpanString3(90061)).toBe('1 time.day 1 time.hour 1 time.minute 1 time.second');
});

test('the log writes its lower levels only in development mode', () => {
  const debug = vi.spyOn(console, 'debug').mockImplementation(() => {});
  sGLog.init(false);
  sGLog.debug('unseen');
  sGLog.info('seen', 1);
  expect(console.info).toHaveBeenLastCalledWith('[info]', expect.stringMatching(/^\d{4}-.* >>$/), 'seen', 1);
  sGLog.init(true);
  sGLog.debug('seen');
  // Comparing the complete list of calls also proves that 'unseen' was not written.
  expect(debug.mock.calls).toEqual([
    ['[debug]', expect.any(String), expect.stringMatching(/:$/), '>>', 'seen'],
  ]);
});
