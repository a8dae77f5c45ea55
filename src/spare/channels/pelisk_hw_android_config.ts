/*
 * Channel settings with the same values as `sPeliskAndroidConfig`: all three switches are off.
 */
import { channelTable } from '../../platform/channels/channel_table';

export const sPeliskHwAndroidConfig = channelTable({
  onlineGame: false,
  downloadDynamicConfig: false,
  verifyTime: false,
});
