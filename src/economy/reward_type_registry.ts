import { eRewardType } from './reward_type';

/** Maps the keywords in the text form of a `RewardList` to type numbers, and back. */
export class RewardTypeRegistry {
  private readonly types = new Map<string, number>();
  private readonly names = new Map<number, string>();

  register(typeName: string, typeID: number): void {
    this.types.set(typeName, typeID);
    this.names.set(typeID, typeName);
  }

  getType(typeName: string): number | undefined {
    return this.types.get(typeName);
  }

  getName(typeID: number): string | undefined {
    return this.names.get(typeID);
  }
}

export const rewardTypes = new RewardTypeRegistry();
for (let type = 1; eRewardType[type]; type++) rewardTypes.register(eRewardType[type], type);
