import { eAttributeObjectType } from '../army/attribute_object_type';
import { LocalAttribute } from '../army/local_attribute';
import type { LocalSkill } from '../army/local_skill';
import { enumFubenType, LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { reopenSweep, sweepStage } from '../campaign/stage/sweep_stage';
import { sConstConfig } from '../data/const_config';
import { GameDefine } from '../data/game_define';
import { sXbjqConstConfig } from '../data/xbjq_const_config';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { sClientConfig } from '../platform/client_config';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { BattleEntrance } from './battle_entrance';
import { eBattleDefeatGotoType } from './battle_result_ui';
import { enumBattleType } from './battle_type';
import { BattleVisit } from './battle_visit';
import type { BattleManager } from './field/battle_manager';
import { eBuySoldierCode, LocalBattle } from './local_battle';
import type { PVPPlayerData } from './pvp_player_data';

const { stage, fuben, pata, pvp, nian, xbjq } = enumBattleType;

/** Messages for refused purchases. There is none for the cooldown, because the soldier's icon shows it. */
const refusals: Partial<Record<eBuySoldierCode, string>> = {
  [eBuySoldierCode.notEnoughGold]: 'tip.notEnoughGold',
  [eBuySoldierCode.notActive]: 'tip.soldierIsNotActive',
};

/** Enters and leaves battles, and carries out the player's commands in them. */
export class VMBattle extends GModule {
  /** The field of the running battle. */
  battleManager: BattleManager | null = null;
  private readonly entrance = new BattleEntrance(() => this.battleManager);
  private readonly visit = new BattleVisit(this.entrance);

  private get battle(): LocalBattle {
    return sGGame.localModel.getModule(LocalBattle);
  }

  private get dungeons(): LocalFuben {
    return sGGame.localModel.getModule(LocalFuben);
  }

  /** True during a battle and while one is loading. */
  get isBusy(): boolean {
    return this.entrance.isWaiting || this.battle.inBattle;
  }

  override update(): void {
    reopenSweep();
  }

  /** Cancels a battle that is still loading when another save is loaded. */
  override stop(): void {
    this.entrance.stopWaiting();
  }

  // --- entering and leaving ---------------------------------------------------------------------------------

  /** All `enterBattle…` methods except that of the hero's tower return whether the battle was entered. */
  enterBattleStage(): boolean {
    return this.enter(stage);
  }

  exitBattleStage(choice?: eBattleDefeatGotoType): void {
    this.exit(stage, choice);
  }

  enterBattleFuben(track: enumFubenType): boolean {
    return this.enter(fuben, track);
  }

  exitBattleFuben(choice?: eBattleDefeatGotoType): void {
    this.exit(fuben, choice);
  }

  enterBattlePata(): boolean {
    return this.enter(pata);
  }

  exitBattlePata(choice?: eBattleDefeatGotoType): void {
    this.exit(pata, choice);
  }

  enterBattlePVP(opponent: PVPPlayerData): boolean {
    return this.enter(pvp, opponent);
  }

  exitBattlePVP(choice?: eBattleDefeatGotoType): void {
    this.exit(pvp, choice);
  }

  enterBattleNian(): boolean {
    return this.enter(nian);
  }

  exitBattleNian(choice?: eBattleDefeatGotoType): void {
    this.exit(nian, choice);
  }

  private enter(type: enumBattleType, against?: unknown): boolean {
    const mode = this.battle.getMode(type);
    const isReady = mode.ready(against);
    if (isReady) this.entrance.enter(mode.layout, mode.getEnemyAge());
    else mode.onRefused();
    return isReady;
  }

  private exit(type: enumBattleType, choice?: eBattleDefeatGotoType): void {
    const mode = this.battle.getMode(type);
    if (choice !== eBattleDefeatGotoType.retry) this.entrance.leave(choice, () => mode.openMainUI());
    else if (mode.ready()) this.entrance.enter(mode.layout, mode.getEnemyAge());
    else {
      // A message would disappear with the battle's scene, so it is shown in the main view.
      this.entrance.leave(undefined, () => {
        mode.openMainUI();
        mode.onRefused();
      });
    }
  }

  /** Leaves the running battle of any mode. `choice` comes from the defeat dialog. */
  exitBattle(isVictory: boolean, choice?: eBattleDefeatGotoType, dialog?: Node): void {
    if (!this.visit.isOpen) this.exit(this.battle.localBattleImpl.type, choice);
    else {
      if (dialog) sGNode.destoryNode(dialog);
      this.exitBattleXbjq(isVictory);
    }
  }

  // --- sweeping ---------------------------------------------------------------------------------------------

  openSweepUI(): void {
    if (this.isStageOpen(sConstConfig.config.unlockSweep)) sGUI.openDialogUI(GameDefine.prefabBattleSweep);
    else this.tip('tip.sweepSystemIsNotUnlock');
  }

  sweep(done: (code: number) => void, times?: number): void {
    sweepStage(done, times);
  }

  // --- the hero's tower, whose battles open in a dialog -----------------------------------------------------

  enterXbjqMain(): void {
    this.entrance.openScene(GameDefine.prefabXbjqMain, this.battle.getMode(xbjq).getPlayerAge());
  }

  exitXbjqMain(): void {
    this.visit.forget();
    this.entrance.leave();
  }

  /** Does nothing while a battle of the tower is open. */
  enterBattleXbjq(done: (isVictory: boolean) => void): void {
    const mode = this.battle.getMode(xbjq);
    if (!this.visit.isOpen && mode.ready()) this.visit.open(mode.layout, done);
  }

  exitBattleXbjq(isVictory: boolean): void {
    this.visit.close(isVictory);
  }

  // --- unlocked features ------------------------------------------------------------------------------------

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
    const { systemEnabled, unlockStage } = sXbjqConstConfig.config;
    return systemEnabled && this.isStageOpen(unlockStage);
  }

  /** Whether a track has a next level that can be fought. After its last level a track has none. */
  hasFubenAnythingToDo(): boolean {
    const { dungeons } = this;
    const { fuben1, fuben2 } = enumFubenType;
    return [fuben1, fuben2].some((track) => !dungeons.isFinished(track) && !dungeons.checkStartBattle(track));
  }

  openPataMainUI(): void {
    this.battle.getMode(pata).openMainUI();
  }

  openFubenMainUI(): void {
    this.battle.getMode(fuben).openMainUI();
  }

  openPVPMainUI(): void {
    this.battle.getMode(pvp).openMainUI();
  }

  private isStageOpen(stageID: number): boolean {
    return sGGame.localModel.getModule(LocalStage).isSystemIsOpened(stageID);
  }

  // --- commands ---------------------------------------------------------------------------------------------

  /** Returns 0 when the soldier was bought. Otherwise shows a message for some reasons, unless `silent` is true. */
  buySoldier(soldierID: number, silent = false): eBuySoldierCode {
    const code = this.battle.buySoldier(soldierID);
    const refusal = refusals[code];
    if (refusal && !silent && !this.battle.battleFinish) this.tip(refusal);
    return code;
  }

  /** Returns 0 when the skill was used. */
  useLocalSkill(skill: LocalSkill): number {
    const code = this.battle.useLocalSkill(skill);
    if (!code) this.battleManager?.skills.useSkill(skill.entry.id);
    return code;
  }

  /** Pauses the battle until the player has chosen a bonus. */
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
    logBonuses();
  }

  selectAllBattleStartBuff(done: () => void): void {
    if (this.battle.battleStartBuffSelected) return;
    this.battle.selectAllBattleStartBuff();
    this.battle.resume();
    logBonuses();
    done();
  }

  private tip(key: string): void {
    sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key));
  }
}

function logBonuses(): void {
  if (!sClientConfig.config.devMode) return;
  const attributes = sGGame.localModel.getModule(LocalAttribute);
  for (const id of ['battleGoldAddPercent', 'battleAttackAddPercent', 'battleCardIntervalSubPercent']) {
    sGLog.info(`${id} `, attributes.getValue(eAttributeObjectType.player, 0, id));
  }
}
