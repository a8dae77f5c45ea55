import type { LocalSoldier } from '../../army/local_soldier';
import { sCardConfig } from '../../data/card_config';
import { sSoldierConfig } from '../../data/soldier_config';

/** The largest number of slots that a line-up can have. */
export const maxLineupSlots = 15;

/** Gives the shared views access to a line-up: soldiers in the order in which they enter the battle. */
export interface Lineup {
  /** Returns a copy of the soldiers' ids. */
  getSoldierArray(): number[];
  confirmSoldierArray(soldiers: number[]): void;
  getSlotCount(): number;
  /** The level that the slots show. Without this method, they show the soldier's own level. */
  getLevel?(soldier: LocalSoldier): number;
  /** Text key of the message that says how to get more slots. */
  moreSlotsTip?: string;
  /** Text key of the message when the player wants to fight with an empty line-up. */
  emptyTip?: string;
}

/**
 * Removes entries that can't be valid from a stored line-up: duplicates, soldiers without a card, and too many
 * soldiers.
 */
export function readLineup(stored: number[]): number[] {
  const hasCard = (id: number) => sCardConfig.getEntry(sSoldierConfig.getEntry(id)?.cardID ?? 0);
  return [...new Set(stored)].filter(hasCard).slice(0, maxLineupSlots);
}
