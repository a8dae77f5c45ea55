import { newLands } from './new_lands';
import { oldLands } from './old_lands';
import type { Land } from './parts';

/** The lands in which the battles of the eight ages are fought; `lands[1]` is the first. */
export const lands: Land[] = [oldLands[0]!, ...oldLands, ...newLands];
