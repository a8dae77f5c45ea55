export const sLocalStoreEvent = {
  /** With the placement's id: it was bought from, or has new goods. */
  refreshPlacement: 'sLocalStoreEvent_refreshPlacement',
  /** All shelves that are drawn anew have been. */
  refreshStore: 'sLocalStoreEvent_refreshStore',
  /** With the goods' row and the `LocalRewardResult`. */
  buyGoods: 'sLocalStoreEvent_buyGoods',
} as const;
