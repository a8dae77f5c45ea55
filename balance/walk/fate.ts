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

/** Changes a player's progress, so that the walk can skip weeks of playing. */
export const fate = {
  /** Passes all stages up to this one, with a fitting home base and cards. */
  grow: growTo,

  /** Sets every currency to this amount. */
  own(amount: number): void {
    const purse = localModel.getModule(LocalCurrency);
    for (const currency of Object.values(sCurrencyConfig.config)) purse.set(currency, amount);
  },

  /** Gives rewards, in the format of the tables. */
  receive: (rewards: string): void => void localModel.getModule(LocalReward).takeRewardString(rewards),

  /** Upgrades all buildings, so that the next age can be entered. */
  completeAge: (): void => localModel.getModule(LocalBuildingPackage).testAllUpgrade(),

  /** Wins arena fights up to a division. */
  rise(division: number): void {
    const arena = localModel.getModule(LocalArena);
    while (arena.getDivision() < division && arena.challengeComplete(true)) {}
  },

  /** Wins floors of the dungeon of time. The last gift isn't chosen yet. */
  climb: climbTower,

  /** Wins a floor of the hero's tower. Its gift isn't chosen yet. */
  winAlone(): void {
    const tower = localModel.getModule(LocalXbjq);
    const floor = tower.getCurrentBattleXbjqID();
    // The gifts depend on the enemies of the floor.
    tower.onAddSoldier(100, 10);
    tower.onVictory();
    tower.gotoNext(floor);
  },

  /** Opens the rating dialog again, because the feedback form can't be reached after a good rating. */
  judge(): void {
    localModel.getModule(LocalReview).reset();
    sGViewModel.getModule(VMReview).openReviewUI();
  },

  /** Gives enough points to take part in the draw. */
  earnDraw: (): void => void Object.assign(localModel.getModule(LocalSfyy).record, { totalPoint: 500 }),
};

export type Fate = typeof fate;
