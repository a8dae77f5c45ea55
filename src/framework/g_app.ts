import { sEventConfig } from '../data/event_config';
import { Component } from '../engine/component';
import { EditBox } from '../engine/components/edit_box';
import { director, directorEvent } from '../engine/director';
import { host, type KeyEvent } from '../engine/host';
import { screen } from '../engine/screen';
import { canvasFit } from './canvas_fit';
import { sGAppEvent } from './g_app_event';
import { sGHotUpdate } from './g_hot_update';
import { sGLog } from './g_log';
import { sGTime } from './g_time';
import { services } from './services';

export const sGApp = {
  /** Part of the storage key of each save, and of the hash in a guest's login token. */
  appID: 'zelk',
};

const designSize = { width: 720, height: 1280 };
const backKeys = ['GoBack', 'BrowserBack', 'Backspace'];
/** Milliseconds. Two presses of a back key within this time end the game. */
const backKeyTime = 3000;

/** Number of loaded scenes. The first one starts the application. */
let loadCount = 0;

/**
 * On the root of every scene. Starts the application with the first scene, fits the canvas, and emits an application
 * event for each phase of a frame. In later scenes, all fields except `appID` are ignored.
 */
export class GApp extends Component {
  /** A value of `enumLanguageType`; Chinese by default. */
  languageType = 1;
  /** A value of `enumChannelType`, "test" by default. The argument "channel" in the page's address replaces it. */
  channelType = 1;
  /** Path of the scene that is loaded when start-up has finished. */
  nextScene = '';
  devMode = false;
  frameRate = 30;
  debugFrameRate = 60;
  showDisplay = false;
  /** Empty keeps `sGApp.appID`. */
  appID = '';
  multiTouch = false;
  skipAd = false;
  skipGuide = false;
  skipCloudStorage = false;
  hotUpdate = false;
  /** True if the three fields below replace the channel's own values. */
  network = false;
  onlineGame = false;
  serverURL = 'ws://127.0.0.1:6900';
  serverURLDev = 'ws://127.0.0.1:6900';

  private lastBackPress = 0;
  private stopListening: (() => void)[] = [];

  override onLoad(): void {
    if (this.appID) sGApp.appID = this.appID;
    sGLog.info('---- GApp onload');
    services.sGUI.reset();
    fitCanvas();
    loadCount++;
    if (loadCount === 1) {
      sGLog.info('---- GApp main');
      this.main();
    }
    director.emit(sGAppEvent.onSceneLoad);
    this.lastBackPress = 0;
    this.stopListening = [host.onKey((event) => this.keyPressed(event)), host.onResize(fitCanvas)];
  }

  override update(dt: number): void {
    director.emit(sGAppEvent.beforeUpdate, dt);
    director.emit(sGAppEvent.update, dt);
    director.emit(sGAppEvent.afterUpdate, dt);
  }

  override lateUpdate(): void {
    director.emit(sGAppEvent.lateUpdate);
  }

  override onDestroy(): void {
    sGLog.info('---- GApp ondestory');
    services.sGUI.clear();
    services.sGRes.clear();
    director.emit(sGAppEvent.onSceneDestory);
    for (const stop of this.stopListening) stop();
  }

  /** Starts the application. */
  private main(): void {
    screen.multiTouch = this.multiTouch;
    sGLog.init(this.devMode);
    services.sGFrameTask.init();
    const channel = this.chooseChannel();
    services.sChannelConfigManager.init(channel, this.configOverrides());
    services.sThirdPlatformUtil.initChannel(channel);
    services.sGAudio.init();
    director.frameRate = this.devMode ? this.debugFrameRate : this.frameRate;
    services.sGAnalytics.reportAnalytics(sEventConfig.config.launchGame);
    sGHotUpdate.init();
    logScenes();
    services.sGLanguage.init(this.languageType, (ok) => {
      if (!ok) services.sGAnalytics.reportAnalytics(sEventConfig.config.initLanguageFail);
      director.emit(sGAppEvent.init);
      if (this.nextScene) director.loadScene(this.nextScene);
    });
  }

  private chooseChannel(): number {
    const name = services.sGHttp.getLaunchArgs().channel;
    const named = Object.hasOwn(services.enumChannelType, name) ? services.enumChannelType[name] : undefined;
    // An address with "channel=3" finds a name here, not a number.
    return typeof named === 'number' ? named : this.channelType;
  }

  private configOverrides(): Record<string, unknown> {
    const { showDisplay, devMode, skipAd, skipGuide, skipCloudStorage, hotUpdate } = this;
    const overrides = { showDisplay, devMode, skipAd, skipGuide, skipCloudStorage, hotUpdate };
    if (!this.network) return overrides;
    const { onlineGame, serverURL, serverURLDev } = this;
    return { ...overrides, onlineGame, serverURL, serverURLDev };
  }

  private keyPressed(event: KeyEvent): void {
    if (!event.down || !backKeys.includes(event.key)) return;
    // The player wants to delete a letter, even if the text field has no focus.
    if (event.key === 'Backspace' && hasTextField()) return;
    const now = sGTime.timestamp();
    const passed = now - this.lastBackPress;
    this.lastBackPress = now;
    // Negative if the clock was set back between the two presses.
    if (passed >= 0 && passed <= backKeyTime) director.end();
  }
}

function hasTextField(): boolean {
  return !!director.scene?.getComponentsInChildren(EditBox).some((field) => field.enabledInHierarchy);
}

function fitCanvas(): void {
  const fit = canvasFit(designSize, host.windowSize);
  director.fitScreen(fit);
  const sides = `${fit.fitWidth ? ' Width' : ''}${fit.fitHeight ? ' Height' : ''}`;
  sGLog.debug(`fit${sides}`, fit.width, fit.height, 'window', host.windowSize);
}

function logScenes(): void {
  const phases = [
    [directorEvent.beforeSceneLoading, 'before scene loading'],
    [directorEvent.beforeSceneLaunch, 'before scene launch'],
    [directorEvent.afterSceneLaunch, 'after scene launch'],
  ] as const;
  for (const [event, phase] of phases) {
    director.on(event, (scene) => sGLog.info(`---- ${phase}:`, scene));
  }
}
