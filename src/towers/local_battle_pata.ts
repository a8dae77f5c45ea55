/*
 * Battle mode for a floor of the tower. `LocalPata` holds the current floor; this class reads the
 * floor's data from it, queues the enemies and the player's team, and moves it on after a victory.
 * `drawKinds` picks the enemies through `battleChance`, anew whenever the waves are queued.
 */
import { battleChance } from '../battle/battle_chance';
import { enumBattleType } from '../battle/battle_type';
import { LocalBattleMode } from '../battle/local_battle_mode';
import { sEventConfig } from '../data/event_config';
import { GameDefine } from '../data/game_define';
import { type FloorSpawnerRow, sPataSpawnerConfig } from '../data/pata_spawner_config';
import { sGUI } from '../ui/g_ui';
import { LocalPata } from './local_pata';
import { sLocalBattlePataEvent } from './local_pata_event';

/** Chance of a kind that has not come yet. */
const freshChance = 0.8;

/** A floor of the tower: the player's team against one that is drawn anew at each try. */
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

  /**
   * Both calls return a number, and 0 means that the battle can start. `readyBattle` isn't called
   * if the check before it has already refused.
   */
  ready(): boolean {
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
    // The last argument rises by half a unit per enemy: 0, 0.5, 1. A floor without a row gets no
    // enemies, but the team is still added.
    if (row) for (const [i, kind] of drawKinds(row).entries()) this.addFloorEnemy(row, kind, 0.5 * i);
    this.addTeam(this.tower.getSoldierArray(), (soldier) => soldier.getPataLevel());
  }

  onVictory(): void {
    // The id is kept before `gotoNext` changes the current floor. After a win on floor 7 the tower
    // stands on 8, while the report and the event still name 7.
    const { id } = this.tower.currentBattlePataEntry;
    this.tower.onVictory();
    this.tower.gotoNext(id);
    this.report(sEventConfig.config.passPata, { stage: `${id}` });
    this.tell(this.events.victory, id);
  }
}

/** Places in the pool of the floor; kinds may come more than once. */
function drawKinds({ count, soldiers }: FloorSpawnerRow): number[] {
  const fresh = soldiers.map((_, i) => i);
  // Repeats are drawn from this list and added to it, so a kind that came often is likelier to
  // come again: from [0, 2, 2], kind 2 comes in two of three cases.
  const drawn: number[] = [];
  const any = (list: number[]): number => Math.floor(battleChance() * list.length);
  for (let i = 0; i < count; i++) {
    // The first enemy is always a fresh kind. Later ones are fresh with a chance of 0.8 until the
    // pool is used up. An empty pool gives an empty result.
    if (fresh.length && (!drawn.length || battleChance() < freshChance)) {
      const at = any(fresh);
      drawn.push(fresh[at]);
      // Removes the drawn kind by putting the last one in its place: taking place 0 of [0, 1, 2]
      // leaves [2, 1]. The order doesn't matter, as the place is random.
      fresh[at] = fresh.at(-1)!;
      fresh.pop();
    } else if (drawn.length) drawn.push(drawn[any(drawn)]);
  }
  return drawn;
}
