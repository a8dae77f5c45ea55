/*
 * Builds the node tree of the warning and returns the animation that plays on it. The clip finds
 * its targets by node path, so the names "edge", "band" and "band/words" in its tracks must match
 * the names of the parts below. The pulses of the edge begin at 0, 0.7 and 1.4, and the last one
 * ends at 2.1, together with the clip.
 */
import { node, use } from '../engine/build';
import { type Animation, clips, sprite, track, Widget } from '../engine/components';
import type { Clip } from '../engine/components/clip';
import { fullScreen, look, patch, text } from '../ui/kit';

/** The screen's edges glow three times while the banner opens and its text moves past. */
const warn: Clip = {
  name: 'warning',
  duration: 2.1,
  tracks: [
    track(
      'edge',
      'opacity',
      ...[0, 1, 2].flatMap((beat): [number, number, 'quadOut'][] => [
        [beat * 0.7, 0, 'quadOut'],
        [beat * 0.7 + 0.25, 255, 'quadOut'],
        [beat * 0.7 + 0.7, 0, 'quadOut'],
      ]),
    ),
    track('band', 'scaleY', [0, 0, 'backOut'], [0.2, 1], [1.85, 1], [2.1, 0]),
    track('band/words', 'x', [0.1, 640, 'quadOut'], [0.45, 30], [1.6, -30, 'quadIn'], [2, -640]),
  ],
};

/** Announces the last waves. */
export function warningBanner(): Animation {
  // Kept in a constant because the same object is attached to the node and returned.
  const anim = clips(warn);
  node(
    'warning',
    { w: 720, h: 1280, active: false },
    fullScreen(),
    anim,
    patch('edge', 'images/battle/warning_edge', { w: 720, h: 1280 }, fullScreen()),
    sprite(
      'band',
      'images/battle/warning',
      { y: 160, w: 720, h: 150 },
      use(Widget, { left: 0, right: 0 }),
      text('words', 'ui.labelBossWarning', { w: 680, h: 76, size: 54, color: look.white }),
    ),
  );
  return anim;
}
