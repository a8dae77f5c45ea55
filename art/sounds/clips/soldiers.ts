/**
 * Sounds of a battle. They are short, because dozens play every second. Each has a crack between 1 and 4 kHz, which the
 * speaker of a phone plays well and the music leaves free. Drums make it stronger on larger speakers.
 */

import { seededRandom } from '../../../src/engine/seeded_random';
import type { Clips } from '../clip';
import { handHigh, handLow, handSlap, tom, warDrum, woodblock } from '../synth/drums';
import { biquad, sweep } from '../synth/filter';
import { Mix } from '../synth/mix';
import type { Samples } from '../synth/sound';
import { fade, held, noise, period, struck, together } from '../synth/waves';

function effect(seconds: number, loudness: number, fill: (mix: Mix) => void, roomSeconds = 0.35) {
  return {
    make: () => {
      const mix = new Mix(seconds);
      fill(mix);
      return mix.finish({ loudness, ratio: 1, roomSeconds });
    },
  };
}

const voice = period(1, 0.8, 0.75, 0.5, 0.34, 0.2, 0.1);

/** A short falling voice. `tremble` is the strength of its vibrato. */
const sigh = (from: number, to: number, seconds: number, tremble = 0): Samples =>
  held(voice, {
    seconds,
    hz: (time) => from * (to / from) ** (time / seconds) * (1 + tremble * Math.sin(time * 75)),
    gain: (time) => 0.4 * Math.min(1, time / 0.015) * (1 - time / seconds) ** 1.2,
  });

/** A short, hard click, which makes an attack audible over the music. */
const crack = (hz: number, seconds = 0.035): Samples =>
  together(
    biquad('bandpass', noise(seconds, 0.002, 3), hz, 0.9),
    struck([
      [hz * 0.72, 0.16, seconds * 2],
      [hz * 1.31, 0.1, seconds * 1.4],
    ]),
  );

/** Soft noise, for a soldier who vanishes. */
const puff = (seconds: number, hz: number): Samples => biquad('lowpass', noise(seconds, 0.02, 2.5), hz, 0.6);

export default {
  // A hit with a club.
  'audio/sound/soldier/hit1001': effect(0.2, -21, (mix) => {
    mix.add(crack(1500), 0);
    mix.add(woodblock(0.9), 0, { gain: 0.6 });
    mix.add(handHigh(0.6), 0, { gain: 0.5 });
  }),

  // A hit with a blade.
  'audio/sound/soldier/hit1002': effect(0.24, -21, (mix) => {
    mix.add(
      struck(
        [
          [1318, 0.24, 0.12],
          [2093, 0.2, 0.14],
          [3136, 0.08, 0.08],
        ],
        0.002,
      ),
      0,
    );
    mix.add(crack(2600, 0.02), 0, { gain: 0.6 });
    mix.add(handSlap(0.8), 0, { gain: 0.6 });
  }),

  // A punch. It is the most frequent sound.
  'audio/sound/soldier/hit1003': effect(0.17, -22, (mix) => {
    mix.add(crack(1900, 0.05), 0);
    mix.add(handSlap(0.6), 0.004, { gain: 0.6 });
    mix.add(tom(0.8), 0, { gain: 0.22 });
  }),

  // A projectile that hits.
  'audio/sound/soldier/range1002': effect(0.22, -22, (mix) => {
    mix.add(
      fade(
        sweep(noise(0.09, 0.05, 2), (time) => 2600 - time * 9000, 1.6),
        0.02,
        0.02,
      ),
      0,
      {
        gain: 0.7,
      },
    );
    mix.add(crack(2100), 0.06, { gain: 0.9 });
    mix.add(woodblock(0.7), 0.06, { gain: 0.5 });
  }),

  'audio/sound/soldier/die1001': effect(0.42, -21, (mix) => {
    mix.add(sigh(587, 262, 0.26), 0);
    mix.add(puff(0.25, 2000), 0.14, { gain: 0.6 });
  }),

  'audio/sound/soldier/die1002': effect(0.46, -21, (mix) => {
    mix.add(sigh(440, 196, 0.3), 0);
    mix.add(crack(1300), 0.16, { gain: 0.4 });
    mix.add(handLow(0.6), 0.16, { gain: 0.4 });
    mix.add(puff(0.25, 1800), 0.17, { gain: 0.5 });
  }),

  // A flying soldier falls.
  'audio/sound/soldier/die1003': effect(0.55, -21, (mix) => {
    mix.add(sigh(784, 262, 0.36, 0.05), 0);
    mix.add(crack(1500), 0.31, { gain: 0.4 });
    mix.add(puff(0.2, 1800), 0.31, { gain: 0.4 });
  }),

  // A large soldier falls.
  'audio/sound/soldier/die1004': effect(0.75, -19, (mix) => {
    mix.add(sigh(294, 123, 0.34), 0, { gain: 1.2 });
    mix.add(warDrum(0.7), 0.12, { gain: 0.35 });
    mix.add(crack(1100, 0.08), 0.12, { gain: 0.8 });
    mix.add(puff(0.4, 1600), 0.13, { gain: 0.7 });
    for (const [at, strength] of [
      [0.3, 0.7],
      [0.41, 0.5],
      [0.49, 0.32],
    ] as const)
      mix.add(woodblock(strength), at, { gain: 0.8 });
  }),

  'audio/sound/soldier/bomb': effect(
    1.7,
    -14,
    (mix) => {
      const random = seededRandom(5);
      mix.add(warDrum(1), 0, { gain: 0.5 });
      mix.add(biquad('lowpass', noise(1.3, 0.006, 4), 1600), 0, { gain: 1.6 });
      mix.add(biquad('bandpass', noise(0.35, 0.002, 3), 1500, 0.6), 0, { gain: 1.5 });
      // Falling planks and stones.
      for (let at = 0.35; at < 1.3; at += 0.05 + random() * 0.12)
        mix.add(random() < 0.5 ? woodblock(0.5) : handHigh(0.6), at, {
          gain: (0.5 * random() + 0.2) * (1.5 - at),
        });
    },
    0.9,
  ),
} satisfies Clips;
