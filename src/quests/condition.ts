import { Decimal } from 'decimal.js';
import type { ConditionEntry } from '../data/quest_row';

/** The parameters of a condition, or of what has happened: "id" with the building, and so on. */
export type ConditionParams = Readonly<Record<string, number>>;

/** What a live quest asks for, and how far the player is. */
export class Condition {
  value = new Decimal(0);
  readonly requirement: Decimal;
  readonly params: ConditionParams;

  constructor(
    readonly entry: ConditionEntry,
    /** Hears each new value. */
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

  /** Never more than it asks for. */
  getNumber(): Decimal {
    return Decimal.min(this.value, this.requirement);
  }

  /** Whether something that has happened is meant by this condition. */
  paramMatch(params: ConditionParams): boolean {
    return Object.entries(this.params).every(([name, value]) => params[name] === value);
  }
}

function readParams(text = ''): ConditionParams {
  const pairs = text.matchAll(/(\w+)\/([\d.]+)/g);
  return Object.fromEntries([...pairs].map(([, name, value]) => [name, Number(value)]));
}
