import { sBytedanceConfig } from './channels/bytedance_config';
import type { ChannelTable } from './channels/channel_table';
import { sTestConfig } from './channels/test_config';
import { sVorlaneAndroidConfig } from './channels/vorlane_android_config';
import { sVorlaneIosConfig } from './channels/vorlane_ios_config';
import { sWechatConfig } from './channels/wechat_config';

/** The distribution channels. Their names are also the columns in the tables of ad and store ids. */
export enum enumChannelType {
  default = 0,
  test = 1,
  wechat = 2,
  vorlane_android = 7,
  vorlane_ios = 8,
  bytedance = 9,
}

/** The name of each channel by its value. */
export const enumChannelName: Record<number, string | undefined> = enumChannelType;

/** The values of the client configuration that each channel changes. */
export const sChannelConfig: Record<number, ChannelTable | undefined> = {
  [enumChannelType.test]: sTestConfig,
  [enumChannelType.wechat]: sWechatConfig,
  [enumChannelType.vorlane_android]: sVorlaneAndroidConfig,
  [enumChannelType.vorlane_ios]: sVorlaneIosConfig,
  [enumChannelType.bytedance]: sBytedanceConfig,
};
