import { event } from '../engine/event';
/** Events of rewarded videos, emitted on `sGGame`. */
export const sVMAdEventType = {
  preShowRewardedVideoAd: event<[unit: string | undefined, comment: string]>(
    'sVMAdEventType.preShowRewardedVideoAd',
  ),
  startShowRewardedVideoAd: event<[unit: string | undefined, comment: string]>(
    'sVMAdEventType.startShowRewardedVideoAd',
  ),
  endShowRewardedVideoAd: event<[unit: string | undefined, comment: string, ended: boolean]>(
    'sVMAdEventType.endShowRewardedVideoAd',
  ),
} as const;
