import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { sQuestAchievementConfig } from '../data/quest_achievement_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { eReasonType } from '../economy/reason_type';
import { sQuestAchievementEvent } from './quest_event';
import { QuestRuns } from './quest_runs';

const { questToken } = sCurrencyConfig.config;

/** What the player has achieved in all, and what its quest tokens buy. */
export class LocalQuestAchievement extends QuestRuns {
  constructor() {
    super('questAchievement', sQuestAchievementConfig, sQuestAchievementEvent.completed);
  }

  override start(): void {
    this.open();
  }

  /** Runs that are done, of all. */
  get count(): number {
    return Object.values(this.table.data).filter(({ isDone }) => isDone).length;
  }

  get total(): number {
    return Object.keys(this.table.data).length;
  }

  isAnyThingTodo(): boolean {
    return this.hasAnyThingTodo() || !this.checkExchangeQuestToken();
  }

  /** 0, or 3 when the player has too few quest tokens. */
  checkExchangeQuestToken(): number {
    return this.tokens < sConstConfig.config.exchangeQuestTokenPrice ? 3 : 0;
  }

  exchangeQuestToken(): number {
    const code = this.checkExchangeQuestToken();
    if (code) return code;
    const { exchangeQuestTokenPrice: price, exchangeQuestTokenReward: reward } = sConstConfig.config;
    this.localModel.getModule(LocalCurrency).use(questToken, price, eReasonType.exchangeQuestToken);
    this.localModel.getModule(LocalReward).takeRewardString(reward);
    return 0;
  }

  /** 0 to 1. */
  getExchangeProgress(): number {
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
