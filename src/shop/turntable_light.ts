/** Seconds from one place to the next: at first, at full speed, and before it lands. */
const stepSeconds = [0.1, 0.05, 0.3];
/** Places in which the light reaches its speed, and in which it loses it again. */
const rampSteps = 4;

/** The light that runs over the places of the turntable and comes to rest on the prize, after two turns or more. */
export class TurntableLight {
  /** Places that are lit, the brightest last. They count on over the turns: see `placeAt`. */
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

  /** Lets time pass. The light rests for a moment on the prize before it has landed. */
  advance(dt: number): 'waiting' | 'moved' | 'landed' {
    this.elapsed += dt;
    if (this.elapsed <= stepSeconds[this.phase]) return 'waiting';
    this.elapsed = 0;
    const next = this.trail.at(-1)! + 1;
    if (next > this.landing) return 'landed';
    this.phase = next > this.slowAfter ? 2 : next > this.fastAfter ? 1 : 0;
    // Grows a tail, keeps it, and draws it in.
    this.trail = [...this.trail.slice(this.phase), next];
    return 'moved';
  }
}
