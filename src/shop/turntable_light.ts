/** Seconds for one step of the light: at the start, at full speed, and at the end. */
const stepSeconds = [0.1, 0.05, 0.3];
/** Number of slow steps at the start and at the end. */
const rampSteps = 4;

/** The light of the turntable. It moves from place to place, and stops at the prize after two or more turns. */
export class TurntableLight {
  /**
   * The steps that are lit. The last one is the brightest. Steps are counted over all turns. `placeAt` converts them.
   */
  trail: number[] = [];
  private phase = 0;
  private elapsed = 0;
  private fastAfter = 0;
  private slowAfter = 0;
  private landing = 0;

  constructor(readonly places: number) {}

  placeAt(step: number): number {
    return step % this.places;
  }

  start(from: number, to: number): void {
    const turns = 2 * this.places;
    this.trail = [from];
    this.phase = 0;
    this.elapsed = 0;
    this.fastAfter = from + rampSteps;
    this.landing = to + turns;
    if (this.landing - this.fastAfter < turns) this.landing += this.places;
    this.slowAfter = this.landing - rampSteps;
  }

  /** Call this in every frame. It returns 'landed' a moment after the light has reached the prize. */
  advance(dt: number): 'waiting' | 'moved' | 'landed' {
    this.elapsed += dt;
    if (this.elapsed <= stepSeconds[this.phase]) return 'waiting';
    this.elapsed = 0;
    const next = this.trail.at(-1)! + 1;
    if (next > this.landing) return 'landed';
    this.phase = next > this.slowAfter ? 2 : next > this.fastAfter ? 1 : 0;
    // The trail gets longer in phase 0, keeps its length in phase 1, and gets shorter in phase 2.
    this.trail = [...this.trail.slice(this.phase), next];
    return 'moved';
  }
}
