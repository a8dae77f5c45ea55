import { LocalStage } from '../campaign/local_stage';
import { sConstConfig } from '../data/const_config';
import type { QuestRunRow } from '../data/quest_daily_config';
import type { Table } from '../data/table';
import type { EventName } from '../engine/event';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary } from '../framework/save_table';
import { LocalQuest } from './local_quest';
import { LocalQuestEvent } from './local_quest_event';
import type { Quest } from './quest';
import { sDailyQuestError } from './quest_error';

/** The state of one series of quests. `questID` is its current quest. */
export class QuestRunRecord {
  oid = 0;
  cid = 0;
  questID = 0;
  /** True when the last quest was claimed. */
  isDone = false;
}

/** Several series of quests. Each has one current quest. The next one starts with the progress of the quest before. */
export abstract class QuestRuns extends LocalModule {
  static override readonly registerAfter = [LocalQuestEvent];

  protected readonly table: SaveDictionary<QuestRunRecord>;

  constructor(
    tableName: string,
    readonly runs: Table<QuestRunRow>,
    /** Emitted when a quest was claimed. */
    private readonly completed: EventName,
    makeRecord: () => QuestRunRecord,
  ) {
    super();
    this.table = new SaveDictionary(this, tableName, makeRecord);
  }

  protected get quests(): LocalQuest {
    return this.localModel.getModule(LocalQuest);
  }

  isSystemOpen(): boolean {
    return this.localModel.getModule(LocalStage).isSystemIsOpened(sConstConfig.config.storeUnlockStage);
  }

  override load(): void {
    for (const id of Object.keys(this.table.data)) {
      if (!this.runs.getEntry(id)) delete this.table.data[id];
    }
  }

  /** Adds the current quest of every series. A series starts again if an update has removed its saved quest. */
  protected open(): void {
    for (const row of Object.values(this.runs.config)) {
      const record = this.table.get(row.id) ?? this.table.create(row.id);
      if (record.isDone) continue;
      const isWithin = row.questBegin <= record.questID && record.questID <= row.questEnd;
      this.startQuest(record, isWithin ? record.questID : row.questBegin);
    }
  }

  getRecord(id: number): QuestRunRecord | undefined {
    return this.table.get(id);
  }

  /** Whether the quest dialog shows the series. */
  isListed(_id: number): boolean {
    return true;
  }

  /** Returns a code of `sDailyQuestError`. */
  checkCommit(id: number): number {
    const record = this.getRecord(id);
    if (!record) return sDailyQuestError.systemError;
    if (record.isDone) return sDailyQuestError.commitErrorDone;
    const isCompleted = this.quests.isCompleted(record.questID);
    return isCompleted ? sDailyQuestError.noError : sDailyQuestError.commitErrorUncomplete;
  }

  /** Gives the reward of the current quest and starts the next one. */
  commit(id: number): number {
    const code = this.checkCommit(id);
    if (code) return code;
    const record = this.getRecord(id)!;
    const quest = this.quests.commitQuest(record.questID)!;
    if (record.questID === this.runs.getEntry(id)!.questEnd) record.isDone = true;
    else copyProgress(quest, this.startQuest(record, record.questID + 1));
    this.table.changed();
    sGGame.emit(this.completed);
    return 0;
  }

  /** Reward of the current quest. Empty when the series is done. */
  protected getReward(id: number): string {
    const record = this.getRecord(id);
    return (record && !record.isDone && this.quests.getQuest(record.questID)?.entry.reward) || '';
  }

  hasAnyThingTodo(): boolean {
    return Object.values(this.runs.config).some(({ id }) => !this.checkCommit(id));
  }

  protected startQuest(record: QuestRunRecord, questID: number): Quest | undefined {
    if (record.questID !== questID) this.quests.removeQuest(record.questID);
    record.questID = questID;
    this.table.changed();
    return this.quests.addQuest(questID);
  }
}

function copyProgress(from: Quest, to: Quest | undefined): void {
  to?.conditions.forEach((condition, i) => {
    condition.setNumber(from.conditions[i].value);
  });
}
