/*
 * Builds the popup entirely through `firstAdRewardLayout`, without settings of its own.
 */
import type { Node } from '../../../engine/node';
import { firstAdRewardLayout } from '../../first_ad_reward_layout';

export default function firstAdRewardPop(): Node {
  return firstAdRewardLayout();
}
