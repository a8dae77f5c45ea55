import { table } from './table';

/** The soldiers from which the enemies of a floor are drawn. Lists have a value for each kind. */
export interface FloorSpawnerRow {
  id: number;
  /** So many are drawn. */
  count: number;
  soldiers: number[];
  level?: number[];
  spawnerCount?: number[];
  /** The last one counts for those after it. */
  percent?: number[];
}

export const sPataSpawnerConfig = table<FloorSpawnerRow>([
  { id: 1, count: 3, soldiers: [1001, 1002, 1003], level: [1, 1, 1], percent: [0] },
  { id: 2, count: 3, soldiers: [1001, 1002, 1003], level: [2, 2, 2], percent: [0] },
]);

/** Nobody here flies: the hero could not reach him. */
export const sXbjqSpawnerConfig = table<FloorSpawnerRow>([
  { id: 1, count: 1, soldiers: [1001, 1002], level: [1, 1], percent: [0] },
  { id: 2, count: 1, soldiers: [1001, 1002], level: [1, 1], percent: [0] },
]);

export const sXbjqConstConfig = { config: { unlockStage: 33, systemEnabled: true } };
