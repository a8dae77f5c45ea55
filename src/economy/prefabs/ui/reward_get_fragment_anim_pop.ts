/*
 * Builds the reveal of fragments from the shared layout `fragmentReveal`.
 */
import type { Node } from '../../../engine/node';
import { fragmentReveal } from '../../reward_parts';

export default function rewardGetFragmentAnimPop(): Node {
  return fragmentReveal('reward_get_fragment_anim_pop');
}
