/*
 * Configures the shared card picker for choosing battle skills, with three slots and a lower
 * dialog than the one for soldiers.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { CardEquipSkillPackageIconUI } from '../../card_equip_skill_package_icon_ui';
import { CardEquipSkillTopIconUI } from '../../card_equip_skill_top_icon_ui';
import { CardEquipSkillUI } from '../../card_equip_skill_ui';
import { cardPicker } from '../../card_picker';

export default function battleSelectSkillPop(): Node {
  return cardPicker('battle_select_skill_pop', {
    title: 'ui.labelButtonSelectSkillName',
    empty: 'ui.labelBattleSelectSkillBt2',
    slot: CardEquipSkillTopIconUI,
    slots: 3,
    cell: CardEquipSkillPackageIconUI,
    h: 540,
    // The view can only be made here, because it needs the slot icons that arrive as the argument.
    view: (cardIconUIArray) => use(CardEquipSkillUI, { cardIconUIArray }),
  });
}
