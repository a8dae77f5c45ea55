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

/** A wave as the tables of stages and dungeons have it. */
export interface WaveRow {
  seconds: number;
  soldiers: number[];
  level: number[];
  spawnerCount: number[];
  percent: number[];
}

/**
 * One way to fight, as a whole: how it is entered, who comes, how it ends, what is paid, and the screens around it.
 * It lives with its feature. The battle asks the mode, and never which mode it is.
 */
export abstract class LocalBattleMode extends LocalModule implements LocalBattleImpl {
  abstract readonly type: enumBattleType;
  /** The screen of the battle. */
  abstract readonly layout: string;
  /** The dialogs at the end; their components extend `BattleResultUI`. */
  abstract readonly victoryUI: string;
  /** Without one a defeat counts as a victory. */
  readonly defeatUI?: string;
  /** So many battle seconds, and it is won. */
  readonly seconds: number = Infinity;
  /** So many battle seconds, and who has not won has lost. */
  readonly secondsToWin: number = Infinity;
  /** Whether a side without soldiers has lost. */
  readonly endsWithoutSoldiers: boolean = false;
  /** Bonuses that the player's team gets here and nowhere else. */
  readonly percentGroups: readonly SoldierPercentGroup[] = [];
  protected abstract readonly events: BattleModeEvents;
  /** Whose income the player's age pays; without a slot there is none. */
  protected readonly incomeSlot?: string;
  private entered = false;

  /** Whether the player buys soldiers, for the gold that enemies leave, and casts skills; otherwise he looks on. */
  get isCommanded(): boolean {
    return !!this.incomeSlot;
  }

  override init(): void {
    this.battle.addMode(this);
  }

  protected get battle(): LocalBattle {
    return this.localModel.getModule(LocalBattle);
  }

  // --- in and out -------------------------------------------------------------------------------------------

  /**
   * Whether a battle may begin, which then is made ready. `against` is what its `enterBattle…` was given, and missing
   * when the player tries the same again.
   */
  abstract ready(against?: unknown): boolean;

  /** Tells the player why none may begin, where the screen before it has not done so. */
  onRefused(): void {}

  /** Brings back the screen from which the battle was entered. The player stands in the main view. */
  openMainUI(): void {}

  /** Runs between the result and its dialog. It may take its time; the battle stands still until `done`. */
  record(_isVictory: boolean, done: () => void): void {
    done();
  }

  /** What the victory's dialog would have done for the player, should it not open. */
  collect(): void {}

  // --- on the lane ------------------------------------------------------------------------------------------

  /** Where an enemy begins, measured from their spawn point. Without an answer he comes on any line. */
  placeEnemy(): Vec2 | undefined {
    return undefined;
  }

  /** Extra strength of most enemies, in percent. Whoever has more is drawn larger, and nobodies are small. */
  get usualPercent(): number | undefined {
    return undefined;
  }

  /** An enemy has come with these values. */
  onEnemyCome(_values: AttributeSystem): void {}

  /** A soldier who cannot be wounded has taken so much. */
  onEndured(_damage: number): void {}

  /** Makes a soldier of the player stronger. */
  strengthen(_soldier: LocalSoldier, _values: AttributeSystem): void {}

  // --- both sides -------------------------------------------------------------------------------------------

  abstract getPlayerAge(): number;
  abstract getEnemyAge(): number;
  abstract getEnemyBaseMaxHP(): number;
  protected abstract queueWaves(): void;
  /** What the events carry: the id of what is being fought. */
  protected getLevelID(): number | undefined {
    return undefined;
  }
  abstract onVictory(): void;

  getInitGold(): number {
    return 0;
  }

  /** The gold with which the player's age begins, and the player's percentage of it. */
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

  // --- the battle tells -------------------------------------------------------------------------------------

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

  /** One kind of a tower's pool. */
  protected addFloorEnemy(row: FloorSpawnerRow, kind: number, seconds: number): void {
    const { soldiers, level, spawnerCount, percent } = row;
    const strength = percent?.[kind] ?? percent?.at(-1) ?? 0;
    const [ownLevel, count] = [level?.[kind] ?? 1, spawnerCount?.[kind] ?? 1];
    this.battle.addDelaySoldier(enumTeam.enemy, seconds, [soldiers[kind]], [ownLevel], [count], [strength]);
  }

  /** The player's own soldiers, one after another. */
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
