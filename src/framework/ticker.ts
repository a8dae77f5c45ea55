/**
 * Gathers frame times and calls back once they reach the period, with all that was gathered. What lies beyond the
 * period is not carried over: one long frame gives one call.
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
