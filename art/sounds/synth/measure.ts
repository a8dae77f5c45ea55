import { biquad } from './filter';
import { rate, type Samples } from './sound';

/** What the small speaker of a phone lets through: nothing of the deep tones, little of the very high ones. */
function fromPhone(sound: Samples): Samples {
  const clear = biquad('highpass', biquad('highpass', sound, 500, 0.54), 500, 1.31);
  return biquad('lowpass', clear, 6000);
}

/** Mean power as somebody hears it who holds a phone, in steps of 50 ms. High tones reach the ear a little stronger. */
function power(sound: Samples): number[] {
  const step = Math.round(rate * 0.05);
  const steps = new Array<number>(Math.ceil(sound.length / step)).fill(0);
  const heard = biquad('highshelf', fromPhone(sound), 1500, 0.7, 4);
  // Both ears hear the one channel.
  for (let i = 0; i < heard.length; i++) steps[Math.floor(i / step)]! += (2 * heard[i]! ** 2) / step;
  return steps;
}

const inDecibels = (value: number) => 10 * Math.log10(value + 1e-12) - 0.7;

/** Loudness of a whole piece in decibels; pauses do not count. */
export function loudness(sound: Samples): number {
  const steps = power(sound).filter((value) => value > 1e-7);
  return inDecibels(steps.reduce((sum, value) => sum + value, 0) / Math.max(1, steps.length));
}

/** Loudness of the loudest fifth of a second: that is how long the ear takes to judge it. */
export function loudest(sound: Samples): number {
  const steps = power(sound);
  const sums = steps.map((_, i) => steps.slice(i, i + 4).reduce((sum, value) => sum + value, 0) / 4);
  return inDecibels(Math.max(...sums));
}
