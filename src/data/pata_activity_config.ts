import { festivalList, type QuestClaimRow } from './quest_claim_rows';
import { table } from './table';

/** A season of the tower of time. A new one begins with a new number and new dates. */
const config = {
  /** Local time; the end does not belong to it. */
  time: ['2023-4-1 00:00:00', '2023-4-30 23:59:59'],
  unlockStage: 25,
  season: 3,
} as const;

export const sPataActivityConstConfig = { config, getAll: () => config };

/** By the floor that is reached. */
const list = festivalList('pata_activity', 80001, 'statTopPataActivity', [
  [20, 'homeMan/101/1'],
  [40, 'pullCardPoint/300'],
  [60, 'pullCardPoint/400'],
  [80, 'pullCardPoint/500'],
  [100, 'card/82/1'],
  [110, 'cardFragment/82/60'],
  [120, 'cardFragment/82/60'],
  [130, 'cardFragment/82/60'],
  [140, 'cardFragment/82/60'],
  [160, 'cardFragment/82/60'],
  [180, 'cardFragment/82/60'],
  [200, 'cardFragment/82/90'],
]);

export const sPataActivityConfig = table<QuestClaimRow>(list.rows);
export const pataQuests = list.quests;
