/*
 * Fills a node with one icon per card of an age and keeps the icon nodes for the next call, until
 * `clear` destroys them.
 */
import { CardIconUI } from '../cards/card_icon_ui';
import { LocalCardPackage } from '../cards/local_card_package';
import { openCard } from '../cards/open_card';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';

/** Shows the cards of an age, soldiers first. A tap on a card opens its details. */
export class AgeCards {
  private cells: Node[] = [];

  constructor(private readonly makeCell: () => Node) {}

  show(root: Node, age: number): void {
    const cards = sGGame.localModel
      .getModule(LocalCardPackage)
      .getCardArrayByAge(age)
      .sort((a, b) => Number(b.isSoldierCard) - Number(a.isSoldierCard));
    cards.forEach((card, i) => {
      this.cells[i] ??= this.makeCell();
      this.cells[i].getComponent(CardIconUI)!.init(card, openCard);
      this.cells[i].active = true;
      // A reused cell has its parent already and stays there, even if `root` is another node.
      if (!this.cells[i].parent) root.addChild(this.cells[i]);
    });
    // With 5 cells and 3 cards, cells 3 and 4 are hidden and wait for a longer list.
    for (const cell of this.cells.slice(cards.length)) cell.active = false;
  }

  clear(): void {
    for (const cell of this.cells) cell.destroy();
    this.cells = [];
  }
}
