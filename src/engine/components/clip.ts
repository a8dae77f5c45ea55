import type { ComponentClass } from '../component';
import type { EasingName } from '../easing';

/** A moment of a track: seconds, value, and the easing on the way to the next key ("step" jumps there). */
export type ClipKey = [time: number, value: number | string | boolean, easing?: EasingName | 'step'];

/** One field over time. */
export interface ClipTrack {
  /** Path of names below the animated node; left out means the node itself. */
  path?: string;
  /** The component that has the field; left out means the node. */
  on?: ComponentClass;
  /** Such as "x" or "opacity", or "frame" on a `Sprite`; "scale" is that of both axes. */
  field: string;
  keys: ClipKey[];
}

/**
 * A field of a node over time: `track('words', 'x', [0, 640, 'quadOut'], [0.4, 30])`. An empty path means the animated
 * node itself.
 */
export const track = (path: string, field: string, ...keys: ClipKey[]): ClipTrack => ({ path, field, keys });

/** A method that is called on the components of the animated node. */
export interface ClipCall {
  time: number;
  method: string;
  args?: unknown[];
}

/** A movement of a node and its named descendants. */
export interface Clip {
  name: string;
  /** Seconds; the last key's time when left out. */
  duration?: number;
  loop?: boolean;
  /** 2 plays twice as fast. */
  speed?: number;
  tracks: ClipTrack[];
  calls?: ClipCall[];
}
