import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { sThirdPlatformUtil } from './third_platform_util';

export class LocalPlayerReviewRecord {
  oid = 0;
  /** The player has rated the game, or told us what is wrong with it. */
  hasRated = false;
  /** When the player was last asked. */
  lastReviewTime = 0;
}

const week = 7 * 86400000;

/** Remembers when the player was asked to rate the game. */
export class LocalReview extends LocalModule {
  private readonly table = new SaveTable(this, 'playerReview', () => new LocalPlayerReviewRecord());

  canReview(): boolean {
    const { hasRated, lastReviewTime } = this.table.data;
    return !hasRated && sThirdPlatformUtil.canRate() && sGTime.timestamp() - lastReviewTime >= week;
  }

  /** The player is being asked. */
  review(): void {
    this.table.data.lastReviewTime = sGTime.timestamp();
    this.table.changed();
  }

  /** Never ask again. */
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
