import { sGLog } from '../framework/g_log';
import { sGNumber } from '../framework/g_number';
import { Reward } from './reward';
import type { eRewardType } from './reward_type';
import { rewardTypes } from './reward_type_registry';

export { Reward } from './reward';

type AddArguments = [count?: number] | [id: number, count: number, extension?: string];

/**
 * Rewards in the order in which they are given and shown. The text form is "pullCardPoint/100;card/39/1": entries
 * keyword/count or keyword/id/count, separated by ";". An entry with more fields is not added to an earlier one.
 */
export class RewardList {
  private rewards: Reward[] = [];

  static createFromString(text: string | null | undefined): RewardList {
    const list = new RewardList();
    list.fromString(text);
    return list;
  }

  /** Replaces an earlier type with the same name or number. */
  static registerRewardTypeInfo(typeName: string, typeID: number): void {
    rewardTypes.register(typeName, typeID);
  }

  get length(): number {
    return this.rewards.length;
  }

  /** Increases the count of the entry with the same type and id, or adds a new entry. A count of 0 becomes 1. */
  add(type: eRewardType, count?: number): Reward;
  add(type: eRewardType, id: number, count: number, extension?: string): Reward;
  add(type: eRewardType, ...rest: AddArguments): Reward {
    const { id, count, extension } = readArguments(rest);
    const same = extension ? undefined : this.rewards.find((r) => r.type === type && r.id === id);
    if (!same) return this.append(new Reward(type, id, count));
    same.count += count;
    return same;
  }

  /** Always adds a new entry, for rewards that are shown one by one. */
  addUnqniue(type: eRewardType, count?: number): Reward;
  addUnqniue(type: eRewardType, id: number, count: number, extension?: string): Reward;
  addUnqniue(type: eRewardType, ...rest: AddArguments): Reward {
    const { id, count } = readArguments(rest);
    return this.append(new Reward(type, id, count));
  }

  addList(other: RewardList): void {
    for (const { type, id, count } of [...other.rewards]) this.add(type, id, count);
  }

  /** The list's own entries, not a copy. */
  getArray(): Reward[] {
    return this.rewards;
  }

  getArrayByGroup(type: eRewardType): Reward[] {
    return this.rewards.filter((reward) => reward.type === type);
  }

  getReward(index: number): Reward | undefined {
    return this.rewards[index];
  }

  /** Without an id, returns the first reward of the type. */
  findReward(type: eRewardType, id = 0): Reward | undefined {
    return this.rewards.find((reward) => reward.type === type && (!id || reward.id === id));
  }

  multiply(factor: number): void {
    for (const reward of this.rewards) reward.count *= factor;
  }

  clear(): void {
    this.rewards.length = 0;
  }

  isEmpty(): boolean {
    return !this.rewards.length;
  }

  fromString(text: string | null | undefined): void {
    this.clear();
    for (const entry of text?.split(';') ?? []) {
      const fields = entry.split('/');
      if (fields.length < 2) continue;
      const [keyword, id, count, ...extension] = fields.length === 2 ? [fields[0], '0', fields[1]] : fields;
      const type = rewardTypes.getType(keyword.trim());
      if (type === undefined) sGLog.warn('createFromString type error { "desc": "%s" }', keyword);
      else this.add(type, Number.parseInt(id, 10), Number.parseInt(count, 10), extension.join('/'));
    }
  }

  toString(): string {
    return this.rewards
      .map(({ type, id, count }) => {
        const keyword = rewardTypes.getName(type);
        // Never with an exponent: "1e+21" would be read back as 1.
        if (keyword) return `${keyword}/${id}/${sGNumber.toFixed(count, 20)}`;
        sGLog.warn('serializeToString type error { "desc": "%d" }', type);
        return '';
      })
      .join(';');
  }

  private append(reward: Reward): Reward {
    this.rewards.push(reward);
    return reward;
  }
}

function readArguments(rest: AddArguments): { id: number; count: number; extension?: string } {
  const [id, count, extension] = rest.length < 2 ? [0, rest[0]] : rest;
  return { id: id || 0, count: count || 1, extension };
}
