import { table } from './table';

/** Production and upgrade cost of a building at one level. Replaces the formula. */
export interface BuildingUpgradeRow {
  id: number;
  buildingID: number;
  level: number;
  /** Points per second. */
  produce: number;
  /** Price of the next level, in points. */
  upgradeNeed: number;
}

/** The buildings of the first age have fixed prices, because the rewards of the tutorial just cover them. */
const levels: Record<number, [produce: number, upgradeNeed: number][]> = {
  1001: [
    [10, 10],
    [11, 31],
    [12, 62],
    [13, 104],
    [14, 0],
  ],
  1002: [
    [30, 33],
    [33, 104],
    [36, 210],
    [39, 352],
    [42, 0],
  ],
  1003: [
    [90, 200],
    [99, 1000],
    [108, 5000],
    [117, 10000],
    [126, 0],
  ],
};

const rows = Object.entries(levels)
  .flatMap(([buildingID, list]) =>
    list.map(([produce, upgradeNeed], i) => ({
      buildingID: Number(buildingID),
      level: i + 1,
      produce,
      upgradeNeed,
    })),
  )
  .map((row, i) => ({ id: i + 1, ...row }));

export const sBuildingUpgradeConfig = table<BuildingUpgradeRow>(rows);

const byLevel = new Map(rows.map((row) => [`${row.buildingID}/${row.level}`, row]));

export function getBuildingUpgradeEntry(buildingID: number, level: number): BuildingUpgradeRow | undefined {
  return byLevel.get(`${buildingID}/${level}`);
}
