/*
 * Runs one fight on the tower's current floor, while `LocalXbjq` holds the progress, the enemy
 * kinds, the seed and the bonuses. `queueWaves` seeds the generator and queues the enemies and the
 * hero, and `placeEnemy` then draws from that generator. `onEnemyCome` hands enemy strength to the
 * tower, `strengthen` puts collected bonuses on the hero, and `onVictory` moves the tower on.
 */
import type { AttributeSystem } from '../../army/attribute_system';
import type { LocalSoldier } from '../../army/local_soldier';
import { enumBattleType } from '../../battle/battle_type';
import { LocalBattleMode } from '../../battle/local_battle_mode';
import { sAvatarConfig } from '../../data/avatar_config';
import { sEventConfig } from '../../data/event_config';
import { GameDefine } from '../../data/game_define';
import { sSoldierConfig } from '../../data/soldier_config';
import { sXbjqSpawnerConfig } from '../../data/xbjq_spawner_config';
import type { Vec2 } from '../../engine/math';
import { sGLog } from '../../framework/g_log';
import { GRandom } from '../../framework/g_random';
import { sClientConfig } from '../../platform/client_config';
import { drawEnemyPlace } from './enemy_place';
import { LocalXbjq } from './local_xbjq';
import { sLocalBattleXbjqEvent } from './local_xbjq_event';

const hero = GameDefine.towerHero;

/** A fight on a floor of the hero's tower. The hero fights alone. */
export class LocalBattleXbjq extends LocalBattleMode {
  readonly type = enumBattleType.xbjq;
  readonly layout = GameDefine.prefabBattleXbjq;
  readonly victoryUI = 'prefabs/ui/battle_pt_settlement_win';
  override readonly defeatUI = 'prefabs/ui/battle_pt_settlement_fail';
  override readonly endsWithoutSoldiers = true;
  protected readonly events = sLocalBattleXbjqEvent;
  /** Draws the positions of the enemies. The floor's seed makes them the same at each try. */
  private xbjqRand!: GRandom;

  override init(): void {
    super.init();
    if (!sClientConfig.config.devMode) return;
    for (const { id, soldiers } of Object.values(sXbjqSpawnerConfig.config)) {
      for (const soldier of soldiers) {
        // Logs each spawner soldier whose avatar has a nonzero `height`. The check runs in
        // development mode only and doesn't stop the battle from loading.
        const look = sAvatarConfig.getEntry(sSoldierConfig.getEntry(soldier)?.avatar);
        if (look?.height) sGLog.error(`sXbjqSpawnerConfig config failed ${id} soldier: ${soldier}`);
      }
    }
  }

  private get tower(): LocalXbjq {
    return this.localModel.getModule(LocalXbjq);
  }

  ready(): boolean {
    // Both calls return a truthy value to refuse the fight. `readyBattle()` runs only after the
    // check has passed.
    return !this.tower.checkReadyBattle() && !this.tower.readyBattle();
  }

  override placeEnemy(): Vec2 {
    return drawEnemyPlace(this.xbjqRand);
  }

  override onEnemyCome(values: AttributeSystem): void {
    this.tower.onAddSoldier(values.getValue('maxHP'), values.getValue('attack'));
  }

  /** Adds the bonuses that the hero has gained since the last reset. */
  override strengthen({ entry }: LocalSoldier, values: AttributeSystem): void {
    if (entry.id !== hero) return;
    const slot = values.getSlot('xbjq');
    slot.addPosValue('maxHP', 'add', this.tower.getMaxHPAdd());
    slot.addPosValue('attack', 'add', this.tower.getAttackAdd());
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
    // A new generator for each fight restarts the sequence at the floor's seed. Each enemy takes
    // two draws, x before y, so an extra draw anywhere would shift the positions of all later
    // enemies.
    this.xbjqRand = new GRandom(this.tower.getSpawnSeed());
    const row = sXbjqSpawnerConfig.getEntry(this.getLevelID());
    // Each `kind` is an index into the row's `soldiers`, not a soldier id. Without a row no
    // enemies are queued, but the hero still is.
    if (row) for (const kind of this.tower.getSpawnIndexArray()) this.addFloorEnemy(row, kind, 0);
    this.addTeam(
      [hero],
      (soldier) => soldier.getLevel(),
      () => 0,
    );
  }

  onVictory(): void {
    // Read the id first, because `gotoNext` changes the current entry. After a win on floor 7 the
    // entry is floor 8, but the report and the event must still say 7.
    const { id } = this.tower.currentBattleXbjqEntry;
    this.tower.onVictory();
    this.tower.gotoNext(id);
    this.report(sEventConfig.config.passXbjq, { stage: `${id}` });
    this.tell(this.events.victory, id);
  }
}
