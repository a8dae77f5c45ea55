/*
 * Moves the fill of a sprite from its current value to a target over a given time. A call stores
 * start, target and speed, and the frame updates then work out the value from the total time
 * passed.
 */
import { Component } from '../../engine/component';
import { Sprite } from '../../engine/components/sprite';
import { sGLog } from '../../framework/g_log';

/** Changes `fillRange` of the node's sprite at constant speed. */
export class ScrollSpriteProgressBar extends Component {
  private sprite: Sprite | null = null;
  private isMoving = false;
  private speed = 0;
  private moveDt = 0;
  private startProgress = 0;
  private targetProgress = 0;
  private currentProgress?: number;

  getProcess(): number | undefined {
    return this.currentProgress;
  }

  /** With 0 seconds, the progress changes immediately. */
  setProgress(target: number, seconds = 0): void {
    this.sprite ??= this.node.getComponent(Sprite);
    if (!this.sprite) {
      sGLog.error('moveToTarget error: node dont have progressbar component');
      return;
    }
    if (this.sprite.fillRange === target) return;
    this.startProgress = this.sprite.fillRange;
    this.targetProgress = target;
    this.moveDt = 0;
    this.isMoving = seconds > 0;
    // The speed carries the direction: from 1 to 0 in 2 seconds it is -0.5, and after 1 second the
    // value is 0.5.
    if (seconds > 0) this.speed = (target - this.startProgress) / seconds;
    else this.show(target);
  }

  override update(dt: number): void {
    if (!this.isMoving) return;
    this.moveDt += dt;
    const value = this.startProgress + this.moveDt * this.speed;
    // The sign of the speed decides which side of the target counts as arrived. The exact target
    // is then shown, so a long frame can't overshoot.
    const arrived = this.speed > 0 ? value >= this.targetProgress : value <= this.targetProgress;
    this.isMoving = !arrived;
    this.show(arrived ? this.targetProgress : value);
  }

  private show(value: number): void {
    this.currentProgress = value;
    this.sprite!.fillRange = value;
  }
}
