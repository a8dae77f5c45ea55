/*
 * Lays out the card table page, with a tab bar above the area for the selected tab's page. The tab
 * view receives the bar, the two page builders and the node they belong in.
 */
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { fullScreen, scenery, tabBar } from '../../../ui/kit';
import { CardPackageTabUI } from '../../card_package_tab_ui';
import { pageArea } from '../../page_area';
import cardRoot from './card_root';
import cardSkillRoot from './card_skill_root';

/** The fourth page of the main view: all cards, on one tab for soldiers and one for skills. */
export default function cardBottom(): Node {
  const tabs = tabBar('tabs', {
    w: 500,
    h: 72,
    tabs: [
      { name: 'toggle1', text: 'ui.labelButtonMyCardName' },
      { name: 'toggle2', text: 'ui.labelButtonMySkillCardName' },
    ],
  });
  // The bar spans 98 to 98 + 72 = 170 from the top, so the page area at 176 begins 6 below it.
  // Move both together.
  tabs.node.addComponent(use(Widget, { top: 98, horizontalCenter: 0 }));
  const tabRoot = pageArea(176);
  // The builders are passed as functions, not as built nodes, and stand in the order of the
  // toggles: soldiers, then skills.
  const made = node(
    'card_bottom',
    { w: 720, h: 1280 },
    fullScreen(),
    use(CardPackageTabUI, {
      tabToggleContainer: tabs,
      tabPrefabArray: [cardRoot, cardSkillRoot],
      tabRoot,
    }),
    scenery('back', 'images/places/card_table', { w: 1040, h: 1640 }),
    currencyCounters(
      'currencies',
      ['cardUpgradePoint', 'actionPoint'],
      { refill: true },
      use(Widget, { top: 20, left: 13 }),
    ),
    tabs,
    tabRoot,
  );
  return nameForGuide(made, ...tabs.toggles);
}
