import { event } from '../engine/event';
/** Emitted on `sGGame` by the local model. */
export const sGLocalModelEvent = {
  /** A new local day has begun, and every local module has cleared its daily values. */
  dailyClear: event('sLocalModelEvent_dailyClear'),
} as const;
