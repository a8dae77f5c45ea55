import { seededRandom } from '../../../src/engine/seeded_random';
import { rate, type Samples } from './sound';

/** A frequency in the sound of a bar, bell or drum. It fades out within `seconds`. */
export type Mode = [hz: number, gain: number, seconds: number];

/** The sound of a hit on a bar, bell or drum. `attack` is in seconds: a few milliseconds sound like a soft mallet. */
export function struck(modes: Mode[], attack = 0.002): Samples {
  const length = Math.ceil(Math.max(...modes.map((mode) => mode[2])) * rate);
  const output = new Float32Array(length);
  for (const [hz, gain, seconds] of modes) {
    if (hz > rate * 0.42) continue;
    const keep = 10 ** (-3 / (seconds * rate));
    const w = (2 * Math.PI * hz) / rate;
    const turn = 2 * keep * Math.cos(w);
    const loss = keep * keep;
    let before = 0;
    let now = gain * keep * Math.sin(w);
    const end = Math.min(length, Math.ceil(seconds * rate));
    for (let i = 1; i < end; i++) {
      output[i]! += now;
      const next = turn * now - loss * before;
      before = now;
      now = next;
    }
  }
  return fade(output, attack, 0.01);
}

/** Fades the start in and the end out. Changes `samples`, and returns them. */
export function fade(samples: Samples, into: number, out: number): Samples {
  const size = samples.length;
  const first = Math.min(size, Math.round(into * rate));
  const last = Math.min(size, Math.round(out * rate));
  for (let i = 0; i < first; i++) samples[i]! *= 0.5 - 0.5 * Math.cos((Math.PI * i) / first);
  for (let i = 0; i < last; i++) samples[size - 1 - i]! *= 0.5 - 0.5 * Math.cos((Math.PI * i) / last);
  return samples;
}

/** One period of a tone, made of sine waves. The first value is the volume of the tone itself, the others are overtones. */
export function period(...overtones: number[]): Samples {
  const table = new Float32Array(2049);
  for (let i = 0; i < table.length; i++)
    overtones.forEach((gain, n) => {
      table[i]! += gain * Math.sin((2 * Math.PI * (n + 1) * i) / 2048);
    });
  return table;
}

export interface ToneOptions {
  seconds: number;
  /** Frequency at a time. */
  hz: (seconds: number) => number;
  /** Volume at a time. */
  gain: (seconds: number) => number;
  /** Blends the two periods at a time: 0 is only `dark`, 1 only `light`. */
  bright?: (seconds: number) => number;
}

/** A sustained tone, made by repeating a period. */
export function held(dark: Samples, { seconds, hz, gain, bright }: ToneOptions, light = dark): Samples {
  const output = new Float32Array(Math.ceil(seconds * rate));
  const block = 32;
  let phase = 0;
  let level = 0;
  for (let from = 0; from < output.length; from += block) {
    const time = from / rate;
    const step = (hz(time) * 2048) / rate;
    const target = gain(time);
    const mix = bright ? bright(time) : 0;
    const slope = (target - level) / block;
    const to = Math.min(output.length, from + block);
    for (let i = from; i < to; i++) {
      phase += step;
      if (phase >= 2048) phase -= 2048;
      const at = phase | 0;
      const part = phase - at;
      let value = dark[at]! + (dark[at + 1]! - dark[at]!) * part;
      if (mix) value += mix * (light[at]! + (light[at + 1]! - light[at]!) * part - value);
      level += slope;
      output[i] = value * level;
    }
  }
  return output;
}

let seed = 1;

/** Call it before making a sound. Then its noise is always the same. */
export function resetNoise(): void {
  seed = 1;
}

/** Noise that fades in within `attack` seconds, and then fades out. A higher `curve` fades faster. */
export function noise(seconds: number, attack = 0.002, curve = 3): Samples {
  const random = seededRandom(seed++);
  const output = new Float32Array(Math.ceil(seconds * rate));
  for (let i = 0; i < output.length; i++) {
    const time = i / rate;
    const level = time < attack ? time / attack : (1 - (time - attack) / (seconds - attack)) ** curve;
    output[i] = (random() * 2 - 1) * level;
  }
  return output;
}

/** Adds sounds that start at the same time. */
export function together(...voices: Samples[]): Samples {
  const output = new Float32Array(Math.max(...voices.map((voice) => voice.length)));
  for (const voice of voices) for (let i = 0; i < voice.length; i++) output[i]! += voice[i]!;
  return output;
}

export function scaled(voice: Samples, gain: number): Samples {
  return voice.map((sample) => sample * gain);
}
