/*
 * Configures the shared card page for soldiers, with a strip of five slots, the soldier filter
 * types and counts switched on. The view and the strip are separate components, both made here.
 */
import { GameDefine } from '../../../data/game_define';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { CardPackageTabSoldierUI } from '../../card_package_tab_soldier_ui';
import { cardPage } from '../../card_page';
import { CardSoldierEquipSimpleUI } from '../../card_soldier_equip_simple_ui';

/** The tab with the soldier cards. */
export default function cardRoot(): Node {
  return cardPage('card_root', {
    view: use(CardPackageTabSoldierUI),
    strip: use(CardSoldierEquipSimpleUI),
    slots: 5,
    choose: 'ui.labelButtonSelectCardName',
    types: GameDefine.filterSoldierCardTypeArray,
    counts: true,
  });
}
