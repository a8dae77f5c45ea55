import type { ConditionType } from './quest_condition_type';
import { activityTexts, type QuestRow, quest } from './quest_row';

/** A quest in the list of an activity. */
export interface QuestClaimRow {
  id: number;
  /** Key of its text. */
  name: string;
  questID: number;
  /** Says what opens it, as long as it is closed. */
  conditionDesc?: string;
  /** Its reward can be had a second time, for a video. */
  doubleEnable: boolean;
}

type Goal = [requirement: number, reward: string];

/** The list of a festival, whose quests all ask for more and more of the same, and the quests behind it. */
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
      // There is only one of each guardian.
      doubleEnable: !reward.startsWith('homeMan/'),
    })),
    quests: goals.map(([requirement, reward], i) =>
      quest(firstQuest + i, reward, [type, requirement], activityTexts(firstQuest + i)),
    ),
  };
}
