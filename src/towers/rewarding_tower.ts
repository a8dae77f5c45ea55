import { LocalReward, type LocalRewardResult } from '../economy/local_reward';
import type { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import type { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import type { SaveTable } from '../framework/save_table';

/** What all towers save. A reward has its type, id and count at the same place of the three lists. */
interface TowerRecord {
  rewardTypeArray: eRewardType[];
  rewardIDArray: number[];
  rewardCountArray: number[];
  /** Today. */
  resetTimes: number;
}

interface Payment {
  reason: eReasonType;
  /** (reward result) */
  event: string;
}

/** A tower keeps what its floors have given until the player collects it, and counts the resets of a day. */
export abstract class RewardingTower extends LocalModule {
  readonly rewardList = new RewardList();
  /** What the last victory has brought. */
  earned = new RewardList();

  protected abstract readonly table: SaveTable<TowerRecord>;
  /** Collected as it is, and doubled. */
  protected abstract readonly payments: Record<1 | 2, Payment>;
  /** Floors whose rewards wait. */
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

  /** 0: a tower can always be fought. */
  checkReadyBattle(): number {
    return 0;
  }

  readyBattle(): number {
    return this.checkReadyBattle();
  }

  /** Nothing when nothing waits. */
  collectReward(): LocalRewardResult | undefined {
    return this.pay(1);
  }

  /** The caller has shown the video. */
  collectDoubleReward(): LocalRewardResult | undefined {
    return this.pay(2);
  }

  /** The day's resets after one more. Whoever paid for his before midnight keeps the new day's free one. */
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
