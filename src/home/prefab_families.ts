import { sBuildingConfig } from '../data/building_config';
import { sHomeManConfig } from '../data/home_man_config';
import type { PrefabFamily } from '../engine/assets';
import { node } from '../engine/build';
import { sprite } from '../engine/components';
import { walker } from './walker';

/** Looks of a building: 0 is locked. With five levels, as in the first age, the second look is the first to be seen. */
const steps = (maxLevel: number): number[] => (maxLevel === 5 ? [0, 2, 3, 4, 5, 6] : [0, 1, 2, 3, 4, 5, 6]);

const buildings: PrefabFamily = {
  paths: Object.values(sBuildingConfig.config).flatMap(({ id, age, maxLevel }) =>
    steps(maxLevel).map((step) => `prefabs/building/building${id % 1000}/age${age}/building${step}`),
  ),
  // The building stands with its foot on the node's place.
  make: (path) =>
    node('building', {}, sprite('picture', path.replace('prefabs', 'images'), { anchor: [0.5, 0.125] })),
};

const walkers: PrefabFamily = {
  paths: Object.values(sHomeManConfig.config).flatMap(({ man1, man2 }) => [man1, man2]),
  make: walker,
};

export default [buildings, walkers] satisfies PrefabFamily[];
