import { sStageConfig } from '../src/data/stage_config';
import type { Pace } from './pace';
import type { StageReport } from './play';

interface PacedBattle {
  seconds: number;
  pace: Pace;
}

/**
 * How battles keep the thumb busy, a line for each group of them: how much of the opening is idle, the longest wait, when
 * the first enemy is seen and the first blow falls, and how long a battle takes.
 */
export function tellPaces(groups: Map<string, PacedBattle[]>): string {
  const lines = [...groups].map(([name, battles]) => {
    const mean = (value: (battle: PacedBattle) => number) =>
      battles.reduce((sum, battle) => sum + value(battle), 0) / battles.length;
    return [
      name,
      `${(mean(({ pace }) => pace.idle) * 100).toFixed(0)} %`,
      Math.max(...battles.map(({ pace }) => pace.longestWait)).toFixed(1),
      mean(({ pace }) => pace.sight).toFixed(1),
      mean(({ pace }) => pace.blow).toFixed(1),
      mean(({ seconds }) => seconds).toFixed(0),
    ];
  });
  const head = ['', 'idle', 'longest wait', 'first enemy', 'first blow', 'seconds'];
  return [head, ...lines].map((cells) => cells.map((cell) => cell.padStart(13)).join('')).join('\n');
}

/** A line for each age of the campaign. */
export function tellAges(stages: StageReport[]): string {
  const ages = new Map<string, StageReport[]>();
  for (const stage of stages) {
    const name = `age ${sStageConfig.config[stage.id].age}`;
    ages.set(name, [...(ages.get(name) ?? []), stage]);
  }
  return tellPaces(ages);
}
