export interface StoreRefreshGoodsRow {
  /** Id of the pool. */
  id: number;
  goodsid: number;
  weight: number;
}

const pool = (id: number, ...weights: number[]): StoreRefreshGoodsRow[] =>
  weights.map((weight, i) => ({ id, goodsid: id * 100 + i + 1, weight }));

const config: Record<number, StoreRefreshGoodsRow[]> = {
  201: pool(201, 1),
  301: pool(301, 1, 1, 1),
  302: pool(302, 1, 1, 1),
  303: pool(303, 3, 2, 1),
};

/** The pools from which the shop's goods are chosen. */
export const sStoreRefreshGoodsConfig = {
  config,
  getEntry: (id: number): StoreRefreshGoodsRow[] | undefined => config[id],
  getAll: () => config,
};
