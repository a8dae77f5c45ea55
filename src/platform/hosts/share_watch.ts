import { host } from '../../engine/host';
import { sGLog } from '../../framework/g_log';
import type { DoneOk } from '../thirdplatform';

/** A share that took less, in milliseconds, was broken off. */
const shareTime = 3000;

/** Tells whether the player really shared, for hosts that do not say so: it takes a while. */
export class ShareWatch {
  private finish?: () => void;

  begin(callback?: DoneOk): void {
    const start = host.ticks();
    sGLog.info('share begin:', start);
    this.finish = () => {
      const end = host.ticks();
      sGLog.info('share end:', end);
      callback?.(end - start > shareTime);
    };
  }

  /** The player is back in the game. */
  end(): void {
    const { finish } = this;
    this.finish = undefined;
    finish?.();
  }
}
