import { event } from '../engine/event';
/** The course of a rewarded video, on `sGGame`: ad unit, comment, and at the end whether it was watched. */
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
