interface Floors {
  /** The last one; 0 before the first. */
  won: number;
  /** To fight next. */
  next: number;
  best: number;
}

/** The floor to fight and the one that was won tell each other, should one of them be damaged. */
export function mendFloors({ won, next, best }: Floors, last: number): Floors {
  const isFloor = (floor: number) => Number.isInteger(floor) && floor > 0 && floor <= last;
  const toFight = [next, won + 1].find(isFloor) ?? 1;
  const passed = won === last && toFight === last ? last : toFight - 1;
  return { won: passed, next: toFight, best: Math.max(isFloor(best) ? best : 0, passed) };
}
