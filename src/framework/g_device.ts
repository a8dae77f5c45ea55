import { v4 as uuid } from 'uuid';
import { host } from '../engine/host';

const storageKey = 'device_id';

/** The identity of this device, for guest accounts. */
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

  /** The next guest account starts from a new identity. */
  resetLocalUuid(): void {
    this.id = `device_${uuid()}`;
    host.storage.setItem(storageKey, this.id);
  }
}

export const sGDevice = GDevice.getInstance();
