import type { EncourageId, EncourageRow } from '../data/encourage_config';
import type { Prefab } from '../engine/assets';
import type { FigureData } from '../engine/figure/figure_data';
import type { Node } from '../engine/node';
import { GModule } from '../framework/g_module';
import { LocalModule } from '../framework/local_module';
import type { eEncourageType } from './encourage_type';

/**
 * What the platform's offers and reminders need of the features. The owning module extends the class here instead
 * of `GModule`, and is found by it: `getModule(PlayDays)`.
 */

export abstract class PlayDays extends LocalModule {
  /** The data version that the save had before this start. */
  launchVersion = 0;

  /** How many days the player has played, as reports write it. */
  abstract getPlayDayCountForReport(): string;
  /** Of play, in all. */
  abstract getOnlineSeconds(): number;
  abstract getSecondsSinceFirstLogin(): number;
}

/** What the loading screen shows of the place that the player is going to. */
export interface PlaceAhead {
  /** Its lane runs through the node's own place. */
  land: Node;
  /** Who runs there, if not the chief. */
  runner: FigureData | null;
}

/** The application, which changes scenes and sets the clock. */
export abstract class GameApp extends GModule {
  abstract isInGameScene: boolean;
  /** There once the launch has loaded it. */
  abstract encourageMessageBoxPrefab?: Prefab | null;

  /** Sets the game clock, from the network where the channel asks for it; insists until there is a time. */
  abstract fetchTime(onDone?: () => void): void;
  /** `onLoaded` opens the scene's views behind the loading screen, `onComplete` runs when that has gone. */
  abstract loadScene(
    name: string,
    onLoaded?: () => void,
    onComplete?: () => void,
    skipLoadingUI?: boolean,
    ahead?: () => PlaceAhead,
  ): void;
  abstract enterGameScene(reason: string, onLoaded?: () => void): void;
  /** A save has replaced the one that was played: no view may stay bound to the old records. */
  abstract showNewSave(reason: string, onShown?: () => void): void;
  abstract enterLaunchScene(): void;
  abstract getGameScene(): string;
}

export abstract class DailyGifts extends LocalModule {
  /** Whether the player has unlocked the gifts of the day. */
  abstract isSystemOpen(): boolean;
}

export abstract class GuideState extends GModule {
  abstract isGuideOpened(): boolean;
}

/** An offer: its row in `sEncourageConfig`, or its id. */
export type EncourageEntry = EncourageRow | EncourageId;

/** The view-model behind all offers. */
export abstract class OfferRunner extends GModule {
  /**
   * How the offer is paid this time; nothing when there is no way. Each call reports the offer as shown and has a
   * video fetched: call it once for each showing, never every frame or from a red dot.
   */
  abstract preEncourage(entry: EncourageEntry): eEncourageType | undefined;
  /** Runs the offer the way that `preEncourage` answered. `success` is called at most once, and only on success. */
  abstract encourage(entry?: EncourageEntry, type?: eEncourageType, success?: () => void): void;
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

/** Who publishes the game, and may want to hear of it. */
export abstract class Publisher extends GModule {
  /** False where nobody would get the text. */
  abstract sendFeedback(text: string): boolean;
}
