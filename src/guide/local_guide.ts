/*
 * Keeps saved records by guide id and creates them on first access. The first `finishGuide` for an
 * id marks its record, emits an event and reports to analytics.
 */
import { sEventConfig } from '../data/event_config';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { sClientConfig } from '../platform/client_config';
import { sGAnalytics } from '../platform/ganalytics';
import { sGuideEvent } from './guide_event';

export class LocalPlayerGuideRecord {
  oid = 0;
}

export class LocalGuideRecord {
  oid = 0;
  /** The guide's id. */
  cid = 0;
  isFinished = false;
}

/** Saves which guides are finished. Steps aren't saved, so an unfinished guide starts again after a restart. */
export class LocalGuide extends LocalModule {
  readonly player = new SaveTable(this, 'playerGuide', () => new LocalPlayerGuideRecord());
  private readonly guides = new SaveDictionary(this, 'guide', () => new LocalGuideRecord());

  getGuideRecord(id: number): LocalGuideRecord {
    return this.guides.get(id) ?? this.guides.create(id);
  }

  /**
   * The flag is set before the event, so a listener that asks `isGuideFinished` already gets true.
   * Another call for the same id returns early, so the event and the report aren't repeated.
   */
  finishGuide(id: number): void {
    const record = this.getGuideRecord(id);
    if (record.isFinished) return;
    record.isFinished = true;
    this.guides.changed();
    sGGame.emit(sGuideEvent.finished, id);
    sGAnalytics.reportAnalytics(sEventConfig.config.guideFinish, { guideID: String(id) });
  }

  /**
   * With `skipGuide`, guides count as finished although no record is created or marked.
   */
  isGuideFinished(id: number): boolean {
    return sClientConfig.config.skipGuide || this.getGuideRecord(id).isFinished;
  }
}
