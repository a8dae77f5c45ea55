import { GModule } from '../framework/g_module';
import { LocalModule } from '../framework/local_module';
import { RewardShow } from '../platform/owners';
import { PlayerAge } from '../ui/owners';
import type { RewardList } from './reward_list';

/**
 * The functions that rewards need from other features. The module of a feature extends its class here instead of
 * `LocalModule`, so that `getModule(EquipOwner)` finds it.
 */

/** The view model that returns the description of a card. */
export abstract class CardTexts extends GModule {
  abstract getDesc(cardID: number): string;
}

export abstract class EquipOwner extends LocalModule {
  abstract addFragment(id: number, count: number): void;
}

export abstract class HomeManOwner extends LocalModule {
  abstract addHomeMan(id: number): void;
}

export abstract class ProductionOwner extends PlayerAge {
  /** Building points that the home base produces per second, without bonuses. */
  abstract getTotalCollectPerSecond(): number;
}

export abstract class VIPOwner extends LocalModule {
  abstract addExp(count: number): void;
  /** The row of the next VIP level. Undefined at the highest level. */
  abstract getNextEntry(): unknown;
}

export abstract class DoubleSpeedOwner extends LocalModule {
  abstract activeDoubleSpeed(): void;
}

export abstract class StageOwner extends LocalModule {
  abstract activeSweep(): void;
  /** True if the features that open after this stage are open. */
  abstract isSystemIsOpened(stageID: number): boolean;
}

/** The view model that collects the daily gifts. */
export abstract class GiftCollector extends GModule {
  /** `callback` runs after the reward was shown, or immediately if no reward can be shown. */
  abstract commit(giftID: number, callback?: () => void): void;
}

/** The view model that shows received rewards. */
export abstract class RewardRun extends RewardShow {
  /** The list that is being shown. Rewards that the caller adds to it are shown too. Undefined if nothing is shown. */
  abstract currentRewardList?: RewardList;
}
