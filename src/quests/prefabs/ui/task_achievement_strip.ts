/*
 * Builds one row of the achievement list: the shared quest strip, tied to the achievement model.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { LocalQuestAchievement } from '../../local_quest_achievement';
import { QuestCellUI } from '../../quest_cell_ui';
import { questStrip } from '../../quest_strip';

export default (): Node =>
  questStrip('task_achievement_strip', use(QuestCellUI, { owner: LocalQuestAchievement }));
