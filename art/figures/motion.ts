/** Animation curves: how the figures' files write them, and how the game reads them. */
import { FigureEase, type FigureProperty } from '../../src/engine/figure/figure_data';
import { rows } from './rows';

/** Time in seconds, value, and the easing from the previous key to this one (default: "swing"). */
export type Key = [time: number, value: number, ease?: keyof typeof FigureEase];
/** Keys as an array, or as a text: "0 0, .2 -15 out, .7 0". */
export type Curve = string | Key[];
export const keysOf = (curve: Curve): Key[] => (typeof curve === 'string' ? rows<Key>(curve) : curve);

/** Part name → its curves. Values of x, y and angle are added to those of the part. Scales and alpha are factors. */
export type Moves = Record<string, Partial<Record<keyof typeof FigureProperty, Curve>>>;

export interface Motion {
  duration: number;
  moves: Moves;
  /** Event name → time in seconds. */
  events?: Record<string, number>;
}

/**
 * A loop that swings between `middle - amplitude` and `middle + amplitude`. `delay` shifts it by a fraction of the period,
 * so that tails, ears and weapons follow the body.
 */
export function wave(period: number, amplitude: number, delay = 0, middle = 0, duration = period): Key[] {
  const keys: Key[] = [];
  let half = -2;
  for (let time = 0; ; half++) {
    time = (half / 2 + delay) * period;
    if (time <= -period / 2) continue;
    keys.push([Math.round(time * 1e4) / 1e4, middle + (half % 2 ? -amplitude : amplitude)]);
    if (time >= duration) return keys;
  }
}

/** Merges moves. If two have the same property of the same part, the last one is used. */
export function together(...all: Moves[]): Moves {
  const sum: Moves = {};
  for (const moves of all)
    for (const [part, curves] of Object.entries(moves)) sum[part] = { ...sum[part], ...curves };
  return sum;
}

/** Converts a curve to the numbers that the game reads. There, a key holds the easing to the next key. */
export function pack(curve: Curve): number[] {
  const keys = keysOf(curve);
  return keys.flatMap(([time, value], i) => [
    Math.round(time * 1e3) / 1e3,
    Math.round(value * 100) / 100,
    FigureEase[keys[i + 1]?.[2] ?? 'swing'],
  ]);
}

/**
 * Scale of a dead figure, which vanishes after one second. It shrinks instead of fading, because parts that overlap
 * would be visible in a fade.
 */
export const vanishScale = '0 1, .78 1, .86 1.12 out, 1 0 in';
