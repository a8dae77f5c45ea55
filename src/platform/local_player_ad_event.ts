export const sLocalPlayerAdEvent = {
  /** On `sGGame`, with the number of videos granted today. */
  rewardedVideoAdTimesChanged: 'sLocalPlayerAdEvent.rewardedVideoAdTimesChanged',
} as const;
