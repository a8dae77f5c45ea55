import { RewardList } from './reward_list';

/** What a grant has really given. */
export class LocalRewardResult {
  readonly rewardList = new RewardList();

  getRewardString(): string {
    return this.rewardList.toString();
  }

  /** Joins the result of another grant, to show both as one. */
  addResult(other: LocalRewardResult): void {
    this.rewardList.addList(other.rewardList);
  }
}
