import { settings } from './settings';

/** The sign-up activity. It is over. To start a new one, change the dates. */
const config = {
  /** Start and end of each round. */
  timeArray: ['2022-11-4 00:00:00;2022-11-12 23:59:59', '2022-11-13 00:00:00;2022-11-19 23:59:59'],
  maxPointPerday: 100,
  pointRewardWhenPassStage: 5,
  pointRewardWhenUpgradeBuilding: 1,
  /** The guardian that the player gets for signing up. Players who already have him get `pullCardPoint` instead. */
  homeManID: 101,
  pullCardPoint: 300,
  /** Points that are needed to sign up. A player can't collect more than this in a round. */
  pointCondition: 500,
  resultUrl: settings.sfyyResultURL,
  showStageCondition: 7,
};

export const sSfyyConfig = { config, getAll: () => config };
