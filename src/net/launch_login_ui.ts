/*
 * Signs the player in on the launch screen and opens the game scene. A timer in `update` makes one
 * automatic attempt, and if that fails, buttons let the player try again. Each attempt goes
 * through `authorise`, which settles the account first and the cloud save second. Success leads to
 * `enter`, which logs in and changes the scene. In development mode the timer does nothing, and
 * the buttons are there from the start.
 */
import { sAudioConfig } from '../data/audio_config';
import { sEventConfig } from '../data/event_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGHotUpdate } from '../framework/g_hot_update';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { sClientConfig } from '../platform/client_config';
import { sGAnalytics } from '../platform/ganalytics';
import { GameApp, PlayDays } from '../platform/owners';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { eAuthType, type PlatformButton } from '../platform/thirdplatform';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { UIController } from '../ui/ui_controller';
import { VMUI } from '../ui/vm_ui';
import { DeviceAuth } from './device_auth';
import { VMAuth } from './vm_auth';
import { VMCloudStorage } from './vm_cloud_storage';
import { VMLogin } from './vm_login';
import { VMSaveWarning } from './vm_save_warning';

/**
 * The sound is looked up at each click, not at import, so a config that is filled in later still
 * counts.
 */
const click = () => sGAudio.playEffect(sAudioConfig.config.buttonClick);

/** The launch screen. Signs the player in automatically, and shows a button if that fails. */
export class LaunchLoginUI extends Component {
  /** Starts a new game. Only visible in development mode. */
  newButton!: Button;
  loginButton!: Button;
  versionLabel!: Label;
  /** Seconds until the player is signed in automatically. */
  silentAuthDelayTime = 3;
  passTime = 0;
  /**
   * Set when the attempt starts, whatever its result, so there is one automatic attempt per
   * screen.
   */
  silentAuthed = false;
  isSuitableAgeShowing = false;
  /**
   * Undefined while the platform shows no button of its own.
   */
  private platformButton: PlatformButton;

  override onLoad(): void {
    sGViewModel.start();
    this.hideButtons();
    this.newButton.node.on('click', this.startNewGame, this);
    this.loginButton.node.on('click', this.onLogin, this);
  }

  override onEnable(): void {
    const hasVersion = sGHotUpdate.hotUpdateEnabled();
    this.versionLabel.node.active = hasVersion;
    if (hasVersion) this.versionLabel.text = `Res: v${sGHotUpdate.version}`;
    sGNode.updateWidgetImmediately(this.node);
    // `update` never signs in automatically in development mode, so without this the player would
    // have no way to go on.
    if (sClientConfig.config.devMode) this.showLoginButton();
  }

  override update(dt: number): void {
    this.passTime += dt;
    const isTime = this.passTime >= this.silentAuthDelayTime;
    // The time keeps running while the player reads. If he closes a dialog after 5 seconds, the
    // sign-in starts in the next frame, because 5 >= 3.
    const isReading = this.isSuitableAgeShowing || sGViewModel.getModule(VMSaveWarning).isOpen;
    if (sClientConfig.config.devMode || this.silentAuthed || !isTime || isReading) return;
    // Must come before the call. The answer may take many frames, and each of them would start
    // another sign-in.
    this.silentAuthed = true;
    this.authorise((ok) => {
      if (ok) this.enter();
      else this.showLoginButton();
    });
  }

  override onDestroy(): void {
    this.releasePlatformButton();
  }

  onSuitableAgeButton(): void {
    this.isSuitableAgeShowing = true;
    const closed = () => {
      this.isSuitableAgeShowing = false;
    };
    // If the dialog can't be opened, nobody can close it. The flag is then cleared at once, or the
    // automatic sign-in would wait forever.
    sGUI.openDialogUI('prefabs/ui/fcn_bottom', (node) => {
      if (node) node.getComponent(UIController)?.setCloseCallback(closed);
      else closed();
    });
  }

  private startNewGame(): void {
    click();
    sGTime.resetStartTime();
    sGGame.localModel.clear();
    sGGame.localModel.reload();
    // Comes after the save was cleared and reloaded, so that the view models start again on the
    // new save.
    sGViewModel.restart();
    this.newButton.node.active = false;
  }

  private onLogin(): void {
    click();
    this.signIn();
  }

  /**
   * A failure needs no handling here, because the button that led here is still shown and can be
   * pressed again.
   */
  private signIn(): void {
    this.authorise((ok) => {
      if (ok) this.enter();
    });
  }

  /**
   * Calls back with true only if both the account and the save check succeed. The loading display
   * covers only the first step.
   */
  private authorise(callback: (ok: boolean) => void): void {
    const ui = sGViewModel.getModule(VMUI);
    ui.openLoadingUI('loginAuth');
    sGViewModel.getModule(VMAuth).auth(eAuthType.nil, (ok) => {
      ui.closeLoadingUI('loginAuth');
      if (ok) sGViewModel.getModule(VMCloudStorage).checkStorageID(callback);
      else callback(false);
    });
  }

  private showLoginButton(): void {
    this.newButton.node.active = sClientConfig.config.devMode;
    const { node } = this.loginButton;
    node.active = true;
    sGNode.updateWidgetImmediately(node);
    const stored = sGGame.deviceModel.getModule(DeviceAuth).authType;
    // Without a stored kind, the first one that the platform offers is used.
    const kind = stored === eAuthType.nil ? sThirdPlatformUtil.getAuthType()[0] : stored;
    // The position is read after the node was activated and laid out, because the platform's
    // button is placed by these coordinates.
    const corner = sGNode.convertToWorldSpace(node);
    this.platformButton = sThirdPlatformUtil.createAuthButton(
      kind,
      corner,
      { width: node.width, height: node.height },
      (ok) => {
        click();
        // The platform's button has already signed the player in, but his save isn't checked yet.
        if (ok) this.signIn();
      },
    );
    // With a platform button, the game's own button stays visible but doesn't react, so one tap
    // can't start two sign-ins.
    this.loginButton.interactable = !this.platformButton;
  }

  private enter(): void {
    // Both buttons go before the login starts, so no second sign-in can begin meanwhile. After a
    // failure, `showLoginButton` creates them again.
    this.hideButtons();
    this.releasePlatformButton();
    sGViewModel.getModule(VMLogin).login((ok) => {
      if (!ok) {
        this.showLoginButton();
        return;
      }
      sThirdPlatformUtil.onShare(() => ({ title: i18n.t('friend.shareTitle') }));
      const { localModel } = sGGame;
      const days = localModel.getModule(PlayDays).getPlayDayCountForReport();
      sGAnalytics.reportAnalytics(sEventConfig.config.joinGame, { days });
      localModel.enterGame();
      const app = sGViewModel.getModule(GameApp);
      app.enterGameScene('login', () => sGViewModel.getModule(VMCloudStorage).autoSave());
    });
  }

  private hideButtons(): void {
    this.newButton.node.active = false;
    this.loginButton.node.active = false;
  }

  /**
   * May be called repeatedly, as by `enter` and then `onDestroy`. The cleared field keeps a button
   * from being released twice.
   */
  private releasePlatformButton(): void {
    if (this.platformButton) sThirdPlatformUtil.releaseAuthButton(this.platformButton);
    this.platformButton = undefined;
  }
}
