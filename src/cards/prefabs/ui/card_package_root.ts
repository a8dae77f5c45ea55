/*
 * Configures the shared card page for the temple's tab of all cards. Strip, slots, prompt and card
 * types equal those of the skill tab; the view differs, and `counts` is left out here.
 */
import { GameDefine } from '../../../data/game_define';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { cardPage } from '../../card_page';
import { CardSkillEquipSimpleUI } from '../../card_skill_equip_simple_ui';
import { CardTabPackageUI } from '../../card_tab_package_ui';

/** The tab with all cards, next to the tab with the pulls. */
export default function cardPackageRoot(): Node {
  return cardPage('card_package_root', {
    view: use(CardTabPackageUI),
    strip: use(CardSkillEquipSimpleUI),
    slots: 3,
    choose: 'ui.labelButtonSelectSkillName',
    types: GameDefine.filterSkillCardTypeArray,
  });
}
