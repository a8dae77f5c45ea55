const config = {
  /** Seconds after which the shop has new goods. Whole days: the goods change at midnight. */
  refreshInterval: 86400,
};

export const sStoreConstConfig = {
  config,
  getAll: () => config,
};
