import { sConstConfig } from '../data/const_config';
import { sEncourageConfig } from '../data/encourage_config';
import { type StoreGoodsRow, sStoreGoodsConfig } from '../data/store_goods_config';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { StageOwner } from '../economy/owners';
import { VMReward } from '../economy/vm_reward';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import type { eEncourageType } from '../platform/encourage_type';
import { OfferRunner } from '../platform/owners';
import { VMUI } from '../ui/vm_ui';
import { eStoreError, LocalStore, type LocalStorePlacementRecord, sLocalStoreEvent } from './local_store';

/** Starts the purchases of the shop's buttons, and shows the goods that were bought. */
export class VMStore extends GModule {
  private get store(): LocalStore {
    return sGGame.localModel.getModule(LocalStore);
  }

  override start(): void {
    sGGame.on(
      sLocalStoreEvent.buyGoods,
      (_goods: StoreGoodsRow, result: LocalRewardResult) =>
        sGViewModel.getModule(VMReward).openRewardResult(result.rewardList),
      this,
    );
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  /** `type` is the result of `preEncourage` for goods that cost a video. Without it, `preEncourage` is called here. */
  buyGoods(placementID: number, type?: eEncourageType): void {
    const record = this.store.getPlacement(placementID);
    const goods = sStoreGoodsConfig.getEntry(record?.goodsID);
    if (!record || !goods) return;
    const error = this.store.checkBuyGoods(placementID);
    if (error === eStoreError.notEnoughGems) sGViewModel.getModule(VMUI).openNotEnoughGem();
    if (error) return;
    if (goods.payType === 'ad') this._buyGoodsByAd(record, goods, type);
    else this.store.buyGoods(placementID);
  }

  _buyGoodsByAd(record: LocalStorePlacementRecord, goods: StoreGoodsRow, type?: eEncourageType): void {
    const offer = sEncourageConfig.getEntry(goods.encourageID);
    if (!offer) return;
    const offers = sGViewModel.getModule(OfferRunner);
    offers.encourage(offer, type ?? offers.preEncourage(offer), () =>
      this.store.buyGoodsComplete(record, goods),
    );
  }

  /** Call this after the player has paid for it. */
  manualRefresh(): void {
    this.store.manualRefresh();
  }

  /** Returns 0 until the player opens the shop today, then 1. */
  checkAnyThingToDo(): number {
    return this.store.hasDailyReddot() ? 0 : 1;
  }

  canShowButton(): boolean {
    return sGGame.localModel.getModule(StageOwner).isSystemIsOpened(sConstConfig.config.storeUnlockStage);
  }
}
