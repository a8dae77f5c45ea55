import { md5 } from 'js-md5';
import { sGApp } from '../../framework/g_app';
import { sGDevice } from '../../framework/g_device';

/** What a guest signs in with: the device's id, and a digest that binds it to this game. */
export function guestToken(): string {
  const device = sGDevice.getLocalUuid();
  return `${device}:${md5(device + sGApp.appID)}`;
}
