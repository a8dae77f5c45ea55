import { table } from './table';

export interface StoreGoodsPlacementRow {
  id: number;
  /** "refresh" gets new goods from a pool every day. "normal" always has the same goods. */
  type: 'refresh' | 'normal';
  /** Id of the pool for "refresh", of the goods for "normal". */
  goodsid: number;
}

const fromPool = (id: number, goodsid = id): StoreGoodsPlacementRow => ({ id, type: 'refresh', goodsid });

/** The shelves of the shop. */
export const sStoreGoodsPlacementConfig = table<StoreGoodsPlacementRow>([
  fromPool(201),
  fromPool(301),
  fromPool(302),
  fromPool(303),
  fromPool(304, 303),
  fromPool(305, 303),
  fromPool(306, 303),
]);
