import { sGData } from '../framework/g_data';
import { sGGame } from '../framework/g_game';
import { sGGameData, type Tables } from '../framework/g_game_data';
import { sGGameDataType } from '../framework/g_game_data_type';
import { sGLog } from '../framework/g_log';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { Ticker } from '../framework/ticker';
import { sClientConfig } from '../platform/client_config';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sameAccount } from './account';
import { sLocalCloudStorageEvent } from './cloud_storage_event';
import { LocalAuth } from './local_auth';

/** Returns true if the cloud copy conflicts with the local save of the same account. */
export type ConflictCheck = (cloudTables: Tables, localTables: Tables) => boolean;

type Answer = (ok: boolean) => void;

const cloudKey = 'save';

/** Uploads a copy of the local save to the platform's cloud, and checks the copy that is already there. */
export class LocalCloudStorage extends LocalModule {
  /** True when the cloud copy was checked and no conflict is open. Nothing is uploaded before that. */
  isLoaded = false;
  isSaving = false;
  private isLoading = false;
  private autoSaveEnabled = false;
  private checkConflict?: ConflictCheck;
  private readonly ticker = new Ticker(1, () => this.saveOrLoad());

  override stop(): void {
    this.isLoaded = false;
  }

  override update(dt: number): void {
    if (this.autoSaveEnabled) this.ticker.add(dt);
  }

  setCheckConflictCallback(check: ConflictCheck): void {
    this.checkConflict = check;
  }

  /** Starts regular uploads if the save belongs to an account of the platform. */
  autoSave(): void {
    const { openIDType, openID } = this.owner;
    if (openIDType && openID) this.autoSaveEnabled = true;
  }

  /** Loads the cloud copy and checks whether it conflicts with the local save. */
  loadRemoteData(callback?: Answer): void {
    if (!sClientConfig.config.hasCloudStorage) {
      callback?.(true);
      return;
    }
    if (this.isLoading) {
      callback?.(false);
      return;
    }
    this.isLoaded = false;
    this.isLoading = true;
    const finish = (ok: boolean) => {
      this.isLoading = false;
      callback?.(ok);
    };
    sThirdPlatformUtil.loadCloudStorage(cloudKey, (ok, text) => {
      if (!ok) {
        finish(false);
        return;
      }
      const { version, data } = parseCopy(text);
      this.checkRemoteData(version, data, () => finish(true));
    });
  }

  /** Calls `goOn` at once, or after the player has solved a conflict. */
  checkRemoteData(version: string, data: string, goOn: () => void): void {
    const stored = data ? this.localModel.database.fromString(version, data) : undefined;
    const candidate = sGData.syncDatabaseToData(
      stored ?? {},
      sGGameData.createData(sGGameDataType.local),
      true,
    );
    // An empty or unreadable copy is treated as the player's own.
    const copyOwner = stored ? candidate.playerAuth : this.owner;
    if (!sClientConfig.config.skipCloudStorage) {
      const conflict = sameAccount(copyOwner, this.owner)
        ? this.checkConflict?.(candidate, this.localModel.localData)
        : true;
      if (conflict) {
        sGGame.emit(sLocalCloudStorageEvent.remoteDataConflict, stored ?? {}, goOn);
        return;
      }
    }
    this.finishLoad();
    goOn();
  }

  /** Uploads the local save. */
  saveRemoteData(callback?: Answer): void {
    const database = this.localModel?.database;
    const data = database && this.isLoaded && !this.isSaving ? database.toString() : undefined;
    if (!data) {
      callback?.(false);
      return;
    }
    this.isSaving = true;
    const time = sGTime.timestamp();
    const text = JSON.stringify({ version: database.getVersion(), data, time });
    sThirdPlatformUtil.saveCloudStorage(cloudKey, text, (ok) => {
      this.isSaving = false;
      if (ok) this.owner.saveCloudDataTime = time;
      callback?.(ok);
    });
  }

  /** Replaces the local save by the tables of the cloud copy. */
  reloadRemoteData(tables: Tables): void {
    this.finishLoad();
    this.localModel.database.reset(tables);
    this.localModel.reload();
  }

  private finishLoad(): void {
    this.isLoaded = true;
    sGGame.emit(sLocalCloudStorageEvent.loadFinish);
  }

  private saveOrLoad(): void {
    if (!this.isLoaded) {
      this.loadRemoteData();
      return;
    }
    const last = this.owner.saveCloudDataTime;
    const delay = sClientConfig.config.saveRemoteDataDelayTime * 1000;
    if (!last || sGTime.timestamp() - last >= delay) this.saveRemoteData();
  }

  private get owner(): LocalAuth {
    return this.localModel.getModule(LocalAuth);
  }
}

/** Treats an unreadable text as an empty copy, because an error here would lock the player out of the game. */
function parseCopy(text?: string | null): { version: string; data: string } {
  try {
    const copy = text ? JSON.parse(text) : undefined;
    if (typeof copy?.version === 'string' && typeof copy.data === 'string') return copy;
  } catch {
    sGLog.error('the cloud save cannot be read', text?.length);
  }
  return { version: '', data: '' };
}
