import type { eRewardType } from './reward_type';

/** One thing that is given. */
export class Reward {
  constructor(
    public type: eRewardType = 0,
    /** A card, a quality, a guardian, a piece of equipment …, as the type needs it; else 0. */
    public id = 0,
    /** May have a fraction after a multiplication. */
    public count = 1,
  ) {}
}
