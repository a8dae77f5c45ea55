/*
 * Builds one row of the daily list: the shared quest strip, tied to the daily quest model.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { LocalDailyQuest } from '../../local_daily_quest';
import { QuestCellUI } from '../../quest_cell_ui';
import { questStrip } from '../../quest_strip';

export default (): Node => questStrip('task_everyday_strip', use(QuestCellUI, { owner: LocalDailyQuest }));
