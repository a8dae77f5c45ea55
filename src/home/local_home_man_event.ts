import { event } from '../engine/event';
export const sLocalHomeManEvent = {
  /** The player has chosen another guardian. */
  changeHomeMan: event<[id: number]>('sLocalHomeManEvent_changeHomeMan'),
} as const;
