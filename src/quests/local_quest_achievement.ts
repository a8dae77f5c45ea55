/*
 * Opens the series of achievements, counts them, and swaps quest tokens for a reward at a fixed
 * price. The progress of the series is left to the base class. The exchange keeps no state of its
 * own: it reads the balance from the currency module each time, checks it against the price,
 * spends the tokens and then gives the reward.
 */
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { sQuestAchievementConfig } from '../data/quest_achievement_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { eReasonType } from '../economy/reason_type';
import { eQuestAchievementError } from './quest_error';
import { sQuestAchievementEvent } from './quest_event';
import { QuestRunRecord, QuestRuns } from './quest_runs';

const { questToken } = sCurrencyConfig.config;

export class LocalQuestAchievementRecord extends QuestRunRecord {}

/** The achievements, and the exchange of quest tokens. */
export class LocalQuestAchievement extends QuestRuns {
  constructor() {
    super(
      'questAchievement',
      sQuestAchievementConfig,
      sQuestAchievementEvent.completed,
      () => new LocalQuestAchievementRecord(),
    );
  }

  override start(): void {
    this.open();
  }

  getAchievementRecord(id: number): LocalQuestAchievementRecord | undefined {
    return this.getRecord(id);
  }

  getAchievementReward(id: number): string {
    return this.getReward(id);
  }

  /** Number of completed series of achievements. */
  get count(): number {
    return Object.values(this.table.data).filter(({ isDone }) => isDone).length;
  }

  /**
   * Counts saved records and not config rows, as `count` does, so the two numbers can be compared.
   */
  get total(): number {
    return Object.keys(this.table.data).length;
  }

  /**
   * The negation relies on `noError` being 0, as does the test in `exchangeQuestToken`.
   */
  isAnyThingTodo(): boolean {
    return this.hasAnyThingTodo() || !this.checkExchangeQuestToken();
  }

  /** Returns a code of `eQuestAchievementError`. */
  checkExchangeQuestToken(): number {
    const { noError, exchangeQuestTokenErrorNotEnoughQuestToken } = eQuestAchievementError;
    const isEnough = this.tokens >= sConstConfig.config.exchangeQuestTokenPrice;
    return isEnough ? noError : exchangeQuestTokenErrorNotEnoughQuestToken;
  }

  exchangeQuestToken(): number {
    const code = this.checkExchangeQuestToken();
    if (code) return code;
    const { exchangeQuestTokenPrice: price, exchangeQuestTokenReward: reward } = sConstConfig.config;
    // One call makes one exchange. With a price of 200, a balance of 450 drops to 250, and another
    // exchange is possible.
    this.localModel.getModule(LocalCurrency).use(questToken, price, eReasonType.exchangeQuestToken);
    this.localModel.getModule(LocalReward).takeRewardString(reward);
    return 0;
  }

  /** 0 to 1. */
  getExchangeProgress(): number {
    // Capped for a bar: 150 of 200 tokens give 0.75, and 250 give 1, while the text still shows
    // "250/200".
    return Math.min(1, this.tokens / sConstConfig.config.exchangeQuestTokenPrice);
  }

  /** Such as "150/200". */
  getExchangeProgressText(): string {
    return `${this.tokens}/${sConstConfig.config.exchangeQuestTokenPrice}`;
  }

  private get tokens(): number {
    return this.localModel.getModule(LocalCurrency).get(questToken);
  }
}
