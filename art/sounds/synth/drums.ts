/*
 * Synthesizes each drum from a few layers: a skin whose pitch falls, or a set of struck tones,
 * often with a burst of filtered noise for the attack. A drum takes only a strength, which scales
 * the gains of its layers, and returns new samples that the caller places in a mix. Pitch and
 * length are fixed per drum, except that the shaker also gets longer with strength.
 */
import { biquad } from './filter';
import { rate, type Samples } from './sound';
import { fade, held, noise, period, scaled, struck, together } from './waves';

export type Drum = (strength: number) => Samples;

const skin = period(1, 0.18, 0.06);

/** A drum skin. Its pitch falls from one frequency to another. */
function beaten(from: number, to: number, seconds: number, strength: number): Samples {
  return held(skin, {
    seconds,
    // The fall is fast: after 36 ms about 37 % of the distance is left. `handLow` starts at 165 Hz
    // and is then near 113 Hz, on its way to 82 Hz.
    hz: (time) => to + (from - to) * Math.exp(-time * 28),
    // The rise of 3 ms avoids a click at the start. The second factor reaches 0 exactly at
    // `seconds`, so the end needs no fade.
    gain: (time) => strength * Math.min(1, time / 0.003) * (1 - time / seconds) ** 2.6,
  });
}

const thump = (hz: number, seconds: number, gain: number) =>
  scaled(biquad('lowpass', noise(seconds, 0.002, 4), hz), gain);

/** A hand drum, hit in the middle. */
export const handLow: Drum = (strength) =>
  together(beaten(165, 82, 0.42, 0.8 * strength), thump(420, 0.05, 0.7 * strength));

/** A hand drum, hit at the edge. */
export const handHigh: Drum = (strength) =>
  together(
    struck(
      [
        [262, 0.5 * strength, 0.26],
        [418, 0.2 * strength, 0.16],
        [566, 0.1 * strength, 0.1],
      ],
      0.002,
    ),
    thump(1100, 0.03, 0.4 * strength),
  );

/** A hand drum, hit with the fingers. */
export const handSlap: Drum = (strength) =>
  together(
    struck([
      [392, 0.3 * strength, 0.1],
      [730, 0.14 * strength, 0.06],
    ]),
    scaled(biquad('bandpass', noise(0.09, 0.001, 4), 1500, 0.8), 0.8 * strength),
  );

/**
 * At full strength it lasts 0.1 s, at half strength 0.075 s.
 */
export const shaker: Drum = (strength) =>
  scaled(biquad('bandpass', noise(0.05 + 0.05 * strength, 0.014, 2.2), 6200, 0.9), 0.55 * strength);

export const woodblock: Drum = (strength) =>
  struck(
    [
      [784, 0.5 * strength, 0.09],
      [1175, 0.25 * strength, 0.07],
      [2090, 0.06 * strength, 0.03],
    ],
    0.001,
  );

/**
 * The upper skin ends an octave above the lower one and dies out in less than half the time, which
 * leaves the deep tone alone.
 */
export const warDrum: Drum = (strength) =>
  together(
    beaten(150, 62, 0.7, 0.75 * strength),
    beaten(280, 124, 0.32, 0.55 * strength),
    thump(1100, 0.07, 1.2 * strength),
  );

export const tom: Drum = (strength) =>
  together(beaten(230, 128, 0.36, 0.8 * strength), thump(900, 0.04, 0.5 * strength));

/** Three claps, a hundredth of a second apart. */
export const clap: Drum = (strength) => {
  // The last clap starts at 0.021 s and lasts 0.15 s, so 0.2 s holds all three. Later or longer
  // claps need a longer buffer.
  const output = new Float32Array(Math.round(0.2 * rate));
  for (const [at, gain] of [
    [0, 0.6],
    [0.011, 0.7],
    [0.021, 1],
  ] as const) {
    const hand = biquad('bandpass', noise(0.15, 0.001, 7), 1150, 0.9);
    const from = Math.round(at * rate);
    // Added, not assigned, because each clap still sounds when the next one starts.
    for (let i = 0; i < hand.length; i++) output[from + i]! += hand[i]! * gain * 0.8 * strength;
  }
  return fade(output, 0.001, 0.02);
};
