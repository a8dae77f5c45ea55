/** Calls static methods of the application that contains the game, and returns their results. */
export interface NativeBridge {
  /**
   * `callNative` picks the columns of the table by this value. With `other` neither branch
   * matches, so a call is skipped and returns undefined.
   */
  system: 'android' | 'ios' | 'other';
  /** Android: class path, method, signature, arguments. iOS: class, selector, arguments. */
  callStaticMethod(className: string, method: string, ...args: unknown[]): unknown;
}

/**
 * JNI writes a class name with slashes instead of dots. The class is looked up by this string at
 * run time, so the compiler can't notice a mismatch with the application.
 */
const androidClass = 'com/tessmar/thirdplatform/ThirdPlatform';
/**
 * Objective-C has no packages, so the bare class name is enough here.
 */
const iosClass = 'ThirdPlatform';

/**
 * JNI descriptor of a Java string, whose semicolon is part of it. In the signatures below, the
 * parameters stand in the parentheses and the return type follows, with `V` for void, `Z` for
 * boolean and `I` for int. So `(${text}I)V` takes a string and an int and returns nothing.
 */
const text = 'Ljava/lang/String;';

/** For each call: method and signature on Android, and selector on iOS. An empty name means that the system lacks it. */
const calls = {
  auth: ['auth', `(${text})V`, 'auth:'],
  isNetworkConnected: ['isNetworkConnected', '()Z', 'isNetworkConnected'],
  canShare: ['canShare', '()Z', 'canShare'],
  share: ['share', `(${text}${text}${text})V`, 'share:andParam:andImage:'],
  isRewardedVideoAdReady: ['isRewardedVideoAdReady', '()Z', 'isRewardedVideoAdReady'],
  preShowRewardedVideoAd: ['preShowRewardedVideoAd', `(${text})V`, 'preShowRewardedVideoAd:'],
  showRewardedVideoAd: ['showRewardedVideoAd', `(${text})V`, 'showRewardedVideoAd:'],
  showBannerAd: ['showBannerAd', `(${text})V`, 'showBannerAd:'],
  hideBannerAd: ['hideBannerAd', `(${text})V`, 'hideBannerAd:'],
  canShowSplashAd: ['canShowSplashAd', '()Z', 'canShowSplashAd'],
  showSplashAd: ['showSplashAd', '()V', 'showSplashAd'],
  feedback: ['feedback', '()V', 'feedback'],
  reportMonitor: ['eventValue', `(${text}I)V`, 'event:andValue:'],
  reportWithParams: ['eventWithParam', `(${text}${text})V`, 'event:andParam:'],
  report: ['event', `(${text})V`, 'event:'],
  startStage: ['', '', 'startStage:'],
  finishStage: ['', '', 'finishStage:'],
  failStage: ['', '', 'failStage:'],
  setLevel: ['setLevel', '(I)V', 'setLevel:'],
  save: ['save', `(${text}${text})V`, 'saveGameData:withData:'],
  load: ['load', `(${text})V`, 'loadGameData:'],
  vibrateShort: ['vibrateShort', '()V', 'vibrateShort'],
  vibrateLong: ['vibrateLong', '()V', 'vibrateLong'],
  fetchConfig: ['fetchConfig', '()V', 'fetchConfig'],
  openDatePicker: ['openDatePickerDialog', '(III)V', ''],
  rate: ['rate', '()V', 'rate'],
  pushNotification: [
    'pushNotification',
    `(${text}${text}${text}${text}Z)V`,
    'pushNotification:andMessage:andIsRedDot:andTime:andIsRepeatDay:',
  ],
  pushUntitledNotification: ['', '', 'pushNotification:andIsRedDot:andTime:andIsRepeatDay:'],
  listenTransactionCompleted: ['listenTransactionCompleted', '()V', 'listenTransactionCompleted'],
  restoreCompletedTransactions: ['restoreCompletedTransactions', '()V', 'restoreCompletedTransactions'],
  buyProduct: ['buyProduct', `(${text})V`, 'buyProduct:'],
  buySubscribeProduct: ['buySubscribeProduct', `(${text})V`, 'buyProduct:'],
  getProductPriceText: ['getProductPriceText', `(${text})${text}`, 'getProductPriceText:'],
  isProductReady: ['isProductReady', '()Z', 'isProductReady'],
  setClipBoard: ['setClipBoard', `(${text})V`, 'setClipBoard:'],
  openURL: ['openURL', `(${text})V`, 'openURL:'],
  fetchNetworkTime: ['fetchNetworkTime', '()V', 'fetchNetworkTime'],
  exitGame: ['exitGame', '()V', 'exitGame'],
  requestPermission: ['requestPermission', '()V', 'requestPermission'],
  canOpenRank: ['canOpenRank', '()Z', 'canOpenRank'],
  openRank: ['openRank', `(${text})V`, 'openRank:'],
  commitRank: ['commitRank', `(${text}I)V`, 'commitRank:withScore:'],
  isRealNameChecked: ['isRealNameChecked', '()Z', 'isRealNameChecked'],
  setIsAdPersonalized: ['setIsAdPersonalized', '(Z)V', 'setIsAdPersonalized:'],
  isAdPersonalized: ['isAdPersonalized', '()Z', 'isAdPersonalized'],
  getVersionCode: ['getVersionCode', '()I', 'getVersionCode'],
  getVersionName: ['getVersionName', `()${text}`, 'getVersionName'],
  getAppName: ['getAppName', `()${text}`, 'getAppName'],
  showPrivacy: ['showPrivacy', '()V', 'showPrivacy'],
  getDeviceID: ['getDeviceID', `()${text}`, 'getDeviceID'],
  checkAppUpdate: ['checkAppUpdate', '()V', 'checkAppUpdate'],
} as const;

/**
 * Derived from the keys of the table, so a misspelt name fails to compile and a new call needs
 * only a new row. The arguments are `unknown` and aren't checked against the row: the caller must
 * pass the right number, order and types.
 */
export type NativeCall = keyof typeof calls;

/** Makes a call on the current system. Does nothing if the system lacks it. */
export function callNative(bridge: NativeBridge | undefined, name: NativeCall, ...args: unknown[]): unknown {
  const [method, signature, selector] = calls[name];
  // An empty string is falsy, so a row without an Android method, such as `startStage`, falls
  // through to the end. An undefined bridge does the same.
  if (bridge?.system === 'android' && method) {
    // JNI finds a method by name and signature together. For example, `callNative(bridge,
    // 'setLevel', 5)` passes `'setLevel', '(I)V', 5` after the class.
    return bridge.callStaticMethod(androidClass, method, signature, ...args);
  }
  // A selector has one colon per argument, so it needs no signature: `event:andValue:` takes two.
  if (bridge?.system === 'ios' && selector) return bridge.callStaticMethod(iosClass, selector, ...args);
  // A query that the system lacks thus reads as falsy, the same as a native `false`.
  return undefined;
}
