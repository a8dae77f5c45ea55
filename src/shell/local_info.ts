import { sEventConfig } from '../data/event_config';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { SaveTable } from '../framework/save_table';
import { holdToPast } from '../framework/stored_moments';
import { sGAnalytics } from '../platform/ganalytics';
import { sLocalInfoEvent } from '../platform/local_info_event';
import { PlayDays } from '../platform/owners';

/** Version of the saved data. */
const dataVersion = 3;
/** An absence of more seconds than this counts as offline time. */
const offlineSeconds = 300;
/** Maximum of `lead` in milliseconds. A larger value means a damaged save. */
const longestWayBack = 10 * 365 * 86400_000;
/** While playing, `logoutTimeTick` is updated when it is more than this many seconds old. */
const seenStep = 5;
/** A report is sent when the player has played this many minutes. */
const onlineMinutes = [10, 20, 50, 100, 200, 500, 1000];

class LocalPlayerInfoRecord {
  oid = 0;
  installVersion = 0;
  version = 0;
  firstLoginTimestamp = 0;
  dailyLoginTick = 0;
  dailyLoginTimes = 0;
  onlineSecondsToday = 0;
  onlineSeconds = 0;
  loginTimes = 0;
  /** Time when the player last played. */
  logoutTimeTick = 0;
  /** Milliseconds (whole days) that the game's date is ahead of the device's date. */
  lead = 0;
  name = '';
}

/** Counts how long and how often the player has played, and how long he was away. */
export class LocalInfo extends PlayDays {
  /** Duration of the last reported absence in seconds. */
  offlineDuration = 0;
  private reportIndex = 0;
  private daysText?: string;
  private readonly table = new SaveTable(this, 'playerInfo', () => new LocalPlayerInfoRecord());

  override load(): void {
    const { record } = this;
    const now = sGTime.timestamp();
    this.daysText = undefined;
    if (record.version === 0) {
      record.logoutTimeTick = now;
      record.firstLoginTimestamp = now;
      record.loginTimes = 1;
      record.installVersion = dataVersion;
      record.version = dataVersion;
      this.table.changed();
    }
    this.launchVersion = record.version;
    record.version = dataVersion;
    if (record.logoutTimeTick - now > longestWayBack) record.logoutTimeTick = now;
    this.setClock();
    holdToPast(this.table, 'firstLoginTimestamp', 'dailyLoginTick');
    const next = onlineMinutes.findIndex((minutes) => record.onlineSeconds / 60 < minutes);
    this.reportIndex = next < 0 ? onlineMinutes.length : next;
  }

  /** Sets the game clock, never earlier than the last time of play. Otherwise timed rewards could be collected again. */
  private setClock(): void {
    const { lead, logoutTimeTick } = this.record;
    sGTime.lead = lead < longestWayBack ? lead : 0;
    const device = sGTime.readDeviceTime(logoutTimeTick);
    const begin = sGTime.isTrusted ? logoutTimeTick : Math.max(logoutTimeTick, device);
    if (sGTime.timestamp() < begin) sGTime.resetStartTime(begin);
  }

  override start(): void {
    const { record } = this;
    if (this.isNewDay()) {
      record.dailyLoginTick = sGTime.timestamp();
      record.dailyLoginTimes = 0;
    }
    if (record.dailyLoginTimes === 0) {
      const days = this.getPlayDayCountForReport();
      sGAnalytics.reportAnalytics(sEventConfig.config.dailyFirstLoginGame, { days });
      if (days === '0') sGAnalytics.reportAnalytics(sEventConfig.config.firstLoginGame);
      sGGame.emit(sLocalInfoEvent.dailyFirstLoginGame, days);
    }
    record.dailyLoginTimes++;
    record.loginTimes++;
    this.table.changed();
  }

  override update(): void {
    this.checkOffline();
  }

  override update1(seconds: number): void {
    // A longer interval means that the game was stopped.
    if (seconds >= 2) return;
    const { record } = this;
    record.onlineSecondsToday += seconds;
    record.onlineSeconds += seconds;
    this.table.changed();
    const minutes = Math.floor(record.onlineSeconds / 60);
    if (minutes < (onlineMinutes[this.reportIndex] ?? Infinity)) return;
    this.reportIndex++;
    sGAnalytics.reportAnalytics(sEventConfig.config.onlineTime, {
      days: this.getPlayDayCountForReport(),
      mins: String(minutes),
    });
  }

  override dailyClear(): void {
    const { record } = this;
    this.daysText = undefined;
    if (this.isNewDay()) {
      const days = this.getPlayDayCountForReport();
      sGAnalytics.reportAnalytics(sEventConfig.config.dailyFirstLoginGame, { days });
      record.dailyLoginTick = sGTime.timestamp();
      record.dailyLoginTimes = 1;
    }
    record.onlineSecondsToday = 0;
    this.table.changed();
  }

  /** Number of days since the day on which the save was created. */
  getPlayDayCount(): number {
    return sGTime.daysBetween(this.record.firstLoginTimestamp, sGTime.timestamp());
  }

  /** `getPlayDayCount()` in the form for reports: exact below 100, then 99, 199 and so on, at most "999". */
  getPlayDayCountForReport(): string {
    this.daysText ??= this.makeDaysText();
    return this.daysText;
  }

  getOnlineSeconds(): number {
    return this.record.onlineSeconds;
  }

  getOnlineSecondsToday(): number {
    return this.record.onlineSecondsToday;
  }

  getSecondsSinceFirstLogin(): number {
    return (sGTime.timestamp() - this.record.firstLoginTimestamp) / 1000;
  }

  /** Minutes of play in the form for reports, in steps that grow with the time. */
  getOnlineMinutesForReport(): string {
    const minutes = Math.floor(this.record.onlineSeconds / 60);
    if (minutes >= 6000) return '6000';
    const [, step] = [
      [30, 1],
      [60, 5],
      [120, 10],
      [720, 30],
      [6000, 60],
    ].find(([limit]) => minutes <= limit)!;
    return String(Math.floor(minutes / step) * step);
  }

  /** Adds an absence, for tests. */
  onTimeElapse(seconds: number): void {
    this.record.logoutTimeTick -= seconds * 1000;
    this.checkOffline();
  }

  private checkOffline(): void {
    const { record } = this;
    const now = sGTime.timestamp();
    const gap = Math.floor((now - record.logoutTimeTick) / 1000);
    if (gap <= seenStep) return;
    record.logoutTimeTick = now;
    record.lead = sGTime.lead;
    this.table.changed();
    if (gap <= offlineSeconds) return;
    this.offlineDuration = gap;
    sGGame.emit(sLocalInfoEvent.offlineStateChanged, gap);
  }

  private isNewDay(): boolean {
    return sGTime.daysBetween(this.record.dailyLoginTick, sGTime.timestamp()) >= 1;
  }

  private makeDaysText(): string {
    if (!this.record.firstLoginTimestamp) return 'noDay';
    const days = this.getPlayDayCount();
    if (days <= 99) return String(days);
    if (days > 999) return '999';
    return String(Math.floor(days / 100) * 100 - 1);
  }

  private get record(): LocalPlayerInfoRecord {
    return this.table.data;
  }
}
