import { type QuestRow, quest, questBox } from './quest_row';
import { table } from './table';

/** Quests for some days, with a reward for all of them together. */
export interface QuestActivityRow {
  id: number;
  /** Text keys. No screen shows them. */
  name?: string;
  desc?: string;
  questBegin?: number;
  questEnd?: number;
  reward?: string;
  /** Begins by itself. */
  autoActive?: boolean;
  /** Days from its activation to its beginning. */
  start?: number;
  /** Days. */
  duration?: number;
}

const looksOf = (place: number, box: number) => ({
  name: `activity.questName${place}`,
  desc: `activity.questDesc${place}`,
  icon: questBox(box),
});

export const activityQuests: QuestRow[] = [
  quest(50001, 'randomCardFragment/0/100', ['passStage', 50], looksOf(1, 3)),
  quest(50002, 'randomCardFragment/0/100', ['passStage', 10], looksOf(2, 4)),
];

export const sQuestActivityConfig = table<QuestActivityRow>([
  {
    id: 1,
    name: 'activity.name1',
    desc: 'activity.desc1',
    questBegin: 50001,
    questEnd: 50001,
    reward: 'randomCard/5/1',
    autoActive: false,
    start: 0,
    duration: 3,
  },
  { id: 2 },
]);
