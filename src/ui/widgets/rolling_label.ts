import { Component } from '../../engine/component';
import { Label } from '../../engine/components/label';

const stepCount = 6;
/** Seconds between two steps. */
const stepTime = 0.03;

/** Changes the number on its node's label to a new value in at most six steps. */
export abstract class RollingLabel extends Component {
  /** Texts before and after the number. Applied with the next change of the number. */
  prefix = '';
  suffix = '';

  private label: Label | null = null;
  /** Remaining steps. */
  private displayChangeTimes = 0;
  private dtPerUpdateCurrencyAnim = 0;
  private waiting = 0;

  override onEnable(): void {
    this.label ??= this.node.getComponent(Label) ?? this.node.addComponent(Label);
    this.draw();
  }

  /** Delays animated changes of the number, for example until a flying coin has arrived. */
  wait(seconds: number): void {
    this.waiting = seconds;
  }

  override update(dt: number): void {
    this.waiting -= dt;
    if (this.waiting > 0) return;
    this.dtPerUpdateCurrencyAnim += dt;
    if (this.dtPerUpdateCurrencyAnim < stepTime) return;
    this.dtPerUpdateCurrencyAnim = 0;
    if (!this.displayChangeTimes) return;
    const arrived = this.moveDisplay(this.displayChangeTimes);
    this.displayChangeTimes = arrived ? 0 : this.displayChangeTimes - 1;
    this.draw();
  }

  /** Call after the target has changed. */
  protected targetChanged(animate: boolean): void {
    if (animate) {
      this.displayChangeTimes = stepCount;
      return;
    }
    this.displayChangeTimes = 0;
    this.showTarget();
    this.draw();
  }

  /** Moves the shown value one step towards the target. Returns true when it has reached it. */
  protected abstract moveDisplay(stepsLeft: number): boolean;
  protected abstract showTarget(): void;
  protected abstract displayText(): string;

  private draw(): void {
    if (this.label) this.label.text = this.prefix + this.displayText() + this.suffix;
  }
}
