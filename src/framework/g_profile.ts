import { sGTime } from './g_time';

/** Weight of a new sample in the smoothed values, 0 to 1. */
const weight = 0.1;

/** Statistics of one measured value. */
export class ProfileData {
  /** Number of samples. */
  times = 0;
  /** The smoothed values, rounded up. */
  avg = 0;
  min = 0;
  max = 0;
  /** The largest sample, rounded up. */
  curMax = 0;
  /** The smoothed values, not rounded. */
  _favg = 0;
  _fmin = 0;
  _fmax = 0;

  add(value: number): void {
    this.times++;
    if (this._favg === 0) {
      this._favg = this._fmin = this._fmax = value;
      this.curMax = Math.ceil(value);
    } else {
      this._favg = drift(this._favg, value);
      this._fmin = value <= this.min ? value : drift(this.min, value);
      this._fmax = value >= this.max ? value : drift(this.max, value);
      if (value > this.curMax) this.curMax = Math.ceil(value);
    }
    this.avg = Math.ceil(this._favg);
    this.min = Math.ceil(this._fmin);
    this.max = Math.ceil(this._fmax);
  }
}

const drift = (from: number, to: number) => (1 - weight) * from + weight * to;

export class ProfileTimer {
  startTime = sGTime.timestamp();

  restart(): void {
    this.startTime = sGTime.timestamp();
  }

  /** Milliseconds since the start. */
  get(): number {
    return sGTime.timestamp() - this.startTime;
  }
}

/** Statistics by name, for example "ping". */
export class GProfile {
  private readonly dataMap = new Map<string, ProfileData>();
  private readonly timerMap = new Map<string, ProfileTimer>();

  get(name: string): ProfileData | undefined {
    return this.dataMap.get(name);
  }

  addSampling(name: string, value: number): void {
    const data = this.dataMap.get(name) ?? new ProfileData();
    this.dataMap.set(name, data);
    data.add(value);
  }

  /** Starts a timer. `stopSampling` adds its milliseconds as a sample. */
  startSampling(name: string): void {
    this.timerMap.set(name, new ProfileTimer());
  }

  stopSampling(name: string): void {
    const timer = this.timerMap.get(name);
    if (!timer) return;
    this.timerMap.delete(name);
    this.addSampling(name, timer.get());
  }

  reset(): void {
    this.dataMap.clear();
    this.timerMap.clear();
  }
}

export const sGProfile = new GProfile();
