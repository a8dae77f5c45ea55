/*
 * Filters sounds in two ways: `biquad` with a fixed frequency, and `sweep` with one that moves.
 * Both run once through the input, carry a little state from sample to sample, and return a new
 * array of the same length. The state starts at 0, as if silence came before.
 */
import { rate, type Samples } from './sound';

export type FilterKind = 'lowpass' | 'highpass' | 'bandpass' | 'highshelf';

/** Returns a filtered copy. `gain` is only for "highshelf", in decibels. */
export function biquad(kind: FilterKind, input: Samples, hz: number, q = 0.7, gain = 0): Samples {
  // Kept below half the sample rate, where the sine would reach 0 and the filter would break down.
  const w = (2 * Math.PI * Math.min(hz, rate * 0.45)) / rate;
  const cos = Math.cos(w);
  const alpha = Math.sin(w) / (2 * q);
  // The square root of the amplitude factor, since the shelf applies it twice. With 0 dB it is 1,
  // and the shelf then leaves the sound unchanged.
  const a = 10 ** (gain / 40);
  const slope = 2 * Math.sqrt(a) * alpha;
  const [b0, b1, b2, a0, a1, a2] = {
    lowpass: [(1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    highpass: [(1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    bandpass: [alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha],
    highshelf: [
      a * (a + 1 + (a - 1) * cos + slope),
      -2 * a * (a - 1 + (a + 1) * cos),
      a * (a + 1 + (a - 1) * cos - slope),
      a + 1 - (a - 1) * cos + slope,
      2 * (a - 1 - (a + 1) * cos),
      a + 1 - (a - 1) * cos - slope,
    ],
  }[kind] as [number, number, number, number, number, number];
  const output = new Float32Array(input.length);
  let x1 = 0;
  let x2 = 0;
  let y1 = 0;
  let y2 = 0;
  for (let i = 0; i < input.length; i++) {
    const x = input[i]!;
    const y = (b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2) / a0;
    output[i] = y;
    // The older value must move first, or both would hold the same sample.
    x2 = x1;
    x1 = x;
    y2 = y1;
    y1 = y;
  }
  return output;
}

/** A band-pass filter with a moving frequency. `hz` gets the seconds since the start. */
export function sweep(input: Samples, hz: (seconds: number) => number, q: number): Samples {
  const output = new Float32Array(input.length);
  let low = 0;
  let band = 0;
  let f = 0;
  for (let i = 0; i < input.length; i++) {
    // The frequency is updated only every 32 samples, which saves sines. The limit of a seventh of
    // the rate keeps the feedback loop stable.
    if (i % 32 === 0) f = 2 * Math.sin((Math.PI * Math.min(hz(i / rate), rate / 7)) / rate);
    low += f * band;
    // Uses the `low` that was just updated, so these two lines can't be swapped.
    band += f * (input[i]! - low - band / q);
    output[i] = band / q;
  }
  return output;
}
