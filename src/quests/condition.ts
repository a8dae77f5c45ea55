import { Decimal } from 'decimal.js';
import type { ConditionEntry } from '../data/quest_row';

/** Parameters of a condition or of an event. Example: "id" is the id of a building. */
export type ConditionParams = Readonly<Record<string, number>>;

/** A condition of an active quest, with the player's progress. */
export class Condition {
  value = new Decimal(0);
  readonly requirement: Decimal;
  readonly params: ConditionParams;

  constructor(
    readonly entry: ConditionEntry,
    /** Called with each new value. */
    private readonly callback: (value: Decimal) => void,
  ) {
    this.requirement = new Decimal(entry.conditionRequirement || 1);
    this.params = readParams(entry.conditionParams);
  }

  get isCompleted(): boolean {
    return this.value.gte(this.requirement);
  }

  addNumber(value: Decimal.Value): void {
    this.setNumber(this.value.add(value));
  }

  setNumber(value: Decimal.Value): void {
    this.value = new Decimal(value);
    this.callback(this.value);
  }

  /** The progress, at most `requirement`. */
  getNumber(): Decimal {
    return Decimal.min(this.value, this.requirement);
  }

  /** True if an event with these parameters counts for this condition. */
  paramMatch(params: ConditionParams): boolean {
    return Object.entries(this.params).every(([name, value]) => params[name] === value);
  }
}

function readParams(text = ''): ConditionParams {
  const pairs = text.matchAll(/(\w+)\/([\d.]+)/g);
  return Object.fromEntries([...pairs].map(([, name, value]) => [name, Number(value)]));
}
