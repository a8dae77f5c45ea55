import { GModule } from '../framework/g_module';
import { LocalModule } from '../framework/local_module';
import { RewardShow } from '../platform/owners';
import { PlayerAge } from '../ui/owners';
import type { RewardList } from './reward_list';

/**
 * What rewards need of the features that own buildings, equipment and the rest. The owning model
 * extends the class here instead of `LocalModule`, and is found by it: `getModule(CardOwner)`.
 */

/** The view-model that writes a card's description. */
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
  /** Building upgrade points that the home base makes in a second. */
  abstract getTotalCollectPerSecond(): number;
}

export abstract class VIPOwner extends LocalModule {
  abstract addExp(count: number): void;
  /** The level after the player's; nothing at the highest. */
  abstract getNextEntry(): unknown;
}

export abstract class DoubleSpeedOwner extends LocalModule {
  abstract activeDoubleSpeed(): void;
}

export abstract class StageOwner extends LocalModule {
  abstract activeSweep(): void;
  /** Whether the feature that waits for this stage is open. */
  abstract isSystemIsOpened(stageID: number): boolean;
}

/** The view-model that collects the gifts of the day. */
export abstract class GiftCollector extends GModule {
  /** The callback runs when all is over, also when there is nothing to show. */
  abstract commit(giftID: number, callback?: () => void): void;
}

/** The view-model that shows what the player has been given. */
export abstract class RewardRun extends RewardShow {
  /** The caller's own list; what is added to it while it is shown is shown as well. Absent while idle. */
  abstract currentRewardList?: RewardList;
}
