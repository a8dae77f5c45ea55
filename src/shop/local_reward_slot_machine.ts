import { eAttributeObjectType, LocalAttribute } from '../army/local_attribute';
import { CardOwner } from '../army/owners';
import { type SlotMachineRow, sSlotMachineConfig } from '../data/slot_machine_config';
import { eRewardType, LocalReward } from '../economy/local_reward';
import type { GivenRewards } from '../economy/local_reward_result';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { pickWeighted } from '../framework/pick_random';
import { SaveTable } from '../framework/save_table';
import { holdToPast } from '../framework/stored_moments';
import { sLocalSlotMachineEvent } from './local_slot_machine_event';
import { LocalVIP } from './local_vip';

export { sLocalSlotMachineEvent } from './local_slot_machine_event';

export class LocalPlayerRewardSlotMachineRecord {
  oid = 0;
  turnTimes = 0;
  turnTimesToday = 0;
  /** Stored turns. Each turn uses one of them. */
  remainTimes = 1;
  /** Time in milliseconds at which the recovery of the next stored turn started. 0 while none recovers. */
  timesRecoverStartTimestamp = 0;
}

/**
 * The turntable. The VIP level limits the turns of a day. Each turn also needs a stored turn. Prizes are identified by
 * their index.
 */
export class LocalRewardSlotMachine extends LocalModule {
  readonly slotMachineEntryArray: SlotMachineRow[] = Object.values(sSlotMachineConfig.config).sort(
    (a, b) => b.sortID - a.sortID,
  );
  private readonly table = new SaveTable(
    this,
    'playerSlotMachine',
    () => new LocalPlayerRewardSlotMachineRecord(),
  );
  private lastGiven?: GivenRewards;

  get maxTurnTableFreeTimes(): number {
    return this.getAttribute('maxTurnTableFreeTimes');
  }
  /** Turns per day that cost a video. They come after the free ones. */
  get maxTurnTableAdTimes(): number {
    return this.getAttribute('maxTurnTableAdTimes');
  }
  get maxTurnTableTimes(): number {
    return this.maxTurnTableFreeTimes + this.maxTurnTableAdTimes;
  }
  get maxTurnTableAccumulativeTimes(): number {
    return this.getAttribute('maxTurnTableAccumulativeTimes');
  }
  /** Seconds in which one stored turn recovers. */
  get turnTableRecoverInterval(): number {
    return this.getAttribute('turnTableRecoverInterval');
  }

  override load(): void {
    holdToPast(this.table, 'timesRecoverStartTimestamp');
  }

  override update(): void {
    const record = this.table.data;
    const now = sGTime.timestamp();
    if (record.timesRecoverStartTimestamp) {
      const seconds = (now - record.timesRecoverStartTimestamp) / 1000;
      if (seconds > this.turnTableRecoverInterval) this.addRemainTimes(now);
    } else if (this.canRecover()) {
      record.timesRecoverStartTimestamp = now;
      this.table.changed();
    }
  }

  override dailyClear(): void {
    this.table.data.turnTimesToday = 0;
    this.table.data.remainTimes = 1;
    this.table.changed();
  }

  getRemainTimes(): number {
    return this.table.data.remainTimes;
  }

  getRemainTimesToday(): number {
    return this.maxTurnTableTimes - this.table.data.turnTimesToday;
  }

  /** True if the next turn costs a video. */
  isAd(): boolean {
    const { turnTimesToday } = this.table.data;
    return turnTimesToday >= this.maxTurnTableFreeTimes && turnTimesToday < this.maxTurnTableTimes;
  }

  getRecoverRemainSeconds(): number {
    const start = this.table.data.timesRecoverStartTimestamp;
    if (!start) return 0;
    return this.turnTableRecoverInterval - Math.ceil((sGTime.timestamp() - start) / 1000) + 1;
  }

  getEntry(index: number): SlotMachineRow {
    return this.slotMachineEntryArray[index];
  }

  /** The reward of the last turn. Undefined before the first turn. */
  getAdReward(): GivenRewards | undefined {
    return this.lastGiven;
  }

  /** Draws a prize. If the player can't get it, takes the next one that he can get. */
  randomRewardIndex(): number {
    const prizes = this.slotMachineEntryArray;
    const drawn = prizes.indexOf(pickWeighted(prizes, ({ chance }) => chance)!);
    for (let i = 0; i < prizes.length; i++) {
      const index = (Math.max(0, drawn) + i) % prizes.length;
      if (prizes[index].chance > 0 && this.canGive(prizes[index])) return index;
    }
    return 0;
  }

  /**
   * Gives the prize and counts the turn. Doesn't check the turns that are left, because that is done before a turn
   * starts.
   */
  takeRewardIndex(index: number): number {
    const prize = this.slotMachineEntryArray[index];
    if (!prize) return -1;
    const rewards = this.localModel.getModule(LocalReward);
    this.lastGiven = rewards.takeRewardString(prize.reward, 1, eReasonType.slotMmachine).rewardList;
    const record = this.table.data;
    record.turnTimesToday++;
    record.turnTimes++;
    record.remainTimes--;
    this.table.changed();
    sGGame.emit(sLocalSlotMachineEvent.turntableEnd);
    return 0;
  }

  /** Adds a stored turn. Without `time`, it first starts the day again. Only developers use that. */
  addRemainTimes(time?: number): void {
    if (time === undefined) this.dailyClear();
    const record = this.table.data;
    if (record.remainTimes >= this.maxTurnTableAccumulativeTimes) return;
    record.remainTimes++;
    record.timesRecoverStartTimestamp = this.canRecover() ? (time ?? sGTime.timestamp()) : 0;
    this.table.changed();
    sGGame.emit(sLocalSlotMachineEvent.recoverTimes);
  }

  private canRecover(): boolean {
    return (
      this.table.data.remainTimes < this.maxTurnTableAccumulativeTimes &&
      this.table.data.turnTimesToday < this.maxTurnTableTimes
    );
  }

  private canGive({ reward }: SlotMachineRow): boolean {
    const first = RewardList.createFromString(reward).getReward(0);
    if (first?.type === eRewardType.vipExp) return !!this.localModel.getModule(LocalVIP).getNextEntry();
    if (first?.type !== eRewardType.randomCardFragment) return true;
    return this.localModel.getModule(CardOwner).isCanRandomCardFragment(first.id, 0);
  }

  private getAttribute(id: string): number {
    return this.localModel.getModule(LocalAttribute).getValue(eAttributeObjectType.player, 0, id);
  }
}
