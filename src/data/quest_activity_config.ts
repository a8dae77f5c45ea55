import { type QuestRow, quest, questBox } from './quest_row';
import { table } from './table';

/** A group of quests with a time limit, and a reward for completing all of them. */
export interface QuestActivityRow {
  id: number;
  /** Text keys. No screen shows them. */
  name?: string;
  desc?: string;
  questBegin?: number;
  questEnd?: number;
  reward?: string;
  /** True if the game activates it at start-up. */
  autoActive?: boolean;
  /** Days from the activation to the start. */
  start?: number;
  /** Length in days. */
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
