import { festivalList, type QuestClaimRow } from './quest_claim_rows';
import { table } from './table';

/** A season of the dungeon of time. To start a new one, change `season` and `time`. */
const config = {
  /** Start (inclusive) and end (exclusive), in local time. */
  time: ['2023-4-1 00:00:00', '2023-4-30 23:59:59'],
  unlockStage: 25,
  season: 3,
} as const;

export const sPataActivityConstConfig = { config, getAll: () => config };

/** Quests for the highest floor reached. */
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
