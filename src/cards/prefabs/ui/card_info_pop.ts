/*
 * Lays out the details dialog of a skill card, which compares two descriptions, the current one
 * and the next, in place of rows of numbers.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { look, plainText } from '../../../ui/kit';
import { cardInfoPop, panelWidth } from '../../card_info_pop';
import { CardSkillInfoUI } from '../../card_skill_info_ui';

export default function cardSkillInfoPop(): Node {
  const words = { y: -18, w: panelWidth - 10, h: 116, size: 27, color: look.white };
  const current = plainText('label_current', '', words);
  // A second label is needed because each panel has its own child.
  const next = plainText('label_next', '', words);
  const view = use(CardSkillInfoUI, { currentStarDesc: current, nextStarDesc: next });
  return cardInfoPop('card_info_pop', view, { h: 786, current: [current], next: [next] });
}
