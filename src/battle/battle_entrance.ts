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

/** Seconds between two looks whether a battle can begin. */
const startInterval = 0.1;

/** The page of the main view for each advice to a player who has lost. */
const tabs: Partial<Record<eBattleDefeatGotoType, eMainTabType>> = {
  [eBattleDefeatGotoType.upgradeBuilding]: eMainTabType.home,
  [eBattleDefeatGotoType.pullCard]: eMainTabType.pullCard,
  [eBattleDefeatGotoType.upgradeCard]: eMainTabType.cardPackage,
};

/** Leads from the main view into a battle, starts it when everything is there, and leads back. */
export class BattleEntrance {
  /** What the battle stands in is complete; set it for a battle that has no scene of its own. */
  loadCompleted = false;
  /** A battle has been entered and not yet begun. */
  isWaiting = false;
  private _passTimeDt = 0;

  constructor(private readonly getField: () => BattleManager | null) {}

  /** Opens the battle in a scene of its own. */
  enter(layout: string, age: number): void {
    this.waitForBattle();
    this.openScene(layout, age);
  }

  /** The way there leads through the land of an age. */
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
    app.loadScene(app.getGameScene(), open, complete, false, () => landAhead(age));
  }

  /** From now on looks for a field whose battle can begin. */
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

  /** Goes where the player wants to. Without a wish `reopen` brings back the screen from which he came. */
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
