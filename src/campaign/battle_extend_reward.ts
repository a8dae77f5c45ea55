import { eRewardType } from '../economy/reward_type';

/** A reward card of a victory or a sweep. Its amount is `count` times `mul`. */
export class BattleExtendReward {
  /** True if the player has received the reward. */
  hasTaken = false;

  constructor(
    readonly type = eRewardType.invalid,
    readonly id = 0,
    public count = 0,
    readonly mul = 0,
  ) {}
}
