interface Floors {
  /** Last floor won. 0 before the first victory. */
  won: number;
  /** Next floor to fight. */
  next: number;
  best: number;
}

/** Repairs the floors of a damaged save. A valid `next` sets `won`. An invalid `next` is restored from `won`. */
export function mendFloors({ won, next, best }: Floors, last: number): Floors {
  const isFloor = (floor: number) => Number.isInteger(floor) && floor > 0 && floor <= last;
  const toFight = [next, won + 1].find(isFloor) ?? 1;
  const passed = won === last && toFight === last ? last : toFight - 1;
  return { won: passed, next: toFight, best: Math.max(isFloor(best) ? best : 0, passed) };
}
