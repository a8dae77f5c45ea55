/*
 * Takes the application from launch into the game: it loads bundles and assets, settles the clock,
 * waits for the save and changes scenes. `appPreload` queues the loading, and `afterPreload` then
 * runs a chain of callbacks in which each step starts when the one before it is done. The prefabs
 * stored at the end of that chain are used by the login, privacy and loading views. Scene changes
 * to the game run through `loadScene`, with hooks that other modules register beforehand.
 */
import { sAudioConfig } from '../data/audio_config';
import { AudioClip, Prefab } from '../engine/assets';
import { director } from '../engine/director';
import { firstAnswer } from '../engine/first_answer';
import { host } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { sChannelConfigManager } from '../platform/channel_config_manager';
import { sClientConfig } from '../platform/client_config';
import { GameApp, type PlaceAhead } from '../platform/owners';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGRes } from '../ui/g_res';
import { sGTask } from '../ui/g_task';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { fetchBundle } from './fetch_bundle';
import { PrivatePolicyUI } from './private_policy_ui';
import { SceneLoadingUI } from './scene_loading_ui';
import { sVMAppEvent } from './vm_app_event';
import { greetOnHomeScreen, waitForSave } from './wait_for_save';

/** Runs when the game scene is entered, with the reason. */
type EnterHook = (reason: string) => void;

/**
 * `launchScene` holds the login stage, and `gameScene` is also handed out by `getGameScene`.
 */
const launchScene = 'scenes/launch';
const gameScene = 'scenes/game';
/** Minimum number of seconds for which the loading screen is visible. */
const loadingScreenTime = 0.5;
/** Seconds to wait for the network time. */
const networkPatience = 10;

/**
 * These come from the bundle 'login', unlike `gamePrefabs`, which are loaded without naming a
 * bundle.
 */
const loginPrefabs = [
  'prefabs/common/launch_login',
  'prefabs/common/scene_loading',
  'prefabs/common/scene_preloading',
];
const gamePrefabs = [
  'prefabs/common/loading_ui',
  'prefabs/common/message_box_ui',
  'prefabs/common/encourage_message_box',
  'prefabs/common/policy_message_box',
  'prefabs/ui/age_upgrade_effect',
  'prefabs/ui/main',
];

/** Loads the game at launch, sets its clock, and changes scenes. */
export class VMApp extends GameApp {
  launchLoginPrefab?: Prefab | null;
  sceneLoadingPrefab?: Prefab | null;
  policyPrefab?: Prefab | null;
  encourageMessageBoxPrefab?: Prefab | null;
  isInGameScene = false;
  private enterGameSceneCallback?: EnterHook;
  private completeEnterGameSceneCallback?: EnterHook;

  /** `creepTime`: seconds in which the displayed progress grows automatically. */
  appPreload(onProgress: (part: number) => void, onDone: () => void, creepTime: number): void {
    // The order matters: the login bundle must be there before its prefabs are requested, and the
    // wait task separates the two steps.
    sGTask.addTask(() => fetchBundle('login'));
    sGTask.addWaitTask();
    for (const path of loginPrefabs) {
      sGTask.addTask(() => sGRes.preloadResWithBundle('login', path, Prefab, true));
    }
    sGTask.addWaitTask();
    sGTask.addTask(async () => {
      await fetchBundle('game');
      await sGRes.preloadGameBundle('game', true);
      // Sent only after the bundle 'game' is loaded, and while the task queue is still running, so
      // tasks added by listeners can join the same loading run.
      sGGame.emit(sVMAppEvent.appPreload);
    });
    sGTask.addWaitTask();
    for (const path of gamePrefabs) sGTask.addTask(() => sGRes.preloadRes(path, Prefab, true));
    sGTask.addTask(() => new Promise((done) => director.preloadScene(gameScene, done)));
    // Audio entries without a path have nothing to load and are skipped.
    for (const { path } of Object.values(sAudioConfig.getAll())) {
      if (path) sGTask.addTask(() => sGRes.preloadRes(path, AudioClip, true));
    }
    sGTask.startTask(undefined, onProgress, () => this.afterPreload(onDone), creepTime);
  }

  /**
   * Runs in a fixed order: remote configuration, time, prefabs, save, greeting, `onDone`. The
   * configuration comes before the time, since `fetchTime` reads `verifyTime` from the client
   * configuration.
   */
  private afterPreload(onDone: () => void): void {
    sChannelConfigManager.fetchRemoteConfig(() =>
      this.fetchTime(() => {
        this.launchLoginPrefab = sGRes.getRes('prefabs/common/launch_login', Prefab, 'login');
        this.sceneLoadingPrefab = sGRes.getRes('prefabs/common/scene_loading', Prefab, 'login');
        this.policyPrefab = sGRes.getRes('prefabs/common/policy_message_box', Prefab);
        this.encourageMessageBoxPrefab = sGRes.getRes('prefabs/common/encourage_message_box', Prefab);
        // `sGUI` gets its loading view and message box only here, after their prefabs have been
        // loaded.
        sGUI.resetPrefab(
          sGRes.getRes('prefabs/common/loading_ui', Prefab),
          sGRes.getRes('prefabs/common/message_box_ui', Prefab),
        );
        waitForSave(() => greetOnHomeScreen(onDone));
      }),
    );
  }

  /**
   * Sets the game's clock and then calls `onDone`. With `verifyTime` off this happens at once from
   * the device's time; otherwise it waits for the network, and `onDone` is held back until a valid
   * time arrives.
   */
  fetchTime(onDone?: () => void): void {
    if (!sClientConfig.config.verifyTime) {
      const now = sGTime.readDeviceTime();
      // The device may only move the clock forward. If the game stands at 500 and the device says
      // 400, the clock keeps 500.
      if (now > sGTime.timestamp()) sGTime.resetStartTime(now);
      onDone?.();
      return;
    }
    sGUI.openLoading('VMApp.fetchTime');
    // The loading view closes with the first answer, whether that is a time or the -1 that stands
    // for no answer within `networkPatience`.
    const answer = firstAnswer(networkPatience, -1, (time) => {
      sGUI.closeLoading('VMApp.fetchTime');
      if (time < 0) {
        // Confirming the message starts a new attempt with the same `onDone`, so a player without
        // a connection stays in this loop.
        sGUI.openMessageBoxOKUI(i18n.t('time.cannotGetDateTime'), () => this.fetchTime(onDone), true);
        return;
      }
      // A running clock takes the network time in either direction. A paused one takes it only if
      // it is later, so it isn't set back.
      if (!sGTime.isPause || time > sGTime.timestamp()) sGTime.setNetworkTime(time);
      onDone?.();
    });
    sThirdPlatformUtil.fetchNetworkTime(answer);
  }

  /** Opens the privacy policy if the channel requires it and it wasn't accepted yet. Otherwise continues at once. */
  openPrivatePolicyUI(onAccepted: () => void): void {
    // Any non-empty stored text counts as accepted; a missing or empty entry doesn't.
    const accepted = !!host.storage.getItem('hasPrivatePolicyAccepted');
    if (!sClientConfig.config.requirePrivacy || accepted || !this.policyPrefab) {
      onAccepted();
      return;
    }
    sGUI.openDialogUI(this.policyPrefab, (node) => node?.getComponent(PrivatePolicyUI)?.init(onAccepted));
  }

  openLoginUI(): void {
    if (this.launchLoginPrefab) sGUI.openStackUI(this.launchLoginPrefab);
  }

  /**
   * Loads a scene and then calls `onLoaded` and `onComplete`. Without a loading screen both run
   * directly after each other. With one, they are handed to `SceneLoadingUI`: `onLoaded` as the
   * step that opens the views, `onComplete` as the end, along with the minimum display time.
   */
  loadScene(
    name: string,
    onLoaded?: () => void,
    onComplete?: () => void,
    skipLoadingUI = false,
    ahead?: () => PlaceAhead,
  ): void {
    sGLog.log(`loadScene ${name} begin!`);
    director.loadScene(name, () => {
      sGLog.log(`loadScene ${name} finished!`);
      if (skipLoadingUI || !this.sceneLoadingPrefab) {
        onLoaded?.();
        onComplete?.();
        return;
      }
      sGUI.openSystemUI(this.sceneLoadingPrefab, (node) => {
        const openViews = () => {
          onLoaded?.();
          return [];
        };
        const cover = node?.getComponent(SceneLoadingUI);
        // `ahead` is called only when the loading screen is open, so its result reflects the state
        // at that moment.
        if (ahead) cover?.showAhead(ahead());
        cover?.init(openViews, onComplete, loadingScreenTime);
      });
    });
  }

  enterGameScene(reason: string, onLoaded?: () => void): void {
    this.loadScene(
      gameScene,
      () => {
        sGLog.log('enterGameSceneCallback');
        this.enterGameSceneCallback?.(reason);
        // Set after the hook and before `onLoaded`: the hook still sees the previous value, so it
        // can tell a first entry from a repeated one.
        this.isInGameScene = true;
        onLoaded?.();
      },
      () => {
        sGLog.log('completeEnterGameSceneCallback');
        this.completeEnterGameSceneCallback?.(reason);
      },
    );
  }

  /**
   * Restarts the view models for a replaced save. Inside the game the scene is entered again, so
   * its views are rebuilt; outside it there is nothing to rebuild, and `onShown` runs at once.
   */
  showNewSave(reason: string, onShown?: () => void): void {
    sGViewModel.restart();
    if (this.isInGameScene) this.enterGameScene(reason, onShown);
    else onShown?.();
  }

  enterLaunchScene(): void {
    // Cleared before loading starts, so a `showNewSave` in the meantime doesn't enter the game
    // scene.
    this.isInGameScene = false;
    director.loadScene(launchScene);
  }

  /**
   * Holds a single hook: a second call replaces the first.
   */
  setEnterGameCallback(hook: EnterHook): void {
    this.enterGameSceneCallback = hook;
  }

  setCompleteEnterGameSceneCallback(hook: EnterHook): void {
    this.completeEnterGameSceneCallback = hook;
  }

  getGameScene(): string {
    return gameScene;
  }
}
