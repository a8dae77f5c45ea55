/*
 * Builds a card reveal from `cardReveal`, with the flag set.
 */
import type { Node } from '../../../engine/node';
import { cardReveal } from '../../reward_parts';

export default function rewardCardGetAnimationBottom(): Node {
  return cardReveal('reward_card_get_animation_bottom', true);
}
