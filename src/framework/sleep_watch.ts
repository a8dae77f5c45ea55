import { host } from '../engine/host';

/** Milliseconds by which the device's two clocks may differ without a sleep. */
const tolerance = 1000;

/** Notices that the device has slept while the game was open. During the sleep, `host.ticks()` stops and `host.now()` advances. */
export class SleepWatch {
  private lead = leadOfWallClock();

  /** True once after each sleep. */
  check(): boolean {
    const lead = leadOfWallClock();
    const hasSlept = lead - this.lead > tolerance;
    // The device's time may also have been set back.
    if (hasSlept || lead < this.lead) this.lead = lead;
    return hasSlept;
  }
}

const leadOfWallClock = (): number => host.now() - host.ticks();
