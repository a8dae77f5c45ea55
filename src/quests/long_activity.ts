import { LocalStage } from '../campaign/local_stage';
import type { ActivityAgeRow, ActivityQuestRow } from '../data/long_activity_rows';
import { sQuestConfig } from '../data/quest_config';
import type { Table } from '../data/table';
import { LocalReward } from '../economy/local_reward';
import type { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary } from '../framework/save_table';
import { LocalQuest } from './local_quest';

/** One reward of the activity. */
export class ActivityClaimRecord {
  oid = 0;
  cid = 0;
  /** Taken. */
  isDone = false;
  /** Taken a second time, for a video. */
  isAdCollected = false;
}

interface Plan {
  /** Names of the tables in the save. */
  ageTable: string;
  questTable: string;
  ages: Table<ActivityAgeRow>;
  list: Table<ActivityQuestRow>;
  /** For the reward of an age, and for either reward once more. */
  reasons: { age: eReasonType; ageAgain: eReasonType; questAgain: eReasonType };
  /** Each with what was given. */
  events: { commitAgeQuest: string; adCollectAge: string; adCollectQuest: string };
}

/**
 * An activity of many days: a reward for each age, and a list of quests that grows with the ages. Each reward can be
 * doubled for a video when it is taken, or be taken once more for one later.
 */
export abstract class LongActivity extends LocalModule {
  readonly plan: Plan;
  private readonly ageRecords: SaveDictionary<ActivityClaimRecord>;
  private readonly questRecords: SaveDictionary<ActivityClaimRecord>;

  constructor(plan: Plan) {
    super();
    this.plan = plan;
    this.ageRecords = new SaveDictionary(this, plan.ageTable, () => new ActivityClaimRecord());
    this.questRecords = new SaveDictionary(this, plan.questTable, () => new ActivityClaimRecord());
  }

  abstract isInActivePeriod(): boolean;
  /** The age that counts here. */
  protected abstract readonly reachedAge: number;

  private get quests(): LocalQuest {
    return this.localModel.getModule(LocalQuest);
  }

  /** The quests make progress long before the activity begins. */
  override start(): void {
    for (const { id } of Object.values(this.plan.ages.config)) {
      if (!this.ageRecords.get(id)) this.ageRecords.create(id);
    }
    for (const { id, questID } of Object.values(this.plan.list.config)) {
      const record = this.questRecords.get(id) ?? this.questRecords.create(id);
      if (!record.isDone) this.quests.addQuest(questID);
    }
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  // --- rewards for ages -------------------------------------------------------------------------------------

  getAgeQuestRecord(id: number): ActivityClaimRecord {
    return this.ageRecords.get(id)!;
  }

  /** 0, or 1 when it is taken or the age not reached. */
  checkCommitAgeQuest(id: number): number {
    const { age } = this.plan.ages.getEntry(id)!;
    return this.getAgeQuestRecord(id).isDone || this.reachedAge < age ? 1 : 0;
  }

  commitAgeQuest(id: number, doubled = false): number {
    const code = this.checkCommitAgeQuest(id);
    if (code) return code;
    this.mark(this.ageRecords, id, doubled);
    const { reasons, events } = this.plan;
    this.pay(this.getAgeReward(id), doubled ? 2 : 1, reasons.age, events.commitAgeQuest);
    return 0;
  }

  /** 0, or 1 before the reward was taken, or 2 after the second time. */
  checkAdCollectAgeQuest(id: number): number {
    return checkAgain(this.getAgeQuestRecord(id));
  }

  /** The caller has shown the video. */
  adCollectAgeQuest(id: number): number {
    const code = this.checkAdCollectAgeQuest(id);
    if (code) return code;
    this.mark(this.ageRecords, id, true);
    this.pay(this.getAgeReward(id), 1, this.plan.reasons.ageAgain, this.plan.events.adCollectAge);
    return 0;
  }

  getAgeReward(id: number): string {
    return this.plan.ages.getEntry(id)!.reward;
  }

  // --- quests -----------------------------------------------------------------------------------------------

  getQuestRecord(id: number): ActivityClaimRecord {
    return this.questRecords.get(id)!;
  }

  /** The quests in the list at present. */
  getActiveQuests(): ActivityQuestRow[] {
    return Object.values(this.plan.list.config).filter(({ activeAge }) => activeAge <= this.reachedAge);
  }

  /**
   * 0, or 1 when it can be taken once more, or 2 while it is not complete, or 3 when it waits for a stage or is all
   * taken, or -1 when there is no such quest.
   */
  checkCommitQuest(id: number): number {
    if (!this.checkAdCollectQuest(id)) return 1;
    const row = this.plan.list.getEntry(id)!;
    return this.quests.checkCommitQuest(row.questID) || (this.isUnlocked(row) ? 0 : 3);
  }

  /** The quests' own event tells what was given. */
  commitQuest(id: number, doubled = false): number {
    const code = this.checkCommitQuest(id);
    if (code) return code;
    this.mark(this.questRecords, id, doubled);
    this.quests.commitQuest(this.plan.list.getEntry(id)!.questID, doubled);
    return 0;
  }

  checkAdCollectQuest(id: number): number {
    return checkAgain(this.getQuestRecord(id));
  }

  adCollectQuest(id: number): number {
    const code = this.checkAdCollectQuest(id);
    if (code) return code;
    this.mark(this.questRecords, id, true);
    this.pay(this.getQuestReward(id), 1, this.plan.reasons.questAgain, this.plan.events.adCollectQuest);
    return 0;
  }

  getQuestReward(id: number): string {
    return sQuestConfig.getEntry(this.plan.list.getEntry(id)!.questID)!.reward;
  }

  isUnlocked({ unlockStage }: ActivityQuestRow): boolean {
    return this.localModel.getModule(LocalStage).isSystemIsOpened(unlockStage);
  }

  // --- all together -----------------------------------------------------------------------------------------

  /** Something can be taken now. */
  hasReward(): boolean {
    return (
      this.isInActivePeriod() &&
      (this.hasAgeReward() || this.getActiveQuests().some(({ id }) => !this.checkCommitQuest(id)))
    );
  }

  /** Everything that can be reached was taken. */
  isAllQuestFinished(): boolean {
    const isOpen = (row: ActivityQuestRow) =>
      this.isUnlocked(row) && this.quests.getQuest(row.questID)?.isCommited() === false;
    return !this.hasAgeReward() && !Object.values(this.plan.list.config).some(isOpen);
  }

  private hasAgeReward(): boolean {
    return Object.values(this.plan.ages.config).some(({ id }) => !this.checkCommitAgeQuest(id));
  }

  private mark(table: SaveDictionary<ActivityClaimRecord>, id: number, isAdCollected: boolean): void {
    Object.assign(table.get(id)!, { isDone: true, isAdCollected });
    table.changed();
  }

  private pay(reward: string, multiplier: number, reason: eReasonType, event: string): void {
    const rewards = this.localModel.getModule(LocalReward);
    sGGame.emit(event, rewards.takeRewardString(reward, multiplier, reason));
  }
}

function checkAgain({ isDone, isAdCollected }: ActivityClaimRecord): number {
  if (!isDone) return 1;
  return isAdCollected ? 2 : 0;
}
