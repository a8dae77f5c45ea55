import { sSoldierConfig } from './soldier_config';
import { roleOf } from './soldier_role';
import { type StageRhythm, stageRhythms, stragglers } from './stage_rhythms';
import { type StageWaves, stageWaves } from './stage_waves';
import { readWave, type StageSpawnerRow } from './wave_text';

/** Seconds of the waves that start after the enemy base has fallen. The wave with the highest number starts first. */
const afterBaseFell: Record<string, number> = { ahead: 10001, boss: 10000, end: 9999 };

export function readStageWaves(id: number, [level, percent, text]: StageWaves): StageSpawnerRow[] {
  const [rhythm, soldiers] = text.split(': ');
  const isRhythm = rhythm in stageRhythms;
  const waves = isRhythm
    ? fillRhythm(`${stageRhythms[rhythm as StageRhythm]}, ${stragglers}`, soldiers)
    : text;
  return waves
    .split(', ')
    .flatMap((wave) => {
      const [times, kinds] = wave.split(': ');
      return times
        .split(' ')
        .map((time) => readWave(id, afterBaseFell[time] ?? Number(time), kinds, percent, level));
    })
    .sort((a, b) => a.seconds - b.seconds);
}

/** Replaces each role with a soldier of this role. Several soldiers of the same role take turns. */
function fillRhythm(rhythm: string, soldiers: string): string {
  const choices = soldiers
    .split(' ')
    .map((id) => ({ id, role: roleOf(sSoldierConfig.getEntry(Number(id))!) }));
  const uses: Record<string, number> = {};
  return rhythm.replace(/[A-Z]/g, (role) => {
    const ofRole = choices.filter((choice) => choice.role === role);
    uses[role] = (uses[role] ?? 0) + 1;
    return ofRole[uses[role] % ofRole.length]?.id ?? choices[0].id;
  });
}

const config = Object.fromEntries(
  Object.entries(stageWaves).map(([id, waves]) => [id, readStageWaves(Number(id), waves)]),
) as Record<number, StageSpawnerRow[]>;

/** The waves by stage id, sorted by time. */
export const sStageSpawnerConfig = {
  config,
  getEntry: (id: number): StageSpawnerRow[] | undefined => config[id],
  getAll: () => config,
};
