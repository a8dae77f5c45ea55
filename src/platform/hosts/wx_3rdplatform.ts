/*
 * Adapts the shared mini-game platform to WeChat. The base class gets the runtime and the banner
 * band, and calls the protected methods here to fill in sharing details. Shares without a picture
 * of their own get the default one from the settings.
 */
import { settings } from '../../data/settings';
import type { Vec2 } from '../../engine/math';
import { sGLog } from '../../framework/g_log';
import type { BannerBand } from '../banner_band';
import { frameSize } from '../screen_space';
import type { AnalyticsParams, DoneOk, ShareContent, Size } from '../thirdplatform';
import { hostRuntimes } from './host_runtimes';
import { MiniGamePlatform } from './mini_game_platform';
import type { ShareOptions } from './mini_game_runtime';

/**
 * The address and the id describe the same picture, so they are used together.
 */
const defaultPicture = { imageUrl: settings.shareImageUrl, imageUrlId: settings.shareImageUrlId };

/** The adapter for the WeChat mini-game runtime. */
export class WX3rdPlatform extends MiniGamePlatform {
  protected readonly loginType = 'wechat';

  /**
   * The default runtime is assumed to exist; outside WeChat a runtime must be passed in.
   */
  constructor(band: BannerBand, runtime = hostRuntimes.wechat!) {
    super(runtime, band);
  }

  override getUserInfo(callback?: (ok: boolean, nickname?: string, avatar?: string) => void): void {
    callback?.(true, this.userInfo?.nickName ?? '', this.userInfo?.avatarUrl ?? '');
  }

  /**
   * The canvas counts y from the top but `position` counts from the bottom, so y is flipped: in a
   * frame 1000 high, 700 becomes 300. The position is therefore the upper left corner of the area.
   * The picture is scaled to 500 by 400 whatever the size, so another ratio is distorted.
   */
  override captureScreenshot(position: Vec2, size: Size, callback?: (path?: string) => void): void {
    this.runtime.canvas.toTempFilePath({
      x: position.x,
      y: frameSize().height - position.y,
      width: size.width,
      height: size.height,
      destWidth: 500,
      destHeight: 400,
      success: ({ tempFilePath }) => callback?.(tempFilePath),
      fail: () => callback?.(),
    });
  }

  protected override shareOptions(title: string, query: string, image: string): ShareOptions {
    // A picture given by the caller goes without the default id, which belongs to another picture.
    return image ? { title, imageUrl: image, query } : { title, ...defaultPicture, query };
  }

  protected override withPicture(content: ShareContent): ShareContent {
    // The defaults are spread last, so they replace a picture already in `content`.
    return { ...content, ...defaultPicture };
  }

  /** Always fails, because this runtime has no network time. */
  override fetchNetworkTime(callback?: (milliseconds: number) => void): void {
    callback?.(-1);
  }

  override reportAnalytics(event: string, params?: AnalyticsParams): void {
    if (this.runtime.tdAppSdk) sGLog.info(`TDEvent.${event}`);
    this.reportToServices(event, params);
  }

  /** Always fails, because this runtime has no storage for it. */
  override saveRemoteData(_record: Record<string, unknown>, callback?: DoneOk): void {
    callback?.(false);
  }

  override loadRemoteData(_key: string, callback?: DoneOk): void {
    // Loads no data: it answers whether an open id could be fetched. Without a callback no request
    // is made.
    if (callback) this.fetchOpenID((ok, openID) => callback(ok && !!openID));
  }

  override getGameRecorderTime(): number {
    return 0;
  }
}
