import type { Samples } from './synth/sound';

/**
 * A sound. To add one, add it to a file in art/sounds/clips/. `Song` makes music, and `Mix` combines single tones. Look at
 * the result with `npx tsx art/sounds/sheet.ts sounds.png <part of its path>`.
 */
export interface Clip {
  make: () => Samples;
  /** The end continues at the start, so that the music can repeat. */
  loop?: boolean;
  /** Number of files. A sound of more than 6 seconds needs several. Default: a single file. */
  pieces?: number;
}

/** Path in the sound table → sound. */
export type Clips = Record<string, Clip>;
