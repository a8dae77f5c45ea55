import type { StageSpawnerRow } from './stage_spawner_config';

/** Seconds of the four waves of a level. */
const times = [0, 10, 25, 35];

type Wave = [soldiers: number[], level: number, counts?: number[]];

const level = (id: number, percent: number, ...waves: Wave[]): StageSpawnerRow[] =>
  waves.map(([soldiers, cardLevel, spawnerCount = soldiers.map(() => 1)], i) => ({
    id,
    seconds: times[i],
    soldiers,
    level: soldiers.map(() => cardLevel),
    spawnerCount,
    percent: [percent],
  }));

const config: Record<number, StageSpawnerRow[]> = {
  1001: level(
    1001,
    0,
    [[1001, 1002, 1003], 3],
    [[2001, 2002, 2003], 1],
    [[2005, 2006, 2007], 1],
    [[2004, 2006, 2007], 1],
  ),
  1002: level(
    1002,
    0,
    [[2001], 4, [3]],
    [[2001, 2002, 2003], 4],
    [[2005, 2006, 2007], 4],
    [[2004, 2006, 2007], 4],
  ),
  1008: level(
    1008,
    80,
    [[3002, 3006, 3004], 6, [2, 1, 1]],
    [[3005], 6, [3]],
    [[3002, 3006, 3004], 6],
    [[3005, 3006], 6, [2, 2]],
  ),
  2035: level(
    2035,
    440,
    [[8004], 8, [5]],
    [[8003, 7005, 8005, 8006], 8, [2, 1, 1, 1]],
    [[8004], 8, [5]],
    [[6006, 8004, 8005], 8, [2, 2, 1]],
  ),
};
config[2001] = config[1001].map((wave) => ({ ...wave, id: 2001 }));

/** The waves of the dungeon levels, by id. */
export const sFubenSpawnerConfig = {
  config,
  getEntry: (id: number): StageSpawnerRow[] | undefined => config[id],
  getAll: () => config,
};
