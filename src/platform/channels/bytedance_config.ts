/*
 * Values laid over the client defaults for bytedance; a key unknown there would be skipped with an
 * error.
 */
import { channelTable } from './channel_table';

export const sBytedanceConfig = channelTable({
  onlineGame: false,
  downloadDynamicConfig: false,
  smallGame: true,
  verifyTime: false,
  prefabSearchPath: 'mrw',
  sfyyEnabled: false,
});
