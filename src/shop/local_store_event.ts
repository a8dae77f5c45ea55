import type { StoreGoodsRow } from '../data/store_goods_config';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { event } from '../engine/event';
export const sLocalStoreEvent = {
  /** The shelf's goods were bought or replaced. */
  refreshPlacement: event<[placementID: number]>('sLocalStoreEvent_refreshPlacement'),
  /** The shelves were filled again. */
  refreshStore: event('sLocalStoreEvent_refreshStore'),
  buyGoods: event<[goods: StoreGoodsRow, result: LocalRewardResult]>('sLocalStoreEvent_buyGoods'),
} as const;
