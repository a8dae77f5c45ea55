import type { Table } from '../data/table';
import { LocalReward, type LocalRewardResult } from '../economy/local_reward';
import type { eReasonType } from '../economy/reason_type';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import type { SaveTable } from '../framework/save_table';
import { holdToPast } from '../framework/stored_moments';
import { storedStep } from '../framework/stored_step';

/** The saved fields that all check-ins have. */
export class CheckInRecord {
  oid = 0;
  lastCheckInTime = 0;
  /** Number of the last day that was checked in, from 1. 0 before the first check-in. */
  dayForChecked = 0;
}

export interface CheckInResult {
  /** 0 on success. */
  errorCode: number;
  rewardResult?: LocalRewardResult;
}

/**
 * A series of days with a reward for each. The player can check in once each calendar day. By default, he loses
 * nothing when he misses a day.
 */
export abstract class CheckInDays extends LocalModule {
  protected abstract readonly player: SaveTable<CheckInRecord>;
  protected abstract readonly rows: Table<{ id: number; reward: string }>;
  protected abstract readonly reason: eReasonType;

  override load(): void {
    const record = this.player.data;
    holdToPast(this.player, 'lastCheckInTime');
    record.dayForChecked = storedStep(record.dayForChecked, Object.keys(this.rows.config).length);
  }

  getDayForChecked(): number {
    return this.player.data.dayForChecked;
  }

  isChecked(day: number): boolean {
    return day <= this.getDayForChecked();
  }

  /** Today's number in the series, from 1. It is the same before and after today's check-in. */
  getCurrentDay(): number {
    // The number of days is negative if the clock was set back. Then the player can't check in until it has caught up.
    return this.getDayForChecked() + Math.min(1, this.getDaysSinceLast());
  }

  /** Returns 0 if today's reward can be taken, otherwise 1. */
  checkTodayChecked(): number {
    const day = this.getCurrentDay();
    return this.rows.getEntry(day) && !this.isChecked(day) ? 0 : 1;
  }

  protected getDaysSinceLast(): number {
    return sGTime.daysBetween(this.player.data.lastCheckInTime, sGTime.timestamp());
  }

  protected takeToday(times = 1): CheckInResult {
    const errorCode = this.checkTodayChecked();
    if (errorCode) return { errorCode };
    const day = this.getCurrentDay();
    this.player.data.dayForChecked = day;
    this.player.data.lastCheckInTime = sGTime.timestamp();
    this.player.changed();
    return { errorCode, rewardResult: this.pay(day, times) };
  }

  protected pay(day: number, times: number): LocalRewardResult {
    const { reward } = this.rows.getEntry(day)!;
    return this.localModel.getModule(LocalReward).takeRewardString(reward, times, this.reason);
  }
}
