import type { Vec2 } from '../../engine/math';

/** The road of a map, in units. x is relative to the middle of the map, y to the first stage. */
export interface MapRoad {
  /** Points along the middle of the road, close to each other. */
  line: Vec2[];
  /** Positions of the stages. */
  stages: Vec2[];
  /** y of the last stage. */
  height: number;
  /** Vertical distance between two bends. */
  rise: number;
}

interface Plan {
  stages: number;
  /** Distance between two stages along the road. */
  step: number;
  rise: number;
  /** Distance from the map's middle to the start of each bend. */
  reach: number;
  /** How far the road can rise or fall on its way from one bend to the next. */
  sway: number;
}

const plans: Plan[] = [
  { stages: 5, step: 262, rise: 250, reach: 165, sway: 26 },
  { stages: 30, step: 136, rise: 236, reach: 170, sway: 22 },
  { stages: 50, step: 136, rise: 244, reach: 176, sway: 14 },
  { stages: 50, step: 136, rise: 240, reach: 170, sway: 34 },
  { stages: 50, step: 136, rise: 244, reach: 180, sway: 18 },
  { stages: 50, step: 136, rise: 248, reach: 184, sway: 8 },
  { stages: 50, step: 136, rise: 240, reach: 170, sway: 30 },
  { stages: 75, step: 136, rise: 240, reach: 172, sway: 26 },
];

/** Points of the road from one side of the map to the other, and of the bend there. */
function bend(row: number, { rise, reach, sway }: Plan): Vec2[] {
  const side = row % 2 ? -1 : 1;
  const y = row * rise;
  const tilt = ((row * 7) % 5) - 2;
  return [
    { x: -side * reach, y },
    { x: 0, y: y + (sway * tilt) / 2 },
    { x: side * reach, y: y + tilt * 4 },
    { x: side * (reach + rise * 0.4), y: y + rise / 2 },
  ];
}

/** A smooth curve through all points, with `parts` points for each given one. */
function curve(points: Vec2[], parts: number): Vec2[] {
  const at = (i: number) => points[Math.min(points.length - 1, Math.max(0, i))];
  const between = (a: number, b: number, c: number, d: number, t: number) =>
    b + ((c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * (b - c) + d - a) * t ** 3) / 2;
  return points.slice(0, -1).flatMap((_point, i) =>
    Array.from({ length: parts }, (_, part) => {
      const four = [at(i - 1), at(i), at(i + 1), at(i + 2)];
      const along = (axis: 'x' | 'y') =>
        between(four[0][axis], four[1][axis], four[2][axis], four[3][axis], part / parts);
      return { x: along('x'), y: along('y') };
    }),
  );
}

export function mapRoad(age: number): MapRoad {
  const plan = plans[age - 1];
  const length = plan.step * plan.stages;
  const rows = Math.ceil(length / (2 * plan.reach + plan.rise)) + 1;
  const line = curve(Array.from({ length: rows }, (_, row) => bend(row, plan)).flat(), 16);
  const stages = [line[0]];
  const walked = [line[0]];
  let remaining = plan.step;
  for (let i = 1; i < line.length && stages.length < plan.stages; i++) {
    const [from, to] = [line[i - 1], line[i]];
    const distance = Math.hypot(to.x - from.x, to.y - from.y);
    walked.push(to);
    if (distance >= remaining) {
      const part = remaining / distance;
      stages.push({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
      remaining += plan.step;
    }
    remaining -= distance;
  }
  return { line: walked, stages, height: stages.at(-1)!.y, rise: plan.rise };
}
