import { eAttributeObjectType } from '../army/attribute_object_type';
import type { AttributeSystem } from '../army/attribute_system';
import { LocalAttribute } from '../army/local_attribute';
import { type LocalSoldier, LocalSoldierPackage } from '../army/local_soldier';
import type { SoldierPercentGroup } from '../army/soldier_percents';
import { LocalCardPackage } from '../cards/local_card_package';
import { sAgeConfig } from '../data/age_config';
import type { EventRow } from '../data/event_config';
import type { FloorSpawnerRow } from '../data/pata_spawner_config';
import type { EventName } from '../engine/event';
import type { Vec2 } from '../engine/math';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sGAnalytics } from '../platform/ganalytics';
import { PlayDays } from '../platform/owners';
import type { BattleModeEvents } from './battle_mode_event';
import { type enumBattleType, enumTeam } from './battle_type';
import { LocalBattle } from './local_battle';
import type { LocalBattleImpl } from './local_battle_impl';

/** A wave in the tables of stages and dungeons. */
export interface WaveRow {
  seconds: number;
  soldiers: number[];
  level: number[];
  spawnerCount: number[];
  percent: number[];
}

/**
 * Everything that belongs to one battle mode: its entry conditions, enemies, end, rewards and screens. Each feature has
 * its own subclass. Code of the battle calls the mode's methods and never checks `type`.
 */
export abstract class LocalBattleMode extends LocalModule implements LocalBattleImpl {
  abstract readonly type: enumBattleType;
  /** Path of the battle screen's layout. */
  abstract readonly layout: string;
  /** Paths of the result dialogs. Their components extend `BattleResultUI`. */
  abstract readonly victoryUI: string;
  /** Undefined: every battle of this mode ends as a victory. */
  readonly defeatUI?: string;
  /** The battle is won after this many battle seconds. */
  readonly seconds: number = Infinity;
  /** The battle is lost if it isn't won within this many battle seconds. */
  readonly secondsToWin: number = Infinity;
  /** Whether a side loses when it has no soldiers left. */
  readonly endsWithoutSoldiers: boolean = false;
  /** Bonuses that the player's soldiers get only in this mode. */
  readonly percentGroups: readonly SoldierPercentGroup[] = [];
  protected abstract readonly events: BattleModeEvents;
  /** Attribute slot for the player's income of gold. Undefined: there is no income. */
  protected readonly incomeSlot?: string;
  private entered = false;

  /** True when the player buys soldiers and uses skills. False when he only watches. */
  get isCommanded(): boolean {
    return !!this.incomeSlot;
  }

  override init(): void {
    this.battle.addMode(this);
  }

  protected get battle(): LocalBattle {
    return this.localModel.getModule(LocalBattle);
  }

  // --- entering and leaving ---------------------------------------------------------------------------------

  /**
   * Prepares a battle. Returns false if it can't start. `against` is the parameter of the mode's `enterBattle…` method,
   * and undefined when the player tries the same battle again.
   */
  abstract ready(against?: unknown): boolean;

  /** Called when `ready` has returned false. Tells the player the reason, unless the previous screen already does. */
  onRefused(): void {}

  /** Opens the screen from which battles of this mode are started. Also called after a battle, in the main view. */
  openMainUI(): void {}

  /** Called after the battle is decided. The result dialog opens when `done` is called. */
  record(_isVictory: boolean, done: () => void): void {
    done();
  }

  /** Pays the reward when the victory dialog can't be opened. */
  collect(): void {}

  // --- on the lane ------------------------------------------------------------------------------------------

  /** Start position of an enemy relative to the spawn point. Undefined: a random line of the lane. */
  placeEnemy(): Vec2 | undefined {
    return undefined;
  }

  /** Additional strength of most enemies in percent. Stronger enemies are drawn larger, weaker ones smaller. */
  get usualPercent(): number | undefined {
    return undefined;
  }

  /** Called when an enemy has appeared. */
  onEnemyCome(_values: AttributeSystem): void {}

  /** Called when an invulnerable soldier was hit. */
  onEndured(_damage: number): void {}

  /** Adds the mode's own bonuses to a soldier of the player. */
  strengthen(_soldier: LocalSoldier, _values: AttributeSystem): void {}

  // --- both sides -------------------------------------------------------------------------------------------

  abstract getPlayerAge(): number;
  abstract getEnemyAge(): number;
  abstract getEnemyBaseMaxHP(): number;
  protected abstract queueWaves(): void;
  /** Id of the stage, dungeon or floor. It is the parameter of the mode's events. */
  protected getLevelID(): number | undefined {
    return undefined;
  }
  abstract onVictory(): void;

  getInitGold(): number {
    return 0;
  }

  /** Gold at the start of the battle: `initGold` of the player's age, plus `battleInitGold` percent of it. */
  protected getAgeGold(): number {
    const { initGold } = sAgeConfig.getEntry(this.getPlayerAge())!;
    return initGold + Math.floor((initGold * this.getPlayerValue('battleInitGold')) / 100);
  }

  getPlayerBaseMaxHP(): number {
    return sAgeConfig.getEntry(this.getPlayerAge())?.baseMaxHP ?? 100;
  }

  getBattleScore(): number {
    const { localModel } = this;
    return (
      localModel.getModule(LocalCardPackage).getBattleScore() +
      localModel.getModule(LocalBuildingPackage).getBattleScore()
    );
  }

  // --- called by the battle ---------------------------------------------------------------------------------

  onEnterBattle(): void {
    if (this.entered) return;
    this.entered = true;
    this.setIncome(this.battle.getAgeEntry(enumTeam.player).addGoldPerMinute);
    this.queueWaves();
    this.tell(this.events.start);
  }

  onPause(): void {
    this.tell(this.events.pause);
  }

  onResume(): void {
    this.tell(this.events.resume);
  }

  onDefeat(): void {
    this.tell(this.events.defeat);
  }

  onExitBattle(): void {
    if (!this.entered) return;
    this.entered = false;
    this.setIncome(0);
  }

  protected tell(event: EventName<[id?: number]>, id = this.getLevelID()): void {
    sGGame.emit(event, ...(id === undefined ? [] : [id]));
  }

  protected report(event: EventRow, values: Record<string, string> = {}): void {
    const days = this.localModel.getModule(PlayDays).getPlayDayCountForReport();
    sGAnalytics.reportAnalytics(event, { days, ...values });
  }

  protected addEnemyWaves(rows: readonly WaveRow[] | undefined): void {
    for (const { seconds, soldiers, level, spawnerCount, percent } of rows ?? []) {
      this.battle.addDelaySoldier(enumTeam.enemy, seconds, soldiers, level, spawnerCount, percent);
    }
  }

  /** Adds one soldier kind of a tower floor as a wave. `kind` is its index in the row. */
  protected addFloorEnemy(row: FloorSpawnerRow, kind: number, seconds: number): void {
    const { soldiers, level, spawnerCount, percent } = row;
    const strength = percent?.[kind] ?? percent?.at(-1) ?? 0;
    const [ownLevel, count] = [level?.[kind] ?? 1, spawnerCount?.[kind] ?? 1];
    this.battle.addDelaySoldier(enumTeam.enemy, seconds, [soldiers[kind]], [ownLevel], [count], [strength]);
  }

  /** Adds the player's soldiers as waves, one after another. */
  protected addTeam(
    soldiers: number[],
    getLevel: (soldier: LocalSoldier) => number,
    getSeconds = (index: number) => 0.5 * index + 0.5,
  ): void {
    const roster = this.localModel.getModule(LocalSoldierPackage);
    soldiers.forEach((id, i) => {
      const soldier = roster.getSoldier(id);
      if (soldier) this.battle.addDelaySoldier(enumTeam.player, getSeconds(i), [id], [getLevel(soldier)]);
    });
  }

  protected getPlayerValue(attribute: string): number {
    return this.localModel.getModule(LocalAttribute).getValue(eAttributeObjectType.player, 0, attribute);
  }

  private setIncome(gold: number): void {
    if (!this.incomeSlot) return;
    const attributes = this.localModel.getModule(LocalAttribute);
    attributes.setPosValue('player', 0, this.incomeSlot, 'addGoldPerMinute', 'add', gold);
  }
}
