import type { LocalSoldier } from '../../army/local_soldier';
import { sCardConfig } from '../../data/card_config';
import { sSoldierConfig } from '../../data/soldier_config';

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
  /** Key of the text for who wants to fight without anybody. */
  emptyTip?: string;
}

/** A line-up as a save holds it, without whatever could not have been chosen. */
export function readLineup(stored: number[]): number[] {
  const hasCard = (id: number) => sCardConfig.getEntry(sSoldierConfig.getEntry(id)?.cardID ?? 0);
  return [...new Set(stored)].filter(hasCard).slice(0, maxLineupSlots);
}
