import type { ConditionType } from './quest_condition_type';

/** What a quest asks for. */
export interface ConditionEntry {
  conditionType: ConditionType;
  /** A decimal number; 1 when left out. */
  conditionRequirement?: string;
  /** Names and numbers, as in "id/1003". */
  conditionParams?: string;
}

/** A quest, whoever gives it. */
export interface QuestRow {
  id: number;
  /** Key of its text. Without it the text is that of the kind of condition. */
  desc?: string;
  reward: string;
  /** One: a save keeps one number for each quest. */
  conditions: [ConditionEntry];
}

type Goal = [type: ConditionType, requirement: number, params?: string];

export function quest(id: number, reward: string, goal: Goal, desc?: string): QuestRow {
  const [conditionType, requirement, params] = goal;
  return {
    id,
    ...(desc ? { desc } : {}),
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
