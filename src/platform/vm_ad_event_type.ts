/** The course of a rewarded video, on `sGGame`: ad unit, comment, and at the end whether it was watched. */
export const sVMAdEventType = {
  preShowRewardedVideoAd: 'sVMAdEventType.preShowRewardedVideoAd',
  startShowRewardedVideoAd: 'sVMAdEventType.startShowRewardedVideoAd',
  endShowRewardedVideoAd: 'sVMAdEventType.endShowRewardedVideoAd',
} as const;
