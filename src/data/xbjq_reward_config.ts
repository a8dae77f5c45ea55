import { lastUpTo } from './floors';
import { table } from './table';

export interface XbjqRewardRow {
  id: number;
  /** Seconds of the home base's production. */
  buildingUpgradePoint: number;
  talentPoint: number;
}

const talentPoints: [floor: number, points: number][] = [
  [1, 5],
  [11, 10],
  [21, 15],
  [41, 20],
  [71, 25],
];

/** The reward of each floor of the hero tower. */
export const sXbjqRewardConfig = table(
  Array.from({ length: 99 }, (_, i): XbjqRewardRow => {
    const id = i + 1;
    return { id, buildingUpgradePoint: 60, talentPoint: lastUpTo(talentPoints, id) };
  }),
);
