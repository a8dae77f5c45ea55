import { version } from '../../package.json';

/**
 * What belongs to the accounts and servers of whoever publishes the game: addresses, application ids and ad
 * units. The values here are placeholders of the right form; a publisher fills in the real ones.
 */
const server = 'example.com';

export const settings = {
  /** What the game calls itself where no shop has named it. */
  gameName: '原始人上火星',
  version,

  /** The company that publishes the game. */
  publisher: 'Vorlane',

  /** The game server, for channels with `onlineGame`. Without one the game plays by itself. */
  serverURL: '',
  localServerURL: '',
  /** Gets the publisher's own events, where there is one: a name without address or path. */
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
  /** The winners of the sign-up activity. Without a page the game shows no way there. */
  sfyyResultURL: '',
  /** On the page's own origin in a browser. */
  defaultAvatarURL: '/account/icon/web_account.jpg',

  /** The open id that a web build reports for accounts of an app store. */
  testOpenid: 'test',

  wechatAppId: 'wx0000000000000000',
  /** The default share picture: its address and the id that the runtime's host gave it. */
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
    /** One for each placement: 30 digits, then the number of the placement. */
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
