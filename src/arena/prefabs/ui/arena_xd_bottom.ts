/*
 * Builds a pop-up with a bar of two tabs above an area for pages. `ArenaCardTabMainUI` gets the
 * bar, the page prefabs and the empty `pages` node that serves as their root.
 */
import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { popFrame, tabBar } from '../../../ui/kit';
import { ArenaCardTabMainUI } from '../../heroes/arena_card_tab_main_ui';
import arenaTabCard1 from './arena_tab_card1';
import arenaTabCard2 from './arena_tab_card2';

export default function arenaXdBottom(): Node {
  const tabs = tabBar('tabs', {
    y: 424,
    w: 480,
    h: 76,
    tabs: [
      { name: 'toggle1', text: 'ui.labelButtonXdCardFyName1' },
      { name: 'toggle2', text: 'ui.labelButtonXdCardFyName2' },
    ],
  });
  const pages = node('pages', { y: -40, w: 600, h: 800 });
  // The tabs and pages are passed twice, to the view as references and to the frame as children.
  return popFrame(
    'arena_xd_bottom',
    { title: 'ui.labelArenaXdCardName3', w: 660, h: 1040 },
    use(ArenaCardTabMainUI, {
      tabToggleContainer: tabs,
      tabPrefabArray: [arenaTabCard2, arenaTabCard1],
      tabRoot: pages,
    }),
    tabs,
    pages,
  );
}
