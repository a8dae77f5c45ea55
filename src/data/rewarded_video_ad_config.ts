import { type EncourageId, sEncourageConfig } from './encourage_config';
import { settings } from './settings';
import { table } from './table';

/** The ad unit of a placement in the ad network of each channel. */
export interface RewardedVideoAdRow {
  id: 'default' | EncourageId;
  test: string;
  bytedance: string;
  wechat: string;
  vorlane_ios: string;
  vorlane_android: string;
}

const placements = ['default', ...Object.keys(sEncourageConfig.config)] as RewardedVideoAdRow['id'][];

export const sRewardedVideoAdConfig = table<RewardedVideoAdRow>(
  placements.map((id) => ({ id, test: 'test', ...settings.rewardedVideoUnits })),
);
