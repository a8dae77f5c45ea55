import { reportError } from './emitter';

export interface Timer {
  callback: (dt: number) => void;
  interval: number;
  /** Number of calls after the next one. */
  repeat: number;
  /** Seconds until the next call. */
  wait: number;
  /** Seconds since the last call. */
  elapsed: number;
  /** Delays a due timer until it returns true. */
  isFree?: () => boolean;
}

/** The timers of one component. */
export class Timers {
  private list: Timer[] = [];

  /** Callbacks get the owner as `this`, and are called only while it is live. */
  constructor(private readonly owner: { live: boolean }) {}

  /** Replaces an earlier timer with the same callback. */
  add(callback: Timer['callback'], interval: number, repeat: number, delay: number): void {
    this.remove(callback);
    this.list.push({ callback, interval, repeat, wait: delay, elapsed: 0 });
  }

  /** Delays a due timer until `isFree()` returns true. */
  putOff(callback: Timer['callback'], isFree: () => boolean): void {
    for (const timer of this.list) if (timer.callback === callback) timer.isFree = isFree;
  }

  get hasPutOff(): boolean {
    return this.list.some((timer) => timer.isFree);
  }

  remove(callback: Timer['callback']): void {
    this.list = this.list.filter((t) => t.callback !== callback);
  }

  clear(): void {
    this.list = [];
  }

  step(dt: number): void {
    for (const timer of this.list) {
      if (!this.goesOn(timer)) continue;
      timer.wait -= dt;
      timer.elapsed += dt;
      while (timer.wait <= 1e-9 && this.goesOn(timer) && (timer.isFree?.() ?? true)) {
        const elapsed = timer.elapsed;
        timer.elapsed = 0;
        if (timer.repeat-- <= 0) this.remove(timer.callback);
        try {
          timer.callback.call(this.owner, elapsed);
        } catch (error) {
          reportError('timer', error);
        }
        if (timer.interval <= 0) {
          timer.wait = 0;
          break;
        }
        timer.wait += timer.interval;
      }
    }
  }

  /** False if a callback has removed the timer, or hidden or destroyed the owner. */
  private goesOn(timer: Timer): boolean {
    return this.owner.live && this.list.includes(timer);
  }
}
