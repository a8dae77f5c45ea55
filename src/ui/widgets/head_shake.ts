/*
 * Touching the node swings its angle, but only if a Button on the same node has `interactable` set
 * to false. Without a Button nothing happens.
 */
import { Component } from '../../engine/component';
import { Button } from '../../engine/components/button';
import { tween } from '../../engine/tween';

/** Lets a disabled button shake when it is tapped. */
export class HeadShake extends Component {
  private isShaking = false;

  override onLoad(): void {
    this.node.on('touch-start', this.refuse, this);
  }

  private refuse(): void {
    if (this.isShaking || this.getComponent(Button)?.interactable !== false) return;
    this.isShaking = true;
    // The turns are relative and add up to zero (4 - 8 + 8 - 4), so the node ends at its starting
    // angle. `isShaking` keeps a second touch from overlapping them.
    tween(this.node)
      .by(0.05, { angle: 4 })
      .by(0.09, { angle: -8 })
      .by(0.09, { angle: 8 })
      .by(0.06, { angle: -4 })
      .call(() => {
        this.isShaking = false;
      })
      .start();
  }
}
