import { nhoursQuests } from './nhours_config';
import { nhours2Quests } from './nhours2_config';
import { nianQuests } from './nian_activity_config';
import { pataQuests } from './pata_activity_config';
import { achievementQuests } from './quest_achievement_config';
import { activityQuests } from './quest_activity_config';
import { dailyQuests } from './quest_daily_config';
import { mainQuests } from './quest_main_config';
import type { QuestRow } from './quest_row';
import { milestoneQuests } from './quest_stage_config';
import { table } from './table';

/** All quests of the game. Each feature defines its own quests in one of the files above. */
export const sQuestConfig = table<QuestRow>([
  ...dailyQuests,
  ...mainQuests,
  ...milestoneQuests,
  ...achievementQuests,
  ...activityQuests,
  ...nhoursQuests,
  ...nhours2Quests,
  ...pataQuests,
  ...nianQuests,
]);
