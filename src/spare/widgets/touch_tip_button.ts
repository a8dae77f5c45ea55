/*
 * Tells short from long touches by counting frame time while one finger is down. Start, end and
 * cancel events of the node set and clear the tracked touch id, and the update announces a long
 * touch while the finger still rests. Ending, cancelling and disabling all pass through one
 * release method, so a started long touch also gets its end event.
 */
import { Component } from '../../engine/component';
import { event } from '../../engine/event';
import { type TouchEvent, touchEvent } from '../../engine/touch';

/** Minimum seconds of a long touch. */
const longTouch = 0.2;

/** Emits different events on its node for short and long touches. */
export class TouchTipButton extends Component {
  static readonly EventType = {
    SHORT_TOUCH: event('TouchTipButton_SHORT_TOUCH'),
    LONG_TOUCH_START: event('TouchTipButton_LONG_TOUCH_START'),
    LONG_TOUCH_END: event('TouchTipButton_LONG_TOUCH_END'),
  } as const;

  private touchID?: number;
  private touchStartTick = 0;
  private longTouchStarted = false;

  override onEnable(): void {
    this.touchID = undefined;
    this.node.on(touchEvent.start, this.touched, this);
    this.node.on(touchEvent.end, this.lifted, this);
    this.node.on(touchEvent.cancel, this.cancelled, this);
  }

  override update(dt: number): void {
    if (this.touchID === undefined || this.longTouchStarted) return;
    this.touchStartTick += dt;
    if (this.touchStartTick < longTouch) return;
    this.longTouchStarted = true;
    this.node.emit(TouchTipButton.EventType.LONG_TOUCH_START);
  }

  override onDisable(): void {
    this.node.targetOff(this);
    this.release();
  }

  private touched(event: TouchEvent): void {
    // A second finger is ignored until the tracked one is released.
    if (this.touchID !== undefined) return;
    this.touchID = event.id;
    this.touchStartTick = 0;
  }

  private lifted(event: TouchEvent): void {
    if (event.id !== this.touchID) return;
    // A long touch has already sent its end event in `release`, so a lift sends one event or the
    // other.
    if (!this.release()) this.node.emit(TouchTipButton.EventType.SHORT_TOUCH);
  }

  private cancelled(event: TouchEvent): void {
    if (event.id === this.touchID) this.release();
  }

  /** Ends the touch. Returns true if it was a long one. */
  private release(): boolean {
    const wasLong = this.longTouchStarted;
    this.touchID = undefined;
    this.longTouchStarted = false;
    // The state is cleared before listeners run, so they find the button ready for a new touch.
    if (wasLong) this.node.emit(TouchTipButton.EventType.LONG_TOUCH_END);
    return wasLong;
  }
}
