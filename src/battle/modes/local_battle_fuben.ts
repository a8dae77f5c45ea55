/*
 * Runs a battle for one level of the dungeon that `LocalFuben` has as current. The dungeon's type
 * picks the player's age and, through `getLevelID`, the level, whose row gives the enemy's age and
 * base and whose id finds the waves. The base class does the queueing and the income.
 */
import { enumFubenType, LocalFuben } from '../../campaign/local_fuben';
import { type FubenRow, sFubenConfig } from '../../data/fuben_config';
import { sFubenSpawnerConfig } from '../../data/fuben_spawner_config';
import { sGGame } from '../../framework/g_game';
import { sLocalBattleFubenEvent } from './battle_mode_event';
import { LocalBattleMode } from './local_battle_mode';

const ages = { [enumFubenType.fuben1]: 201, [enumFubenType.fuben2]: 202, [enumFubenType.max]: 201 };

/** A level of a dungeon. */
export class LocalBattleFuben extends LocalBattleMode {
  protected readonly events = sLocalBattleFubenEvent;
  protected override readonly incomeSlot = 'fuben';

  private get dungeons(): LocalFuben {
    return this.localModel.getModule(LocalFuben);
  }

  private get level(): FubenRow | undefined {
    return sFubenConfig.getEntry(this.getLevelID());
  }

  override getInitGold(): number {
    return this.getAgeGold();
  }

  getPlayerAge(): number {
    return ages[this.dungeons.currentBattleFubenType];
  }

  getEnemyAge(): number {
    // A level without a row still gives a playable battle: age 1 here, and 10000 hit points for
    // the base.
    return this.level?.age ?? 1;
  }

  getEnemyBaseMaxHP(): number {
    return this.level?.baseMaxHP ?? 10000;
  }

  protected override getLevelID(): number {
    return this.dungeons.getCurrentBattleFubenID(this.dungeons.currentBattleFubenType);
  }

  protected queueWaves(): void {
    this.addEnemyWaves(sFubenSpawnerConfig.getEntry(this.getLevelID()));
  }

  onVictory(): void {
    this.dungeons.onVictory();
    // The type takes the place of the level's id, which `tell` would send by default.
    this.tell(this.events.victory, this.dungeons.currentBattleFubenType);
  }

  override onDefeat(): void {
    // Emitted directly because `tell` would add the level's id; this event carries nothing.
    sGGame.emit(this.events.defeat);
  }
}
