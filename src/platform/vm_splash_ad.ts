import { sEventConfig } from '../data/event_config';
import { director } from '../engine/director';
import { host } from '../engine/host';
import { sGLog } from '../framework/g_log';
import { GModule } from '../framework/g_module';
import { sGAudio } from '../ui/g_audio';
import { sGAnalytics } from './ganalytics';
import { sThirdPlatformEvent } from './third_platform_event';
import { sThirdPlatformUtil } from './third_platform_util';

const storageKey = 'splashAdEnabled';
/** Milliseconds in the background after which another ad is shown. */
const longAway = 5 * 60000;

/** Shows a full-screen ad at launch and after a long absence. Only for players who have already seen the main view. */
export class VMSplashAd extends GModule {
  inited = false;
  enabled = false;
  /** True from the request of an ad until it ends. */
  isShowing = false;
  /** Time when the game was hidden, on the device's clock. */
  lastHideTime?: number;

  override init(): void {
    if (this.inited) return;
    this.inited = true;
    this.enabled = host.storage.getItem(storageKey) === 'true';
    sGLog.info('VMSplashAd:start', this.enabled);
    director.on(sThirdPlatformEvent.onShow, this.onShow, this);
    director.on(sThirdPlatformEvent.onHide, this.onHide, this);
  }

  enableSplashAd(): void {
    if (this.enabled) return;
    this.enabled = true;
    host.storage.setItem(storageKey, 'true');
  }

  /** `done` gets true if an ad was watched to its end. If there is none, it is called at once with false. */
  showSplashAd(done?: (ok: boolean) => void): void {
    if (!this.enabled || !sThirdPlatformUtil.canShowSplashAd() || this.isShowing) {
      done?.(false);
      return;
    }
    const end = (ok: boolean) => {
      this.isShowing = false;
      sGAnalytics.reportAnalytics(sEventConfig.config[ok ? 'splashAdFinished' : 'splashAdFailed']);
      done?.(ok);
    };
    sGAnalytics.reportAnalytics(sEventConfig.config.splashAdStart);
    this.isShowing = true;
    sThirdPlatformUtil.showSplashAd(
      () => end(false),
      () => {
        director.pause();
        sGAudio.pause();
        sGAnalytics.reportAnalytics(sEventConfig.config.splashAdLoaded);
        sGAnalytics.reportAnalytics(sEventConfig.config.splashAdStart);
      },
      (ok) => {
        director.resume();
        sGAudio.resume();
        end(ok);
      },
    );
  }

  onHide(): void {
    this.lastHideTime = host.now();
  }

  onShow(): void {
    if (this.lastHideTime === undefined || host.now() - this.lastHideTime < longAway) return;
    this.lastHideTime = host.now();
    this.showSplashAd();
  }
}
