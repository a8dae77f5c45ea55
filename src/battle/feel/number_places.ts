import type { Vec2 } from '../../engine/math';

/** The numbers are placed in lines of this height, so that more fit. */
const line = 30;
/** Number of lines in which a free place is searched. Farther away, a number wouldn't seem to belong to its unit. */
const lines = 9;

interface Place extends Vec2 {
  width: number;
  height: number;
}

interface Edges {
  left: number;
  right: number;
  top: number;
}

/** Finds places where the numbers don't overlap. */
export class NumberPlaces<Owner> {
  private readonly taken = new Map<Owner, Place>();

  /**
   * Reserves the free place nearest to `wish`: above it or, if that would be too high, below. Returns `wish`, moved inside
   * the edges, if no place is free.
   */
  take(owner: Owner, wish: Place, { left, right, top }: Edges): Vec2 {
    const { width, height } = wish;
    const x = Math.max(left + width / 2, Math.min(right - width / 2, wish.x));
    let nearest = { x, y: Math.min(wish.y, top - height / 2) };
    let least = Infinity;
    const highest = Math.floor((top - height / 2) / line);
    const first = Math.min(highest, Math.round(wish.y / line));
    for (let i = 0; i < lines; i++) {
      const y = (first + i <= highest ? first + i : highest - i) * line;
      const others = [...this.taken.values()].filter(
        (other) => Math.abs(other.y - y) < (other.height + height) / 2,
      );
      const room = (other: Place) => (other.width + width) / 2;
      // The nearest free place is `wish` itself or directly beside another number.
      for (const at of [x, ...others.flatMap((other) => [other.x - room(other), other.x + room(other)])]) {
        const way = Math.hypot(at - wish.x, y - wish.y);
        if (way >= least || at - width / 2 < left || at + width / 2 > right) continue;
        if (others.some((other) => Math.abs(other.x - at) < room(other) - 0.01)) continue;
        least = way;
        nearest = { x: at, y };
      }
    }
    this.taken.set(owner, { ...nearest, width, height });
    return nearest;
  }

  /** Keeps a place free of numbers. */
  keep(owner: Owner, place: Place): void {
    this.taken.set(owner, place);
  }

  leave(owner: Owner): void {
    this.taken.delete(owner);
  }
}
