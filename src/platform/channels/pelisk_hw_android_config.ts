/*
 * States three switches explicitly, with the same values as the client defaults.
 */
import { channelTable } from './channel_table';

export const sPeliskHwAndroidConfig = channelTable({
  onlineGame: false,
  downloadDynamicConfig: false,
  verifyTime: false,
});
