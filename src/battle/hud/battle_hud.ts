/*
 * Keeps the display above a battle in step with the battle itself. Each frame, `update` reads the
 * first soldier of each side from the battle manager and turns their positions into bar lengths,
 * the place of the fight marker and the soldiers' icons; the clock is redrawn in the same pass.
 * Speed goes the other way: the buttons write `battleTimeScale` to `LocalBattle`, and
 * `refreshSpeed` reads it back to decide which button to show. Subclasses supply the title and can
 * replace the clock, the check interval and the periodic check.
 */
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import type { ProgressBar } from '../../engine/components/progress_bar';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGLog } from '../../framework/g_log';
import { sGTime } from '../../framework/g_time';
import { sGViewModel } from '../../framework/g_view_model';
import { VMBuilding } from '../../home/vm_building';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';
import { VMUI } from '../../ui/vm_ui';
import { sBattleManagerEvent } from '../battle_manager_event';
import { enumTeam } from '../battle_type';
import type { BattleManager } from '../field/battle_manager';
import { LocalBattle } from '../local_battle';
import { sLocalBattleEvent } from '../local_battle_event';
import type { Soldier } from '../soldier/soldier';
import { enumSoldierAttackState } from '../soldier/soldier_state';
import { VMBattle } from '../vm_battle';
import { BattleSoldierProgressTipUI } from './battle_soldier_progress_tip_ui';

/**
 * `refreshSpeed` compares the battle's scale with exactly this number. At a scale that is neither
 * 1 nor this, such as 1.2, both buttons would be visible.
 */
const doubleSpeed = 1.6;
/** Height of short messages, above the flyers. */
const tipHeight = 290;

/**
 * The information at the top of a battle: its name, the clock, the progress of both sides, and the buttons for the speed.
 * A layout can omit the optional parts.
 */
export abstract class BattleHud extends Component {
  /** The two progress bars grow from opposite ends of one line. */
  playerProgressBar?: ProgressBar;
  enemyProgressBar?: ProgressBar;
  /** Marks the place on the line where the sides fight. */
  battleNode?: Node;
  battleTimeLabel?: Label;
  speedx1Button?: Button;
  speedx2Button?: Button;
  /** Parent of everything that is hidden when the battle ends. */
  battleUIRoot!: Node;
  /** Parent of the soldiers' icons above the line. */
  soldierProgressTipRoot?: Node;
  /**
   * Icons are drawn only if both this and `soldierProgressTipRoot` are set. Leaving out either one
   * skips that work in every frame.
   */
  soldierProgressTipPrefab?: () => Node;
  /** Seconds between two checks whether double speed is still available. */
  protected readonly watchInterval: number = 1;
  /**
   * A subclass sets this to false to leave out the display of the chosen bonuses.
   */
  protected readonly hasBuffStatus: boolean = true;
  protected localBattle!: LocalBattle;
  /**
   * Icons by `unitID`. One map serves both teams, so an ID must not occur on both sides at once.
   */
  private readonly battleSoldierProgressTipUIDic = new Map<number, BattleSoldierProgressTipUI>();

  /**
   * Called each time the component is enabled, so the labels it writes to must be assigned before
   * that.
   */
  protected abstract showTitle(): void;

  /**
   * Looked up at each use instead of being stored, because it can be null and the display must
   * cope with that.
   */
  protected get battleManager(): BattleManager | null {
    return sGViewModel.getModule(VMBattle).battleManager;
  }

  override onLoad(): void {
    this.localBattle = sGGame.localModel.getModule(LocalBattle);
    this.speedx1Button?.node.on('click', () => this.setSpeed(1), this);
    this.speedx2Button?.node.on('click', this.askForDoubleSpeed, this);
    this.schedule(() => this.watch(), this.watchInterval);
  }

  override onEnable(): void {
    this.scheduleSoon(this._refresh);
    this.showTitle();
    const { activeDoubleSpeed, battleTimeScaleChanged, finished } = sLocalBattleEvent;
    sGGame.on(activeDoubleSpeed, this.refreshSpeed, this);
    sGGame.on(battleTimeScaleChanged, this.refreshSpeed, this);
    sGGame.on(finished, this.onBattleFinished, this);
    sGGame.on(sBattleManagerEvent.destroySoldier, this.removeTip, this);
    this.refreshSpeed();
    sGViewModel.getModule(VMUI).tipHeight = tipHeight;
    if (this.hasBuffStatus) this.scheduleSoon(this.addBuffStatus);
  }

  override onDisable(): void {
    sGViewModel.getModule(VMUI).tipHeight = 0;
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  override update(): void {
    this._refresh();
  }

  /**
   * Hides the whole display and gives up the raised message height at once, without waiting for
   * `onDisable`.
   */
  onBattleFinished(): void {
    this.battleUIRoot.active = false;
    const messages = sGViewModel.getModule(VMUI);
    messages.tipHeight = 0;
    messages.closeTip();
  }

  private addBuffStatus(): void {
    const place = (status: Node | null) => {
      // The battle may already be over when the node arrives, so its visibility is decided here
      // and not when it is requested.
      if (status) status.active = !this.localBattle.battleFinish;
    };
    sGNode.createNode('prefabs/ui/battle_buff_status', this.battleUIRoot, place, this);
  }

  // --- progress ---------------------------------------------------------------------------------------------

  _refresh(): void {
    const { battleManager: field, playerProgressBar, enemyProgressBar, battleNode } = this;
    const { player, enemy } = enumTeam;
    const own = field?.getFirstSoldier(player) ?? null;
    const foe = field?.getFirstSoldier(enemy) ?? null;
    const ownWay = this.getWay(own);
    if (playerProgressBar) playerProgressBar.progress = ownWay;
    if (enemyProgressBar) enemyProgressBar.progress = this.getWay(foe);
    // Without a battle both bars have just been set to 0, because `getWay` returns 0 for a missing
    // soldier. The marker, clock and icons stay as they were.
    if (!field) return;
    if (battleNode) {
      const length = this.getBarLength();
      // The marker's origin is the middle of the line. With a bar length of 600 and `ownWay` 0.25
      // it stands at (0.25 - 0.5) * 600 = -150.
      battleNode.x = (ownWay - 0.5) * length;
      battleNode.active = [own, foe].some(
        (soldier) => !!soldier && soldier.attackState !== enumSoldierAttackState.idle,
      );
    }
    if (this.battleTimeLabel) this.battleTimeLabel.text = sGTime.toTimeSpanString(this.getClock(field));
    this.refreshSoldierProgress();
  }

  /** Battle seconds on the clock. Counts down if the mode has `seconds`, and up otherwise. */
  private getClock({ passTime, mode }: BattleManager): number {
    // With `seconds` 90, the clock shows 60 after 30 seconds and stays at 0 once 90 have passed.
    return mode.seconds < Infinity ? Math.max(0, mode.seconds - passTime) : passTime;
  }

  private getBarLength(): number {
    return this.playerProgressBar?.totalLength ?? 0;
  }

  /** The part of the lane that a soldier has passed, 0 to 1. */
  private getWay(soldier: Soldier | null): number {
    const field = this.battleManager;
    if (!soldier || !field) return 0;
    const { spawnPositionOfPlayer, spawnPositionOfEnemy, totalLength } = field;
    // Each side is measured from its own spawn point, so both bars start at 0. `Math.abs` is
    // needed because the sides walk in opposite directions: with a length of 1000, an enemy that
    // has gone from x 500 to 250 gets 0.25.
    const from = soldier.unit.teamID === enumTeam.player ? spawnPositionOfPlayer : spawnPositionOfEnemy;
    return Math.abs(soldier.node.x - from.x) / totalLength;
  }

  refreshSoldierProgress(): void {
    const field = this.battleManager;
    if (!field || !this.soldierProgressTipRoot || !this.soldierProgressTipPrefab) return;
    for (const soldier of field.playerSoldierDic.values()) this.refreshSoldierProgressTip(soldier);
    for (const soldier of field.enemySoldierDic.values()) this.refreshSoldierProgressTip(soldier);
  }

  /**
   * Needs the root and the prefab, which `refreshSoldierProgress` checks first. The icon is
   * created the first time a soldier is seen and reused afterwards.
   */
  refreshSoldierProgressTip(soldier: Soldier): void {
    const { unitID, teamID } = soldier.unit;
    const root = this.soldierProgressTipRoot!;
    const tip = this.battleSoldierProgressTipUIDic.get(unitID) ?? this.addTip(soldier);
    const way = this.getWay(soldier) * this.getBarLength();
    // Enemies are placed from the right end. On a root and bar 600 wide, 0.25 of the way puts a
    // player's icon at 150 and an enemy's at 450.
    tip.node.x = teamID === enumTeam.player ? way : root.width - way;
  }

  private addTip(soldier: Soldier): BattleSoldierProgressTipUI {
    const node = this.soldierProgressTipPrefab!();
    const tip = node.getComponent(BattleSoldierProgressTipUI)!;
    tip.init(soldier);
    this.battleSoldierProgressTipUIDic.set(soldier.unit.unitID, tip);
    this.soldierProgressTipRoot!.addChild(node);
    return tip;
  }

  /**
   * Runs on `destroySoldier`. Does nothing for a soldier that never got an icon, as when the
   * layout has no icons.
   */
  private removeTip({ unit }: Soldier): void {
    this.battleSoldierProgressTipUIDic.get(unit.unitID)?.node.destroy();
    this.battleSoldierProgressTipUIDic.delete(unit.unitID);
  }

  // --- speed ------------------------------------------------------------------------------------------------

  /** A `scale` above 1 has no effect if double speed isn't available. */
  setSpeed(scale: number): void {
    this.localBattle.battleTimeScale = scale;
    // Reads the scale back from the battle, so the buttons show the speed that really applies even
    // if the request had no effect.
    this.refreshSpeed();
  }

  refreshSpeed(): void {
    const { battleTimeScale } = this.localBattle;
    const isShown = this.localBattle.showDoubleSpeedEnabled();
    // Each button is hidden while its own speed is in use: at 1 only the faster one can be seen,
    // at 1.6 only the normal one.
    if (this.speedx1Button) this.speedx1Button.node.active = isShown && battleTimeScale !== 1;
    if (this.speedx2Button) this.speedx2Button.node.active = isShown && battleTimeScale !== doubleSpeed;
  }

  /**
   * Puts the battle back to normal speed once the time for double speed has run out. Overrides
   * should call it too, or the faster speed is not ended here.
   */
  protected watch(): void {
    const { battleTimeScale } = this.localBattle;
    if (battleTimeScale > 1 && this.localBattle.getDoubleSpeedRemainEffectiveTime() <= 0) this.setSpeed(1);
  }

  /** Sets double speed. If its time has run out, pauses the battle and offers more time. */
  protected askForDoubleSpeed(): void {
    const { localBattle } = this;
    if (!localBattle.doubleSpeedEnabled) {
      sGViewModel.getModule(VMUI).addMessageTip(i18n.t('tip.doubleSpeedDisabled'));
      return;
    }
    const remaining = localBattle.getDoubleSpeedRemainEffectiveTime();
    if (remaining > 0) {
      // The remaining time is in milliseconds, while `toTimeSpanString` is given seconds here, as
      // for the clock.
      sGLog.info('doubleSpeedRemainEffectiveTime:', sGTime.toTimeSpanString(remaining / 1000));
      this.setSpeed(doubleSpeed);
      return;
    }
    localBattle.pause();
    sGViewModel.getModule(VMBuilding).openDoubleCollectUI((granted) => {
      // Resumes whether or not time was granted, to match the pause above. Otherwise a refusal
      // would leave the battle standing still.
      localBattle.resume();
      if (!granted) return;
      // Must come before `setSpeed`, because a scale above 1 is only accepted while double speed
      // is available.
      localBattle.effectDoubleSpeed();
      this.setSpeed(doubleSpeed);
    });
  }
}
