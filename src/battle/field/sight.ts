import type { Soldier } from '../soldier/soldier';
import type { Fighter } from '../unit/fighter';

/** Number for each `targetType`. 0 and 1 match `flies`. */
const reaches = { land: 0, air: 1, all: 2 } as const;

/**
 * The positions of one side's soldiers, for finding the nearest enemy. Every soldier does that in every frame, so the
 * positions are copied to typed arrays.
 */
export class Sight {
  private soldiers: Soldier[] = [];
  private x = new Float64Array(64);
  private y = new Float64Array(64);
  /** 1 for flyers, 0 for soldiers on the ground. */
  private flies = new Uint8Array(64);

  /** `way` is the direction in which their enemies walk: 1 is right, -1 is left. */
  constructor(private readonly way: 1 | -1) {}

  /** Copies the current positions. */
  look(soldiers: ReadonlyMap<number, Soldier>): this {
    const all = this.soldiers;
    all.length = 0;
    if (soldiers.size > this.x.length) this.grow(soldiers.size * 2);
    for (const soldier of soldiers.values()) {
      const i = all.length;
      this.x[i] = soldier.node.x;
      this.y[i] = soldier.node.y;
      this.flies[i] = soldier.avatarEntry.height > 0 ? 1 : 0;
      all.push(soldier);
    }
    return this;
  }

  /** The nearest soldier ahead that the given enemy can attack. Of several at the same distance, the first one. */
  getNearest({ node, soldier }: Fighter): Soldier | null {
    const { x, y, flies, way, soldiers } = this;
    const { x: fromX, y: fromY } = node;
    const reach = reaches[soldier.entry.targetType];
    let nearest = -1;
    let least = Infinity;
    for (let i = 0; i < soldiers.length; i++) {
      const dx = x[i] - fromX;
      if (dx * way < 0) continue;
      const dy = y[i] - fromY;
      const square = dx * dx + dy * dy;
      if (square >= least || (reach !== reaches.all && flies[i] !== reach)) continue;
      nearest = i;
      least = square;
    }
    return nearest < 0 ? null : soldiers[nearest];
  }

  private grow(size: number): void {
    this.x = new Float64Array(size);
    this.y = new Float64Array(size);
    this.flies = new Uint8Array(size);
  }
}
