import { CardOwner } from '../army/owners';
import { sPataPackConfig } from '../data/pata_pack_config';
import { sGLog } from '../framework/g_log';
import type { GModule } from '../framework/g_module';
import { LocalModule } from '../framework/local_module';
import { pickRandom } from '../framework/pick_random';
import { type GivenRewards, LocalRewardResult } from './local_reward_result';
import { ProductionOwner } from './owners';
import type { eReasonType } from './reason_type';
import { rewardGivers } from './reward_givers';
import { RewardList } from './reward_list';
import { eRewardType } from './reward_type';

export { LocalRewardResult } from './local_reward_result';
export { eRewardType } from './reward_type';

/** Gives all rewards to the player. Each type of reward goes to the module that owns it. */
export class LocalReward extends LocalModule {
  takeRewardString(text: string, multiplier = 1, reason?: eReasonType): LocalRewardResult {
    return this.takeRewardList(RewardList.createFromString(text), multiplier, reason);
  }

  /** A multiplier of 0 counts as 1. Doesn't change `list`. */
  takeRewardList(list: RewardList, multiplier = 1, reason?: eReasonType): LocalRewardResult {
    let granted = list;
    if (multiplier && multiplier !== 1) {
      granted = new RewardList();
      granted.addList(list);
      granted.multiply(multiplier);
    }
    const result = new LocalRewardResult(new RewardList() as GivenRewards);
    const { rewardList: given } = result;
    for (const reward of [...granted.getArray()]) {
      rewardGivers[reward.type]?.({ reward, reason, given, rewards: this });
    }
    return result;
  }

  /** Points that the home base produces in `seconds`. Call it only once per reward, because the production grows. */
  getBuildingUpgradePointOverTime(seconds: number): number {
    return (this.findOwner(ProductionOwner)?.getTotalCollectPerSecond() ?? 0) * seconds;
  }

  /** Draws a random card for a fragment pack. Adds its fragments to `list`, but doesn't give them to the player. */
  addPataPackReward(list: RewardList, packID: number, count: number): void {
    const pack = sPataPackConfig.getEntry(packID);
    const cards = pack && this.findOwner(CardOwner);
    if (!cards) return;
    const age = pickRandom(pack.ages)!;
    const quality = pickRandom(pack.qualitys)!;
    const card =
      cards.randomCardFragment(quality, age) ||
      cards.randomCardFragment(0, age) ||
      cards.randomCardFragment();
    if (card) list.add(eRewardType.cardFragment, card.id, count);
  }

  /** Returns the module that takes a type of reward. Logs an error and returns undefined if it isn't registered. */
  findOwner<T extends GModule>(owner: abstract new () => T): T | undefined {
    const found: T | undefined = this.localModel.getModule(owner);
    if (!found) sGLog.error(`no module is registered for rewards of ${owner.name}`);
    return found;
  }
}
