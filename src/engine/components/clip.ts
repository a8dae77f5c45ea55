import type { ComponentClass } from '../component';
import type { EasingName } from '../easing';

/** A key of a track: seconds, value, and the easing to the next key. "step" jumps to it. */
export type ClipKey = [time: number, value: number | string | boolean, easing?: EasingName | 'step'];

/** The values of one field over time. */
export interface ClipTrack {
  /** Path of a descendant. Empty means the animated node. */
  path?: string;
  /** The component with the field. Without it, the node has the field. */
  on?: ComponentClass;
  /** For example "x" or "opacity", or "frame" of a `Sprite`. "scale" changes both axes. */
  field: string;
  keys: ClipKey[];
}

/**
 * Creates a track for a field of a node: `track('words', 'x', [0, 640, 'quadOut'], [0.4, 30])`. An empty path means the animated
 * node.
 */
export const track = (path: string, field: string, ...keys: ClipKey[]): ClipTrack => ({ path, field, keys });

/** Calls a method of the animated node's components. */
export interface ClipCall {
  time: number;
  method: string;
  args?: unknown[];
}

/** An animation of a node and its descendants. */
export interface Clip {
  name: string;
  /** Seconds. Default: the time of the last key or call. */
  duration?: number;
  loop?: boolean;
  /** 1 is normal, 2 is twice as fast. */
  speed?: number;
  tracks: ClipTrack[];
  calls?: ClipCall[];
}
