/*
 * Turns on the time check and hot update, among others; keys after the spread win over
 * `publisherPages`.
 */
import { settings } from '../../data/settings';
import { channelTable } from './channel_table';

export const sVorlaneIosConfig = channelTable({
  onlineGame: false,
  downloadDynamicConfig: false,
  verifyTime: true,
  ...settings.publisherPages,
  has3rdPlatformPrivacy: true,
  hotUpdate: true,
});
