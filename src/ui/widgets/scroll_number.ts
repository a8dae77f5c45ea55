/*
 * Keeps a target and a shown integer; the base class decides when the shown one moves, and this
 * class by how much.
 */
import { sGNumber } from '../../framework/g_number';
import { RollingLabel } from './rolling_label';

/** A `RollingLabel` for integers. */
export class ScrollNumber extends RollingLabel {
  private current = 0;
  private display = 0;

  setNumber(value: number, animate = false): void {
    this.current = value;
    this.targetChanged(animate);
  }

  protected override moveDisplay(stepsLeft: number): boolean {
    const rest = this.current - this.display;
    // From 0 to 10 with 6 steps left, 10 / 7 gives 1.43, shown as 1. The last step jumps to the
    // target. Steps of at least 1 keep small changes visible after rounding down.
    const delta = rest / (stepsLeft + 1);
    const next = this.display + (rest > 0 ? Math.max(1, delta) : Math.min(-1, delta));
    const arrived = stepsLeft === 1 || (rest > 0 ? next >= this.current : next <= this.current);
    this.display = Math.floor(arrived ? this.current : next);
    return arrived;
  }

  protected override showTarget(): void {
    this.display = this.current;
  }

  protected override displayText(): string {
    return sGNumber.toHuman(this.display);
  }
}
