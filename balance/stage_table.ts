import { readStageWaves, sStageSpawnerConfig } from '../src/data/stage_spawner_config';
import { type StageWaves, stageWaves } from '../src/data/stage_waves';

/** Changes the waves of a stage, in the table and in the battles of this thread. */
export function setStage(id: number, waves: StageWaves): void {
  stageWaves[id] = waves;
  sStageSpawnerConfig.config[id] = readStageWaves(id, waves);
}

/** Multiplies the strength of a stage's enemies by `factor`. */
export function strengthenStage(id: number, factor: number): void {
  const [level, percent, soldiers] = stageWaves[id];
  setStage(id, [level, Math.max(0, Math.round((100 + percent) * factor - 100)), soldiers]);
}
