import { type Curve, valueAt } from '../src/data/curve';
import { fubenWaves } from '../src/data/fuben_waves';
import { sStageConfig } from '../src/data/stage_config';
import { lastByLevel, type Measure } from './measure';

/** Part by which the easiest of the five stages before a chest is weaker than what players can beat. */
const reliefs: Curve = [
  [50, 0.14],
  [135, 0.1],
  [235, 0.05],
  [360, 0.03],
];
/** Index in the players sorted by ability. The stages are made for this player, the second weakest. */
const unlucky = 1;
/** Number of stages before and after a stage over which a player's ability is averaged. */
const neighbours = 5;

export interface Shape {
  /** Level of the enemies' cards, in an early stage. */
  level?: number;
  /** Extra strength in percent, in a later stage. */
  percent?: number;
  /** The recommended score. */
  score: number;
}

/** Computes the difficulty of every stage from the measurements of several players. */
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
    // Some stages have soldiers that are harder to beat for all players.
    const hardness = mean(limits.map((limit, i) => limit.get(id)! - abilities[i].get(id)!));
    const ability = sorted(abilities.map((each) => each.get(id)!))[unlucky];
    const place = (Number(name.split('-')[1]) - 1) % 5;
    const relief = valueAt(reliefs, id) * (1 - place / 4);
    const strength = Math.exp(ability + hardness) * (1 - relief);
    shapes.set(id, { percent: Math.max(0, Math.round(strength - 100)), score });
  }
  return shapes;
}

/** Computes the levels of the enemies' cards in the dungeons. */
export function shapeDungeons(measured: Measure[][]): Map<number, number> {
  const levels = new Map<number, number[]>();
  for (const { id, level } of measured.flat()) {
    if (id in fubenWaves) levels.set(id, [...(levels.get(id) ?? []), level!]);
  }
  return new Map([...levels].map(([id, found]) => [id, sorted(found)[Math.min(unlucky, found.length - 1)]]));
}

/** Replaces each value by the mean of it and its neighbours. */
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
