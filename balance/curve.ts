/*
 * Turns the simulated campaigns of several kinds of players into one SVG picture, returned as
 * text. `drawCurve` makes lines of stage and value from the reports, adds the planned days and
 * recommended scores as dashed lines, and gives each group of lines to `panel`. A panel finds its
 * own vertical scale, but the horizontal scale is shared, so a stage stands at the same place in
 * all of them.
 */
import { sStageConfig } from '../src/data/stage_config';
import { plannedDay } from './calendar';
import type { PlayerName } from './habits';
import type { StageReport } from './play';

/**
 * Pixels: a panel's plot is `width` by `height`, `gap` lies above each panel and below the last,
 * and `edge` is the margin on both sides.
 */
const [width, height, gap, edge] = [1200, 210, 36, 70];
const colours: Record<PlayerName, string> = {
  plain: '#e4572e',
  hasty: '#2e86ab',
  narrow: '#7a9e3b',
  idle: '#888888',
};
const soil = ['#fff6e5', '#f3ead6'];

type Point = [stage: number, value: number];
interface Line {
  colour: string;
  points: Point[];
  isDashed?: boolean;
}

const stages = Object.values(sStageConfig.config);
/**
 * Uses the id as a position, so the lines fill the width exactly only if ids run from 1 to the
 * number of stages.
 */
const x = (stage: number): number => edge + (stage / stages.length) * width;

/** Draws the days, tries, battle lengths and scores of each stage. */
export function drawCurve(campaigns: Record<PlayerName, StageReport[]>): string {
  const names = Object.keys(campaigns) as PlayerName[];
  // A line has points only for the stages in that player's reports, so it ends early if the
  // reports do.
  const lines = (value: (stage: StageReport) => number, who = names): Line[] =>
    who.map((name) => ({
      colour: colours[name],
      points: campaigns[name].map((stage): Point => [stage.id, value(stage)]),
    }));
  const plan: Line = {
    colour: '#555555',
    points: stages.map(({ id }): Point => [id, plannedDay(id)]),
    isDashed: true,
  };
  const recommended: Line = {
    colour: '#555555',
    points: stages.map((row): Point => [row.id, row.recommendBattleScore / 1000]),
    isDashed: true,
  };
  const panels = [
    panel('days since the start (dashed: planned)', [plan, ...lines(({ day }) => day)]),
    panel(
      'tries',
      lines(({ tries }) => tries, ['plain']),
    ),
    panel(
      'seconds of the battle',
      lines(({ seconds }) => seconds, ['plain']),
    ),
    panel('score in thousands (dashed: recommended)', [
      recommended,
      ...lines(({ score }) => score / 1000, ['plain']),
    ]),
  ];
  const total = (height + gap) * panels.length + gap;
  const legend = names.map((name, i) => text(edge + 110 * i, 24, name, colours[name])).join('');
  // Panels start 246 pixels apart, at 36, 282, 528 and 774, which leaves the first 36 for the
  // legend.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width + 2 * edge}" height="${total}" font-family="sans-serif" font-size="14"><rect width="100%" height="100%" fill="white"/>${legend}${panels.map((each, i) => `<g transform="translate(0 ${gap + i * (height + gap)})">${each}</g>`).join('')}</svg>`;
}

function panel(title: string, lines: Line[]): string {
  // At least 1, so that a panel with only zeros, or without points, doesn't divide by zero.
  const top = Math.max(1, ...lines.flatMap(({ points }) => points.map(([, value]) => value)));
  // SVG counts downwards, so 0 lies at 210 and `top` at 24, below the title. With a top of 40, the
  // value 20 lies at 210 - 0.5 * 186 = 117.
  const y = (value: number) => height - (value / top) * (height - 24);
  const ages = [1, 2, 3, 4, 5, 6, 7, 8].map((age) => {
    // Needs at least two stages in each age, because `end` comes from `rest`. The band starts at
    // `from - 1`, where the band of the age before ends.
    const [from, ...rest] = stages.filter((row) => row.age === age).map(({ id }) => id);
    const end = rest.at(-1)!;
    return `<rect x="${x(from - 1)}" width="${x(end) - x(from - 1)}" height="${height}" fill="${soil[age % 2]}"/>`;
  });
  const drawn = lines.map(({ colour, points, isDashed }) => {
    const path = points.map(([stage, value]) => `${x(stage).toFixed(1)},${y(value).toFixed(1)}`).join(' ');
    return `<polyline points="${path}" fill="none" stroke="${colour}" stroke-width="1.5"${isDashed ? ' stroke-dasharray="5 4"' : ''}/>`;
  });
  // `toPrecision` can give an exponent, such as 1.23e+3 for 1234. `Number` turns that back into
  // 1230.
  const scale = [0, top / 2, top].map((value) => text(8, y(value), String(Number(value.toPrecision(3)))));
  // Later elements cover earlier ones, so the age bands must come first.
  return [...ages, ...drawn, ...scale, text(edge + 8, 18, title)].join('');
}

const text = (left: number, base: number, words: string, colour = '#333333'): string =>
  `<text x="${left}" y="${base}" fill="${colour}">${words}</text>`;
