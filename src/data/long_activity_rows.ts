import type { QuestClaimRow } from './quest_claim_rows';
import type { ConditionType } from './quest_condition_type';
import { activityTexts, type QuestRow, quest } from './quest_row';

/** The reward for reaching an age during a long activity. */
export interface ActivityAgeRow {
  id: number;
  age: number;
  reward: string;
}

/** A quest of a long activity. */
export interface ActivityQuestRow extends QuestClaimRow {
  /** Listed from this age on. */
  activeAge: number;
  /** Locked until the player has passed this campaign stage. 0 if it is never locked. */
  unlockStage: number;
}

/** Goals that are listed from the same age on. */
export interface ActivityGoals {
  activeAge: number;
  goals: [type: ConditionType, requirement: number, reward: string, unlockStage?: number][];
}

/** Makes the list of a long activity, and the quests that it refers to. */
export function activityList(
  name: string,
  firstQuest: number,
  ages: ActivityGoals[],
): { rows: ActivityQuestRow[]; quests: QuestRow[] } {
  const all = ages.flatMap(({ activeAge, goals }) => goals.map((goal) => ({ activeAge, goal })));
  return {
    rows: all.map(({ activeAge, goal: [, , , unlockStage = 0] }, i) => ({
      id: i + 1,
      name: `${name}.name${i + 1}`,
      ...(unlockStage ? { conditionDesc: `${name}.desc${i + 1}` } : {}),
      activeAge,
      unlockStage,
      questID: firstQuest + i,
      doubleEnable: true,
    })),
    quests: all.map(({ goal: [type, requirement, reward] }, i) =>
      quest(firstQuest + i, reward, [type, requirement], activityTexts(firstQuest + i)),
    ),
  };
}
