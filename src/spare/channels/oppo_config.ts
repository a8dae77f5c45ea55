/*
 * Channel settings of an offline small game that downloads its dynamic configuration but doesn't
 * verify the time.
 */
import { settings } from '../../data/settings';
import { channelTable } from '../../platform/channels/channel_table';

export const sOppoConfig = channelTable({
  onlineGame: false,
  downloadDynamicConfig: true,
  dynamicConfigURL: settings.oppoDynamicConfigURL,
  verifyTime: false,
  smallGame: true,
});
