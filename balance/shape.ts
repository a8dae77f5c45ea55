import { type Curve, valueAt } from '../src/data/curve';
import { sStageConfig } from '../src/data/stage_config';
import { type Limit, lastByLevel } from './trim';

/** The easiest of the five stages before a chest asks for so much less than what the player can do on its day. */
const reliefs: Curve = [
  [50, 0.14],
  [135, 0.1],
  [235, 0.06],
  [360, 0.04],
];

export interface Shape {
  /** Of the enemies' cards. */
  level: number;
  percent: number;
  /** Recommended. */
  score: number;
}

/** What every stage asks for, from the limits of several players. Nobody shall be stopped for want of luck. */
export function shape(found: Limit[]): Map<number, Shape> {
  const shapes = new Map<number, Shape>();
  let score = 0;
  for (const { id, name } of Object.values(sStageConfig.config)) {
    const limits = found.filter((limit) => limit.id === id).sort((a, b) => a.percent - b.percent);
    const scores = limits.map((limit) => limit.score).sort((a, b) => a - b);
    score = Math.max(score, Math.round(scores[0] / 100) * 100);
    const place = (Number(name.split('-')[1]) - 1) % 5;
    const [{ percent }, next] = limits;
    if (id <= lastByLevel) {
      const level = earlyLevel(id, Math.min(...limits.map((limit) => limit.level)), place === 4);
      shapes.set(id, { level, percent, score });
      continue;
    }
    const relief = valueAt(reliefs, id) * (1 - place / 4);
    const strength = (100 + (percent + next.percent) / 2) * (1 - relief);
    shapes.set(id, { level: limits[0].level, percent: Math.max(0, Math.round(strength - 100)), score });
  }
  return shapes;
}

/** The first stages are for learning. */
function earlyLevel(id: number, limit: number, isPeak: boolean): number {
  if (id < 6) return 1;
  if (id < 10) return Math.max(1, Math.min(3, limit - 3));
  return Math.max(1, isPeak ? limit - 1 : limit - 2);
}
