import { loudest, loudness } from './measure';
import { rate, type Samples } from './sound';
import { fade } from './waves';

export interface MasterOptions {
  /** In LUFS: over the whole piece for a loop, of the loudest moment for a single sound. */
  loudness: number;
  /** How strongly loud passages are held back: 1 not at all, 2 by half. */
  ratio?: number;
  /** The highest sample. */
  ceiling?: number;
}

/** Evens out, brings to the wanted loudness and keeps the peaks below the ceiling. */
export function master(
  raw: Samples,
  loop: boolean,
  { loudness: wanted, ratio = 1.6, ceiling = 0.8 }: MasterOptions,
): Samples {
  const measure = loop ? loudness : loudest;
  const level = (sound: Samples, target: number) => {
    const gain = 10 ** ((target - measure(sound)) / 20);
    return sound.map((sample) => sample * gain);
  };
  let sound = level(withoutRumble(raw, loop), -16);
  if (ratio > 1) sound = compressed(sound, loop, ratio);
  // Peaks that are held back take loudness with them.
  for (let i = 0; i < 2; i++) sound = limited(level(sound, wanted), loop, ceiling);
  return loop ? sound : fade(sound, 0.001, 0.03);
}

/** What lies below 30 Hz moves the membrane and is not heard. */
function withoutRumble(source: Samples, loop: boolean): Samples {
  const keep = Math.exp((-2 * Math.PI * 30) / rate);
  const size = source.length;
  const output = new Float32Array(size);
  let before = 0;
  let out = 0;
  for (let i = loop ? -Math.min(size, rate) : 0; i < size; i++) {
    const sample = source[i < 0 ? i + size : i]!;
    out = keep * (out + sample - before);
    before = sample;
    if (i >= 0) output[i] = out;
  }
  return output;
}

function compressed(source: Samples, loop: boolean, ratio: number): Samples {
  const size = source.length;
  const output = new Float32Array(size);
  const threshold = 10 ** (-20 / 10);
  const attack = 1 - Math.exp(-1 / (0.012 * rate));
  const release = 1 - Math.exp(-1 / (0.18 * rate));
  const power = (1 / ratio - 1) / 2;
  let level = 0;
  for (let i = loop ? -Math.min(size, rate) : 0; i < size; i++) {
    const sample = source[i < 0 ? i + size : i]!;
    const now = sample ** 2;
    level += (now - level) * (now > level ? attack : release);
    if (i >= 0) output[i] = sample * (level > threshold ? (level / threshold) ** power : 1);
  }
  return output;
}

/** Turns the volume down smoothly around each peak, beginning shortly before it. */
function limited(source: Samples, loop: boolean, ceiling: number): Samples {
  const size = source.length;
  const reach = Math.min(Math.round(0.003 * rate), size >> 2);
  const wanted = new Float32Array(size).fill(1);
  const place = (i: number) => (loop ? (i + size) % size : Math.max(0, Math.min(size - 1, i)));
  source.forEach((sample, i) => {
    const gain = ceiling / Math.abs(sample);
    if (gain >= 1) return;
    for (let k = i - reach; k <= i + reach; k++) wanted[place(k)] = Math.min(wanted[place(k)]!, gain);
  });
  let sum = 0;
  for (let k = -reach; k <= reach; k++) sum += wanted[place(k)]!;
  return source.map((sample, i) => {
    const gain = Math.min(1, sum / (2 * reach + 1));
    sum += wanted[place(i + reach + 1)]! - wanted[place(i - reach)]!;
    return sample * gain;
  });
}
