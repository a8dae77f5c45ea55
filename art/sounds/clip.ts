import type { Samples } from './synth/sound';

/**
 * Add a sound by adding it to a file of art/sounds/clips/. Write a tune with `Song`, put single tones together with
 * `Mix`, and look at the result with `npx tsx art/sounds/sheet.ts sounds.png <part of its path>`.
 */
export interface Clip {
  make: () => Samples;
  /** Repeats without a seam: for music. */
  loop?: boolean;
  /** Comes in so many files, which lead into each other and the last into the first: for all music. */
  pieces?: number;
}

/** By the paths of the sound table. */
export type Clips = Record<string, Clip>;
