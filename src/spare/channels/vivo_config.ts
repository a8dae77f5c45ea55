/*
 * Channel settings of an offline small game without configuration download or time check.
 */
import { channelTable } from '../../platform/channels/channel_table';

export const sVivoConfig = channelTable({
  onlineGame: false,
  downloadDynamicConfig: false,
  verifyTime: false,
  smallGame: true,
  encourageWhenNotEnoughGamebill: false,
});
