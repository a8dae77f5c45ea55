/** The part of the quick-game runtimes that the game uses. Some runtimes lack the optional methods. */
export interface QuickGameRuntime {
  createRewardedVideoAd(options: AdOptions): QuickGameVideo;
  createBannerAd(options: AdOptions): QuickGameAd;
  /**
   * `vivoNative` skips its ad if this is missing, while `oppoNative` requires it.
   */
  createCustomAd?(options: AdOptions): QuickGameAd;
  createNativeAd(options: AdOptions & CallResults): QuickGameNativeAd;
  gameLoginWithReal(options: { forceLogin: number; appid: string } & CallResults): void;
  exitApplication(results: CallResults): void;
  getSystemInfoSync(): { screenWidth: number; screenHeight: number };
}

export interface AdOptions {
  /** The ad unit. Some runtimes use `adUnitId`, others `posId`. */
  adUnitId?: string;
  posId?: string;
  style?: Record<string, number>;
  adIntervals?: number;
}

/**
 * Outcomes of one call to the runtime. The caller passes only those it needs.
 */
export interface CallResults {
  success?(result?: unknown): void;
  fail?(message?: unknown, code?: number): void;
  complete?(): void;
}

export interface AdError {
  errCode?: number;
  errMsg?: string;
}

export interface QuickGameAd {
  /**
   * The result may be a promise, which `oppoNative` waits for.
   */
  show(): unknown;
  hide?(): void;
  destroy(): void;
  onLoad(handler: () => void): void;
  offLoad?(): void;
  onError(handler: (error: AdError) => void): void;
  offError?(): void;
  /**
   * The result itself and `isEnded` can both be missing, and each kind of video decides what that
   * means for the reward.
   */
  onClose(handler: (result?: { isEnded?: boolean }) => void): void;
  offClose?(): void;
}

/**
 * Videos are loaded on request, and shown from their load handler.
 */
export interface QuickGameVideo extends QuickGameAd {
  load(): void;
}

export interface NativeAdInfo {
  adId: string;
  imgUrlList: string[];
  creativeType: number;
  interactionType: number;
  source: string;
  title: string;
  logoUrl: string;
  clickBtnTxt: string;
}

/**
 * Has no `show`: the load handler receives plain data, and drawing it is up to the game.
 */
export interface QuickGameNativeAd {
  load(): void;
  /**
   * The list can be empty.
   */
  onLoad(handler: (result: { adList: NativeAdInfo[] }) => void): void;
  offLoad(): void;
  onError(handler: (error: AdError) => void): void;
  offError(): void;
}
