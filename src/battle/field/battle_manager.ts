/*
 * Runs one battle on the lane. Loading sets up both bases and requests the pictures. Enabling
 * registers the field with the view model and subscribes to the battle clock, which drives the
 * fight through `battleUpdate`. In an undecided update, both sides attack, then move, then use
 * their skills, and `checkEnd` looks at the outcome. A decision sets flags, and later updates
 * count down a short delay before the mode's hook gets the result. Helper objects do the
 * recruiting, searching and drawing, while this class keeps the maps of units in step and removes
 * the dead.
 */
import { eAttributeObjectType } from '../../army/attribute_object_type';
import { LocalAttribute } from '../../army/local_attribute';
import { Component } from '../../engine/component';
import type { Animation } from '../../engine/components/animation';
import { host } from '../../engine/host';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { sGNode } from '../../ui/g_node';
import type { BuildingBase } from '../base/building_base';
import type { BattleField } from '../battle_field';
import { sBattleManagerEvent } from '../battle_manager_event';
import { fetchBattlePictures } from '../battle_pictures';
import { enumBattleType, enumTeam, enumUnitType } from '../battle_type';
import { LocalBattle } from '../local_battle';
import { sLocalBattleEvent } from '../local_battle_event';
import type { LocalBattleMode } from '../local_battle_mode';
import type { MapManager } from '../map/map_manager';
import { FieldSkills } from '../skill/field_skills';
import type { Soldier } from '../soldier/soldier';
import type { Fighter } from '../unit/fighter';
import type { Unit } from '../unit/unit';
import { sUnitHealthEvent } from '../unit/unit_event';
import { VMBattle } from '../vm_battle';
import { awaitPictures } from './await_pictures';
import { FieldEffects } from './field_effects';
import { checkEnd } from './field_end';
import { FieldNumbers } from './field_numbers';
import { FieldRecruits } from './field_recruits';
import { FieldSoldiers } from './field_soldiers';
import { FieldView } from './field_view';
import { BattleManagerModeBase } from './mode_hook';

const { player, enemy } = enumTeam;

/** Battle seconds between the decision and the end of the battle. */
const resultDelay = 1;
/** The enemy's spawn point moves back by this distance before the last waves. */
const laneExtension = 300;

/** The battle field: updates all soldiers and bases on the lane, and ends the battle. */
export class BattleManager extends Component implements BattleField {
  /** Parent of all soldiers, bullets and bases. */
  unitRoot!: Node;
  playerBuildingBase!: BuildingBase;
  enemyBuildingBase!: BuildingBase;
  spawnPositionNodeOfPlayer!: Node;
  spawnPositionNodeOfEnemy!: Node;
  mapManager!: MapManager;
  /** The banner before the last waves. */
  warnningAnim: Animation | null = null;
  battleModeType = enumBattleType.stage;
  /** True for a short lane. The camera then doesn't follow the first soldier. */
  isSmall = false;
  /** Parent of the damage numbers. */
  numberRoot: Node | null = null;

  localBattle!: LocalBattle;
  /** 0 before the start, 1 while the enemy base exists, 2 after it was destroyed. */
  battleStep = 0;
  /** The loading screen stays while this is true. See `awaitPictures`. */
  lacksPictures = false;
  /**
   * Bases and soldiers by unit ID. A soldier is also in the map of his side, so adding or removing
   * one must change both maps.
   */
  readonly unitDic = new Map<number, Unit>();
  readonly soldiers = new FieldSoldiers();
  /**
   * The maps inside `soldiers`, not copies. They must be declared after it, because field
   * initializers run from top to bottom.
   */
  readonly playerSoldierDic = this.soldiers.player;
  readonly enemySoldierDic = this.soldiers.enemy;
  spawnPositionOfPlayer: Vec2 = { x: 0, y: 0 };
  spawnPositionOfEnemy: Vec2 = { x: 0, y: 0 };
  totalLength = 0;
  /** Battle seconds since the start. Stops when the battle is decided. */
  passTime = 0;

  readonly skills = new FieldSkills(this);
  private readonly view = new FieldView(this);
  private readonly recruits = new FieldRecruits(this);
  private readonly effects = new FieldEffects(this);
  private readonly numbers = new FieldNumbers(this);
  private battleModeImpl!: BattleManagerModeBase;
  private unitAIID = 0;
  /** True when the battle is decided. */
  hasBattleResult = false;
  /** Only valid when `hasBattleResult` is true. */
  isVictory = false;
  private waitFinishTime = resultDelay;
  private stopWatching?: () => void;

  // --- lifecycle --------------------------------------------------------------------------------------------

  override onLoad(): void {
    const battle = sGGame.localModel.getModule(LocalBattle);
    this.localBattle = battle;
    battle.onEnterBattle(this.battleModeType);
    this.addBase(this.playerBuildingBase, battle.playerBaseLevel, player, battle.getPlayerBaseMaxHP());
    this.addBase(this.enemyBuildingBase, battle.enemyBaseLevel, enemy, battle.getEnemyBaseMaxHP());
    this.spawnPositionOfPlayer = this.spawnPositionNodeOfPlayer.position;
    this.spawnPositionOfEnemy = this.spawnPositionNodeOfEnemy.position;
    this.battleModeImpl = new BattleManagerModeBase(this);
    fetchBattlePictures(battle);
    if (this.mode.isCommanded) void awaitPictures(this);
  }

  override onEnable(): void {
    const { spawnPositionOfPlayer: from, spawnPositionOfEnemy: to } = this;
    this.totalLength = Math.hypot(to.x - from.x, to.y - from.y);
    sGViewModel.getModule(VMBattle).battleManager = this;
    this.recruits.reset();
    sGGame.on(sLocalBattleEvent.battleUpdate, this.battleUpdate, this);
    sGGame.on(sLocalBattleEvent.betweenUpdates, this.prepareUpdate, this);
    sGGame.on(sUnitHealthEvent.damageResult, this.numbers.show, this);
    this.view.begin();
    this.waitFinishTime = resultDelay;
    this.stopWatching = host.onVisible((visible) => {
      if (!visible) this.finishHidden();
    });
    if (this.warnningAnim) this.warnningAnim.node.active = false;
  }

  override onDisable(): void {
    this.recruits.reset();
    const battles = sGViewModel.getModule(VMBattle);
    // The field of the next battle may already exist.
    if (battles.battleManager === this) battles.battleManager = null;
    this.stopWatching?.();
    sGNode.targetOff(this);
    // The battle clock sends its events through `sGGame`, so a disabled field would go on fighting
    // without this.
    sGGame.targetOff(this);
  }

  override onDestroy(): void {
    // Ends what `onEnterBattle` began in `onLoad`. It belongs here and not in `onDisable`, because
    // a field can be enabled again without being loaded again.
    this.localBattle.onExitBattle();
  }

  override lateUpdate(): void {
    // Covers the deaths of the frame's last update. Those between two updates of the same frame
    // are handled by `prepareUpdate`.
    this.removeFallen();
    for (const base of [this.playerBuildingBase, this.enemyBuildingBase]) {
      if (base.checkBomb()) this.view.watchFall(base);
    }
  }

  readyBattle(): void {}

  startBattle(): void {
    this.battleStep = 1;
    this.localBattle.resume();
  }

  /** Wins the battle. Only the developers' button "win" uses it. */
  onExitBattle(): void {
    this.setBattleResult(true);
  }

  // --- updates ----------------------------------------------------------------------------------------------

  private battleUpdate(dt: number): void {
    // While the battle is paused, nothing goes on, not even the countdown to the result.
    if (this.localBattle.pauseBattle()) return;
    // After the decision, this method no longer lets soldiers attack or move. Only the delay runs,
    // and `passTime` keeps its last value.
    if (this.hasBattleResult) {
      this.waitForConsequences(dt);
      return;
    }
    this.view.update(dt);
    this.passTime += dt;
    const { playerSoldierDic, enemySoldierDic } = this;
    for (const soldier of playerSoldierDic.values()) soldier.updateAutoRecover(dt);
    // Both sides attack before anybody moves. If one side moved in between, the other would choose
    // its targets at changed positions.
    this.attack(player, dt);
    this.attack(enemy, dt);
    for (const soldier of playerSoldierDic.values()) soldier.updateMove(null, dt);
    for (const soldier of enemySoldierDic.values()) soldier.updateMove(null, dt);
    for (const soldier of playerSoldierDic.values()) updateSkills(soldier, dt);
    for (const soldier of enemySoldierDic.values()) updateSkills(soldier, dt);
    // Comes last, so that it sees what the attacks and skills of this update have done. If it
    // decides the battle, the next update goes to the countdown.
    checkEnd(this);
  }

  /** No soldier moves during the attacks, so the positions are read once for each side. */
  private attack(team: enumTeam, dt: number): void {
    const hostiles = this.soldiers.see(team);
    const base = this.getHostileBase(team);
    for (const soldier of this.soldiers.of(team).values()) {
      // The base becomes the target only if no hostile soldier is found, so soldiers shield their
      // base.
      soldier.updateAttack(hostiles.getNearest(soldier)?.unit ?? base, dt);
    }
  }

  /**
   * Does between two updates what a frame does after its last one. Otherwise soldiers would wait for their attack
   * animations in a long frame, and dead soldiers would go on fighting.
   */
  private prepareUpdate(dt: number): void {
    for (const soldier of this.playerSoldierDic.values()) soldier.unitSpine.moveAhead(dt);
    for (const soldier of this.enemySoldierDic.values()) soldier.unitSpine.moveAhead(dt);
    this.removeFallen();
  }

  private removeFallen(): void {
    for (const soldier of this.soldiers.getFallen()) this.removeDead(soldier);
  }

  private waitForConsequences(dt: number): void {
    // Keeps the mode's hook from being called twice, as updates may go on after the result. With
    // steps of 0.4 seconds, the time left goes 0.6, 0.2, -0.2, and the hook is called in the third
    // step.
    if (this.waitFinishTime <= 0) return;
    this.waitFinishTime -= dt;
    if (this.waitFinishTime > 0) return;
    if (this.isVictory) this.battleModeImpl.onVictory();
    else this.battleModeImpl.onDefeat();
  }

  /** Ends a decided battle at once when the page is hidden, because the page may be closed without another frame. */
  private finishHidden(): void {
    if (!this.hasBattleResult) return;
    // The time left is at most `resultDelay`, so subtracting the whole delay always reaches the
    // end: 0.6 becomes -0.4. If the result was already handed over, this call does nothing.
    this.waitForConsequences(resultDelay);
    sGGame.localModel.save();
  }

  // --- the end ----------------------------------------------------------------------------------------------

  /** The battle ends one second later. */
  setBattleResult(isVictory: boolean): void {
    // Nothing is torn down here. The next `battleUpdate` sees the flag and counts down, while the
    // mode's hook hears of the decision at once.
    this.hasBattleResult = true;
    this.isVictory = isVictory;
    this.battleModeImpl.onDecision(isVictory);
  }

  /** @internal */
  isAnybodyComing(): boolean {
    return this.localBattle.waitSpawnerSoldierCount > 0 || this.recruits.onTheirWay > 0;
  }

  /** @internal Starts the last waves after the enemy base was destroyed, farther away. Without them, the player wins. */
  enterStep2(): void {
    this.battleStep = 2;
    // Sent before the check for waves, so listeners hear of it even when the battle is won right
    // here.
    sGGame.emit(sBattleManagerEvent.enterStep2);
    if (!this.localBattle.waitSpawnerSoldierCount) {
      this.setBattleResult(true);
      return;
    }
    // The spawn point moves only along x, and the length must grow with it. A lane of 1200 becomes
    // 1500.
    this.spawnPositionOfEnemy.x += laneExtension;
    this.totalLength += laneExtension;
    this.view.lookOn(laneExtension);
    this.battleModeImpl.onEnterStep2();
  }

  // --- adding and removing soldiers -------------------------------------------------------------------------

  private addBase(base: BuildingBase, age: number, team: enumTeam, maxHP: number): void {
    const unitID = this.nextUnitID();
    base.init(unitID, age, team, maxHP, this);
    // A base is registered only in `unitDic`, not among the soldiers. That is why the queries for
    // a nearest enemy have to name it as a fallback.
    this.unitDic.set(unitID, base.unit);
  }

  /** @internal Unique within a battle. */
  nextUnitID(): number {
    // Counts up from 1. The ID of a removed unit isn't used again, so `getUnit` with an old ID
    // finds nothing instead of a newer soldier.
    return ++this.unitAIID;
  }

  /** @internal */
  addUnit(soldier: Soldier): void {
    const { unitID, teamID } = soldier.unit;
    this.unitDic.set(unitID, soldier.unit);
    this.soldiers.of(teamID).set(unitID, soldier);
  }

  addSoldierByLevel(soldierID: number, team: enumTeam, level: number, percent: number): void {
    this.recruits.addByLevel(soldierID, team, level, percent);
  }

  addSoldierByAttr(
    soldierID: number,
    team: enumTeam,
    skinID: number,
    attr: Parameters<Soldier['initByAttr']>[5],
  ): void {
    this.recruits.addByAttr(soldierID, team, skinID, attr);
  }

  addSoldierBySummon(soldierID: number, team: enumTeam, percent = 100): void {
    // A percentage of 0 becomes 10, because `||` treats 0 as missing. An omitted one is already
    // 100 through the default.
    this.recruits.addBySummon(soldierID, team, percent || 10);
  }

  addSoldierByBuy(soldierID: number, team: enumTeam): void {
    this.recruits.addByBuy(soldierID, team);
  }

  private removeDead(soldier: Soldier): void {
    // Only dead enemies bring gold. This and `forget` come before `removeUnit`, which destroys the
    // soldier.
    if (soldier.unit.teamID === enemy) this.payFor(soldier);
    this.view.forget(soldier);
    this.removeUnit(soldier.unit);
  }

  private payFor(soldier: Soldier): void {
    const attributes = sGGame.localModel.getModule(LocalAttribute);
    const percent = attributes.getValue(eAttributeObjectType.player, 0, 'battleGoldAddPercent');
    // 100 percent leaves the amount as it is. For 15 gold and 110 percent, 16.5 is rounded to 17.
    this.localBattle.addGold(Math.round((soldier.soldier.entry.dropGold * percent) / 100));
  }

  removeUnit(unit: Unit): void {
    const soldier = this.soldiers.of(unit.teamID).get(unit.unitID);
    // A base stays registered even after its fall. A second call for the same soldier also ends
    // here, so he isn't destroyed or announced twice.
    if (unit.unitType === enumUnitType.base || !soldier) return;
    this.unitDic.delete(unit.unitID);
    this.soldiers.of(unit.teamID).delete(unit.unitID);
    soldier.destorySelf();
    // Sent last, so a listener that looks at the maps no longer finds this soldier there.
    sGGame.emit(sBattleManagerEvent.destroySoldier, soldier);
  }

  // --- queries ----------------------------------------------------------------------------------------------

  get mode(): LocalBattleMode {
    return this.localBattle.localBattleImpl;
  }

  getUnit(unitID: number): Unit | undefined {
    return this.unitDic.get(unitID);
  }

  getBase(team: enumTeam): Unit {
    return (team === player ? this.playerBuildingBase : this.enemyBuildingBase).unit;
  }

  private getHostileBase(team: enumTeam): Unit {
    return this.getBase(team === player ? enemy : player);
  }

  getNearestHostileUnit(soldier: Fighter, team: enumTeam): Unit {
    // There is always a target, because the hostile base stands in when no soldier is found.
    // Unlike `attack`, this calls `see` again for each search.
    return this.soldiers.see(team).getNearest(soldier)?.unit ?? this.getHostileBase(team);
  }

  getFirstSoldier(team: enumTeam): Soldier | null {
    return this.soldiers.getFirst(team, this.getHostileBase(team).node);
  }

  getFirstSoldierWithCount(team: enumTeam, count: number): Soldier[] {
    return this.soldiers.getFirstWithCount(team, count, this.getHostileBase(team).node);
  }

  getRandomSoldierWithCount(team: enumTeam, count: number): Soldier[] {
    return this.soldiers.getRandomWithCount(team, count);
  }

  getMinHPSoldierWithCount(team: enumTeam, count: number): Soldier[] {
    return this.soldiers.getMinHPWithCount(team, count);
  }

  getAttackableDistanceHostileUnit(soldier: Fighter, range: number): Soldier[] {
    return this.soldiers.getHostileWithin(soldier, range, true);
  }

  getDistanceHostileUnit(soldier: Fighter, range: number): Soldier[] {
    return this.soldiers.getHostileWithin(soldier, range, false);
  }

  getTeamSoldierArray(team: enumTeam): Soldier[] {
    // A new array, so the caller may sort it, or remove soldiers from the field while going
    // through it.
    return [...this.soldiers.of(team).values()];
  }

  // --- bullets and effects ----------------------------------------------------------------------------------

  createBullet(...bullet: Parameters<BattleField['createBullet']>): void {
    this.effects.addBullet(...bullet);
  }

  createParticle(...[path, x, y, angle, scale, params]: Parameters<BattleField['createParticle']>): void {
    this.effects.addParticle(path, x, y, params, { angle, scale });
  }

  createParticleZero(...[path, x, y, angle, scale, params]: Parameters<BattleField['createParticle']>): void {
    // The low z puts the effect behind its siblings with a higher z.
    this.effects.addParticle(path, x, y, params, { angle, scale, z: -100 });
  }

  createParticleScaleX(path: string, x: number, y: number, scaleX: number, params: object): void {
    // Only the width is scaled, and the height stays at 1. A `scaleX` of -1 mirrors the effect
    // without changing its size.
    this.effects.addParticle(path, x, y, params, { scale: [scaleX, 1] });
  }
}

function updateSkills({ unitSkillPackage, unitBuffPackage }: Soldier, dt: number): void {
  // One soldier's skills and then his buffs are advanced before the next soldier has his turn.
  unitSkillPackage.battleUpdate(dt);
  unitBuffPackage.battleUpdate(dt);
}
