/*
 * Builds 60 pieces of paper at a height of 900 and the animation tracks that drop them to -900.
 * Everything follows from a piece's index, so the fall looks the same each time.
 */
import { node } from '../engine/build';
import { type Clip, track } from '../engine/components';
import type { Node } from '../engine/node';
import { patch } from '../ui/kit';

const count = 60;
const colors = [0xff5a4f, 0xffc93c, 0x4fd15a, 0x3fa9ff, 0xb86bff, 0xff8ac2];
/** Returns 0 to 1. The values for consecutive `i` are spread evenly and look random. */
const spread = (i: number, step: number): number => (i * step) % 1;

/** Pieces of paper above the screen. `confettiTracks` lets them fall. */
export function confetti(name: string): Node {
  return node(
    name,
    {},
    Array.from({ length: count }, (_, i) =>
      patch(`paper${i}`, 'ui/white', {
        w: 14 + (i % 3) * 5,
        h: 22,
        y: 900,
        x: (spread(i, 0.7549) - 0.5) * 760,
        color: colors[i % colors.length],
      }),
    ),
  );
}

export function confettiTracks(name: string, start: number): Clip['tracks'] {
  return Array.from({ length: count }, (_, i): Clip['tracks'] => {
    // Must match the node names from `confetti`, so both functions need the same `name`.
    const path = `${name}/paper${i}`;
    // Staggers the starts by less than 1.1. With a fall of 1.9, the last piece is down before
    // `start` + 3.
    const from = start + spread(i, 0.5698) * 1.1;
    return [
      track(path, 'y', [0, 900], [from, 900], [from + 1.9, -900]),
      track(path, 'angle', [0, i * 40], [3.4, i * 40 + (i % 2 ? 500 : -500)]),
      track(
        path,
        'scaleX',
        [0, 1],
        ...[0.4, 0.8, 1.2, 1.6, 2, 2.4, 2.8, 3.2].map((t, n): [number, number, 'sineInOut'] => [
          t,
          n % 2 ? 1 : -0.6,
          'sineInOut',
        ]),
      ),
    ];
  }).flat();
}
