import { sGTime } from '../../src/framework/g_time';

/** The moments of a festival, whatever dates its table has. */
export function daysOf({ time }: { time: readonly [string, string] }) {
  const [begins, ends] = time.map((text) => sGTime.fromString(text));
  return { begins, ends, firstDay: new Date(begins + 10 * 3_600_000) };
}
