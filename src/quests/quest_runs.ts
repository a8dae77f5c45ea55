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

/** One run of quests: which of them is live. */
export class QuestRunRecord {
  oid = 0;
  cid = 0;
  questID = 0;
  /** The last one is claimed. */
  isDone = false;
}

/** Several runs of quests side by side. In each one is live, and goes on to the next with its progress. */
export abstract class QuestRuns extends LocalModule {
  static override readonly registerAfter = [LocalQuestEvent];

  protected readonly table: SaveDictionary<QuestRunRecord>;

  constructor(
    tableName: string,
    readonly runs: Table<QuestRunRow>,
    /** Tells that a quest was claimed. */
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

  /** Gives every run its quest. Another version of the game may have other runs. */
  protected open(): void {
    for (const row of Object.values(this.runs.config)) {
      const record = this.table.get(row.id) ?? this.table.create(row.id);
      if (record.isDone) continue;
      const isWithin = row.questBegin <= record.questID && record.questID <= row.questEnd;
      this.enter(record, isWithin ? record.questID : row.questBegin);
    }
  }

  getRecord(id: number): QuestRunRecord | undefined {
    return this.table.get(id);
  }

  /** A code of `sDailyQuestError`. */
  checkCommit(id: number): number {
    const record = this.getRecord(id);
    if (!record) return sDailyQuestError.systemError;
    if (record.isDone) return sDailyQuestError.commitErrorDone;
    const isCompleted = this.quests.isCompleted(record.questID);
    return isCompleted ? sDailyQuestError.noError : sDailyQuestError.commitErrorUncomplete;
  }

  /** Pays the run's quest and goes on to the next one. */
  commit(id: number): number {
    const code = this.checkCommit(id);
    if (code) return code;
    const record = this.getRecord(id)!;
    const quest = this.quests.commitQuest(record.questID)!;
    if (record.questID === this.runs.getEntry(id)!.questEnd) record.isDone = true;
    else carryOver(quest, this.enter(record, record.questID + 1));
    this.table.changed();
    sGGame.emit(this.completed);
    return 0;
  }

  /** Reward string of the active quest; empty when the run is done. */
  protected getReward(id: number): string {
    const record = this.getRecord(id);
    return (record && !record.isDone && this.quests.getQuest(record.questID)?.entry.reward) || '';
  }

  hasAnyThingTodo(): boolean {
    return Object.values(this.runs.config).some(({ id }) => !this.checkCommit(id));
  }

  protected enter(record: QuestRunRecord, questID: number): Quest | undefined {
    if (record.questID !== questID) this.quests.removeQuest(record.questID);
    record.questID = questID;
    this.table.changed();
    return this.quests.addQuest(questID);
  }
}

function carryOver(from: Quest, to: Quest | undefined): void {
  to?.conditions.forEach((condition, i) => {
    condition.setNumber(from.conditions[i].value);
  });
}
