import { Component } from '../../engine/component';
import { clamp } from '../../engine/math';

/** Moves its children one behind another along a figure eight. The last child leads and faces its direction. */
export class Procession extends Component {
  width = 290;
  height = 50;
  /** Seconds for one figure eight. */
  duration = 30;
  /** Seconds between two children. */
  pause = 0.42;
  private time = 0;

  override animate(dt: number): void {
    this.time += dt;
    const { children } = this.node;
    children.forEach((each, i) => {
      const delay = (children.length - 1 - i) * this.pause;
      const phase = ((this.time - delay) / this.duration) * 2 * Math.PI;
      each.x = this.width * Math.sin(phase);
      each.y = this.height * Math.sin(phase * 2) + 9 * Math.sin(phase * 13);
      if (delay === 0) each.scaleX = each.scaleY * clamp(Math.cos(phase) * 5, -1, 1);
    });
  }
}
