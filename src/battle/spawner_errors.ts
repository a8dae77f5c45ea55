import type { FloorSpawnerRow } from '../data/pata_spawner_config';
import type { StageSpawnerRow } from '../data/wave_text';
import { sGLog } from '../framework/g_log';
import { sClientConfig } from '../platform/client_config';

/**
 * In development mode, logs mistakes in a table of enemies: waves that list more soldiers than levels or counts, and
 * floors without soldiers.
 */
export function logSpawnerErrors(message: string, rows: (StageSpawnerRow | FloorSpawnerRow)[]): void {
  if (!sClientConfig.config.devMode) return;
  for (const row of rows) {
    if (!('seconds' in row)) {
      if (!row.soldiers) sGLog.error(`${message} ${row.id}`);
      continue;
    }
    const [soldiers, levels, counts] = [row.soldiers, row.level, row.spawnerCount].map(
      ({ length }) => length,
    );
    if (soldiers > levels || soldiers > counts) {
      sGLog.error(`${message} ${row.id}  ${row.seconds} ${soldiers} ${levels} ${counts}`);
    }
  }
}
