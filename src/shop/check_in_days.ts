import type { Table } from '../data/table';
import { LocalReward, type LocalRewardResult } from '../economy/local_reward';
import type { eReasonType } from '../economy/reason_type';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import type { SaveTable } from '../framework/save_table';
import { holdToPast } from '../framework/stored_moments';
import { storedStep } from '../framework/stored_step';

/** What every check-in keeps. */
export class CheckInRecord {
  oid = 0;
  lastCheckInTime = 0;
  /** The last day that was checked in; 0 before the first. */
  dayForChecked = 0;
}

export interface CheckInResult {
  /** 0, or why not. */
  errorCode: number;
  rewardResult?: LocalRewardResult;
}

/** Days that are checked in one after another, each on a calendar day of its own. A missed day loses nothing. */
export abstract class CheckInDays extends LocalModule {
  protected abstract readonly player: SaveTable<CheckInRecord>;
  /** The present of each day. */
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

  /** The day that a check-in would count as now. */
  getCurrentDay(): number {
    // Less than 0 when the clock has been set back: then nothing can be had until it has caught up.
    return this.getDayForChecked() + Math.min(1, this.getDaysSinceLast());
  }

  /** 0 when today's present waits, else 1. */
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
