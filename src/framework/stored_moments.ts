import { sGTime } from './g_time';
import type { SaveTable } from './save_table';

/**
 * Sets fields with a time in the future to now. They should hold past times, and code that waits for a time after them would
 * wait for too long.
 */
export function holdToPast<T extends object>(table: SaveTable<T>, ...fields: NumberFields<T>[]): void {
  const { data } = table;
  const now = sGTime.timestamp();
  for (const field of fields) {
    if ((data[field] as number) <= now) continue;
    data[field] = now as T[typeof field];
    // Saved soon, or the wait would start again with each start of the game.
    table.changed();
  }
}

type NumberFields<T> = { [K in keyof T]: T[K] extends number ? K : never }[keyof T];
