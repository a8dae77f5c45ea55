import { director } from '../engine/director';
import { host } from '../engine/host';
import type { Vec2 } from '../engine/math';

/** How the application was launched. */
export enum LaunchScene {
  nil = 0,
  top = 1,
  desktop = 2,
}

export enum eShowRewardedVideoAdError {
  systemError = 1,
  userError = 2,
  networkDisconnect = 3,
  notReady = 4,
  notFinished = 5,
  noTimes = 6,
}

export enum eShowSplashAdError {
  systemError = 1,
  userError = 2,
  networkDisconnect = 3,
  notReady = 4,
}

/** The kind of account with which the player signs in. */
export enum eAuthType {
  nil = -1,
  /** The runtime's own account. */
  default = 0,
  /** Bound to the device. */
  guest = 1,
  account = 3,
  /** A login that was made outside the platform. */
  web3game = 4,
  googlePlay = 5,
  gameCenter = 6,
}

export interface Size {
  width: number;
  height: number;
}

export type LaunchQuery = Record<string, string>;

export interface InitParams {
  onLaunch(query?: LaunchQuery, scene?: unknown): void;
}

export interface ShareContent {
  title: string;
  query?: string;
  imageUrl?: string;
  imageUrlId?: string;
}

export interface StageReport {
  level: number;
  successful?: boolean;
}

export type AnalyticsParams = Record<string, unknown>;
export type Done = () => void;
export type DoneOk = (ok: boolean) => void;
/** A button of the host over the game. */
export type PlatformButton = unknown;
export type TransactionListener = (
  productID: string,
  orderID: string,
  time: number,
  duration: number,
) => void;

/**
 * All functions of a host, with harmless default results. An adapter overrides those that its host offers. Callbacks may
 * run before the method returns. Positions and sizes are in the host's pixels.
 */
export class ThirdPlatfrom {
  /** The platform's account. Undefined until the player has signed in. */
  protected openIDType?: string;
  protected openID?: string;

  // --- lifecycle and device ---------------------------------------------------------------------------------

  init(_params: InitParams): boolean {
    return true;
  }
  requestPermission(callback?: Done): void {
    callback?.();
  }
  update(_dt: number): void {}
  exitGame(): void {
    director.end();
  }
  test(): void {}
  initChnanel(_channelType: number): void {}
  onShow(_callback: Done): void {}
  onHide(_callback: Done): void {}
  isNetworkConnected(): boolean {
    return false;
  }
  /** Calls back with the path of a picture, or with undefined. */
  captureScreenshot(_position: Vec2, _size: Size, callback?: (path?: string) => void): void {
    callback?.();
  }
  vibrateShort(): void {}
  vibrateLong(): void {}

  // --- files ------------------------------------------------------------------------------------------------

  hasFileSystem(): boolean {
    return false;
  }
  writeFile(_name: string, _text: string, _encoding: string, callback?: DoneOk): void {
    callback?.(false);
  }
  readFile(_name: string, _encoding: string, callback?: (text?: string | null) => void): void {
    callback?.();
  }
  removeFile(_name: string, callback?: DoneOk): void {
    callback?.(false);
  }
  writeFileSync(_name: string, _text: string, _encoding: string): void {}
  readFileSync(_name: string, _encoding: string): string | undefined {
    return undefined;
  }

  // --- configuration, time, clipboard and addresses ---------------------------------------------------------

  /** Calls back with new values of the client configuration, or with undefined if that fails. */
  fetchConfig(callback?: (config?: Record<string, unknown>) => void): void {
    callback?.();
  }
  setClipBoard(_text: string): void {}
  openURL(_address: string): void {}
  /** Calls back with milliseconds since 1970. A negative value means failure. */
  fetchNetworkTime(callback?: (milliseconds: number) => void): void {
    callback?.(host.now());
  }

  // --- account ----------------------------------------------------------------------------------------------

  /** The available kinds of accounts. The first one is the default. */
  getAuthType(): eAuthType[] {
    return [eAuthType.default];
  }
  createAuthButton(_type: eAuthType, _position: Vec2, _size: Size, _callback?: DoneOk): PlatformButton {
    return undefined;
  }
  releaseAuthButton(_button: PlatformButton): void {}
  auth(_type: eAuthType, callback?: DoneOk): void {
    callback?.(true);
  }
  /** Error code 0 means success. */
  login(callback?: (error: number, openIDType?: string, token?: string) => void): void {
    callback?.(-1);
  }
  loginEnd(): void {}
  getOpenIDType(): string | undefined {
    return this.openIDType;
  }
  getOpenID(): string | undefined {
    return this.openID;
  }

  // --- sharing and the player's profile ---------------------------------------------------------------------

  canShare(): boolean {
    return false;
  }
  share(_title: string, _query?: string, _image?: string, callback?: DoneOk): void {
    callback?.(false);
  }
  /** Sets the content of the runtime's share menu. Without `provider`, the menu is removed. */
  onShare(_provider?: () => ShareContent): void {}
  getUserInfo(_callback?: (ok: boolean, nickname?: string, avatar?: string) => void): void {}
  setUserInfo(_info: unknown): void {}

  /** Calls back with undefined if the data can't be read. */
  websocketData2ArrayBuffer(data: any, callback?: (buffer?: ArrayBuffer) => void): void {
    callback?.(data);
  }
  /** Stores a value that the player's friends can see. */
  postKeyValueData(_key: string, _value: string): void {}

  // --- advertisements ---------------------------------------------------------------------------------------

  canShowSplashAd(): boolean {
    return false;
  }
  showSplashAd(onError?: (code: eShowSplashAdError) => void, _onEnter?: Done, _onLeave?: DoneOk): void {
    onError?.(eShowSplashAdError.notReady);
  }
  canShowRewardedVideoAd(): boolean {
    return false;
  }
  preShowRewaradedVideoAd(_adUnit?: string): void {}
  /** Calls either `onError`, or `onEnter` and then `onLeave` with whether the video was watched to its end. */
  showRewardedVideoAd(
    _adUnit: string | undefined,
    onError?: (code: eShowRewardedVideoAdError) => void,
    _onEnter?: Done,
    _onLeave?: DoneOk,
  ): void {
    onError?.(eShowRewardedVideoAdError.notReady);
  }
  isRewardedVideoAdReady(): boolean {
    return false;
  }
  showBannerAd(_adUnit: string): void {}
  hideBannerAd(_adUnit: string): void {}
  showInterstitialAd(): void {}

  // --- analytics --------------------------------------------------------------------------------------------

  reportMonitor(_name: string, _value: number): void {}
  reportAnalytics(_event: string, _params?: AnalyticsParams): void {}
  reportStageStart(_stage: StageReport): void {}
  reportStageRunning(_stage: StageReport): void {}
  reportStageEnd(_stage: StageReport): void {}
  reportLevel(_level: number): void {}

  // --- remote data and cloud storage ------------------------------------------------------------------------

  canSaveRemoteData(): boolean {
    return false;
  }
  saveRemoteData(_record: Record<string, unknown>, _callback?: DoneOk): void {}
  loadRemoteData(_key: string, _callback?: (ok: boolean, record?: Record<string, unknown>) => void): void {}
  saveCloudStorage(_key: string, _text: string, _callback?: DoneOk): void {}
  loadCloudStorage(_key: string, _callback?: (ok: boolean, text?: string | null) => void): void {}

  // --- birthday, rating and notifications -------------------------------------------------------------------

  needBirthday(): boolean {
    return false;
  }
  setBirthday(_value: unknown, _callback?: Done): void {}
  openDatePicker(_year: number, _month: number, _day: number, _callback?: (value: unknown) => void): void {}
  /** Whether the host has a page to rate the game. */
  canRate(): boolean {
    return false;
  }
  rate(): void {}
  /** `time` has the format "yyyy-MM-dd hh:mm:ss". */
  pushNotification(
    _id: string,
    _title: string | undefined,
    _message: string,
    _redDot: boolean,
    _time: string,
    _repeatDaily: boolean,
  ): void {}

  // --- purchases --------------------------------------------------------------------------------------------

  listenTransactionCompleted(_listener: TransactionListener): void {}
  restoreCompletedTransactions(): void {}
  buyProduct(_productID: string): void {}
  buySubscribeProduct(_productID: string): void {}
  getProductPriceText(_productID: string): string | undefined {
    return undefined;
  }
  isProductReady(): boolean {
    return false;
  }

  // --- other applications and open data ---------------------------------------------------------------------

  navigateTo(_entry: unknown, _appID: string, _path: string, _extra: unknown, _callback?: DoneOk): void {}
  reportNavigate(_entry: unknown): void {}
  hasOpenData(): boolean {
    return false;
  }
  getOpenDataContext(): unknown {
    return undefined;
  }
  showOpenDataContext(): boolean {
    return false;
  }
  hideOpenDataContext(): void {}
  postOpenDataContextMessage(_context: any, _message: unknown): void {}

  // --- club and feedback buttons ----------------------------------------------------------------------------

  createClubButton(_position: Vec2, _size: Size): PlatformButton {
    return undefined;
  }
  releaseClubButton(_button: PlatformButton): void {}
  createFeedbackButton(_position: Vec2, _size: Size): PlatformButton {
    return undefined;
  }
  releaseFeedbackButton(_button: PlatformButton): void {}
  updateFeedbackButton(_button: PlatformButton, _position: Vec2): void {}
  canFeedback(): boolean {
    return false;
  }
  feedback(): void {}

  // --- desktop shortcut and game recorder -------------------------------------------------------------------

  canSaveToDesktop(): boolean {
    return false;
  }
  saveToDesktop(callback?: DoneOk): void {
    callback?.(false);
  }
  hasGameRecorder(): boolean {
    return false;
  }
  /** `duration` is the maximum length in seconds. */
  startGameRecord(_duration: number): void {}
  stopGameRecord(): void {}
  isGameRecording(): boolean {
    return false;
  }
  /** Length of the current recording in milliseconds. 0 or -1 while nothing is recorded. */
  getGameRecorderTime(): number {
    return -1;
  }

  // --- rank, application and privacy ------------------------------------------------------------------------

  canOpenRank(): boolean {
    return false;
  }
  openRank(_rankID: string): void {}
  commitRank(_rankID: string, _score: number): void {}
  isRealNameChecked(): boolean {
    return false;
  }
  setIsAdPersonalized(_personalized: boolean): void {}
  isAdPersonalized(): boolean {
    return false;
  }
  getVersionCode(): number {
    return 0;
  }
  getVersionName(): string | undefined {
    return '0.0.0';
  }
  getAppName(): string | undefined {
    return 'undefine';
  }
  showPrivacy(): void {}
  getDeviceID(): string | undefined {
    return '';
  }
  checkAppUpdate(): void {}
}
