/** Emitted on `sGGame` by the save databases. */
export const sGDatabaseEvent = {
  /** A table was handed over: its name, its value, the name of the save. */
  update: 'sGDatabaseEvent_update',
} as const;
