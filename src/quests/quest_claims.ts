import type { QuestClaimRow } from '../data/quest_claim_rows';
import { sQuestConfig } from '../data/quest_config';
import type { Table } from '../data/table';
import { LocalReward } from '../economy/local_reward';
import type { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary } from '../framework/save_table';
import { ClaimRecord, checkAgain, markClaimed } from './claim_record';
import { LocalQuest } from './local_quest';
import { LocalQuestEvent } from './local_quest_event';
import type { Quest } from './quest';
import type { RewardEvent } from './quest_event';

export interface ClaimsPlan<Row extends QuestClaimRow = QuestClaimRow> {
  /** Name of the table in the save. */
  questTable: string;
  list: Table<Row, number>;
  /** Reason for a reward that is taken a second time. */
  reasons: { questAgain: eReasonType };
  /** Emitted with the reward when it was taken a second time. */
  events: { adCollectQuest: RewardEvent };
}

/** The quests of an activity. A video doubles a reward when it is taken, or gives it a second time later. */
export abstract class QuestClaims<Row extends QuestClaimRow = QuestClaimRow> extends LocalModule {
  static override readonly registerAfter = [LocalQuestEvent];

  protected readonly questRecords: SaveDictionary<ClaimRecord>;

  constructor(readonly plan: ClaimsPlan<Row>) {
    super();
    this.questRecords = new SaveDictionary(this, plan.questTable, () => new ClaimRecord());
  }

  protected get quests(): LocalQuest {
    return this.localModel.getModule(LocalQuest);
  }

  /** All quests are added now, so that they make progress before the activity starts. */
  override start(): void {
    for (const { id, questID } of Object.values(this.plan.list.config)) {
      const record = this.questRecords.get(id) ?? this.questRecords.create(id);
      if (!record.isDone) this.quests.addQuest(questID);
    }
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  getQuestRecord(id: number): ClaimRecord {
    return this.questRecords.get(id)!;
  }

  getQuestEntry(id: number): Row {
    return this.plan.list.getEntry(id)!;
  }

  getQuest(id: number): Quest | undefined {
    return this.quests.getQuest(this.getQuestEntry(id).questID);
  }

  getQuestReward(id: number): string {
    return sQuestConfig.getEntry(this.getQuestEntry(id).questID)!.reward;
  }

  /** Records of the quests that are listed now, by row id. */
  getActiveQuestRecordDic(): Record<number, ClaimRecord> {
    const rows = Object.values(this.plan.list.config).filter((row) => this.isListed(row));
    return Object.fromEntries(rows.map(({ id }) => [id, this.getQuestRecord(id)]));
  }

  protected isListed(_row: Row): boolean {
    return true;
  }

  isUnlocked(_row: Row): boolean {
    return true;
  }

  /**
   * Returns 0 if the reward can be taken, 1 if it can be taken a second time, 2 if the quest isn't completed, 3 if it
   * is locked or nothing is left to take, -1 if there is no such quest.
   */
  checkCommitQuest(id: number): number {
    if (!this.checkAdCollectQuest(id)) return 1;
    const row = this.getQuestEntry(id);
    return this.quests.checkCommitQuest(row.questID) || (this.isUnlocked(row) ? 0 : 3);
  }

  /** Emits no event itself, because `sQuestEvent.commit` already contains the reward. */
  commitQuest(id: number, doubled = false): number {
    const code = this.checkCommitQuest(id);
    if (code) return code;
    const { doubleEnable, questID } = this.getQuestEntry(id);
    markClaimed(this.questRecords, id, doubled || !doubleEnable);
    this.quests.commitQuest(questID, doubled && doubleEnable);
    return 0;
  }

  /** Returns 0 if the reward can be taken a second time, 1 if it wasn't taken yet, 2 if it can't be taken again. */
  checkAdCollectQuest(id: number): number {
    return checkAgain(this.getQuestRecord(id));
  }

  /** Call this after the video. */
  adCollectQuest(id: number): number {
    const code = this.checkAdCollectQuest(id);
    if (code) return code;
    markClaimed(this.questRecords, id, true);
    this.pay(this.getQuestReward(id), 1, this.plan.reasons.questAgain, this.plan.events.adCollectQuest);
    return 0;
  }

  protected hasQuestReward(): boolean {
    return Object.keys(this.getActiveQuestRecordDic()).some((id) => !this.checkCommitQuest(Number(id)));
  }

  protected pay(reward: string, multiplier: number, reason: eReasonType, event: RewardEvent): void {
    const rewards = this.localModel.getModule(LocalReward);
    sGGame.emit(event, rewards.takeRewardString(reward, multiplier, reason));
  }
}
