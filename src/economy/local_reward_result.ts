import type { RewardList } from './reward_list';

declare const given: unique symbol;

/**
 * Rewards that the player has received. The compiler refuses a plain `RewardList` where received rewards are shown,
 * because it can contain a card that the player gets as fragments. Only the code that gives rewards may cast to this
 * type.
 */
export type GivenRewards = RewardList & { readonly [given]: true };

/** The rewards that the player has really received. */
export class LocalRewardResult {
  constructor(readonly rewardList: GivenRewards) {}

  getRewardString(): string {
    return this.rewardList.toString();
  }

  /** Adds the rewards of another result, to show both together. */
  addResult(other: LocalRewardResult): void {
    this.rewardList.addList(other.rewardList);
  }
}
