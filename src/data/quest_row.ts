import type { ConditionType } from './quest_condition_type';

/** What a quest asks for. */
export interface ConditionEntry {
  conditionType: ConditionType;
  /** A decimal number; 1 when left out. */
  conditionRequirement?: string;
  /** Names and numbers, as in "id/1003". */
  conditionParams?: string;
}

export interface QuestRow {
  id: number;
  /** Text key of the title. No screen shows it. */
  name?: string;
  /** Text key. Without it, the quest shows the text of its kind of condition. */
  desc?: string;
  /** Text key, shown in place of the reward's own name and count. */
  rewardDesc?: string;
  /** No screen shows it: the reward has a picture. */
  icon?: string;
  reward: string;
  /** One: a save keeps one number for each quest. */
  conditions: [ConditionEntry];
}

type Looks = Pick<QuestRow, 'name' | 'desc' | 'rewardDesc' | 'icon'>;
type Goal = [type: ConditionType, requirement: number, params?: string];

export function quest(id: number, reward: string, goal: Goal, looks: Looks = {}): QuestRow {
  const [conditionType, requirement, params] = goal;
  return {
    id,
    ...looks,
    reward,
    conditions: [
      {
        conditionType,
        conditionRequirement: `${requirement}`,
        ...(params ? { conditionParams: params } : {}),
      },
    ],
  };
}

/** Pictures of quests are boxes with a number. */
export const questBox = (number: number): string => `images/images_hw/box${number}`;

/** Quests of an activity are named after their id. The activity's own list says what they ask for. */
export const activityTexts = (id: number): Looks => ({
  name: `quest.questName${id}`,
  desc: `quest.questDesc${id}`,
});
