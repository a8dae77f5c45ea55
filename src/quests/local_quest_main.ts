import { LocalStage } from '../campaign/local_stage';
import { sConstConfig } from '../data/const_config';
import { sQuestMainConfig } from '../data/quest_main_config';
import type { QuestRow } from '../data/quest_row';
import { QuestChain } from './quest_chain';
import { sQuestMainEvent } from './quest_event';

/** The main quest: a series of quests about stages and buildings. */
export class LocalQuestMain extends QuestChain {
  constructor() {
    super('playerQuestMain', sQuestMainConfig, sQuestMainEvent.completed);
  }

  getQuestMainReward(): string {
    return this.currentQuest?.reward ?? '';
  }

  getQuestMainEntry(): QuestRow | undefined {
    return this.currentQuest;
  }

  /** 0 when all main quests are done. */
  getQuestMainID(): number {
    return this.currentQuest?.id ?? 0;
  }

  isQuestMainDone(): boolean {
    return this.record.isDone;
  }

  /** True when the player has reached the stage that unlocks the main quest. */
  isQuestMainOpen(): boolean {
    const stage = this.localModel.getModule(LocalStage).getCurrentBattleStageID();
    return stage >= sConstConfig.config.mainQuestOpenStage;
  }
}
