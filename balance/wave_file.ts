import { readFileSync, writeFileSync } from 'node:fs';
import type { FubenWaves } from '../src/data/fuben_waves';
import type { StageWaves } from '../src/data/stage_waves';

const wavesFile = 'src/data/stage_waves.ts';
const dungeonsFile = 'src/data/fuben_waves.ts';
const scoresFile = 'src/data/stage_scores.ts';
const wavesLine = /^ {2}(\d+): \[\d+, \d+, '.*'\],$/gm;
const dungeonsLine = /^ {2}(\d+): \[\d+, '.*'\],$/gm;
const scoresLine = /^ {2}\[(\d+), \d+\],$/gm;

/** Writes new waves into the table's file. Other lines don't change. */
export function writeWaves(waves: Record<number, StageWaves>): void {
  rewrite(wavesFile, wavesLine, (id) => {
    const [level, percent, soldiers] = waves[id];
    return `  ${id}: [${level}, ${percent}, '${soldiers}'],`;
  });
}

/** Writes the waves of the dungeons into the table's file. */
export function writeDungeons(waves: Record<number, FubenWaves>): void {
  rewrite(dungeonsFile, dungeonsLine, (id) => {
    const [level, ...soldiers] = waves[id];
    return `  ${id}: [${level}, ${soldiers.map((wave) => `'${wave}'`).join(', ')}],`;
  });
}

/** Writes the recommended scores of the stages in the table. */
export function writeScores(shapes: ReadonlyMap<number, { score: number }>): void {
  rewrite(scoresFile, scoresLine, (id) => `  [${id}, ${shapes.get(id)!.score}],`);
}

function rewrite(file: string, line: RegExp, write: (id: number) => string): void {
  writeFileSync(
    file,
    readFileSync(file, 'utf8').replace(line, (_old, id) => write(Number(id))),
  );
}
