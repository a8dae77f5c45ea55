import type { SaveDictionary } from '../framework/save_table';

/** The state of one reward of an activity. */
export class ClaimRecord {
  oid = 0;
  cid = 0;
  /** True when the reward was taken. */
  isDone = false;
  /** True when the reward can't be taken again: it was doubled, taken twice, or can only be taken once. */
  isAdCollected = false;
}

/** Returns 0 if the reward can be taken a second time, 1 if it wasn't taken yet, 2 if it can't be taken again. */
export function checkAgain({ isDone, isAdCollected }: ClaimRecord): number {
  if (!isDone) return 1;
  return isAdCollected ? 2 : 0;
}

export function markClaimed(table: SaveDictionary<ClaimRecord>, id: number, isAdCollected: boolean): void {
  Object.assign(table.get(id)!, { isDone: true, isAdCollected });
  table.changed();
}
