import { sStageConfig } from '../src/data/stage_config';
import { plannedDay } from './calendar';
import type { StageReport } from './play';
import { lastByLevel } from './trim';

/** Days before or after the plan that call for no change. */
const tolerance = 0.3;
/** Tries after which a stage, or the last one before a chest, holds players up. */
const patience = { plain: 4, peak: 9 };

const isPeak = (id: number): boolean => Number(sStageConfig.config[id].name.split('-')[1]) % 5 === 0;

const middle = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

/**
 * By how much each stage should be stronger or weaker, as a factor, after what some players have gone through: weaker
 * where they were held up, and stronger where they were ahead of the plan.
 */
export function correct(campaigns: StageReport[][], step: number): Map<number, number> {
  const factors = new Map<number, number>();
  for (const { id } of Object.values(sStageConfig.config)) {
    if (id <= lastByLevel) continue;
    const reports = campaigns.flatMap((stages) => stages.find((stage) => stage.id === id) ?? []);
    // Somebody gave up here, or before.
    if (reports.length < campaigns.length) {
      const isWall = campaigns.some((stages) => stages.length === id - 1);
      factors.set(id, isWall ? 1 - 2 * step : 1);
      continue;
    }
    const lead = plannedDay(id) - middle(reports.map(({ day }) => day));
    const tries = reports.reduce((sum, report) => sum + report.tries, 0) / reports.length;
    const most = isPeak(id) ? patience.peak : patience.plain;
    if (tries > most) factors.set(id, 1 - step * Math.min(2, tries / most));
    else if (lead > tolerance && tries < most / 2) factors.set(id, 1 + step * (isPeak(id) ? 1 : 0.6));
    else if (lead < -tolerance && tries > 1) factors.set(id, 1 - step / 2);
  }
  return factors;
}
