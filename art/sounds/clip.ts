import type { Samples } from './synth/sound';

export interface Clip {
  make: () => Samples;
  /** Repeats without a seam: for music. */
  loop?: boolean;
}

/** By the paths of the sound table. */
export type Clips = Record<string, Clip>;
