/*
 * Defines the campaign milestones and derives one step from each quest. The order of
 * `milestoneQuests` sets both the step number and the picture, so a row inserted in the middle
 * renumbers the steps after it.
 */
import { type QuestRow, quest, questBox } from './quest_row';
import { table } from './table';

export interface QuestStageRow {
  /** The step. */
  id: number;
  /** Pictures of the step. No screen shows them. */
  smallIcon: string;
  bigIcon: string;
  questID: number;
}

export const milestoneQuests: QuestRow[] = [
  quest(30001, 'randomCardFragment/0/100', ['passStage', 25], {
    desc: 'questStage.desc',
    rewardDesc: 'questStage.rewardFragment',
    icon: questBox(6),
  }),
  quest(30002, 'pullCardPoint/25', ['passStage', 50], {
    desc: 'questStage.desc',
    rewardDesc: 'questStage.rewardGem',
    icon: questBox(3),
  }),
];

/** Quests for milestones of the campaign. */
export const sQuestStageConfig = table<QuestStageRow>(
  milestoneQuests.map(({ id }, i) => {
    // Step 1 gets hw43 and step 2 gets hw44, so another milestone would use hw45.
    const icon = `images/images_hw/hw${43 + i}`;
    return { id: i + 1, smallIcon: icon, bigIcon: icon, questID: id };
  }),
);
