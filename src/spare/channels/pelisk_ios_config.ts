/*
 * Channel settings of an offline game that name the local server as server 1.
 */
import { settings } from '../../data/settings';
import { channelTable } from '../../platform/channels/channel_table';

export const sPeliskIosConfig = channelTable({
  codeRevision: 1,
  dataRevision: 1,
  onlineGame: false,
  serverID: 1,
  serverURL: settings.localServerURL,
});
