/*
 * Supplies the strip with the equipped soldiers. The dictionary is keyed by card id, so they come
 * in ascending order of id.
 */
import { GameDefine } from '../data/game_define';
import { CardEquipStripUI } from './card_equip_strip_ui';
import type { LocalCard } from './local_card';
import type { LocalCardPackage } from './local_card_package';

export class CardSoldierEquipSimpleUI extends CardEquipStripUI {
  protected override readonly picker = GameDefine.prefabCardSoldierEquipUI;

  protected override getEquipped(cards: LocalCardPackage): LocalCard[] {
    return Object.values(cards.equipSoldierCardDic);
  }
}
