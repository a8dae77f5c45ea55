import type { LocalSoldier } from '../army/local_soldier';
import type { OwnedCard } from '../army/owners';
import type { CardRow } from '../data/card_config';
import { sCardUpgradeConfig } from '../data/card_upgrade_config';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import type { GLocalModel } from '../framework/g_local_model';
import { LocalBuildingPackage } from '../home/local_building_package';

export class LocalCardRecord {
  oid = 0;
  cid = 0;
  /** 0 when the player doesn't own the card. */
  level = 0;
  fragment = 0;
  /** All fragments that the player has ever got, except those that `mergeCard` used. */
  fragmentTotal = 0;
  unlocked = false;
  equiped = false;
}

/** The skill types that have a slot. Totems have none: they always work. */
export const equipSkillTypes = ['tech', 'summon', 'disaster'];

/** A card: its row in the table, and the player's progress. */
export class LocalCard implements OwnedCard {
  /** True if it is the card of a soldier. `LocalSoldierPackage` sets it. */
  isSoldierCard = false;
  soldier?: LocalSoldier;

  constructor(
    private readonly localModel: GLocalModel,
    readonly entry: CardRow,
    readonly record: LocalCardRecord,
  ) {}

  get icon(): string {
    return this.soldier?.icon ?? this.entry.icon;
  }

  get bigIcon(): string {
    return this.soldier?.bigIcon ?? this.entry.bigIcon;
  }

  // --- level ------------------------------------------------------------------------------------------------

  getLevel(): number {
    return this.record.level;
  }

  getMaxLevel(): number {
    return this.entry.upgradeFragements.length + 1;
  }

  isActive(): boolean {
    return this.record.level > 0;
  }

  isLevelFull(): boolean {
    return this.isLevelFullWithLevel(this.record.level);
  }

  isLevelFullWithLevel(level: number): boolean {
    return level >= this.getMaxLevel();
  }

  /** Number of fragments for the next level. 0 when the card can't be upgraded. */
  getUpgradeNeed(): number {
    return this.hasNextLevel() ? this.entry.upgradeFragements[this.record.level - 1] : 0;
  }

  /** Price of the next level in `cardUpgradePoint`. 0 when the card can't be upgraded. */
  getPointNeed(): number {
    return this.hasNextLevel() ? (sCardUpgradeConfig.getEntry(this.record.level)?.price ?? 0) : 0;
  }

  isFragmentReadyUpgrade(): boolean {
    return this.hasNextLevel() && this.record.fragment >= this.getUpgradeNeed();
  }

  isReadyUpgrade(): boolean {
    const points = this.localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.cardUpgradePoint);
    return this.isFragmentReadyUpgrade() && this.getPointNeed() <= points;
  }

  private hasNextLevel(): boolean {
    return this.isActive() && !this.isLevelFull();
  }

  // --- fragments --------------------------------------------------------------------------------------------

  getFragment(): number {
    return this.record.fragment;
  }

  /** Number of fragments that `mergeCard` needs. */
  getMergeNeed(): number {
    return this.entry.mergeCount || 1000;
  }

  /** Number of fragments for all upgrades together. */
  get totalUpgradeFragmentNeed(): number {
    return this.entry.upgradeFragements.reduce((sum, need) => sum + need, 0);
  }

  fragmentIsFull(): boolean {
    return this.record.fragmentTotal >= this.totalUpgradeFragmentNeed;
  }

  // --- availability ----------------------------------------------------------------------------------------

  /** True when the player has reached the card's age, even if he doesn't own the card. */
  isUnlock(): boolean {
    return this.localModel.getModule(LocalBuildingPackage).getCurrentAge() >= this.entry.unlockAge;
  }

  canRandomCard(): boolean {
    const isWanted = this.record.fragmentTotal <= this.totalUpgradeFragmentNeed;
    return (this.isUnlock() || this.isActive()) && isWanted && this.entry.pullWeight > 0;
  }

  /** True when a pull may give the card and the player still needs fragments of it. */
  isNeeded(): boolean {
    return this.canRandomCard() && !this.fragmentIsFull();
  }

  canEquip(): boolean {
    return this.isSoldierCard || equipSkillTypes.includes(this.entry.type);
  }

  isEquiped(): boolean {
    return this.canEquip() && this.record.equiped;
  }

  // --- values -----------------------------------------------------------------------------------------------

  getLevelAttributeValue1(level: number): number {
    return valueAt(this.entry.attributeValues1, level);
  }

  getAttributeValue1(): number {
    return this.getLevelAttributeValue1(this.record.level);
  }

  getNextAttributeValue1(): number {
    return this.getLevelAttributeValue1(this.record.level + 1);
  }

  getLevelAttributeValue2(level: number): number {
    return valueAt(this.entry.attributeValues2 ?? [0], level);
  }

  getAttributeValue2(): number {
    return this.getLevelAttributeValue2(this.record.level);
  }

  getNextAttributeValue2(): number {
    return this.getLevelAttributeValue2(this.record.level + 1);
  }
}

/** Stars in the dungeon of time can make the level higher than the array is long. Then the last value is used. */
function valueAt(values: number[], level: number): number {
  return values[Math.min(Math.max(level, 1), values.length) - 1];
}
