import { sSoldierConfig } from './soldier_config';
import { roleOf } from './soldier_role';
import { type StageRhythm, stageRhythms, stragglers } from './stage_rhythms';
import { type StageWaves, stageWaves } from './stage_waves';
import { readWave, type StageSpawnerRow } from './wave_text';

/** Who waits for the fall of the enemy base: the boss comes before the others, and somebody may walk ahead of him. */
const afterTheBase: Record<string, number> = { ahead: 10001, boss: 10000, end: 9999 };

export function readStageWaves(id: number, [level, percent, text]: StageWaves): StageSpawnerRow[] {
  const [rhythm, cast] = text.split(': ');
  const isRhythm = rhythm in stageRhythms;
  const waves = isRhythm ? fillRhythm(`${stageRhythms[rhythm as StageRhythm]}, ${stragglers}`, cast) : text;
  return waves
    .split(', ')
    .flatMap((wave) => {
      const [times, kinds] = wave.split(': ');
      return times
        .split(' ')
        .map((time) => readWave(id, afterTheBase[time] ?? Number(time), kinds, percent, level));
    })
    .sort((a, b) => a.seconds - b.seconds);
}

/** Each role is played by those of the cast who can, in turn. */
function fillRhythm(rhythm: string, cast: string): string {
  const players = cast
    .split(' ')
    .map((kind) => ({ kind, role: roleOf(sSoldierConfig.getEntry(Number(kind))!) }));
  const uses: Record<string, number> = {};
  return rhythm.replace(/[A-Z]/g, (role) => {
    const fit = players.filter((player) => player.role === role);
    uses[role] = (uses[role] ?? 0) + 1;
    return fit[uses[role] % fit.length]?.kind ?? players[0].kind;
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
