import type { RewardList } from './reward_list';

declare const given: unique symbol;

/**
 * Rewards that the player has received. A plain `RewardList` may hold a card that he already owns and gets as fragments,
 * so the compiler refuses it where received rewards are shown. Only the code that pays a reward may cast to this type.
 */
export type GivenRewards = RewardList & { readonly [given]: true };

/** What a grant has really given. */
export class LocalRewardResult {
  constructor(readonly rewardList: GivenRewards) {}

  getRewardString(): string {
    return this.rewardList.toString();
  }

  /** Joins the result of another grant, to show both as one. */
  addResult(other: LocalRewardResult): void {
    this.rewardList.addList(other.rewardList);
  }
}
