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
  /** Id of the current step. 0 before the first start. */
  entryID = 0;
  questID = 0;
  /** True when all steps were claimed. */
  isDone = false;
}

/** A series of quests. The player completes them one after the other, in the order of a table. */
export abstract class QuestChain extends LocalModule {
  static override readonly registerAfter = [LocalQuestEvent];

  private readonly table: SaveTable<QuestChainRecord>;

  constructor(
    tableName: string,
    private readonly steps: Table<{ id: number; questID: number }>,
    /** Emitted when a quest was claimed. */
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

  /** Continues at the saved step. An update of the game may have changed the steps or added new ones. */
  override start(): void {
    const { record } = this;
    const last = Object.keys(this.steps.config).length;
    const isBeyond = record.entryID > last;
    record.entryID = storedStep(record.entryID, last);
    if (record.isDone || isBeyond) this.startNextStep();
    else this.startStep(this.steps.getEntry(record.entryID) ?? this.steps.getEntry(1)!);
  }

  /** Returns a code of `sQuestMainError`. */
  checkCommit(): number {
    if (this.record.isDone) return sQuestMainError.commitErrorDone;
    const isCompleted = this.quests.isCompleted(this.record.questID);
    return isCompleted ? sQuestMainError.noError : sQuestMainError.commitErrorUncomplete;
  }

  /** Gives the reward of the current quest and starts the next one. */
  commit(): number {
    const code = this.checkCommit();
    if (code) return code;
    const quest = this.quests.commitQuest(this.record.questID);
    this.startNextStep();
    sGGame.emit(this.completed, quest!);
    return 0;
  }

  isAnythingToDo(): boolean {
    return !this.checkCommit();
  }

  /** Undefined when all quests are done. */
  protected get currentQuest(): QuestRow | undefined {
    return this.record.isDone ? undefined : sQuestConfig.getEntry(this.record.questID);
  }

  private startNextStep(): void {
    const next = this.steps.getEntry(this.record.entryID + 1);
    if (next) this.startStep(next);
    else this.finish();
  }

  private startStep({ id, questID }: { id: number; questID: number }): void {
    const { record } = this;
    if (record.questID !== questID) this.quests.removeQuest(record.questID);
    this.quests.addQuest(questID);
    Object.assign(record, { entryID: id, questID, isDone: false });
    this.table.changed();
  }

  private finish(): void {
    this.quests.removeQuest(this.record.questID);
    this.record.isDone = true;
    this.table.changed();
  }
}
