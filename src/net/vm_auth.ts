/*
 * Connects the platform's sign-in with the owner recorded in the local save. `auth` and `bind`
 * share `authorise`, which signs in, stores the result in the device's account and then runs the
 * caller's `reconcile` step. The two differ in that step: `auth` puts a foreign save aside and
 * starts afresh, while `bind` makes the new account the owner of the existing save. The device and
 * local models must be initialised first.
 */
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { eAuthType } from '../platform/thirdplatform';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { isForeign, sameAccount } from './account';
import { DeviceAuth } from './device_auth';
import { LocalAuth } from './local_auth';
import { LocalCloudStorage } from './local_cloud_storage';
import { VMCloudStorage } from './vm_cloud_storage';

type Answer = (ok: boolean) => void;

/** Signs the player in to the platform, and makes sure that he plays with his own save. */
export class VMAuth extends GModule {
  /** With `nil`, uses the last kind of account or, without one, the first kind that the platform offers. */
  auth(kind: eAuthType, callback: Answer): void {
    this.authorise(kind, callback, () => {
      if (!isForeign(this.localAuth, this.deviceAuth)) return;
      // The save must be put aside before `clear` empties it.
      sGGame.localModel.putAside();
      sGGame.localModel.clear();
      sGGame.localModel.reload();
    });
  }

  updateDeviceAuth(kind: eAuthType): void {
    const platform = sThirdPlatformUtil;
    this.deviceAuth.setAccessToken(
      kind,
      platform.getOpenIDType(),
      platform.getOpenID(),
      platform.getLoginToken(),
    );
  }

  /** Stores the current account as the owner of the local save. */
  updateLocalAuth(kind: eAuthType): void {
    const owner = this.localAuth;
    owner.authType = kind;
    owner.openIDType = sThirdPlatformUtil.getOpenIDType();
    owner.openID = sThirdPlatformUtil.getOpenID();
    // `autoSave` does something only in the game scene, so the save is also sent directly.
    sGViewModel.getModule(VMCloudStorage).autoSave();
    sGGame.localModel.getModule(LocalCloudStorage).saveRemoteData();
  }

  /** Binds a guest's save to a platform account. The progress is kept. */
  bind(kind: eAuthType, callback: Answer): void {
    const unbound = [eAuthType.nil, eAuthType.guest];
    // Refuses before the platform is asked if the wanted kind can't own a save, or if the save
    // already belongs to an account other than a guest's.
    const possible = ![...unbound, eAuthType.web3game].includes(kind);
    if (!sGGame.localModel?.inited || !possible || !unbound.includes(this.localAuth.authType)) {
      callback(false);
      return;
    }
    this.authorise(kind, callback, () => this.updateLocalAuth(kind));
  }

  bindFirstNotGuestAuthType(callback: Answer): void {
    const kind = sThirdPlatformUtil.getAuthType().find((type) => type !== eAuthType.guest);
    // If the platform offers nothing but guest, `bind` gets guest and calls back with false.
    this.bind(kind ?? eAuthType.guest, callback);
  }

  tryBindAuthTypeIfGuest(callback: Answer): void {
    if (this.localAuth.authType !== eAuthType.guest) {
      callback(true);
      return;
    }
    const ui = sGViewModel.getModule(VMUI);
    ui.openLoadingUI('checkAuthType');
    this.bindFirstNotGuestAuthType((ok) => {
      ui.closeLoadingUI('checkAuthType');
      callback(ok);
    });
  }

  /** `reconcile` handles a save that belongs to another account. */
  private authorise(wanted: eAuthType, callback: Answer, reconcile: () => void): void {
    if (!sGGame.deviceModel?.inited) {
      callback(false);
      return;
    }
    // Takes the first usable kind. With `nil` wanted and guest stored on the device, it is guest.
    const kind = [wanted, this.deviceAuth.authType, sThirdPlatformUtil.getAuthType()[0]].find(
      (type) => type !== undefined && type !== eAuthType.nil,
    );
    if (kind === undefined) {
      callback(false);
      return;
    }
    sThirdPlatformUtil.auth(kind, (ok) => {
      if (ok) {
        this.updateDeviceAuth(kind);
        reconcile();
        // Read after `reconcile`, which may have changed the owner. An owner that has an `openID`
        // is kept.
        const { authType, openID } = this.localAuth;
        const isNamed = openID || sameAccount(this.localAuth, this.deviceAuth);
        if (authType === eAuthType.nil || !isNamed) this.updateLocalAuth(kind);
      } else if (kind !== eAuthType.default) {
        // The callback doesn't wait for this box to be closed. A failed `default` sign-in shows no
        // box.
        sGViewModel.getModule(VMUI).openMessageBoxOKUI(i18n.t(`authError.${eAuthType[kind]}`));
      }
      callback(ok);
    });
  }

  private get deviceAuth(): DeviceAuth {
    return sGGame.deviceModel.getModule(DeviceAuth);
  }

  private get localAuth(): LocalAuth {
    return sGGame.localModel.getModule(LocalAuth);
  }
}
