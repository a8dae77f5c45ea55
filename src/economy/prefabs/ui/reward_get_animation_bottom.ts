/*
 * Builds a card reveal from `cardReveal`, without the flag.
 */
import type { Node } from '../../../engine/node';
import { cardReveal } from '../../reward_parts';

export default function rewardGetAnimationBottom(): Node {
  return cardReveal('reward_get_animation_bottom', false);
}
