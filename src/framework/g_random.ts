import { sGTime } from './g_time';

/** The same seed gives the same sequence. Each user has its own; for chance without a seed there is the host's. */
export class GRandom {
  /** Where the sequence stands. */
  seed: number;

  /** Without a seed (or with 0) it begins with the time. */
  constructor(seed = 0) {
    this.seed = seed || sGTime.timestamp();
  }

  /** A whole number, both bounds included. */
  random(min: number, max: number): number {
    this.seed = next(this.seed);
    return inRange(min, max, this.seed);
  }

  /** From 0 up to, not including, 1. */
  randomf(): number {
    this.seed = next(this.seed);
    return (tempered(this.seed) & 65535) / 65536;
  }

  /** What `random` would give with this seed; the own sequence does not move. */
  randomBySeed(min: number, max: number, seed: number): number {
    return inRange(min, max, next(seed));
  }
}

/** The step in 32 bits with a sign. */
const next = (seed: number) => (Math.imul(214013, seed) + 2531011) | 0;

/** Never negative, and its low bits do not repeat early as those of the state do. */
const tempered = (seed: number) => seed ^ (seed >> 15);

function inRange(min: number, max: number, seed: number): number {
  const low = Math.min(min, max);
  return low + (tempered(seed) % (max - low + 1));
}
