import { Component } from '../engine/component';
import { sChannelConfigManager } from '../platform/channel_config_manager';
import { sThirdPlatformUtil } from '../platform/third_platform_util';

/** Shows a banner ad while its node is active. */
export class Banner extends Component {
  /** Id of the placement in `sBannerConfig`. */
  bannerId = '';
  /** Seconds from the activation of the node until the banner is shown. */
  delay = 0;
  callback?: () => void;

  hasShown = false;
  /** Seconds waited so far. Never reset, so only the first banner is delayed. */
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
