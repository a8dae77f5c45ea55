import { clamp } from '../engine/math';

/** A saved step of the player's progress, as a whole number from `first` to `last`. */
export function storedStep(stored: number, last: number, first = 0): number {
  return clamp(Math.round(stored) || first, first, last);
}
