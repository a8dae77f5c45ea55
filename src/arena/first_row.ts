import { node, use } from '../engine/build';
import { type Clip, playing, sprite, track, Widget } from '../engine/components';
import type { Node } from '../engine/node';
import { screen } from '../engine/screen';

const room = 136;
/** Where the middle of a fan stands at most, so that his shirt still ends below the screen while he jumps. */
const highest = 94;

/** Nobody jumps in time with his neighbour. */
const jumping = (seconds: number): Clip => ({
  name: 'jumping',
  loop: true,
  tracks: [
    track('', 'y', [0, 0, 'quadOut'], [seconds * 0.3, 26, 'quadIn'], [seconds * 0.6, 0], [seconds, 0]),
  ],
});

/** The backs of those who cheer at the lower edge, of whom `height` is seen. */
export function firstRow(height: number): Node {
  const count = Math.ceil(screen.visibleSize.width / room) + 1;
  const fans = Array.from({ length: count }, (_, i) =>
    node(
      'place',
      { x: (i - (count - 1) / 2) * room, y: Math.min(height - 120, highest) - (i % 2) * 22 },
      sprite('fan', `images/arena/fan${(i % 4) + 1}`, {}, playing(jumping(0.8 + ((i * 7) % 5) * 0.13))),
    ),
  );
  return node('first_row', { w: 720, h: 0 }, use(Widget, { bottom: 0 }), fans);
}
