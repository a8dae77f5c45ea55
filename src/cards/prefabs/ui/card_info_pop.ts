import type { Node } from '../../../engine/node';
import { cardInfoPop } from '../../card_info_pop';
import { CardSkillInfoUI } from '../../card_skill_info_ui';

export default function cardSkillInfoPop(): Node {
  return cardInfoPop('card_info_pop', CardSkillInfoUI);
}
