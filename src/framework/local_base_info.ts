import { sGTime } from './g_time';
import { LocalModule } from './local_module';
import { SaveTable } from './save_table';
import { holdToPast } from './stored_moments';

export class LocalPlayerBaseInfoRecord {
  oid = 0;
  /** When the daily values were last reset. */
  dailyResetTick = 0;
}

/** Notices that a new local day has begun. After an absence of several days, it does so once. */
export class LocalBaseInfo extends LocalModule {
  private readonly table = new SaveTable(this, 'playerBaseInfo', () => new LocalPlayerBaseInfoRecord());

  get data(): LocalPlayerBaseInfoRecord {
    return this.table.data;
  }

  override load(): void {
    if (this.data.dailyResetTick === 0) this.stamp();
  }

  /** In `start`, because another module's `load` may move the clock forward. */
  override start(): void {
    holdToPast(this.table, 'dailyResetTick');
  }

  checkDailyClear(): boolean {
    const last = this.data.dailyResetTick;
    if (last <= 0 || sGTime.todayMidnight().getTime() <= last) return false;
    this.stamp();
    return true;
  }

  private stamp(): void {
    this.data.dailyResetTick = sGTime.timestamp();
    this.table.changed();
  }
}
