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
/** Signs of luck to collect, one for each of the first battles. */
export const fuTotal = 5;
/** More tries than anybody gathers in one feast. */
const mostTries = 99;

export class LocalNianPlayerRecord {
  oid = 0;
  soldierArray: number[] = [];
  /** Tries left, free ones and others. */
  todayBattleTimes = 0;
  /** Tries that can still be had for a video today. */
  todayADTimes = 0;
  fuCount = 0;
  fuRewardCollected = false;
  /** The first tries were given. */
  firstInited = false;
}

/** The beast of the new year: the team and the tries against it, what it has taken, and what it leaves. */
export class LocalNian extends LocalModule {
  /** What the beast has taken in this battle. */
  damageTotal = 0;
  private readonly table = new SaveTable(this, 'nianPlayer', () => new LocalNianPlayerRecord());
  private rewardList = new RewardList();
  private canDouble = false;
  /** Midnight has passed since the battle began. */
  private hasNewDay = false;

  private get record(): LocalNianPlayerRecord {
    return this.table.data;
  }

  override load(): void {
    this.canDouble = false;
    const { record } = this;
    record.soldierArray = readLineup(record.soldierArray);
    record.todayBattleTimes = storedStep(record.todayBattleTimes, mostTries);
    record.todayADTimes = storedStep(record.todayADTimes, config.adTimesDaily);
    record.fuCount = storedStep(record.fuCount, fuTotal);
    if (record.firstInited) return;
    record.firstInited = true;
    this.dailyClear();
    this.hasNewDay = false;
  }

  /** Tries that are left stay for the next day. */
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

  /** A copy, in the order of the slots. */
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

  /** 0, or 1 when there is none for a video either. */
  checkAddTimes(): number {
    return this.record.todayADTimes > 0 ? 0 : 1;
  }

  /** The caller has shown the video. */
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

  /** 0, or 1 when no try is left. It is spent when the battle ends. */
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

  /** The beast has been struck. */
  addDamage(amount: number): void {
    this.damageTotal += amount;
  }

  onVictory(): void {
    const { record } = this;
    // The try was one of the day on which the battle began.
    record.todayBattleTimes = Math.max(
      this.hasNewDay ? config.freeTimesDaily : 0,
      record.todayBattleTimes - 1,
    );
    record.fuCount = Math.min(fuTotal, record.fuCount + 1);
    this.rewardList = this.pay(config.battleReward).rewardList;
    this.canDouble = true;
    this.table.changed();
  }

  /** What the last battle has paid: production is worth what it was then. */
  getRewardList(): RewardList {
    return this.rewardList;
  }

  /** Pays it again, once for each battle. The caller has shown the video. */
  collectDoubleReward(): void {
    if (!this.canDouble) return;
    this.canDouble = false;
    const rewards = this.localModel.getModule(LocalReward);
    rewards.takeRewardList(this.rewardList, 1, eReasonType.adCollectNianReward);
    sGGame.emit(sLocalNianEvent.collectDoubleReward);
  }

  // --- five signs of luck -----------------------------------------------------------------------------------

  getFuCount(): number {
    return this.record.fuCount;
  }

  isFuRewardCollected(): boolean {
    return this.record.fuRewardCollected;
  }

  /** 0, or 1 when signs are missing, or 2 when they were merged. */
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
