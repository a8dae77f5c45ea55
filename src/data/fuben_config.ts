import { table } from './table';

/** A level of one of the two dungeons. */
export interface FubenRow {
  /** 1001 to 1035 and 2001 to 2035. */
  id: number;
  /** Number within the dungeon. */
  name: string;
  sortID: number;
  /** Row of `sAgeConfig` with the enemy's base and the scenery. */
  age: number;
  /** Hit points of the enemy's base. */
  baseMaxHP: number;
  /** Unused: battles take `initGold` from the age. */
  initGold: number;
  /** Campaign stage that unlocks the level. */
  condition: number;
  /** Fragments from the pack. Without a pack, seconds of the home base's production. */
  rewardCount: number;
  packID?: number;
  /** Amount of `cardUpgradePoint` in addition to the fragments, despite the field's name. */
  pullCardPoint?: number;
}

const levels = 35;

/** Hit points of the enemy's base by level, in both dungeons. */
const baseMaxHPs = [
  ...[200, 300, 400, 500, 500, 500, 800, 800, 1000, 1500, 2000],
  ...[3000, 3000, 3000, 3000, 3000, 4000, 4000, 4000, 4000, 4000, 4000],
];
const lastBaseMaxHP = 5000;

/** Fragments by level of the second dungeon, five levels on each line. */
const fragments = [
  ...[40, 45, 30, 35, 40],
  ...[45, 50, 30, 35, 40],
  ...[45, 50, 30, 35, 40],
  ...[45, 50, 30, 35, 40],
  ...[45, 50, 30, 35, 40],
  ...[45, 50, 30, 35, 40],
  ...[45, 50, 50, 50, 50],
];
/** The last level of each fragment pack. */
const packs: [last: number, id: number][] = [
  [4, 3],
  [9, 6],
  [14, 9],
  [19, 12],
  [24, 15],
  [27, 18],
  [levels, 21],
];

const rows = [1, 2].flatMap((track) =>
  Array.from({ length: levels }, (_, i): FubenRow => {
    const level = i + 1;
    const common = {
      id: 1000 * track + level,
      name: `${level}`,
      sortID: level,
      age: 200 + track,
      baseMaxHP: baseMaxHPs[i] ?? lastBaseMaxHP,
      initGold: 300,
      condition: 10 + 5 * track + 10 * i,
    };
    if (track === 1) return { ...common, rewardCount: 600 + 60 * i };
    const packID = packs.find(([last]) => level <= last)![1];
    return { ...common, rewardCount: fragments[i], packID, pullCardPoint: 500 + 20 * i };
  }),
);

export const sFubenConfig = table<FubenRow>(rows);
