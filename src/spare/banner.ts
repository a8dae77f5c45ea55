import { Component } from '../engine/component';
import { sChannelConfigManager } from '../platform/channel_config_manager';
import { sThirdPlatformUtil } from '../platform/third_platform_util';

/** Shows a banner ad while its node is seen. */
export class Banner extends Component {
  /** The placement: a row of `sBannerConfig`. */
  bannerId = '';
  /** Seconds that the node must have been seen before the banner shows. */
  delay = 0;
  callback?: () => void;

  hasShown = false;
  /** Seconds seen so far. They are never taken back, so only the first banner waits. */
  waitTime = 0;
  posId?: string;

  init(bannerId: string, delay = 0, callback?: () => void): void {
    if (this.hasShown) return;
    this.bannerId = bannerId;
    this.posId = sChannelConfigManager.getBannerAdPosId(bannerId);
    this.delay = delay;
    this.callback = callback;
    this.update(0);
  }

  override onLoad(): void {
    this.posId = sChannelConfigManager.getBannerAdPosId(this.bannerId);
  }

  override onEnable(): void {
    this.update(0);
  }

  override onDisable(): void {
    if (!this.hasShown) return;
    this.hasShown = false;
    sThirdPlatformUtil.hideBannerAd(this.posId!);
  }

  override update(dt: number): void {
    if (this.hasShown) return;
    this.waitTime += dt;
    if (this.waitTime < this.delay || !this.posId) return;
    this.hasShown = true;
    sThirdPlatformUtil.showBannerAd(this.posId);
    this.callback?.();
  }
}
