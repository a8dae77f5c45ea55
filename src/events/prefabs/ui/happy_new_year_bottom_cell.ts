/*
 * Builds one row of the quest list from the shared strip and a caption.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { activityStrip } from '../../../quests/activity_strip';
import { look, text } from '../../../ui/kit';
import { QuestNianCellUI } from '../../quest_nian_ui';

export default function happyNewYearBottomCell(): Node {
  const view = use(QuestNianCellUI);
  const caption = text('caption', 'ui.labelActivityChallengeValue', {
    x: -24,
    y: 2,
    w: 296,
    h: 28,
    size: 22,
    color: look.softInk,
    align: 'left',
  });
  const made = activityStrip('happy_new_year_bottom_cell', view, caption);
  // The strip fills in the fields of `view`, so the label can be moved only after that call. It
  // sits above the caption.
  view.questDescLabel.node.y = 34;
  return made;
}
