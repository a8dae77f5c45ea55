import { newLands } from './new_lands';
import { oldLands } from './old_lands';
import type { Land } from './parts';

/** The land behind the battlefield, by age from 1. */
export const lands: Land[] = [oldLands[0]!, ...oldLands, ...newLands];
