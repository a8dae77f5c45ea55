import { Decimal } from 'decimal.js';
import type { ConditionEntry, QuestRow } from '../data/quest_row';
import type { GivenRewards } from '../economy/local_reward_result';
import { sGDecimal } from '../framework/g_decimal';
import type { Condition, ConditionParams } from './condition';

export class LocalQuestRecord {
  oid = 0;
  cid = 0;
  /** Progress of each condition. */
  conditions = ['0'];
  /** True when the reward was taken. */
  commited = false;
}

/** An active quest with its progress. In its methods, `index` is the index of a condition. */
export class Quest {
  readonly conditions: Condition[] = [];
  /** The rewards that the player got for this quest. Not saved. Undefined until the quest is claimed. */
  paid?: GivenRewards;

  constructor(
    readonly entry: QuestRow,
    readonly record: LocalQuestRecord,
  ) {}

  isCompleted(): boolean {
    return this.conditions.every((condition) => condition.isCompleted);
  }

  isCommited(): boolean {
    return this.record.commited;
  }

  isCanCommited(): boolean {
    return this.isCompleted() && !this.isCommited();
  }

  /** 0 to 1. */
  getProgress(index = 0): number {
    const condition = this.conditions[index];
    return condition ? sGDecimal.getProgress(condition.value, condition.requirement) : 0;
  }

  /** Example: "2/3". */
  getProgressString(index = 0): string {
    return `${sGDecimal.toHuman(this.getCondtionNumber(index))}/${sGDecimal.toHuman(this.getCondtionRequirement(index))}`;
  }

  /** The progress, at most the requirement. */
  getCondtionNumber(index = 0): Decimal {
    return this.conditions[index]?.getNumber() ?? new Decimal(0);
  }

  getCondtionRequirement(index = 0): Decimal {
    return this.conditions[index]?.requirement ?? new Decimal(0);
  }

  getConditionParams(index = 0): ConditionParams | undefined {
    return this.conditions[index]?.params;
  }

  getConditionEntry(index = 0): ConditionEntry | undefined {
    return this.entry.conditions[index];
  }
}
