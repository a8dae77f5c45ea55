import { lastUpTo } from './floors';
import { table } from './table';

export interface XbjqRewardRow {
  id: number;
  /** Seconds of production. */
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

/** What each floor of the hero's tower gives. */
export const sXbjqRewardConfig = table(
  Array.from({ length: 99 }, (_, i): XbjqRewardRow => {
    const id = i + 1;
    return { id, buildingUpgradePoint: 60, talentPoint: lastUpTo(talentPoints, id) };
  }),
);
