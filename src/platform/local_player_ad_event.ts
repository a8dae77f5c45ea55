import { event } from '../engine/event';
export const sLocalPlayerAdEvent = {
  /** Emitted on `sGGame`. `times` is the number of rewards for videos today. */
  rewardedVideoAdTimesChanged: event<[times: number]>('sLocalPlayerAdEvent.rewardedVideoAdTimesChanged'),
} as const;
