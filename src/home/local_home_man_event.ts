import { event } from '../engine/event';
export const sLocalHomeManEvent = {
  /** Another guardian walks about the home base (its id). */
  changeHomeMan: event<[id: number]>('sLocalHomeManEvent_changeHomeMan'),
} as const;
