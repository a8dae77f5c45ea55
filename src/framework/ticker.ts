/**
 * Adds up frame times and calls back with the sum when it reaches the period. Then it starts again at 0, so one long frame
 * gives one call.
 */
export class Ticker {
  private gathered = 0;

  constructor(
    private readonly period: number,
    private readonly callback: (seconds: number) => void,
  ) {}

  add(dt: number): void {
    this.gathered += dt;
    if (this.gathered < this.period) return;
    const seconds = this.gathered;
    this.gathered = 0;
    this.callback(seconds);
  }
}
