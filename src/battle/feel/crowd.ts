import type { Vec2 } from '../../engine/math';
import type { Fighter } from '../unit/fighter';
import { SoldierFeel } from './soldier_feel';

interface Formation {
  /** Nearer to each other than this, one soldier hides the other. */
  roomX: number;
  roomY: number;
  /** Where there is room for those who come later: so far behind the first one, and so far above him. */
  places: readonly (readonly [back: number, up: number])[];
}

const ranks: Formation = {
  roomX: 30,
  roomY: 24,
  places: [0, 26, 52, 78, 104].map((back) => [back, 0]),
};
/** Wings need more room, and the sky has it: they fly like geese. */
const flock: Formation = {
  roomX: 76,
  roomY: 50,
  places: [
    [0, 0],
    [60, 56],
    [60, -54],
    [0, 112],
    [120, 0],
    [120, 112],
    [60, 168],
    [180, 56],
    [180, -54],
    [180, 168],
  ],
};
/** An airship needs room for its length; its tail may be hidden. */
const widestInFlock = 115;

interface Spot extends Vec2 {
  width: number;
  height: number;
}

/**
 * All who strike the same enemy stand at the same distance from him, and all flyers at the same height. In the picture
 * the later ones stand behind the first, so that each is seen; in the battle they stay where they are.
 */
export function standApart(soldiers: Iterable<Fighter>): void {
  const taken: Spot[] = [];
  for (const fighter of soldiers) {
    const feel = fighter.getComponent(SoldierFeel);
    if (!feel) continue;
    const flies = fighter.avatarEntry.height > 0;
    const { roomX, roomY, places } = flies ? flock : ranks;
    const { scale } = feel.look;
    const wings = Math.min(widestInFlock, fighter.soldier.entry.bodyWidth);
    const width = scale * (flies ? Math.max(roomX, wings) : roomX);
    const spots = places.map(([back, up]) => ({
      x: fighter.node.x - feel.way * scale * back,
      y: fighter.node.y + feel.depth + scale * up,
      width,
      height: scale * roomY,
    }));
    let index = spots.findIndex((spot) => taken.every((other) => isApart(spot, other)));
    // Where every place is taken, they are spread over all.
    if (index < 0) index = fighter.unit.unitID % places.length;
    [feel.back, feel.up] = places[index].map((way) => scale * way);
    taken.push(spots[index]);
  }
}

const isApart = (a: Spot, b: Spot): boolean =>
  Math.abs(a.x - b.x) >= (a.width + b.width) / 2 || Math.abs(a.y - b.y) >= (a.height + b.height) / 2;
