import { sGGame } from '../framework/g_game';
import type { Tables } from '../framework/g_game_data';
import { sGLog } from '../framework/g_log';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { GameApp } from '../platform/owners';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { sameText } from './account';
import { sLocalCloudStorageEvent } from './cloud_storage_event';
import { LocalAuth } from './local_auth';
import { type ConflictCheck, LocalCloudStorage } from './local_cloud_storage';

type Answer = (ok: boolean) => void;

/** Checks the cloud save at login. If it conflicts with the local save, tells the player and uses the cloud save. */
export class VMCloudStorage extends GModule {
  override start(): void {
    sGGame.on(sLocalCloudStorageEvent.remoteDataConflict, this.askToTakeOver, this);
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  setCheckConflictCallback(check: ConflictCheck): void {
    this.storage.setCheckConflictCallback(check);
  }

  /** Call this at login. Loads the cloud copy if the account has changed. */
  checkStorageID(callback: Answer): void {
    const owner = sGGame.localModel.getModule(LocalAuth);
    const openID = sThirdPlatformUtil.getOpenID();
    const changed =
      !sameText(sThirdPlatformUtil.getOpenIDType(), owner.openIDType) ||
      (!!openID && !sameText(openID, owner.openID));
    if (changed) this.loadCloudStoage(callback);
    else callback(true);
  }

  loadCloudStoage(callback: Answer, retry = false): void {
    const ui = sGViewModel.getModule(VMUI);
    ui.openLoadingUI('loadCloudStoage');
    this.storage.loadRemoteData((ok) => {
      ui.closeLoadingUI('loadCloudStoage');
      if (ok) {
        callback(true);
        return;
      }
      sGLog.error('the cloud save could not be loaded');
      ui.openMessageBoxOKUI(i18n.t('cloudStorage.retryLoad'), () => {
        if (retry) this.loadCloudStoage(callback, retry);
        else callback(false);
      });
    });
  }

  override save(callback?: Answer): void {
    this.storage.saveRemoteData((ok) => {
      if (!ok) sGLog.error('the cloud save could not be written');
      callback?.(ok);
    });
  }

  autoSave(): void {
    if (sGViewModel.getModule(GameApp).isInGameScene) this.storage.autoSave();
  }

  /** Replaces the local save by the cloud copy, or keeps the local save and tries to upload it. */
  reloadRemoteData(tables: Tables, useCloudCopy: boolean, goOn: () => void): void {
    if (!useCloudCopy) {
      this.storage.saveRemoteData(() => goOn());
      return;
    }
    // Replaces the data before the views are created again, so that no view uses the old records.
    this.storage.reloadRemoteData(tables);
    sGViewModel.getModule(GameApp).showNewSave('reloadRemoteData', () => {
      this.autoSave();
      goOn();
    });
  }

  private askToTakeOver(tables: Tables, goOn: () => void): void {
    const warning = i18n.t('remoteData.useRemoteDataWarning');
    sGUI.openMessageBoxOKUI(warning, () => this.reloadRemoteData(tables, true, goOn), true);
  }

  private get storage(): LocalCloudStorage {
    return sGGame.localModel.getModule(LocalCloudStorage);
  }
}
