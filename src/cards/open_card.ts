/*
 * Opens the details dialog for a card, picking the prefab by whether it is a soldier card.
 */
import { GameDefine } from '../data/game_define';
import { sGUI } from '../ui/g_ui';
import { CardHeroInfoUI } from './card_hero_info_ui';
import { CardSkillInfoUI } from './card_skill_info_ui';
import type { LocalCard } from './local_card';

export function openCard(card: LocalCard): void {
  const prefab = card.isSoldierCard ? GameDefine.prefabSoldierCardInfoPop : GameDefine.prefabSkillCardInfoPop;
  sGUI.openDialogUI(prefab, (node) => {
    const dialog = node?.getComponent(CardHeroInfoUI) ?? node?.getComponent(CardSkillInfoUI);
    // The prefab carries one view or the other; without either, no card is set.
    if (dialog) dialog.card = card;
  });
}
