import { lastUpTo } from './floors';
import { table } from './table';

export interface PataRewardRow {
  id: number;
  /** Seconds of the home base's production. */
  buildingUpgradePoint: number;
  /** Row of `sPataPackConfig`. Undefined if the floor has no fragments. */
  packID?: number;
  /** Number of fragments. Without a pack, the number of `cardUpgradePoint`. */
  count: number;
}

const seconds: [floor: number, seconds: number][] = [
  [1, 60],
  [17, 120],
  [41, 180],
  [61, 240],
  [81, 300],
  [112, 360],
  [138, 420],
];

/** First floor of each tier. Its floors repeat: a blue pack, a purple pack, an orange pack, `cardUpgradePoint`. */
const packs: [floor: number, tier: number][] = [
  [1, 1],
  [17, 2],
  [32, 3],
  [47, 4],
  [62, 5],
  [77, 6],
  [129, 7],
];
/** Fragments in a pack: on the first four floors of a tier, on the next four, and so on. The last number repeats. */
const fragments = [3, 4, 5, 6, 7, 8];
const fragmentsOfLastTier = 10;

const stones: [floor: number, count: number][] = [
  [4, 30],
  [20, 60],
  [35, 100],
  [50, 160],
  [65, 150],
  [80, 600],
  [112, 800],
  [128, 1000],
];

/** The reward of each floor. */
export const sPataRewardConfig = table(
  Array.from({ length: 200 }, (_, i): PataRewardRow => {
    const id = i + 1;
    const row = { id, buildingUpgradePoint: lastUpTo(seconds, id) };
    const [start, tier] = packs.findLast(([from]) => from <= id)!;
    const place = (id - start) % 4;
    if (place === 3) return { ...row, count: lastUpTo(stones, id) };
    const round = Math.floor((id - start) / 4);
    const count = tier === 7 ? fragmentsOfLastTier : (fragments[round] ?? fragments.at(-1)!);
    return { ...row, packID: tier * 3 - 2 + place, count };
  }),
);
