import { type QuestRow, quest, questBox } from './quest_row';
import { table } from './table';

/** A series of quests. The player completes them one after the other. */
export interface QuestRunRow {
  id: number;
  questBegin: number;
  questEnd: number;
}

const daily = (place: number) => ({ desc: `questDaily.desc${place}`, icon: questBox(place) });

export const dailyQuests: QuestRow[] = [
  quest(10001, 'pullCardPoint/50', ['collectBuildingUpgradePointTimes', 50], daily(1)),
  quest(10101, 'pullCardPoint/50', ['passStageTimes', 15], daily(2)),
  quest(10201, 'pullCardPoint/50', ['upgradeBuildingTimes', 20], daily(3)),
  quest(10301, 'cardUpgradePoint/100', ['pullCardTimes', 5], daily(4)),
  quest(10401, 'cardUpgradePoint/100', ['useSkillTimes', 10], daily(5)),
  quest(10501, 'pullCardPoint/50', ['rewardedVideoAdTimes', 5], daily(6)),
  quest(10601, 'pullCardPoint/50', ['passFubenTimes', 2, 'fubenType/0'], daily(7)),
  quest(10701, 'pullCardPoint/50', ['passFubenTimes', 2, 'fubenType/1'], daily(8)),
  quest(10801, 'pullCardPoint/50', ['passPataTimes', 1], daily(9)),
];

/** The daily quests. Each series has only one quest. Saves hold the id of the series: 1 for quest 10001, 2 for quest 10101. */
export const sQuestDailyConfig = table<QuestRunRow>(
  dailyQuests.map(({ id }) => ({ id: (id - 9901) / 100, questBegin: id, questEnd: id })),
);

/** Rewards of the daily chest, and the points that unlock them. No quest gives such points yet. */
export const sQuestDailyBoxConfig = table([
  { id: 1, point: 30, reward: 'actionPoint/10' },
  { id: 2, point: 60, reward: 'cardUpgradePoint/100' },
  { id: 3, point: 120, reward: 'pullCardPoint/50' },
  { id: 4, point: 180, reward: 'pullCardPoint/100' },
]);
