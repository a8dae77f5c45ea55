/*
 * Builds the transition that plays before a new age: the screen darkens, stars fly inward, and
 * rays and a halo grow until white covers everything. A single clip drives all nodes by name, and
 * `AnimPlayer` sits beside it on the outer node.
 */
import { node, use } from '../../../engine/build';
import { BlockInput, type Clip, clips, sprite, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { fullScreen, patch } from '../../../ui/kit';
import { AnimPlayer } from '../../../ui/widgets/anim_player';

/**
 * Used for the tracks and for the sprites, so each star has both. It must be declared above
 * `gathering`, which calls `starTracks` while the module loads.
 */
const stars = 14;

/** Light covers the old age until the screen is white. */
const gathering: Clip = {
  name: 'age_upgrade_pre_effect_anim',
  duration: 1.7,
  tracks: [
    track('shade', 'opacity', [0, 0], [0.5, 130], [1.7, 130]),
    track('rays', 'angle', [0, 0], [1.7, 150]),
    track('rays', 'scale', [0, 0, 'quadOut'], [0.5, 1.5], [1.2, 2, 'quadIn'], [1.6, 7]),
    track('halo', 'scale', [0, 0, 'quadOut'], [0.8, 2], [1.1, 1.6, 'quadIn'], [1.6, 16]),
    track('white', 'opacity', [0, 0], [1.1, 0, 'quadIn'], [1.6, 255], [1.7, 255]),
    ...Array.from({ length: stars }, (_, i) => starTracks(i)).flat(),
  ],
};

/** Moves a star to the middle of the screen. */
function starTracks(i: number): Clip['tracks'] {
  const angle = (i / stars) * Math.PI * 2;
  // Stars leave in five groups, at 0 to 0.56 seconds. The last has vanished by 1.31, before the
  // screen is fully white at 1.6.
  const start = (i % 5) * 0.14;
  const far = 420 + (i % 3) * 130;
  const path = `star${i}`;
  // `x` and `y` share times and easing, so the path is a straight line. Star 1 starts at 0.14
  // seconds about 26 degrees up, 550 away, near (496, 239).
  return [
    track(path, 'x', [start, Math.cos(angle) * far, 'quadIn'], [start + 0.7, 0]),
    track(path, 'y', [start, Math.sin(angle) * far, 'quadIn'], [start + 0.7, 0]),
    track(path, 'opacity', [0, 0], [start, 0], [start + 0.2, 255], [start + 0.7, 255], [start + 0.75, 0]),
    track(path, 'angle', [0, 0], [1.7, 400]),
  ];
}

/** Covers the screen and blocks touches. The next age starts when the clip ends. */
export default function ageUpgradePreEffect(): Node {
  // Opacity 0 keeps both covers invisible until their tracks raise it.
  const cover = { w: 720, h: 1280, opacity: 0 };
  return node(
    'age_upgrade_pre_effect',
    { w: 720, h: 1280 },
    fullScreen(),
    use(BlockInput),
    clips(gathering),
    use(AnimPlayer),
    patch('shade', 'ui/white', { ...cover, color: 0x1c0d26 }, fullScreen()),
    sprite('rays', 'ui/rays', { w: 420, h: 420, scale: 0 }),
    Array.from({ length: stars }, (_, i) => sprite(`star${i}`, 'kit/spark', { w: 70, h: 70, opacity: 0 })),
    sprite('halo', 'kit/halo', { w: 200, h: 200, scale: 0 }),
    patch('white', 'ui/white', cover, fullScreen()),
  );
}
