import { sCheckinBeginnerConfig } from '../data/checkin_beginner_config';
import { sEventConfig } from '../data/event_config';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { sGAnalytics } from '../platform/ganalytics';
import { PlayDays } from '../platform/owners';
import { CheckInDays, CheckInRecord, type CheckInResult } from './check_in_days';
import { sLocalCheckinBeginnerEventType } from './local_check_in_event';

export { sLocalCheckinBeginnerEventType } from './local_check_in_event';

export enum eLocalCheckinError {
  ok = 0,
  illegalDay = 1,
  alreadyDouble = 2,
}

export class LocalPlayerCheckinBeginnerRecord extends CheckInRecord {}

/** A day has a record only after its reward was given twice. */
export class LocalCheckinBeginnerRecord {
  cid = 0;
  doubleRewarded = false;
}

/** The check-in for new players: seven days with a reward for each. A video doubles a reward, at once or later. */
export class LocalCheckinBeginner extends CheckInDays {
  protected readonly rows = sCheckinBeginnerConfig;
  protected readonly reason = eReasonType.checkInBeginner;
  protected readonly player = new SaveTable(
    this,
    'playerCheckinBeginner',
    () => new LocalPlayerCheckinBeginnerRecord(),
  );
  private readonly days = new SaveDictionary(this, 'checkinBeginner', () => new LocalCheckinBeginnerRecord());

  checkPatchDoubleReward(day: number): eLocalCheckinError {
    if (!this.rows.getEntry(day) || !this.isChecked(day)) return eLocalCheckinError.illegalDay;
    return this.isDoubled(day) ? eLocalCheckinError.alreadyDouble : eLocalCheckinError.ok;
  }

  /** True when all rewards were taken and doubled. */
  checkEnd(): boolean {
    const last = this.getDayForChecked();
    if (this.rows.getEntry(last + 1)) return false;
    return Array.from({ length: last }, (_, i) => i + 1).every((day) => this.isDoubled(day));
  }

  getDayRecord(day: number): LocalCheckinBeginnerRecord | undefined {
    return this.days.get(day);
  }

  allocDayRecord(day: number): LocalCheckinBeginnerRecord {
    return this.getDayRecord(day) ?? this.days.create(day);
  }

  /** `double` is true if the player has watched a video for it. */
  checkIn(double: boolean): CheckInResult {
    const result = this.takeToday(double ? 2 : 1);
    if (result.errorCode) return result;
    const day = this.getDayForChecked();
    if (double) this.markDoubled(day);
    this.report();
    sGGame.emit(sLocalCheckinBeginnerEventType.checkin, day);
    return result;
  }

  /** Gives the reward of a day a second time. Call this after the video. */
  patchDoubleReward(day: number): CheckInResult {
    const errorCode = this.checkPatchDoubleReward(day);
    if (errorCode) return { errorCode };
    const rewardResult = this.pay(day, 1);
    this.markDoubled(day);
    this.report();
    return { errorCode, rewardResult };
  }

  private isDoubled(day: number): boolean {
    return !!this.getDayRecord(day)?.doubleRewarded;
  }

  private markDoubled(day: number): void {
    this.allocDayRecord(day).doubleRewarded = true;
    this.days.changed();
  }

  private report(): void {
    sGAnalytics.reportAnalytics(sEventConfig.config.checkinBeginner, {
      days: this.localModel.getModule(PlayDays).getPlayDayCountForReport(),
    });
  }
}
