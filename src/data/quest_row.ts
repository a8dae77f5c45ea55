import type { ConditionType } from './quest_condition_type';

/** The condition of a quest. */
export interface ConditionEntry {
  conditionType: ConditionType;
  /** A decimal number. 1 by default. */
  conditionRequirement?: string;
  /** Names and numbers, for example "id/1003". */
  conditionParams?: string;
}

export interface QuestRow {
  id: number;
  /** Text key of the title. No screen shows it. */
  name?: string;
  /** Text key. Without it, the quest shows the text of its condition type. */
  desc?: string;
  /** Text key. Replaces the name and number of the reward. */
  rewardDesc?: string;
  /** Not shown: screens show the icon of the reward. */
  icon?: string;
  reward: string;
  /** Only one, because a save stores one number for each quest. */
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

/** Path of a quest icon. */
export const questBox = (number: number): string => `images/images_hw/box${number}`;

/** Text keys for a quest of an activity. No screen shows them, because the activity's list has its own texts. */
export const activityTexts = (id: number): Looks => ({
  name: `quest.questName${id}`,
  desc: `quest.questDesc${id}`,
});
