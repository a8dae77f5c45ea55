import type { LocalSkill } from '../army/local_skill';
import { LocalStage } from '../campaign/local_stage';
import { sAudioConfig } from '../data/audio_config';
import { GameDefine } from '../data/game_define';
import { director } from '../engine/director';
import { sGAppEvent } from '../framework/g_app_event';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { sChannelConfigManager } from '../platform/channel_config_manager';
import { enumChannelType } from '../platform/common_channel_config';
import { GameApp } from '../platform/owners';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { eMainTabType, MainScreen } from '../ui/main_screen';
import { VMUI } from '../ui/vm_ui';
import { fetchBattlePictures } from './battle_pictures';
import { eBattleDefeatGotoType } from './battle_result_ui';
import type { BattleManager } from './field/battle_manager';
import { eBuySoldierCode, LocalBattle } from './local_battle';

/** Seconds between two looks whether a battle can begin. */
const startInterval = 0.1;

/** The page of the main view for each advice to a player who has lost. */
const tabs: Partial<Record<eBattleDefeatGotoType, eMainTabType>> = {
  [eBattleDefeatGotoType.upgradeBuilding]: eMainTabType.home,
  [eBattleDefeatGotoType.pullCard]: eMainTabType.pullCard,
  [eBattleDefeatGotoType.upgradeCard]: eMainTabType.cardPackage,
};

/** What a refused purchase says; a soldier who is being trained says it himself. */
const refusals: Partial<Record<eBuySoldierCode, string>> = {
  [eBuySoldierCode.notEnoughGold]: 'tip.notEnoughGold',
  [eBuySoldierCode.notActive]: 'tip.soldierIsNotActive',
};

/** The way into every battle and out again, and the player's commands in it. */
export class VMBattle extends GModule {
  /** The field of the running battle. */
  battleManager: BattleManager | null = null;
  /** The battle of the last entry has been started. */
  private running = false;
  private loadCompleted = false;
  private _passTimeDt = 0;

  private get battle(): LocalBattle {
    return sGGame.localModel.getModule(LocalBattle);
  }

  // --- in and out -------------------------------------------------------------------------------------------

  enterBattleStage(): void {
    if (sGGame.localModel.getModule(LocalStage).checkStartStage()) {
      this.tip('tip.actionIsNotEnough');
      sGUI.openDialogUI('prefabs/ui/tl_add_tips_bottom');
      return;
    }
    this.enterBattle(GameDefine.prefabBattleStage);
  }

  exitBattleStage(choice?: eBattleDefeatGotoType): void {
    this.exitBattle(choice, () => this.enterBattleStage());
  }

  hasFubenAnythingToDo(): boolean {
    return false;
  }

  openSweepUI(): void {
    this.tip('ui.battleComesLater');
  }

  /** Opens the battle in a scene of its own, and starts it when everything is there. */
  private enterBattle(layout: string): void {
    const app = sGViewModel.getModule(GameApp);
    const open = () => {
      sGAudio.playMusic(sAudioConfig.getEntry('battleBGM'));
      sGUI.openStackUI(layout, (node) => {
        if (!node) this.exitBattle();
      });
      fetchBattlePictures(this.battle);
      if (sChannelConfigManager.channelType === enumChannelType.test) {
        sGUI.openNoticeUI(GameDefine.prefabResDebug);
      }
    };
    this.waitForBattle();
    app.loadScene(app.getGameScene(), open, () => {
      this.loadCompleted = true;
    });
  }

  private waitForBattle(): void {
    this.running = false;
    this.loadCompleted = false;
    this._passTimeDt = 0;
    director.on(sGAppEvent.afterUpdate, this.tryStart, this);
  }

  private tryStart(dt: number): void {
    if (this.running) return;
    this._passTimeDt += dt;
    if (this._passTimeDt < startInterval) return;
    this._passTimeDt = 0;
    if (!this.loadCompleted || !this.battleManager) return;
    this.running = true;
    this.battleManager.readyBattle();
    this.battleManager.startBattle();
  }

  /** Goes where the player wants to. `reopen` brings back the screen from which the battle was entered. */
  private exitBattle(choice = eBattleDefeatGotoType.invalid, retry?: () => void, reopen?: () => void): void {
    director.targetOff(this);
    if (choice === eBattleDefeatGotoType.retry && retry) {
      retry();
      return;
    }
    const isPlain = choice === eBattleDefeatGotoType.invalid;
    sGViewModel.getModule(MainScreen).enterMain(tabs[choice], isPlain ? reopen : undefined);
  }

  // --- commands ---------------------------------------------------------------------------------------------

  /** 0 when the soldier comes. A refusal is told to the player unless it shall be silent. */
  buySoldier(soldierID: number, silent = false): eBuySoldierCode {
    const code = this.battle.buySoldier(soldierID);
    const refusal = refusals[code];
    if (refusal && !silent) this.tip(refusal);
    return code;
  }

  /** 0 when the skill is cast. */
  useLocalSkill(skill: LocalSkill): number {
    const code = this.battle.useLocalSkill(skill);
    if (!code) this.battleManager?.skills.useSkill(skill.entry.id);
    return code;
  }

  /** The battle waits for the player's choice. */
  openBattleBuff(): void {
    this.battle.pause();
    sGUI.openDialogUI(GameDefine.prefabBattleBuff, (node) => {
      if (!node) this.battle.resume();
    });
  }

  selectBattleStartBuff(index: number): void {
    if (this.battle.battleStartBuffSelected) return;
    this.battle.selectBattleStartBuff(index);
    this.battle.resume();
  }

  selectAllBattleStartBuff(done: () => void): void {
    if (this.battle.battleStartBuffSelected) return;
    this.battle.selectAllBattleStartBuff();
    this.battle.resume();
    done();
  }

  private tip(key: string): void {
    sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key));
  }
}
