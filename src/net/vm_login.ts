import { sEventConfig } from '../data/event_config';
import { director } from '../engine/director';
import { host } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { GModule } from '../framework/g_module';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { SleepWatch } from '../framework/sleep_watch';
import { sClientConfig } from '../platform/client_config';
import { sGAnalytics } from '../platform/ganalytics';
import { GameApp } from '../platform/owners';
import { sThirdPlatformEvent } from '../platform/third_platform_event';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { eAccountError } from './account_error';
import { ClientLogin } from './client_login';
import { ClientNetwork } from './client_network';
import { DeviceAuth } from './device_auth';
import { gameServer } from './game_server';

/** Milliseconds for which weak mode keeps a session while the server can't be reached. */
const resumePatience = 120_000;

type Answer = (ok: boolean) => void;
type Result = (ok: boolean, code: number) => void;

/** Text keys for login errors. Other codes are shown as a system error. */
const loginErrorText: Record<number, string> = {
  [eAccountError.systemErr]: 'login.serverIsNotOpen',
  [eAccountError.login_serverIsNotOpen]: 'login.serverIsNotOpen',
  [eAccountError.login_authFailed]: 'login.loginFailed',
  [eAccountError.login_loginFailed]: 'login.doubleLogin',
  [eAccountError.login_versionIsNotMatch]: 'login.versionIsNotMatch',
  [eAccountError.bind_serverIsNotOpen]: 'login.versionIsNotMatch',
  [eAccountError.bind_authFailed]: 'login.versionIsNotMatch',
  [eAccountError.bind_bindFailed]: 'login.versionIsNotMatch',
};

/**
 * Starts the game's models, logs in to the game server, and stops the clock while the game is hidden.
 *
 * In weak mode, the player starts at once with the local save. When a feature needs the server, the login is repeated in
 * the background until it works. Otherwise, the player waits for the login, and returns to the launch scene when the
 * session is lost.
 */
export class VMLogin extends GModule {
  isLogging = false;
  isLogined = false;
  isFetchingTime = false;
  repeatedLoginEnabled = false;
  isWeakLoginModeActived = false;
  private isLoaded = false;
  private retryWhenShown = false;
  private sleepWatch!: SleepWatch;

  override load(): void {
    this.initWeakLoginMode();
    if (this.isLoaded) return;
    this.isLoaded = true;
    director.on(sThirdPlatformEvent.onHide, () => this.network.closeSocket('hide'), this);
    sGGame.init();
    this.network.setSessionRequestWaitingCallback(() => this.cover('sessionRequest'));
    this.network.setSessionRequestEndCallback(() => this.uncover('sessionRequest'));
    this.network.setSocketDisconnectCallback(() => this.connectionLost());
    director.on(sThirdPlatformEvent.onShow, this.shown, this);
    director.on(sThirdPlatformEvent.onHide, this.hidden, this);
    this.sleepWatch = new SleepWatch();
    host.onVisible((visible) => {
      if (visible) this.checkSleep();
      // The page may be closed while it is hidden.
      else sGGame.localModel.save();
    });
  }

  override update1(): void {
    this.checkSleep();
  }

  /** Stops the background login. A feature of the new save that needs the server starts it again. */
  initWeakLoginMode(): void {
    this.isWeakLoginModeActived = false;
  }

  /** Logs in to the server if there is one. In weak mode, the callback doesn't wait for the login. */
  login(callback: Answer): void {
    if (!sClientConfig.config.onlineGame) {
      callback(true);
    } else if (this.isWeak) {
      this.repeatedLoginEnabled = true;
      this.repeatedWeakLogin();
      callback(true);
    } else {
      this._login((ok) => callback(ok));
    }
  }

  /** Call this when a feature needs the server. */
  activeWeakLoginMode(): void {
    if (this.isWeakLoginModeActived) return;
    this.isWeakLoginModeActived = true;
    this.repeatedWeakLogin();
  }

  repeatedWeakLogin(callback?: Answer): void {
    const wanted = this.repeatedLoginEnabled && this.isWeakLoginModeActived && gameServer();
    if (!wanted || this.isLogging || this.network.sessionConnected()) {
      callback?.(false);
      return;
    }
    this.isLogging = true;
    this._login((ok) => {
      if (ok) {
        this.isLogging = false;
      } else {
        host.setTimer(() => {
          this.isLogging = false;
          this.repeatedWeakLogin();
        }, sClientConfig.config.retryLoginDelayTime * 1000);
      }
      callback?.(ok);
    });
  }

  // --- the steps of the login -------------------------------------------------------------------------------

  private _login(callback: Result): void {
    this.isLogined = false;
    this.cover('_login', 0);
    const finish: Result = (ok, code) => {
      this.uncover('_login');
      if (!ok) this.network.closeSession('loginFailed', false);
      this.isLogined = ok;
      sGLog.info('login finished', ok, code);
      callback(ok, code);
    };
    const enter = () =>
      this._requestPlayerJoin((ok) => {
        if (ok) finish(true, eAccountError.ok);
        else this._processLoginError('login.joinFailed', () => finish(false, eAccountError.login_authFailed));
      });

    sThirdPlatformUtil.login((error, openIDType, token) => {
      if (error !== 0) {
        this._processLoginError('login.loginFailed', () => finish(false, eAccountError.login_authFailed));
        return;
      }
      this.cover('login');
      this.client.requestLogin(openIDType!, token!, this.deviceAuth.gameToken, (code, playerCount) => {
        this.uncover('login');
        sGLog.info('server login', openIDType, code);
        if (code !== eAccountError.ok) {
          // If the server didn't answer, the stored account must stay.
          const refused = code !== eAccountError.systemErr;
          if (refused && !this.deviceAuth.gameAccountID) this.deviceAuth.reset();
          if (code === eAccountError.login_authFailed) sThirdPlatformUtil.loginEnd();
          this._processLoginError(loginErrorText[code] ?? 'login.systemError', () => finish(false, code));
          return;
        }
        sThirdPlatformUtil.loginEnd();
        if (playerCount > 0) {
          enter();
          return;
        }
        this._requestAutoCreatePlayer((ok) => {
          if (ok) enter();
          else finish(false, eAccountError.login_authFailed);
        });
      });
    });
  }

  private _requestAutoCreatePlayer(callback: Answer): void {
    sThirdPlatformUtil.getUserInfo((ok) => {
      if (!ok) {
        callback(false);
        return;
      }
      const { channelAccountNickname, channelAccountHeadURL } = this.deviceAuth;
      this.client.requestCreatePlayer(channelAccountNickname, channelAccountHeadURL, 0, (error) => {
        if (error === eAccountError.ok) sGAnalytics.reportAnalytics(sEventConfig.config.createPlayer);
        callback(error === eAccountError.ok);
      });
    });
  }

  private _requestPlayerJoin(callback: Answer): void {
    this.client.requestPlayerJoin((error) => {
      if (error === eAccountError.ok) this._onSyncPlayerDataFinish();
      callback(error === eAccountError.ok);
    });
  }

  private _onSyncPlayerDataFinish(): void {
    sThirdPlatformUtil.postKeyValueData('playerID', String(sGGame.clientModel.remoteData?.playerInfo.oid));
    sThirdPlatformUtil.executeLaunchParam();
  }

  private _processLoginError(textKey: string, goOn: () => void): void {
    if (this.isWeak) goOn();
    // The box appears above the loading cover of the login.
    else sGUI.openMessageBoxOKUI(i18n.t(textKey), goOn, true);
  }

  // --- connection, hiding and showing -----------------------------------------------------------------------

  private connectionLost(): void {
    if (this.network.sessionConnected()) {
      this.resumeSession();
    } else if (this.isLogined) {
      sGGame.clientModel.exitGame();
      if (this.isWeak) this.repeatedWeakLogin();
      else sGViewModel.getModule(GameApp).enterLaunchScene();
    }
  }

  /** Resumes the session. In weak mode, tries again for a while, because phones often lose the network for a moment. */
  private resumeSession(start = host.ticks()): void {
    if (!sThirdPlatformUtil.isShow) {
      this.retryWhenShown = true;
      return;
    }
    this.network.retry((ok) => {
      // If the server doesn't know the session any more, it has already ended.
      if (ok || !this.network.sessionConnected()) return;
      if (!sThirdPlatformUtil.isShow) {
        this.retryWhenShown = true;
      } else if (this.isWeak && host.ticks() - start < resumePatience) {
        host.setTimer(() => this.resumeSession(start), sClientConfig.config.retryLoginDelayTime * 1000);
      } else {
        this.network.closeSession('retryFailed', false);
      }
    });
  }

  private hidden(): void {
    sGAudio.pause();
    const { localModel } = sGGame;
    if (this.isFetchingTime || localModel.isSuspended) return;
    localModel.save();
    localModel.isSuspended = true;
    sGUI.openLoading('fetchTime');
    sGTime.pause();
  }

  private shown(): void {
    sGAudio.resume();
    if (this.retryWhenShown) {
      this.retryWhenShown = false;
      this.resumeSession();
    }
    this.fetchTime(() => {
      const { localModel } = sGGame;
      if (localModel.isSuspended) sGUI.closeLoading('fetchTime');
      localModel.isSuspended = false;
      sGTime.continue();
    });
  }

  private checkSleep(): void {
    if (!sGGame.localModel.isSuspended && this.sleepWatch.check()) this.fetchTime();
  }

  private fetchTime(done?: () => void): void {
    if (this.isFetchingTime) return;
    this.isFetchingTime = true;
    sGViewModel.getModule(GameApp).fetchTime(() => {
      this.isFetchingTime = false;
      done?.();
    });
  }

  /** Covers the screen, except in weak mode. */
  private cover(key: string, waitingTime?: number): void {
    if (!this.isWeak) sGUI.openLoading(key, undefined, waitingTime);
  }

  private uncover(key: string): void {
    if (!this.isWeak) sGUI.closeLoading(key);
  }

  private get isWeak(): boolean {
    return sGGame.weakLoginMode;
  }

  private get network(): ClientNetwork {
    return sGGame.clientModel.getModule(ClientNetwork);
  }

  private get client(): ClientLogin {
    return sGGame.clientModel.getModule(ClientLogin);
  }

  private get deviceAuth(): DeviceAuth {
    return sGGame.deviceModel.getModule(DeviceAuth);
  }
}
