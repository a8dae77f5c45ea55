/*
 * Channel settings with online play, configuration download and time check off.
 */
import { channelTable } from '../../platform/channels/channel_table';

export const sPeliskAndroidConfig = channelTable({
  onlineGame: false,
  downloadDynamicConfig: false,
  verifyTime: false,
});
