import { eAttributeObjectType, LocalAttribute } from '../army/local_attribute';
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import type { PlayerAttributeId } from '../data/player_attribute_config';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { LocalCurrency } from './local_currency';
import { LocalReward, type LocalRewardResult } from './local_reward';
import { eReasonType } from './reason_type';
import { RewardList } from './reward_list';
import { eRewardType } from './reward_type';

export class LocalActionPlayerRecord {
  oid = 0;
  /** Milliseconds. Start of the current recovery period. 0 only in a new save. */
  recoverTimestamp = 0;
  /** How often the player got action points for a video today. */
  todayAdTimes = 0;
}

/** Recovers the action points over time, and gives more for videos. */
export class LocalAction extends LocalModule {
  private readonly table = new SaveTable(this, 'actionPlayer', () => new LocalActionPlayerRecord());

  override load(): void {
    const { recoverTimestamp } = this.table.data;
    // Also replaces a time in the future, because no point would recover until then.
    if (!recoverTimestamp || recoverTimestamp > sGTime.timestamp()) this.restartPeriod();
  }

  /** The period continues while the player has the maximum, so the first points that are spent return immediately. */
  override update1(): void {
    const currency = this.localModel.getModule(LocalCurrency);
    const points = Math.floor((sGTime.timestamp() - this.table.data.recoverTimestamp) / this.interval);
    const room = this.getActionPointMax() - currency.get(sCurrencyConfig.config.actionPoint);
    if (points < 1 || room <= 0) return;
    currency.add(sCurrencyConfig.config.actionPoint, Math.min(points, room), eReasonType.recover);
    this.restartPeriod();
  }

  override dailyClear(): void {
    this.table.data.todayAdTimes = 0;
    this.table.changed();
  }

  /** The recovery stops at this amount. Rewards can exceed it. */
  getActionPointMax(): number {
    return this.getLimit('maxActionCurrency');
  }

  /** Whole seconds until the next point. */
  remainRecoverTime(): number {
    const remaining = this.interval - (sGTime.timestamp() - this.table.data.recoverTimestamp);
    return Math.max(0, Math.floor(remaining / 1000));
  }

  getAddActionPointByEncorageTimes(): number {
    return this.table.data.todayAdTimes;
  }

  getAddActionPointByEncorageMaxTimes(): number {
    return this.getLimit('maxBuyActionCurrencyTimes');
  }

  /** Returns 0 if the player can get more points today, otherwise 1. */
  checkAddActionPointByEncorage(): number {
    return this.getAddActionPointByEncorageTimes() >= this.getAddActionPointByEncorageMaxTimes() ? 1 : 0;
  }

  /** Call it after the video. */
  addActionPointByEncorage(callback?: (error: number, result: LocalRewardResult) => void): number {
    const error = this.checkAddActionPointByEncorage();
    if (error) return error;
    const list = new RewardList();
    list.add(eRewardType.actionPoint, sConstConfig.config.adActionPoint);
    const result = this.localModel.getModule(LocalReward).takeRewardList(list, 1, eReasonType.encourage);
    this.table.data.todayAdTimes++;
    this.table.changed();
    callback?.(0, result);
    return 0;
  }

  private get interval(): number {
    return sConstConfig.config.actionPointRecoverInterval * 1000;
  }

  private getLimit(attribute: PlayerAttributeId): number {
    return this.localModel.getModule(LocalAttribute).getValue(eAttributeObjectType.player, 0, attribute);
  }

  private restartPeriod(): void {
    this.table.data.recoverTimestamp = sGTime.timestamp();
    this.table.changed();
  }
}
