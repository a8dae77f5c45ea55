import { sAudioConfig } from '../data/audio_config';
import { GameDefine } from '../data/game_define';
import { director } from '../engine/director';
import { sGAppEvent } from '../framework/g_app_event';
import { sGViewModel } from '../framework/g_view_model';
import { sChannelConfigManager } from '../platform/channel_config_manager';
import { enumChannelType } from '../platform/common_channel_config';
import { GameApp } from '../platform/owners';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';
import { eMainTabType, MainScreen } from '../ui/main_screen';
import { eBattleDefeatGotoType } from './battle_result_ui';
import type { BattleManager } from './field/battle_manager';
import { landAhead } from './land_ahead';

/** Seconds between two checks whether the battle can start. */
const startInterval = 0.1;

/** The page of the main view that each advice in the defeat dialog opens. */
const tabs: Partial<Record<eBattleDefeatGotoType, eMainTabType>> = {
  [eBattleDefeatGotoType.upgradeBuilding]: eMainTabType.home,
  [eBattleDefeatGotoType.pullCard]: eMainTabType.pullCard,
  [eBattleDefeatGotoType.upgradeCard]: eMainTabType.cardPackage,
};

/** Opens the battle's scene, starts the battle when everything is loaded, and returns to the main view. */
export class BattleEntrance {
  /** True when the loading screen has closed. Set it yourself for a battle in a dialog, which has no loading screen. */
  loadCompleted = false;
  /** True from entering a battle until it starts. */
  isWaiting = false;
  private _passTimeDt = 0;

  constructor(private readonly getField: () => BattleManager | null) {}

  /** Opens the battle in a new scene. */
  enter(layout: string, age: number): void {
    this.waitForBattle();
    this.openScene(layout, age);
  }

  /** Opens a layout in the battle scene. The loading screen shows the land of the given age. */
  openScene(layout: string, age: number): void {
    const app = sGViewModel.getModule(GameApp);
    const open = () => {
      sGAudio.playMusic(sAudioConfig.config.battleBGM);
      sGUI.openStackUI(layout, (node) => {
        if (!node) this.leave();
      });
      if (sChannelConfigManager.channelType === enumChannelType.test) {
        sGUI.openNoticeUI(GameDefine.prefabResDebug);
      }
    };
    const complete = () => {
      this.loadCompleted = true;
    };
    const isReady = () => !this.getField()?.lacksPictures;
    app.loadScene(app.getGameScene(), open, complete, false, () => ({ ...landAhead(age), isReady }));
  }

  /** Starts the battle as soon as its field exists and `loadCompleted` is true. */
  waitForBattle(): void {
    this.stopWaiting();
    this.isWaiting = true;
    this.loadCompleted = false;
    this._passTimeDt = 0;
    director.on(sGAppEvent.afterUpdate, this.tryStart, this);
  }

  stopWaiting(): void {
    this.isWaiting = false;
    director.targetOff(this);
  }

  /** Opens the page that the player chose. Without a choice, `reopen` opens the screen from which the battle started. */
  leave(choice = eBattleDefeatGotoType.invalid, reopen?: () => void): void {
    this.stopWaiting();
    const isPlain = choice === eBattleDefeatGotoType.invalid;
    sGViewModel.getModule(MainScreen).enterMain(tabs[choice], isPlain ? reopen : undefined);
  }

  private tryStart(dt: number): void {
    this._passTimeDt += dt;
    if (this._passTimeDt < startInterval) return;
    this._passTimeDt = 0;
    const field = this.getField();
    if (!this.loadCompleted || !field) return;
    this.stopWaiting();
    field.readyBattle();
    field.startBattle();
  }
}
