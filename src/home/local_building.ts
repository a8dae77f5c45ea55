import type { BuildingRow } from '../data/building_config';
import { getBuildingUpgradeEntry } from '../data/building_upgrade_config';

export class LocalBuildingRecord {
  oid = 0;
  /** 1000 × age + type. */
  cid = 0;
  /** 0 while the building is locked. */
  level = 0;
  /** Points that are produced but not collected. */
  produceCache = 0;
}

/** A building changes its look every `maxLevel / steps` levels. */
const steps = 5;

export class LocalBuilding {
  /** Seconds since the last batch of points. */
  produceDt = 0;

  constructor(
    readonly entry: BuildingRow,
    readonly record: LocalBuildingRecord,
  ) {}

  getLevel(): number {
    return this.record.level;
  }

  getMaxLevel(): number {
    return this.entry.maxLevel;
  }

  isUnlock(): boolean {
    return this.record.level > 0;
  }

  isLevelFull(): boolean {
    return this.record.level >= this.entry.maxLevel;
  }

  /** Points per second at a level, without bonuses. */
  getProduce(level = this.record.level): number {
    const { id, produceParam1 } = this.entry;
    const known = getBuildingUpgradeEntry(id, level);
    if (known) return known.produce;
    return level && produceParam1 + (level - 1) * Math.floor(produceParam1 / 10);
  }

  /** Price of the upgrade from `level` to the next level. Can be a fraction. */
  getUpgradeNeed(level = this.record.level): number {
    const { id, produceParam1, upgradeNeedParam1, upgradeNeedParam2 } = this.entry;
    const known = getBuildingUpgradeEntry(id, level);
    if (known) return known.upgradeNeed;
    const nextProduce = produceParam1 + level * Math.floor(produceParam1 / 10);
    return level && nextProduce * level ** upgradeNeedParam1 * upgradeNeedParam2;
  }

  getProduceCache(): number {
    return this.record.produceCache;
  }

  getCollectNeedSeconds(): number {
    return this.entry.produceSeconds;
  }

  getCollectPassSeconds(): number {
    return Math.min(this.produceDt, this.entry.produceSeconds);
  }

  getAttributeLevelValue(level: number): number {
    return this.entry.attributePerLevel * level;
  }

  getAttributeValue(): number {
    return this.getAttributeLevelValue(this.record.level);
  }

  /** Number of the look at a level: 0 for a locked building, then 1 to 6. */
  getLevelStep(level: number): number {
    return level < 1 ? 0 : Math.floor(level / (this.entry.maxLevel / steps)) + 1;
  }

  /** A level with the next look, at most the maximum level. */
  getNextLookLevel(): number {
    const { level } = this.record;
    return level < 1 ? 1 : Math.min(level + this.entry.maxLevel / steps, this.entry.maxLevel);
  }

  getBuildingType(): number {
    return this.entry.id % 1000;
  }

  getBuildingAge(): number {
    return Math.floor(this.entry.id / 1000);
  }
}
