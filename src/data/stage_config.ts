import { type Curve, valueAt } from './curve';
import { stageScores } from './stage_scores';
import { table } from './table';

/** A stage of the campaign. */
export interface StageRow {
  id: number;
  /** Id of the next stage. 0 for the last one. */
  nextID: number;
  /** A text such as "1-5", not a text key. */
  name: string;
  /** The enemy's age, and the page of the world map. */
  age: number;
  /** Hit points of the enemy's base. */
  baseMaxHP: number;
  baseCardUpgradePoint: number;
  /** Seconds of the home base's production. */
  baseBuildingUpgradePointOverTime: number;
  /** This and the next four are the amounts on the reward cards. */
  cardUpgradePoint: number;
  buildingUpgradePointOverTime: number;
  fragment: number;
  pullCardPoint: number;
  actionPoint: number;
  /** Reward for winning the stage in a battle. Sweeps don't give it. */
  firstReward: string;
  recommendBattleScore: number;
  /** Position in the campaign, from 1. `LocalStage` sets this and the next two. */
  sortID?: number;
  /** Position in the age, from 1. */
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

/** Diamonds in `firstReward`, by age. Later ages give more, because the player needs more cards. */
const diamonds = [0, 20, 20, 30, 40, 60, 80, 100];
/** `cardUpgradePoint` in `firstReward`, by age. */
const experience = [0, 0, 0, 0, 100, 150, 200, 250];
/** Additional reward of every tenth stage, from age 4 on. */
const surprise = 'randomCard/5/1';

function firstReward(id: number, age: number, position: number): string {
  if (age === 1) return tutorialRewards[id - 1];
  const rewards = [`pullCardPoint/${diamonds[age - 1]}`];
  if (experience[age - 1]) rewards.push(`cardUpgradePoint/${experience[age - 1]}`);
  if (age > 3 && position % 10 === 3) rewards.push(surprise);
  return rewards.join(';');
}

/** Recommended scores of stages 1 to 46. From then on, the score rises by 100 with each stage, up to stage 84. */
const firstScores = [
  ...[200, 400, 600, 700, 1000, 800, 900, 1000, 1400, 1200],
  ...[1300, 1400, 1500, 1600, 2000, 1800, 1900, 2000, 2150, 2500],
  ...[2350, 2500, 2600, 2800, 3200, 3000, 3200, 3400, 3500, 3900],
  ...[3700, 3800, 3900, 4000, 4400, 3600, 3660, 3720, 3780, 4000],
  ...[3900, 3960, 4020, 4080, 4400, 4200],
];

const scores: Curve = [[46, 4300], [84, 8100], ...stageScores];

const recommendedScore = (id: number): number => Math.round(valueAt(scores, id) / 100) * 100;

/** Last stage, and hit points of the enemy's base up to this stage. */
const baseMaxHPs: Curve = [
  [10, 150],
  [14, 200],
  [35, 300],
  [45, 400],
  [65, 500],
  [85, 800],
];
/** Later, the hit points rise with the player's army. A good soldier needs some seconds to destroy the base. */
const laterBaseMaxHPs: Curve = [
  [85, 800],
  [90, 10000],
  [135, 24000],
  [185, 40000],
  [235, 60000],
  [285, 75000],
  [360, 100000],
];

const baseMaxHP = (id: number): number =>
  baseMaxHPs.find(([last]) => id <= last)?.[1] ?? Math.round(valueAt(laterBaseMaxHPs, id) / 100) * 100;

const rows = stagesOfAge
  .flatMap((count, i) => Array.from({ length: count }, (_, n) => ({ age: i + 1, position: n + 1 })))
  .map(({ age, position }, i): StageRow => {
    const id = i + 1;
    return {
      id,
      nextID: id < lastStage ? id + 1 : 0,
      name: `${age - 1}-${position}`,
      age,
      baseMaxHP: baseMaxHP(id),
      baseCardUpgradePoint: age > 1 ? 50 : 0,
      baseBuildingUpgradePointOverTime: age > 1 ? 180 : 0,
      cardUpgradePoint: 15,
      buildingUpgradePointOverTime: 60,
      fragment: 5,
      pullCardPoint: 10,
      actionPoint: 1,
      firstReward: firstReward(id, age, position),
      recommendBattleScore: firstScores[i] ?? recommendedScore(id),
    };
  });

export const sStageConfig = table<StageRow>(rows);
