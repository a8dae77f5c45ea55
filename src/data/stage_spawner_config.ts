/** One wave of enemies in a stage of the campaign. Lists have a value for each kind; the last one counts on. */
export interface StageSpawnerRow {
  /** The stage. */
  id: number;
  /** Battle seconds after which it comes; 9999 waits for the fall of the enemy base. */
  seconds: number;
  soldiers: number[];
  /** Of their cards. */
  level: number[];
  spawnerCount: number[];
  /** Extra strength. */
  percent: number[];
}

/** Written as: seconds, soldiers, level of all of them. */
type Wave = [seconds: number, soldiers: number[], level?: number];

const stage = (id: number, percent: number, ...waves: Wave[]): StageSpawnerRow[] =>
  waves.map(([seconds, soldiers, level = 1]) => ({
    id,
    seconds,
    soldiers,
    level: soldiers.map(() => level),
    spawnerCount: soldiers.map(() => 1),
    percent: [percent],
  }));

const config: Record<number, StageSpawnerRow[]> = {
  1: stage(1, 0, [0, [1001]], [12, [1001]]),
  2: stage(2, 0, [0, [1001]], [12, [1001]]),
  3: stage(3, 0, [0, [1001]], [12, [1002]]),
  10: stage(
    10,
    0,
    [0, [2005]],
    [12, [1001, 1002]],
    [25, [2001, 2004]],
    [40, [2005]],
    [9999, [2001, 2003], 6],
  ),
  35: stage(
    35,
    0,
    [0, [2006], 6],
    [12, [1001, 1002], 6],
    [25, [2002, 2003], 6],
    [33, [2004], 6],
    [40, [2005, 2006, 2007], 6],
    [55, [2003, 2006, 2004], 6],
    [9999, [2004, 2005, 2006, 2007], 8],
  ),
};

/** The waves of each stage, by its id, in the order of their time. */
export const sStageSpawnerConfig = {
  config,
  getEntry: (id: number): StageSpawnerRow[] | undefined => config[id],
  getAll: () => config,
};
