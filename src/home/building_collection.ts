import { LocalAttribute } from '../army/local_attribute';
import { type AgeRow, sAgeConfig } from '../data/age_config';
import { sBuildingConfig } from '../data/building_config';
import { type BuildingUpgradeRow, getBuildingUpgradeEntry } from '../data/building_upgrade_config';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { ProductionOwner } from '../economy/owners';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { storedStep } from '../framework/stored_step';
import { buildingTypes, type eBuildingType } from './building_type';
import { LocalBuilding, LocalBuildingRecord } from './local_building';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalHomeManPackage } from './local_home_man_package';

export class LocalBuildingPlayerRecord {
  oid = 0;
  age = 0;
  /** Milliseconds. Start of the double collection, 0 if it isn't running. */
  doubleCollectTimestamp = 0;
  homeManEntryID = 0;
}

/** Id of the building that is unlocked in a new game. */
const firstBuilding = 1001;
/** Hit points of the player's base if the attribute `buildingBaseMaxHP` is 0. */
const defaultBaseMaxHP = 100;
const techPoints = sCurrencyConfig.config.buildingUpgradePoint;

/** The player's age, and the buildings of the home base with their upgrades and bonuses. */
export abstract class BuildingCollection extends ProductionOwner {
  /** The last age that a player can reach. */
  readonly maxAge = Math.max(...playerAges().map((row) => row.id));
  protected readonly player = new SaveTable(this, 'buildingPlayer', () => new LocalBuildingPlayerRecord());
  /** The buildings of the current age. */
  protected current: LocalBuilding[] = [];
  private readonly records = new SaveDictionary(this, 'building', () => new LocalBuildingRecord());
  private buildings = new Map<number, LocalBuilding>();
  /** Sum of the bonuses from buildings of earlier ages, by attribute. */
  private attributeValueFromOldAge = new Map<string, number>();

  // --- start and stop ---------------------------------------------------------------------------------------

  override load(): void {
    this.buildings = new Map(
      Object.values(sBuildingConfig.config).map((row) => [
        row.id,
        new LocalBuilding(row, this.records.get(row.id) ?? this.records.create(row.id)),
      ]),
    );
    for (const { record, entry } of this.buildings.values()) {
      record.level = storedStep(record.level, entry.maxLevel);
    }
    const first = this.getBuilding(firstBuilding)!.record;
    if (!first.level) {
      first.level = 1;
      this.changed();
    }
    // A save of another version may contain an age that doesn't exist here.
    const age = storedStep(this.player.data.age, this.maxAge, 1);
    if (age !== this.player.data.age) {
      this.player.data.age = age;
      this.changed();
    }
    this.current = this.getAgeBuildings(this.getCurrentAge());
  }

  override start(): void {
    const age = this.getCurrentAge();
    for (const building of this.getUnlockedBuildings(age)) this.addBonus(building);
    const guardians = this.localModel.getModule(LocalHomeManPackage);
    for (const row of playerAges()) if (row.id <= age) guardians.addHomeMan(row.homeManID ?? 0);
    this.sumOldAges();
    this.addAgeBonus();
  }

  override stop(): void {
    this.buildings.clear();
    this.current = [];
  }

  // --- state ------------------------------------------------------------------------------------------------

  getCurrentAge(): number {
    return this.player.data.age;
  }

  isAgeFull(): boolean {
    return this.getCurrentAge() >= this.maxAge;
  }

  getBuilding(id: number): LocalBuilding | undefined {
    return this.buildings.get(id);
  }

  getAgeBuilding(age: number, type: eBuildingType): LocalBuilding | null {
    return this.getBuilding(this.getBuildingID(age, type)) ?? null;
  }

  getCurrentAgeBuilding(type: eBuildingType): LocalBuilding | null {
    return this.getAgeBuilding(this.getCurrentAge(), type);
  }

  getBuildingByType(type: eBuildingType): LocalBuilding | null {
    return this.getCurrentAgeBuilding(type);
  }

  /** All buildings of an age, in the order in which they are unlocked. */
  getAgeBuildings(age: number): LocalBuilding[] {
    return buildingTypes.flatMap((type) => this.getAgeBuilding(age, type) ?? []);
  }

  getBuildingID(age: number, type: eBuildingType): number {
    return 1000 * age + type;
  }

  getBuildingType(id: number): eBuildingType {
    return id % 1000;
  }

  getLevelEntry(building: LocalBuilding, level = building.getLevel()): BuildingUpgradeRow | undefined {
    return getBuildingUpgradeEntry(building.entry.id, level);
  }

  /** Points per second, without bonuses. */
  getTotalCollectPerSecond(): number {
    return this.current.reduce((sum, building) => sum + building.getProduce(), 0);
  }

  getBattleScore(): number {
    return this.getUnlockedBuildings(this.getCurrentAge()).reduce(
      (sum, building) =>
        sum + building.getLevel() * sAgeConfig.getEntry(building.getBuildingAge())!.levelScore,
      0,
    );
  }

  getBaseMaxHP(): number {
    const value = this.getPlayerValue('buildingBaseMaxHP');
    return value > 0 ? value : defaultBaseMaxHP;
  }

  getAttributeValueFromOldAge(building: LocalBuilding): number {
    return this.attributeValueFromOldAge.get(building.entry.attributeType) ?? 0;
  }

  // --- unlocking and upgrading ------------------------------------------------------------------------------

  /**
   * Returns 0 if the building can be unlocked, 1 if it is unlocked already, and 2 if its age isn't reached or the level
   * of the building before it is too low.
   */
  checkUnlock(id: number): number {
    const building = this.getBuilding(id)!;
    if (building.isUnlock()) return 1;
    if (building.getBuildingAge() > this.getCurrentAge()) return 2;
    const previous = this.getCurrentAgeBuilding(building.getBuildingType() - 1);
    return previous && previous.getLevel() < building.entry.unlockLevel ? 2 : 0;
  }

  unlock(id: number): { errorCode: number; rewardResult?: LocalRewardResult } {
    const errorCode = this.checkUnlock(id);
    if (errorCode) return { errorCode };
    const building = this.getBuilding(id)!;
    building.record.level = 1;
    building.produceDt = 0;
    this.addBonus(building);
    this.changed();
    const { unlockReward } = building.entry;
    const rewardResult = unlockReward
      ? this.localModel.getModule(LocalReward).takeRewardString(unlockReward)
      : undefined;
    sGGame.emit(sLocalBuildingEvent.unlock, building);
    return { errorCode, rewardResult };
  }

  /**
   * Returns 0 if the building can be upgraded, 1 if it is locked, at its maximum level or of a later age, and 2 if the
   * player has too few points.
   */
  checkUpgrade(id: number): number {
    const building = this.getBuilding(id)!;
    if (!building.isUnlock() || building.isLevelFull() || building.getBuildingAge() > this.getCurrentAge()) {
      return 1;
    }
    return this.localModel.getModule(LocalCurrency).get(techPoints) < building.getUpgradeNeed() ? 2 : 0;
  }

  upgrade(id: number): number {
    const code = this.checkUpgrade(id);
    if (code) return code;
    const building = this.getBuilding(id)!;
    const cost = building.getUpgradeNeed();
    this.setLevel(building, building.getLevel() + 1);
    this.localModel.getModule(LocalCurrency).use(techPoints, cost, eReasonType.upgradeBuilding);
    sGGame.emit(sLocalBuildingEvent.upgrade, building);
    return 0;
  }

  /** Number of upgrades until all buildings of this age and of the later ones have their maximum level. */
  getRemainingUpgrades(): number {
    return [...this.buildings.values()]
      .filter((building) => building.getBuildingAge() >= this.getCurrentAge())
      .reduce((sum, building) => sum + building.getMaxLevel() - Math.max(1, building.getLevel()), 0);
  }

  /** Only for tests. Sets all buildings of the current age to their maximum level, without payment. */
  testAllUpgrade(): void {
    for (const building of this.current) {
      this.setLevel(building, building.getMaxLevel());
      sGGame.emit(sLocalBuildingEvent.upgrade, building);
    }
  }

  // --- ages -------------------------------------------------------------------------------------------------

  /** Returns 0 if the next age can start, 1 if a building isn't at its maximum level or this is the last age. */
  checkUpgradeAge(): number {
    const hasNext = !this.isAgeFull() && !!sAgeConfig.getEntry(this.getCurrentAge() + 1);
    return hasNext && this.current.every((building) => building.isLevelFull()) ? 0 : 1;
  }

  upgradeAge(): number {
    const code = this.checkUpgradeAge();
    if (code) return code;
    this.addAgeBonus(-1);
    const age = ++this.player.data.age;
    this.current = this.getAgeBuildings(age);
    for (const building of this.current) if (!building.entry.unlockLevel) this.setLevel(building, 1);
    this.localModel.getModule(LocalHomeManPackage).addHomeMan(sAgeConfig.getEntry(age)!.homeManID ?? 0);
    this.addAgeBonus();
    this.sumOldAges();
    this.changed();
    sGGame.emit(sLocalBuildingEvent.upgradeAge, age);
    return 0;
  }

  // ----------------------------------------------------------------------------------------------------------

  protected changed(): void {
    this.player.changed();
    this.records.changed();
  }

  protected getPlayerValue(attribute: string): number {
    return this.localModel.getModule(LocalAttribute).getValue('player', 0, attribute);
  }

  private getUnlockedBuildings(lastAge: number): LocalBuilding[] {
    return [...this.buildings.values()].filter(
      (building) => building.getBuildingAge() <= lastAge && building.isUnlock(),
    );
  }

  private setLevel(building: LocalBuilding, level: number): void {
    this.addBonus(building, -1);
    building.record.level = level;
    this.addBonus(building);
    this.changed();
  }

  private addBonus(building: LocalBuilding, sign = 1): void {
    const { attributeObjectType, attributeObjectID, attributeType, attributePos } = building.entry;
    const value = sign * building.getAttributeValue();
    this.localModel
      .getModule(LocalAttribute)
      .addPosValue(attributeObjectType, attributeObjectID, 'building', attributeType, attributePos, value);
  }

  private addAgeBonus(sign = 1): void {
    const value = sign * (sAgeConfig.getEntry(this.getCurrentAge())?.baseMaxHP ?? 0);
    this.localModel
      .getModule(LocalAttribute)
      .addPosValue('player', 0, 'age', 'buildingBaseMaxHP', 'add', value);
  }

  private sumOldAges(): void {
    this.attributeValueFromOldAge.clear();
    for (const building of this.getUnlockedBuildings(this.getCurrentAge() - 1)) {
      const sum = this.getAttributeValueFromOldAge(building) + building.getAttributeValue();
      this.attributeValueFromOldAge.set(building.entry.attributeType, sum);
    }
  }
}

/** Without the rows from 100 up, which are only for battles. */
function playerAges(): AgeRow[] {
  return Object.values(sAgeConfig.config).filter((row) => row.id < 100);
}
