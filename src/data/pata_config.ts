import { table } from './table';

/** A floor of a tower. */
export interface FloorRow {
  id: number;
  name: string;
  /** Row of `sAgeConfig` with the enemy's base and the scenery. */
  age: number;
  /** Hit points of the enemy's base. */
  baseMaxHP: number;
}

const floor = (id: number): FloorRow => ({
  id,
  name: `${id}`,
  age: 101,
  baseMaxHP: id > 50 ? 1000 : Math.min(500, 100 * id),
});
const floors = (count: number): FloorRow[] => Array.from({ length: count }, (_, i) => floor(i + 1));

export const sPataConfig = table<FloorRow>(floors(200));
export const sXbjqStageConfig = table<FloorRow>(floors(99));
