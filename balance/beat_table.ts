import { sStageConfig } from '../src/data/stage_config';
import { stageWaves } from '../src/data/stage_waves';
import type { Beat } from './beat';

const head = ['', 'idle', 'long waits', 'the longest', 'first enemy', 'first hit', 'good player', 'seconds'];
/** Seconds without anything to do that count as a long wait. */
const longWait = 6;

/** A line for each stage, and one for all together. */
export const tellStages = (beats: Beat[]): string =>
  tell([...beats.map((beat): Line => [`stage ${beat.id}`, [beat]]), ['all', beats]]);

/** A line for each age, and one for each rhythm. */
export const tellGroups = (beats: Beat[]): string =>
  [(id: number) => `age ${sStageConfig.config[id].age}`, (id: number) => stageWaves[id][2].split(':')[0]]
    .map((nameOf) => tell(groupBy(beats, nameOf)))
    .join('\n\n');

function groupBy(beats: Beat[], nameOf: (id: number) => string): Line[] {
  const groups = new Map<string, Beat[]>();
  for (const beat of beats) groups.set(nameOf(beat.id), [...(groups.get(nameOf(beat.id)) ?? []), beat]);
  return [...groups];
}

type Line = [name: string, beats: Beat[]];

/**
 * The columns: idle part of the first seconds, part of the battles with a long wait, longest wait, first visible enemy,
 * first hit, the good player's victories, and the duration of his victories.
 */
function tell(lines: Line[]): string {
  const rows = lines.map(([name, beats]) => {
    const busy = beats.flatMap((beat) => beat.busy);
    const good = beats.flatMap((beat) => beat.good);
    const victories = good.filter(({ isWon }) => isWon);
    const waits = beats.flatMap(({ id, busy }) => busy.map((pace) => ({ id, ...pace })));
    const longest = waits.reduce((most, each) => (each.longestWait > most.longestWait ? each : most));
    const where = `${beats.length > 1 ? `stage ${longest.id}, ` : ''}until ${longest.waitedUntil.toFixed(0)}`;
    return [
      name,
      `${(mean(busy.map((pace) => pace.idle)) * 100).toFixed(0)} %`,
      `${waits.filter((each) => each.longestWait > longWait).length} of ${waits.length}`,
      `${longest.longestWait.toFixed(1)} (${where})`,
      mean(busy.map((pace) => pace.firstEnemy)).toFixed(1),
      mean(busy.map((pace) => pace.firstHit)).toFixed(1),
      `won ${victories.length} of ${good.length}`,
      victories.length ? mean(victories.map(({ seconds }) => seconds)).toFixed(0) : '',
    ];
  });
  const table = [head, ...rows];
  const widths = head.map((_title, i) => Math.max(...table.map((cells) => cells[i].length)) + 3);
  return table.map((cells) => cells.map((cell, i) => cell.padStart(widths[i])).join('')).join('\n');
}

const mean = (values: number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;
