/*
 * Adds a restart to the shared logic of `CheckInDays`. The restart happens inside `getCurrentDay`,
 * so asking for the day can change the saved record.
 */
import { sCheckInDailyConfig } from '../data/check_in_daily_config';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { SaveTable } from '../framework/save_table';
import { sClientConfig } from '../platform/client_config';
import { CheckInDays, CheckInRecord, type CheckInResult } from './check_in_days';
import { sLocalCheckInDailyEvent } from './local_check_in_event';

export { sLocalCheckInDailyEvent } from './local_check_in_event';

export class LocalPlayerCheckInDailyRecord extends CheckInRecord {}

/** A check-in that repeats every week, and starts again after a missed day. `checkInDailyEnabled` turns it on. */
export class LocalCheckInDaily extends CheckInDays {
  protected readonly rows = sCheckInDailyConfig;
  protected readonly reason = eReasonType.checkInDaily;
  protected readonly player = new SaveTable(
    this,
    'playerCheckInDaily',
    () => new LocalPlayerCheckInDailyRecord(),
  );

  /**
   * Called for its side effect: a missed day or a finished week is reset here, and the returned
   * day is dropped.
   */
  override dailyClear(): void {
    this.getCurrentDay();
  }

  /** Also starts the week again if it is over or a day was missed. */
  override getCurrentDay(): number {
    const days = this.getDaysSinceLast();
    const day = this.getDayForChecked() + days;
    // With day 3 taken, 0 days since then gives 3, 1 day gives 4, and 2 days start again at 1.
    // After the last row, the next day has no entry, which also starts again.
    if (days <= 1 && (days < 1 || this.rows.getEntry(day))) return day;
    this.player.data.dayForChecked = 0;
    // Yesterday counts as one day ago, so the next call gets 0 + 1 = 1 and doesn't reset again.
    this.player.data.lastCheckInTime = sGTime.yesterdayMidnight().getTime();
    this.player.changed();
    return 1;
  }

  override checkTodayChecked(): number {
    return sClientConfig.config.checkInDailyEnabled ? super.checkTodayChecked() : 1;
  }

  checkIn(): CheckInResult {
    const result = this.takeToday();
    if (!result.errorCode) sGGame.emit(sLocalCheckInDailyEvent.checkIn);
    return result;
  }
}
