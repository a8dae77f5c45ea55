import Decimal from 'decimal.js';
import type { QuestRow } from '../data/quest_row';
import { type QuestStageRow, sQuestStageConfig } from '../data/quest_stage_config';
import { QuestChain } from './quest_chain';
import { sQuestStageEvent } from './quest_event';

export enum eQuestStageState {
  done = 0,
  /** The current milestone. */
  accept = 1,
  unaccept = 2,
}

/** The milestones of the campaign. They count progress and have rewards, but no screen shows them. */
export class LocalQuestStage extends QuestChain {
  constructor() {
    super('playerQuestStage', sQuestStageConfig, sQuestStageEvent.completed);
  }

  getCurrentQuestReward(): string {
    return this.currentQuest?.reward ?? '';
  }

  /** This method and the next one return undefined when all milestones are done. */
  getCurrentQuestEntry(): QuestRow | undefined {
    return this.currentQuest;
  }

  getCurrentQuestStageEntry(): QuestStageRow | undefined {
    return this.record.isDone ? undefined : sQuestStageConfig.getEntry(this.record.entryID);
  }

  /** The number that the current quest requires. 0 when all milestones are done. */
  getRequirement(): Decimal {
    const quest = this.currentQuest;
    return new Decimal(quest ? quest.conditions[0].conditionRequirement || 1 : 0);
  }

  getQuestStageState(step: number): eQuestStageState {
    const { isDone, entryID } = this.record;
    if (isDone || step < entryID) return eQuestStageState.done;
    return step === entryID ? eQuestStageState.accept : eQuestStageState.unaccept;
  }
}
