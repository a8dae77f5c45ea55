import { sGDevice } from '../framework/g_device';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { eAuthType } from '../platform/thirdplatform';
import { knownKind } from './account';

class LocalAuthRecord {
  /** The account kind that owns this save. `nil` means no owner. */
  authType = eAuthType.nil;
  saveCloudDataTime = 0;
  tempToken = '';
  openIDType?: string;
  openID?: string;
  localUUID?: string;
}

/** The owner of the save. Part of the save, also in the cloud. */
export class LocalAuth extends LocalModule {
  private readonly table = new SaveTable(this, 'playerAuth', () => new LocalAuthRecord());

  override load(): void {
    if (this.table.data.localUUID) return;
    this.table.data.localUUID = sGDevice.getLocalUuid();
    this.table.changed();
  }

  get authType(): eAuthType {
    return knownKind(this.table.data.authType);
  }
  set authType(value: eAuthType) {
    this.set('authType', value);
  }
  get openIDType(): string | undefined {
    return this.table.data.openIDType;
  }
  set openIDType(value: string | undefined) {
    this.set('openIDType', value);
  }
  get openID(): string | undefined {
    return this.table.data.openID;
  }
  set openID(value: string | undefined) {
    this.set('openID', value);
  }
  get tempToken(): string {
    return this.table.data.tempToken;
  }
  set tempToken(value: string) {
    this.set('tempToken', value);
  }
  /** Time of the last successful upload in milliseconds of the game clock. 0 before the first. */
  get saveCloudDataTime(): number {
    return this.table.data.saveCloudDataTime;
  }
  set saveCloudDataTime(value: number) {
    this.set('saveCloudDataTime', value);
  }
  /** Id of the device on which the save was created. */
  get localUUID(): string | undefined {
    return this.table.data.localUUID;
  }

  private set<K extends keyof LocalAuthRecord>(field: K, value: LocalAuthRecord[K]): void {
    this.table.data[field] = value;
    this.table.changed();
  }
}
