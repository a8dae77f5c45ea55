import { type Curve, valueAt } from '../src/data/curve';
import { sStageConfig } from '../src/data/stage_config';
import { plannedDay } from './calendar';
import { lastByLevel } from './measure';
import type { StageReport } from './play';

/** Days that somebody may wait for a victory. */
const patience: Curve = [
  [50, 1],
  [235, 1.5],
  [285, 3],
  [360, 4],
];
/** Who plays without thinking waits longer. */
const hastyPatience = 2.5;
/** Parts by which a stage becomes weaker for each such time, and at most. */
const [step, most] = [0.03, 0.09];
/** Stages that nobody has to wait for become stronger where players are so much ahead of the calendar, as a part of it. */
const lead = 0.1;
/** And the last one before a chest, where hasty players have won so many at the first try. */
const longRow = 12;
const harder = 0.03;

/**
 * By how much each stage should be stronger or weaker, as a factor, after what good players and hasty ones have gone
 * through: weaker where somebody had to wait for long, and stronger where the hasty ones won everything at once.
 */
export function correct(good: StageReport[][], hasty: StageReport[][]): Map<number, number> {
  const factors = new Map<number, number>();
  const hastyRow = (id: number) => middle(hasty.map((stages) => rowBefore(stages, id)));
  for (const { id, name } of Object.values(sStageConfig.config)) {
    if (id <= lastByLevel) continue;
    const days = valueAt(patience, id);
    const worst = Math.max(
      ...good.map((stages) => waitFor(stages, id) / days),
      middle(hasty.map((stages) => waitFor(stages, id))) / (days * hastyPatience),
    );
    const day = middle(good.map((stages) => stages[id - 1]?.day ?? Number.POSITIVE_INFINITY));
    const isAhead = day < plannedDay(id) * (1 - lead);
    const isPeak = Number(name.split('-')[1]) % 5 === 0;
    if (worst > 1) factors.set(id, 1 - Math.min(most, step * worst));
    else if (worst < 0.5 && (isAhead || (isPeak && hastyRow(id) >= longRow))) factors.set(id, 1 + harder);
  }
  return factors;
}

/** Days; a player who gave up there waited longest. */
function waitFor(stages: StageReport[], id: number): number {
  if (stages.length < id - 1) return 0;
  if (stages.length === id - 1) return 14;
  return stages[id - 1].day - (stages[id - 2]?.day ?? 0);
}

/** Stages up to this one that were won at the first try, one after another. */
function rowBefore(stages: StageReport[], id: number): number {
  let row = 0;
  while (stages[id - 1 - row]?.tries === 1) row++;
  return row;
}

const middle = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];
