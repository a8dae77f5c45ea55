/*
 * Lists the banner placements with their ad units. Three channels use one unit from the settings
 * for all placements, while the other two have a value for each placement.
 */
import { settings } from './settings';
import { table } from './table';

/** The ad unit of a banner placement in the ad network of each channel. */
export interface BannerRow {
  id: string;
  wechat: string;
  qq: string;
  vorlane_ios?: string;
  oppo: string;
  vivo: string;
}

const { wechat, qqPrefix, oppo, vivo } = settings.bannerUnits;

/**
 * The number is text, so '01' keeps its zero when it is joined to the prefix. 'default' and
 * 'checkInUI' share that number.
 */
const row = (id: string, qqNumber: string, vorlane_ios?: string): BannerRow => ({
  id,
  wechat,
  qq: qqPrefix + qqNumber,
  vorlane_ios,
  oppo,
  vivo,
});

export const sBannerConfig = table([
  row('default', '01', 'checkInUI'),
  row('checkInUI', '01', 'checkInUI_ios_banner'),
  row('boxUI', '02', 'boxUI_ios_banner'),
  row('achievementUI', '03', 'achievementUI_ios_banner'),
  row('turnTableUI', '04', 'turnTableUI_ios_banner'),
  row('runeTip', '05', 'runeTip_ios_banner'),
  row('resurrectionTip', '06', 'resurrectionTip_ios_banner'),
  row('samsaraTip', '07', 'samsaraTip_ios_banner'),
  row('confirmRewardedVideoAdMessageBox', '08', 'confirmRewardedVideoAdMessageBox_ios_banner'),
  row('settingUI', '09', 'settingUI_ios_banner'),
  row('guildUI', '10'),
  row('friendUI', '11'),
]);
