import type { Node } from '../../../engine/node';
import { LocalQuestAchievement } from '../../local_quest_achievement';
import { questStrip } from '../../quest_strip';

export default (): Node => questStrip('task_achievement_strip', LocalQuestAchievement);
