/*
 * Rolls a quality for each of three fixed buffs and writes the value of a chosen one into a single
 * attribute slot. A pick uses the qualities of the latest roll, or 3 for each buff before the
 * first. Clearing writes 0 for all three buffs, picked or not.
 */
import type { LocalAttribute } from '../army/local_attribute';
import { type BattleStartBuffRow, sBattleStartBuffConfig } from '../data/battle_start_buff_config';
import { battleChance } from './battle_chance';

export interface BattleBuff {
  entry: BattleStartBuffRow;
  /** 3, 4 or 5. */
  quality: number;
}

const offered = [1, 2, 3];
const slot = 'battleStartBuff';

/** The bonuses that the player can choose from before the last waves. */
export class BattleStartBuffs {
  /** Ids of the table's rows. */
  readonly offer = offered;
  qualities: number[] = [3, 3, 3];
  /** True after the player's choice in this battle. */
  selected = false;
  picked: BattleBuff[] = [];

  constructor(private readonly getAttributes: () => LocalAttribute) {}

  roll(): void {
    this.selected = false;
    this.qualities = offered.map(() => {
      const roll = battleChance() * 100;
      // Gives 3 below 70, 4 from 70 and 5 from 90, so a chance of 0.85 becomes 85 and quality 4.
      return roll < 70 ? 3 : roll < 90 ? 4 : 5;
    });
  }

  pick(index: number): void {
    this.selected = true;
    const entry = sBattleStartBuffConfig.getEntry(offered[index])!;
    const quality = this.qualities[index];
    this.picked.push({ entry, quality });
    // Quality 3 reads the first value and quality 5 the third.
    this.set(entry, entry.attributeValues[quality - 3]);
  }

  clear(): void {
    for (const id of offered) this.set(sBattleStartBuffConfig.getEntry(id)!, 0);
    this.picked = [];
  }

  private set({ attributeType, attributePos }: BattleStartBuffRow, value: number): void {
    this.getAttributes().attributeSystem.getSlot(slot).setPosValue(attributeType, attributePos, value);
  }
}
