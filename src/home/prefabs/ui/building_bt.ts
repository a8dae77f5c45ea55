/*
 * Passes on the node that the land module's `buildingBt` builds.
 */
import type { Node } from '../../../engine/node';
import { buildingBt } from '../../land/building_bt';

export default function buildingBtPrefab(): Node {
  return buildingBt();
}
