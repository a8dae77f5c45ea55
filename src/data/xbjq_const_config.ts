/** The hero tower is unlocked by the campaign stage `unlockStage`. */
export const sXbjqConstConfig = {
  config: { unlockStage: 33, systemEnabled: true },
  getAll: () => sXbjqConstConfig.config,
};
