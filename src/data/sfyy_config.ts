import { settings } from './settings';

/** The sign-up activity. Its time is over; a new one begins with new dates. */
const config = {
  /** Beginning and end of each round. */
  timeArray: ['2022-11-4 00:00:00;2022-11-12 23:59:59', '2022-11-13 00:00:00;2022-11-19 23:59:59'],
  maxPointPerday: 100,
  pointRewardWhenPassStage: 5,
  pointRewardWhenUpgradeBuilding: 1,
  /** The guardian who comes with the entry, and the diamonds for those who have him. */
  homeManID: 101,
  pullCardPoint: 300,
  /** Points that the entry asks for; a round gives no more. */
  pointCondition: 500,
  resultUrl: settings.sfyyResultURL,
  showStageCondition: 7,
};

export const sSfyyConfig = { config, getAll: () => config };
