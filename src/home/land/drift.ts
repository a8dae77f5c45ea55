import { Component } from '../../engine/component';
import { host } from '../../engine/host';

/** Carries its node sideways for ever: what leaves the land on one side comes back on the other. */
export class Drift extends Component {
  /** Units a second; negative goes to the left. */
  speed = 10;
  /** Where it turns up again, to both sides of the middle. */
  edge = 600;

  override onLoad(): void {
    this.node.x = (host.random() * 2 - 1) * this.edge;
  }

  override update(dt: number): void {
    this.node.x += this.speed * dt;
    if (Math.abs(this.node.x) > this.edge) this.node.x = -Math.sign(this.speed) * this.edge;
  }
}
