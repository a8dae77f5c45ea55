/*
 * Connects the event's quest list to the shared claim logic of `QuestClaims` and adds the festival
 * days as a condition. The constructor hands over the save table, the list, the reason for a
 * repeated payment and the event that reports it.
 */
import { sNianActivityConfig, sNianConstConfig } from '../data/nian_activity_config';
import { eReasonType } from '../economy/reason_type';
import { SaveTable } from '../framework/save_table';
import { isFestivalOpen } from '../quests/festival_time';
import { QuestClaims } from '../quests/quest_claims';
import { sLocalQuestNianEvent } from './local_nian_event';

export class LocalQuestNianPlayerRecord {
  oid = 0;
}

/** The quests of the new-year event. They count the damage to the beast in all battles. */
export class LocalQuestNian extends QuestClaims {
  private readonly player = new SaveTable(this, 'questNianPlayer', () => new LocalQuestNianPlayerRecord());

  constructor() {
    super({
      questTable: 'questNian',
      list: sNianActivityConfig,
      reasons: { questAgain: eReasonType.adCollectNianQuest },
      events: { adCollectQuest: sLocalQuestNianEvent.adCollectNianQuest },
    });
  }

  override start(): void {
    super.start();
    this.player.changed();
  }

  isSystemOpened(): boolean {
    return isFestivalOpen(sNianConstConfig.config);
  }

  /**
   * Outside the festival days the answer is false, even if a finished quest is still unpaid.
   */
  hasReward(): boolean {
    return this.isSystemOpened() && this.hasQuestReward();
  }
}
