import { CardHeroInfoUI } from '../cards/card_hero_info_ui';
import { CardIconUI } from '../cards/card_icon_ui';
import { CardSkillInfoUI } from '../cards/card_skill_info_ui';
import { type LocalCard, LocalCardPackage } from '../cards/local_card_package';
import { GameDefine } from '../data/game_define';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGUI } from '../ui/g_ui';

/** The cards that an age brings, soldiers first, each with its details behind a touch. */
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
      if (!this.cells[i].parent) root.addChild(this.cells[i]);
    });
    for (const cell of this.cells.slice(cards.length)) cell.active = false;
  }

  clear(): void {
    for (const cell of this.cells) cell.destroy();
    this.cells = [];
  }
}

function openCard(card: LocalCard): void {
  const prefab = card.isSoldierCard ? GameDefine.prefabSoldierCardInfoPop : GameDefine.prefabSkillCardInfoPop;
  sGUI.openDialogUI(prefab, (node) => {
    const dialog = node?.getComponent(CardHeroInfoUI) ?? node?.getComponent(CardSkillInfoUI);
    if (dialog) dialog.card = card;
  });
}
