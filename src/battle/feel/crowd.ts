import type { Fighter } from '../unit/fighter';
import { SoldierFeel } from './soldier_feel';

/** Nearer to each other than this, one soldier hides the other. */
const roomX = 30;
const roomY = 24;
/** So much farther back is the next row, and so many rows there are. */
const row = 26;
const rows = 5;

/**
 * All who strike the same enemy stand at the same distance from him. In the picture the later ones stand in rows
 * behind the first, so that each is seen; in the battle they stay where they are.
 */
export function standInRows(soldiers: Iterable<Fighter>): void {
  const taken: { x: number; y: number }[] = [];
  for (const fighter of soldiers) {
    const feel = fighter.getComponent(SoldierFeel);
    if (!feel) continue;
    const y = fighter.node.y + feel.look.y;
    const placeIn = (index: number) => fighter.node.x - feel.way * index * row;
    let index = 0;
    while (index < rows && !isFree(placeIn(index), y, taken)) index++;
    // Where every row is full, they are spread over all.
    if (index === rows) index = fighter.unit.unitID % rows;
    feel.back = index * row;
    taken.push({ x: placeIn(index), y });
  }
}

function isFree(x: number, y: number, taken: { x: number; y: number }[]): boolean {
  for (const place of taken) {
    if (Math.abs(place.x - x) < roomX && Math.abs(place.y - y) < roomY) return false;
  }
  return true;
}
