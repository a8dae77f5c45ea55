import { node, use } from '../../engine/build';
import { Figure } from '../../engine/figure/figure';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';

const path = 'spine/effect/hit_spark';
/** Largest number of visible sparks. A new one replaces the oldest. */
const most = 14;

/** Sparks of hits. The figures are reused. */
export class Sparks {
  private readonly all: { node: Node; figure: Figure }[] = [];
  private next = 0;

  constructor(private readonly root: Node) {}

  fly(x: number, y: number, scale: number, z: number, animation: 'hit' | 'critical'): void {
    this.all[this.next] ??= this.make(animation);
    const { node, figure } = this.all[this.next];
    this.next = (this.next + 1) % most;
    node.setPosition(x, y);
    node.scaleX = scale;
    node.scaleY = Math.abs(scale);
    node.zIndex = z;
    node.opacity = 255;
    figure.setAnimation(0, animation);
  }

  private make(animation: string): { node: Node; figure: Figure } {
    const figure = use(Figure);
    const spark = node('spark', {}, figure);
    this.root.addChild(spark);
    sGNode.setSpine(figure, path, undefined, undefined, () => figure.setAnimation(0, animation));
    figure.setCompleteListener(() => {
      // Hiding a node is cheaper than removing it.
      spark.opacity = 0;
    });
    return { node: spark, figure };
  }
}
