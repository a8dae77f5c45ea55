import { type MasterOptions, master } from './master';
import { loudest, loudness } from './measure';
import { reverb } from './reverb';
import { rate, type Samples } from './sound';
import { fade } from './waves';

export interface Levels {
  gain?: number;
  /** Level of the reverb. More sounds farther away. */
  room?: number;
}

export interface MixOptions extends MasterOptions {
  /** Length of the reverb in seconds. */
  roomSeconds?: number;
}

/**
 * Mixes single tones into a sound. In a loop, tones that last beyond the end continue at the start, so that the seam
 * can't be heard.
 */
export class Mix {
  private readonly dry: Samples;
  private readonly toRoom: Samples;

  constructor(
    seconds: number,
    private readonly loop = false,
  ) {
    this.dry = new Float32Array(Math.round(seconds * rate));
    this.toRoom = new Float32Array(this.dry.length);
  }

  add(tone: Samples, seconds: number, { gain = 1, room = 0.2 }: Levels = {}): void {
    const { dry, toRoom } = this;
    const size = dry.length;
    let at = Math.round(seconds * rate);
    at = this.loop ? (at + size) % size : Math.max(0, at);
    for (const sample of tone) {
      if (at >= size) {
        if (!this.loop) return;
        at = 0;
      }
      dry[at]! += sample * gain;
      toRoom[at]! += sample * gain * room;
      at++;
    }
  }

  finish({ roomSeconds = 1.2, ...options }: MixOptions): Samples {
    const { dry, toRoom, loop } = this;
    // A loop gets its own end before it, and its own start after it, so that reverb and volume match at the seam.
    const before = loop ? Math.min(3 * rate, dry.length) : 0;
    const after = loop ? rate / 10 : 0;
    const inPlace = (sound: Samples) =>
      joined(sound.subarray(sound.length - before), sound, sound.subarray(0, after));
    const room = reverb(inPlace(toRoom), roomSeconds);
    const mixed = inPlace(dry).map((sample, i) => sample + room[i]!);
    const mastered = master(mixed, options, loop ? loudness : loudest);
    return loop ? mastered.slice(before, -after) : fade(mastered, 0.001, 0.03);
  }
}

function joined(...parts: Samples[]): Samples {
  const output = new Float32Array(parts.reduce((sum, part) => sum + part.length, 0));
  let at = 0;
  for (const part of parts) {
    output.set(part, at);
    at += part.length;
  }
  return output;
}
