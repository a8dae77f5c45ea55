import { LocalReward, type LocalRewardResult } from '../economy/local_reward';
import type { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import type { eRewardType } from '../economy/reward_type';
import type { GLocalModel } from '../framework/g_local_model';

/** As a tower's record keeps them: one reward has its type, id and count at the same place of the three lists. */
export interface FloorRewardRecord {
  rewardTypeArray: eRewardType[];
  rewardIDArray: number[];
  rewardCountArray: number[];
}

/** What the floors of a tower have given, until the player collects it. */
export class FloorRewards {
  readonly list = new RewardList();

  constructor(private readonly getRecord: () => FloorRewardRecord) {}

  load(): void {
    this.list.clear();
    const { rewardTypeArray, rewardIDArray, rewardCountArray } = this.getRecord();
    rewardTypeArray.forEach((type, i) => {
      if (rewardCountArray[i] > 0) this.list.add(type, rewardIDArray[i], rewardCountArray[i]);
    });
  }

  /** To be called whenever the list has changed. */
  store(): void {
    const rewards = this.list.getArray();
    Object.assign(this.getRecord(), {
      rewardTypeArray: rewards.map(({ type }) => type),
      rewardIDArray: rewards.map(({ id }) => id),
      rewardCountArray: rewards.map(({ count }) => count),
    });
  }

  /** Gives everything, so many times, and begins anew. */
  grant(localModel: GLocalModel, multiplier: 1 | 2, reason: eReasonType): LocalRewardResult {
    const result = localModel.getModule(LocalReward).takeRewardList(this.list, multiplier, reason);
    this.list.clear();
    this.store();
    return result;
  }
}
