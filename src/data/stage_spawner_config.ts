import { type StageWaves, stageWaves } from './stage_waves';
import { readWave, type StageSpawnerRow } from './wave_text';

/** Waits for the fall of the enemy base. */
const afterTheBase = 9999;

export function readStageWaves(id: number, [level, percent, text]: StageWaves): StageSpawnerRow[] {
  return text.split(', ').map((wave) => {
    const [time, kinds] = wave.split(': ');
    return readWave(id, time === 'end' ? afterTheBase : Number(time), kinds, percent, level);
  });
}

const config = Object.fromEntries(
  Object.entries(stageWaves).map(([id, waves]) => [id, readStageWaves(Number(id), waves)]),
) as Record<number, StageSpawnerRow[]>;

/** The waves of each stage, by its id, in the order of their time. */
export const sStageSpawnerConfig = {
  config,
  getEntry: (id: number): StageSpawnerRow[] | undefined => config[id],
  getAll: () => config,
};
