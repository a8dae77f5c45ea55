/*
 * Holds the parts that result dialogs share: the title with its animation, the staggered buttons
 * and the button to decline. `resultTitle` and `titleTracks` are tied by node names such as
 * `title/sign`, so a rename must be made in both. They must also get the same `isVictory`, since
 * the rays, laurels and burst exist only in a victory. The clip with these tracks belongs on the
 * parent of `title`.
 */
import { burst, burstTracks, fade, popUp, turning } from '../../economy/reward_motion';
import { node } from '../../engine/build';
import { type Button, type Clip, playing, sprite, track } from '../../engine/components';
import type { Node } from '../../engine/node';
import { look, type TouchableProps, text, thumb, touchable } from '../../ui/kit';

/** The title of a result dialog. `titleTracks` animates it. */
export function resultTitle(key: string, isVictory: boolean, y: number): Node {
  // Picks the banner picture, `banner_win` or `banner_fail`.
  const kind = isVictory ? 'win' : 'fail';
  // One picture serves both sides: the branch at x -176 keeps its direction, and the one at 176 is
  // mirrored by a scale of -1. `titleTracks` turns them from -50 and 50 degrees to 0.
  const branch = (side: -1 | 1) =>
    sprite(`laurel${side}`, 'images/settlement/laurel', {
      x: side * 176,
      y: 122,
      w: 180,
      h: 230,
      scale: [-side, 1],
    });
  // The rays come first, so they lie behind everything else, and start transparent until
  // `titleTracks` fades them in from 0.45 s. The sign has two keys at 0.3 s: it stays at scale 0
  // until then, jumps to 2.4 and falls to 0.86 at 0.5 s.
  return node(
    'title',
    { y },
    isVictory && [
      sprite('rays', 'ui/rays', { y: 30, w: 900, h: 900, opacity: 0 }, playing(turning)),
      branch(-1),
      branch(1),
      burst(),
    ],
    sprite('sign', isVictory ? 'images/settlement/crown' : 'images/settlement/flame', {
      y: 122,
      w: 150,
      h: 150,
    }),
    node(
      'banner',
      {},
      sprite('ribbon', `images/settlement/banner_${kind}`, { w: 640, h: 180 }),
      text('label', key, {
        y: 6,
        w: 440,
        h: 86,
        size: 74,
        color: look.white,
        outline: isVictory ? 0x7c1420 : 0x2c2a5c,
      }),
    ),
  );
}

/** The banner unrolls, the emblem drops onto it, and the branches open. */
export const titleTracks = (isVictory: boolean): Clip['tracks'] => [
  track('title/banner', 'scaleX', [0, 0, 'backOut'], [0.38, 1]),
  track('title/banner', 'scaleY', [0, 1.5, 'quadOut'], [0.3, 1]),
  track(
    'title/sign',
    'scale',
    [0, 0],
    [0.3, 0, 'step'],
    [0.3, 2.4, 'quadIn'],
    [0.5, 0.86, 'backOut'],
    [0.72, 1],
  ),
  ...(isVictory
    ? [
        fade('title/rays', 0.45, 0.9),
        ...burstTracks('title/burst', 0.5),
        ...[-1, 1].flatMap((side): Clip['tracks'] => [
          fade(`title/laurel${side}`, 0.42, 0.5),
          track(`title/laurel${side}`, 'angle', [0, side * 50], [0.42, side * 50, 'backOut'], [0.85, 0]),
        ]),
      ]
    : []),
];

/** The buttons appear one after another. */
export const buttonTracks = (...names: string[]): Clip['tracks'] =>
  names.map((name, i) => popUp(name, i * 0.12, 0.3));

/** A small text button that declines an offer. */
export const declineButton = (name: string, props: TouchableProps): Button =>
  touchable(
    name,
    { w: 220, h: 76, touchArea: { y: -4, h: thumb }, sound: '', ...props },
    text('label', 'ui.labelButtonNoThanks', { size: 34, color: look.white }),
  );
