import { sQuestStageConfig } from '../data/quest_stage_config';
import { QuestChain } from './quest_chain';
import { sQuestStageEvent } from './quest_event';

/** The milestones of the campaign. They make progress; no screen shows them yet. */
export class LocalQuestStage extends QuestChain {
  constructor() {
    super('playerQuestStage', sQuestStageConfig, sQuestStageEvent.completed);
  }
}
