import type { enumTeam } from './battle_type';

/** The attributes of an arena opponent's soldier. */
export interface SoldierAttributes {
  array: { key: string; value: number }[];
}

/** Waves with this time or a later one start when the enemy base is destroyed. */
export const tailSeconds = 9999;

/**
 * A wave that hasn't started yet. The arrays have one value for each kind in `soldiers`. If `level`, `spawnerCount` or
 * `percent` is shorter, its last value is used for the remaining kinds.
 */
export interface DelaySoldier {
  /** Counts from 1 in the order in which the waves were added. */
  id: number;
  teamID: enumTeam;
  /** Battle seconds. */
  seconds: number;
  soldiers: number[];
  level: number[];
  spawnerCount: number[];
  /** Additional strength in percent. */
  percent: number[];
  skin: number[];
  attr: (SoldierAttributes | null | undefined)[];
}
