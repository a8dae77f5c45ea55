import { sGLog } from '../../framework/g_log';
import type { Done, DoneOk } from '../thirdplatform';

/**
 * One kind of full-screen ad of the native application: who waits for its answers. Each request is answered by
 * `onError`, or by `onEnter` and then `onLeave`, also when the ad breaks on screen.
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
