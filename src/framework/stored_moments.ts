import { sGTime } from './g_time';

/**
 * For moments that a save tells as past, each in its field: one that has not come yet would hold back for good whatever
 * waits for the time since then.
 */
export function holdToPast<T extends object>(record: T, ...fields: NumberFields<T>[]): void {
  const now = sGTime.timestamp();
  for (const field of fields) {
    if ((record[field] as number) > now) record[field] = now as T[typeof field];
  }
}

type NumberFields<T> = { [K in keyof T]: T[K] extends number ? K : never }[keyof T];
