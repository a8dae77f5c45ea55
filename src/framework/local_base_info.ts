import type { GLocalModel } from './g_local_model';
import { GModule } from './g_module';
import { sGTime } from './g_time';
import { SaveTable } from './save_table';

export class LocalPlayerBaseInfoRecord {
  oid = 0;
  /** When the daily values were last reset. */
  dailyResetTick = 0;
}

/** Notices, once for each local day, that a new one has begun. */
export class LocalBaseInfo extends GModule {
  private readonly table = new SaveTable('playerBaseInfo', () => new LocalPlayerBaseInfoRecord());

  get data(): LocalPlayerBaseInfoRecord {
    return this.table.data;
  }

  override init(localModel: GLocalModel): void {
    this.table.register(localModel);
  }

  /** A new player's first day is already under way. */
  override load(): void {
    if (this.data.dailyResetTick === 0) this.stamp();
  }

  override save(): void {
    this.table.save();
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
