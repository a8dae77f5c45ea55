/** The light behind the emblem of an age. */
import { at, circle, linear, path, radial, repeat } from '../kit';
import shared from '../pictures/cards_and_light';
import { type Key, type Motion, type Moves, wave } from './motion';
import type { Part, Rig } from './rig';

/**
 * Each beam is 210 long and 68 wide at its outer end, about 18 degrees, so gaps as wide as the
 * beams remain between steps of 36.
 */
const beams = repeat(
  10,
  (i) =>
    `<g transform="rotate(${i * 36})">${path('M0 0L-34 -210H34Z', linear(['#ffdc6a00', '#ffe9a0cc']))}</g>`,
);
const halo = circle(0, 0, 170, radial(['#fffdf0', [0.5, '#ffd45acc'], '#ffc93c00']));
const star = at(shared['kit/spark']!, 0, 0, { width: 56 });

const stars = 8;
const duration = 4;

/** A turn by 36 degrees loops, because there are ten rays. */
const turning: Moves = {
  beams: {
    angle: [
      [0, 0],
      [duration, -36, 'linear'],
    ],
  },
  halo: {
    scaleX: wave(duration / 2, 0.06, 0, 1, duration),
    scaleY: wave(duration / 2, 0.06, 0, 1, duration),
  },
};

/**
 * Peaks at 0.16 seconds and is back at its first value at 0.7, exactly when the motion "open"
 * ends.
 */
const flare = (low: number, high: number): Key[] => [
  [0, low],
  [0.16, high, 'out'],
  [0.7, low],
];

/**
 * Star i flies outwards in its own direction: i = 2 of 8 is a quarter turn, so x stays at about 0
 * and y reaches 250. It stops at 0.6 and has faded out by 0.66.
 */
const flying = (i: number): Moves[string] => {
  const angle = (i / stars) * Math.PI * 2;
  const moveTo = (reach: number): Key[] => [
    [0, 0],
    [0.6, reach * 250, 'out'],
  ];
  return {
    x: moveTo(Math.cos(angle)),
    y: moveTo(Math.sin(angle)),
    alpha: [
      [0, 0],
      [0.08, 1],
      [0.66, 0],
    ],
  };
};

const open: Motion = {
  duration: 0.7,
  moves: {
    beams: { scaleX: flare(1, 1.5), scaleY: flare(1, 1.5) },
    halo: { scaleX: flare(1, 1.45), scaleY: flare(1, 1.45) },
    ...Object.fromEntries(Array.from({ length: stars }, (_, i) => [`star${i}`, flying(i)])),
  },
};

/**
 * Both motions share the same parts, so the loop has to hold the stars at alpha 0; otherwise they
 * would sit in the middle of the halo.
 */
const hidden: Moves = Object.fromEntries(
  Array.from({ length: stars }, (_, i) => [`star${i}`, { alpha: [[0, 0, 'hold']] as Key[] }]),
);

const ageLight: Rig = {
  parts: [
    { name: 'beams', sharpness: 0.8, art: beams },
    { name: 'halo', sharpness: 0.5, art: halo, z: 1 },
    ...Array.from({ length: stars }, (_, i): Part => ({ name: `star${i}`, art: star, z: 2 })),
  ],
  motions: { animation: { duration: duration, moves: { ...turning, ...hidden } }, open },
};

const home: Record<string, Rig> = { age_light: ageLight };
export default home;
