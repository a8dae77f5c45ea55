/*
 * Builds the animated picture of an age as a small tree of sprites with looping clips. `landmark`
 * picks a builder by age, and the builder returns a node whose tracks address the children by name
 * or path, such as `ship/flame`, so a renamed sprite needs its track renamed too. Three builders
 * add flashing lights from `twinkle` to their still picture. The dragon has no clip, because
 * `Procession` moves its parts.
 */
import { node, use } from '../../engine/build';
import { playing, sprite, track } from '../../engine/components';
import type { Node } from '../../engine/node';
import { Procession } from './procession';
import { smoke } from './smoke';

/** The landmark of each age, in order. Its foot is at the node's position. */
const landmarks: (() => Node)[] = [egg, iceMammoth, dragon, sword, clockwork, duck, rocket, garden];

/**
 * Ages count from 1: age 1 calls `egg` and age 8 calls `garden`. The age must be from 1 to 8,
 * because no builder exists for others and the call would throw.
 */
export const landmark = (age: number): Node => landmarks[age - 1]();

const art = (age: number, file: string): string => `images/age/age${age}/${file}`;
/**
 * The anchor is the middle of the lower edge, so the picture stands on the node's position.
 */
const still = (age: number) => sprite('still', art(age, 'landmark'), { anchor: [0.5, 0] });

/** Every 9 seconds, the baby lifts the lid, looks out and hides again. */
function egg(): Node {
  // Baby and lid use the same times and both rise by 70, from 98 to 168 and from 168 to 238. The
  // lid therefore keeps its distance to the baby while both move.
  const looking = (path: string, low: number, high: number) =>
    track(path, 'y', [0, low], [3, low, 'backOut'], [3.7, high], [6.4, high, 'quadIn'], [6.8, low], [9, low]);
  return node(
    'landmark',
    { x: 90 },
    playing({
      name: 'looking',
      duration: 9,
      loop: true,
      tracks: [
        looking('baby', 98, 168),
        looking('lid', 168, 238),
        track('lid', 'angle', [0, 0], [3, 0], [3.7, -9], [5, 7, 'sineInOut'], [6.4, -6], [6.8, 0]),
      ],
    }),
    sprite('baby', art(1, 'baby'), { x: 36 }),
    sprite('lid', art(1, 'lid')),
    still(1),
  );
}

function iceMammoth(): Node {
  return node('landmark', {}, still(2), twinkle([-58, 226], [92, 190], [-110, 110]));
}

function dragon(): Node {
  const rings = 13;
  // The head has to stay the last child, because `Procession` lets the last child lead. `ring0` is
  // the end of the tail. The scale grows from about 0.41 there to 0.84 at `ring10`, then drops to
  // 0.81 behind the head.
  return node(
    'landmark',
    { y: 130 },
    use(Procession),
    Array.from({ length: rings }, (_, i) =>
      sprite(`ring${i}`, art(3, 'dragon_ring'), { scale: 0.34 + 0.5 * Math.sin(((i + 1) / rings) * 1.9) }),
    ),
    sprite('head', art(3, 'dragon_head')),
  );
}

function sword(): Node {
  return node('landmark', { x: 84, scale: 0.8 }, still(4), twinkle([2, 322], [-66, 252], [16, 150]));
}

function clockwork(): Node {
  // The sign of `seconds` only selects the direction. The clip's duration must equal its absolute
  // value, so that the loop restarts exactly after a full turn and no jump is visible.
  const turning = (name: string, seconds: number) =>
    track(name, 'angle', [0, 0], [Math.abs(seconds), seconds > 0 ? -360 : 360]);
  // Each gear has a parent with its own clip, because the turns take 32 and 20 seconds and one
  // loop could not fit both.
  return node(
    'landmark',
    { x: 60 },
    node(
      'big',
      {},
      playing({ name: 'turning', duration: 32, loop: true, tracks: [turning('gear', 32)] }),
      sprite('gear', art(5, 'gear1'), { x: -30, y: 134 }),
    ),
    node(
      'small',
      {},
      playing({ name: 'turning', duration: 20, loop: true, tracks: [turning('gear', -20)] }),
      sprite('gear', art(5, 'gear2'), { x: 158, y: 172 }),
    ),
    still(5),
    smoke('smoke', { x: -190, y: 104, scale: 1.4 }),
    smoke('smoke', { x: 190, y: 104, scale: 1.4 }),
  );
}

function duck(): Node {
  // The duck's tracks end with their first values, so the loop is smooth. The ripple jumps back
  // from 1.35 to 0.9, but its opacity is 0 at that moment.
  return node(
    'landmark',
    { x: 60 },
    playing({
      name: 'bobbing',
      duration: 5,
      loop: true,
      tracks: [
        track('duck', 'y', [0, 24, 'sineInOut'], [2.5, 32, 'sineInOut'], [5, 24]),
        track('duck', 'angle', [0, -4, 'sineInOut'], [2.5, 4, 'sineInOut'], [5, -4]),
        track('ripple', 'scale', [0, 0.9], [5, 1.35]),
        track('ripple', 'opacity', [0, 0], [1, 255], [5, 0]),
      ],
    }),
    still(6),
    sprite('ripple', art(6, 'ripple'), { y: 42 }),
    sprite('duck', art(6, 'duck'), { y: 28, anchor: [0.5, 0] }),
  );
}

/** Seconds in the clip: the engines start, the rocket takes off, it has left the screen, the next one is visible. */
const [ignition, start, gone, next] = [13, 15, 20, 22];

function rocket(): Node {
  // At 20 seconds the ship returns from 1300 to its pad within 0.01 seconds and becomes
  // transparent in the same step, then fades in until 22. The steam's scale isn't reset before the
  // loop restarts, which stays unseen because its opacity is 0 by then.
  return node(
    'landmark',
    { x: 60 },
    playing({
      name: 'launching',
      duration: 24,
      loop: true,
      tracks: [
        track('ship', 'y', [0, 26], [start, 26, 'quadIn'], [gone, 1300, 'step'], [gone + 0.01, 26]),
        track('ship', 'opacity', [0, 255], [gone, 255, 'step'], [gone + 0.01, 0], [next, 255]),
        track(
          'ship/flame',
          'scaleY',
          [0, 0],
          [ignition, 0],
          [start, 1.2],
          [gone, 1.6, 'step'],
          [gone + 0.01, 0],
        ),
        track('steam', 'opacity', [0, 0], [ignition, 0], [start, 255], [start + 2, 255], [gone, 0]),
        track('steam', 'scale', [0, 0.6], [ignition, 0.6], [gone, 1.5]),
      ],
    }),
    still(7),
    node(
      'ship',
      { x: 16, y: 26 },
      sprite('flame', art(7, 'flame'), { y: 22, anchor: [0.5, 1] }),
      sprite('hull', art(7, 'rocket'), { anchor: [0.5, 0] }),
    ),
    node(
      'steam',
      { x: 16, y: 24, opacity: 0 },
      [-96, -52, 0, 52, 96].map((x, i) =>
        sprite(`puff${i}`, 'images/home/puff', { x, y: i % 2 ? 14 : 0, scale: i % 2 ? 2.6 : 2 }),
      ),
    ),
  );
}

function garden(): Node {
  return node('landmark', { x: 60 }, still(8), twinkle([-108, 178], [70, 228], [126, 120]));
}

/** Lights that flash one after another. */
function twinkle(...places: [number, number][]): Node {
  // Each light has a slot of 1.6 seconds and is out again after 0.8, so two never shine together.
  // With three places the clip lasts 4.8 seconds, and the last light flashes from 3.2 to 4.
  const pause = 1.6;
  return node(
    'twinkle',
    {},
    playing({
      name: 'twinkling',
      duration: places.length * pause,
      loop: true,
      tracks: places.map((_, i) =>
        track(`light${i}`, 'scale', [0, 0], [i * pause, 0], [i * pause + 0.35, 1], [i * pause + 0.8, 0]),
      ),
    }),
    places.map(([x, y], i) => sprite(`light${i}`, 'kit/spark', { x, y, scale: 0 })),
  );
}
