import type { Vec2 } from '../../engine/math';

/** Numbers stand in lines of this height, so that many have room. */
const line = 30;
/** No number stands more lines from its wished place: one would not know whose it is. */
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

/** Finds a place for each number where no other one is read. */
export class NumberPlaces<Owner> {
  private readonly taken = new Map<Owner, Place>();

  /**
   * Takes the free place nearest to the wished one, above it or, where that would be too high, below. Where none is free,
   * it is the wished one.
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
      // Nearest is the wished place itself, or one right beside another number.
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

  /** No number comes here. */
  keep(owner: Owner, place: Place): void {
    this.taken.set(owner, place);
  }

  leave(owner: Owner): void {
    this.taken.delete(owner);
  }
}
