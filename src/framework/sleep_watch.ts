import { host } from '../engine/host';

/** A device's two clocks never run quite alike; more milliseconds than this are no inaccuracy. */
const tolerance = 1000;

/** Notices that the device has slept with the game open: its ticks, on which the game's clock runs, stood still. */
export class SleepWatch {
  private lead = leadOfWallClock();

  /** Answers true once for each sleep. */
  check(): boolean {
    const lead = leadOfWallClock();
    const hasSlept = lead - this.lead > tolerance;
    // A clock that was set back counts on from there.
    if (hasSlept || lead < this.lead) this.lead = lead;
    return hasSlept;
  }
}

const leadOfWallClock = (): number => host.now() - host.ticks();
