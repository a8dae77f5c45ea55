import type { enumTeam } from './battle_type';

/** The attributes that an arena opponent's soldier comes with. */
export interface SoldierAttributes {
  array: { key: string; value: number }[];
}

/** From this second on a wave waits for the fall of the enemy base. */
export const tailSeconds = 9999;

/** One wave that waits for its time. The lists have a value for each kind; the last one counts for those after it. */
export interface DelaySoldier {
  /** Its place in the order of queueing, from 1. */
  id: number;
  teamID: enumTeam;
  /** Battle seconds. */
  seconds: number;
  soldiers: number[];
  level: number[];
  spawnerCount: number[];
  /** Extra strength. */
  percent: number[];
  skin: number[];
  attr: (SoldierAttributes | null | undefined)[];
}
