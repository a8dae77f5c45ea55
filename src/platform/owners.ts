import type { Prefab } from '../engine/assets';
import { GModule } from '../framework/g_module';
import { LocalModule } from '../framework/local_module';

/**
 * What the platform's offers and reminders need of the features. The owning module extends the class here instead
 * of `GModule`, and is found by it: `getModule(PlayDays)`.
 */

export abstract class PlayDays extends LocalModule {
  /** How many days the player has played, as reports write it. */
  abstract getPlayDayCountForReport(): string;
}

export abstract class AppPrefabs extends GModule {
  /** There once the launch has loaded it. */
  abstract encourageMessageBoxPrefab?: Prefab | null;
}

export abstract class DailyGifts extends LocalModule {
  /** Whether the player has unlocked the gifts of the day. */
  abstract isSystemOpen(): boolean;
}

export abstract class GuideState extends GModule {
  abstract isGuideOpened(): boolean;
}

/** A list of rewards, as far as an offer reads it. */
export interface OfferedRewards {
  getReward(index: number): { type: number; id: number; count: number } | undefined;
}

export abstract class RewardShow extends GModule {
  /** Path of the reward's picture; `kind` is a member of `eIconType`. */
  abstract getIcon(type: number, id: number, kind?: number): string;
  /** Such as "x12". */
  abstract getCount(type: number, count: number): string;
  abstract isFragment(type: number): boolean;
}
