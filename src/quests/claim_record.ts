import type { SaveDictionary } from '../framework/save_table';

/** One reward of an activity. */
export class ClaimRecord {
  oid = 0;
  cid = 0;
  /** Taken. */
  isDone = false;
  /** Taken for good: a second time, for a video, unless it comes only once. */
  isAdCollected = false;
}

/** Whether it can be taken once more: 0, or 1 before the first time, or 2 when it is taken for good. */
export function checkAgain({ isDone, isAdCollected }: ClaimRecord): number {
  if (!isDone) return 1;
  return isAdCollected ? 2 : 0;
}

export function markClaimed(table: SaveDictionary<ClaimRecord>, id: number, isAdCollected: boolean): void {
  Object.assign(table.get(id)!, { isDone: true, isAdCollected });
  table.changed();
}
