/*
 * Configures the shared card page for skills, with a strip of three slots and counts switched on.
 * The battle picker for skills also has three slots, so change the two numbers together.
 */
import { GameDefine } from '../../../data/game_define';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { CardPackageTabSkillUI } from '../../card_package_tab_skill_ui';
import { cardPage } from '../../card_page';
import { CardSkillEquipSimpleUI } from '../../card_skill_equip_simple_ui';

/** The tab with the skill cards and totems. */
export default function cardSkillRoot(): Node {
  return cardPage('card_skill_root', {
    view: use(CardPackageTabSkillUI),
    strip: use(CardSkillEquipSimpleUI),
    slots: 3,
    choose: 'ui.labelButtonSelectSkillName',
    types: GameDefine.filterSkillCardTypeArray,
    counts: true,
  });
}
