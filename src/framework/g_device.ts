import { v4 as uuid } from 'uuid';
import { host } from '../engine/host';

const storageKey = 'device_id';

/** The id of this device, for guest accounts. */
export class GDevice {
  private static instance?: GDevice;

  static getInstance(): GDevice {
    GDevice.instance ??= new GDevice();
    return GDevice.instance;
  }

  private id = '';

  getLocalUuid(): string {
    this.id ||= host.storage.getItem(storageKey) ?? '';
    if (!this.id) this.resetLocalUuid();
    return this.id;
  }

  /** Makes a new id, so that the next guest account is a new one. */
  resetLocalUuid(): void {
    this.id = `device_${uuid()}`;
    host.storage.setItem(storageKey, this.id);
  }
}

export const sGDevice = GDevice.getInstance();
