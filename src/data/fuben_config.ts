import { table } from './table';

/** A level of one of the two dungeon tracks. */
export interface FubenRow {
  /** 1001 to 1035 and 2001 to 2035. */
  id: number;
  /** Its number within the track. */
  name: string;
  sortID: number;
  /** The enemy's, and that of the land. */
  age: number;
  /** Hit points of the enemy's base. */
  baseMaxHP: number;
  /** A battle takes its gold from the age. */
  initGold: number;
  /** The stage of the campaign that opens it. */
  condition: number;
  /** Seconds of what the home base makes, or fragments from the pack. */
  rewardCount: number;
  packID?: number;
  /** Card upgrade points beside the fragments. */
  pullCardPoint?: number;
}

const levels = 35;

/** Hit points up to a level of either track. */
const baseMaxHPs = [
  ...[200, 300, 400, 500, 500, 500, 800, 800, 1000, 1500, 2000],
  ...[3000, 3000, 3000, 3000, 3000, 4000, 4000, 4000, 4000, 4000, 4000],
];
const lastBaseMaxHP = 5000;

/** Fragments of the second track, five levels a line. */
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
