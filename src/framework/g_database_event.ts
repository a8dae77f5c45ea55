import { event } from '../engine/event';
/** Emitted on `sGGame` by the save databases. */
export const sGDatabaseEvent = {
  /** A table has changed. */
  update: event<[table: string, value: unknown, save: string]>('sGDatabaseEvent_update'),
} as const;
