/*
 * Supplies the strip with the equipped skill cards, one entry per type in the order of
 * `equipSkillTypes`. A type without a card stays as undefined, so the later entries keep their
 * places.
 */
import { GameDefine } from '../data/game_define';
import { CardEquipStripUI } from './card_equip_strip_ui';
import { equipSkillTypes, type LocalCard } from './local_card';
import type { LocalCardPackage } from './local_card_package';

export class CardSkillEquipSimpleUI extends CardEquipStripUI {
  protected override readonly picker = GameDefine.prefabCardSkillEquipUI;

  protected override getEquipped(cards: LocalCardPackage): (LocalCard | undefined)[] {
    return equipSkillTypes.map((type) => cards.equipSkillCardDic[type]);
  }

  /** Without a skill there is nothing to choose from. */
  protected override canOpenPicker(): boolean {
    return this.getEquipped(this.cards).some((card) => card);
  }
}
