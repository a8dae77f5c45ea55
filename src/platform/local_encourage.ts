import type { GLocalModel } from '../framework/g_local_model';
import { GModule } from '../framework/g_module';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { sClientConfig } from './client_config';

export class LocalEncourageRecord {
  oid = 0;
  /** The id of the offer. */
  cid: string | number = 0;
  /** Successes since the save began. */
  times = 0;
  todayTimes = 0;
}

export class LocalPlayerEncourageRecord {
  oid = 0;
  /** Videos skipped today, over all offers. */
  skipAdTimes = 0;
}

/** Counts how often each offer was taken. */
export class LocalEncourage extends GModule {
  private readonly offers = new SaveDictionary('encourage', () => new LocalEncourageRecord());
  private readonly player = new SaveTable('playerEncourage', () => new LocalPlayerEncourageRecord());

  override init(localModel: GLocalModel): void {
    this.player.register(localModel);
    this.offers.register(localModel);
  }

  override save(): void {
    this.offers.save();
    this.player.save();
  }

  override dailyClear(): void {
    for (const offer of Object.values(this.offers.data)) offer.todayTimes = 0;
    this.player.data.skipAdTimes = 0;
    this.offers.changed();
    this.player.changed();
  }

  getEncourageTimes(id: string, today = false): number {
    const offer = this.offers.get(id);
    if (!offer) return 0;
    return today ? offer.todayTimes : offer.times;
  }

  addEncourageTimes(id: string): void {
    const offer = this.offers.get(id) ?? this.offers.create(id);
    offer.times++;
    offer.todayTimes++;
    this.offers.changed();
  }

  addSkipAdTimes(): void {
    this.player.data.skipAdTimes++;
    this.player.changed();
  }

  canSkipAd(): boolean {
    const limit = sClientConfig.config.skipAdTimes;
    return limit < 0 || this.player.data.skipAdTimes < limit;
  }
}
