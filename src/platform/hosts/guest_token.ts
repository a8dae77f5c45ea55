import { md5 } from 'js-md5';
import { sGApp } from '../../framework/g_app';
import { sGDevice } from '../../framework/g_device';

/** The login token of a guest: the device's id, and a hash of it and the game's id. */
export function guestToken(): string {
  const device = sGDevice.getLocalUuid();
  return `${device}:${md5(device + sGApp.appID)}`;
}
