import { type Curve, valueAt } from '../src/data/curve';
import { stageWaves } from '../src/data/stage_waves';
import { plannedDay } from './calendar';
import { lastByLevel } from './measure';
import type { StageReport } from './play';
import { setStage, strengthenStage } from './stage_table';

/** Days that somebody waits for a victory before the stage yields. */
const patience: Curve = [
  [1, 1],
  [235, 1],
  [236, 3.3],
  [360, 3.3],
];
/** By how much, at each further defeat. */
const weaker = 0.97;
/** Stages that nobody waits for become stronger where players are so much ahead of the calendar, as a part of it. */
const lead = 0.05;
const stronger = 1.04;

/** The enemies of somebody who has waited long enough become weaker, until he wins. */
export function yieldStage(id: number, daysWaited: number): void {
  if (id > lastByLevel && daysWaited >= valueAt(patience, id)) strengthenStage(id, weaker);
}

/**
 * Makes each stage as weak as whoever it held up most needed it. What nobody waited for, and most reached too early,
 * may become stronger.
 */
export function polish(lives: StageReport[][], mayHarden: boolean): void {
  for (const { id } of lives[0]) {
    if (id <= lastByLevel) continue;
    const reports = lives.flatMap((stages) => stages[id - 1] ?? []);
    const [level, percent, soldiers] = stageWaves[id];
    const needed = Math.min(...reports.map((stage) => stage.percent));
    if (needed < percent) setStage(id, [level, needed, soldiers]);
    else if (mayHarden && isTooEasy(reports)) strengthenStage(id, stronger);
  }
}

/** What players have by then: they may trust the score that a stage recommends. */
export function recommend(lives: StageReport[][]): Map<number, { score: number }> {
  const scores = new Map<number, { score: number }>();
  let score = 0;
  for (const { id } of lives[0]) {
    const owned = lives.flatMap((stages) => stages[id - 1]?.score ?? []).sort((a, b) => a - b);
    score = Math.max(score, Math.round(owned[Math.floor(owned.length / 2)] / 100) * 100);
    scores.set(id, { score });
  }
  return scores;
}

/** Most players win long before the day of the calendar, and nobody waits. */
function isTooEasy(reports: StageReport[]): boolean {
  const [{ id }] = reports;
  const days = reports.map(({ day }) => day).sort((a, b) => a - b);
  const isEarly = days[Math.floor(days.length / 2)] < plannedDay(id) * (1 - lead);
  return isEarly && reports.every(({ waited }) => waited < valueAt(patience, id) / 2);
}
