import { version } from '../../package.json';

/**
 * The publisher's addresses, application ids and ad units. The values here are placeholders in the right format. The
 * publisher replaces them with real ones.
 */
const server = 'example.com';

export const settings = {
  /** Name of the game on platforms without an app store. */
  gameName: '原始人上火星',
  version,

  /** The company that publishes the game. */
  publisher: 'Vorlane',

  /** Address of the game server, for channels with `onlineGame`. Empty if there is none. */
  serverURL: '',
  localServerURL: '',
  /** Host name of the server for the publisher's own events, without protocol and path. Empty if there is none. */
  eventLogHost: '',
  dynamicConfigURL: `https://config.${server}:80/config`,
  oppoDynamicConfigURL: `https://config.${server}:8810/config2`,
  timeURL: `https://config.${server}:80/time`,
  openIdURL: `https://config.${server}:8810/openID`,
  pageURL: `https://www.${server}`,
  publisherPages: {
    privacyURL: `https://www.${server}/privacy`,
    termsURL: `https://www.${server}/terms`,
    authURL: `https://www.${server}/auth`,
  },
  /** Page with the winners of the sign-up activity. If empty, the game shows no button for it. */
  sfyyResultURL: '',
  /** In a browser, relative to the page's origin. */
  defaultAvatarURL: '/account/icon/web_account.jpg',

  /** The open id that a web build reports for accounts of an app store. */
  testOpenid: 'test',

  wechatAppId: 'wx0000000000000000',
  /** The default share picture: its address, and the id that the platform gave it. */
  shareImageUrl: `https://images.${server}/share.jpg`,
  shareImageUrlId: 'AAAAAAAAAAAAAAAAAAAAAA==',

  rewardedVideoUnits: {
    bytedance: '000000000000000000',
    wechat: 'adunit-0000000000000000',
    vorlane_ios: '000000001',
    vorlane_android: '000000002',
  },
  bannerUnits: {
    wechat: 'adunit-0000000000000001',
    /** The ad unit of a placement is this prefix and the number of the placement. */
    qqPrefix: '000000000000000000000000000000',
    oppo: '00000',
    vivo: '00000000000000000000000000000000',
  },
  quickGame: {
    oppoVideo: '',
    oppoBanner: '',
    oppoNative: '',
    vivoVideo: '00000000000000000000000000000001',
    vivoNative: '00000000000000000000000000000002',
    huaweiApp: '000000000',
    huaweiVideo: 'video00000',
    huaweiBanner: 'banner0000',
    huaweiNative: 'native0000',
  },
};
