/*
 * Builds the quest dialog with its two tabs. `QuestRootUI` gets the toggles, an empty root node
 * and the functions that build the pages, which are passed on uncalled.
 */
import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { popFrame, tabBar } from '../../../ui/kit';
import { QuestRootUI } from '../../quest_root_ui';
import taskAchievementBottom from './task_achievement_bottom';
import taskEverydayBottom from './task_everyday_bottom';

export default function taskBottom(): Node {
  const tabs = tabBar('tabs', {
    y: 440,
    w: 600,
    tabs: [
      { name: 'toggle_daily', text: 'ui.labelButtonTaskName' },
      { name: 'toggle_achievement', text: 'ui.labelButtonAchievementName' },
    ],
  });
  const root = node('tab_root', { y: -56 });
  // The builders in `tabPrefabArray` stand in the same order as the toggles, daily first and
  // achievements second. Change both lists together.
  const made = popFrame(
    'task_bottom',
    { title: 'ui.labelFunctionButtonTask', w: 680, h: 1090, y: -16 },
    use(QuestRootUI, {
      tabToggleContainer: tabs,
      tabRoot: root,
      tabPrefabArray: [taskEverydayBottom, taskAchievementBottom],
    }),
    tabs,
    root,
  );
  return nameForGuide(made, ...tabs.toggles);
}
