import { climbTower, growTo } from '../../gallery/models';
import { LocalArena } from '../../src/arena/local_arena';
import { sCurrencyConfig } from '../../src/data/currency_config';
import { LocalCurrency } from '../../src/economy/local_currency';
import { LocalReward } from '../../src/economy/local_reward';
import { sGGame } from '../../src/framework/g_game';
import { sGViewModel } from '../../src/framework/g_view_model';
import { LocalBuildingPackage } from '../../src/home/local_building_package';
import { LocalReview } from '../../src/platform/local_review';
import { VMReview } from '../../src/platform/vm_review';
import { LocalSfyy } from '../../src/quests/local_sfyy';
import { LocalXbjq } from '../../src/towers/xbjq/local_xbjq';

const { localModel } = sGGame;

/** What happens to a player between two looks around: weeks in a moment. */
export const fate = {
  /** Passes all stages up to this one, with the base and the cards of that time. */
  grow: growTo,

  /** Has so much of every currency. */
  own(amount: number): void {
    const purse = localModel.getModule(LocalCurrency);
    for (const currency of Object.values(sCurrencyConfig.config)) purse.set(currency, amount);
  },

  /** Is given a reward, as the tables write it. */
  receive: (rewards: string): void => void localModel.getModule(LocalReward).takeRewardString(rewards),

  /** The base can enter its next age. */
  completeAge: (): void => localModel.getModule(LocalBuildingPackage).testAllUpgrade(),

  /** Wins in the arena up to a division. */
  rise(division: number): void {
    const arena = localModel.getModule(LocalArena);
    while (arena.getDivision() < division && arena.challengeComplete(true)) {}
  },

  /** Wins floors of the dungeon of time, and has not chosen the last gift yet. */
  climb: climbTower,

  /** His hero wins a floor, and has not chosen the gift yet. */
  winAlone(): void {
    const tower = localModel.getModule(LocalXbjq);
    const floor = tower.getCurrentBattleXbjqID();
    // Whom he has met decides among which gifts he chooses.
    tower.onAddSoldier(100, 10);
    tower.onVictory();
    tower.gotoNext(floor);
  },

  /** Is asked once more how he likes the game: who has rated it never says what could be better. */
  judge(): void {
    localModel.getModule(LocalReview).reset();
    sGViewModel.getModule(VMReview).openReviewUI();
  },

  /** Has played enough to take part in the draw. */
  earnDraw: (): void => void Object.assign(localModel.getModule(LocalSfyy).record, { totalPoint: 500 }),
};

export type Fate = typeof fate;
