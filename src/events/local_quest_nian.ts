import { sNianActivityConfig, sNianConstConfig } from '../data/nian_activity_config';
import { eReasonType } from '../economy/reason_type';
import { isFestivalOpen } from '../quests/festival_time';
import { QuestClaims } from '../quests/quest_claims';
import { sLocalQuestNianEvent } from './local_nian_event';

/** The new year's quests, for what the beast has taken in all battles. */
export class LocalQuestNian extends QuestClaims {
  constructor() {
    super({
      questTable: 'questNian',
      list: sNianActivityConfig,
      reasons: { questAgain: eReasonType.adCollectNianQuest },
      events: { adCollectQuest: sLocalQuestNianEvent.adCollectNianQuest },
    });
  }

  isSystemOpened(): boolean {
    return isFestivalOpen(sNianConstConfig.config);
  }

  hasReward(): boolean {
    return this.isSystemOpened() && this.hasQuestReward();
  }
}
