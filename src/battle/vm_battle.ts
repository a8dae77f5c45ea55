import { LocalPVP, type PVPPlayerData } from '../arena/local_pvp';
import type { LocalSkill } from '../army/local_skill';
import { enumFubenType, LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sConstConfig } from '../data/const_config';
import { GameDefine } from '../data/game_define';
import { sXbjqConstConfig } from '../data/pata_spawner_config';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { LocalNian } from '../events/local_nian';
import { sGAppEvent } from '../framework/g_app_event';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { LocalPata } from '../towers/local_pata';
import { LocalXbjq } from '../towers/local_xbjq';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { BattleEntrance } from './battle_entrance';
import { eBattleDefeatGotoType } from './battle_result_ui';
import type { BattleManager } from './field/battle_manager';
import { eBuySoldierCode, LocalBattle } from './local_battle';
import { NianScreen } from './owners';
import { sweepStage } from './start/sweep_stage';

const actionPointOffer = 'prefabs/ui/tl_add_tips_bottom';
/** What a refused purchase says; a soldier who is being trained says it himself. */
const refusals: Partial<Record<eBuySoldierCode, string>> = {
  [eBuySoldierCode.notEnoughGold]: 'tip.notEnoughGold',
  [eBuySoldierCode.notActive]: 'tip.soldierIsNotActive',
};

/** The way into every battle and out again, and the player's commands in it. */
export class VMBattle extends GModule {
  /** The field of the running battle. */
  battleManager: BattleManager | null = null;
  private readonly entrance = new BattleEntrance(() => this.battleManager);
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
      this.entrance.leave(undefined, undefined, () => this.offerActionPoints());
    } else this.entrance.leave(choice, () => this.enterBattleStage());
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
    this.entrance.leave(choice, retry, () => this.openFubenMainUI());
  }

  enterBattlePata(): boolean {
    const tower = sGGame.localModel.getModule(LocalPata);
    if (tower.checkReadyBattle() || tower.readyBattle()) return false;
    return this.enterBattle(GameDefine.prefabBattlePata);
  }

  exitBattlePata(choice?: eBattleDefeatGotoType): void {
    this.entrance.leave(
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
    this.entrance.leave(choice, undefined, () => this.openPVPMainUI());
  }

  enterBattleNian(): boolean {
    const event = sGGame.localModel.getModule(LocalNian);
    if (event.checkReadyBattle() || event.readyBattle()) return false;
    return this.enterBattle(GameDefine.prefabBattleNian);
  }

  exitBattleNian(choice?: eBattleDefeatGotoType): void {
    this.entrance.leave(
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

  sweep(done: (code: number) => void, times?: number): void {
    sweepStage(done, times);
  }

  // --- the hero's tower, whose battles open above its screen -----------------------------------------------

  enterXbjqMain(): void {
    this.entrance.openScene(GameDefine.prefabXbjqMain);
  }

  exitXbjqMain(): void {
    this.entrance.leave();
  }

  /** The callback hears whether the hero has won. */
  enterBattleXbjq(done: (isVictory: boolean) => void): void {
    const tower = sGGame.localModel.getModule(LocalXbjq);
    if (tower.checkReadyBattle() || tower.readyBattle()) return;
    this.exitXbjqBattleCallback = done;
    this.entrance.waitForBattle();
    sGUI.openDialogUI(GameDefine.prefabBattleXbjq, (node) => {
      this.xbjqBattleNode = node;
      this.entrance.loadCompleted = true;
      if (!node) this.exitBattleXbjq(false);
    });
  }

  exitBattleXbjq(isVictory: boolean): void {
    this.entrance.stopWaiting();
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

  private enterBattle(layout: string): true {
    this.entrance.enter(layout);
    return true;
  }

  private isStageOpen(stageID: number): boolean {
    return sGGame.localModel.getModule(LocalStage).isSystemIsOpened(stageID);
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
