const config = {
  /** Seconds between two stockings of the shop: a day, from midnight to midnight. */
  refreshInterval: 86400,
};

export const sStoreConstConfig = {
  config,
  getAll: () => config,
};
