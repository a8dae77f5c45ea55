import { LocalStage } from '../campaign/local_stage';
import type { ActivityAgeRow, ActivityQuestRow } from '../data/long_activity_rows';
import type { Table } from '../data/table';
import type { eReasonType } from '../economy/reason_type';
import { SaveDictionary } from '../framework/save_table';
import { ClaimRecord, checkAgain, markClaimed } from './claim_record';
import { type ClaimsPlan, QuestClaims } from './quest_claims';
import type { RewardEvent } from './quest_event';

interface Plan extends ClaimsPlan<ActivityQuestRow> {
  /** Name of the table in the save. */
  ageTable: string;
  ages: Table<ActivityAgeRow>;
  /** Reasons for the reward of an age, and for the second reward of an age or a quest. */
  reasons: { age: eReasonType; ageAgain: eReasonType; questAgain: eReasonType };
  /** Emitted with the reward that was given. */
  events: { commitAgeQuest: RewardEvent; adCollectAge: RewardEvent; adCollectQuest: RewardEvent };
}

/** An activity of several days. It has a reward for each age, and a list of quests that grows with each age. */
export abstract class LongActivity extends QuestClaims<ActivityQuestRow> {
  private readonly ageRecords: SaveDictionary<ClaimRecord>;

  constructor(override readonly plan: Plan) {
    super(plan);
    this.ageRecords = new SaveDictionary(this, plan.ageTable, () => new ClaimRecord());
  }

  abstract isInActivePeriod(): boolean;
  /** The player's age, as far as it counts for this activity. */
  protected abstract readonly reachedAge: number;

  override start(): void {
    for (const { id } of Object.values(this.plan.ages.config)) {
      if (!this.ageRecords.get(id)) this.ageRecords.create(id);
    }
    super.start();
  }

  // --- rewards for ages -------------------------------------------------------------------------------------

  getAgeQuestEntry(id: number): ActivityAgeRow {
    return this.plan.ages.getEntry(id)!;
  }

  getAgeQuestRecord(id: number): ClaimRecord {
    return this.ageRecords.get(id)!;
  }

  /** Returns 0 if the reward can be taken, 1 if it was taken or the age isn't reached. */
  checkCommitAgeQuest(id: number): number {
    const { age } = this.getAgeQuestEntry(id);
    return this.getAgeQuestRecord(id).isDone || this.reachedAge < age ? 1 : 0;
  }

  commitAgeQuest(id: number, doubled = false): number {
    const code = this.checkCommitAgeQuest(id);
    if (code) return code;
    markClaimed(this.ageRecords, id, doubled);
    const { reasons, events } = this.plan;
    this.pay(this.getAgeReward(id), doubled ? 2 : 1, reasons.age, events.commitAgeQuest);
    return 0;
  }

  /** Returns 0 if the reward can be taken a second time, 1 if it wasn't taken yet, 2 if it can't be taken again. */
  checkAdCollectAgeQuest(id: number): number {
    return checkAgain(this.getAgeQuestRecord(id));
  }

  /** Call this after the video. */
  adCollectAgeQuest(id: number): number {
    const code = this.checkAdCollectAgeQuest(id);
    if (code) return code;
    markClaimed(this.ageRecords, id, true);
    this.pay(this.getAgeReward(id), 1, this.plan.reasons.ageAgain, this.plan.events.adCollectAge);
    return 0;
  }

  getAgeReward(id: number): string {
    return this.getAgeQuestEntry(id).reward;
  }

  // --- quests -----------------------------------------------------------------------------------------------

  protected override isListed({ activeAge }: ActivityQuestRow): boolean {
    return activeAge <= this.reachedAge;
  }

  override isUnlocked({ unlockStage }: ActivityQuestRow): boolean {
    return this.localModel.getModule(LocalStage).isSystemIsOpened(unlockStage);
  }

  // --- the whole activity ----------------------------------------------------------------------------------

  hasReward(): boolean {
    return this.isInActivePeriod() && (this.hasAgeReward() || this.hasQuestReward());
  }

  /** True when the player has taken the rewards of all reached ages and of all unlocked quests. */
  isAllQuestFinished(): boolean {
    const isOpen = (row: ActivityQuestRow) =>
      this.isUnlocked(row) && this.getQuest(row.id)?.isCommited() === false;
    return !this.hasAgeReward() && !Object.values(this.plan.list.config).some(isOpen);
  }

  private hasAgeReward(): boolean {
    return Object.values(this.plan.ages.config).some(({ id }) => !this.checkCommitAgeQuest(id));
  }
}
