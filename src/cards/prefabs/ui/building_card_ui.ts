/*
 * Lays out the temple page: a heading with two tab buttons and two icon buttons, above the area
 * that holds the tab's page. One view component gets the tab buttons, the free-pull button and the
 * page holder, and the library button calls back into it.
 */
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { badge, fullScreen, iconButton, scenery, thumb } from '../../../ui/kit';
import { TabPages } from '../../../ui/widgets/tab_pages';
import { CardUI } from '../../card_ui';
import { pageArea } from '../../page_area';
import { tabButton } from '../../tab_button';
import cardPackageRoot from './card_package_root';
import drawCardRoot from './draw_card_root';

/** The third page of the main view: the temple, where the player pulls cards. */
export default function buildingCardUi(): Node {
  // At 170 wide, the tabs centred at -262 and -84 span -347 to -177 and -169 to 1, which leaves a
  // gap of 8.
  const tab = { w: 170, h: 72 };
  const tabs = [
    tabButton('toggle_cards', { ...tab, x: -262, text: 'ui.cardTabAll' }),
    tabButton('toggle_pull', { ...tab, x: -84, text: 'ui.cardTabPull' }),
  ];
  // The touch areas are lower than the icons, because the settings button is above them.
  const icon = { w: 72, h: 72, y: -2, touchArea: { y: -8, w: thumb, h: thumb } };
  const free = iconButton(
    'button_js',
    'icon/moon',
    { ...icon, x: 166, text: 'ui.labelGaojiJsName' },
    node('Background', {}, badge('reddot', { x: 36, y: 32 })),
  );
  // The heading ends at 84 + 90 = 174 from the top, so the page starts 10 below it.
  const tabRoot = pageArea(184);
  // The order of the pages must match that of the tab buttons: all cards first, then the pulls.
  const view = use(CardUI, {
    tabButtons: tabs,
    jsButton: free,
    pages: new TabPages(tabRoot, [cardPackageRoot, drawCardRoot]),
  });
  return node(
    'card_draw_root',
    { w: 720, h: 1280 },
    fullScreen(),
    view,
    scenery('back', 'images/places/temple', { w: 1040, h: 1640 }),
    currencyCounters('currencies', ['pullCardPoint'], {}, use(Widget, { top: 20, left: 13 })),
    tabRoot,
    node(
      'heading',
      { w: 700, h: 90 },
      use(Widget, { top: 84, horizontalCenter: 0 }),
      tabs,
      free,
      iconButton('button_library', 'icon/tab_cards', {
        ...icon,
        x: 290,
        text: 'ui.pullCardLibraryBt',
        onClick: () => view.onClickCardLibrary(),
      }),
    ),
  );
}
