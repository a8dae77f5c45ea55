import { type MasterOptions, master } from './master';
import { reverb } from './reverb';
import { rate, type Samples } from './sound';

export interface Placing {
  gain?: number;
  /** How much of it the room answers: more is farther away. */
  room?: number;
}

export interface MixOptions extends MasterOptions {
  /** Seconds until the room is silent again. */
  roomSeconds?: number;
}

/**
 * The desk on which single tones become a whole. In a loop whatever rings beyond the end goes on at the beginning,
 * so that nobody hears where it repeats.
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

  add(tone: Samples, seconds: number, { gain = 1, room = 0.2 }: Placing = {}): void {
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

  finish(options: MixOptions): Samples {
    const room = reverb(this.toRoom, options.roomSeconds ?? 1.2, this.loop);
    return master(
      this.dry.map((sample, i) => sample + room[i]!),
      this.loop,
      options,
    );
  }
}
