import type { EncourageId, EncourageRow } from '../data/encourage_config';
import type { Prefab } from '../engine/assets';
import type { FigureData } from '../engine/figure/figure_data';
import type { Node } from '../engine/node';
import { GModule } from '../framework/g_module';
import { LocalModule } from '../framework/local_module';
import type { eEncourageType } from './encourage_type';

/**
 * The parts of other features that the platform's offers and reminders use. The feature's module extends a class of this
 * file instead of `GModule`, and is found with it: `getModule(PlayDays)`.
 */

export abstract class PlayDays extends LocalModule {
  /** The save's data version before this start. */
  launchVersion = 0;

  /** Number of days since the save was created, in the form for reports. */
  abstract getPlayDayCountForReport(): string;
  /** Total seconds of play. */
  abstract getOnlineSeconds(): number;
  abstract getSecondsSinceFirstLogin(): number;
}

/** The place that the loading screen shows. */
export interface PlaceAhead {
  /** The land. Its lane is at the node's origin. */
  land: Node;
  /** The running figure. Null means the chief. */
  runner: FigureData | null;
  /** The loading screen stays until this returns true. */
  isReady?: () => boolean;
}

/** The application, which changes scenes and sets the clock. */
export abstract class GameApp extends GModule {
  abstract isInGameScene: boolean;
  /** Loaded during the launch. */
  abstract encourageMessageBoxPrefab?: Prefab | null;

  /** Sets the game clock. If the channel requires network time, tries until there is one. */
  abstract fetchTime(onDone?: () => void): void;
  /** `onLoaded` opens the scene's views behind the loading screen. `onComplete` runs after that has closed. */
  abstract loadScene(
    name: string,
    onLoaded?: () => void,
    onComplete?: () => void,
    skipLoadingUI?: boolean,
    ahead?: () => PlaceAhead,
  ): void;
  abstract enterGameScene(reason: string, onLoaded?: () => void): void;
  /** Call this after the save was replaced. Opens the scene again, because all views still use the old records. */
  abstract showNewSave(reason: string, onShown?: () => void): void;
  abstract enterLaunchScene(): void;
  abstract getGameScene(): string;
}

export abstract class DailyGifts extends LocalModule {
  /** Whether the daily gifts are unlocked. */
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
   * Returns how the offer is paid this time, or undefined if it can't be. Each call reports the offer as shown and loads a
   * video. So call it once when the offer is shown, never in every frame or for a red dot.
   */
  abstract preEncourage(entry: EncourageEntry): eEncourageType | undefined;
  /** Runs the offer. `type` is the result of `preEncourage`. `success` is called at most once, and only on success. */
  abstract encourage(entry?: EncourageEntry, type?: eEncourageType, success?: () => void): void;
}

/** The part of a reward list that offers use. */
export interface OfferedRewards {
  getReward(index: number): { type: number; id: number; count: number } | undefined;
}

export abstract class RewardShow extends GModule {
  /** Path of the reward's icon. `kind` is a value of `eIconType`. */
  abstract getIcon(type: number, id: number, kind?: number): string;
  /** Example: "x12". */
  abstract getCount(type: number, count: number): string;
  abstract isFragment(type: number): boolean;
}

/** Sends feedback to the game's publisher. */
export abstract class Publisher extends GModule {
  /** Returns false if the feedback can't be sent. */
  abstract sendFeedback(text: string): boolean;
}
