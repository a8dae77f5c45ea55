import { sGLog } from '../../framework/g_log';
import { type Done, type DoneOk, eShowRewardedVideoAdError } from '../thirdplatform';
import type { MiniGameRuntime, RuntimeError } from './mini_game_runtime';

/** Codes of load errors that are reported as `userError`. 0 stands for an error without a code. */
const userErrors = [0, 1000, 1003, 1004];

/**
 * Plays a rewarded video of a mini-game. Calls either `onError`, or `onEnter` and then exactly once `onLeave`, also if the
 * video fails while it plays. The game is paused between these two.
 */
export function showMiniGameVideo(
  runtime: MiniGameRuntime,
  adUnit: string | undefined,
  onError?: (code: eShowRewardedVideoAdError) => void,
  onEnter?: Done,
  onLeave?: DoneOk,
): void {
  if (!adUnit) {
    onError?.(eShowRewardedVideoAdError.systemError);
    return;
  }
  const video = runtime.createRewardedVideoAd({ adUnitId: adUnit });
  let entered = false;
  const release = () => {
    video.offClose(closed);
    video.offError?.(broke);
  };
  const leave = (ended: boolean) => {
    if (!entered) return;
    entered = false;
    release();
    onLeave?.(ended);
  };
  const closed = (result?: { isEnded?: boolean }) => leave(!!result?.isEnded);
  const broke = (error?: RuntimeError) => {
    sGLog.info('RewardedVideoAd', error?.errCode, error?.errMsg);
    leave(false);
  };
  video.onError(broke);
  video.onClose(closed);
  video.load().then(
    () => {
      entered = true;
      onEnter?.();
      video.show().catch(broke);
    },
    (error: RuntimeError) => {
      release();
      const code = error?.errCode ?? 0;
      sGLog.info('RewardedVideoAd', error?.errCode, error?.errMsg);
      onError?.(
        userErrors.includes(code)
          ? eShowRewardedVideoAdError.userError
          : eShowRewardedVideoAdError.systemError,
      );
    },
  );
}
