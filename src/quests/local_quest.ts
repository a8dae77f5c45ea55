/*
 * Keeps a live quest object beside each saved record. `load` rebuilds the objects from the save
 * table, and `addQuest` makes a record and its object together. Progress enters through the
 * condition set, and a callback made in `build` writes it back to the record and announces it. A
 * claimed quest stays here, marked as claimed, until its owner calls `removeQuest` or
 * `resetQuest`.
 */
import { sQuestConfig } from '../data/quest_config';
import { LocalReward } from '../economy/local_reward';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary } from '../framework/save_table';
import { LocalQuestCondition } from './local_quest_condition';
import { LocalQuestRecord, Quest } from './quest';
import { sQuestEvent } from './quest_event';
import { fromSaved, toSaved } from './saved_decimal';

export enum sQuestError {
  /** The player doesn't have this quest. */
  systemError = -1,
  /**
   * Must stay 0, because `commitQuest` takes any other code as a refusal.
   */
  noError = 0,
  commitErrorUncomplete = 2,
  commitErrorDone = 3,
}

/**
 * All active quests. Here they make progress and give their rewards. The features that own the quests add and remove
 * them, and choose the next one.
 */
export class LocalQuest extends LocalModule {
  readonly localQuestCondition = new LocalQuestCondition(this);
  private readonly quests = new Map<number, Quest>();
  private readonly table = new SaveDictionary(this, 'quest', () => new LocalQuestRecord());

  override load(): void {
    // Empties the condition set before the quests are built again. Otherwise conditions of the
    // previous load would still receive progress.
    this.localQuestCondition.load();
    this.quests.clear();
    for (const record of Object.values(this.table.data)) {
      // A record whose quest has left the config is dropped, because `build` needs the entry.
      // `Object.values` made its own array, so deleting from the table inside the loop is fine.
      if (sQuestConfig.getEntry(record.cid)) this.build(record);
      else this.forget(record.cid);
    }
  }

  getQuest(id: number): Quest | undefined {
    return this.quests.get(id);
  }

  /** Returns the existing quest if the player already has it. Returns undefined for an unknown id. */
  addQuest(id: number): Quest | undefined {
    if (!sQuestConfig.getEntry(id)) {
      sGLog.error(`entry is not existed { 'quest':'${id}' } `);
      return undefined;
    }
    return this.getQuest(id) ?? this.build(this.table.create(id));
  }

  removeQuest(id: number): void {
    const quest = this.getQuest(id);
    if (!quest) return;
    sGLog.info('remove quest', id);
    // Without this, the conditions would go on receiving progress and write it into a record that
    // is no longer saved.
    for (const condition of quest.conditions) this.localQuestCondition.removeCondition(condition);
    this.quests.delete(id);
    this.forget(id);
  }

  isCompleted(id: number): boolean {
    return !!this.getQuest(id)?.isCompleted();
  }

  checkCommitQuest(id: number): sQuestError {
    const quest = this.getQuest(id);
    if (!quest) return sQuestError.systemError;
    if (!quest.isCompleted()) return sQuestError.commitErrorUncomplete;
    return quest.isCommited() ? sQuestError.commitErrorDone : sQuestError.noError;
  }

  /** Gives the quest's reward, or twice the reward. Returns undefined if the quest can't be claimed. */
  commitQuest(id: number, double = false): Quest | undefined {
    if (this.checkCommitQuest(id)) return undefined;
    sGLog.info('commit quest', id);
    const quest = this.getQuest(id)!;
    // The claim is recorded before the reward is handed out, so code that reacts to the payout
    // finds the record already marked.
    quest.record.commited = true;
    this.table.changed();
    const rewards = this.localModel.getModule(LocalReward);
    const result = rewards.takeRewardString(quest.entry.reward, double ? 2 : 1, eReasonType.commitQuest);
    quest.paid = result.rewardList;
    sGGame.emit(sQuestEvent.commit, result);
    return quest;
  }

  /** Starts the quest again, with a progress of 0. */
  resetQuest(id: number): Quest | undefined {
    const quest = this.getQuest(id);
    if (!quest) return undefined;
    sGLog.info('resetQuest', id);
    // Unlike `addCondition`, this doesn't look at what the player has already reached: the quest
    // really begins at 0.
    for (const condition of quest.conditions) condition.setNumber(0);
    quest.record.commited = false;
    this.table.changed();
    return quest;
  }

  private build(record: LocalQuestRecord): Quest {
    const { cid: id } = record;
    const quest = new Quest(sQuestConfig.getEntry(id)!, record);
    quest.entry.conditions.forEach((entry, i) => {
      // Saved progress is matched by position. If the conditions of a config entry change their
      // order, a saved number goes to a different condition.
      const condition = this.localQuestCondition.addCondition(
        fromSaved(record.conditions[i]),
        entry,
        (value) => {
          record.conditions[i] = toSaved(value);
          this.table.changed();
          sGGame.emit(sQuestEvent.conditionChanged, id);
        },
      );
      quest.conditions.push(condition);
    });
    this.quests.set(id, quest);
    return quest;
  }

  private forget(id: number): void {
    delete this.table.data[id];
    this.table.changed();
  }
}
