import { eRewardType } from '../economy/reward_type';

/** A reward card that a victory or a sweep turns up. It pays `count` times `mul`. */
export class BattleExtendReward {
  /** Paid already. */
  hasTaken = false;

  constructor(
    readonly type = eRewardType.invalid,
    readonly id = 0,
    public count = 0,
    readonly mul = 0,
  ) {}
}
