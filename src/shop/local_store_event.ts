import type { StoreGoodsRow } from '../data/store_goods_config';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { event } from '../engine/event';
export const sLocalStoreEvent = {
  /** It was bought from, or has new goods. */
  refreshPlacement: event<[placementID: number]>('sLocalStoreEvent_refreshPlacement'),
  /** All shelves that are drawn anew have been. */
  refreshStore: event('sLocalStoreEvent_refreshStore'),
  buyGoods: event<[goods: StoreGoodsRow, result: LocalRewardResult]>('sLocalStoreEvent_buyGoods'),
} as const;
