/** Animals and machines with wings. */
import { type Motion, type Moves, vanishScale, wave } from '../motion';
import type { Part, Rig } from '../rig';

/**
 * Joints are relative to the body's joint. Tail and legs each need theirs when they are given.
 */
export interface Flyer {
  /** The joint is in the middle of the body. */
  body: string;
  /** Height of the body's joint above the ground. */
  height: number;
  head: string;
  headAt: [number, number];
  /** The near wing, raised. The joint is the shoulder. */
  wing: string;
  /**
   * Has no joint of its own: flyer places it at wingAt, shifted by -5 and 1.
   */
  farWing: string;
  wingAt: [number, number];
  tail?: string;
  tailAt?: [number, number];
  legs?: string;
  legsAt?: [number, number];
  /** Duration of a wing beat in seconds. */
  beat?: number;
  hit?: number;
  /**
   * Must come after hit, since the body returns to rest between the two.
   */
  end?: number;
  scale?: number;
}

/**
 * The other parts hang on the body, so a curve of the body carries the whole figure.
 */
export function flyer(f: Flyer): Rig {
  const parts: Part[] = [
    { name: 'body', y: f.height, art: f.body, z: -5 },
    { name: 'farWing', on: 'body', x: f.wingAt[0] - 5, y: f.wingAt[1] + 1, art: f.farWing, z: -9 },
    { name: 'wing', on: 'body', x: f.wingAt[0], y: f.wingAt[1], art: f.wing, z: -1 },
    { name: 'skull', on: 'body', x: f.headAt[0], y: f.headAt[1], art: f.head, z: -3 },
  ];
  if (f.tail) parts.push({ name: 'tail', on: 'body', x: f.tailAt![0], y: f.tailAt![1], art: f.tail, z: -7 });
  if (f.legs) parts.push({ name: 'legs', on: 'body', x: f.legsAt![0], y: f.legsAt![1], art: f.legs, z: -6 });
  const { hit = 0.36, end = 0.76, beat = 0.6 } = f;
  const motions = { idle: fly(beat, 0), move: fly(beat * 0.8, 7), attack: swoop(hit, end), death: fall };
  for (const motion of Object.values(motions)) {
    motion.moves = Object.fromEntries(
      Object.entries(motion.moves).filter(([name]) => parts.some((p) => p.name === name)),
    );
  }
  return { parts, scale: f.scale, motions };
}

/** Flaps with `scaleY`: 1 is a raised wing, and below 0 it points down. */
const flap = (beat: number, duration: number): Moves => ({
  wing: { scaleY: wave(beat, 0.78, 0, 0.24, duration), angle: wave(beat, 10, 0.2, 0, duration) },
  farWing: { scaleY: wave(beat, 0.78, 0.04, 0.24, duration), angle: wave(beat, 10, 0.24, 0, duration) },
});

/**
 * Four beats make one loop, so that the slow tilt of the body, with one period per loop, closes
 * too: beat 0.6 gives 2.4 seconds. The body is lowest just after the wings are raised and rises on
 * their way down. The skull turns back by lean, which keeps the head level when the body leans.
 */
const fly = (beat: number, lean: number): Motion => ({
  duration: beat * 4,
  moves: {
    body: { y: wave(beat, -3, 0.1, 0, beat * 4), angle: wave(beat * 4, 2, 0, lean) },
    ...flap(beat, beat * 4),
    skull: { angle: wave(beat, 4, 0.3, -lean, beat * 4) },
    tail: { angle: wave(beat, 9, 0.4, 0, beat * 4) },
    legs: { angle: wave(beat, 9, 0.35, lean, beat * 4) },
  },
});

/**
 * The body rises and tips back until 60% of hit, then dives forward. The wings go from 1.12 to
 * -0.6 in that time, so their downstroke ends exactly at the hit; they start and finish raised, at
 * 1.
 */
const swoop = (hit: number, end: number): Motion => ({
  duration: end,
  events: { hit },
  moves: {
    body: {
      x: `0 0, ${hit * 0.6} 7 out, ${hit} -12 in, ${end} 0`,
      y: `0 0, ${hit * 0.6} 9 out, ${hit} -4 in, ${end} 0`,
      angle: `0 0, ${hit * 0.6} -14 out, ${hit} 16 in, ${end} 0`,
    },
    wing: {
      scaleY: `0 1, ${hit * 0.6} 1.12, ${hit} -.6 in, ${end} 1`,
    },
    farWing: {
      scaleY: `0 1, ${hit * 0.6} 1.12, ${hit} -.6 in, ${end} 1`,
    },
    skull: {
      angle: `0 0, ${hit * 0.6} -12, ${hit} 12 in, ${end} 0`,
    },
    legs: {
      angle: `0 0, ${hit * 0.6} 25, ${hit} -30 in, ${end} 0`,
    },
    tail: {
      angle: `0 0, ${hit * 0.6} 16, ${hit} -20 in, ${end} 0 over`,
    },
  },
});

/**
 * The fall speeds up to 110 below the start while the body turns over to -130 degrees. The two
 * wings reach different values at the same times, so that they do not flutter as one.
 */
const fall: Motion = {
  duration: 1,
  moves: {
    body: {
      x: '0 0, 1 20',
      y: '0 0, .18 8 out, 1 -110 in',
      angle: '0 0, .18 12 out, 1 -130 in',
      scaleX: vanishScale,
      scaleY: vanishScale,
    },
    wing: {
      scaleY: '0 1, .2 .2, .35 .9, .5 .3, .7 1.1',
    },
    farWing: {
      scaleY: '0 1, .2 .3, .35 1, .5 .4, .7 1.1',
    },
    skull: {
      angle: '0 0, .2 24, .6 -20',
    },
    legs: {
      angle: '0 0, .3 -40, .6 20',
    },
    tail: {
      angle: '0 0, .3 30, .6 -10',
    },
  },
};
