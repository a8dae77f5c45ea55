/*
 * Turns passing time into upgrade points. `update` lets each current building gather time until a
 * batch is due, the batch waits in the record's `produceCache`, and `collect` pays it out and
 * empties the cache. While double collection runs, batches count twice and are collected in the
 * same update. Offline earnings skip the cache and go straight to the currency. Methods that alter
 * the cache call `changed` before they emit their event, so listeners see the new state.
 */
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { holdToPast } from '../framework/stored_moments';
import { sLocalInfoEvent } from '../platform/local_info_event';
import { BuildingCollection } from './building_collection';
import type { LocalBuilding } from './local_building';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalHomeManPackage } from './local_home_man_package';

export { eBuildingType } from './building_type';
export { LocalBuilding, LocalBuildingRecord } from './local_building';
export { sLocalBuildingEvent } from './local_building_event';

const techPoints = sCurrencyConfig.config.buildingUpgradePoint;

/** The points that the buildings produce: batches, double collection and offline earnings. */
export class LocalBuildingPackage extends BuildingCollection {
  static override readonly registerAfter = [LocalHomeManPackage];

  override load(): void {
    super.load();
    // The remaining time is calculated from this moment, so one that lies in the future would give
    // more than the full time.
    holdToPast(this.player, 'doubleCollectTimestamp');
  }

  override start(): void {
    super.start();
    sGGame.on(sLocalInfoEvent.offlineStateChanged, this.collectOffline, this);
  }

  override update(dt: number): void {
    // Read once before the loop, so that all buildings of one update are treated alike.
    const doubled = this.hasDoubleCollect();
    for (const building of this.current) this.produce(building, dt, doubled);
  }

  override stop(): void {
    super.stop();
    sGGame.targetOff(this);
  }

  // --- collecting -------------------------------------------------------------------------------------------

  /** Returns 0 if there are points to collect, 1 if the building is locked, and 2 if there are no points. */
  checkCollect(building: LocalBuilding): number {
    if (!building.isUnlock()) return 1;
    return building.getProduceCache() > 0 ? 0 : 2;
  }

  /**
   * Adds the code 3 for an id without a building.
   */
  checkCollectWithID(id: number): number {
    const building = this.getBuilding(id);
    return building ? this.checkCollect(building) : 3;
  }

  collect(building: LocalBuilding): number {
    const code = this.checkCollect(building);
    if (code) return code;
    const amount = building.getProduceCache();
    this.pay(amount, eReasonType.collectInBuilding);
    // The amount was read before this reset. The event carries it, because listeners find the
    // cache already empty.
    building.record.produceCache = 0;
    this.changed();
    sGGame.emit(sLocalBuildingEvent.collected, building, amount);
    return 0;
  }

  /** Collects all points first, because the player can't reach the buildings of past ages. */
  override upgradeAge(): number {
    // Collects only if the check returns 0, so a refused upgrade leaves the points in the
    // buildings. Locked and empty buildings just return their code.
    if (!this.checkUpgradeAge()) for (const building of this.current) this.collect(building);
    return super.upgradeAge();
  }

  private produce(building: LocalBuilding, dt: number, doubled: boolean): void {
    // Time also counts in a locked building, since the lock is tested only when a batch is due.
    building.produceDt += dt;
    const { produceSeconds } = building.entry;
    if (building.isUnlock() && building.produceDt >= produceSeconds) {
      const base = Math.floor(building.getProduce() * produceSeconds);
      const percent = this.getPlayerValue('techPointExtRewardPercent');
      // The percentage includes the base, so 100 means no bonus. With 7 points per second, 3
      // seconds and 150 percent, 21 becomes 31.5, rounded down to 31, and 62 when doubled.
      const amount = Math.floor((base * percent) / 100) * (doubled ? 2 : 1);
      building.record.produceCache += amount;
      // One update gives at most one batch. Time beyond `produceSeconds` is dropped, even after a
      // long `dt`.
      building.produceDt = 0;
      this.changed();
      sGGame.emit(sLocalBuildingEvent.cached, building, amount, doubled);
    }
    // Stands outside the condition above, so points cached before double collection began are
    // collected too. With an empty cache, `collect` changes nothing.
    if (doubled) this.collect(building);
  }

  private pay(amount: number, reason: eReasonType): LocalRewardResult {
    const list = new RewardList();
    list.add(eRewardType.buildingUpgradePoint, amount);
    return this.localModel.getModule(LocalReward).takeRewardList(list, 1, reason);
  }

  // --- double collection ------------------------------------------------------------------------------------

  /** Starts double collection for its full time, even if it is still running. */
  setDoubleCollectByAD(): void {
    // Stores the start, not the end. A new start therefore replaces the remaining time instead of
    // adding to it.
    this.player.data.doubleCollectTimestamp = sGTime.timestamp();
    this.changed();
  }

  /** Milliseconds. 0 if double collection isn't running. */
  getDoubleCollectRemainTime(): number {
    const since = this.player.data.doubleCollectTimestamp;
    if (!since) return 0;
    // The configured time is in seconds, the timestamps in milliseconds. With 60 seconds, 45
    // seconds after the start, 60000 - 45000 leaves 15000.
    const remaining = sConstConfig.config.doubleCollectSecondsByAd * 1000 - (sGTime.timestamp() - since);
    if (remaining > 0) return remaining;
    // This getter also writes: the first call after the end resets the moment to 0, so later calls
    // return early and don't report a change again.
    this.player.data.doubleCollectTimestamp = 0;
    this.changed();
    return 0;
  }

  hasDoubleCollect(): boolean {
    return this.getDoubleCollectRemainTime() > 0;
  }

  // --- offline earnings -------------------------------------------------------------------------------------

  getMaxOfflineHours(): number {
    return this.getPlayerValue('maxOfflineHours');
  }

  getMaxOfflineSeconds(): number {
    return 3600 * this.getMaxOfflineHours();
  }

  private collectOffline(duration: number): void {
    // In the first age there is neither a payment nor an event.
    if (this.getCurrentAge() === 1) return;
    // `duration` is in seconds. With a maximum of 2 hours, an absence of 10000 seconds counts as
    // 7200.
    const seconds = Math.min(duration, this.getMaxOfflineSeconds());
    const { offlineCollectPercent } = sConstConfig.config;
    // Despite its name, `offlineCollectPercent` is used as a factor and not divided by 100. At 10
    // points per second, 7200 seconds and 0.5, the amount is 36000.
    const amount = Math.floor(this.getTotalCollectPerSecond() * seconds * offlineCollectPercent);
    this.localModel.getModule(LocalCurrency).add(techPoints, amount, eReasonType.collectOfflineUpgradePoint);
    sGGame.emit(sLocalBuildingEvent.collectOffline, amount, seconds);
  }

  checkCollectOfflineUpgradePointByAD(amount: number): number {
    return amount > 0 ? 0 : 1;
  }

  /** Pays the offline earnings again, doubled during double collection. */
  collectOfflineUpgradePointByAD(amount: number): number {
    const code = this.checkCollectOfflineUpgradePointByAD(amount);
    if (code) return code;
    // What counts is whether double collection runs now, not whether it ran while the points were
    // earned.
    const total = this.hasDoubleCollect() ? amount * 2 : amount;
    const result = this.pay(total, eReasonType.collectOfflineUpgradePointWithAD);
    this.changed();
    sGGame.emit(sLocalBuildingEvent.collectOfflineByAD, result);
    return 0;
  }
}
