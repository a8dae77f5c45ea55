import { event } from '../engine/event';
/** Events of the player's record. */
export const sLocalInfoEvent = {
  /** The first start of a day. `day` is the result of `getPlayDayCountForReport()`. */
  dailyFirstLoginGame: event<[day: string]>('sLocalInfoEvent_dailyFirstLoginGame'),
  /** The player has returned after more than 300 seconds. */
  offlineStateChanged: event<[seconds: number]>('sLocalInfoEvent_offlineStateChanged'),
} as const;
