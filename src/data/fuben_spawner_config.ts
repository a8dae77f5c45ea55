import { type FubenWaves, fubenWaves } from './fuben_waves';
import { readWave, type StageSpawnerRow } from './wave_text';

/** Battle seconds at which the four waves start. */
const times = [0, 10, 25, 35];

/** Extra strength in percent by level. The second dungeon is one entry ahead. */
const percents = [
  ...[0, 0, 30, 40, 50, 60, 70, 80, 90, 100, 110, 120, 130, 140, 150],
  ...[165, 180, 195, 210, 225, 240, 255, 270, 285, 300, 320, 340, 360],
  ...[370, 380, 390, 400, 410, 420, 430, 440],
];

export function readFubenWaves(id: number, [level, ...waves]: FubenWaves): StageSpawnerRow[] {
  const track = Math.floor(id / 1000) - 1;
  const percent = percents[(id % 1000) - 1 + track];
  return waves.map((text, n) => readWave(id, times[n], text, percent, level));
}

const config = Object.fromEntries(
  Object.entries(fubenWaves).map(([id, waves]) => [id, readFubenWaves(Number(id), waves)]),
) as Record<number, StageSpawnerRow[]>;

// In these two waves, `level` has one entry more than `soldiers`. The last entry has no effect.
config[1008][0].level.push(6);
config[2033][1].level.push(6);

/** The waves of the dungeon levels, by id. */
export const sFubenSpawnerConfig = {
  config,
  getEntry: (id: number): StageSpawnerRow[] | undefined => config[id],
  getAll: () => config,
};
