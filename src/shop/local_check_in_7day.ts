/*
 * Binds the shared logic of `CheckInDays` to one config table, one reason type and a saved record
 * of its own. `checkIn` leaves the reward to `takeToday` and emits an event only if that succeeds.
 */
import { sCheckIn7DayConfig } from '../data/check_in_7_day_config';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { SaveTable } from '../framework/save_table';
import { CheckInDays, CheckInRecord, type CheckInResult } from './check_in_days';
import { sLocalCheckIn7DayEvent } from './local_check_in_event';

export { sLocalCheckIn7DayEvent } from './local_check_in_event';

export enum eLocalCheckIn7DayError {
  ok = 0,
  illegalDay = 1,
}

export class LocalPlayerCheckIn7DayRecord extends CheckInRecord {}

/** The check-in of earlier versions. No screen shows it any more. */
export class LocalCheckIn7Day extends CheckInDays {
  protected readonly rows = sCheckIn7DayConfig;
  protected readonly reason = eReasonType.checkIn7Days;
  protected readonly player = new SaveTable(
    this,
    'playerCheckIn7Day',
    () => new LocalPlayerCheckIn7DayRecord(),
  );

  checkEnd(): boolean {
    // If the rows are days 1 to 7 and day 7 is taken, this looks up 8, finds no row and returns
    // true.
    return !this.rows.getEntry(this.getDayForChecked() + 1);
  }

  checkIn(): CheckInResult {
    const result = this.takeToday();
    if (!result.errorCode) sGGame.emit(sLocalCheckIn7DayEvent.checkIn, this.getDayForChecked());
    return result;
  }
}
