/*
 * Configures the shared card picker for choosing soldiers for battle: five slots, multiple
 * selection and soldier-specific icon components.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { CardEquipSoldierPackageIconUI } from '../../card_equip_soldier_package_icon_ui';
import { CardEquipSoldierTopIconUI } from '../../card_equip_soldier_top_icon_ui';
import { CardEquipSoldierUI } from '../../card_equip_soldier_ui';
import { cardPicker } from '../../card_picker';

export default function battleSelectCardPop(): Node {
  return cardPicker('battle_select_card_pop', {
    title: 'ui.labelButtonSelectCardName',
    empty: 'ui.labelBattleSelectCardBt',
    slot: CardEquipSoldierTopIconUI,
    slots: 5,
    cell: CardEquipSoldierPackageIconUI,
    isMultiSelect: true,
    h: 740,
    // The slot icons come in as the callback's argument, so the view works on those instead of
    // making its own.
    view: (cardIconUIArray) => use(CardEquipSoldierUI, { cardIconUIArray }),
  });
}
