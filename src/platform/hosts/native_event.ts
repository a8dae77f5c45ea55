import { event } from '../../engine/event';
import type { eShowRewardedVideoAdError, eShowSplashAdError } from '../thirdplatform';

/** Events from the application that contains the game, emitted by the director. */
export const nativeEvent = {
  auth: event<[ok: boolean, openIDType?: string, openID?: string]>('onAuthResult'),
  transaction:
    event<[productID: string, orderID: string, time: number, duration: number]>('onTransactionCompleted'),
  videoError: event<[code: eShowRewardedVideoAdError]>('onShowRewardedVideoAdError'),
  videoEnter: event('onShowRewardedVideoAdEnter'),
  videoLeave: event<[watched: boolean]>('onShowRewardedVideoAdLeave'),
  splashError: event<[code: eShowSplashAdError]>('onShowSplashAdError'),
  splashEnter: event('onShowSplashAdEnter'),
  splashLeave: event<[ok: boolean]>('onShowSplashAdLeave'),
} as const;
