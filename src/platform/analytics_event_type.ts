import type { EventRow } from '../data/event_config';
import { event } from '../engine/event';
export const sAnalyticsEventType = {
  /** Emitted on `sGGame` after every report. */
  report: event<[row: EventRow]>('sAnalyticsEventType.report'),
} as const;
