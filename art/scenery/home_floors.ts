/** The ground of the home base in each age. */
import { dark, light, line, linear, mix, n, path, rect, repeat } from '../kit';
import { seededRandom } from './scenery';

/** Size of the picture and y of its horizon. */
export interface Land {
  width: number;
  height: number;
  horizon: number;
}

type Stroke = [color: string, width: number, extra?: string];

export interface Floor {
  color: string;
  /** Draws the ground below the roads. Default: lighter and darker patches, with tufts of grass. */
  surface?: (land: Land) => string;
  /** The strokes of a road, the lowest first. Each one is drawn for all roads before the next, so that crossings join. */
  way: Stroke[];
  /** Colour of the light on the land. */
  light?: string;
  /** Draws a wall, houses or a hedge in front of the trees at the horizon. */
  border?: (land: Land) => string;
  /** Icons beside the buildings. Default: those of `landIcons`. */
  things?: string[];
  /** Roads have corners instead of curves. */
  built?: boolean;
  /** Moves the trees at the sides down, away from the streets. */
  treesLower?: number;
}

const trail = (earth: string): Stroke[] => [
  [dark(earth, 0.28), 52, 'transform="translate(0 5)"'],
  [earth, 48],
  [light(earth, 0.35), 26, 'transform="translate(0 -2)"'],
];

/** Rows of stones, smaller in the distance. */
function paving({ width, height, horizon }: Land, size: number, joint: string, tones: string[]): string {
  const random = seededRandom(size);
  const from = horizon + 40;
  let drawn = rect(0, from, width, height - from, 0, joint);
  for (let y = from; y < height; ) {
    const high = size * (0.6 + (0.7 * (y - from)) / (height - from));
    for (let x = -random() * high * 2; x < width; ) {
      const wide = high * (1.3 + random());
      const tone = tones[Math.floor(random() * tones.length)]!;
      drawn += rect(n(x + 1.2), n(y + 1.2), n(wide - 2.4), n(high - 2.4), n(high * 0.28), tone);
      x += wide;
    }
    y += high;
  }
  return drawn;
}

/** Patches of a colour, such as grass or soot. */
function stains({ width, height, horizon }: Land, count: number, paint: string): string {
  const random = seededRandom(count);
  return repeat(count, () => {
    const y = horizon + 60 + random() * (height - horizon - 60);
    const size = 40 + random() * 90;
    return `<ellipse cx="${n(random() * width)}" cy="${n(y)}" rx="${n(size)}" ry="${n(size * 0.3)}" fill="${paint}"/>`;
  });
}

function ringWall({ width, horizon }: Land): string {
  const stone = '#b4bac8';
  const foot = horizon + 78;
  const wall = (x: number, wide: number, high: number, merlon: number) =>
    repeat(Math.ceil(wide / (merlon * 1.8)), (i) =>
      rect(n(x + i * merlon * 1.8), foot - high - merlon * 0.7, merlon, merlon, 2, light(stone, 0.2)),
    ) +
    rect(x, foot - high, wide, high, 2, linear([light(stone, 0.25), stone, dark(stone, 0.16)])) +
    rect(x, foot - high + 7, wide, 4, 0, dark(stone, 0.2), 'opacity=".5"');
  const tower = (x: number) =>
    wall(x - 26, 52, 92, 10) +
    path(
      `M${x - 6} ${foot - 50}V${foot - 66}Q${x} ${foot - 74} ${x + 6} ${foot - 66}V${foot - 50}Z`,
      '#4a4560',
    ) +
    path(
      `M${x - 10} ${foot - 42}H${x + 10}V${foot - 14}L${x} ${foot - 20}L${x - 10} ${foot - 14}Z`,
      '#3f6fd8',
    );
  return (
    rect(0, foot - 4, width, 12, 6, dark(stone, 0.35), 'opacity=".35"') +
    wall(0, width, 46, 12) +
    [60, 400, 870, 1010].map(tower).join('')
  );
}

/** A row of workers' houses. */
function terrace({ width, horizon }: Land): string {
  const foot = horizon + 80;
  const random = seededRandom(55);
  return repeat(Math.ceil(width / 58), (i) => {
    const x = i * 58;
    const high = 34 + random() * 16;
    const brick = mix('#a85f49', '#7d4c4a', random());
    const chimney = x + 10 + random() * 30;
    return (
      rect(n(chimney), n(foot - high - 40), 9, 34, 1, dark(brick, 0.2)) +
      path(
        `M${x - 3} ${n(foot - high)}L${x + 29} ${n(foot - high - 24)}L${x + 61} ${n(foot - high)}Z`,
        '#4b5068',
      ) +
      rect(x, n(foot - high), 58, n(high), 0, linear([light(brick, 0.12), brick])) +
      [10, 36].map((dx) => rect(x + dx, n(foot - high + 9), 11, 14, 2, '#ffd98a')).join('')
    );
  });
}

/** A hedge with street lamps. */
function hedge({ width, horizon }: Land): string {
  const foot = horizon + 78;
  return (
    rect(-10, foot - 26, width + 20, 30, 12, linear(['#6fc05a', '#3f9550'])) +
    repeat(9, (i) => {
      const x = 40 + i * 120;
      return (
        line(`M${x} ${foot + 4}V${foot - 62}H${x + 16}`, '#5d6d85', 4) +
        rect(x + 10, foot - 64, 16, 6, 3, '#fff3b0')
      );
    }) +
    rect(0, foot + 2, width, 8, 0, '#d9dfe6')
  );
}

const sandy = mix('#8fce4a', '#f2d49a', 0.72);

export const floors: Record<number, Floor> = {
  1: { color: '#8fce4a', way: trail(sandy) },
  2: { color: '#dff1fb', way: trail('#b9cfe6') },
  3: { color: '#ecc878', way: trail(mix('#ecc878', '#f2d49a', 0.72)) },
  4: {
    color: '#c6c8c4',
    built: true,
    surface: (land) =>
      paving(land, 36, '#b3b8a6', ['#cdcfc9', '#c7c9c3', '#d3d4cc', '#c9cabf']) +
      stains(land, 24, '#8fc46a66'),
    way: [
      ['#a3a596', 54],
      ['#e2dcc6', 46],
      ['#efe9d4', 22],
    ],
    light: '#fff2b0',
    border: ringWall,
    things: ['ewe', 'shield', 'sheaf-of-rice', 'horse', 'bucket', 'wood'],
  },
  5: {
    color: '#8f7b70',
    built: true,
    surface: (land) =>
      paving(land, 24, '#75625c', ['#8c786e', '#857067', '#947f73', '#7f6b64']) +
      stains(land, 22, '#4a384033'),
    // A street with rails.
    way: [
      ['#57474a', 56],
      ['#a8948a', 48],
      ['#6b5a5c', 24],
      ['#a8948a', 18],
    ],
    light: '#ffb35c',
    border: terrace,
    things: ['oil-drum', 'gear', 'brick', 'wheel', 'nut-and-bolt', 'bucket'],
  },
  6: {
    color: '#93d470',
    built: true,
    surface: ({ width, height, horizon }) =>
      repeat(Math.ceil(width / 80), (i) =>
        rect(i * 80, horizon + 40, 40, height - horizon - 40, 0, '#ffffff', 'opacity=".13"'),
      ),
    way: [
      ['#dfe5ea', 58],
      ['#747f90', 46],
      ['#ffffff', 4, 'stroke-dasharray="18 20" opacity=".9"'],
    ],
    light: '#ffffff',
    border: hedge,
    treesLower: 48,
    things: ['postbox', 'bicycle', 'vertical-traffic-light', 'taxi', 'potted-plant', 'bus-stop'],
  },
  // A row of lights marks the road.
  7: {
    color: '#cfe6fa',
    way: [
      ['#8fb0dc', 54],
      ['#eef7ff', 46],
      ['#22c9d6', 6, 'stroke-dasharray="0 34"'],
    ],
  },
  // Tracks of rovers.
  8: {
    color: '#e0764a',
    way: [
      ['#eaa06c', 58],
      ['#c4663f', 38],
      ['#eaa06c', 20],
    ],
  },
};
