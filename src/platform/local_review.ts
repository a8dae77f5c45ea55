import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { sThirdPlatformUtil } from './third_platform_util';

export class LocalPlayerReviewRecord {
  oid = 0;
  /** True after the player has chosen to rate the game or to send feedback. */
  hasRated = false;
  /** Time when the player was last asked. */
  lastReviewTime = 0;
}

const week = 7 * 86400000;

/** Stores when the player was asked to rate the game. */
export class LocalReview extends LocalModule {
  private readonly table = new SaveTable(this, 'playerReview', () => new LocalPlayerReviewRecord());

  canReview(): boolean {
    const { hasRated, lastReviewTime } = this.table.data;
    return !hasRated && sThirdPlatformUtil.canRate() && sGTime.timestamp() - lastReviewTime >= week;
  }

  /** Stores that the player is asked now. */
  review(): void {
    this.table.data.lastReviewTime = sGTime.timestamp();
    this.table.changed();
  }

  /** Stores that the player must not be asked again. */
  rate(): void {
    this.table.data.hasRated = true;
    this.table.changed();
  }

  reset(): void {
    this.table.data.hasRated = false;
    this.table.data.lastReviewTime = 0;
    this.table.changed();
  }
}
