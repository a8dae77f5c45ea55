import { maxLineupSlots, readLineup } from '../cards/lineup/lineup';
import { sNianConstConfig } from '../data/nian_activity_config';
import { LocalReward } from '../economy/local_reward';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { storedStep } from '../framework/stored_step';
import { isFestivalOpen } from '../quests/festival_time';
import { sLocalNianEvent } from './local_nian_event';

const { config } = sNianConstConfig;
/** Signs of luck to collect. Each battle gives one until the player has all of them. */
export const fuTotal = 5;
/** Upper limit for the tries in a damaged save. Players can't collect that many during the event. */
const maxTries = 99;

export class LocalNianPlayerRecord {
  oid = 0;
  soldierArray: number[] = [];
  /** Tries left, including those from videos. */
  todayBattleTimes = 0;
  /** How many videos can give another try today. */
  todayADTimes = 0;
  fuCount = 0;
  fuRewardCollected = false;
  /** True once the player has got his first tries. */
  firstInited = false;
}

/** The new-year event: the player's team, his tries against the beast, and the rewards. */
export class LocalNian extends LocalModule {
  /** Damage to the beast in this battle. */
  damageTotal = 0;
  private readonly table = new SaveTable(this, 'nianPlayer', () => new LocalNianPlayerRecord());
  private rewardList = new RewardList();
  private canDouble = false;
  /** True if midnight has passed since the battle began. */
  private hasNewDay = false;

  private get record(): LocalNianPlayerRecord {
    return this.table.data;
  }

  override load(): void {
    this.canDouble = false;
    const { record } = this;
    record.soldierArray = readLineup(record.soldierArray);
    record.todayBattleTimes = storedStep(record.todayBattleTimes, maxTries);
    record.todayADTimes = storedStep(record.todayADTimes, config.adTimesDaily);
    record.fuCount = storedStep(record.fuCount, fuTotal);
    if (record.firstInited) return;
    record.firstInited = true;
    this.dailyClear();
    this.hasNewDay = false;
  }

  /** Unused tries stay. A player with fewer tries than the daily free ones gets the free ones. */
  override dailyClear(): void {
    const { record } = this;
    record.todayBattleTimes = Math.max(record.todayBattleTimes, config.freeTimesDaily);
    record.todayADTimes = config.adTimesDaily;
    this.hasNewDay = true;
    this.table.changed();
  }

  isSystemOpened(): boolean {
    return isFestivalOpen(config);
  }

  // --- the team ---------------------------------------------------------------------------------------------

  getNianSlotCount(): number {
    return maxLineupSlots;
  }

  /** Returns a copy, in the order of the slots. */
  getSoldierArray(): number[] {
    return [...this.record.soldierArray];
  }

  confirmSoldierArray(soldiers: number[]): void {
    this.record.soldierArray = [...soldiers];
    this.table.changed();
    sGGame.emit(sLocalNianEvent.soldierArrayChanged);
  }

  // --- tries ------------------------------------------------------------------------------------------------

  getBattleTimes(): number {
    return this.record.todayBattleTimes;
  }

  getADTimes(): number {
    return this.record.todayADTimes;
  }

  /** Returns 0, or 1 if no video can give another try today. */
  checkAddTimes(): number {
    return this.record.todayADTimes > 0 ? 0 : 1;
  }

  /** Call it after the player has watched a video. */
  addTimes(): number {
    const code = this.checkAddTimes();
    if (code) return code;
    this.record.todayADTimes--;
    this.record.todayBattleTimes++;
    this.table.changed();
    sGGame.emit(sLocalNianEvent.addTimes);
    return 0;
  }

  // --- a battle ---------------------------------------------------------------------------------------------

  /** Returns 0, or 1 if no try is left. A try is used up when the battle ends. */
  checkReadyBattle(): number {
    return this.record.todayBattleTimes > 0 ? 0 : 1;
  }

  readyBattle(): number {
    const code = this.checkReadyBattle();
    if (code) return code;
    this.damageTotal = 0;
    this.hasNewDay = false;
    return 0;
  }

  addDamage(amount: number): void {
    this.damageTotal += amount;
  }

  onVictory(): void {
    const { record } = this;
    // The battle uses up a try of the day on which it began. After midnight the new free tries stay.
    record.todayBattleTimes = Math.max(
      this.hasNewDay ? config.freeTimesDaily : 0,
      record.todayBattleTimes - 1,
    );
    record.fuCount = Math.min(fuTotal, record.fuCount + 1);
    this.rewardList = this.pay(config.battleReward).rewardList;
    this.canDouble = true;
    this.table.changed();
  }

  /** Rewards of the last battle, as they were paid. Production is already converted to points. */
  getRewardList(): RewardList {
    return this.rewardList;
  }

  /** Pays the rewards a second time, once per battle. Call it after the player has watched a video. */
  collectDoubleReward(): void {
    if (!this.canDouble) return;
    this.canDouble = false;
    const rewards = this.localModel.getModule(LocalReward);
    rewards.takeRewardList(this.rewardList, 1, eReasonType.adCollectNianReward);
    sGGame.emit(sLocalNianEvent.collectDoubleReward);
  }

  // --- signs of luck ----------------------------------------------------------------------------------------

  getFuCount(): number {
    return this.record.fuCount;
  }

  isFuRewardCollected(): boolean {
    return this.record.fuRewardCollected;
  }

  /** Returns 0, 1 if signs are missing, or 2 if the reward was already collected. */
  checkCollect5FuReward(): number {
    if (this.record.fuCount < fuTotal) return 1;
    return this.record.fuRewardCollected ? 2 : 0;
  }

  collect5FuReward(): { err: number; result?: LocalRewardResult } {
    const err = this.checkCollect5FuReward();
    if (err) return { err };
    this.record.fuRewardCollected = true;
    this.table.changed();
    return { err, result: this.pay(config.fiveFuReward) };
  }

  private pay(reward: string): LocalRewardResult {
    const rewards = this.localModel.getModule(LocalReward);
    return rewards.takeRewardString(reward, 1, eReasonType.collectNianReward);
  }
}
