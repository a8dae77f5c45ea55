import { sBuildingConfig } from '../data/building_config';
import { sHomeManConfig } from '../data/home_man_config';
import type { PrefabFamily } from '../engine/assets';
import { building } from './land/building';
import { walker } from './land/walker';

/** The looks of a building; 0 is the locked one. A building with five levels never has look 1. */
const steps = (maxLevel: number): number[] => (maxLevel === 5 ? [0, 2, 3, 4, 5, 6] : [0, 1, 2, 3, 4, 5, 6]);

const buildings: PrefabFamily = {
  paths: Object.values(sBuildingConfig.config).flatMap(({ id, age, maxLevel }) =>
    steps(maxLevel).map((step) => `prefabs/building/building${id % 1000}/age${age}/building${step}`),
  ),
  make: building,
};

const walkers: PrefabFamily = {
  paths: Object.values(sHomeManConfig.config).flatMap(({ man1, man2 }) => [man1, man2]),
  make: walker,
};

export default [buildings, walkers] satisfies PrefabFamily[];
