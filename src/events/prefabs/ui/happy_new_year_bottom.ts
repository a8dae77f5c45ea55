/*
 * Builds the frame of the event's dialog with its head, the rules button, the tabs and an empty
 * node for the pages. `NianTabUI` gets the pages as functions, not as finished nodes. Their order
 * must match the tabs and `eNianTabType`: 0 is the beast, 1 the signs.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { popFrame, tabBar } from '../../../ui/kit';
import { rulesButton } from '../../../ui/rules_dialog';
import { newYearStyle } from '../../new_year_style';
import { NianTabUI } from '../../nian_tab_ui';
import happyNewYearFu from './happy_new_year_fu';
import happyNewYearNian from './happy_new_year_nian';

const h = 1140;
/**
 * The frame has its origin in the middle, so its upper edge is at 570. The tabs, for example, sit
 * at 570 - 282 = 288.
 */
const top = h / 2;

/** The dialog of the new-year event, with a page for the beast and one for the signs of luck. */
export default function happyNewYearBottom(): Node {
  const tabs = tabBar('tabs', {
    y: top - 282,
    w: 600,
    tabs: [
      { name: 'toggle_nian', text: 'ui.labelButtonHappyNewYearPagingName1' },
      { name: 'toggle_fu', text: 'ui.labelButtonHappyNewYearPagingName2' },
    ],
  });
  const pages = node('pages', { y: -120 });
  const made = popFrame(
    'happy_new_year_bottom',
    { title: 'ui.labelButtonHappyNewYear', ribbon: newYearStyle.ribbon, w: 680, h },
    use(NianTabUI, {
      tabToggleContainer: tabs,
      tabPrefabArray: [happyNewYearNian, happyNewYearFu],
      tabRoot: pages,
    }),
    sprite('head', 'images/new_year/head', { y: top - 136, w: 620, h: 200 }),
    rulesButton('prefabs/ui/happy_new_year_bottom_tips', { x: -268, y: top - 76 }),
    tabs,
    pages,
  );
  return nameForGuide(made, ...tabs.toggles);
}
