/*
 * Decides whether the player can collect a free gift now, counts the collections per day and pays
 * the reward. A check runs before each payment, and the counts are saved by gift until the daily
 * reset. The gifts, their hours and their rewards come from a config table.
 */
import { sConstConfig } from '../data/const_config';
import { sDailyGiftConfig } from '../data/daily_gift_config';
import { sGTime } from '../framework/g_time';
import { SaveDictionary } from '../framework/save_table';
import { storedStep } from '../framework/stored_step';
import { DailyGifts } from '../platform/owners';
import { LocalReward, type LocalRewardResult } from './local_reward';
import { StageOwner } from './owners';

export enum eLocalBenefitsError {
  /**
   * Must stay 0, because `collectReward` treats any other value as a refusal.
   */
  ok = 0,
  timesNotEnough = 1,
  entryNotExist = 2,
  notOpeningTime = 3,
  systemNotOpen = 4,
}

export class LocalBenefitRecord {
  oid = 0;
  cid = 0;
  /** How often the gift was collected today. */
  collectCount = 0;
}

/** Free daily gifts. The table can limit a gift to certain hours. */
export class LocalBenefits extends DailyGifts {
  private readonly table = new SaveDictionary(this, 'benefit', () => new LocalBenefitRecord());

  override load(): void {
    for (const record of Object.values(this.table.data)) {
      // A gift that is no longer in the table counts as one with 0 times.
      const { times = 0 } = sDailyGiftConfig.getEntry(record.cid) ?? {};
      record.collectCount = storedStep(record.collectCount, times);
    }
  }

  override dailyClear(): void {
    for (const record of Object.values(this.table.data)) record.collectCount = 0;
    this.table.changed();
  }

  isSystemOpen(): boolean {
    const stages = this.localModel.getModule(StageOwner);
    // Without a `StageOwner` module, the system counts as closed.
    return !!stages?.isSystemIsOpened(sConstConfig.config.benefitsUnlockStage);
  }

  /**
   * Returns undefined for an unknown gift. Never negative, even if the table now allows fewer
   * times than were already used.
   */
  getRemainTimes(giftID: number): number | undefined {
    const gift = sDailyGiftConfig.getEntry(giftID);
    return gift && Math.max(0, gift.times - this.getRecord(giftID).collectCount);
  }

  /**
   * Returns the first reason that applies. A used-up gift outside its hours therefore reports
   * `timesNotEnough`.
   */
  checkCollectReward(giftID: number): eLocalBenefitsError {
    if (!this.isSystemOpen()) return eLocalBenefitsError.systemNotOpen;
    const gift = sDailyGiftConfig.getEntry(giftID);
    if (!gift) return eLocalBenefitsError.entryNotExist;
    if (!this.getRemainTimes(giftID)) return eLocalBenefitsError.timesNotEnough;
    if (!isOpenNow(gift.openingTimeSection)) return eLocalBenefitsError.notOpeningTime;
    return eLocalBenefitsError.ok;
  }

  collectReward(giftID: number): { err: eLocalBenefitsError; data?: LocalRewardResult } {
    const err = this.checkCollectReward(giftID);
    if (err) return { err };
    this.getRecord(giftID).collectCount++;
    this.table.changed();
    // The entry exists, because the check above has already found it.
    const { reward } = sDailyGiftConfig.getEntry(giftID)!;
    return { err, data: this.localModel.getModule(LocalReward).takeRewardString(reward) };
  }

  private getRecord(giftID: number): LocalBenefitRecord {
    return this.table.get(giftID) ?? this.table.create(giftID);
  }
}

/**
 * Reads hours such as "11:00-13:00", with the end excluded. Both times belong to the current day,
 * so the start must be the earlier one. A gift without hours is open all day.
 */
function isOpenNow(section: string | undefined): boolean {
  if (!section) return true;
  const now = sGTime.timestamp();
  const [start, end] = section.split('-').map((time) => {
    const [hours, minutes] = time.split(':').map(Number);
    const date = new Date(sGTime.midnight(now));
    date.setHours(hours, minutes);
    return date.getTime();
  });
  return start <= now && now < end;
}
