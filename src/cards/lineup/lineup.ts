import type { LocalSoldier } from '../../army/local_soldier';

/** The most places that any line-up has. */
export const maxLineupSlots = 15;

/** What the shared views ask a model that keeps a line-up: soldiers in the order in which they enter the battle. */
export interface Lineup {
  /** A copy. */
  getSoldierArray(): number[];
  confirmSoldierArray(soldiers: number[]): void;
  getSlotCount(): number;
  /** What the slots show as the level of a soldier; his own when left out. */
  getLevel?(soldier: LocalSoldier): number;
  /** Key of the text that tells how to get more places. */
  moreSlotsTip?: string;
}
