import { settings } from '../data/settings';

const config = {
  // Game server and account
  codeRevision: 1,
  dataRevision: 1,
  onlineGame: false,
  serverID: 1,
  serverURL: settings.serverURL,
  serverURLDev: settings.serverURL,
  /** Seconds. */
  retryLoginDelayTime: 10,
  /** Seconds. */
  saveRemoteDataDelayTime: 10,
  hasCloudStorage: false,
  skipCloudStorage: true,

  // Configuration download, time and build
  downloadDynamicConfig: false,
  dynamicConfigVersion: 5,
  dynamicConfigURL: settings.dynamicConfigURL,
  verifyTime: false,
  timeURL: settings.timeURL,
  hotUpdate: false,
  smallGame: false,
  devMode: false,
  showDisplay: false,

  // Launch, language, privacy and views
  changeLanguageEnable: false,
  defaultLanguage: 'default',
  /** "null" means no splash picture. */
  splashIconPath: 'null',
  requirePrivacy: false,
  privacyURL: settings.pageURL,
  termsURL: settings.pageURL,
  authURL: settings.pageURL,
  has3rdPlatformPrivacy: false,
  /** Folder with the channel's own versions of dialogs. "null" means none. */
  prefabSearchPath: 'null',

  // Advertisements
  skipAd: false,
  /** Alternative that is offered when no video is available: "share" or "buy". */
  skipAdType: 'buy',
  /** Number of videos that the player can skip per day. Below 0 there is no limit. */
  skipAdTimes: -1,
  /** Seconds. */
  buttonCloseInEncourageUIDelayShowTime: 0,
  rewardedVideoAdTimes: -1,
  rewardedVideoAdWithText: false,
  uglyEncourageConfirmUI: false,
  uglyTime: ['0000-00-00 00:00:00', '0000-00-00 00:00:00'],
  showFakeAd: true,
  previewMarket: true,
  subscribeDesc: 'ui.subscribeDesc',
  subscribeRelief: 'null',

  // How offers are paid. The first step that applies is used. "free:1" applies to the first use.
  collectAllBattleRewardEncourageType: 'free:1,rewardedVideoAd',
  collectAllBattleBuffEncourageType: 'free:1,rewardedVideoAd',
  collectDoubleBattleRewardEncourageType: 'free:1,rewardedVideoAd',
  doubleCollectDailyEncourageType: 'free:1,rewardedVideoAd',
  manualRefreshStoreDailyEncourageType: 'free:1,rewardedVideoAd',
  shareGiftEncourageType: 'share',
  buffEncourageType: 'free:1,rewardedVideoAd',
  cleanFishingDoneEncourageType: 'closed',
  fishingImmediatelyEncourageType: 'closed',

  // Features
  monsterBookEnable: true,
  skipGuide: false,
  checkInDailyEnabled: false,
  testAgeUpgradeEffect: true,
  sfyyEnabled: true,
};

/** The settings of this client. `sChannelConfigManager` replaces some of them by the channel's values. */
export const sClientConfig = { config, getAll: () => config };
