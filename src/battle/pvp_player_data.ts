import type { SoldierAttributes } from './delay_soldier';

/** An opponent in the arena: his soldiers, and for each of them what makes him strong. */
export interface PVPPlayerData {
  name: string;
  /** A guardian. */
  head: number;
  id: number[];
  level: number[];
  skin?: number[];
  attr?: (SoldierAttributes | null)[];
}
