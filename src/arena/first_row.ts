import { node, use } from '../engine/build';
import { type Clip, playing, sprite, track, Widget } from '../engine/components';
import type { Node } from '../engine/node';
import { screen } from '../engine/screen';

/** Horizontal distance between two fans. */
const spacing = 136;
/** Largest y of a fan's centre. Any higher, the lower edge of his shirt would show while he jumps. */
const maxY = 94;

/** A jump and the pause after it take `seconds`. Neighbours get different values, so that they don't jump in time. */
const jumping = (seconds: number): Clip => ({
  name: 'jumping',
  loop: true,
  tracks: [
    track('', 'y', [0, 0, 'quadOut'], [seconds * 0.3, 26, 'quadIn'], [seconds * 0.6, 0], [seconds, 0]),
  ],
});

/** The backs of cheering fans at the lower edge of the screen. `height` is the visible part. */
export function firstRow(height: number): Node {
  const count = Math.ceil(screen.visibleSize.width / spacing) + 1;
  const fans = Array.from({ length: count }, (_, i) =>
    node(
      'place',
      { x: (i - (count - 1) / 2) * spacing, y: Math.min(height - 120, maxY) - (i % 2) * 22 },
      sprite('fan', `images/arena/fan${(i % 4) + 1}`, {}, playing(jumping(0.8 + ((i * 7) % 5) * 0.13))),
    ),
  );
  return node('first_row', { w: 720, h: 0 }, use(Widget, { bottom: 0 }), fans);
}
