import { sGLog } from '../../framework/g_log';
import type { Done, DoneOk } from '../thirdplatform';

/**
 * The callbacks for one kind of full-screen ad of the native application. Each request ends with `onError`, or with
 * `onEnter` and then `onLeave`, even if the ad fails while it is visible.
 */
export class NativeAd<Code> {
  private onError?: (code: Code) => void;
  private onEnter?: Done;
  private onLeave?: DoneOk;
  private entered = false;

  request(onError?: (code: Code) => void, onEnter?: Done, onLeave?: DoneOk): void {
    this.onError = onError;
    this.onEnter = onEnter;
    this.onLeave = onLeave;
    this.entered = false;
  }

  failed(code: Code): void {
    sGLog.info('the ad of the application failed:', code);
    if (this.entered) {
      this.left(false);
      return;
    }
    const { onError } = this;
    this.request();
    onError?.(code);
  }

  enter(): void {
    const { onEnter } = this;
    this.onEnter = undefined;
    this.entered = true;
    onEnter?.();
  }

  left(ok: boolean): void {
    const { onLeave } = this;
    this.request();
    onLeave?.(ok);
  }
}
