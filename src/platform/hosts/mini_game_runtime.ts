/*
 * Declares the types through which the game talks to a mini-game runtime; nothing here runs.
 * `MiniGameRuntime` is the entry object, and its calls hand out the smaller objects declared below
 * it, such as a banner, a video or a file system. Many calls that finish later take a pair of
 * callbacks inside their options (`Results`), while the ads return promises and report through
 * registered handlers. Optional members can be absent from a runtime, so a caller has to test for
 * them first.
 */
import type { LaunchQuery, ShareContent } from '../thirdplatform';

/** The part of the mini-game runtimes that the game uses. It is the same for both. */
export interface MiniGameRuntime {
  /**
   * Both the result and its `query` can be undefined, so reading a launch parameter needs two
   * guards.
   */
  getLaunchOptionsSync(): { query?: LaunchQuery } | undefined;
  onShow(handler: (options: { query?: LaunchQuery }) => void): void;
  onHide(handler: () => void): void;
  getUpdateManager?(): UpdateManager;
  showModal(options: { title: string; content: string; success(result: { confirm?: boolean }): void }): void;

  login(options: Results<{ code: string }>): void;
  /**
   * The callbacks sit in the same object as `url` and `data`. `success` can run without an
   * `openid` in the response, so success alone does not prove that an id came back.
   */
  request(
    options: {
      url: string;
      method: 'GET';
      data: Record<string, string>;
      header: Record<string, string>;
    } & Results<{ data?: { openid?: string } }>,
  ): void;
  getSetting(options: Results<{ authSetting: Record<string, boolean> }>): void;
  getUserInfo(options: Results<{ userInfo: UserInfo }>): void;

  showShareMenu(options: { withShareTicket: boolean }): void;
  hideShareMenu(): void;
  shareAppMessage(options: ShareOptions): void;
  onShareAppMessage(provider: () => ShareContent): void;

  createBannerAd(options: {
    adUnitId: string;
    style: { left: number; top: number; width: number };
  }): RuntimeBanner;
  createRewardedVideoAd(options: { adUnitId: string }): RuntimeVideo;
  getSystemInfoSync(): { windowWidth: number; windowHeight: number };

  setUserCloudStorage(options: { KVDataList: { key: string; value: string }[] }): void;
  getFileSystemManager(): FileSystem;
  env: { USER_DATA_PATH: string };
  /**
   * The region is given by `x`, `y`, `width` and `height`; `destWidth` and `destHeight` set the
   * size of the picture, so different values scale it.
   */
  canvas: {
    toTempFilePath(
      options: {
        x: number;
        y: number;
        width: number;
        height: number;
        destWidth: number;
        destHeight: number;
      } & Results<{ tempFilePath: string }>,
    ): void;
  };
  /** Deletes old downloaded files. */
  cleanOldAssets?(): void;

  vibrateShort(): void;
  vibrateLong(): void;
  navigateToMiniProgram(options: { appId: string; path: string; extraData: unknown } & Results): void;
  getOpenDataContext(): unknown;
  createGameClubButton(options: ButtonOptions): RuntimeButton;
  createFeedbackButton(options: ButtonOptions): RuntimeButton;

  /** The screen recorder and the runtime's own analytics, where it has them. */
  getGameRecorderManager?(): GameRecorder | undefined;
  reportAnalytics?(event: string, params: Record<string, unknown>): void;
  cloud?: { database(): { collection(name: string): Collection } };

  /** Analytics services that a build may load into the runtime. */
  tdAppSdk?: { event(event: { id: string; label: string; params?: Record<string, unknown> }): void };
  aldSendEvent?(event: string, params?: Record<string, unknown>): void;
  aldShareAppMessage?(options: ShareOptions): void;
  aldOnShareAppMessage?(provider: () => ShareContent): void;
  aldStage?: { onStart(stage: unknown): void; onRunning(stage: unknown): void; onEnd(stage: unknown): void };
}

export interface Results<T = unknown> {
  success?(result: T): void;
  fail?(error?: unknown): void;
}

/**
 * Both fields can be missing. `showMiniGameVideo` then uses 0 as the code, finds 0 in `userErrors`
 * and reports `userError`.
 */
export interface RuntimeError {
  errCode?: number;
  errMsg?: string;
}

export interface UserInfo {
  nickName: string;
  avatarUrl: string;
}

export interface ShareOptions {
  title: string;
  query?: string;
  imageUrl?: string;
  imageUrlId?: string;
  channel?: string;
  extra?: { videoPath: string };
}

export interface UpdateManager {
  onCheckForUpdate(handler: (result: { hasUpdate: boolean }) => void): void;
  onUpdateReady(handler: () => void): void;
  onUpdateFailed(handler: () => void): void;
  applyUpdate(): void;
}

/**
 * A banner is created with a width but no height, so the layout has to read `realWidth` and
 * `realHeight` back from `style`.
 */
export interface RuntimeBanner {
  style: { left: number; top: number; width: number; realWidth: number; realHeight: number };
  show(): Promise<unknown>;
  hide(): void;
  destroy(): void;
  onResize(handler: () => void): void;
  onError(handler: (error: RuntimeError) => void): void;
}

export interface RuntimeVideo {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  onError(handler: (error: RuntimeError) => void): void;
  /**
   * Optional, unlike `offClose`. Where it is absent, an error handler stays registered after its
   * video has ended and has to tolerate late calls, as `leave` in `showMiniGameVideo` does by
   * testing `entered`.
   */
  offError?(handler: (error: RuntimeError) => void): void;
  /**
   * A close without a result has to count as not watched to the end; `showMiniGameVideo` turns it
   * into false.
   */
  onClose(handler: (result?: { isEnded?: boolean }) => void): void;
  offClose(handler: (result?: { isEnded?: boolean }) => void): void;
}

export interface FileSystem {
  writeFile(options: { filePath: string; data: string; encoding: string } & Results): void;
  readFile(options: { filePath: string; encoding: string } & Results<{ data: string }>): void;
  removeSavedFile(options: { filePath: string } & Results): void;
  writeFileSync(filePath: string, data: string, encoding: string): void;
  readFileSync(filePath: string, encoding: string): string;
}

export interface ButtonOptions {
  type: 'text';
  text: string;
  style: { left: number; top: number; width: number; height: number; backgroundColor: string };
}

export interface RuntimeButton {
  style: { left: number; top: number };
  show(): void;
  destroy(): void;
}

export interface GameRecorder {
  onStart(handler: () => void): void;
  /**
   * The path arrives here and not from `stop`, so the handler must be registered before the
   * recording ends.
   */
  onStop(handler: (result: { videoPath: string }) => void): void;
  start(options: { duration: number }): void;
  stop(): void;
}

export interface Collection {
  doc(id: string): { update(options: { data: object } & Results): void };
  add(options: { data: object } & Results): void;
  where(filter: Record<string, unknown>): {
    get(options: Results<{ data: Record<string, unknown>[] }>): void;
  };
}
