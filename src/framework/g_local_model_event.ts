import { event } from '../engine/event';
/** Emitted on `sGGame` by the local model. */
export const sGLocalModelEvent = {
  /** A new day has begun, and all local modules have reset their daily values. */
  dailyClear: event('sLocalModelEvent_dailyClear'),
} as const;
