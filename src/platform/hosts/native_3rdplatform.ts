/*
 * Connects the game to the Android or iOS application around it and stays usable where there is
 * none. Requests leave through `call`, and later answers return as director events, to which
 * `init` has to subscribe first. Until then a callback rests in `waiting` under the name of its
 * event, where a newer request replaces an older one, except for cloud saves and loads, which
 * refuse a second. Ads and shares keep their callbacks in helper objects, and purchases are queued
 * until the game can take them. Where no event could come, several methods test `alone` and answer
 * at once.
 */
import { settings } from '../../data/settings';
import { director } from '../../engine/director';
import { host } from '../../engine/host';
import { sGLog } from '../../framework/g_log';
import { sThirdPlatformEvent } from '../third_platform_event';
import {
  type AnalyticsParams,
  type Done,
  type DoneOk,
  eAuthType,
  eShowRewardedVideoAdError,
  eShowSplashAdError,
  type InitParams,
  type StageReport,
  ThirdPlatfrom,
  type TransactionListener,
} from '../thirdplatform';
import { guestToken } from './guest_token';
import { hostRuntimes } from './host_runtimes';
import { NativeAd } from './native_ad';
import { callNative, type NativeCall } from './native_bridge';
import { nativeEvent } from './native_event';
import { ShareWatch } from './share_watch';

/** The adapter for the Android and iOS applications that contain the game. They answer with events on the director. */
export class Native3rdPlatform extends ThirdPlatfrom {
  data?: InitParams;
  channelType = 0;
  /** Number of `show` calls without a `hide`, by ad unit. */
  bannerAd: Record<string, number> = {};
  /** Purchases that were reported while the game was hidden or had no listener. */
  unprocessTransaction: Parameters<TransactionListener>[] = [];

  /**
   * Decides whether a purchase is delivered now or stays in the queue. It starts as false, so the
   * game counts as visible until the host reports otherwise.
   */
  private hidden = false;
  /**
   * Holds one callback, as does `hideCallback`; a later registration replaces the earlier one.
   */
  private showCallback?: Done;
  private hideCallback?: Done;
  private readonly shareWatch = new ShareWatch();
  /**
   * Set once by `listenTransactionCompleted` and not replaced afterwards.
   */
  private transactionListener?: TransactionListener;
  private readonly video = new NativeAd<eShowRewardedVideoAdError>();
  private readonly splash = new NativeAd<eShowSplashAdError>();
  /** Callbacks that wait for an answer, by the name of its event. */
  private readonly waiting = new Map<string, (...answer: any[]) => void>();

  /**
   * The default is read when the adapter is constructed, so `hostRuntimes.native` has to be set by
   * then. It may be undefined, in which case the adapter runs as `alone`.
   */
  constructor(private readonly bridge = hostRuntimes.native) {
    super();
  }

  /**
   * Callers must expect undefined where no native answer exists: they turn it into false with
   * `!!`, replace it with a default or pass it on.
   */
  private call(name: NativeCall, ...args: unknown[]): unknown {
    return callNative(this.bridge, name, ...args);
  }

  /** True on systems without a bridge, such as a computer. */
  private get alone(): boolean {
    return !this.bridge || this.bridge.system === 'other';
  }

  // --- lifecycle --------------------------------------------------------------------------------------------

  override init(params: InitParams): boolean {
    // Requests made before this method has run can reach the application, but nothing would pass
    // the answer to their callbacks. Even the guest sign-in depends on it, because it goes through
    // the auth event.
    this.data = params;
    this.answerOn('datePickerChanged');
    // Sign-in and purchases have their own handlers because they change state of the adapter;
    // `answerOn` merely passes an answer on.
    director.on(nativeEvent.auth, this.authenticated, this);
    this.answerOn('onSaveResult');
    this.answerOn('onLoadResult');
    host.onVisible((visible) => (visible ? this.shown() : this.wentAway()));
    host.onKey(({ key, down }) => {
      // Reacts to the press and not to the release, so one use of the back key gives one `onBack`.
      if (!down || key !== 'GoBack' || this.bridge?.system !== 'android') return;
      director.emit(sThirdPlatformEvent.onBack);
      sGLog.info('native_3rdplatform onBack');
    });
    director.on(nativeEvent.transaction, this.transactionCompleted, this);
    this.answerOn('onConfigChanged');
    this.answerOn('onNetworkTimeChanged');
    // The third argument names the object that the handler belongs to; without it the method would
    // lose its `this`.
    director.on(nativeEvent.videoError, this.video.failed, this.video);
    director.on(nativeEvent.videoEnter, this.video.enter, this.video);
    director.on(nativeEvent.videoLeave, this.video.left, this.video);
    director.on(nativeEvent.splashError, this.splash.failed, this.splash);
    director.on(nativeEvent.splashEnter, this.splash.enter, this.splash);
    director.on(nativeEvent.splashLeave, this.splash.left, this.splash);
    this.answerOn('onRequestPermissionFinish');
    return true;
  }

  /** Calls the waiting callback once when this event arrives. */
  private answerOn(event: string): void {
    director.on(event, (...answer: unknown[]) => {
      sGLog.info(event);
      const callback = this.waiting.get(event);
      // Removed before the call, so a callback may start the same request again. Deleting
      // afterwards would throw away the entry that the new request has just made, and a new save
      // would be refused because `waiting` still held the old one.
      this.waiting.delete(event);
      callback?.(...answer);
    });
  }

  private waitFor(event: string, callback?: (...answer: any[]) => void): void {
    if (callback) this.waiting.set(event, callback);
    else this.waiting.delete(event);
  }

  /**
   * The order matters. The share is settled first, and `hidden` is cleared before any callback
   * runs, so a purchase that arrives during `showCallback` is not held back. Stored purchases
   * follow after the game has been told that it is visible.
   */
  private shown(): void {
    this.shareWatch.end();
    this.hidden = false;
    this.showCallback?.();
    this.deliverTransactions();
    sGLog.info('native_3rdplatform onShow');
  }

  private wentAway(): void {
    this.hidden = true;
    this.hideCallback?.();
    sGLog.info('native_3rdplatform onHide');
  }

  override onShow(callback: Done): void {
    this.showCallback = callback;
  }

  override onHide(callback: Done): void {
    this.hideCallback = callback;
  }

  override initChnanel(channelType: number): void {
    this.channelType = channelType;
  }

  override requestPermission(callback?: Done): void {
    if (this.alone) {
      callback?.();
      return;
    }
    // Registered before the native call, so an answer that arrives during the call still finds its
    // callback.
    this.waitFor('onRequestPermissionFinish', callback);
    this.call('requestPermission');
  }

  override exitGame(): void {
    if (this.alone) super.exitGame();
    else this.call('exitGame');
  }

  override isNetworkConnected(): boolean {
    // Without a bridge the network counts as connected, so an ad request there ends with
    // `userError` and not with `networkDisconnect`.
    return this.alone || !!this.call('isNetworkConnected');
  }

  override vibrateShort(): void {
    this.call('vibrateShort');
  }

  override vibrateLong(): void {
    this.call('vibrateLong');
  }

  override setClipBoard(text: string): void {
    this.call('setClipBoard', text);
  }

  override openURL(address: string): void {
    this.call('openURL', address);
  }

  override fetchConfig(callback?: (config?: Record<string, unknown>) => void): void {
    if (this.alone) {
      // An empty object and not undefined, so the callback can read settings from it without a
      // guard.
      callback?.({});
      return;
    }
    this.waitFor('onConfigChanged', callback);
    this.call('fetchConfig');
  }

  override fetchNetworkTime(callback?: (milliseconds: number) => void): void {
    if (this.alone) {
      // -1 is not a real time; the callback has to test for it before it sets a clock.
      callback?.(-1);
      return;
    }
    this.waitFor('onNetworkTimeChanged', callback);
    this.call('fetchNetworkTime');
  }

  // --- account ----------------------------------------------------------------------------------------------

  override getAuthType(): eAuthType[] {
    // The result has the guest first and then the account of the system: Android gives guest and
    // `googlePlay`. A missing bridge is treated like `other`.
    const own = { android: eAuthType.googlePlay, ios: eAuthType.gameCenter, other: eAuthType.web3game };
    return [eAuthType.guest, own[this.bridge?.system ?? 'other']];
  }

  override auth(type: eAuthType, callback?: DoneOk): void {
    sGLog.info('auth:', eAuthType[type]);
    // The old identity is cleared before the request. If the sign-in fails or is still running,
    // `login` therefore falls back to the guest and not to the previous account.
    this.openIDType = undefined;
    this.openID = undefined;
    // Reports success without setting an identity, so a following `login` signs in as guest.
    if (type !== eAuthType.guest && this.alone) {
      callback?.(true);
      return;
    }
    this.waitFor(nativeEvent.auth, callback);
    // The guest takes the same path as a native answer, but without a type or an id.
    // `authenticated` then leaves both undefined, which `login` reads as guest. For other types
    // the bridge gets the name of the enum member, such as `googlePlay`.
    if (type === eAuthType.guest) director.emit(nativeEvent.auth, true);
    else this.call('auth', eAuthType[type]);
  }

  private authenticated(ok: boolean, openIDType?: string, openID?: string): void {
    sGLog.info('onAuthResult:', ok, openIDType);
    if (ok) {
      this.openIDType = openIDType;
      this.openID = openID;
    }
    // The identity is stored before the callback runs, so the callback can call `login` directly.
    const callback = this.waiting.get(nativeEvent.auth);
    this.waiting.delete(nativeEvent.auth);
    callback?.(ok);
  }

  /**
   * Asks nothing of the application: it answers at once, with error 0, from what `auth` left
   * behind.
   */
  override login(callback?: (error: number, openIDType?: string, token?: string) => void): void {
    sGLog.info('login:', this.openIDType);
    if (this.openIDType && this.openIDType !== 'guest') callback?.(0, this.openIDType, this.openID);
    else callback?.(0, 'guest', guestToken());
  }

  override getUserInfo(callback?: (ok: boolean, nickname?: string, avatar?: string) => void): void {
    // No profile is requested, so callers must cope with an empty nickname.
    callback?.(true, '', settings.defaultAvatarURL);
  }

  // --- sharing ----------------------------------------------------------------------------------------------

  override canShare(): boolean {
    return !!this.call('canShare');
  }

  override share(title: string, query = '', image = '', callback?: DoneOk): void {
    if (this.alone) {
      callback?.(true);
      return;
    }
    sGLog.info('share:', title, query);
    // The watch starts before the application opens its share view and ends in `shown`. The result
    // is judged by the time away: 2 seconds give false, 4 seconds give true.
    this.shareWatch.begin(callback);
    this.call('share', title, query, image);
  }

  // --- advertisements ---------------------------------------------------------------------------------------

  override canShowRewardedVideoAd(): boolean {
    return true;
  }

  override isRewardedVideoAdReady(): boolean {
    return !!this.call('isRewardedVideoAdReady');
  }

  override preShowRewaradedVideoAd(adUnit?: string): void {
    if (adUnit) this.call('preShowRewardedVideoAd', adUnit);
  }

  override showRewardedVideoAd(
    adUnit: string | undefined,
    onError?: (code: eShowRewardedVideoAdError) => void,
    onEnter?: Done,
    onLeave?: DoneOk,
  ): void {
    // The callbacks have to be stored first, because the two error branches below emit their event
    // at once and the handler looks for them there. The network is tested before `alone`.
    this.video.request(onError, onEnter, onLeave);
    if (!this.isNetworkConnected())
      director.emit(nativeEvent.videoError, eShowRewardedVideoAdError.networkDisconnect);
    else if (this.alone) director.emit(nativeEvent.videoError, eShowRewardedVideoAdError.userError);
    else this.call('showRewardedVideoAd', adUnit);
  }

  override canShowSplashAd(): boolean {
    return !!this.call('canShowSplashAd');
  }

  override showSplashAd(
    onError?: (code: eShowSplashAdError) => void,
    onEnter?: Done,
    onLeave?: DoneOk,
  ): void {
    // Follows the same order as the rewarded video, with separate events and a separate helper, so
    // the two kinds of ad do not take each other's callbacks.
    this.splash.request(onError, onEnter, onLeave);
    if (!this.isNetworkConnected())
      director.emit(nativeEvent.splashError, eShowSplashAdError.networkDisconnect);
    else if (this.alone) director.emit(nativeEvent.splashError, eShowSplashAdError.userError);
    else this.call('showSplashAd');
  }

  override showBannerAd(adUnit: string): void {
    // Several parts of the game can ask for the same banner. With two shows, the count goes from 0
    // to 1 and calls the bridge, then from 1 to 2 and returns.
    const count = this.bannerAd[adUnit] ?? 0;
    this.bannerAd[adUnit] = count + 1;
    if (count > 0) return;
    sGLog.info('show banner', adUnit);
    this.call('showBannerAd', adUnit);
  }

  override hideBannerAd(adUnit: string): void {
    // True both for an unknown ad unit and for a count of 0, so a surplus hide cannot push the
    // count below zero and swallow a later show.
    if (!this.bannerAd[adUnit]) {
      sGLog.error('banner has not been shown!', adUnit);
      return;
    }
    this.bannerAd[adUnit]--;
    if (this.bannerAd[adUnit] > 0) return;
    sGLog.info('hide banner', adUnit);
    this.call('hideBannerAd', adUnit);
  }

  // --- analytics --------------------------------------------------------------------------------------------

  override reportMonitor(name: string, value: number): void {
    this.call('reportMonitor', name, value);
  }

  override reportAnalytics(event: string, params?: AnalyticsParams): void {
    // The bridge takes the parameters as one JSON text, so `{ level: '2' }` is sent as
    // `{"level":"2"}`.
    if (params) this.call('reportWithParams', event, JSON.stringify(params));
    else this.call('report', event);
  }

  override reportStageStart(stage: StageReport): void {
    this.call('startStage', stage.level);
  }

  override reportStageEnd(stage: StageReport): void {
    this.call(stage.successful ? 'finishStage' : 'failStage', stage.level);
  }

  override reportLevel(level: number): void {
    // iOS takes the level as text and Android as an integer, so 12 is sent as `"12"` or 12.
    this.call('setLevel', this.bridge?.system === 'ios' ? String(level) : level);
  }

  // --- cloud saves: one at a time in each direction ---------------------------------------------------------

  override saveCloudStorage(key: string, text: string, callback?: DoneOk): void {
    // An entry in `waiting` marks a save that is still running. The answer event carries no key,
    // so two saves at once could not be told apart.
    if (this.alone || this.waiting.has('onSaveResult')) {
      callback?.(false);
      return;
    }
    // The empty function keeps the entry present when the caller passes no callback; `waitFor`
    // would otherwise delete it and a second save could start.
    this.waitFor('onSaveResult', callback ?? (() => {}));
    this.call('save', key, text);
  }

  override loadCloudStorage(key: string, callback?: (ok: boolean, text?: string | null) => void): void {
    // Uses its own event name, so a load can run beside a save.
    if (this.alone || this.waiting.has('onLoadResult')) {
      callback?.(false);
      return;
    }
    this.waitFor('onLoadResult', callback ?? (() => {}));
    this.call('load', key);
  }

  // --- rating, date and notifications -----------------------------------------------------------------------

  override openDatePicker(
    year: number,
    month: number,
    day: number,
    callback?: (value: unknown) => void,
  ): void {
    this.waitFor('datePickerChanged', callback);
    this.call('openDatePicker', year, month, day);
  }

  override canRate(): boolean {
    return this.bridge?.system === 'ios';
  }

  override rate(): void {
    this.call('rate');
  }

  override canFeedback(): boolean {
    return true;
  }

  override feedback(): void {
    this.call('feedback');
  }

  override pushNotification(
    id: string,
    title: string | undefined,
    message: string,
    redDot: boolean,
    time: string,
    repeatDaily: boolean,
  ): void {
    sGLog.info('pushNotification:', id, title, message, time);
    // Untitled notifications use a separate native method without the message. With a title, iOS
    // gets the red dot flag where Android gets the message, so the arguments must keep their order
    // for each system.
    if (!title) this.call('pushUntitledNotification', id, redDot, time, repeatDaily);
    else if (this.bridge?.system === 'ios')
      this.call('pushNotification', id, title, redDot, time, repeatDaily);
    else this.call('pushNotification', id, title, message, time, repeatDaily);
  }

  // --- purchases --------------------------------------------------------------------------------------------

  override listenTransactionCompleted(listener: TransactionListener): void {
    // The first listener stays; later calls change nothing and send no second native request.
    if (this.transactionListener) return;
    this.transactionListener = listener;
    this.call('listenTransactionCompleted');
    // Hands over purchases that came before the listener. If the game is hidden, `shown` does it
    // later.
    if (!this.hidden) this.deliverTransactions();
  }

  private transactionCompleted(...transaction: Parameters<TransactionListener>): void {
    // Even a purchase that can be reported at once goes through the queue, so older ones keep
    // their place before it.
    this.unprocessTransaction.push(transaction);
    if (!this.hidden) this.deliverTransactions();
  }

  /** Reports the stored purchases if there is a listener. */
  private deliverTransactions(): void {
    if (!this.transactionListener) return;
    const waiting = this.unprocessTransaction;
    // The queue is replaced before the loop. If a listener call leads to another purchase, the
    // nested delivery sees just the new one, and none is reported twice.
    this.unprocessTransaction = [];
    for (const transaction of waiting) this.transactionListener(...transaction);
  }

  override restoreCompletedTransactions(): void {
    this.call('restoreCompletedTransactions');
  }

  override buyProduct(productID: string): void {
    this.call('buyProduct', productID);
  }

  override buySubscribeProduct(productID: string): void {
    // Android has a separate method for subscriptions, while on iOS this request ends in the same
    // selector as `buyProduct`.
    this.call('buySubscribeProduct', productID);
  }

  override getProductPriceText(productID: string): string {
    // An unknown price becomes an empty string, so callers can show the result without a guard.
    return (this.call('getProductPriceText', productID) as string | undefined) ?? '';
  }

  override isProductReady(): boolean {
    return !!this.call('isProductReady');
  }

  // --- rank, application and privacy ------------------------------------------------------------------------

  override canOpenRank(): boolean {
    return !!this.call('canOpenRank');
  }

  override openRank(rankID: string): void {
    this.call('openRank', rankID);
  }

  override commitRank(rankID: string, score: number): void {
    this.call('commitRank', rankID, score);
  }

  override isRealNameChecked(): boolean {
    return !!this.call('isRealNameChecked');
  }

  override setIsAdPersonalized(personalized: boolean): void {
    this.call('setIsAdPersonalized', personalized);
  }

  override isAdPersonalized(): boolean {
    return !!this.call('isAdPersonalized');
  }

  override getVersionCode(): number {
    // A missing version code becomes 0, whereas the version name and the application name stay
    // undefined.
    return (this.call('getVersionCode') as number | undefined) ?? 0;
  }

  override getVersionName(): string | undefined {
    return this.call('getVersionName') as string | undefined;
  }

  override getAppName(): string | undefined {
    return this.call('getAppName') as string | undefined;
  }

  override showPrivacy(): void {
    this.call('showPrivacy');
  }

  override getDeviceID(): string | undefined {
    return this.call('getDeviceID') as string | undefined;
  }

  override checkAppUpdate(): void {
    this.call('checkAppUpdate');
  }
}
