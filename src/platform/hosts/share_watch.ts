import { host } from '../../engine/host';
import { sGLog } from '../../framework/g_log';
import type { DoneOk } from '../thirdplatform';

/** Minimum duration of a completed share, in milliseconds. */
const shareTime = 3000;

/** Guesses whether the player has shared, for hosts that don't report it: sharing takes longer than `shareTime`. */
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

  /** Call this when the player returns to the game. */
  end(): void {
    const { finish } = this;
    this.finish = undefined;
    finish?.();
  }
}
