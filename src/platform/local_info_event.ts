import { event } from '../engine/event';
/** What the player's record tells on the hub. */
export const sLocalInfoEvent = {
  /** The first start of a day, with the number of the play day as text. */
  dailyFirstLoginGame: event<[day: string]>('sLocalInfoEvent_dailyFirstLoginGame'),
  /** The player is back after more than 300 seconds, with the seconds of the absence. */
  offlineStateChanged: event<[seconds: number]>('sLocalInfoEvent_offlineStateChanged'),
} as const;
