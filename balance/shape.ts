import { type Curve, valueAt } from '../src/data/curve';
import { fubenWaves } from '../src/data/fuben_waves';
import { sStageConfig } from '../src/data/stage_config';
import { lastByLevel, type Measure } from './measure';

/** The easiest of the five stages before a chest asks for so much less than what the player can do on its day. */
const reliefs: Curve = [
  [50, 0.14],
  [135, 0.1],
  [235, 0.05],
  [360, 0.03],
];
/** Players with less luck than the others: the stages are made for the second of them. */
const unlucky = 1;
/** Stages before and after that tell how strong a player is by then. */
const neighbours = 5;

export interface Shape {
  /** Of the enemies' cards, in an early stage. */
  level?: number;
  /** Extra strength, in a later one. */
  percent?: number;
  /** Recommended. */
  score: number;
}

/** What every stage asks for, from what several players can do. Nobody shall be stopped for want of luck. */
export function shape(measured: Measure[][]): Map<number, Shape> {
  const limits = measured.map(
    (player) => new Map(player.map(({ id, strength = 1 }) => [id, Math.log(strength)])),
  );
  const abilities = limits.map(smooth);
  const shapes = new Map<number, Shape>();
  let score = 0;
  for (const { id, name } of Object.values(sStageConfig.config)) {
    const reports = measured.map((player) => player.find((measure) => measure.id === id)!);
    const middle = sorted(reports.map((report) => report.score))[Math.floor(reports.length / 2)];
    score = Math.max(score, Math.round(middle / 100) * 100);
    if (id <= lastByLevel) {
      const levels = sorted(reports.map(({ level }) => level!));
      shapes.set(id, { level: levels[unlucky], score });
      continue;
    }
    // Some soldiers are harder to beat than their neighbours, for everybody.
    const hardness = mean(limits.map((limit, i) => limit.get(id)! - abilities[i].get(id)!));
    const ability = sorted(abilities.map((each) => each.get(id)!))[unlucky];
    const place = (Number(name.split('-')[1]) - 1) % 5;
    const relief = valueAt(reliefs, id) * (1 - place / 4);
    const strength = Math.exp(ability + hardness) * (1 - relief);
    shapes.set(id, { percent: Math.max(0, Math.round(strength - 100)), score });
  }
  return shapes;
}

/** The levels of the enemies' cards in the dungeons. */
export function shapeDungeons(measured: Measure[][]): Map<number, number> {
  const levels = new Map<number, number[]>();
  for (const { id, level } of measured.flat()) {
    if (id in fubenWaves) levels.set(id, [...(levels.get(id) ?? []), level!]);
  }
  return new Map([...levels].map(([id, found]) => [id, sorted(found)[Math.min(unlucky, found.length - 1)]]));
}

/** Of each value the mean with its neighbours. */
function smooth(values: Map<number, number>): Map<number, number> {
  return new Map(
    [...values.keys()].map((id) => {
      const near = Array.from({ length: 2 * neighbours + 1 }, (_, i) => id - neighbours + i);
      return [id, mean(near.filter((each) => each > lastByLevel).flatMap((each) => values.get(each) ?? []))];
    }),
  );
}

const mean = (values: number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;

const sorted = (values: number[]): number[] => [...values].sort((a, b) => a - b);
