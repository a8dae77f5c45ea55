import { LocalAttribute } from '../army/local_attribute';
import { LocalSoldierPackage } from '../army/local_soldier';
import type { CardRow } from '../data/card_config';
import { sCardPullConfig } from '../data/card_pull_config';
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward, type LocalRewardResult } from '../economy/local_reward';
import { StageOwner } from '../economy/owners';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGTime } from '../framework/g_time';
import { LocalBuildingPackage } from '../home/local_building_package';
import { CardCollection } from './card_collection';
import { drawCard, pickByWeight } from './card_draws';
import type { LocalCard } from './local_card';
import { sLocalCardEvent } from './local_card_event';

export { LocalCardPlayerRecord } from './card_collection';
export { eCardType } from './card_type';
export { LocalCard, LocalCardRecord } from './local_card';
export { sLocalCardEvent } from './local_card_event';

/** `code` is 0 if the pull succeeded. Otherwise it is an error code, and there is no result. */
export type PullCallback = (code: number, result?: LocalRewardResult) => void;

/** Pulls that have a cooldown instead of a price. */
const freePulls = {
  normal: {
    time: 'normalPullTimestamp',
    seconds: sConstConfig.config.normalSacrificeSeconds,
    stage: sConstConfig.config.normalSacrificeUnlockStage,
    reward: 'randomCard/4/1',
    reason: eReasonType.normalPullCard,
  },
  advanced: {
    time: 'advancedPullTimestamp',
    seconds: sConstConfig.config.advancedSacrificeSeconds,
    stage: sConstConfig.config.advancedSacrificeUnlockStage,
    reward: 'randomCard/5/1',
    reason: eReasonType.advancePullCard,
  },
} as const;

type FreePull = (typeof freePulls)[keyof typeof freePulls];

/** Price of a pull that isn't in the table. */
const priceWithoutRow = 999;

/** The player's cards, and all ways to pull new ones. */
export class LocalCardPackage extends CardCollection {
  static override readonly registerAfter = [LocalSoldierPackage];

  // --- draws ------------------------------------------------------------------------------------------------

  /** In all these methods, a quality of 0 means any quality. */
  randomCard(quality: number): CardRow | undefined {
    return drawCard(this.getCardArray(), quality);
  }

  /**
   * Draws a card of the player's current age. If that age has cards of the quality, but the player needs none of them, it
   * draws a needed card of this quality from any age.
   */
  randomMaxAgeCard(quality: number): CardRow | undefined {
    const ofAge = this.getCardArrayByAge(this.getAge());
    const wanted = ofAge.filter(({ entry }) => entry.quality === quality);
    const isComplete = wanted.length > 0 && !wanted.some((card) => card.isNeeded());
    const others = isComplete ? this.filter((card) => card.entry.quality === quality && card.isNeeded()) : [];
    return drawCard(others.length ? others : ofAge, quality);
  }

  /** Draws one of the cards that the player owns. An age of 0 means any age. */
  randomCardFragment(quality = 0, age = 0): CardRow | undefined {
    return pickByWeight(this.getFragmentCards(quality, age));
  }

  isCanRandomCardFragment(quality = 0, age = 0): boolean {
    return this.getFragmentCards(quality, age).some((card) => card.isNeeded());
  }

  /** True if a pull may give a card or fragments that the player needs. */
  isPullUseful(): boolean {
    return this.getCardArray().some((card) => card.isNeeded());
  }

  /** The cards that can be pulled at the player's age, including those whose fragments he already has. */
  getPullableCards(): LocalCard[] {
    return this.filter((card) => card.isUnlock() && card.entry.pullWeight > 0);
  }

  /**
   * The owned cards of this quality and age that still need fragments. If no owned card needs any, all owned cards of this
   * quality and age.
   */
  private getFragmentCards(quality: number, age: number): LocalCard[] {
    const active = this.filter((card) => card.isActive());
    const wanted = active.filter((card) => card.isNeeded());
    return (wanted.length ? wanted : active).filter(
      ({ entry }) => (!quality || entry.quality === quality) && (!age || entry.unlockAge === age),
    );
  }

  // --- single pulls -----------------------------------------------------------------------------------------

  /** Pulls are closed in the first age. */
  isPullOpened(): boolean {
    return this.getAge() > 1;
  }

  getPullNeed(): number {
    const lastRow = Math.max(...Object.keys(sCardPullConfig.config).map(Number));
    const row = Math.min(this.cardPlayerRecord.currencyPullTimes + 1, lastRow);
    return sCardPullConfig.getEntry(row)?.price ?? priceWithoutRow;
  }

  getAdPullCardTimesDaily(): number {
    return this.localModel.getModule(LocalAttribute).getValue('player', 0, 'maxRandomCardTimes');
  }

  getRemainPullTimes(): number {
    return Math.max(0, this.getAdPullCardTimesDaily() - this.cardPlayerRecord.adPullTimesToday);
  }

  /** Returns 0 if a pull is possible, 1 without enough points, 2 if no ad is left today, 3 while pulls are closed. */
  checkPull(byAd = false): number {
    if (!this.isPullOpened()) return 3;
    if (byAd) return this.getRemainPullTimes() > 0 ? 0 : 2;
    return this.canPay(this.getPullNeed()) ? 0 : 1;
  }

  /** The card that the next pull gives. Undefined if it is random: only the first pulls of a save give fixed cards. */
  getCertainCard(): LocalCard | undefined {
    const id = sConstConfig.config.firstPullCardID[this.cardPlayerRecord.totalPullTimes];
    return id ? this.getCard(id) : undefined;
  }

  pull(byAd: boolean, callback?: PullCallback): number {
    const code = this.checkPull(byAd);
    if (code) return refuse(code, callback);
    const record = this.cardPlayerRecord;
    if (byAd) {
      record.adPullTimesToday++;
      record.adPullTimes++;
    } else {
      this.pay(this.getPullNeed(), eReasonType.pullCard);
      record.currencyPullTimes++;
    }
    const certain = this.getCertainCard();
    const list = new RewardList();
    if (certain) list.add(eRewardType.card, certain.entry.id, 1);
    else list.add(eRewardType.randomCard, 0, 1);
    const result = this.localModel.getModule(LocalReward).takeRewardList(list, 1, eReasonType.pullCard);
    record.totalPullTimes++;
    this.countForBox(1);
    sGGame.emit(sLocalCardEvent.pullCard, result, 1);
    callback?.(0, result);
    return 0;
  }

  // --- ten at once ------------------------------------------------------------------------------------------

  getPull10TimesNeed(): number {
    return sConstConfig.config.pullCard10TimesPrice;
  }

  /** Returns the same codes as `checkPull`. */
  checkPull10Times(): number {
    if (!this.isPullOpened()) return 3;
    return this.canPay(this.getPull10TimesNeed()) ? 0 : 1;
  }

  pull10Times(callback?: PullCallback): number {
    const code = this.checkPull10Times();
    if (code) return refuse(code, callback);
    const result = this.take('randomCard/0/10', eReasonType.pullCard10Times);
    this.pay(this.getPull10TimesNeed(), eReasonType.pullCard10Times);
    this.cardPlayerRecord.totalPullTimes += 10;
    this.countForBox(10);
    sGGame.emit(sLocalCardEvent.pullCard, result, 10);
    callback?.(0, result);
    return 0;
  }

  // --- free pulls -------------------------------------------------------------------------------------------

  /** Seconds until the pull is ready. 0 when it is ready, -1 when it was never used. */
  getNormalFreePullRemainTime(): number {
    return this.getWaitTime(freePulls.normal);
  }

  getAdvancedFreePullRemainTime(): number {
    return this.getWaitTime(freePulls.advanced);
  }

  isStartNormalFreePullUnlock(): boolean {
    return this.isUnlocked(freePulls.normal);
  }

  isStartAdvancedFreePullUnlock(): boolean {
    return this.isUnlocked(freePulls.advanced);
  }

  /** Returns 0 if the pull is ready, 1 during its cooldown, 2 before its stage is passed. */
  checkStartNormalFreePull(): number {
    return this.checkFreePull(freePulls.normal);
  }

  checkStartAdvancedFreePull(): number {
    return this.checkFreePull(freePulls.advanced);
  }

  startNormalFreePull(callback?: PullCallback): number {
    return this.startFreePull(freePulls.normal, callback);
  }

  startAdvancedFreePull(callback?: PullCallback): number {
    return this.startFreePull(freePulls.advanced, callback);
  }

  private getWaitTime({ time, seconds }: FreePull): number {
    const last = this.cardPlayerRecord[time];
    if (!last) return -1;
    return Math.max(0, Math.floor((seconds * 1000 - (sGTime.timestamp() - last)) / 1000));
  }

  private isUnlocked({ stage }: FreePull): boolean {
    return this.localModel.getModule(StageOwner).isSystemIsOpened(stage);
  }

  private checkFreePull(pull: FreePull): number {
    if (!this.isUnlocked(pull)) return 2;
    return this.getWaitTime(pull) > 0 ? 1 : 0;
  }

  private startFreePull(pull: FreePull, callback?: PullCallback): number {
    const code = this.checkFreePull(pull);
    if (code) return refuse(code, callback);
    this.cardPlayerRecord[pull.time] = sGTime.timestamp();
    this.countForBox(1);
    const result = this.take(pull.reward, pull.reason);
    callback?.(0, result);
    sGGame.emit(sLocalCardEvent.pullCard, result, 1);
    return 0;
  }

  // --- the box that the player gets for many pulls ---------------------------------------------------------

  /** Returns 0 if the box can be opened, 1 if it needs more pulls. */
  checkCollectPullCardTimesBox(): number {
    return this.cardPlayerRecord.pullCardTimesForBox < sConstConfig.config.pullCardTimeForBox ? 1 : 0;
  }

  /** Calls the callback only on success. */
  collectPullCardTimesBox(callback?: PullCallback): number {
    const code = this.checkCollectPullCardTimesBox();
    if (code) return code;
    this.cardPlayerRecord.pullCardTimesForBox = 0;
    this.changed();
    callback?.(0, this.take('randomMaxAgeCard/5/1', eReasonType.pullCardTimesBox));
    return 0;
  }

  private countForBox(pulls: number): void {
    const record = this.cardPlayerRecord;
    const full = sConstConfig.config.pullCardTimeForBox;
    record.pullCardTimesForBox = Math.min(record.pullCardTimesForBox + pulls, full);
    this.changed();
  }

  // ----------------------------------------------------------------------------------------------------------

  /** For developers: pulls 1000 cards and logs how many have each quality. */
  pullTest(): void {
    const counts: Record<number, number> = {};
    for (let i = 0; i < 1000; i++) {
      const [{ id }] = this.take('randomCard/0/1', eReasonType.pullCard).rewardList.getArray();
      const { quality } = this.getCard(id)!.entry;
      counts[quality] = (counts[quality] ?? 0) + 1;
      this.cardPlayerRecord.totalPullTimes++;
    }
    this.changed();
    sGLog.info('cards by quality', counts);
  }

  private getAge(): number {
    return this.localModel.getModule(LocalBuildingPackage).getCurrentAge();
  }

  private canPay(price: number): boolean {
    return this.localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint) >= price;
  }

  private pay(price: number, reason: eReasonType): void {
    this.localModel.getModule(LocalCurrency).use(sCurrencyConfig.config.pullCardPoint, price, reason);
  }

  private take(reward: string, reason: eReasonType): LocalRewardResult {
    return this.localModel.getModule(LocalReward).takeRewardString(reward, 1, reason);
  }
}

function refuse(code: number, callback?: PullCallback): number {
  callback?.(code);
  return code;
}
