import { LocalStage } from '../campaign/local_stage';
import { sAgeConfig } from '../data/age_config';
import { sAudioConfig } from '../data/audio_config';
import { sEventConfig } from '../data/event_config';
import { GameDefine } from '../data/game_define';
import { sGGame } from '../framework/g_game';
import type { Tables } from '../framework/g_game_data';
import { sGViewModel } from '../framework/g_view_model';
import { avatarLayout } from '../home/building_picture';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalAuth } from '../net/local_auth';
import { VMCloudStorage } from '../net/vm_cloud_storage';
import { sChannelConfigManager } from '../platform/channel_config_manager';
import { enumChannelType } from '../platform/common_channel_config';
import { sGAnalytics } from '../platform/ganalytics';
import { VMSplashAd } from '../platform/vm_splash_ad';
import { fetchLayouts, fetchPicturesOf } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { keepInterface } from '../ui/kit';
import { type eMainTabType, MainScreen } from '../ui/main_screen';
import { getCondtionValidColor, getValidColor } from '../ui/valid_color';
import { Beginning } from './beginning';
import { LocalConfig } from './local_config';
import { MainTabUI } from './main_tab_ui';
import { VMApp } from './vm_app';

const introPrefab = 'prefabs/common/intro_animation';

/** Opens the first view of the game: the intro for a new save, otherwise the main view. */
export class VMGame extends MainScreen {
  override init(): void {
    sGViewModel.findModule(VMApp)?.setEnterGameCallback(() => this.enterGame());
    sGViewModel
      .getModule(VMCloudStorage)
      ?.setCheckConflictCallback((cloud, local) => this.checkConfilict(cloud, local));
  }

  /** Called when the login view opens. Loads the pictures of the next views. */
  override start(): void {
    const cover = sGViewModel.findModule(VMApp)?.sceneLoadingPrefab;
    if (cover) fetchPicturesOf([cover]);
    if (this.isBeginning()) fetchLayouts(introPrefab);
    this.fetchHome();
  }

  private fetchHome(): void {
    const home = sGGame.localModel.getModule(LocalBuildingPackage);
    const age = home.getCurrentAge();
    keepInterface(age);
    fetchLayouts(
      GameDefine.prefabMain,
      'prefabs/ui/map_home_bottom',
      sAgeConfig.getEntry(age)!.homePrefab,
      ...home.getAgeBuildings(age).map(avatarLayout),
    );
  }

  /** `tab` is a tab of the main view. Without it, the last tab opens. */
  enterGame(tab?: number): void {
    keepInterface(sGGame.localModel.getModule(LocalBuildingPackage).getCurrentAge());
    if (!this.isBeginning()) {
      this.openMainUI(tab);
      return;
    }
    sGUI.openNoticeUI(introPrefab, (node) => {
      const beginning = node?.getComponent(Beginning);
      if (!beginning) {
        // If the intro can't be opened, the main view opens, and the intro is shown at the next start.
        if (node) sGNode.destoryNode(node);
        this.openMainUI(tab);
        return;
      }
      beginning.init(() => {
        sGGame.localModel.getModule(LocalConfig).beginningShown = true;
        this.openMainUI(tab);
        sGAnalytics.reportAnalytics(sEventConfig.config.finishBeginning, {});
      });
      beginning.playAnimationStart();
    });
  }

  /** Whether the intro must be shown. */
  private isBeginning(): boolean {
    const { localModel } = sGGame;
    const atStart = localModel.getModule(LocalStage).getCurrentBattleStageID() === 1;
    return atStart && !localModel.getModule(LocalConfig).beginningShown;
  }

  enterMain(tab?: number, onLoaded?: () => void, onComplete?: () => void, skipLoadingUI = false): void {
    const app = sGViewModel.getModule(VMApp);
    app?.loadScene(
      app.getGameScene(),
      () => {
        this.enterGame(tab);
        onLoaded?.();
      },
      onComplete,
      skipLoadingUI,
    );
  }

  showTab(tab: eMainTabType): void {
    MainTabUI.singleton?.openTab(tab);
  }

  openMainUI(tab?: number): void {
    sGAudio.playMusic(sAudioConfig.config.gameBGM);
    sGUI.openStackUI(GameDefine.prefabMain, (node) => node?.getComponent(MainTabUI)?.openTab(tab));
    if (sChannelConfigManager.channelType === enumChannelType.test)
      sGUI.openNoticeUI(GameDefine.prefabResDebug);
    sGViewModel.getModule(VMSplashAd).enableSplashAd();
  }

  /**
   * Whether the cloud save must replace the local save: if the local save was never uploaded, and the cloud save has a
   * longer playing time.
   */
  checkConfilict(cloudTables: Tables, localTables: Tables): boolean {
    const neverUploaded = sGGame.localModel.getModule(LocalAuth).saveCloudDataTime === 0;
    return neverUploaded && cloudTables.playerInfo.onlineSeconds > localTables.playerInfo.onlineSeconds;
  }

  getValidColor(valid: boolean): number {
    return getValidColor(valid);
  }

  getCondtionValidColor(valid: boolean): number {
    return getCondtionValidColor(valid);
  }
}
