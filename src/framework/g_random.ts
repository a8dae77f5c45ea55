import { sGTime } from './g_time';

/** Random numbers from a seed: the same seed gives the same sequence. Without a seed, use `host.random()`. */
export class GRandom {
  /** Current state of the sequence. */
  seed: number;

  /** 0 uses the current time as the seed. */
  constructor(seed = 0) {
    this.seed = seed || sGTime.timestamp();
  }

  /** A whole number from `min` to `max`, both included. */
  random(min: number, max: number): number {
    this.seed = next(this.seed);
    return inRange(min, max, this.seed);
  }

  /** From 0 to 1, without 1. */
  randomf(): number {
    this.seed = next(this.seed);
    return (tempered(this.seed) & 65535) / 65536;
  }

  /** Returns what `random` would with this seed. Doesn't change the sequence. */
  randomBySeed(min: number, max: number, seed: number): number {
    return inRange(min, max, next(seed));
  }
}

/** The next state, as a signed 32-bit number. */
const next = (seed: number) => (Math.imul(214013, seed) + 2531011) | 0;

/** Mixes the high bits into the low ones, because the low bits of the state repeat early. The result is never negative. */
const tempered = (seed: number) => seed ^ (seed >> 15);

function inRange(min: number, max: number, seed: number): number {
  const low = Math.min(min, max);
  return low + (tempered(seed) % (max - low + 1));
}
