/*
 * Queues the enemies that the tower has chosen for the current floor against a single soldier of
 * the player. `LocalXbjq` supplies the floor, the choice of enemies and the progress after a
 * victory. In development mode, `init` also checks the table of floors when the module starts.
 */
import { sAvatarConfig } from '../../data/avatar_config';
import { sEventConfig } from '../../data/event_config';
import { sXbjqSpawnerConfig } from '../../data/pata_spawner_config';
import { sSoldierConfig } from '../../data/soldier_config';
import { sGLog } from '../../framework/g_log';
import { sClientConfig } from '../../platform/client_config';
import { LocalXbjq } from '../../towers/local_xbjq';
import { sLocalBattleXbjqEvent } from './battle_mode_event';
import { LocalBattleMode } from './local_battle_mode';

const hero = 1001;

/** A floor of the hero's tower: one against all. */
export class LocalBattleXbjq extends LocalBattleMode {
  protected readonly events = sLocalBattleXbjqEvent;

  override init(): void {
    if (!sClientConfig.config.devMode) return;
    for (const { id, soldiers } of Object.values(sXbjqSpawnerConfig.config)) {
      for (const soldier of soldiers) {
        // Goes from the soldier to its avatar; a soldier whose avatar has a height other than 0 is
        // logged as a mistake in the table.
        const look = sAvatarConfig.getEntry(sSoldierConfig.getEntry(soldier)?.avatar);
        if (look?.height) sGLog.error(`sXbjqSpawnerConfig config failed ${id} soldier: ${soldier}`);
      }
    }
  }

  private get tower(): LocalXbjq {
    return this.localModel.getModule(LocalXbjq);
  }

  getPlayerAge(): number {
    return 101;
  }

  getEnemyAge(): number {
    return this.tower.currentBattleXbjqEntry?.age ?? 1;
  }

  getEnemyBaseMaxHP(): number {
    return this.tower.currentBattleXbjqEntry?.baseMaxHP ?? 100;
  }

  protected override getLevelID(): number {
    return this.tower.getCurrentBattleXbjqID();
  }

  protected queueWaves(): void {
    const row = sXbjqSpawnerConfig.getEntry(this.getLevelID());
    // Each `kind` is an index into the row's lists, and all of them come at second 0. Without a
    // row only the hero is queued.
    if (row) for (const kind of this.tower.getSpawnIndexArray()) this.addFloorEnemy(row, kind, 0);
    this.addTeam(
      [hero],
      (soldier) => soldier.getLevel(),
      () => 0,
    );
  }

  onVictory(): void {
    // Taken before the tower moves on, so that the report and the event name the floor that was
    // won.
    const { id } = this.tower.currentBattleXbjqEntry;
    this.tower.onVictory();
    this.tower.gotoNext(id);
    this.report(sEventConfig.config.passXbjq, { stage: `${id}` });
    this.tell(this.events.victory, id);
  }
}
