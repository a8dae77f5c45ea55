import { table } from './table';

export interface StoreGoodsPlacementRow {
  id: number;
  /** "refresh" draws its goods from a pool, each day anew; "normal" keeps them. */
  type: 'refresh' | 'normal';
  /** The pool, or the goods themselves. */
  goodsid: number;
}

const drawn = (id: number, goodsid = id): StoreGoodsPlacementRow => ({ id, type: 'refresh', goodsid });

/** The shelves of the shop. */
export const sStoreGoodsPlacementConfig = table<StoreGoodsPlacementRow>([
  drawn(201),
  drawn(301),
  drawn(302),
  drawn(303),
  drawn(304, 303),
  drawn(305, 303),
  drawn(306, 303),
]);
