import { type Curve, valueAt } from '../src/data/curve';
import { stageWaves } from '../src/data/stage_waves';
import { plannedDay } from './calendar';
import { lastByLevel } from './measure';
import type { StageReport } from './play';
import { setStage, strengthenStage } from './stage_table';

/** Days without a victory after which a stage becomes weaker. */
const patience: Curve = [
  [1, 1],
  [235, 1],
  [236, 2],
  [360, 2],
];
/** The enemies' strength is multiplied by this after each further defeat. */
const weaker = 0.97;
/** Part of the planned days. A stage that stops no player becomes stronger if most players win it this much earlier. */
const lead = 0.05;
const stronger = 1.04;

/** Makes a stage weaker if the player has waited too long for a victory. */
export function yieldStage(id: number, daysWaited: number): void {
  if (id > lastByLevel && daysWaited >= valueAt(patience, id)) strengthenStage(id, weaker);
}

/**
 * Sets each stage to the lowest strength that any of the players needed. With `mayHarden`, a stage that stopped no player
 * and that most won too early becomes stronger.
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

/** The recommended score of each stage: the score that players have when they win it. */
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

/** Whether most players win much earlier than planned, without waiting. */
function isTooEasy(reports: StageReport[]): boolean {
  const [{ id }] = reports;
  const days = reports.map(({ day }) => day).sort((a, b) => a - b);
  const isEarly = days[Math.floor(days.length / 2)] < plannedDay(id) * (1 - lead);
  return isEarly && reports.every(({ waited }) => waited < valueAt(patience, id) / 2);
}
