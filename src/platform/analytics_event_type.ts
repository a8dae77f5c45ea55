import type { EventRow } from '../data/event_config';
import { event } from '../engine/event';
export const sAnalyticsEventType = {
  /** On `sGGame` after every report, with the row of `sEventConfig`. */
  report: event<[row: EventRow]>('sAnalyticsEventType.report'),
} as const;
