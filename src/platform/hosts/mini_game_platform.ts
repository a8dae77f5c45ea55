/*
 * Translates the game's platform calls into calls of a mini-game runtime, and the runtime's
 * success and fail handlers into single callbacks. `init` comes first: it passes on the launch
 * query and registers the handlers for showing, hiding and updates. Login codes, the open id and
 * the profile are kept in fields, so that later calls can do without the runtime. Banners, videos
 * and the timing of shares are left to helpers, and subclasses supply what differs between
 * runtimes, such as the login type and the share options.
 */
import { settings } from '../../data/settings';
import type { Vec2 } from '../../engine/math';
import { sGLog } from '../../framework/g_log';
import { i18n } from '../../ui/i18n';
import type { BannerBand } from '../banner_band';
import { frameSize } from '../screen_space';
import {
  type AnalyticsParams,
  type Done,
  type DoneOk,
  eAuthType,
  type eShowRewardedVideoAdError,
  type InitParams,
  type PlatformButton,
  type ShareContent,
  type Size,
  type StageReport,
  ThirdPlatfrom,
} from '../thirdplatform';
import { MiniGameBanners } from './mini_game_banners';
import type {
  ButtonOptions,
  MiniGameRuntime,
  RuntimeButton,
  ShareOptions,
  UserInfo,
} from './mini_game_runtime';
import { showMiniGameVideo } from './mini_game_video';
import { ShareWatch } from './share_watch';

/** The common part of the adapters for mini-game runtimes. */
export abstract class MiniGamePlatform extends ThirdPlatfrom {
  /** The runtime's login code. Undefined after the server has used it. */
  tokenCache?: string;
  userInfo?: UserInfo;
  getShareContentFunc?: () => ShareContent;
  /** True when the player's remote record exists. */
  hasData = false;

  /**
   * An empty id is stored as undefined, so that the next `fetchOpenID` asks again.
   */
  protected openIDCache?: string;
  /**
   * Undefined until `auth` is called, and until then `login` fails.
   */
  private authType?: eAuthType;
  /**
   * There is one callback each for showing and hiding; setting another replaces it.
   */
  private showCallback?: Done;
  private hideCallback?: Done;
  private readonly shareWatch = new ShareWatch();
  private readonly banners: MiniGameBanners;

  constructor(
    protected readonly runtime: MiniGameRuntime,
    band: BannerBand,
  ) {
    super();
    this.banners = new MiniGameBanners(runtime, band);
  }

  // --- lifecycle --------------------------------------------------------------------------------------------

  override init(params: InitParams): boolean {
    // `onLaunch` is called during `init` itself, so whatever it uses has to be ready before.
    const launch = this.runtime.getLaunchOptionsSync();
    if (launch) {
      sGLog.info('launch options', launch);
      params.onLaunch(launch.query);
    }
    this.runtime.onShow((options) => {
      // Ends the share first, so that its result is known before the game handles the new query
      // and its own callback.
      this.shareWatch.end();
      sGLog.info('onShow');
      params.onLaunch(options.query);
      this.showCallback?.();
    });
    this.runtime.onHide(() => {
      sGLog.info('onHide');
      this.hideCallback?.();
    });
    this.watchForUpdates();
    return true;
  }

  private watchForUpdates(): void {
    // Not every runtime has an update manager; without one the game simply runs on.
    const manager = this.runtime.getUpdateManager?.();
    if (!manager) {
      sGLog.info('not support getUpdateManager');
      return;
    }
    manager.onCheckForUpdate(({ hasUpdate }) => sGLog.info('update found:', hasUpdate));
    manager.onUpdateReady(() =>
      this.runtime.showModal({
        title: i18n.t('update.title'),
        content: i18n.t('update.content'),
        // `applyUpdate` restarts the game, so it needs the player's consent. If he declines, the
        // current version keeps running.
        success: ({ confirm }) => {
          if (confirm) manager.applyUpdate();
        },
      }),
    );
    manager.onUpdateFailed(() => sGLog.info('update failed'));
  }

  override onShow(callback: Done): void {
    this.showCallback = callback;
  }

  override onHide(callback: Done): void {
    this.hideCallback = callback;
  }

  override isNetworkConnected(): boolean {
    return true;
  }

  override vibrateShort(): void {
    this.runtime.vibrateShort();
  }

  override vibrateLong(): void {
    this.runtime.vibrateLong();
  }

  /**
   * Answers at once with an empty configuration, so a caller waiting for it can go on.
   */
  override fetchConfig(callback?: (config?: Record<string, unknown>) => void): void {
    callback?.({});
  }

  // --- account ----------------------------------------------------------------------------------------------

  override auth(type: eAuthType, callback?: DoneOk): void {
    // The type decides whether `login` may ask the runtime. The old identity is cleared, but a
    // login code that wasn't used yet stays cached.
    this.authType = type;
    this.openIDType = undefined;
    this.openID = undefined;
    callback?.(type === eAuthType.default);
  }

  /** Checks whether the player allows access to his profile, and if so, reads and stores it. */
  isAuthed(callback?: DoneOk): void {
    const fail = () => callback?.(false);
    // Two steps: the permission, then the profile. If either fails the answer is false, and a
    // profile stored earlier is kept.
    this.runtime.getSetting({
      success: ({ authSetting }) => {
        if (!authSetting['scope.userInfo']) {
          fail();
          return;
        }
        this.runtime.getUserInfo({
          success: ({ userInfo }) => {
            this.userInfo = userInfo;
            callback?.(true);
          },
          fail,
        });
      },
      fail,
    });
  }

  override releaseAuthButton(button: PlatformButton): void {
    destroyButton(button);
  }

  /**
   * Answers with an error of 0 and the code, or with -1 alone. The callback runs synchronously if
   * the type is wrong or a code is cached, and otherwise when the runtime answers.
   */
  override login(callback?: (error: number, openIDType?: string, token?: string) => void): void {
    if (this.authType !== eAuthType.default) {
      callback?.(-1);
      return;
    }
    // A code stays valid for the game server until it is used, so a repeated login, for example
    // after a lost connection, passes the same one.
    if (this.tokenCache) {
      sGLog.info('login: the cached code is used');
      callback?.(0, this.loginType, this.tokenCache);
      return;
    }
    this.runtime.login({
      success: ({ code }) => {
        this.tokenCache = code;
        callback?.(0, this.loginType, code);
      },
      fail: () => callback?.(-1),
    });
  }

  /** The type of this runtime's logins for the game server. */
  protected abstract readonly loginType: string | undefined;

  /**
   * Has to be called once the server has used the code. Otherwise the next `login` would pass the
   * used code again.
   */
  override loginEnd(): void {
    this.tokenCache = undefined;
  }

  override setUserInfo(info: UserInfo): void {
    this.userInfo = info;
  }

  /** Gets the player's open id from the service. It is cached until the game is closed. */
  fetchOpenID(callback?: (ok: boolean, openID?: string | null) => void): void {
    // Without a callback nothing is requested, so such a call doesn't fill the cache.
    if (!callback) return;
    if (this.openIDCache) {
      callback(true, this.openIDCache);
      return;
    }
    const fail = () => callback(false, null);
    // Gets a new code instead of taking `tokenCache`, because a code can be used only once and
    // that one is meant for the game server.
    this.runtime.login({
      success: ({ code }) =>
        this.runtime.request({
          url: settings.openIdURL,
          method: 'GET',
          data: { appID: settings.wechatAppId, code, platform: 'wechat' },
          header: { 'content-type': 'application/json' },
          success: ({ data }) => {
            // An answer without an id still counts as a success, with undefined as the id, so
            // callers have to check both values.
            this.openIDCache = data?.openid || undefined;
            // Logs only whether an id came, not the id itself.
            sGLog.info('open id received:', !!this.openIDCache);
            callback(true, this.openIDCache);
          },
          fail,
        }),
      fail,
    });
  }

  // --- sharing ----------------------------------------------------------------------------------------------

  override canShare(): boolean {
    return true;
  }

  override share(title: string, query = '', media = '', callback?: DoneOk): void {
    sGLog.info('share:', title, query);
    // The watch starts before the runtime's dialog opens. It is ended by the `onShow` handler,
    // since the result depends on how long the player was away.
    this.shareWatch.begin(callback);
    const options = this.shareOptions(title, query, media);
    // Only one of the two functions is called for a share; the plain one is used if the runtime
    // lacks the other.
    if (this.runtime.aldShareAppMessage) this.runtime.aldShareAppMessage(options);
    else this.runtime.shareAppMessage(options);
  }

  /**
   * `media` may be empty. What it means depends on the runtime: a picture on WeChat, the path of a
   * video on ByteDance.
   */
  protected abstract shareOptions(title: string, query: string, media: string): ShareOptions;

  override onShare(provider?: () => ShareContent): void {
    this.getShareContentFunc = provider;
    if (!provider) {
      this.runtime.hideShareMenu();
      return;
    }
    this.runtime.showShareMenu({ withShareTicket: true });
    // The provider is asked each time the runtime wants the content, not now, so the shared text
    // can follow the state of the game.
    const content = () => this.withPicture(provider());
    if (this.runtime.aldOnShareAppMessage) this.runtime.aldOnShareAppMessage(content);
    else this.runtime.onShareAppMessage(content);
  }

  /** Adds the default picture to the content of the share menu. */
  protected abstract withPicture(content: ShareContent): ShareContent;

  override postKeyValueData(key: string, value: string): void {
    this.runtime.setUserCloudStorage({ KVDataList: [{ key, value }] });
  }

  // --- advertisements ---------------------------------------------------------------------------------------

  override showBannerAd(adUnit: string): void {
    // Shows are counted for each ad unit, so every show needs its own hide. After two shows, the
    // first hide leaves the banner visible.
    this.banners.show(adUnit);
  }

  override hideBannerAd(adUnit: string): void {
    this.banners.hide(adUnit);
  }

  override canShowRewardedVideoAd(): boolean {
    return true;
  }

  /**
   * Nothing is loaded in advance, so true doesn't promise a video. A failure to load is reported
   * by `showRewardedVideoAd` through `onError`.
   */
  override isRewardedVideoAdReady(): boolean {
    return true;
  }

  override preShowRewaradedVideoAd(adUnit?: string): void {
    if (adUnit) sGLog.info('preshow rewarded video ad', adUnit);
  }

  /**
   * Calls either `onError` alone, or `onEnter` and later `onLeave` once. `onLeave` gets true only
   * if the video was watched to its end, so the reward belongs there.
   */
  override showRewardedVideoAd(
    adUnit: string | undefined,
    onError?: (code: eShowRewardedVideoAdError) => void,
    onEnter?: Done,
    onLeave?: DoneOk,
  ): void {
    showMiniGameVideo(this.runtime, adUnit, onError, onEnter, onLeave);
  }

  // --- files ------------------------------------------------------------------------------------------------

  override hasFileSystem(): boolean {
    return true;
  }

  override writeFile(name: string, text: string, encoding: string, callback?: DoneOk): void {
    this.runtime.getFileSystemManager().writeFile({
      filePath: this.pathOf(name),
      data: text,
      encoding,
      success: () => callback?.(true),
      // The clean-up is for later writes. This one isn't repeated, so the caller has to save again
      // after false.
      fail: (error) => {
        sGLog.error('write file fail', error);
        this.runtime.cleanOldAssets?.();
        callback?.(false);
      },
    });
  }

  /**
   * The text is null if reading failed, which keeps a missing file apart from an empty one.
   */
  override readFile(name: string, encoding: string, callback?: (text?: string | null) => void): void {
    this.runtime.getFileSystemManager().readFile({
      filePath: this.pathOf(name),
      encoding,
      success: ({ data }) => callback?.(data),
      fail: () => {
        sGLog.info('read file fail');
        callback?.(null);
      },
    });
  }

  override removeFile(name: string, callback?: DoneOk): void {
    this.runtime.getFileSystemManager().removeSavedFile({
      filePath: this.pathOf(name),
      success: () => callback?.(true),
      fail: () => {
        sGLog.info('remove saved file fail');
        callback?.(false);
      },
    });
  }

  /**
   * Unlike in the methods with a callback, errors of the runtime aren't caught here and reach the
   * caller. The same holds for `readFileSync`.
   */
  override writeFileSync(name: string, text: string, encoding: string): void {
    this.runtime.getFileSystemManager().writeFileSync(this.pathOf(name), text, encoding);
  }

  override readFileSync(name: string, encoding: string): string {
    return this.runtime.getFileSystemManager().readFileSync(this.pathOf(name), encoding);
  }

  /**
   * Files go to the runtime's folder for user data: with the folder "user", the name "save"
   * becomes "user/save".
   */
  private pathOf(name: string): string {
    return `${this.runtime.env.USER_DATA_PATH}/${name}`;
  }

  // --- remote data ------------------------------------------------------------------------------------------

  override canSaveRemoteData(): boolean {
    return true;
  }

  /** Always fails, because there is no cloud storage. */
  override saveCloudStorage(_key: string, _text: string, callback?: DoneOk): void {
    callback?.(false);
  }

  /**
   * Reports success without a text, so that the caller sees an empty storage and not an error.
   */
  override loadCloudStorage(_key: string, callback?: (ok: boolean, text?: string | null) => void): void {
    callback?.(true);
  }

  // --- analytics --------------------------------------------------------------------------------------------

  protected reportToServices(name: string, params?: AnalyticsParams): void {
    // Both services are optional; one that the runtime lacks is skipped without an error.
    this.runtime.tdAppSdk?.event({ id: name, label: name, params });
    this.runtime.aldSendEvent?.(name, params);
  }

  override reportStageStart(stage: StageReport): void {
    this.runtime.aldStage?.onStart(stage);
  }

  override reportStageRunning(stage: StageReport): void {
    this.runtime.aldStage?.onRunning(stage);
  }

  override reportStageEnd(stage: StageReport): void {
    this.runtime.aldStage?.onEnd(stage);
  }

  // --- buttons, other programs and open data ----------------------------------------------------------------

  override createClubButton(position: Vec2, size: Size): PlatformButton {
    // The runtime owns this button and keeps it above the game, outside the node tree. Closing a
    // view therefore doesn't remove it; the caller has to keep it and release it.
    const button = this.runtime.createGameClubButton(invisibleButton(position, size));
    button.show();
    return button;
  }

  override releaseClubButton(button: PlatformButton): void {
    destroyButton(button);
  }

  override createFeedbackButton(position: Vec2, size: Size): PlatformButton {
    const button = this.runtime.createFeedbackButton(invisibleButton(position, size));
    button.show();
    return button;
  }

  override releaseFeedbackButton(button: PlatformButton): void {
    destroyButton(button);
  }

  override updateFeedbackButton(button: PlatformButton, position: Vec2): void {
    // Moves the button but keeps its size. The vertical position is converted as in
    // `invisibleButton`.
    const { style } = button as RuntimeButton;
    style.left = position.x;
    style.top = frameSize().height - position.y;
  }

  override canFeedback(): boolean {
    return true;
  }

  override navigateTo(
    _entry: unknown,
    appId: string,
    path: string,
    extraData: unknown,
    callback?: DoneOk,
  ): void {
    this.runtime.navigateToMiniProgram({
      appId,
      path,
      extraData,
      success: () => callback?.(true),
      fail: () => callback?.(false),
    });
  }

  override getOpenDataContext(): unknown {
    return this.runtime.getOpenDataContext();
  }

  override showOpenDataContext(): boolean {
    return true;
  }

  override postOpenDataContextMessage(
    context: { postMessage(message: unknown): void },
    message: unknown,
  ): void {
    context.postMessage(message);
  }

  override getProductPriceText(_productID: string): string {
    return '';
  }
}

/** A transparent button of the runtime. The game draws the visible one below it. */
function invisibleButton(position: Vec2, size: Size): ButtonOptions {
  // The game measures y upwards from the lower edge, the runtime measures `top` downwards from the
  // upper one. In a frame 1280 high, y = 100 becomes top = 1180. `position` is therefore the
  // button's upper left corner.
  const top = frameSize().height - position.y;
  return {
    type: 'text',
    text: '',
    style: { left: position.x, top, width: size.width, height: size.height, backgroundColor: '' },
  };
}

/**
 * Accepts undefined despite the parameter's type, so releasing a button that was never created
 * does nothing.
 */
function destroyButton(button: PlatformButton): void {
  (button as RuntimeButton | undefined)?.destroy();
}
