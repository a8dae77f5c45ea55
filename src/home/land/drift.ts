import { Component } from '../../engine/component';
import { host } from '../../engine/host';

/** Moves its node sideways. A node that leaves the map on one side comes back on the other. */
export class Drift extends Component {
  /** Units per second. Negative moves to the left. */
  speed = 10;
  /** Distance from the middle at which the node changes sides. */
  edge = 600;

  override onLoad(): void {
    this.node.x = (host.random() * 2 - 1) * this.edge;
  }

  override update(dt: number): void {
    this.node.x += this.speed * dt;
    if (Math.abs(this.node.x) > this.edge) this.node.x = -Math.sign(this.speed) * this.edge;
  }
}
