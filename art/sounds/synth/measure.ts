import { biquad } from './filter';
import { rate, type Samples } from './sound';

/** Filters a sound like the small speaker of a phone: without deep tones, and with weaker very high ones. */
function throughPhoneSpeaker(sound: Samples): Samples {
  const clear = biquad('highpass', biquad('highpass', sound, 500, 0.54), 500, 1.31);
  return biquad('lowpass', clear, 6000);
}

/** Mean power of each 50 ms, as heard from a phone. High tones count a little more, as in the ear. */
function power(sound: Samples): number[] {
  const step = Math.round(rate * 0.05);
  const steps = new Array<number>(Math.ceil(sound.length / step)).fill(0);
  const heard = biquad('highshelf', throughPhoneSpeaker(sound), 1500, 0.7, 4);
  // Doubled, because both ears hear the single channel.
  for (let i = 0; i < heard.length; i++) steps[Math.floor(i / step)]! += (2 * heard[i]! ** 2) / step;
  return steps;
}

const inDecibels = (value: number) => 10 * Math.log10(value + 1e-12) - 0.7;

/** Loudness of the whole sound in decibels, without its pauses. */
export function loudness(sound: Samples): number {
  const steps = power(sound).filter((value) => value > 1e-7);
  return inDecibels(steps.reduce((sum, value) => sum + value, 0) / Math.max(1, steps.length));
}

/** Loudness of the loudest 0.2 seconds in decibels. The ear needs about that long to judge it. */
export function loudest(sound: Samples): number {
  const steps = power(sound);
  const sums = steps.map((_, i) => steps.slice(i, i + 4).reduce((sum, value) => sum + value, 0) / 4);
  return inDecibels(Math.max(...sums));
}
