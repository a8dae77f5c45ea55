/*
 * Supplies the number for a rolling label, holding both target and displayed value as `Decimal`.
 */
import { Decimal } from 'decimal.js';
import { sGDecimal } from '../../framework/g_decimal';
import { RollingLabel } from '../../ui/widgets/rolling_label';

/** A label that counts up or down to a number of any size. */
export class ScrollDecimal extends RollingLabel {
  private target = new Decimal(0);
  private display = new Decimal(0);

  setNumber(value: Decimal.Value, animate = false): void {
    this.target = new Decimal(value);
    this.targetChanged(animate);
  }

  protected override moveDisplay(stepsLeft: number): boolean {
    const rest = this.target.minus(this.display);
    const rising = rest.gt(0);
    // From 0 to 10 with 4 steps left, the step is 10 / 5 = 2. Steps are at least 1 in size, so a
    // rest below 1 arrives at once, and the last step lands exactly on the target.
    const delta = rest.div(stepsLeft + 1);
    const next = this.display.plus(rising ? Decimal.max(1, delta) : Decimal.min(-1, delta));
    const arrived = stepsLeft === 1 || (rising ? next.gte(this.target) : next.lte(this.target));
    this.display = arrived ? this.target : next;
    return arrived;
  }

  protected override showTarget(): void {
    this.display = this.target;
  }

  protected override displayText(): string {
    return sGDecimal.toHuman(this.display);
  }
}
