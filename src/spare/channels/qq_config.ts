/*
 * Channel settings of an online small game with guilds, which takes its server, configuration and
 * time addresses from `settings`.
 */
import { settings } from '../../data/settings';
import { channelTable } from '../../platform/channels/channel_table';

export const sQqConfig = channelTable({
  onlineGame: true,
  guildEnable: true,
  serverID: 1,
  serverURL: settings.serverURL,
  dynamicConfigURL: settings.dynamicConfigURL,
  timeURL: settings.timeURL,
  downloadDynamicConfig: true,
  verifyTime: true,
  smallGame: true,
});
