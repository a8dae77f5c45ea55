import { sBannerConfig } from '../data/banner_config';
import { sChannelPurchaseNameConfig } from '../data/channel_purchase_name_config';
import { sChannelPurchasePriceConfig } from '../data/channel_purchase_price_config';
import { type NavigateConfig, sNavigateConfig } from '../data/navigate_config';
import { sRewardedVideoAdConfig } from '../data/rewarded_video_ad_config';
import { director } from '../engine/director';
import { firstAnswer } from '../engine/first_answer';
import { sGLog } from '../framework/g_log';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { sClientConfig } from './client_config';
import { enumChannelName, enumChannelType, sChannelConfig } from './common_channel_config';
import { sThirdPlatformUtil } from './third_platform_util';

/** Emitted by the director after the client configuration has changed. */
const clientConfigChanged = 'clientConfigChanged';

/** Seconds to wait for the platform's answer. */
const patience = 10;

interface IdTable {
  getEntry(key: string): object | undefined;
}

/** Sets the distribution channel of this build and applies its values to the client configuration. */
export class ChannelConfigManager {
  private channel = enumChannelType.default;

  get channelType(): number {
    return this.channel;
  }

  /** Sets the channel. `overrides` replace the channel's own values. */
  init(channelType: number, overrides?: Record<string, unknown>): void {
    if (channelType === this.channel) return;
    this.channel = channelType;
    sThirdPlatformUtil.linksToApps = !!this.navigateConfig?.apps;
    sGLog.info('init config start, channelType: ', enumChannelName[channelType]);
    const table = sChannelConfig[channelType];
    if (table) this.lay(table.getAll());
    if (overrides) this.lay(overrides);
  }

  /** Requests new values from the platform. If that fails, the player can try again until it works. */
  fetchRemoteConfig(done?: () => void): void {
    sGUI.openLoading('fetchRemoteConfig');
    const answer = firstAnswer<Record<string, unknown> | undefined>(patience, undefined, (values) => {
      sGUI.closeLoading('fetchRemoteConfig');
      if (values) {
        console.log('fetch remote config:', values);
        this.lay(values);
        done?.();
        return;
      }
      console.log('fetch remote config fail');
      sGUI.openMessageBoxOKUI(i18n.t('remoteConfig.fetchFailed'), () => this.fetchRemoteConfig(done), true);
    });
    sThirdPlatformUtil.fetchConfig(answer);
  }

  /** The other applications that this channel links to. */
  get navigateConfig(): NavigateConfig | undefined {
    return sNavigateConfig.config[this.channel];
  }

  getRewardedVideoAdPosId(placement: string): string | undefined {
    return this.lookUp(sRewardedVideoAdConfig, placement, 'posid');
  }

  getBannerAdPosId(placement: string): string | undefined {
    return this.lookUp(sBannerConfig, placement, 'posid');
  }

  getPurchaseProductName(product: string): string | undefined {
    return this.lookUp(sChannelPurchaseNameConfig, product, 'purchaseProductName');
  }

  getPurchaseProductDefaultPrice(product: string): string | undefined {
    return this.lookUp(sChannelPurchasePriceConfig, product, 'purchaseProductPrice');
  }

  private lay(values: Record<string, unknown>): void {
    const config: Record<string, unknown> = sClientConfig.config;
    for (const [key, value] of Object.entries(values)) {
      if (Object.hasOwn(config, key)) config[key] = value;
      else sGLog.error(`update config but client config's key(${key}) has a undefined value`);
    }
    director.emit(clientConfigChanged);
  }

  /** The id for this channel. Outside development mode, a missing id is replaced by that of the row "default". */
  private lookUp(table: IdTable, key: string, what: string): string | undefined {
    const column = enumChannelName[this.channel];
    const idOf = (row?: object) =>
      column && row && Object.hasOwn(row, column) ? (row as Record<string, string>)[column] : undefined;
    const id =
      idOf(table.getEntry(key)) ||
      (sClientConfig.config.devMode ? undefined : idOf(table.getEntry('default')));
    if (!id) sGLog.error(`dont forget add ${what}!!! <${column}>${key}`);
    return id || undefined;
  }
}

export const sChannelConfigManager = new ChannelConfigManager();
