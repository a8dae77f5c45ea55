import { event } from '../engine/event';
export const sLocalPlayerAdEvent = {
  /** On `sGGame`, with the number of videos granted today. */
  rewardedVideoAdTimesChanged: event<[times: number]>('sLocalPlayerAdEvent.rewardedVideoAdTimesChanged'),
} as const;
