/** How figures move: values over time, written as a person thinks of them and stored as the game plays them. */
import { FigureEase, type FigureProperty } from '../../src/engine/figure/figure_data';
import { rows } from './rows';

/** Time, value, and how the value is reached from the key before ("swing" unless said). */
export type Key = [time: number, value: number, way?: keyof typeof FigureEase];
/** The keys, also as a text: "0 0, .2 -15 out, .7 0". */
export type Curve = string | Key[];
export const keysOf = (curve: Curve): Key[] => (typeof curve === 'string' ? rows<Key>(curve) : curve);

/** Part name → what moves. x, y and angle are added to the rest pose, scales and alpha are factors. */
export type Moves = Record<string, Partial<Record<keyof typeof FigureProperty, Curve>>>;

export interface Motion {
  duration: number;
  moves: Moves;
  /** Event name → time. */
  events?: Record<string, number>;
}

/**
 * An endless swing between `middle - reach` and `middle + reach`. `late` shifts it by a part of its period, which
 * lets tails, ears and weapons drag behind the body.
 */
export function wave(period: number, reach: number, late = 0, middle = 0, duration = period): Key[] {
  const keys: Key[] = [];
  let half = -2;
  for (let time = 0; ; half++) {
    time = (half / 2 + late) * period;
    if (time <= -period / 2) continue;
    keys.push([Math.round(time * 1e4) / 1e4, middle + (half % 2 ? -reach : reach)]);
    if (time >= duration) return keys;
  }
}

/** Several motions at once; where two move the same thing, the last one holds. */
export function together(...all: Moves[]): Moves {
  const sum: Moves = {};
  for (const moves of all)
    for (const [part, curves] of Object.entries(moves)) sum[part] = { ...sum[part], ...curves };
  return sum;
}

/** The row of numbers that the game reads: an ease stands at the key where its way begins. */
export function pack(curve: Curve): number[] {
  const keys = keysOf(curve);
  return keys.flatMap(([time, value], i) => [
    Math.round(time * 1e3) / 1e3,
    Math.round(value * 100) / 100,
    FigureEase[keys[i + 1]?.[2] ?? 'swing'],
  ]);
}

/** How what has died goes: it swells a little and is gone, sharper than a fade through which its joints would show. */
export const goneAt1 = '0 1, .78 1, .86 1.12 out, 1 0 in';
