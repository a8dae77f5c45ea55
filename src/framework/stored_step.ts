import { clamp } from '../engine/math';

/** How far a save says that the player has come, held between the first step and the last one that there is. */
export function storedStep(stored: number, last: number, first = 0): number {
  return clamp(Math.round(stored) || first, first, last);
}
