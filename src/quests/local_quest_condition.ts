/*
 * Groups the live conditions by type, so that a report of progress reaches only the conditions it
 * concerns. Conditions enter with a start value and leave when their quest is removed. In between,
 * `addNumber` and `setNumber` change them and one event per report follows.
 */
import type { Decimal } from 'decimal.js';
import { type ConditionType, eConditionType } from '../data/quest_condition_type';
import type { ConditionEntry } from '../data/quest_row';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import type { LocalModule } from '../framework/local_module';
import { Condition, type ConditionParams } from './condition';
import { sQuestConditionEvent } from './quest_event';
import { startValueOf } from './start_values';

/** The conditions of all active quests, by type. */
export class LocalQuestCondition {
  private readonly conditions = new Map<ConditionType, Set<Condition>>();

  constructor(private readonly owner: LocalModule) {}

  load(): void {
    // Only empties the map. The owner adds the conditions again while it rebuilds its quests.
    this.conditions.clear();
  }

  /** Starts with the saved progress. If that is 0, starts with what the player has already reached. */
  addCondition(saved: Decimal, entry: ConditionEntry, callback: (value: Decimal) => void): Condition {
    const { conditionType: type } = entry;
    const condition = new Condition(entry, callback);
    const { localModel } = this.owner;
    condition.setNumber(saved.gt(0) ? saved : startValueOf(type, condition.params, localModel));
    // A condition of an unknown type is still returned, so the quest keeps it, but no report can
    // reach it.
    if (eConditionType[type]) {
      if (!this.conditions.has(type)) this.conditions.set(type, new Set());
      this.conditions.get(type)!.add(condition);
    } else {
      sGLog.error(`condition type is not exists {type=${type}`);
    }
    return condition;
  }

  removeCondition(condition: Condition): void {
    this.conditions.get(condition.entry.conditionType)?.delete(condition);
  }

  /** With `params`, only conditions that match them change. */
  addNumber(type: ConditionType, value: Decimal.Value, params?: ConditionParams): void {
    // Drops 0, negative numbers and NaN. `setNumber` does accept 0, which is a valid state, such
    // as a locked building.
    if (Number(value) > 0) this.changeAll(type, params, (condition) => condition.addNumber(value));
  }

  setNumber(type: ConditionType, value: Decimal.Value, params?: ConditionParams): void {
    if (Number(value) >= 0) this.changeAll(type, params, (condition) => condition.setNumber(value));
  }

  private changeAll(
    type: ConditionType,
    params: ConditionParams | undefined,
    change: (condition: Condition) => void,
  ): void {
    const conditions = this.conditions.get(type);
    if (!conditions) return;
    // Loops over a copy, because a change can make a listener add or remove quests. In the live
    // set, a condition added meanwhile would get the same progress too.
    for (const condition of [...conditions]) {
      if (!params || condition.paramMatch(params)) change(condition);
    }
    // Sent once after all changes, even if `params` matched no condition.
    sGGame.emit(sQuestConditionEvent.valueChanged, eConditionType[type]);
  }
}
