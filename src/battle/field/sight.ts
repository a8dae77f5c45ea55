import type { Soldier } from '../soldier/soldier';
import type { Fighter } from '../unit/fighter';

/** Whom a weapon reaches. */
const reaches = { land: 0, air: 1, all: 2 } as const;

/**
 * The soldiers of one side as the other one sees them at one moment. Everybody looks for an enemy in every frame, so
 * what they look at lies close together.
 */
export class Sight {
  private soldiers: Soldier[] = [];
  private x = new Float64Array(64);
  private y = new Float64Array(64);
  /** 1 for those in the air. */
  private flies = new Uint8Array(64);

  /** `way` is where their enemies look: 1 to the right, -1 to the left. */
  constructor(private readonly way: 1 | -1) {}

  /** Sees where they are now. */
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

  /** The nearest one whom a hostile soldier has not yet passed and may attack; the first one of equals. */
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
