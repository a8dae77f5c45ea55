/** Returns true if `rank` is between the two other ranks, or equal to one of them. Their order doesn't matter. */
export const isInBand = (rank: number, one: number, other: number): boolean =>
  Math.min(one, other) <= rank && rank <= Math.max(one, other);
