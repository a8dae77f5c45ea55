import { LocalPVP, type PVPPlayerData } from '../arena/local_pvp';
import type { LocalSkill } from '../army/local_skill';
import { enumFubenType, LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sAudioConfig } from '../data/audio_config';
import { sConstConfig } from '../data/const_config';
import { GameDefine } from '../data/game_define';
import { sXbjqConstConfig } from '../data/pata_spawner_config';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { LocalNian } from '../events/local_nian';
import { sGAppEvent } from '../framework/g_app_event';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { GModule } from '../framework/g_module';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { sChannelConfigManager } from '../platform/channel_config_manager';
import { enumChannelType } from '../platform/common_channel_config';
import { GameApp } from '../platform/owners';
import { VMEncourage } from '../platform/vm_encourage';
import { LocalPata } from '../towers/local_pata';
import { LocalXbjq } from '../towers/local_xbjq';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { eMainTabType, MainScreen } from '../ui/main_screen';
import { VMUI } from '../ui/vm_ui';
import { fetchBattlePictures } from './battle_pictures';
import { eBattleDefeatGotoType } from './battle_result_ui';
import type { BattleManager } from './field/battle_manager';
import { eBuySoldierCode, LocalBattle } from './local_battle';
import { NianScreen } from './owners';

const actionPointOffer = 'prefabs/ui/tl_add_tips_bottom';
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
  private exitXbjqBattleCallback?: (isVictory: boolean) => void;
  private xbjqBattleNode: Node | null = null;

  private get battle(): LocalBattle {
    return sGGame.localModel.getModule(LocalBattle);
  }

  private get dungeons(): LocalFuben {
    return sGGame.localModel.getModule(LocalFuben);
  }

  // --- in and out -------------------------------------------------------------------------------------------

  /** Like all the others, answers whether the battle is entered. */
  enterBattleStage(): boolean {
    if (this.isTired()) {
      this.offerActionPoints();
      return false;
    }
    return this.enterBattle(GameDefine.prefabBattleStage);
  }

  exitBattleStage(choice?: eBattleDefeatGotoType): void {
    // The offer would go with the battle's scene, so it comes after it.
    if (choice === eBattleDefeatGotoType.retry && this.isTired()) {
      this.exitBattle(undefined, undefined, () => this.offerActionPoints());
    } else this.exitBattle(choice, () => this.enterBattleStage());
  }

  private isTired(): boolean {
    return sGGame.localModel.getModule(LocalStage).checkStartStage() !== 0;
  }

  private offerActionPoints(): void {
    this.tip('tip.actionIsNotEnough');
    sGUI.openDialogUI(actionPointOffer);
  }

  enterBattleFuben(track: enumFubenType): boolean {
    if (this.dungeons.startBattle(track)) return false;
    return this.enterBattle(GameDefine.prefabBattleFuben);
  }

  exitBattleFuben(choice?: eBattleDefeatGotoType): void {
    const retry = () => this.enterBattleFuben(this.dungeons.currentBattleFubenType);
    this.exitBattle(choice, retry, () => this.openFubenMainUI());
  }

  enterBattlePata(): boolean {
    const tower = sGGame.localModel.getModule(LocalPata);
    if (tower.checkReadyBattle() || tower.readyBattle()) return false;
    return this.enterBattle(GameDefine.prefabBattlePata);
  }

  exitBattlePata(choice?: eBattleDefeatGotoType): void {
    this.exitBattle(
      choice,
      () => this.enterBattlePata(),
      () => this.openPataMainUI(),
    );
  }

  enterBattlePVP({ name, head, id, level, skin, attr }: PVPPlayerData): boolean {
    const arena = sGGame.localModel.getModule(LocalPVP);
    if (arena.checkReadyBattle() || arena.readyBattle(name, head, id, level, skin, attr)) return false;
    return this.enterBattle(GameDefine.prefabBattlePVP);
  }

  exitBattlePVP(choice?: eBattleDefeatGotoType): void {
    this.exitBattle(choice, undefined, () => this.openPVPMainUI());
  }

  enterBattleNian(): boolean {
    const event = sGGame.localModel.getModule(LocalNian);
    if (event.checkReadyBattle() || event.readyBattle()) return false;
    return this.enterBattle(GameDefine.prefabBattleNian);
  }

  exitBattleNian(choice?: eBattleDefeatGotoType): void {
    this.exitBattle(
      choice,
      () => this.enterBattleNian(),
      () => sGViewModel.getModule(NianScreen).openMainUI(),
    );
  }

  // --- sweeping ---------------------------------------------------------------------------------------------

  openSweepUI(): void {
    if (this.isStageOpen(sConstConfig.config.unlockSweep)) sGUI.openDialogUI(GameDefine.prefabBattleSweep);
    else this.tip('tip.sweepSystemIsNotUnlock');
  }

  /** Fights the last passed stage so many times at once. The callback hears 0, or why not. */
  sweep(done: (code: number) => void, times = 1): void {
    const stages = sGGame.localModel.getModule(LocalStage);
    const remaining = stages.getSweepRemainEffectiveTime();
    if (remaining) {
      sGLog.info('sweepRemainEffectiveTime:', sGTime.toTimeSpanString(remaining / 1000));
      this.sweepNow(done, times);
      return;
    }
    // A video would be watched for nothing.
    if (!stages.sweepEnabled) {
      this.tip('tip.sweepSystemIsNotUnlock');
      done(1);
      return;
    }
    sGViewModel
      .getModule(VMEncourage)
      .openEncourageMessageBox(i18n.t('sweep.encourageMessage'), 'effectSweep', (accepted) => {
        if (!accepted) {
          done(1);
          return;
        }
        stages.effectSweep();
        this.sweepNow(done, times);
      });
  }

  private sweepNow(done: (code: number) => void, times: number): void {
    const code = sGGame.localModel.getModule(LocalStage).sweep(times);
    done(code);
    if (!code) sGUI.openDialogUI(GameDefine.prefabBattleSweepResult);
    if (code !== 2) return;
    this.tip('tip.sweepActionPointNotEnough');
    sGUI.openDialogUI(actionPointOffer);
  }

  // --- the hero's tower, whose battles open above its screen -----------------------------------------------

  enterXbjqMain(): void {
    this.loadScene(GameDefine.prefabXbjqMain);
  }

  exitXbjqMain(): void {
    this.exitBattle();
  }

  /** The callback hears whether the hero has won. */
  enterBattleXbjq(done: (isVictory: boolean) => void): void {
    const tower = sGGame.localModel.getModule(LocalXbjq);
    if (tower.checkReadyBattle() || tower.readyBattle()) return;
    this.exitXbjqBattleCallback = done;
    this.waitForBattle();
    sGUI.openDialogUI(GameDefine.prefabBattleXbjq, (node) => {
      this.xbjqBattleNode = node;
      this.loadCompleted = true;
      if (!node) this.exitBattleXbjq(false);
    });
  }

  exitBattleXbjq(isVictory: boolean): void {
    director.targetOff(this);
    if (this.xbjqBattleNode) sGNode.destoryNode(this.xbjqBattleNode);
    this.xbjqBattleNode = null;
    // By then the old battle is gone: the tower may begin the next one at once.
    director.once(sGAppEvent.beforeUpdate, () => this.exitXbjqBattleCallback?.(isVictory));
  }

  // --- what is open -----------------------------------------------------------------------------------------

  isPataOpened(): boolean {
    return this.isStageOpen(sConstConfig.config.pataUnlockStage);
  }

  isPVPOpened(): boolean {
    return this.isStageOpen(sConstConfig.config.pataUnlockStage);
  }

  isFubneOpened(track: enumFubenType): boolean {
    return this.dungeons.isSystemIsOpened(track);
  }

  isXbjqOpened(): boolean {
    const { systemEnabled } = sXbjqConstConfig.config;
    return systemEnabled && sGGame.localModel.getModule(LocalXbjq).isSystemIsOpened();
  }

  hasFubenAnythingToDo(): boolean {
    const { fuben1, fuben2 } = enumFubenType;
    return [fuben1, fuben2].some((track) => this.dungeons.checkStartBattle(track) === 0);
  }

  openPataMainUI(): void {
    sGUI.openDialogUI('prefabs/ui/dungeon_bottom_pop');
  }

  openFubenMainUI(): void {
    sGUI.openDialogUI('prefabs/ui/fb_bottom');
  }

  /** The arena is a page of the main view. */
  openPVPMainUI(): void {}

  private isStageOpen(stageID: number): boolean {
    return sGGame.localModel.getModule(LocalStage).isSystemIsOpened(stageID);
  }

  // --- from one scene to the other --------------------------------------------------------------------------

  /** Opens the battle in a scene of its own, and starts it when everything is there. */
  private enterBattle(layout: string): boolean {
    this.waitForBattle();
    this.loadScene(layout, () => fetchBattlePictures(this.battle));
    return true;
  }

  private loadScene(layout: string, opened?: () => void): void {
    const app = sGViewModel.getModule(GameApp);
    const open = () => {
      sGAudio.playMusic(sAudioConfig.config.battleBGM);
      sGUI.openStackUI(layout, (node) => {
        if (!node) this.exitBattle();
      });
      opened?.();
      if (sChannelConfigManager.channelType === enumChannelType.test) {
        sGUI.openNoticeUI(GameDefine.prefabResDebug);
      }
    };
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
  private exitBattle(
    choice = eBattleDefeatGotoType.invalid,
    retry?: () => boolean,
    reopen?: () => void,
  ): void {
    director.targetOff(this);
    if (choice === eBattleDefeatGotoType.retry && retry?.()) return;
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
