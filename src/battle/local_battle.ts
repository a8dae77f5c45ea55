import { eAttributeObjectType } from '../army/attribute_object_type';
import { LocalAttribute } from '../army/local_attribute';
import { type LocalSkill, LocalSkillPackage } from '../army/local_skill';
import { type LocalSoldier, LocalSoldierPackage } from '../army/local_soldier';
import { LocalStage } from '../campaign/local_stage';
import { sLocalStageEvent } from '../campaign/local_stage_event';
import { type AgeRow, sAgeConfig } from '../data/age_config';
import { sConstConfig } from '../data/const_config';
import type { PlayerAttributeId } from '../data/player_attribute_config';
import type { SkillRow } from '../data/skill_config';
import { DoubleSpeedOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { BattleArmy } from './battle_army';
import { BattleSkillCards, type LocalBattleSkillCard } from './battle_skill_cards';
import { BattleSpeed, type LocalBattleRecord } from './battle_speed';
import { type BattleBuff, BattleStartBuffs } from './battle_start_buffs';
import { type enumBattleType, enumTeam } from './battle_type';
import type { DelaySoldier, SoldierAttributes } from './delay_soldier';
import { sLocalBattleEvent } from './local_battle_event';
import type { LocalBattleMode } from './local_battle_mode';

/** Result of buying a soldier. */
export enum eBuySoldierCode {
  allowed = 0,
  notEnoughGold = 1,
  notActive = 3,
  coolingDown = 4,
}

/**
 * Battle seconds. With longer steps, fast soldiers attack less often, because an attack starts only at a step. So players
 * with a slow phone would lose battles.
 */
const longestStep = 1 / 15;

/**
 * The running battle: its gold, cooldowns, waves and clock. Soldiers and bases belong to the battle field, which is
 * updated by this model's event `battleUpdate`. Rules that differ between the modes belong to `LocalBattleMode`.
 */
export class LocalBattle extends DoubleSpeedOwner {
  inBattle = false;
  /** Battle seconds since the start. */
  battlePassTime = 0;
  playerBaseLevel = 0;
  enemyBaseLevel = 0;
  /** The waves that haven't started, sorted by time. The spawner removes them. */
  delaySoldierArray: DelaySoldier[] = [];
  /** All waves of this battle, also those that have started. */
  waves: readonly DelaySoldier[] = [];
  /** Number of waves that haven't started, without the last waves. The spawner updates it. */
  waitDelayWaveCount = 0;
  /** Number of groups that haven't appeared completely. A group is the soldiers of one kind in a started wave. */
  waitSpawnerSoldierCount = 0;
  /** Number of skills that the player has used in this battle. */
  skillTimes = 0;
  // Switches of the developers' panel.
  /** Two equal skill cards appear every second. */
  debugNoCD = false;
  /** The player's purchases and skills work for the enemy. */
  debugEnemyOperate = false;

  readonly startBuffs = new BattleStartBuffs(() => this.attributes);
  readonly skillCards = new BattleSkillCards(() => {
    const skills = this.localModel.getModule(LocalSkillPackage);
    return this.debugNoCD ? skills.debugRandomAllSkill() : skills.randomSkill();
  });
  readonly army = new BattleArmy();
  private readonly speed = new BattleSpeed(this);
  /** The mode of the current battle, or of the last one. */
  localBattleImpl!: LocalBattleMode;
  private readonly modes = new Map<enumBattleType, LocalBattleMode>();
  private finished = false;
  private pauseRef = 0;
  private coins = 0;
  private addGoldPassTime = 0;

  get record(): LocalBattleRecord {
    return this.speed.record;
  }

  get soldierArrayEquiped(): LocalSoldier[] {
    return this.army.soldiers;
  }

  private get attributes(): LocalAttribute {
    return this.localModel.getModule(LocalAttribute);
  }

  private getPlayerValue(attribute: PlayerAttributeId): number {
    return this.attributes.getValue(eAttributeObjectType.player, 0, attribute);
  }

  // --- lifecycle --------------------------------------------------------------------------------------------

  override start(): void {
    const { doubleSpeedUnlockStage } = sConstConfig.config;
    const unlock = (passedStage: number) => {
      if (passedStage >= doubleSpeedUnlockStage) this.activeDoubleSpeed();
    };
    unlock(this.localModel.getModule(LocalStage).getCurrentPassStageID());
    if (!this.doubleSpeedEnabled) sGGame.on(sLocalStageEvent.currentPassStageChanged, unlock, this);
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  override update(dt: number): void {
    if (!this.isRunning) return;
    this.speed.watch(dt);
    const seconds = dt * this.speed.scale;
    const steps = Math.ceil(seconds / longestStep);
    for (let left = steps; left > 0 && this.isRunning; left--) {
      this.advance(seconds / steps);
      if (left > 1) sGGame.emit(sLocalBattleEvent.betweenUpdates, dt / steps);
    }
  }

  private get isRunning(): boolean {
    return this.inBattle && !this.finished && !this.pauseBattle();
  }

  private advance(seconds: number): void {
    this.battlePassTime += seconds;
    this.addGoldPassTime += seconds;
    if (this.addGoldPassTime > 1) {
      this.addGoldPassTime -= 1;
      this.addGold(this.getPlayerValue('addGoldPerMinute'));
    }
    this.army.update(seconds);
    this.skillCards.update(seconds, this.getSpawnCardInterval, this.debugNoCD);
    sGGame.emit(sLocalBattleEvent.battleUpdate, seconds);
  }

  // --- entering and leaving ---------------------------------------------------------------------------------

  /** Every mode registers itself. */
  addMode(mode: LocalBattleMode): void {
    this.modes.set(mode.type, mode);
  }

  getMode(type: enumBattleType): LocalBattleMode {
    return this.modes.get(type)!;
  }

  /** The battle starts paused. The battle field resumes it. */
  onEnterBattle(type: enumBattleType): void {
    const mode = this.modes.get(type);
    if (this.inBattle || !mode) return;
    this.localBattleImpl = mode;
    this.inBattle = true;
    this.finished = false;
    this.pauseRef = 1;
    this.resetClock();
    this.startBuffs.roll();
    this.skillTimes = 0;
    this.skillCards.clear();
    const { localModel } = this;
    this.army.enter(
      localModel.getModule(LocalSoldierPackage).getSoldierArrayEquiped(),
      localModel.getModule(LocalSkillPackage).getSkillArrayEquiped(),
      this.getPlayerValue('battleCardIntervalSubPercent'),
    );
    this.speed.watch(Infinity);
    this.coins = mode.getInitGold();
    this.playerBaseLevel = mode.getPlayerAge();
    this.enemyBaseLevel = mode.getEnemyAge();
    mode.onEnterBattle();
    this.delaySoldierArray.sort((a, b) => a.seconds - b.seconds || a.id - b.id);
    this.waves = [...this.delaySoldierArray];
  }

  onExitBattle(): void {
    if (!this.inBattle) return;
    this.inBattle = false;
    this.battleFinish = true;
    this.pauseRef = 1;
    this.resetClock();
    this.startBuffs.clear();
    sGGame.emit(sLocalBattleEvent.buffChanged);
    this.localBattleImpl.onExitBattle();
  }

  pause(): void {
    this.pauseRef++;
    this.localBattleImpl?.onPause();
  }

  resume(): void {
    this.pauseRef--;
    this.localBattleImpl?.onResume();
  }

  /** True while the battle is paused. */
  pauseBattle(): boolean {
    return this.pauseRef > 0;
  }

  victory(): void {
    if (!this.inBattle) return;
    this.battleFinish = true;
    this.localBattleImpl.onVictory();
  }

  defeat(): void {
    if (!this.inBattle) return;
    this.battleFinish = true;
    this.localBattleImpl.onDefeat();
  }

  get battleFinish(): boolean {
    return this.finished;
  }
  private set battleFinish(value: boolean) {
    if (this.finished === value) return;
    this.finished = value;
    if (value) sGGame.emit(sLocalBattleEvent.finished);
  }

  /** Adds a wave. See `DelaySoldier` for the parameters. */
  addDelaySoldier(
    teamID: enumTeam,
    seconds: number,
    soldiers: number[],
    level = [1],
    spawnerCount = [1],
    percent = [0],
    skin: number[] = [],
    attr: (SoldierAttributes | null | undefined)[] = [],
  ): void {
    const id = this.delaySoldierArray.length + 1;
    this.delaySoldierArray.push({ id, teamID, seconds, soldiers, level, spawnerCount, percent, skin, attr });
  }

  getAgeEntry(team: enumTeam): AgeRow {
    return sAgeConfig.getEntry(team === enumTeam.player ? this.playerBaseLevel : this.enemyBaseLevel)!;
  }

  getPlayerBaseMaxHP(): number {
    return this.localBattleImpl.getPlayerBaseMaxHP();
  }

  getEnemyBaseMaxHP(): number {
    return this.localBattleImpl.getEnemyBaseMaxHP();
  }

  private resetClock(): void {
    this.record.useSkillTimestamp = 0;
    this.battlePassTime = 0;
    this.addGoldPassTime = 0;
    this.delaySoldierArray = [];
  }

  // --- gold and soldiers ------------------------------------------------------------------------------------

  get gold(): number {
    return this.coins;
  }

  addGold(amount: number): void {
    this.coins += amount;
    sGGame.emit(sLocalBattleEvent.goldChanged);
  }

  checkBuySoldier(soldierID: number): eBuySoldierCode {
    if (this.debugEnemyOperate) return eBuySoldierCode.allowed;
    const soldier = this.localModel.getModule(LocalSoldierPackage).getSoldier(soldierID);
    if (!soldier?.active) return eBuySoldierCode.notActive;
    if (this.getSoldierCooldown(soldier) > 0) return eBuySoldierCode.coolingDown;
    return this.coins < soldier.entry.price ? eBuySoldierCode.notEnoughGold : eBuySoldierCode.allowed;
  }

  /** Pays for the soldier. The action bar then creates him on the lane. */
  buySoldier(soldierID: number): eBuySoldierCode {
    const code = this.checkBuySoldier(soldierID);
    if (code) return code;
    if (this.debugEnemyOperate) {
      sGGame.emit(sLocalBattleEvent.addSoldierByBuy, soldierID, false);
      return code;
    }
    const soldier = this.localModel.getModule(LocalSoldierPackage).getSoldier(soldierID)!;
    this.coins -= soldier.entry.price;
    this.army.trainNext(soldier);
    sGGame.emit(sLocalBattleEvent.addSoldierByBuy, soldierID, true);
    sGGame.emit(sLocalBattleEvent.goldChanged);
    return code;
  }

  getSoldierEquiped(index: number): LocalSoldier | undefined {
    return this.army.soldiers[index];
  }

  getSoldierCooldown(soldier: LocalSoldier): number {
    return this.army.getRemainingCooldown(soldier);
  }

  checkUseLocalSoldier(soldier: LocalSoldier): number {
    return this.getSoldierCooldown(soldier) === 0 ? 0 : 1;
  }

  // --- skills -----------------------------------------------------------------------------------------------

  getSkillEquiped(index: number): LocalSkill | undefined {
    return this.army.skills[index];
  }

  getSkillCooldown(skill: LocalSkill): number {
    return this.army.getRemainingCooldown(skill);
  }

  /** The current full cooldown in battle seconds. */
  getSkillCD(entry: SkillRow): number {
    return this.army.getSkillCD(entry);
  }

  checkUseLocalSkill(skill: LocalSkill): number {
    return this.getSkillCooldown(skill) === 0 ? 0 : 1;
  }

  /** Returns 0 when the skill was used, and 1 during its cooldown. */
  useLocalSkill(skill: LocalSkill): number {
    const code = this.checkUseLocalSkill(skill);
    if (code) return code;
    this.army.useSkill(skill);
    this.countSkill();
    return 0;
  }

  private countSkill(): void {
    this.skillTimes++;
    sGGame.emit(sLocalBattleEvent.useSkillCard);
  }

  useSkillCard(card: LocalBattleSkillCard): void {
    this.skillCards.use(card);
    this.countSkill();
  }

  removeSkillCard(slot: number): void {
    this.skillCards.remove(slot);
  }

  /** Seconds between two skill cards. */
  readonly getSpawnCardInterval = (): number => {
    if (this.debugNoCD) return 1;
    const interval = this.getPlayerValue('skillRefreshInterval') || sConstConfig.config.spawnCardInterval;
    return Math.round(interval / (this.getPlayerValue('battleCardIntervalSubPercent') / 100));
  };

  // --- the choice before the last waves ---------------------------------------------------------------------

  /** Ids of the three offered bonuses. */
  get battleStartBuff(): readonly number[] {
    return this.startBuffs.offer;
  }

  get battleStartBuffQuality(): readonly number[] {
    return this.startBuffs.qualities;
  }

  get battleStartBuffSelected(): boolean {
    return this.startBuffs.selected;
  }

  /** The chosen bonuses. */
  get battleBuffArray(): readonly BattleBuff[] {
    return this.startBuffs.picked;
  }

  /** Has an effect only once in a battle. */
  selectBattleStartBuff(index: number): void {
    this.pickStartBuffs([index]);
  }

  selectAllBattleStartBuff(): void {
    this.pickStartBuffs([0, 1, 2]);
  }

  private pickStartBuffs(indexes: number[]): void {
    if (this.startBuffs.selected) return;
    for (const index of indexes) this.startBuffs.pick(index);
    this.army.setSkillPercent(this.getPlayerValue('battleCardIntervalSubPercent'));
    sGGame.emit(sLocalBattleEvent.buffChanged);
  }

  // --- speed ------------------------------------------------------------------------------------------------

  get battleTimeScale(): number {
    return this.speed.scale;
  }
  /** Ignores a speed above 1 when the time of the double speed has run out. */
  set battleTimeScale(value: number) {
    this.speed.scale = value;
  }

  get doubleSpeedEnabled(): boolean {
    return this.record.doubleSpeedEnabled;
  }

  /** Whether the buttons for double speed are visible. */
  showDoubleSpeedEnabled(): boolean {
    const passedStage = this.localModel.getModule(LocalStage).getCurrentPassStageID();
    return this.doubleSpeedEnabled || passedStage >= sConstConfig.config.showDoubleSpeedUnlockStage;
  }

  activeDoubleSpeed(): void {
    this.speed.unlock();
  }

  effectDoubleSpeed(): void {
    this.speed.recordPaidPeriod();
  }

  /** Milliseconds. */
  getDoubleSpeedRemainEffectiveTime(): number {
    return this.speed.getRemainingTime();
  }
}
