import type { Node } from '../../../engine/node';
import { LocalDailyQuest } from '../../local_daily_quest';
import { questStrip } from '../../quest_strip';

export default (): Node => questStrip('task_everyday_strip', LocalDailyQuest);
