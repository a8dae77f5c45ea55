/*
 * Builds the table of opponents by rank. Each row names a team and writes its levels as runs,
 * which `readLevels` expands to one number per soldier. Rows of the same team share one `soldiers`
 * array, while each has its own `level` array.
 */
import { readLevels } from './level_runs';
import type { PvpEnemyRow } from './pvp_enemy_score_config';
import { table } from './table';

/**
 * Both ends belong to the range, so rank 6500 falls in the row with `rankMin` 6999 and `rankMax`
 * 6000. A level text must add up to the 17 soldiers of its team: '6*8 5*5 4 5*3' gives 8 + 5 + 1 +
 * 3.
 */
export interface PvpEnemyRankRow extends PvpEnemyRow {
  /** Lowest rank of the range (the larger number). */
  rankMin: number;
  /**
   * Highest rank of the range (the smaller number).
   */
  rankMax: number;
}

// biome-ignore format: one line for each team
const teams = {
  A: [2004, 5005, 6001, 6002, 6003, 6004, 6005, 6006, 7001, 7002, 7003, 7004, 7005, 7006, 100001, 100002, 100003],
  B: [5005, 6006, 7001, 7002, 7003, 7004, 7005, 7006, 8001, 8002, 8003, 8004, 8005, 8006, 100001, 100002, 100003],
};

/** `rankMin`, `rankMax`, the team, its levels. */
const rows: [number, number, keyof typeof teams, string][] = [
  [9999, 9999, 'A', '6*8 1*9'],
  [9990, 7000, 'A', '6*8 2*3 1*6'],
  [6999, 6000, 'A', '6*8 2*6 1*3'],
  [5999, 5000, 'A', '6*8 3*6 2*3'],
  [4999, 4000, 'A', '6*8 4*6 3*3'],
  [3999, 3000, 'A', '6*8 5*3 4*3 3*3'],
  [2999, 2000, 'A', '6*8 5*6 4*3'],
  [1999, 1000, 'A', '6*8 5*9'],
  [999, 900, 'B', '6*3 4*5 1*6 5*3'],
  [899, 800, 'B', '6*3 5*5 1*6 5*3'],
  [799, 700, 'B', '6*8 1*6 5*3'],
  [699, 600, 'B', '6*8 2*2 1*4 5*3'],
  [599, 500, 'B', '6*8 2*4 1*2 5*3'],
  [499, 400, 'B', '6*8 2*6 5*3'],
  [399, 300, 'B', '6*8 3*3 2*3 5*3'],
  [299, 200, 'B', '6*8 3*6 5*3'],
  [199, 100, 'B', '6*8 4*3 3*3 5*3'],
  [99, 90, 'B', '6*8 4*6 5*3'],
  [89, 80, 'B', '6*8 5*2 4*4 5*3'],
  [79, 70, 'B', '6*8 5*4 4*2 5*3'],
  [69, 60, 'B', '6*8 5*5 4 5*3'],
  [59, 51, 'B', '6*8 5*9'],
];

/** The built-in opponents at ranks 51 to 9999. */
export const sPvpEnemyRankConfig = table<PvpEnemyRankRow>(
  rows.map(([rankMin, rankMax, team, levels], i) => ({
    id: i + 1,
    rankMin,
    rankMax,
    count: 15,
    soldiers: teams[team],
    level: readLevels(levels),
  })),
);
