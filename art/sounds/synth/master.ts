import { biquad } from './filter';
import { rate, type Samples } from './sound';

export interface MasterOptions {
  /** Loudness on a phone in decibels: of the whole sound for a loop, of the loudest moment for others. */
  loudness: number;
  /** Decibels by which high frequencies are raised. */
  treble?: number;
  /** Compression of loud parts. 1 means none, 2 halves the decibels above the threshold. */
  ratio?: number;
  /** The highest sample, 0 to 1. */
  ceiling?: number;
}

/** Compresses the sound, sets its loudness and limits its peaks to `ceiling`. */
export function master(
  raw: Samples,
  { loudness, treble = 0, ratio = 1.6, ceiling = 0.8 }: MasterOptions,
  measure: (sound: Samples) => number,
): Samples {
  const level = (sound: Samples, target: number) => {
    const gain = 10 ** ((target - measure(sound)) / 20);
    return sound.map((sample) => sample * gain);
  };
  // Frequencies below 35 Hz can't be heard, but would leave less volume for the others.
  const clear = biquad('highshelf', biquad('highpass', raw, 35), 1800, 0.6, treble);
  let sound = compressed(level(clear, -22), ratio);
  // Twice, because limiting the peaks lowers the loudness.
  for (let i = 0; i < 2; i++) sound = limited(level(sound, loudness), ceiling);
  return sound;
}

function compressed(sound: Samples, ratio: number): Samples {
  const threshold = 10 ** (-20 / 10);
  const attack = 1 - Math.exp(-1 / (0.012 * rate));
  const release = 1 - Math.exp(-1 / (0.18 * rate));
  const power = (1 / ratio - 1) / 2;
  let level = 0;
  return sound.map((sample) => {
    const now = sample ** 2;
    level += (now - level) * (now > level ? attack : release);
    return level > threshold ? sample * (level / threshold) ** power : sample;
  });
}

/** Lowers the volume smoothly around each peak, from 6 ms before it to 6 ms after it. */
function limited(sound: Samples, ceiling: number): Samples {
  const reach = Math.round(0.003 * rate);
  const padded = new Float32Array(sound.length + 2 * reach + 1).fill(1);
  sound.forEach((sample, i) => {
    const gain = ceiling / Math.abs(sample);
    if (gain < 1) for (let k = i; k <= i + 2 * reach; k++) padded[k] = Math.min(padded[k]!, gain);
  });
  // The mean gain of `reach` samples on both sides. `padded` starts `reach` samples before the sound.
  let sum = 0;
  for (let k = 0; k < 2 * reach; k++) sum += padded[k]!;
  return sound.map((sample, i) => {
    sum += padded[i + 2 * reach]!;
    const gain = Math.min(1, sum / (2 * reach + 1));
    sum -= padded[i]!;
    return sample * gain;
  });
}
