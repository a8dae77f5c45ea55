/*
 * Keeps a level and the experience towards the next one in a saved record, and turns the level
 * into attributes of the player. `load` brings the record into range before `start` looks up the
 * rows of the current and next level and applies the bonuses. Both rows are cached, so they must
 * be looked up again whenever the level changes. Experience comes in through `addExp`, which
 * stores it, passes the reached level to `setLevel` and then announces the experience. A flag in
 * the same record allows one extra reward to be taken once.
 */
import { eAttributeObjectType, LocalAttribute } from '../army/local_attribute';
import { sConstConfig } from '../data/const_config';
import { sEventConfig } from '../data/event_config';
import { sVipConfig, type VipRow } from '../data/vip_config';
import { LocalReward, type LocalRewardResult } from '../economy/local_reward';
import { VIPOwner } from '../economy/owners';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { SaveTable } from '../framework/save_table';
import { storedStep } from '../framework/stored_step';
import { sGAnalytics } from '../platform/ganalytics';
import { sLocalPlayerAdEvent } from '../platform/local_player_ad_event';
import { sLocalVIPEvent } from './local_vip_event';

class LocalVIPPlayerRecord {
  oid = 0;
  level = 0;
  exp = 0;
  adVIPCollected = false;
}

/** The player's attributes that a VIP level increases, and the column of the table with each increase. */
export const privileges = [
  ['maxActionCurrency', 'moreActionCurrency'],
  ['maxTurnTableFreeTimes', 'moreTurnTableFreeTimes'],
  ['maxTurnTableAdTimes', 'moreTurnTableAdTimes'],
  ['maxBuyActionCurrencyTimes', 'moreBuyActionCurrencyTimes'],
  ['maxRandomCardTimes', 'moreRandomCardTimes'],
  ['maxOfflineHours', 'moreOfflineHours'],
  ['moreArenaChallengeAdTimes', 'moreArenaChallengeAdTimes'],
] as const;

/** The player's VIP level. He gets experience for every video that he watches to the end. */
export class LocalVIP extends VIPOwner {
  readonly attributeSlotName = 'vip';
  private readonly table = new SaveTable(this, 'vipPlayer', () => new LocalVIPPlayerRecord());
  private currentEntry?: VipRow;
  private nextEntry?: VipRow;

  /**
   * The level is settled first, because the bound for the experience comes from the row after it.
   * That bound is `next.exp - 1`: if the next level needs 100, whole experience below it ends at
   * 99. Without a next row the experience is 0, the same value that `addExp` leaves at the highest
   * level.
   */
  override load(): void {
    const record = this.table.data;
    record.level = storedStep(record.level, Object.keys(sVipConfig.config).length);
    const next = sVipConfig.getEntry(record.level + 1);
    record.exp = next ? storedStep(record.exp, next.exp - 1) : 0;
    this.table.changed();
  }

  override start(): void {
    this.findEntries();
    this.addAttribute();
    // The amount is read from the table at each event, not once at the start. Registering with
    // `this` as the target lets `stop` remove the listener.
    const watched = () => this.addExp(sConstConfig.config.vipExpFromAd);
    sGGame.on(sLocalPlayerAdEvent.rewardedVideoAdTimesChanged, watched, this);
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  getCurrentLevel(): number {
    return this.table.data.level;
  }

  getCurrentExp(): number {
    return this.table.data.exp;
  }

  getCurrentEntry(): VipRow | undefined {
    return this.currentEntry;
  }

  getNextEntry(): VipRow | undefined {
    return this.nextEntry;
  }

  /** Can increase the level several times. At the highest level, the remaining experience is lost. */
  addExp(amount: number): void {
    // At the highest level nothing is stored or announced. An amount of 0 passes this check and
    // still emits `expChanged`.
    if (!this.nextEntry || amount < 0) return;
    const record = this.table.data;
    let exp = record.exp + amount;
    let level = record.level;
    // Each row's `exp` is the cost of that one level, not a total. With 30 stored, 250 added and
    // costs of 100, 150 and 200, the 280 shrinks to 180 and then to 30, and the level rises by
    // two.
    for (let next: VipRow | undefined = this.nextEntry; next && exp >= next.exp; ) {
      exp -= next.exp;
      level = next.id;
      next = sVipConfig.getEntry(level + 1);
      if (!next) exp = 0;
    }
    record.exp = exp;
    this.table.changed();
    // The experience is stored before this call, so listeners of `levelChanged` already read the
    // new value. `expChanged` follows afterwards.
    this.setLevel(level);
    sGGame.emit(sLocalVIPEvent.expChanged, exp);
  }

  isADVIPCollected(): boolean {
    return this.table.data.adVIPCollected;
  }

  /** Returns 0 if the reward for the first video can be taken, 1 if it was already taken. */
  checkCollectADVIPReward(): number {
    return this.isADVIPCollected() ? 1 : 0;
  }

  collectADVIPReward(callback?: (code: number, result?: LocalRewardResult) => void): number {
    // If the reward was already taken, the callback gets the code without a result, and neither
    // the record nor the event is touched.
    const code = this.checkCollectADVIPReward();
    if (code) {
      callback?.(code);
      return code;
    }
    // The flag is set before the reward is given, so a further call made while the reward is
    // handed out already gets code 1.
    this.table.data.adVIPCollected = true;
    this.table.changed();
    const rewards = this.localModel.getModule(LocalReward);
    const result = rewards.takeRewardString(sConstConfig.config.adVipReward, 1, eReasonType.adVip);
    callback?.(0, result);
    sGGame.emit(sLocalVIPEvent.collectVipADReward);
    return 0;
  }

  private setLevel(level: number): void {
    const record = this.table.data;
    if (level === record.level) return;
    record.level = level;
    this.table.changed();
    // The order matters. The slot is cleared by its name, then the rows are looked up, and only
    // then can `addAttribute` read the bonuses of the new level. The event comes last, so that its
    // listeners see the new rows.
    this.removeAttribute();
    this.findEntries();
    this.addAttribute();
    sGGame.emit(sLocalVIPEvent.levelChanged, level);
    sGAnalytics.reportAnalytics(sEventConfig.config.vipLevelUp, { level: String(level) });
  }

  private findEntries(): void {
    const { level } = this.table.data;
    this.currentEntry = sVipConfig.getEntry(level);
    this.nextEntry = sVipConfig.getEntry(level + 1);
  }

  private addAttribute(): void {
    // A level without a row in the table adds no bonuses.
    if (!this.currentEntry) return;
    const attributes = this.localModel.getModule(LocalAttribute);
    for (const [attribute, column] of privileges) {
      const value = this.currentEntry[column];
      attributes.addPosValue(eAttributeObjectType.player, 0, this.attributeSlotName, attribute, 'add', value);
    }
  }

  private removeAttribute(): void {
    const attributes = this.localModel.getModule(LocalAttribute);
    attributes.clear(eAttributeObjectType.player, 0, this.attributeSlotName);
  }
}
