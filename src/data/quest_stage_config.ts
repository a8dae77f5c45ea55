import { type QuestRow, quest } from './quest_row';
import { table } from './table';

/** The kinds of these rewards do not exist yet. */
export const milestoneQuests: QuestRow[] = [
  quest(30001, 'fragment/100', ['passStage', 25]),
  quest(30002, 'gem/25', ['passStage', 50]),
];

/** Milestones of the campaign, beside the main quest. */
export const sQuestStageConfig = table(milestoneQuests.map(({ id }, i) => ({ id: i + 1, questID: id })));
