import { type QuestActivityRow, sQuestActivityConfig } from '../data/quest_activity_config';
import { LocalReward } from '../economy/local_reward';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary } from '../framework/save_table';
import { sLocalCheckIn7DayEvent } from '../shop/local_check_in_event';
import { LocalQuest } from './local_quest';
import { LocalQuestEvent } from './local_quest_event';
import type { Quest } from './quest';
import { sQuestActivityError } from './quest_error';
import { sQuestActivityEvent } from './quest_event';

export class LocalQuestActivityRecord {
  oid = 0;
  cid = 0;
  /** True when the reward for completing all quests was taken. */
  isDone = false;
  /** Time in seconds. 0 until `active` is called. */
  startTick = 0;
  finishTick = 0;
  /** True after `view` was called. */
  isViewed = false;
}

const daySeconds = 86400;
const now = (): number => Math.floor(sGTime.timestamp() / 1000);

/** Activities of several days. Each has quests, and a reward for completing all of them. No screen shows them. */
export class LocalQuestActivity extends LocalModule {
  static override readonly registerAfter = [LocalQuestEvent];

  private readonly table = new SaveDictionary(this, 'questActivity', () => new LocalQuestActivityRecord());

  private get quests(): LocalQuest {
    return this.localModel.getModule(LocalQuest);
  }

  override load(): void {
    for (const id of Object.keys(this.table.data)) {
      if (!sQuestActivityConfig.getEntry(id)) delete this.table.data[id];
    }
  }

  override start(): void {
    for (const row of Object.values(sQuestActivityConfig.config)) {
      const { startTick, isDone } = this.getActivityRecord(row.id);
      if (startTick && !isDone) this.addQuests(row);
      else if (row.autoActive) this.active(row.id);
    }
    sGGame.on(sLocalCheckIn7DayEvent.checkIn, (day: number) => day === 2 && this.active(1), this);
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  getActivityRecord(id: number): LocalQuestActivityRecord {
    return this.table.get(id) ?? this.table.create(id);
  }

  /** Starts an activity. Has no effect if it was started before, or if the table has no time for it. */
  active(id: number): void {
    const record = this.getActivityRecord(id);
    const row = sQuestActivityConfig.getEntry(id)!;
    if (record.startTick || row.start === undefined || row.duration === undefined) return;
    record.startTick = now() + daySeconds * row.start;
    record.finishTick = record.startTick + daySeconds * row.duration;
    this.table.changed();
    this.addQuests(row);
  }

  isStart(id: number): boolean {
    const { isDone, startTick, finishTick } = this.getActivityRecord(id);
    return !isDone && startTick > 0 && startTick <= now() && now() <= finishTick;
  }

  getRemainSeconds(id: number): number {
    return Math.max(0, this.getActivityRecord(id).finishTick - now());
  }

  /** `index` is the quest's index in the activity, from 0. */
  getQuest(id: number, index: number): Quest | undefined {
    return this.getActivityRecord(id).isDone ? undefined : this.quests.getQuest(questsOf(id)[index]);
  }

  /** Returns a code of `sQuestActivityError`. */
  checkCommitQuest(id: number, index: number): number {
    const quest = this.getQuest(id, index);
    if (!quest) return sQuestActivityError.systemError;
    if (!quest.isCompleted()) return sQuestActivityError.commitErrorUncomplete;
    return quest.isCommited() ? sQuestActivityError.commitErrorDone : sQuestActivityError.noError;
  }

  commitQuest(id: number, index: number): number {
    const code = this.checkCommitQuest(id, index);
    if (code) return code;
    this.quests.commitQuest(questsOf(id)[index]);
    sGGame.emit(sQuestActivityEvent.questCommited);
    return code;
  }

  getQuestTotal(id: number): number {
    return questsOf(id).length;
  }

  getQuestCompleteCount(id: number): number {
    return questsOf(id).filter((questID) => this.quests.getQuest(questID)?.isCommited()).length;
  }

  /** Id of the activity that contains the quest. 0 if there is none. */
  getActivityID(questID: number): number {
    const rows = Object.values(sQuestActivityConfig.config);
    return rows.find(({ id }) => questsOf(id).includes(questID))?.id ?? 0;
  }

  /** Index of the quest in the activity. -1 if the activity doesn't contain it. */
  getActivityQuestIndex(id: number, questID: number): number {
    return questsOf(id).indexOf(questID);
  }

  isViewed(id: number): boolean {
    return this.getActivityRecord(id).isViewed;
  }

  view(id: number): void {
    this.getActivityRecord(id).isViewed = true;
    this.table.changed();
  }

  isAnyThingTodo(): boolean {
    return Object.values(sQuestActivityConfig.config).some(({ id }) => !this.checkCommit(id));
  }

  /** The reward for completing all quests. Empty when it was taken. */
  getActivityReward(id: number): string {
    return (!this.getActivityRecord(id).isDone && sQuestActivityConfig.getEntry(id)?.reward) || '';
  }

  /**
   * Returns 0 if the reward can be taken, 1 before the activity starts or while a quest isn't claimed, 2 if the reward
   * was taken, -1 for an activity without quests.
   */
  checkCommit(id: number): number {
    const { isDone, startTick } = this.getActivityRecord(id);
    if (isDone) return 2;
    if (!questsOf(id).length) return -1;
    const isOpen = (questID: number) => this.quests.getQuest(questID)?.isCommited() === false;
    return !startTick || questsOf(id).some(isOpen) ? 1 : 0;
  }

  /** Gives the reward for completing all quests. */
  commit(id: number): { errorCode: number; rewardResult?: LocalRewardResult } {
    const errorCode = this.checkCommit(id);
    if (errorCode) return { errorCode };
    for (const questID of questsOf(id)) this.quests.removeQuest(questID);
    const reward = this.getActivityReward(id);
    this.getActivityRecord(id).isDone = true;
    this.table.changed();
    const rewards = this.localModel.getModule(LocalReward);
    const rewardResult = rewards.takeRewardString(reward, 1, eReasonType.commitQuest);
    sGGame.emit(sQuestActivityEvent.completed);
    return { errorCode, rewardResult };
  }

  private addQuests({ id }: QuestActivityRow): void {
    for (const questID of questsOf(id)) this.quests.addQuest(questID);
  }
}

function questsOf(id: number): number[] {
  const { questBegin = 1, questEnd = 0 } = sQuestActivityConfig.getEntry(id) ?? {};
  return Array.from({ length: questEnd - questBegin + 1 }, (_, i) => questBegin + i);
}
