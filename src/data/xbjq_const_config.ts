/** The hero's tower opens after this stage of the campaign. */
export const sXbjqConstConfig = {
  config: { unlockStage: 33, systemEnabled: true },
  getAll: () => sXbjqConstConfig.config,
};
