import { sPataActivityConfig, sPataActivityConstConfig } from '../../data/pata_activity_config';
import type { LocalRewardResult } from '../../economy/local_reward_result';
import { eReasonType } from '../../economy/reason_type';
import { event } from '../../engine/event';
import { sGLog } from '../../framework/g_log';
import { SaveTable } from '../../framework/save_table';
import { isFestivalOpen } from '../../quests/festival_time';
import { LocalQuest } from '../../quests/local_quest';
import { LocalQuestStat } from '../../quests/local_quest_stat';
import { QuestClaims } from '../../quests/quest_claims';

export const sLocalQuestPataActivityEvent = {
  adCollectPataActivityQuest: event<[result: LocalRewardResult]>('sQuestEvent_adCollectPataActivityQuest'),
} as const;

export class LocalQuestPataPlayerRecord {
  oid = 0;
  /** True until the player opens the season's dialog for the first time. */
  isOpenUIZero = true;
  /** Season of the saved progress. */
  pataSeason = 0;
}

const { config } = sPataActivityConstConfig;

/** A season of the dungeon of time: quests for the floors that the player reaches during the season. */
export class LocalQuestPataActivity extends QuestClaims {
  private readonly player = new SaveTable(this, 'questPataPlayer', () => new LocalQuestPataPlayerRecord());

  constructor() {
    super({
      questTable: 'questPataActivity',
      list: sPataActivityConfig,
      reasons: { questAgain: eReasonType.adCollectPataActivityQuest },
      events: { adCollectQuest: sLocalQuestPataActivityEvent.adCollectPataActivityQuest },
    });
  }

  override start(): void {
    super.start();
    if (this.player.data.pataSeason !== config.season) this.beginSeason();
  }

  isSystemOpened(): boolean {
    return isFestivalOpen(config);
  }

  hasReward(): boolean {
    return this.isSystemOpened() && (this.player.data.isOpenUIZero || this.hasQuestReward());
  }

  /** Call it when the player opens the season's dialog. */
  onOpenUI(): void {
    if (!this.player.data.isOpenUIZero) return;
    this.player.data.isOpenUIZero = false;
    this.player.changed();
  }

  /** Resets the season's quests, but not the dungeon. Uncollected rewards are lost. */
  private beginSeason(): void {
    this.player.data.pataSeason = config.season;
    this.player.changed();
    this.localModel.getModule(LocalQuestStat).setValue('statTopPataActivity', 0);
    for (const { id, questID } of Object.values(sPataActivityConfig.config)) {
      this.localModel.getModule(LocalQuest).resetQuest(questID);
      Object.assign(this.getQuestRecord(id), { isDone: false, isAdCollected: false });
    }
    this.questRecords.changed();
    sGLog.info('activity pt new season');
  }
}
