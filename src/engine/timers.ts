import { reportError } from './emitter';

export interface Timer {
  callback: (dt: number) => void;
  interval: number;
  /** Calls left after the next one. */
  repeat: number;
  /** Seconds until the next call. */
  wait: number;
  /** Seconds since the last call. */
  elapsed: number;
  /** Answers whether it can be called now; asked each time when it is due. */
  isFree?: () => boolean;
}

/** The timers of one owner, driven by its frames. */
export class Timers {
  private list: Timer[] = [];

  /** Callbacks are called with this owner as `this`, and only while it is live. */
  constructor(private readonly owner: { live: boolean }) {}

  /** The same callback again replaces its earlier timer. */
  add(callback: Timer['callback'], interval: number, repeat: number, delay: number): void {
    this.remove(callback);
    this.list.push({ callback, interval, repeat, wait: delay, elapsed: 0 });
  }

  /** Lets a timer that is due wait until `isFree`. */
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

  /** A callback may have removed the timer, or hidden or destroyed the owner. */
  private goesOn(timer: Timer): boolean {
    return this.owner.live && this.list.includes(timer);
  }
}
