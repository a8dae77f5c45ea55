import { GameDefine } from '../data/game_define';
import { CardListPageUI } from './card_list_page_ui';
import type { LocalCard } from './local_card';

/** The list of all cards. It is a tab next to the pulls. */
export class CardTabPackageUI extends CardListPageUI {
  protected override readonly types = GameDefine.filterSkillCardTypeArray;

  protected override getCards(type?: string): LocalCard[] {
    return this.cards.getCardArray(type);
  }
}
