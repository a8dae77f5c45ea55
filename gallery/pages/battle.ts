import { node, use } from '../../src/engine/build';
import { Component } from '../../src/engine/component';
import { Camera, shapes } from '../../src/engine/components';
import { army } from '../army';
import type { Page } from '../page';

/** Goes to and fro along the lane. */
class Wanderer extends Component {
  private time = 0;

  override update(dt: number): void {
    this.time += dt;
    this.node.x = Math.sin(this.time * 0.5) * 350;
  }
}

/** Sixty soldiers (or "battle?count=100") fighting on a lane under a moving camera. */
const battle: Page = (query) => {
  const field = node(
    'field',
    {},
    shapes('ground', [
      { kind: 'rect', x: -1500, y: -700, width: 3000, height: 1400, fill: 0x9fd8ef },
      { kind: 'ellipse', x: -500, y: 120, radiusX: 700, radiusY: 160, fill: 0x8fce7c },
      { kind: 'ellipse', x: 600, y: 110, radiusX: 800, radiusY: 220, fill: 0x7fc46d },
      { kind: 'rect', x: -1500, y: -700, width: 3000, height: 860, fill: 0xa6da86 },
      { kind: 'rect', x: -1500, y: -170, width: 3000, height: 330, fill: 0xe9cf95 },
    ]),
    army(Number(query.get('count') ?? 60)),
  );
  return node('battle', {}, field, node('camera', {}, use(Camera, { view: field }), new Wanderer()));
};

export default battle;
