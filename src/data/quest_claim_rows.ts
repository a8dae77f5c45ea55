import type { ConditionType } from './quest_condition_type';
import { activityTexts, type QuestRow, quest } from './quest_row';

/** A quest in the list of an activity. */
export interface QuestClaimRow {
  id: number;
  /** Text key. */
  name: string;
  questID: number;
  /** Text key of the unlock condition. Shown while the quest is locked. */
  conditionDesc?: string;
  /** True if the player can get the reward a second time for a video. */
  doubleEnable: boolean;
}

type Goal = [requirement: number, reward: string];

/** Makes the list of an event whose quests have the same condition type, and the quests that it refers to. */
export function festivalList(
  name: string,
  firstQuest: number,
  type: ConditionType,
  goals: Goal[],
): { rows: QuestClaimRow[]; quests: QuestRow[] } {
  return {
    rows: goals.map(([, reward], i) => ({
      id: i + 1,
      name: `${name}.name${i + 1}`,
      questID: firstQuest + i,
      // A player can have each guardian only once.
      doubleEnable: !reward.startsWith('homeMan/'),
    })),
    quests: goals.map(([requirement, reward], i) =>
      quest(firstQuest + i, reward, [type, requirement], activityTexts(firstQuest + i)),
    ),
  };
}
