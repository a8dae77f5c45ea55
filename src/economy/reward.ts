import type { eRewardType } from './reward_type';

/** One entry of a `RewardList`. */
export class Reward {
  constructor(
    public type: eRewardType = 0,
    /** Id of a card, a guardian, equipment or a fragment pack, or a quality, depending on the type. Otherwise 0. */
    public id = 0,
    /** Can be a fraction after a multiplication. */
    public count = 1,
  ) {}
}
