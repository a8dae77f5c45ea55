import type { QuestClaimRow } from './quest_claim_rows';
import type { ConditionType } from './quest_condition_type';
import { activityTexts, type QuestRow, quest } from './quest_row';

/** The reward for an age, in an activity of many days. */
export interface ActivityAgeRow {
  id: number;
  age: number;
  reward: string;
}

/** A quest in the list of such an activity. */
export interface ActivityQuestRow extends QuestClaimRow {
  /** In the list from this age on. */
  activeAge: number;
  /** Closed until this stage of the campaign is passed. */
  unlockStage: number;
}

/** Goals that enter the list together. */
export interface ActivityGoals {
  activeAge: number;
  goals: [type: ConditionType, requirement: number, reward: string, unlockStage?: number][];
}

/** The rows of an activity's list, and the quests behind them. */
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
