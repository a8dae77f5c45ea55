import { isInBand } from './rank_band';
import { table } from './table';

/** The daily reward of the arena. */
export interface ArenaRewardRow {
  id: number;
  pullCardPoint: number;
  /** Seconds of the home base's production. */
  buildingUpgradePointOverTime: number;
  /** Fragments of the two heroes of the arena. */
  fragment79: number;
  fragment80: number;
  /** Chance of a piece of equipment, in percent. */
  chance: number;
}

export interface ArenaRankRewardRow extends ArenaRewardRow {
  min: number;
  max: number;
}

const inDivision = (id: number, pullCardPoint: number, seconds: number, fragment79: number) => ({
  id,
  pullCardPoint,
  buildingUpgradePointOverTime: seconds,
  fragment79,
  fragment80: 0,
  chance: 0,
});

/** By yesterday's division. The ranked division has its own table below. */
export const sArenaDivisionRewardConfig = table<ArenaRewardRow>([
  inDivision(1, 100, 600, 0),
  inDivision(2, 120, 900, 0),
  inDivision(3, 140, 1200, 5),
  inDivision(4, 160, 1500, 7),
  inDivision(5, 180, 1800, 9),
]);

/** From the worst ranks to the best: worst rank, best rank, `fragment80`. */
const rankRanges = [
  [9999, 9999, 5],
  [9998, 7000, 5],
  [6999, 6000, 5],
  [5999, 5000, 5],
  [4999, 4000, 5],
  [3999, 3000, 5],
  [2999, 2000, 7],
  [1999, 1000, 7],
  [999, 900, 7],
  [899, 800, 7],
  [799, 700, 7],
  [699, 600, 7],
  [599, 500, 7],
  [499, 400, 9],
  [399, 300, 9],
  [299, 200, 9],
  [199, 100, 9],
  [99, 51, 12],
  [50, 11, 14],
  [10, 6, 15],
  [5, 5, 16],
  [4, 4, 17],
  [3, 3, 18],
  [2, 2, 19],
  [1, 1, 20],
];

/** By yesterday's rank. */
export const sArenaRankRewardConfig = table<ArenaRankRewardRow>(
  rankRanges.map(([min, max, fragment80], i) => ({
    id: i + 1,
    min,
    max,
    pullCardPoint: 200 + 5 * i,
    buildingUpgradePointOverTime: 2100,
    fragment79: 10,
    fragment80,
    chance: Math.min(5 + i, 28),
  })),
);

/** Ranks outside the table get the reward of the worst rank. */
export const getRankReward = (rank: number): ArenaRankRewardRow =>
  Object.values(sArenaRankRewardConfig.config).find(({ min, max }) => isInBand(rank, min, max)) ??
  sArenaRankRewardConfig.config[1];
