/*
 * Leads the paths world_map_age1 to world_map_age8 to one shared builder, ageMap.
 */
import type { PrefabFamily } from '../engine/assets';
import { ageMap } from './map/age_map';

const maps: PrefabFamily = {
  paths: Array.from({ length: 8 }, (_, i) => `prefabs/ui/world_map_age${i + 1}`),
  make: ageMap,
};

export default [maps] satisfies PrefabFamily[];
