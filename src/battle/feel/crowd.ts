import type { Vec2 } from '../../engine/math';
import type { Fighter } from '../unit/fighter';
import { SoldierFeel } from './soldier_feel';

interface Formation {
  /** Smallest distance between two soldiers at which both are visible. */
  roomX: number;
  roomY: number;
  /** Possible offsets from a soldier's real position, in order of preference. */
  places: readonly (readonly [back: number, up: number])[];
}

const ranks: Formation = {
  roomX: 30,
  roomY: 24,
  places: [0, 26, 52, 78, 104].map((back) => [back, 0]),
};
/** Flyers need more room. */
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
/** Largest width that is kept free for a flyer. The end of a longer one may be hidden. */
const widestInFlock = 115;

interface Spot extends Vec2 {
  width: number;
  height: number;
}

/**
 * Draws soldiers that are at the same position side by side, so that all are visible. Without this, soldiers that attack
 * the same enemy would cover each other. Their real positions in the battle don't change.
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
    // When all places are taken, the soldiers are distributed over them.
    if (index < 0) index = fighter.unit.unitID % places.length;
    [feel.back, feel.up] = places[index].map((way) => scale * way);
    taken.push(spots[index]);
  }
}

const isApart = (a: Spot, b: Spot): boolean =>
  Math.abs(a.x - b.x) >= (a.width + b.width) / 2 || Math.abs(a.y - b.y) >= (a.height + b.height) / 2;
