import { node, use } from '../../src/engine/build';
import { Component } from '../../src/engine/component';
import { Camera, sprite } from '../../src/engine/components';
import { army } from '../army';
import type { Page } from '../page';

/** Moves the camera along the lane and back. */
class Wanderer extends Component {
  private time = 0;

  override update(dt: number): void {
    this.time += dt;
    this.node.x = Math.sin(this.time * 0.5) * 350;
  }
}

/** Sixty soldiers who fight on a lane, with a moving camera. "battle?count=100&age=3" changes their number and the land. */
const battle: Page = (query) => {
  const soldiers = army(Number(query.get('count') ?? 60));
  soldiers.y = -220;
  const land = `images/battle_map/age${query.get('age') ?? 1}`;
  const field = node(
    'field',
    { scale: 1.2 },
    [-1440, 0, 1440].map((x) => sprite('far', `${land}/far`, { x, y: 255 })),
    [-1440, 0, 1440].map((x) => sprite('ground', `${land}/ground`, { x, y: -254 })),
    soldiers,
  );
  return node('battle', {}, field, node('camera', {}, use(Camera, { view: field }), new Wanderer()));
};

export default battle;
