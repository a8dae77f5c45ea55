import { sGTime } from './g_time';
import type { SaveTable } from './save_table';

/**
 * For moments that a save tells as past, each in its field: one that has not come yet would hold back for good whatever
 * waits for the time since then.
 */
export function holdToPast<T extends object>(table: SaveTable<T>, ...fields: NumberFields<T>[]): void {
  const { data } = table;
  const now = sGTime.timestamp();
  for (const field of fields) {
    if ((data[field] as number) <= now) continue;
    data[field] = now as T[typeof field];
    // A phone may end the page without a word, and the wait would begin anew at each start.
    table.changed();
  }
}

type NumberFields<T> = { [K in keyof T]: T[K] extends number ? K : never }[keyof T];
