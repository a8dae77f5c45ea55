/*
 * Connects the inherited reward dialog to the dungeon module. The offer, the reward list and both
 * ways of paying go through `LocalFuben`, so this class holds no reward itself, and the current
 * track decides which offer is made.
 */
import { RewardVictoryUI } from '../../battle/result/reward_victory_ui';
import type { EncourageId } from '../../data/encourage_config';
import type { RewardList } from '../../economy/reward_list';
import { sGGame } from '../../framework/g_game';
import { enumFubenType, LocalFuben, sLocalFubenEvent } from '../local_fuben';

/** Dialog after a victory in a dungeon. */
export class FubenVictoryUI extends RewardVictoryUI {
  protected readonly doubledEvent = sLocalFubenEvent.collectDoubleReward;

  private get dungeons(): LocalFuben {
    return sGGame.localModel.getModule(LocalFuben);
  }

  protected getOffer(): EncourageId {
    // A track other than `fuben1` gets the offer of the second one.
    const isFirst = this.dungeons.currentBattleFubenType === enumFubenType.fuben1;
    return isFirst ? 'collectDoubleFuben1Reward' : 'collectDoubleFuben2Reward';
  }

  protected getRewardList(): RewardList {
    return this.dungeons.getRewardList();
  }

  protected override paySingle(): void {
    this.dungeons.collectReward();
  }

  protected payDouble(): void {
    this.dungeons.collectDoubleReward();
  }
}
