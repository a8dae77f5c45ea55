import { LocalReward, type LocalRewardResult } from '../economy/local_reward';
import type { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import type { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import type { SaveTable } from '../framework/save_table';

/** Saved data of every tower. Index i of the three arrays describes the same reward. */
interface TowerRecord {
  rewardTypeArray: eRewardType[];
  rewardIDArray: number[];
  rewardCountArray: number[];
  /** Number of resets today. */
  resetTimes: number;
}

interface Payment {
  reason: eReasonType;
  /** Event name. The event gets the reward result. */
  event: string;
}

/** A tower that stores the rewards of its floors until the player collects them, and counts the resets per day. */
export abstract class RewardingTower extends LocalModule {
  readonly rewardList = new RewardList();
  /** Rewards of the last victory. */
  earned = new RewardList();

  protected abstract readonly table: SaveTable<TowerRecord>;
  /** 1: normal payment, 2: doubled payment. */
  protected abstract readonly payments: Record<1 | 2, Payment>;
  /** Number of floors with uncollected rewards. */
  protected abstract waitingFloors: number;

  override start(): void {
    this.rewardList.clear();
    const { rewardTypeArray, rewardIDArray, rewardCountArray } = this.table.data;
    rewardTypeArray.forEach((type, i) => {
      if (rewardCountArray[i] > 0) this.rewardList.add(type, rewardIDArray[i], rewardCountArray[i]);
    });
  }

  override dailyClear(): void {
    this.table.data.resetTimes = 0;
    this.table.changed();
  }

  getResetTimes(): number {
    return this.table.data.resetTimes;
  }

  /** Always 0, which means that the player can fight. */
  checkReadyBattle(): number {
    return 0;
  }

  readyBattle(): number {
    return this.checkReadyBattle();
  }

  /** Returns undefined if there are no rewards. */
  collectReward(): LocalRewardResult | undefined {
    return this.pay(1);
  }

  /** Call it after the player has watched a video. */
  collectDoubleReward(): LocalRewardResult | undefined {
    return this.pay(2);
  }

  /** Returns today's resets plus one. A reset that was paid for before midnight doesn't use up the new day's free one. */
  protected countReset(isPaid: boolean): number {
    const times = this.getResetTimes();
    return isPaid && !times ? 0 : times + 1;
  }

  protected earn(reward: RewardList): void {
    this.earned = reward;
    this.rewardList.addList(reward);
    this.waitingFloors++;
    this.store();
  }

  private pay(times: 1 | 2): LocalRewardResult | undefined {
    if (this.rewardList.isEmpty()) return undefined;
    const { reason, event } = this.payments[times];
    const result = this.localModel.getModule(LocalReward).takeRewardList(this.rewardList, times, reason);
    this.rewardList.clear();
    this.waitingFloors = 0;
    this.store();
    sGGame.emit(event, result);
    return result;
  }

  private store(): void {
    const rewards = this.rewardList.getArray();
    Object.assign(this.table.data, {
      rewardTypeArray: rewards.map(({ type }) => type),
      rewardIDArray: rewards.map(({ id }) => id),
      rewardCountArray: rewards.map(({ count }) => count),
    });
    this.table.changed();
  }
}
