/*
 * Holds the course that the modes share, while each subclass supplies the ages, the bases, the
 * waves and the event names. `onEnterBattle` sets the income, queues the waves and then announces
 * the start; `onExitBattle` takes the income back. The `entered` flag pairs the two calls, so
 * repeating either has no effect. The helpers below turn rows of tables and lists of the player's
 * soldiers into calls of `addDelaySoldier` on the battle, which gets its soldiers with a delay in
 * seconds.
 */
import { eAttributeObjectType } from '../../army/attribute_object_type';
import { LocalAttribute } from '../../army/local_attribute';
import { type LocalSoldier, LocalSoldierPackage } from '../../army/local_soldier';
import { LocalCardPackage } from '../../cards/local_card_package';
import { sAgeConfig } from '../../data/age_config';
import type { EventRow } from '../../data/event_config';
import type { FloorSpawnerRow } from '../../data/pata_spawner_config';
import { sGGame } from '../../framework/g_game';
import { LocalModule } from '../../framework/local_module';
import { LocalBuildingPackage } from '../../home/local_building_package';
import { sGAnalytics } from '../../platform/ganalytics';
import { PlayDays } from '../../platform/owners';
import { enumTeam } from '../battle_type';
import type { LocalBattleImpl } from '../local_battle_impl';
import { BattleOwner } from '../owners';
import type { BattleModeEvents } from './battle_mode_event';

/** A wave as the tables of stages and dungeons have it. */
export interface WaveRow {
  seconds: number;
  soldiers: number[];
  level: number[];
  spawnerCount: number[];
  percent: number[];
}

/** What all ways to fight have in common. */
export abstract class LocalBattleMode extends LocalModule implements LocalBattleImpl {
  protected abstract readonly events: BattleModeEvents;
  /** Whose income the player's age pays; without a slot there is none. */
  protected readonly incomeSlot?: string;
  private entered = false;

  protected get battle(): BattleOwner {
    return this.localModel.getModule(BattleOwner);
  }

  abstract getPlayerAge(): number;
  abstract getEnemyAge(): number;
  abstract getEnemyBaseMaxHP(): number;
  protected abstract queueWaves(): void;
  /** What the events carry: the id of what is being fought. */
  protected getLevelID(): number | undefined {
    // Undefined means that the events go out without an argument.
    return undefined;
  }
  abstract onVictory(): void;

  getInitGold(): number {
    return 0;
  }

  /** The gold with which the player's age begins, and the player's percentage of it. */
  protected getAgeGold(): number {
    // Needs a row for the player's age, whereas `getPlayerBaseMaxHP` falls back to 100 without
    // one.
    const { initGold } = sAgeConfig.getEntry(this.getPlayerAge())!;
    // The bonus is rounded down: with 150 gold and 15 percent, 22.5 becomes 22 and the battle
    // begins with 172.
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
    // Without this, a second call would queue all the waves twice.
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
    // Writes 0 to the slot that `onEnterBattle` filled, so that the income of the age doesn't
    // outlast the battle.
    this.setIncome(0);
  }

  protected tell(event: string, id = this.getLevelID()): void {
    // Compares with undefined, so an id of 0 is still sent.
    sGGame.emit(event, ...(id === undefined ? [] : [id]));
  }

  protected report(event: EventRow, values: Record<string, string> = {}): void {
    const days = this.localModel.getModule(PlayDays).getPlayDayCountForReport();
    // `values` comes last, so a `days` in it would replace the counted one.
    sGAnalytics.reportAnalytics(event, { days, ...values });
  }

  protected addEnemyWaves(rows: readonly WaveRow[] | undefined): void {
    // A level without rows simply gets no waves.
    for (const { seconds, soldiers, level, spawnerCount, percent } of rows ?? []) {
      this.battle.addDelaySoldier(enumTeam.enemy, seconds, soldiers, level, spawnerCount, percent);
    }
  }

  /** One kind of a tower's pool. */
  protected addFloorEnemy(row: FloorSpawnerRow, kind: number, seconds: number): void {
    const { soldiers, level, spawnerCount, percent } = row;
    // A kind beyond the end of `percent` takes the last entry: with [10, 20], kind 3 gets 20.
    // Without any entries it is 0.
    const strength = percent?.[kind] ?? percent?.at(-1) ?? 0;
    // Level and count don't reuse their last entry; a kind that has none gets 1.
    const [ownLevel, count] = [level?.[kind] ?? 1, spawnerCount?.[kind] ?? 1];
    // The lists run in parallel, one entry per soldier, so a single kind is passed as lists of
    // one.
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
      // An id that the roster doesn't have is skipped, but its time stays empty. With the default
      // times, the first and third of three soldiers come at 0.5 and 1.5 seconds even if the
      // second is missing.
      if (soldier) this.battle.addDelaySoldier(enumTeam.player, getSeconds(i), [id], [getLevel(soldier)]);
    });
  }

  protected getPlayerValue(attribute: string): number {
    return this.localModel.getModule(LocalAttribute).getValue(eAttributeObjectType.player, 0, attribute);
  }

  private setIncome(gold: number): void {
    // Modes without a slot pass through here on entering and leaving, and change no attribute.
    if (!this.incomeSlot) return;
    const attributes = this.localModel.getModule(LocalAttribute);
    attributes.setPosValue('player', 0, this.incomeSlot, 'addGoldPerMinute', 'add', gold);
  }
}
