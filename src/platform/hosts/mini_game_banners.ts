import { sGLog } from '../../framework/g_log';
import { sGTime } from '../../framework/g_time';
import type { BannerBand } from '../banner_band';
import type { MiniGameRuntime, RuntimeBanner } from './mini_game_runtime';

interface Shown {
  bannerAd: RuntimeBanner;
  /** Number of `show` calls without a `hide`. */
  ref: number;
}

const smallestWidth = 300;
/** Milliseconds after the creation of the last banner. Later, `show` replaces a hidden banner by a new one. */
const lifetime = 20000;

/** The banner ads of a mini-game: one for each ad unit, in the area at the lower edge of the screen. */
export class MiniGameBanners {
  bannerAd = new Map<string, Shown>();
  /** True if the screen is too small for banners. */
  cannotShowBannerAd = false;
  /** Time when the last banner was created. */
  showBannerTime = -Infinity;

  constructor(
    private readonly runtime: MiniGameRuntime,
    private readonly band: BannerBand,
  ) {}

  show(adUnit: string): void {
    const now = sGTime.timestamp();
    const shown = this.bannerAd.get(adUnit);
    if (shown && shown.ref !== 0) {
      shown.ref++;
      return;
    }
    if (shown && now - this.showBannerTime < lifetime) {
      shown.ref = 1;
      display(shown.bannerAd);
      return;
    }
    if (shown) this.remove(adUnit, shown.bannerAd);
    if (this.cannotShowBannerAd) return;
    this.showBannerTime = now;
    const style = { left: 0, top: 0, width: smallestWidth };
    const banner = this.runtime.createBannerAd({ adUnitId: adUnit, style });
    this.fit(adUnit, banner);
    banner.onError(({ errCode, errMsg }) => sGLog.info('BannerAd', errCode, errMsg));
    this.bannerAd.set(adUnit, { bannerAd: banner, ref: 1 });
    display(banner);
  }

  hide(adUnit: string): void {
    const shown = this.bannerAd.get(adUnit);
    if (!shown) return;
    shown.ref--;
    if (shown.ref <= 0) shown.bannerAd.hide();
  }

  /** Scales the banner and then places it. Its real size is known only after it was created. */
  private fit(adUnit: string, banner: RuntimeBanner): void {
    const { windowWidth, windowHeight } = this.runtime.getSystemInfoSync();
    let fitted = false;
    banner.onResize(() => {
      this.band.refresh();
      const { style } = banner;
      const stripHeight = this.band.frameHeight;
      if (!fitted) {
        const width = (stripHeight * style.realWidth) / style.realHeight;
        if (width < smallestWidth) {
          this.cannotShowBannerAd = true;
          this.remove(adUnit, banner);
          return;
        }
        fitted = true;
        const fittedWidth = Math.min(width, windowWidth);
        if (fittedWidth !== style.realWidth) {
          style.width = fittedWidth;
          return;
        }
      }
      const stripTop = windowHeight - this.band.frameTop;
      style.left = (windowWidth - style.realWidth) / 2 + 0.1;
      style.top = stripTop - (style.realHeight - stripHeight) / 2 + 0.1;
    });
  }

  private remove(adUnit: string, banner: RuntimeBanner): void {
    banner.destroy();
    this.bannerAd.delete(adUnit);
  }
}

/** Ignores errors, because the player then just sees no ad. */
function display(banner: RuntimeBanner): void {
  banner.show().catch(() => {});
}
