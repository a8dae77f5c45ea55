/*
 * Gives the game one object for talking to its host and hides which adapter does the work. The
 * adapter is chosen by platform type and created at the first call that needs it; its launch, show
 * and hide callbacks come back as state here and as events of the director. Many methods are plain
 * forwards, added to the prototype by a loop. The written ones do more: they prefer a login from
 * outside, catch file errors, or convert node rectangles to pixels. The banner band is shared with
 * the adapters that take it, so both sides see the same area.
 */
import { sBannerConfig } from '../data/banner_config';
import { director } from '../engine/director';
import type { Vec2 } from '../engine/math';
import { sGLog } from '../framework/g_log';
import { BannerBand } from './banner_band';
import { sClientConfig } from './client_config';
import { Native3rdPlatform } from './hosts/native_3rdplatform';
import { TT3rdPlatform } from './hosts/tt_3rdplatform';
import { Web3rdPlatform } from './hosts/web_3rdplatform';
import { WX3rdPlatform } from './hosts/wx_3rdplatform';
import { NavigateList } from './navigate_list';
import { frameSize, toPixels, winSize } from './screen_space';
import { sThirdPlatformEvent } from './third_platform_event';
import type { DoneOk, eAuthType, LaunchQuery, PlatformButton, Size, ThirdPlatfrom } from './thirdplatform';

/**
 * The member names matter as well as the numbers, because `getBannerAdPosId` uses them as column
 * names of the banner table.
 */
export enum enumPlatformType {
  h5 = 0,
  wechat = 1,
  native = 4,
  tt = 6,
}

/**
 * A numeric enum also maps its values back to names, so `enumPlatformTypeName[0]` is "h5".
 */
export const enumPlatformTypeName: Record<number, string> = enumPlatformType;

/** Methods that only call the adapter's method with the same name. */
const forwarded = [
  'canShowRewardedVideoAd',
  'isRewardedVideoAdReady',
  'showRewardedVideoAd',
  'hideBannerAd',
  'canShowSplashAd',
  'showSplashAd',
  'getAuthType',
  'releaseAuthButton',
  'getUserInfo',
  'setUserInfo',
  'postKeyValueData',
  'canShare',
  'share',
  'onShare',
  'isNetworkConnected',
  'websocketData2ArrayBuffer',
  'hasFileSystem',
  'writeFile',
  'readFile',
  'removeFile',
  'reportAnalytics',
  'navigateTo',
  'reportNavigate',
  'fetchConfig',
  'fetchNetworkTime',
  'canSaveToDesktop',
  'saveToDesktop',
  'update',
  'test',
  'needBirthday',
  'setBirthday',
  'openDatePicker',
  'canRate',
  'rate',
  'pushNotification',
  'saveCloudStorage',
  'loadCloudStorage',
  'listenTransactionCompleted',
  'restoreCompletedTransactions',
  'buyProduct',
  'buySubscribeProduct',
  'getProductPriceText',
  'isProductReady',
  'setClipBoard',
  'openURL',
  'hasGameRecorder',
  'startGameRecord',
  'stopGameRecord',
  'isGameRecording',
  'getGameRecorderTime',
  'releaseClubButton',
  'releaseFeedbackButton',
  'canFeedback',
  'feedback',
  'vibrateShort',
  'vibrateLong',
  'exitGame',
  'requestPermission',
  'canOpenRank',
  'openRank',
  'commitRank',
  'isRealNameChecked',
  'setIsAdPersonalized',
  'isAdPersonalized',
  'getVersionCode',
  'getVersionName',
  'getAppName',
  'showPrivacy',
  'getDeviceID',
  'checkAppUpdate',
] as const satisfies (keyof ThirdPlatfrom)[];

/** The loop below the class adds these methods. */
export interface ThirdPlatformUtil extends Pick<ThirdPlatfrom, (typeof forwarded)[number]> {}

/** The game's interface to its host, such as a browser or an application. Creates the host's adapter on first use. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: see above
export class ThirdPlatformUtil {
  private static instance?: ThirdPlatformUtil;

  static getInstance(): ThirdPlatformUtil {
    ThirdPlatformUtil.instance ??= new ThirdPlatformUtil();
    return ThirdPlatformUtil.instance;
  }

  /** False while the game is in the background. */
  isShow = true;
  /** The query of the launch. Undefined after `executeLaunchParam`. */
  launchParam?: LaunchQuery;
  launchScene?: unknown;
  /** Id of the player whose invitation launched the game. 0 means none. */
  recommendPid = 0;

  private adapter?: ThirdPlatfrom;
  private channel = -1;
  private launchMethod?: (query?: LaunchQuery, scene?: unknown) => void;
  /**
   * The three parts of an outside login are used independently: the type decides about `auth`, the
   * token about `login` and `loginEnd`.
   */
  private openIDType?: string;
  private openID?: string;
  private loginToken?: string;
  private dayCount?: () => string;
  /**
   * Takes functions instead of sizes, so that a refresh can read the window as it is at that time.
   */
  private readonly band = new BannerBand(frameSize, winSize);
  private readonly navigateList = new NavigateList();

  private platformType?: enumPlatformType;

  /**
   * Another `check` selects a different platform. It runs when `platform` is first read, not
   * during construction.
   */
  constructor(private readonly check = checkPlatform) {}

  get platform(): enumPlatformType {
    // `??=` is needed because `h5` is 0. With `||=` the check would run again at every access.
    this.platformType ??= this.check();
    return this.platformType;
  }

  get platformName(): string {
    return enumPlatformTypeName[this.platform];
  }

  get thirdplatform(): ThirdPlatfrom {
    return this.adapter ?? this.connect(this.createAdapter());
  }

  /** Uses this adapter from now on. */
  connect(adapter: ThirdPlatfrom): ThirdPlatfrom {
    // Stored before `init`, because `init` may report the launch at once. A listener that then
    // uses the facade would otherwise find no adapter and create a second one.
    this.adapter = adapter;
    adapter.init({ onLaunch: (query, scene) => this.setLaunchParam(query, scene) });
    adapter.onShow(() => {
      // Changed before the event, so that listeners already read the new value.
      this.isShow = true;
      director.emit(sThirdPlatformEvent.onShow);
      sGLog.info('on show');
    });
    adapter.onHide(() => {
      this.isShow = false;
      director.emit(sThirdPlatformEvent.onHide);
      sGLog.info('on Hide close socket');
    });
    return adapter;
  }

  private createAdapter(): ThirdPlatfrom {
    switch (this.platform) {
      case enumPlatformType.wechat:
        sGLog.info('new WX3rdPlatform');
        return new WX3rdPlatform(this.band);
      case enumPlatformType.tt:
        sGLog.info('new TT3rdPlatform');
        return new TT3rdPlatform(this.band);
      case enumPlatformType.native:
        sGLog.info('new Native');
        return new Native3rdPlatform();
      // Covers `h5` and also any type without a case of its own.
      default:
        sGLog.info('new Web3rdPlatform');
        return new Web3rdPlatform();
    }
  }

  // --- channel and launch -----------------------------------------------------------------------------------

  /** -1 before `initChannel`. */
  get channelType(): number {
    return this.channel;
  }

  initChannel(channelType: number): void {
    sGLog.info('channelType: ', channelType);
    // Set before the adapter is told, so code that runs during its call already reads the new
    // channel.
    this.channel = channelType;
    this.thirdplatform.initChnanel(channelType);
  }

  setLaunchParam(query?: LaunchQuery, scene?: unknown): void {
    sGLog.info('setLaunchParam', query, scene);
    // Query and scene are replaced even if the new query is missing. In that case no event
    // follows.
    this.launchParam = query;
    this.launchScene = scene;
    if (!query) return;
    // Text that doesn't start with a number gives NaN, which becomes 0, "none". Other commands
    // leave the id of an earlier invitation in place.
    if (query.cmd === 'addFriend' && query.pid) this.recommendPid = Number.parseInt(query.pid, 10) || 0;
    director.emit(sThirdPlatformEvent.launchParamChanged);
  }

  setLaunchMethod(method: (query?: LaunchQuery, scene?: unknown) => void): void {
    this.launchMethod = method;
  }

  /** Passes the launch query to its handler, once. */
  executeLaunchParam(): void {
    sGLog.info('executeLaunchParam');
    // The handler must be set before this runs. Without one, the query is still cleared below and
    // can't be delivered later.
    this.launchMethod?.(this.launchParam, this.launchScene);
    this.launchParam = undefined;
    this.launchScene = undefined;
  }

  // --- login ------------------------------------------------------------------------------------------------

  /** Sets a login that was made outside the platform. It replaces the adapter's login. */
  setExtendAuthAndLogin(openIDType?: string, openID?: string, loginToken?: string): void {
    // An undefined or empty value hands that part back to the adapter, so a call without arguments
    // ends the outside login.
    this.openIDType = openIDType;
    this.openID = openID;
    this.loginToken = loginToken;
  }

  auth(type: eAuthType, callback?: DoneOk): void {
    // The player has already been identified elsewhere, so the callback gets its answer
    // immediately, before `auth` returns.
    if (this.openIDType) callback?.(true);
    else this.thirdplatform.auth(type, callback);
  }

  login(callback?: (error: number, openIDType?: string, token?: string) => void): void {
    // 0 means no error. The callback runs synchronously here, so callers must be ready for it
    // before they call.
    if (this.loginToken) callback?.(0, this.openIDType, this.loginToken);
    else this.thirdplatform.login(callback);
  }

  loginEnd(): void {
    // The adapter is told about the end only if the login went through it.
    if (!this.loginToken) this.thirdplatform.loginEnd();
  }

  getOpenIDType(): string | undefined {
    // `||` makes an empty string fall back to the adapter too, not just undefined.
    return this.openIDType || this.thirdplatform.getOpenIDType();
  }

  getOpenID(): string | undefined {
    return this.openID || this.thirdplatform.getOpenID();
  }

  getLoginToken(): string {
    return this.loginToken ?? '';
  }

  // --- files ------------------------------------------------------------------------------------------------

  writeFileSync(name: string, text: string, encoding: string): void {
    // Creating the adapter on first use also happens inside the `try`. A failed write is visible
    // only in the log, so callers can't rely on the text being stored.
    try {
      this.thirdplatform.writeFileSync(name, text, encoding);
    } catch (error) {
      sGLog.error('thirdplat util write file sync error', error);
    }
  }

  readFileSync(name: string, encoding: string): string | undefined {
    // Undefined also stands for a failed read, and no error is logged for it.
    try {
      return this.thirdplatform.readFileSync(name, encoding);
    } catch {
      return undefined;
    }
  }

  // --- advertisements ---------------------------------------------------------------------------------------

  preShowRewardedVideoAd(adUnit?: string): void {
    // Written out because the adapter spells the name differently, which the forwarding loop can't
    // handle.
    this.thirdplatform.preShowRewaradedVideoAd(adUnit);
  }

  showBannerAd(adUnit: string): void {
    // Refreshed first, so that an adapter sharing the band finds values for the current window.
    this.updateBottomPositionY();
    this.thirdplatform.showBannerAd(adUnit);
  }

  /** The ad unit of a banner placement on this platform. */
  getBannerAdPosId(placement: string): string | undefined {
    const unitOf = (key: string) => {
      const row = sBannerConfig.getEntry(key) as unknown as Record<string, string | undefined> | undefined;
      // An empty cell becomes undefined, so that the `??` below moves on to the "default" row. On
      // `h5` the cell is read from the column "h5".
      return row?.[this.platformName] || undefined;
    };
    // In `devMode` a placement without its own unit stays without one instead of using the
    // default.
    return unitOf(placement) ?? (sClientConfig.config.devMode ? undefined : unitOf('default'));
  }

  /** Upper edge of the banner area in frame pixels from the bottom. */
  get frameBottomPositionY(): number {
    // The window may have changed since the last read, so the getters for the area refresh it
    // before they answer.
    this.band.refresh();
    return this.band.frameTop;
  }

  /** Height of the banner area in frame pixels. */
  get frameBottomHeight(): number {
    this.band.refresh();
    return this.band.frameHeight;
  }

  /** Upper edge of the banner area in design units. */
  get winBottomPositionY(): number {
    this.band.refresh();
    return this.band.designTop;
  }

  setBottomPositionY(y: number): void {
    this.band.setDesignTop(y);
  }

  updateBottomPositionY(): void {
    this.band.refresh();
  }

  // --- the host's own buttons (position: lower left corner of a node) ---------------------------------------

  convert2FramePosition(position: Vec2, size: Size, outPosition: Vec2, outSize: Size): void {
    // Writes into the two objects that the caller passes. Example with 1080 pixels for 720 units,
    // and the same scale vertically: position (100, 200) and size 40 x 60 become (150, 390) and 60
    // x 90, because y is (200 + 60) * 1.5.
    toPixels(position, size, frameSize(), outPosition, outSize);
  }

  convert2CanvasPosition(position: Vec2, size: Size, outPosition: Vec2, outSize: Size): void {
    toPixels(position, size, this.canvasSize(), outPosition, outSize);
  }

  createAuthButton(type: eAuthType, position: Vec2, size: Size, callback?: DoneOk): PlatformButton {
    const frame = this.inFrame(position, size);
    return this.thirdplatform.createAuthButton(type, frame.position, frame.size, callback);
  }

  createClubButton(position: Vec2, size: Size): PlatformButton {
    const frame = this.inFrame(position, size);
    return this.thirdplatform.createClubButton(frame.position, frame.size);
  }

  createFeedbackButton(position: Vec2, size: Size): PlatformButton {
    const frame = this.inFrame(position, size);
    return this.thirdplatform.createFeedbackButton(frame.position, frame.size);
  }

  updateFeedbackButton(button: PlatformButton, position: Vec2, size: Size): void {
    // The size is needed although it isn't passed on: the upper edge is computed from position and
    // height.
    this.thirdplatform.updateFeedbackButton(button, this.inFrame(position, size).position);
  }

  captureScreenshot(position: Vec2, size: Size, callback?: (path?: string) => void): void {
    sGLog.debug('captureScreenshot: position=', position);
    sGLog.debug('captureScreenshot: size=', size);
    sGLog.debug('captureScreenshot: winSize=', winSize());
    sGLog.debug('captureScreenshot: canvasSize=', this.canvasSize());
    const outPosition = { x: 0, y: 0 };
    const outSize = { width: 0, height: 0 };
    this.convert2CanvasPosition(position, size, outPosition, outSize);
    this.thirdplatform.captureScreenshot(outPosition, outSize, callback);
  }

  private inFrame(position: Vec2, size: Size): { position: Vec2; size: Size } {
    // New objects for each call, so that an adapter may keep them without later calls changing
    // them.
    const frame = { position: { x: 0, y: 0 }, size: { width: 0, height: 0 } };
    this.convert2FramePosition(position, size, frame.position, frame.size);
    return frame;
  }

  /** The drawing canvas fills the window. */
  private canvasSize(): Size {
    return frameSize();
  }

  // --- other applications -----------------------------------------------------------------------------------

  /** Whether the channel links to other applications. */
  linksToApps = false;

  openNavigateScrollViewUI(atBottom: boolean): boolean {
    // While `linksToApps` is false, neither the list nor the banner area is touched.
    if (!this.linksToApps) return false;
    return this.navigateList.open(atBottom, this.winBottomPositionY);
  }

  closeNavigateScrollViewUI(): boolean {
    // The list counts its openings, so two calls of open need two of close before it disappears.
    // False means that it wasn't open.
    return this.navigateList.close();
  }

  /**
   * A setter in spite of its name: assign the function. `dayCountText` calls it at each read, so
   * the number stays current.
   */
  set getDayCountCallback(callback: () => string) {
    this.dayCount = callback;
  }

  /** Number of days since the save was created. "-1" if unknown. */
  get dayCountText(): string {
    return this.dayCount?.() ?? '-1';
  }
}

for (const name of forwarded) {
  // A `function`, not an arrow, because `this` must be the facade that is called. The adapter is
  // looked up at each call, so one connected later takes effect at once. The loop would replace a
  // class method of the same name, so a name belongs either in `forwarded` or in the class.
  ThirdPlatformUtil.prototype[name] = function (this: ThirdPlatformUtil, ...args: never[]): never {
    return (this.thirdplatform[name] as (...args: never[]) => never)(...args);
  };
}

/** All current builds run in a web page. */
function checkPlatform(): enumPlatformType {
  sGLog.info('start check platform!');
  return enumPlatformType.h5;
}

/**
 * Loading the module creates the facade but not yet an adapter, so `connect` can still supply one
 * before the first use.
 */
export const sThirdPlatformUtil = ThirdPlatformUtil.getInstance();
