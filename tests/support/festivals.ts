import { sGTime } from '../../src/framework/g_time';

/** Start and end of a festival, and a time on its first day. */
export function daysOf({ time }: { time: readonly [string, string] }) {
  const [begins, ends] = time.map((text) => sGTime.fromString(text));
  return { begins, ends, firstDay: new Date(begins + 10 * 3_600_000) };
}
