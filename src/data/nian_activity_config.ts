import { festivalList, type QuestClaimRow } from './quest_claim_rows';
import { table } from './table';

/** The new-year event. */
const config = {
  /** Start (inclusive) and end (exclusive), in local time. */
  time: ['2023-1-16 00:00:00', '2023-1-31 23:59:59'],
  unlockStage: 10,
  /** Paid after every battle with the beast. */
  battleReward: 'pullCardPoint/100;buildingUpgradePointOverTime/1200',
  /** Length of a battle in seconds. */
  battleTime: 60,
  /** Paid once, for all five luck signs. */
  fiveFuReward: 'homeMan/104/1',
  /** Extra battles a day, each for a video. */
  adTimesDaily: 3,
  /** Minimum number of battles that the player has at the start of a day. */
  freeTimesDaily: 1,
} as const;

export const sNianConstConfig = { config, getAll: () => config };

/** Quests for the total damage in all battles. */
const list = festivalList('nian_activity', 90001, 'statNianDamage', [
  [200_000, 'card/81/1'],
  [400_000, 'cardFragment/81/30'],
  [700_000, 'cardFragment/81/30'],
  [1_000_000, 'cardFragment/81/30'],
  [1_500_000, 'cardFragment/81/30'],
  [2_000_000, 'cardFragment/81/30'],
  [2_500_000, 'cardFragment/81/30'],
  [3_000_000, 'cardFragment/81/45'],
  [4_000_000, 'cardFragment/81/45'],
]);

export const sNianActivityConfig = table<QuestClaimRow>(list.rows);
export const nianQuests = list.quests;
