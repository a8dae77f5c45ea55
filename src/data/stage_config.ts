import { table } from './table';

/** A stage of the campaign. */
export interface StageRow {
  id: number;
  /** The stage after this one; 0 ends the campaign. */
  nextID: number;
  /** Shown as it stands. */
  name: string;
  /** The enemy's age, and the page of the world map. */
  age: number;
  /** Hit points of the enemy's base. */
  baseMaxHP: number;
  baseCardUpgradePoint: number;
  /** Seconds of what the home base makes. */
  baseBuildingUpgradePointOverTime: number;
  /** Amounts on the reward cards, by their kind. */
  cardUpgradePoint: number;
  buildingUpgradePointOverTime: number;
  fragment: number;
  pullCardPoint: number;
  actionPoint: number;
  /** Paid at once for a victory. */
  firstReward: string;
  recommendBattleScore: number;
  /** The three below are written by `LocalStage` into the rows of the chain: the place in it, from 1. */
  sortID?: number;
  /** The place among the stages of the same age, from 1. */
  agePosID?: number;
  hasTreasureChest?: boolean;
}

const stagesOfAge = [5, 30, 50, 50, 50, 50, 50, 75];
const lastStage = 360;

const tutorialRewards = [
  'buildingUpgradePoint/200',
  'buildingUpgradePoint/670',
  'buildingUpgradePoint/1200',
  'buildingUpgradePoint/5000',
  'pullCardPoint/100;buildingUpgradePoint/10000',
];

/** Recommended scores of the first stages; from then on each asks 100 more than the one before. */
const firstScores = [
  ...[200, 400, 600, 700, 1000, 800, 900, 1000, 1400, 1200],
  ...[1300, 1400, 1500, 1600, 2000, 1800, 1900, 2000, 2150, 2500],
  ...[2350, 2500, 2600, 2800, 3200, 3000, 3200, 3400, 3500, 3900],
  ...[3700, 3800, 3900, 4000, 4400, 3600, 3660, 3720, 3780, 4000],
  ...[3900, 3960, 4020, 4080, 4400, 4200],
];

/** Hit points of the enemy's base up to a stage; after the last one they rise evenly to those of the last stage. */
const baseMaxHPs = [
  [10, 150],
  [14, 200],
  [35, 300],
  [45, 400],
  [65, 500],
  [85, 800],
];
const lastBaseMaxHP = 5000;

function baseMaxHP(id: number): number {
  const step = baseMaxHPs.find(([last]) => id <= last);
  if (step) return step[1];
  const [from, hp] = baseMaxHPs.at(-1)!;
  return Math.round((hp + ((lastBaseMaxHP - hp) * (id - from)) / (lastStage - from)) / 10) * 10;
}

const rows = stagesOfAge
  .flatMap((count, i) => Array.from({ length: count }, (_, n) => ({ age: i + 1, name: `${i}-${n + 1}` })))
  .map(({ age, name }, i): StageRow => {
    const id = i + 1;
    return {
      id,
      nextID: id < lastStage ? id + 1 : 0,
      name,
      age,
      baseMaxHP: baseMaxHP(id),
      baseCardUpgradePoint: age > 1 ? 50 : 0,
      baseBuildingUpgradePointOverTime: age > 1 ? 180 : 0,
      cardUpgradePoint: 15,
      buildingUpgradePointOverTime: 60,
      fragment: 5,
      pullCardPoint: 10,
      actionPoint: 1,
      firstReward: tutorialRewards[i] ?? 'pullCardPoint/20',
      recommendBattleScore: firstScores[i] ?? 4400 + (id - 47) * 100,
    };
  });

export const sStageConfig = table<StageRow>(rows);
