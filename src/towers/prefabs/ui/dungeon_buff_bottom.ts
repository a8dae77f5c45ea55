/*
 * Builds a framed dialog whose two tabs share one content area. The tab bar, the page root and the
 * two page builders go to PataBuffTabUI; the builders are handed over uncalled, history first and
 * list second.
 */
import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { patch, popFrame, tabBar } from '../../../ui/kit';
import { PataBuffTabUI } from '../../pata/pata_buff_tab_ui';
import dungeonBuffHistoryPreview from './dungeon_buff_history_preview';
import dungeonBuffList from './dungeon_buff_list';

export default function dungeonBuffBottom(): Node {
  const tabs = tabBar('tabs', {
    y: 404,
    w: 600,
    tabs: [
      { name: 'toggle1', text: 'ui.labelButtonDungeonBuffName1' },
      { name: 'toggle2', text: 'ui.labelButtonDungeonBuffName2' },
    ],
  });
  // Has the same y as the well and comes after it among the children, so a page lies over the
  // well.
  const pages = node('pages', { y: -54 });
  return popFrame(
    'dungeon_buff_bottom',
    { title: 'ui.labelDungeonBuffBt', w: 690, h: 1010 },
    use(PataBuffTabUI, {
      tabToggleContainer: tabs,
      tabPrefabArray: [dungeonBuffHistoryPreview, dungeonBuffList],
      tabRoot: pages,
    }),
    patch('well', 'ui/well', { y: -54, w: 636, h: 824 }),
    tabs,
    pages,
  );
}
