/*
 * Builds the animated temple scene as a tree of nodes, with the caller's content added last. The
 * motion comes from looping clips made of keys that hold a time, a value and an optional easing.
 * Every loop ends in the state in which it began, so that no jump shows when it repeats.
 */
import { type Content, node } from '../engine/build';
import { type Clip, type ClipKey, playing, sprite, track } from '../engine/components';
import type { Node } from '../engine/node';
import { scenery } from '../ui/kit';

/** Moves a card up and down. `extra` (seconds) differs between the cards, so that they don't move together. */
const hovering = (extra: number, height: number): Clip => ({
  name: 'hovering',
  loop: true,
  tracks: [track('', 'y', [0, 0, 'sineInOut'], [1.1 + extra, height, 'sineInOut'], [2.2 + extra * 2, 0])],
});

/**
 * A full turn ends at the angle where it started. With 24 seconds, the rays turn 15 degrees per
 * second.
 */
const turning = (seconds: number): Clip => ({
  name: 'turning',
  loop: true,
  tracks: [track('', 'angle', [0, 0], [seconds, -360])],
});

const breathing: Clip = {
  name: 'breathing',
  loop: true,
  tracks: [track('', 'opacity', [0, 100, 'sineInOut'], [1.5, 170, 'sineInOut'], [3, 100])],
};

/**
 * Five keys 0.17 s apart make a loop of 0.68 s. The flame gets narrower while it gets taller, and
 * the reverse.
 */
const flickering: Clip = {
  name: 'flickering',
  loop: true,
  tracks: [
    track(
      '',
      'scaleX',
      ...[1, 0.9, 1.04, 0.94, 1].map((value, i): ClipKey => [i * 0.17, value, 'sineInOut']),
    ),
    track(
      '',
      'scaleY',
      ...[1, 1.14, 0.96, 1.1, 1].map((value, i): ClipKey => [i * 0.17, value, 'sineInOut']),
    ),
  ],
};

const sparkCount = 9;

/** Spark number `i` rises from the table. The sparks start one after another. */
function rising(i: number): Clip {
  const duration = 2.6;
  // Shifts each spark by a ninth of the loop, about 0.29 s. Spark 3 therefore begins a third of
  // the way up, at y = 90.
  const start = (i / sparkCount) * duration;
  // Multiples of 0.618 without their whole part spread the sparks over -120 to 120: spark 1 gets
  // about 28, spark 2 about -63.
  const x = ((i * 0.618) % 1) * 240 - 120;
  const at = (time: number): number => (time + start) % duration;
  const moments = [0, 0.2, 0.7, 1].map((part) => part * duration);
  const y = (time: number) => -10 + (at(time) / duration) * 300;
  const alpha = (time: number) => Math.round(255 * Math.sin((at(time) / duration) * Math.PI));
  // The two extra keys, 0.001 s apart, enclose the moment when the spark jumps from the top back
  // to the bottom. Without them it would visibly slide down. For spark 0 one of them equals the
  // last moment, and the Set drops it. The keys must be sorted because the extra ones can fall
  // between the others.
  const times = [...new Set([...moments, duration - start, duration - start - 0.001])].sort((a, b) => a - b);
  return {
    name: 'rising',
    loop: true,
    duration,
    tracks: [
      track('', 'x', [0, x]),
      track('', 'y', ...times.map((time): ClipKey => [time, y(time)])),
      track('', 'opacity', ...times.map((time): ClipKey => [time, alpha(time)])),
    ],
  };
}

const brazier = (side: number): Node =>
  node(
    'brazier',
    { x: side * 274, y: -52 },
    sprite('halo', 'kit/halo', { y: 108, w: 260, h: 260 }, playing(breathing)),
    scenery('fire', 'images/places/fire', { y: 60, w: 92, h: 104, anchor: [0.5, 0] }, playing(flickering)),
    scenery('bowl', 'images/places/brazier', { w: 110, h: 190 }),
  );

/** The table of the temple with three cards above it, and fires beside it. */
export function altar(...content: Content[]): Node {
  const card = { w: 128, h: 179 };
  return node(
    'altar',
    {},
    sprite('rays', 'ui/rays', { y: 160, w: 620, h: 620, opacity: 130 }, playing(turning(24))),
    sprite('halo', 'kit/halo', { y: 150, w: 440, h: 440 }, playing(breathing)),
    [-1, 1].map(brazier),
    scenery('table', 'images/places/altar', { y: -60, w: 480, h: 250 }),
    node(
      'left',
      { x: -96, y: 146, angle: 13 },
      sprite('card', 'kit/card_back', card, playing(hovering(0.3, 12))),
    ),
    node(
      'right',
      { x: 96, y: 146, angle: -13 },
      sprite('card', 'kit/card_back', card, playing(hovering(0.15, 14))),
    ),
    node('middle', { y: 160 }, sprite('card', 'kit/card_back', { w: 150, h: 210 }, playing(hovering(0, 18)))),
    Array.from({ length: sparkCount }, (_, i) =>
      sprite(
        `spark${i}`,
        'kit/spark',
        { w: 18 + (i % 3) * 10, h: 18 + (i % 3) * 10, glow: true },
        playing(rising(i)),
      ),
    ),
    content,
  );
}
