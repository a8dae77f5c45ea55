import { type NodeProps, node, use } from '../../engine/build';
import { Component } from '../../engine/component';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';

const strips = 18;
const stripWidth = 3;

/** Moves the strips of the cloth in a wave. */
class Waving extends Component {
  color = 0xffffff;
  private time = 0;

  override animate(dt: number): void {
    this.time += dt;
    this.node.children.forEach((strip, i) => {
      const phase = this.time * 6 - i * 0.34;
      strip.y = Math.sin(phase) * i * 0.26;
      // Folds that turn away from the light are darker.
      strip.color = shade(this.color, 0.86 + 0.14 * Math.cos(phase));
    });
  }
}

/** A flag on a pole. The foot of the pole is at the node's position. */
export function flag(name: string, { color = 0xe8503f, ...place }: NodeProps = {}): Node {
  return node(
    name,
    place,
    sprite('pole', 'images/home/pole', { anchor: [0.5, 0] }),
    node(
      'cloth',
      { x: 4, y: 112 },
      use(Waving, { color }),
      Array.from({ length: strips }, (_, i) =>
        sprite('strip', 'ui/white', {
          x: i * stripWidth,
          w: stripWidth + 1,
          h: 40 - i * 0.4,
          anchor: [0, 0.5],
        }),
      ),
    ),
  );
}

function shade(color: number, factor: number): number {
  const part = (shift: number): number => Math.round(((color >> shift) & 255) * factor) << shift;
  return part(16) | part(8) | part(0);
}
