/*
 * Lets the game run in a plain browser by answering the platform calls locally. Most answers come
 * at once through the callback; a rewarded video answers later by a host timer, and a converted
 * `Blob` by a promise. `init` must run first, because it connects the keys and loads the stored
 * purchases. `auth` then sets the account type and id, which `login` and the keys of the cloud
 * saves read. Purchases are handed to `WebTransactions`, while Escape drives a small hidden/shown
 * state.
 */
import { settings } from '../../data/settings';
import { director, directorEvent } from '../../engine/director';
import { host } from '../../engine/host';
import { touchEvent } from '../../engine/touch';
import { sGApp } from '../../framework/g_app';
import { sGDevice } from '../../framework/g_device';
import { sGLog } from '../../framework/g_log';
import { enumChannelType } from '../common_channel_config';
import { sThirdPlatformEvent } from '../third_platform_event';
import {
  type AnalyticsParams,
  type Done,
  type DoneOk,
  eAuthType,
  type eShowRewardedVideoAdError,
  type InitParams,
  ThirdPlatfrom,
  type TransactionListener,
} from '../thirdplatform';
import { guestToken } from './guest_token';
import { WebTransactions } from './web_transactions';

/** Duration of a simulated video in milliseconds. */
const videoTime = 500;

/** Parameters with personal data. Their values are not logged. */
const personal = new Set(['phone_number', 'player_name', 'device_id']);

/** The adapter for browsers. It simulates guest login, rewarded videos, purchases and cloud saves. */
export class Web3rdPlatform extends ThirdPlatfrom {
  data?: InitParams;
  /**
   * Stands as the open id for the Google Play and Game Center types, which have no real sign-in
   * here.
   */
  testOpenid = settings.testOpenid;
  /**
   * Set by `initChnanel`. It decides which account type `getAuthType` offers next to the guest.
   */
  channelType = 0;
  /** True after the Escape key has hidden the game. */
  isHide = false;

  private showCallback?: Done;
  private hideCallback?: Done;
  private productReady = false;
  private readonly transactions = new WebTransactions();

  /**
   * `onLaunch` runs before the keys are connected and the purchases are loaded, so code in it
   * cannot count on either. `isProductReady` is still false at that point.
   */
  override init(params: InitParams): boolean {
    this.data = params;
    params.onLaunch();
    host.onKey(({ key, down }) => {
      // Releases are ignored. Otherwise one press of Escape would hide the game and show it again.
      if (!down) return;
      if (key === 'Escape') this.toggleHidden();
      else if (key === 'F1') director.emit(sThirdPlatformEvent.onBack);
    });
    this.productReady = true;
    this.transactions.load();
    return true;
  }

  override getAppName(): string {
    return settings.gameName;
  }

  override getVersionName(): string {
    return settings.version;
  }

  /**
   * The callback runs before the flag flips, so a callback that reads `isHide` sees the old state.
   */
  private toggleHidden(): void {
    if (this.isHide) this.showCallback?.();
    else this.hideCallback?.();
    this.isHide = !this.isHide;
    // The listeners for waking are needed only while the game is hidden, so showing it ends here.
    if (!this.isHide) return;
    // Listens in the capture phase, so the touch is noticed before the nodes of the scene handle
    // it. There may be no scene yet, in which case the next scene launch is what wakes the game.
    director.scene?.once(`capture-${touchEvent.start}`, this.wake, this);
    director.once(directorEvent.beforeSceneLaunch, this.wake, this);
  }

  /**
   * Shows the game again after any touch, because the player may have pressed Escape to close a dialog. A new scene also
   * shows it, because it starts without the cover and needs a running clock.
   */
  private wake(): void {
    // The check is needed because a listener stays registered until its event fires. After Escape
    // has shown the game, a later touch still arrives here and would hide it again without the
    // check.
    if (this.isHide) this.toggleHidden();
  }

  override initChnanel(channelType: number): void {
    this.channelType = channelType;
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

  override fetchConfig(callback?: (config?: Record<string, unknown>) => void): void {
    callback?.({});
  }

  override openURL(address: string): void {
    host.openUrl(address);
  }

  // --- account ----------------------------------------------------------------------------------------------

  override getAuthType(): eAuthType[] {
    const second =
      this.channelType === enumChannelType.vorlane_android ? eAuthType.googlePlay : eAuthType.web3game;
    return [eAuthType.guest, second];
  }

  /**
   * Starts by clearing the id, so a guest who signs in after another account does not keep that
   * account's id. The default type is treated as a guest. Succeeds at once for each type.
   */
  override auth(type: eAuthType, callback?: DoneOk): void {
    this.openID = undefined;
    switch (type) {
      case eAuthType.default:
      case eAuthType.guest:
        this.openIDType = 'guest';
        break;
      case eAuthType.googlePlay:
      case eAuthType.gameCenter:
        // The reverse lookup of the enum turns the number into its name, so `eAuthType.gameCenter`
        // gives the text `gameCenter`. The name becomes part of the cloud key, so renaming a
        // member would make older saves unreachable.
        this.openIDType = eAuthType[type];
        this.openID = this.testOpenid;
        break;
      default:
        this.openIDType = eAuthType[type];
        // The id belongs to the device, so signing in again here gives the same account.
        this.openID = sGDevice.getLocalUuid();
    }
    callback?.(true);
  }

  /**
   * Reads what `auth` has set, so `auth` must come first. A guest's token is made at this point
   * and is not kept in `openID`, which stays undefined for guests.
   */
  override login(callback?: (error: number, openIDType?: string, token?: string) => void): void {
    callback?.(0, this.openIDType, this.openIDType === 'guest' ? guestToken() : this.openID);
  }

  override getUserInfo(callback?: (ok: boolean, nickname?: string, avatar?: string) => void): void {
    callback?.(true, '', settings.defaultAvatarURL);
  }

  // --- sharing and network ----------------------------------------------------------------------------------

  override canShare(): boolean {
    return true;
  }

  override share(_title: string, _query?: string, _image?: string, callback?: DoneOk): void {
    callback?.(true);
  }

  override websocketData2ArrayBuffer(data: Blob, callback?: (buffer?: ArrayBuffer) => void): void {
    // Both handlers are passed to one `then`, so an exception thrown by the callback itself does
    // not call it a second time. A failed conversion answers with undefined.
    data.arrayBuffer().then(
      (buffer) => callback?.(buffer),
      () => callback?.(),
    );
  }

  // --- advertisements ---------------------------------------------------------------------------------------

  override canShowRewardedVideoAd(): boolean {
    return true;
  }

  override isRewardedVideoAdReady(): boolean {
    return true;
  }

  override preShowRewaradedVideoAd(adUnit?: string): void {
    if (adUnit) sGLog.info('preshow rewarded video ad', adUnit);
  }

  /**
   * Cannot fail: `onEnter` runs before this method returns, and `onLeave` reports a fully watched
   * video 500 ms later.
   */
  override showRewardedVideoAd(
    adUnit: string | undefined,
    _onError?: (code: eShowRewardedVideoAdError) => void,
    onEnter?: Done,
    onLeave?: DoneOk,
  ): void {
    sGLog.info('show rewarded video ad', adUnit);
    onEnter?.();
    // A timer of the host, because the frame loop is stopped while a video plays.
    host.setTimer(() => onLeave?.(true), videoTime);
  }

  // --- analytics --------------------------------------------------------------------------------------------

  override reportMonitor(name: string, value: number): void {
    sGLog.info('reportMonitor', name, value);
  }

  override reportAnalytics(event: string, params?: AnalyticsParams): void {
    // The replacer also sees nested keys, so personal values are masked at any depth. For example
    // `{"player_name":"Li","days":"1"}` is logged as `{"player_name":"***","days":"1"}`. Without
    // parameters the text is undefined and an empty string is logged.
    const text = params && JSON.stringify(params, (key, value) => (personal.has(key) ? '***' : value));
    sGLog.info('reportAnalytics', event, text ?? '');
  }

  // --- cloud saves, kept in this browser --------------------------------------------------------------------

  override saveRemoteData(_record: Record<string, unknown>, callback?: DoneOk): void {
    callback?.(false);
  }

  override loadRemoteData(_key: string, callback?: DoneOk): void {
    callback?.(false);
  }

  /**
   * Passes on the result of the storage, so the caller learns when the browser refuses the text,
   * for example because it is too long.
   */
  override saveCloudStorage(key: string, text: string, callback?: DoneOk): void {
    const isSaved = host.storage.setItem(this.cloudKey(key), text);
    callback?.(isSaved);
  }

  /**
   * Answers true even if nothing is stored under the key, so the caller must check the text as
   * well.
   */
  override loadCloudStorage(key: string, callback?: (ok: boolean, text?: string | null) => void): void {
    callback?.(true, host.storage.getItem(this.cloudKey(key)));
  }

  /**
   * Saves are separate for each account: key `save` of a guest gives `saveCloudData_`, the app id
   * and `guest_null`. A save is found again only with the same account type and id. Changing this
   * format would cut players off from their stored saves.
   */
  private cloudKey(key: string): string {
    return `${key}CloudData_${sGApp.appID}${this.openIDType}_${this.openID ?? null}`;
  }

  // --- rating and notifications -----------------------------------------------------------------------------

  override canRate(): boolean {
    return true;
  }

  override pushNotification(
    id: string,
    title: string | undefined,
    message: string,
    redDot: boolean,
    time: string,
    repeatDaily: boolean,
  ): void {
    sGLog.info('pushNotification', id, title, message, redDot, time, repeatDaily);
  }

  override canFeedback(): boolean {
    return true;
  }

  override feedback(): void {
    sGLog.info('feedback!!!!!!!!!!!');
  }

  // --- purchases --------------------------------------------------------------------------------------------

  override listenTransactionCompleted(listener: TransactionListener): void {
    this.transactions.listen(listener);
  }

  override restoreCompletedTransactions(): void {
    this.transactions.restore();
  }

  override buyProduct(productID: string): void {
    this.transactions.buy(productID);
  }

  /**
   * Goes the same way as a single purchase, since `WebTransactions` renews both.
   */
  override buySubscribeProduct(productID: string): void {
    this.transactions.buy(productID);
  }

  override getProductPriceText(_productID: string): string {
    return '';
  }

  /**
   * False until `init` has run.
   */
  override isProductReady(): boolean {
    return this.productReady;
  }

  // --- other ------------------------------------------------------------------------------------------------

  override navigateTo(
    _entry: unknown,
    _appID: string,
    _path: string,
    _extra: unknown,
    callback?: DoneOk,
  ): void {
    // Reports success although the browser stays where it is.
    callback?.(true);
  }

  override canSaveToDesktop(): boolean {
    return true;
  }

  override hasGameRecorder(): boolean {
    return true;
  }

  override getGameRecorderTime(): number {
    return 0;
  }

  override canOpenRank(): boolean {
    return true;
  }
}
