/*
 * Lists the soldier cards of the collection, ordered by age within each rank, and fills the list
 * again when the equipment changes.
 */
import { GameDefine } from '../data/game_define';
import { sGGame } from '../framework/g_game';
import { CardListPageUI } from './card_list_page_ui';
import type { LocalCard } from './local_card';
import { sLocalCardEvent } from './local_card_event';

export class CardPackageTabSoldierUI extends CardListPageUI {
  protected override readonly types = GameDefine.filterSoldierCardTypeArray;

  override onEnable(): void {
    super.onEnable();
    // `fill` is used because `filter` does nothing for the index that is already active.
    sGGame.on(sLocalCardEvent.changeEquip, () => this.fill(this.filterIndex), this);
  }

  protected override getCards(type?: string): LocalCard[] {
    return this.cards.getSoldierCardArray(type);
  }

  /**
   * Owned cards with the highest `unlockAge` come first, other cards with the lowest. For owned
   * cards of ages 2 and 5, `ages` is -3 and the result 3, so age 5 leads. Equal ages fall back to
   * the ids. Checking `a` is enough, because cards that differ in `isActive` were ordered by
   * `ranks`.
   */
  protected override compareLast(a: LocalCard, b: LocalCard): number {
    const ages = a.entry.unlockAge - b.entry.unlockAge;
    return (a.isActive() ? -ages : ages) || super.compareLast(a, b);
  }
}
