/*
 * Requests, shows and removes the ads of the OPPO, vivo and Huawei quick-game runtimes, and starts
 * Huawei's real-name login. A method creates an ad through the installed runtime, keeps it in a
 * field where a later call must reach it, and attaches handlers that show it, log, or pay the
 * player. Rewarded videos pay at most once per request, and a new request cuts off the callbacks
 * of the one before. The fields for videos and banners hold the current ad, so the destroy methods
 * clear them before they release the object.
 */
import { settings } from '../../data/settings';
import { host } from '../../engine/host';
import { sGLog } from '../../framework/g_log';
import { sGViewModel } from '../../framework/g_view_model';
import { VMUI } from '../../ui/vm_ui';
import { hostRuntimes } from './host_runtimes';
import type {
  AdError,
  QuickGameAd,
  QuickGameNativeAd,
  QuickGameRuntime,
  QuickGameVideo,
} from './quick_game_runtime';

/** Minimum number of milliseconds between two native ads of OPPO. */
const nativeAdInterval = 2000;

/** Error codes of the real-name login. The player can try again after the first two. The last one ends the game. */
const loginCancelled = [7004, 2012];
const verificationCancelled = 7021;

/** The ads of the quick-game runtimes. They don't go through `sThirdPlatformUtil`. */
export class QuickGameAds {
  oppo_video = settings.quickGame.oppoVideo;
  oppo_banner = settings.quickGame.oppoBanner;
  oppo_native = settings.quickGame.oppoNative;
  vivo_native = settings.quickGame.vivoNative;
  HuaWeiID = settings.quickGame.huaweiApp;
  HWVideoid = settings.quickGame.huaweiVideo;
  HWBannerid = settings.quickGame.huaweiBanner;
  HWNativeid = settings.quickGame.huaweiNative;

  /** The current video of vivo and Huawei. */
  rewardedVideoAd: QuickGameVideo | null = null;
  /** The last video of OPPO. */
  videoAd: QuickGameVideo | null = null;
  /**
   * Shared by the banners of OPPO and Huawei, so starting either one removes the other.
   */
  bannerAd: QuickGameAd | null = null;
  customAd: QuickGameAd | null = null;

  /** The last native ad of Huawei, and the data of its first entry. */
  nativeAd: QuickGameNativeAd | null = null;
  /**
   * This and the following fields stay undefined until an answer with at least one entry arrives,
   * and an empty answer keeps the old values.
   */
  adUnitImgUrl?: string;
  adUnitAdid?: string;
  adUnitCreativeType?: number;
  adUnitInteractionType?: number;
  source?: string;
  title?: string;
  logoUrl?: string;
  clickBtnTxt?: string;

  /**
   * Number of the latest OPPO video request. A close handler compares its own number with it.
   */
  private oppoRequest = 0;
  /**
   * With this start value the elapsed time is infinite, so the first native ad passes whatever the
   * clock shows.
   */
  private lastNativeTime = -Infinity;

  /**
   * Read anew at each use, so a runtime that is installed later takes effect.
   * `hostRuntimes.quickGame` must be set before any ad is requested.
   */
  protected get runtime(): QuickGameRuntime {
    return hostRuntimes.quickGame!.runtime;
  }

  // --- rewarded videos --------------------------------------------------------------------------------------

  oppoVideo(watched: () => void): void {
    // Only the handlers go. The old ad isn't destroyed, because the runtime may hand out the same
    // object again.
    if (this.videoAd) dropHandlers(this.videoAd);
    const ad = this.runtime.createRewardedVideoAd({ adUnitId: this.oppo_video });
    // Each request has its own guard, so repeated close events pay once, while a later request can
    // pay again.
    const pay = once(watched);
    this.videoAd = ad;
    ad.onLoad(() => ad.show());
    ad.onError((error) => {
      logError('oppo video', error);
      tip('暂时没有广告了');
    });
    ad.load();
    // The runtime may return the same ad object for every request, and a later video must not pay an earlier request.
    const request = ++this.oppoRequest;
    ad.onClose((result) => {
      // After two requests the counter is 2, so the handler of the first, which holds 1, stops
      // here even if the runtime still calls it.
      if (request !== this.oppoRequest) return;
      // A close without a result counts as watched here, unlike in the videos of vivo and Huawei.
      if (!result || result.isEnded) pay();
      else sGLog.info('oppo video was not watched to its end');
    });
  }

  vivoVideo(watched: () => void, failed?: () => void): void {
    this.destroyVideoAd();
    const ad = this.runtime.createRewardedVideoAd({ posId: settings.quickGame.vivoVideo });
    const pay = once(watched);
    this.rewardedVideoAd = ad;
    ad.load();
    ad.onLoad(() => ad.show());
    ad.onError((error) => {
      logError('vivo video', error);
      // Runs for an error as well as for an early close. It has no guard like `pay`, so it follows
      // each such event.
      failed?.();
    });
    ad.onClose((result) => {
      if (result?.isEnded) {
        pay();
        return;
      }
      sGLog.info('vivo video was not watched to its end');
      failed?.();
    });
  }

  /** Plays a video of Huawei. */
  createVideoAd(watched: () => void): void {
    this.destroyVideoAd();
    const ad = this.runtime.createRewardedVideoAd({ adUnitId: this.HWVideoid });
    const pay = once(watched);
    this.rewardedVideoAd = ad;
    ad.load();
    ad.onLoad(() => ad.show());
    ad.onError((error) => {
      logError('huawei video', error);
      tip('视频未获取成功，请稍后再试');
      // Releases the ad and clears the field, so the next request starts from nothing.
      this.destroyVideoAd();
    });
    ad.onClose((result) => {
      // If the reward callback throws, `attempt` logs it and the ad is still destroyed below.
      if (result?.isEnded) attempt('huawei video', pay);
      else tip('视频未观看完毕，无法获得奖励');
      this.destroyVideoAd();
    });
  }

  destroyVideoAd(): void {
    const ad = this.rewardedVideoAd;
    if (!ad) return;
    // The field is cleared and the handlers are dropped first, so an event that `destroy` sets off
    // can't reach the callbacks of a finished request.
    this.rewardedVideoAd = null;
    dropHandlers(ad);
    ad.destroy();
  }

  // --- native ads -------------------------------------------------------------------------------------------

  oppoNative(): void {
    if (host.now() - this.lastNativeTime < nativeAdInterval) {
      sGLog.info('oppo native ad: too soon after the last one');
      return;
    }
    // The time is taken at the request and not when the ad appears, so a failed ad also uses up
    // the interval.
    this.lastNativeTime = host.now();
    this.customAd?.destroy();
    const { screenWidth, screenHeight } = this.runtime.getSystemInfoSync();
    // Centres a box 720 high and 1080 wide, then moves it up by 30. A screen of 1080 by 1920 gives
    // top 570 and left 0.
    const style = { top: (screenHeight - 720) / 2 - 30, left: (screenWidth - 1080) / 2, width: 720 };
    const ad = this.runtime.createCustomAd!({ adUnitId: this.oppo_native, style });
    this.customAd = ad;
    watchLoading('oppo native ad', ad);
    // `show` may return a promise or nothing. `Promise.resolve` accepts both, and a rejection ends
    // in the log.
    Promise.resolve(ad.show()).then(
      () => sGLog.info('oppo native ad shown'),
      (error) => logError('oppo native ad', error),
    );
  }

  vivoNative(): void {
    // A runtime without `createCustomAd` gives undefined here, and the method ends with `customAd`
    // unchanged.
    const ad = this.runtime.createCustomAd?.({ posId: this.vivo_native, style: { top: 600 } });
    if (!ad) return;
    this.customAd = ad;
    watchLoading('vivo native ad', ad);
    ad.show();
  }

  /** Loads a native ad of Huawei. The game has no view for it. */
  nativeLoad(): void {
    const ad = this.runtime.createNativeAd({
      adUnitId: this.HWNativeid,
      success: () => sGLog.info('huawei native ad: success'),
      fail: (message, code) => sGLog.info('huawei native ad: fail', message, code),
      complete: () => sGLog.info('huawei native ad: complete'),
    });
    this.nativeAd = ad;
    // Removes a load handler that the object may already carry, before the new one is attached.
    ad.offLoad();
    // With an empty list `first` is undefined, although its type doesn't say so. The check below
    // keeps the data of the previous ad.
    ad.onLoad(({ adList: [first] }) => {
      sGLog.info('huawei native ad loaded', first?.title);
      if (!first) return;
      this.adUnitImgUrl = first.imgUrlList[0];
      this.adUnitAdid = first.adId;
      this.adUnitCreativeType = first.creativeType;
      this.adUnitInteractionType = first.interactionType;
      this.source = first.source;
      this.title = first.title;
      this.logoUrl = first.logoUrl;
      this.clickBtnTxt = first.clickBtnTxt;
    });
    ad.offError();
    ad.onError((error) => logError('huawei native ad', error));
    ad.load();
  }

  // --- banners ----------------------------------------------------------------------------------------------

  oppoBanner(): void {
    this.destroyBannerAd();
    const ad = this.runtime.createBannerAd({ adUnitId: this.oppo_banner, style: { top: 300, left: 0 } });
    this.bannerAd = ad;
    ad.onLoad(() => ad.show());
    ad.onError((error) => logError('oppo banner', error));
  }

  /** Shows a banner of Huawei. */
  showBanner(): void {
    this.destroyBannerAd();
    const ad = this.runtime.createBannerAd({ adUnitId: this.HWBannerid });
    this.bannerAd = ad;
    // Clears handlers left on the object before the three new ones are attached.
    dropHandlers(ad);
    ad.onLoad(() => ad.show());
    ad.onError((error) => logError('huawei banner', error));
    ad.onClose(() => sGLog.info('huawei banner closed'));
  }

  /** Shows another banner of Huawei in addition to the current one. */
  CreateshowBanner(): void {
    const style = { left: 0, top: 0, height: 57, width: 360 };
    // The ad isn't stored in `bannerAd`, so `destroyBannerAd` and the show and hide methods don't
    // affect it.
    const ad = this.runtime.createBannerAd({ adUnitId: this.HWBannerid, style, adIntervals: 60 });
    watchLoading('huawei banner', ad);
    ad.onClose(() => sGLog.info('huawei banner closed'));
    ad.show();
  }

  vivoBanner(): void {
    sGLog.info('vivoBanner');
  }

  HwBanner(): void {
    sGLog.info('HwBanner');
  }

  showBannerAd(): void {
    this.bannerAd?.show();
  }

  /**
   * Keeps the ad, so `showBannerAd` can bring it back. After `hideBannerAd` it can't, because that
   * destroys the ad. Without `hide` in the runtime nothing happens.
   */
  hideBanerAd(): void {
    this.bannerAd?.hide?.();
  }

  hideBannerAd(): void {
    this.destroyBannerAd();
  }

  destroyBannerAd(): void {
    const ad = this.bannerAd;
    if (!ad) return;
    this.bannerAd = null;
    // An error while the old banner is removed is only logged, so `oppoBanner` and `showBanner`
    // can go on to create the new one.
    attempt('banner', () => {
      ad.hide?.();
      ad.destroy();
    });
  }

  onDestroy(): void {
    this.bannerAd?.destroy();
  }

  // --- login ------------------------------------------------------------------------------------------------

  /** Starts Huawei's real-name login. */
  HWLogin(success: () => void, cancelled: () => void): void {
    this.runtime.gameLoginWithReal({
      forceLogin: 1,
      appid: this.HuaWeiID,
      success: () => {
        sGLog.info('HWLogin: success');
        success();
      },
      // A failure without a code becomes 0, which matches no group below and is only logged.
      fail: (_message, code = 0) => {
        sGLog.info('HWLogin: fail', code);
        if (loginCancelled.includes(code)) cancelled();
        if (code === verificationCancelled) {
          this.runtime.exitApplication({
            success: () => sGLog.info('exitApplication: success'),
            fail: () => sGLog.info('exitApplication: fail'),
          });
        }
      },
    });
  }
}

function once(callback: () => void): () => void {
  let called = false;
  return () => {
    if (called) return;
    // Set before the call, so a callback that triggers the same event again, or throws, still
    // can't run twice.
    called = true;
    callback();
  };
}

/**
 * Some runtimes lack the `off` methods. There the handlers stay attached, and the guards in the
 * handlers must prevent a second payment.
 */
function dropHandlers(ad: QuickGameAd): void {
  ad.offLoad?.();
  ad.offError?.();
  ad.offClose?.();
}

function watchLoading(what: string, ad: QuickGameAd): void {
  ad.onLoad(() => sGLog.info(what, 'loaded'));
  ad.onError((error) => logError(what, error));
}

function attempt(what: string, work: () => void): void {
  try {
    work();
  } catch (error) {
    sGLog.error(what, error);
  }
}

/**
 * The optional access covers a runtime that calls the error handler without an argument.
 */
const logError = (what: string, error: AdError) => sGLog.info(what, 'error', error?.errCode, error?.errMsg);

const tip = (text: string) => sGViewModel.getModule(VMUI).addMessageTip(text);
