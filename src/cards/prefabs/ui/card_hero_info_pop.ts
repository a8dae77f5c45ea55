import type { Node } from '../../../engine/node';
import { CardHeroInfoUI } from '../../card_hero_info_ui';
import { cardInfoPop } from '../../card_info_pop';

export default function cardHeroInfoPop(): Node {
  return cardInfoPop('card_hero_info_pop', CardHeroInfoUI);
}
