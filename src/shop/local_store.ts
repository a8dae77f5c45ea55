import { CardOwner } from '../army/owners';
import { LocalCardPackage } from '../cards/local_card_package';
import { sCurrencyConfig } from '../data/currency_config';
import { sStoreConstConfig } from '../data/store_const_config';
import { type StoreGoodsRow, sStoreGoodsConfig } from '../data/store_goods_config';
import {
  type StoreGoodsPlacementRow,
  sStoreGoodsPlacementConfig,
} from '../data/store_goods_placement_config';
import { sStoreRefreshGoodsConfig } from '../data/store_refresh_goods_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { pickRandom, pickWeighted } from '../framework/pick_random';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { holdToPast } from '../framework/stored_moments';
import { storedStep } from '../framework/stored_step';
import { sLocalStoreEvent } from './local_store_event';

export { sLocalStoreEvent } from './local_store_event';

export enum ePayType {
  free = 1,
  ad = 2,
  gem = 3,
  rmb = 4,
}

export enum ePlacementType {
  normal = 0,
  refresh = 1,
}

export enum eStoreError {
  ok = 0,
  noGoodsInPlacement = 1,
  stockEmpty = 2,
  goodsInCD = 3,
  notEnoughGems = 4,
  encourageFail = 5,
  purchaseFail = 6,
}

export class LocalPlayerStoreRecord {
  oid = 0;
  /** Start of the day on which the shelves were last filled automatically. */
  lastAutoRefreshTimestamp = 0;
  manualRefreshTimes = 0;
  todayManualRefreshTimes = 0;
  /** True until the player opens the shop today. */
  dailyReddot = true;
}

/** A shelf of the shop, with its current goods. */
export class LocalStorePlacementRecord {
  oid = 0;
  cid = 0;
  goodsID = 0;
  stockLimit = 0;
  stockNumber = 0;
  buyTotalTimes = 0;
  lastBuyTimestamp = 0;
  /** The reward of the next purchase. If it is fragments, their card is drawn when the shelf is filled. */
  rewardString = '';
}

/** The shelf whose goods cost a video. A manual refresh doesn't change it. */
export const videoPlacement = 201;

const refreshDays = Math.round(sStoreConstConfig.config.refreshInterval / 86400);
/** Milliseconds from filling a shelf until its free goods can be taken. */
const freeGoodsWait = 30 * 60 * 1000;
const qualities = [3, 4, 5];

const placements = (): StoreGoodsPlacementRow[] => Object.values(sStoreGoodsPlacementConfig.config);

/** The shop: the goods on its shelves, and purchases. */
export class LocalStore extends LocalModule {
  static override readonly registerAfter = [LocalCardPackage];

  private readonly player = new SaveTable(this, 'playerStore', () => new LocalPlayerStoreRecord());
  private readonly shelves = new SaveDictionary(
    this,
    'storePlacement',
    () => new LocalStorePlacementRecord(),
  );

  override load(): void {
    for (const record of Object.values(this.shelves.data)) {
      const limit = sStoreGoodsConfig.getEntry(record.goodsID)?.stockLimit;
      // The goods don't exist any more. Without a record, `start` fills the shelf again.
      if (limit === undefined) delete this.shelves.data[record.cid];
      else Object.assign(record, { stockLimit: limit, stockNumber: storedStep(record.stockNumber, limit) });
    }
    holdToPast(this.player, 'lastAutoRefreshTimestamp');
    if (this.player.data.lastAutoRefreshTimestamp) return;
    this.player.data.lastAutoRefreshTimestamp = sGTime.todayMidnight().getTime();
    this.player.changed();
  }

  override start(): void {
    for (const { id, type, goodsid } of placements()) {
      if (this.getPlacement(id)) continue;
      const pool = sStoreRefreshGoodsConfig.getEntry(goodsid) ?? [];
      const goods = type === 'normal' ? goodsid : pickRandom(pool)?.goodsid;
      this.stock(id, sStoreGoodsConfig.getEntry(goods)!);
    }
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  override update1(): void {
    if (this.getRefreshCooldown() > 0) return;
    this.player.data.lastAutoRefreshTimestamp = sGTime.todayMidnight().getTime();
    this.refresh(placements());
  }

  override dailyClear(): void {
    this.player.data.todayManualRefreshTimes = 0;
    this.player.data.dailyReddot = true;
    this.player.changed();
  }

  getPlacement(id: number): LocalStorePlacementRecord | undefined {
    return this.shelves.get(id);
  }

  /** Milliseconds until the shelf's goods can be bought again. */
  getBuyCooldown(id: number): number {
    const record = this.getPlacement(id);
    const goods = sStoreGoodsConfig.getEntry(record?.goodsID);
    if (!record || !goods) return 0;
    return Math.max(0, goods.cooldown * 1000 - (sGTime.timestamp() - record.lastBuyTimestamp));
  }

  /** Milliseconds until the shelves are filled automatically, at midnight. */
  getRefreshCooldown(): number {
    const next = sGTime.midnight(this.player.data.lastAutoRefreshTimestamp, refreshDays);
    return Math.max(0, next.getTime() - sGTime.timestamp());
  }

  getTodayMaunalTimes(): number {
    return this.player.data.todayManualRefreshTimes;
  }

  hasDailyReddot(): boolean {
    return this.player.data.dailyReddot;
  }

  clearDailyReddot(): void {
    this.player.data.dailyReddot = false;
    this.player.changed();
  }

  checkBuyGoods(id: number): eStoreError {
    const record = this.getPlacement(id);
    const goods = sStoreGoodsConfig.getEntry(record?.goodsID);
    if (!record || !goods) return eStoreError.noGoodsInPlacement;
    if (isSoldOut(record)) return eStoreError.stockEmpty;
    if (this.getBuyCooldown(id) > 0) return eStoreError.goodsInCD;
    if (goods.payType === 'gem' && this.getDiamonds() < (goods.price ?? 0)) return eStoreError.notEnoughGems;
    return eStoreError.ok;
  }

  /** Buys the shelf's goods. If they cost a video, it gives nothing yet: call `buyGoodsComplete` after the video. */
  buyGoods(id: number): eStoreError {
    const error = this.checkBuyGoods(id);
    if (error) return error;
    const record = this.getPlacement(id)!;
    const goods = sStoreGoodsConfig.getEntry(record.goodsID)!;
    if (goods.payType === 'ad') return error;
    if (goods.payType === 'gem') {
      const currency = this.localModel.getModule(LocalCurrency);
      currency.use(sCurrencyConfig.config.pullCardPoint, goods.price ?? 0, eReasonType.buyGoods);
    }
    this.buyGoodsComplete(record, goods);
    return error;
  }

  /**
   * Gives the goods that the player has paid for. `record` is the shelf's record from the start of the purchase. If the
   * shelf got new goods while a video was playing, these stay on sale.
   */
  buyGoodsComplete(record: LocalStorePlacementRecord, goods: StoreGoodsRow): void {
    record.lastBuyTimestamp = sGTime.timestamp();
    if (record.stockLimit && record.stockNumber > 0) record.stockNumber--;
    const result = this.localModel.getModule(LocalReward).takeRewardString(record.rewardString);
    sGGame.emit(sLocalStoreEvent.buyGoods, goods, result);
    const shelf = this.getPlacement(record.cid)!;
    shelf.buyTotalTimes++;
    const next = sStoreGoodsConfig.getEntry(goods.nextGoods);
    if (next && shelf === record && !record.stockNumber) this.stock(record.cid, next);
    this.shelves.changed();
    sGGame.emit(sLocalStoreEvent.refreshPlacement, record.cid);
  }

  /** Always `ok`. The caller makes the player pay for the refresh. */
  checkManualRefresh(): eStoreError {
    return eStoreError.ok;
  }

  manualRefresh(): eStoreError {
    const error = this.checkManualRefresh();
    if (error) return error;
    this.player.data.manualRefreshTimes++;
    this.player.data.todayManualRefreshTimes++;
    this.refresh(placements().filter(({ id }) => id !== videoPlacement));
    return error;
  }

  private refresh(rows: StoreGoodsPlacementRow[]): void {
    for (const { id, type, goodsid } of rows) {
      if (type !== 'refresh') continue;
      const drawn = pickWeighted(sStoreRefreshGoodsConfig.getEntry(goodsid) ?? [], ({ weight }) => weight);
      this.stock(id, sStoreGoodsConfig.getEntry(drawn?.goodsid)!);
      sGGame.emit(sLocalStoreEvent.refreshPlacement, id);
    }
    this.player.changed();
    sGGame.emit(sLocalStoreEvent.refreshStore);
  }

  /** Puts goods on a shelf. Always creates a new record, because a purchase may still use the old one. */
  private stock(id: number, goods: StoreGoodsRow): void {
    const buyTotalTimes = this.getPlacement(id)?.buyTotalTimes ?? 0;
    const record = this.shelves.create(id);
    record.buyTotalTimes = buyTotalTimes;
    record.goodsID = goods.id;
    record.stockLimit = goods.stockLimit;
    record.stockNumber = goods.stockLimit;
    record.rewardString = goods.rewardString;
    record.lastBuyTimestamp =
      goods.payType === 'free' ? sGTime.timestamp() - goods.cooldown * 1000 + freeGoodsWait : 0;
    if (goods.goodsType === 'randomFragment') {
      const card = this.drawCard(goods.quality!);
      record.rewardString = card ? `cardFragment/${card.id}/${goods.rewardString}` : '';
      // No card needs fragments, so the shelf is sold out.
      if (!card) record.stockNumber = 0;
    }
    this.shelves.changed();
  }

  /** Draws a card that needs fragments. If no card of the quality does, tries the other qualities. */
  private drawCard(quality: number): { id: number } | undefined {
    const cards = this.localModel.getModule(CardOwner);
    const first = qualities.indexOf(quality);
    const wanted = [...qualities.slice(first), ...qualities.slice(0, first)];
    const found = wanted.find((each) => cards.isCanRandomCardFragment(each, 0));
    return found ? cards.randomCardFragment(found) : undefined;
  }

  private getDiamonds(): number {
    return this.localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint);
  }
}

export function isSoldOut({ stockLimit, stockNumber }: LocalStorePlacementRecord): boolean {
  return stockLimit !== 0 && stockNumber === 0;
}
