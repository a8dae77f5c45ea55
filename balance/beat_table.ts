import { sStageConfig } from '../src/data/stage_config';
import type { Beat } from './beat';

const head = ['', 'idle', 'longest wait', 'first enemy', 'first blow', 'good player wins', 'seconds'];

/** A line for each stage, and one for all. */
export const tellStages = (beats: Beat[]): string =>
  tell([...beats.map((beat): Line => [`stage ${beat.id}`, [beat]]), ['all', beats]]);

export function tellAges(beats: Beat[]): string {
  const ages = new Map<string, Beat[]>();
  for (const beat of beats) {
    const name = `age ${sStageConfig.config[beat.id].age}`;
    ages.set(name, [...(ages.get(name) ?? []), beat]);
  }
  return tell([...ages]);
}

type Line = [name: string, beats: Beat[]];

/**
 * How much of the opening there was nothing to do, the longest such wait and where, and when enemies were seen and struck;
 * then how often the good player won, and how long his victories took.
 */
function tell(lines: Line[]): string {
  const rows = lines.map(([name, beats]) => {
    const busy = beats.flatMap((beat) => beat.busy);
    const good = beats.flatMap((beat) => beat.good);
    const victories = good.filter(({ isWon }) => isWon);
    const waits = beats.map(({ id, busy }) => ({
      id,
      wait: Math.max(...busy.map((pace) => pace.longestWait)),
    }));
    const longest = waits.reduce((most, each) => (each.wait > most.wait ? each : most));
    return [
      name,
      `${(mean(busy.map((pace) => pace.idle)) * 100).toFixed(0)} %`,
      `${longest.wait.toFixed(1)}${beats.length > 1 ? ` (${longest.id})` : ''}`,
      mean(busy.map((pace) => pace.sight)).toFixed(1),
      mean(busy.map((pace) => pace.blow)).toFixed(1),
      `${victories.length} of ${good.length}`,
      victories.length ? mean(victories.map(({ seconds }) => seconds)).toFixed(0) : '',
    ];
  });
  return [head, ...rows]
    .map((cells) => cells.map((cell, i) => cell.padStart(head[i].length + 3).padStart(12)).join(''))
    .join('\n');
}

const mean = (values: number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;
