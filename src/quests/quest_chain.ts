import { sQuestConfig } from '../data/quest_config';
import type { QuestRow } from '../data/quest_row';
import type { Table } from '../data/table';
import type { EventName } from '../engine/event';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { storedStep } from '../framework/stored_step';
import { LocalQuest } from './local_quest';
import { LocalQuestEvent } from './local_quest_event';
import type { Quest } from './quest';
import { sQuestMainError } from './quest_error';

export class QuestChainRecord {
  oid = 0;
  /** The present step; 0 before the first start. */
  entryID = 0;
  questID = 0;
  /** Every step is claimed. */
  isDone = false;
}

/** Quests one after the other, from the first step of a table to the last. */
export abstract class QuestChain extends LocalModule {
  static override readonly registerAfter = [LocalQuestEvent];

  private readonly table: SaveTable<QuestChainRecord>;

  constructor(
    tableName: string,
    private readonly steps: Table<{ id: number; questID: number }>,
    /** Tells that a quest was claimed. */
    private readonly completed: EventName<[quest: Quest]>,
  ) {
    super();
    this.table = new SaveTable(this, tableName, () => new QuestChainRecord());
  }

  private get quests(): LocalQuest {
    return this.localModel.getModule(LocalQuest);
  }

  get record(): QuestChainRecord {
    return this.table.data;
  }

  /** Another version of the game may have other steps, and more of them. */
  override start(): void {
    const { record } = this;
    const last = Object.keys(this.steps.config).length;
    const isBeyond = record.entryID > last;
    record.entryID = storedStep(record.entryID, last);
    if (record.isDone || isBeyond) this.goOn();
    else this.enter(this.steps.getEntry(record.entryID) ?? this.steps.getEntry(1)!);
  }

  /** A code of `sQuestMainError`. */
  checkCommit(): number {
    if (this.record.isDone) return sQuestMainError.commitErrorDone;
    const isCompleted = this.quests.isCompleted(this.record.questID);
    return isCompleted ? sQuestMainError.noError : sQuestMainError.commitErrorUncomplete;
  }

  /** Pays the present quest and goes on to the next one. */
  commit(): number {
    const code = this.checkCommit();
    if (code) return code;
    const quest = this.quests.commitQuest(this.record.questID);
    this.goOn();
    sGGame.emit(this.completed, quest!);
    return 0;
  }

  isAnythingToDo(): boolean {
    return !this.checkCommit();
  }

  /** Nothing when all is done. */
  protected get currentQuest(): QuestRow | undefined {
    return this.record.isDone ? undefined : sQuestConfig.getEntry(this.record.questID);
  }

  private goOn(): void {
    const next = this.steps.getEntry(this.record.entryID + 1);
    if (next) this.enter(next);
    else this.leave();
  }

  private enter({ id, questID }: { id: number; questID: number }): void {
    const { record } = this;
    if (record.questID !== questID) this.quests.removeQuest(record.questID);
    this.quests.addQuest(questID);
    Object.assign(record, { entryID: id, questID, isDone: false });
    this.table.changed();
  }

  private leave(): void {
    this.quests.removeQuest(this.record.questID);
    this.record.isDone = true;
    this.table.changed();
  }
}
