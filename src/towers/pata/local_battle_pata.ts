/*
 * Battle mode for a floor of the dungeon. The current floor is kept by `LocalPata`, not here: the
 * levels, ages and health are looked up there whenever they are needed. `queueWaves` sets up both
 * sides, and `onVictory` advances the tower and then announces the floor that was won.
 */
import { battleChance } from '../../battle/battle_chance';
import { enumBattleType } from '../../battle/battle_type';
import { LocalBattleMode } from '../../battle/local_battle_mode';
import { sEventConfig } from '../../data/event_config';
import { GameDefine } from '../../data/game_define';
import { sPataSpawnerConfig } from '../../data/pata_spawner_config';
import { sGUI } from '../../ui/g_ui';
import { drawFloorKinds } from '../draw_floor_kinds';
import { LocalPata } from './local_pata';
import { sLocalBattlePataEvent } from './local_pata_event';

/** A fight on a floor of the dungeon of time. Each try draws new enemies. */
export class LocalBattlePata extends LocalBattleMode {
  readonly type = enumBattleType.pata;
  readonly layout = GameDefine.prefabBattlePata;
  readonly victoryUI = 'prefabs/ui/dungeon_settlement_win';
  override readonly defeatUI = 'prefabs/ui/dungeon_settlement_fail';
  override readonly endsWithoutSoldiers = true;
  override readonly percentGroups = ['pata'] as const;
  protected readonly events = sLocalBattlePataEvent;

  private get tower(): LocalPata {
    return this.localModel.getModule(LocalPata);
  }

  ready(): boolean {
    // Starts if both calls return 0. The order matters: `readyBattle` is reached after a
    // successful check alone.
    return !this.tower.checkReadyBattle() && !this.tower.readyBattle();
  }

  override openMainUI(): void {
    sGUI.openDialogUI('prefabs/ui/dungeon_bottom_pop');
  }

  getPlayerAge(): number {
    return 101;
  }

  getEnemyAge(): number {
    return this.tower.currentBattlePataEntry?.age ?? 1;
  }

  getEnemyBaseMaxHP(): number {
    return this.tower.currentBattlePataEntry?.baseMaxHP ?? 100;
  }

  protected override getLevelID(): number {
    return this.tower.getCurrentBattlePataID();
  }

  protected queueWaves(): void {
    const row = sPataSpawnerConfig.getEntry(this.getLevelID());
    // `battleChance` is passed as a function, because the draw needs a new number for each
    // decision. With three enemies the last argument is 0, 0.5 and 1.
    if (row)
      for (const [i, kind] of drawFloorKinds(row, battleChance).entries())
        this.addFloorEnemy(row, kind, 0.5 * i);
    // Runs even if the floor has no spawner row, so the team is queued in any case.
    this.addTeam(this.tower.getSoldierArray(), (soldier) => soldier.getPataLevel());
  }

  onVictory(): void {
    // Read before `gotoNext`, which changes the current entry. Otherwise the report and the event
    // would name the next floor instead of the one just won.
    const { id } = this.tower.currentBattlePataEntry;
    this.tower.onVictory();
    this.tower.gotoNext(id);
    this.report(sEventConfig.config.passPata, { stage: `${id}` });
    this.tell(this.events.victory, id);
  }
}
