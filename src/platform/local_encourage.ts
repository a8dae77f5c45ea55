import { LocalModule } from '../framework/local_module';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { sClientConfig } from './client_config';

export class LocalEncourageRecord {
  oid = 0;
  /** The id of the offer. */
  cid: string | number = 0;
  /** Number of times the offer was taken. */
  times = 0;
  todayTimes = 0;
}

export class LocalPlayerEncourageRecord {
  oid = 0;
  /** Number of attempts today to skip a video by sharing, for all offers together. */
  skipAdTimes = 0;
}

/** Counts how often each offer was taken. */
export class LocalEncourage extends LocalModule {
  private readonly offers = new SaveDictionary(this, 'encourage', () => new LocalEncourageRecord());
  private readonly player = new SaveTable(this, 'playerEncourage', () => new LocalPlayerEncourageRecord());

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
