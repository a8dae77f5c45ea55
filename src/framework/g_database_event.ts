import { event } from '../engine/event';
/** Emitted on `sGGame` by the save databases. */
export const sGDatabaseEvent = {
  /** A table was handed over: its name, its value, the name of the save. */
  update: event<[table: string, value: unknown, save: string]>('sGDatabaseEvent_update'),
} as const;
