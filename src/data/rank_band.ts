/** Whether a place in a ranking lies between two others, both included. Tables may name the worse one first. */
export const isInBand = (rank: number, one: number, other: number): boolean =>
  Math.min(one, other) <= rank && rank <= Math.max(one, other);
