/*
 * Moves the bar from its present progress to a target in `update`, or writes the target at once
 * through `finish`. Disabling ends a running move at its target, so the bar isn't left halfway.
 */
import { Component } from '../../engine/component';
import { ProgressBar } from '../../engine/components/progress_bar';
import { sGLog } from '../../framework/g_log';

/** Changes its node's progress bar to a new value at constant speed. */
export class ScrollProgressBar extends Component {
  private progressbar: ProgressBar | null = null;
  private isMoving = false;
  private speed = 0;
  private moveDt = 0;
  private startProgress = 0;
  private targetProgress?: number;

  /** If `seconds` is 0, the bar changes at once. */
  setProgress(target: number, seconds = 0): void {
    this.targetProgress = target;
    this.progressbar ??= this.node.getComponent(ProgressBar);
    const bar = this.progressbar;
    if (!bar) {
      sGLog.error('moveToTarget error: node dont have progressbar component');
      return;
    }
    // `update` can't be relied on while the component is disabled, so the target is written
    // directly.
    if (!this.enabledInHierarchy || !seconds || bar.progress === target) {
      this.finish();
      return;
    }
    this.startProgress = bar.progress;
    this.speed = (target - bar.progress) / seconds;
    this.moveDt = 0;
    this.isMoving = true;
  }

  override onEnable(): void {
    // Applies a target that was set while the component was disabled.
    if (this.targetProgress !== undefined) this.finish();
  }

  override update(dt: number): void {
    if (!this.isMoving) return;
    this.moveDt += dt;
    // Computed from the start and the total time: from 0 to 0.5 in 0.5 seconds the speed is 1, so
    // after 0.25 seconds the value is 0.25.
    const value = this.startProgress + this.moveDt * this.speed;
    const arrived = this.speed > 0 ? value >= this.targetProgress! : value <= this.targetProgress!;
    if (arrived) this.finish();
    else this.progressbar!.progress = value;
  }

  override onDisable(): void {
    // `finish` reads `targetProgress`, so it must run before the target is cleared.
    if (this.isMoving) this.finish();
    this.targetProgress = undefined;
  }

  private finish(): void {
    this.isMoving = false;
    this.progressbar ??= this.node.getComponent(ProgressBar);
    if (this.progressbar) this.progressbar.progress = this.targetProgress!;
  }
}
