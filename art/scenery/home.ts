/*
 * Draws the scenery of the home for an age: the large backdrop with roads and trees, the bushes at
 * the lower edge, the clouds and the icon that crosses the land. The backdrop combines the roads
 * and building places of the land's plan with the colours and painters of the age's floor. Plans
 * count from the centre with y upwards, while ponds and wild icons use design units from the top
 * left, so both are converted to picture coordinates. Random details come from generators seeded
 * by the age, and the order of the calls decides which value each detail gets.
 */
import type { Vec2 } from '../../src/engine/math';
import { landPlans } from '../../src/home/land/land_plans';
import {
  ages,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  mix,
  n,
  type Picture,
  radial,
  rect,
  repeat,
  svg,
} from '../kit';
import { floors } from './home_floors';
import { cloud, farScenery, landIcons, seededRandom, stand } from './scenery';

/** Larger than the design of 720 x 1280, so that it also fills tall phones and tablets. */
const width = 1040;
const height = 1640;
/**
 * `left` and `top` (160 and 180) are where the 720 x 1280 design begins in the picture. Add them
 * to design units to get picture coordinates.
 */
const left = (width - 720) / 2;
const top = (height - 1280) / 2;
const horizon = top + 250;

/** The path of a road through the points of the land's plan. With `built`, it has corners instead of curves. */
function wayLine(way: Vec2[], built: boolean): string {
  // Clamps the index, so that the first and last points count as their own neighbours and the
  // curve needs no special case at its ends.
  const at = (i: number) => way[Math.max(0, Math.min(way.length - 1, i))]!;
  // Roads that leave the screen continue to the edge of the picture.
  const spot = ({ x, y }: Vec2) => `${n(width / 2 + (Math.abs(x) < 400 ? x : x * 1.4))} ${n(height / 2 - y)}`;
  // Points with x of 400 or more are stretched: 400 becomes 560, which is beyond the picture's
  // half width of 520.
  return way.reduce((drawn, point, i) => {
    if (!i || built) return `${drawn}${i ? 'L' : 'M'}${spot(point)}`;
    // The curve at a point is parallel to the line between its neighbours.
    const handle = (j: number, side: number) => {
      // A handle lies a sixth of the distance between the neighbours away from its point. With x
      // at 0, 60 and 120, the handles of the middle point are at 40 and 80. Both lie on one line
      // through the point, so the road has no kink there.
      const [before, here, after] = [at(j - 1), at(j), at(j + 1)];
      return spot({
        x: here.x + ((after.x - before.x) * side) / 6,
        y: here.y + ((after.y - before.y) * side) / 6,
      });
    };
    return `${drawn}C${handle(i - 1, 1)} ${handle(i, -1)} ${spot(point)}`;
  }, '');
}

/** Icons that fill the land of the first ages, which have few buildings: name, x, y and size, in design units. */
const wilds: Record<number, [string, number, number, number][]> = {
  1: [
    ['palm-tree', 474, 392, 118],
    ['deciduous-tree', 548, 404, 104],
    ['palm-tree', 622, 418, 132],
    ['sauropod', 600, 476, 128],
    ['hibiscus', 486, 440, 44],
    ['herb', 690, 470, 50],
    ['rock', 420, 432, 46],
    ['palm-tree', 36, 700, 138],
    ['deciduous-tree', 108, 716, 112],
    ['palm-tree', 176, 742, 126],
    ['nest-with-eggs', 262, 706, 64],
    ['herb', 232, 752, 46],
    ['bone', 56, 752, 46],
    ['t-rex', 618, 946, 126],
    ['palm-tree', 690, 930, 134],
    ['rock', 540, 962, 58],
    ['hibiscus', 500, 934, 44],
    ['deciduous-tree', 470, 900, 96],
    ['seedling', 560, 1060, 46],
  ],
  2: [
    ['evergreen-tree', 44, 668, 78],
    ['mammoth', 122, 664, 82],
    ['rock', 196, 668, 38],
    ['snowman', 362, 712, 76],
    ['evergreen-tree', 300, 700, 62],
    ['wood', 540, 662, 40],
    ['evergreen-tree', 606, 664, 84],
    ['evergreen-tree', 668, 672, 70],
  ],
};

/** Ponds: x, y and size, in design units. */
const ponds: Record<number, [number, number, number][]> = { 1: [[300, 420, 92]] };

function pond([x, y, size]: [number, number, number], shore: string): string {
  // An ellipse around the pond's centre, `grow` wider than the water on each side. Height grows by
  // only 0.6 of that, to keep the flat perspective. For size 92, the shore is 104 by 34.8 and the
  // water 92 by 27.6.
  const shape = (grow: number, fill: string, dy = 0) =>
    ellipse(left + x, top + y + dy, size + grow, n(size * 0.3 + grow * 0.6), fill);
  return (
    shape(12, shore) +
    shape(0, linear(['#2f8fd0', '#5ccaf2'])) +
    shape(-7, linear(['#49b4ea', '#8fe6fb']), 4) +
    ellipse(left + x - size * 0.3, top + y - 4, n(size * 0.3), 4, '#ffffff', 'opacity=".6"') +
    ellipse(left + x + size * 0.25, top + y + 9, n(size * 0.22), 3, '#ffffff', 'opacity=".5"')
  );
}

export function homeBackdrop(age: number): Picture {
  const {
    color: ground,
    surface,
    way,
    border,
    built = false,
    treesLower = 0,
    things,
    light: shine = '#fffbd0',
  } = floors[age]!;
  const land = { width, height, horizon };
  // The forest, the rims, the patches and the tufts take their numbers from this one generator, in
  // that order. An extra call in one of them changes everything drawn after it.
  const random = seededRandom(age * 31);
  const ways = landPlans[age]!.ways.map((points) => wayLine(points, built)).join('');
  const wild = (wilds[age] ?? []).map(([icon, x, y, size]) => ({ x: left + x, y: top + y, size, icon }));
  // Sorted by y, so that nearer trees cover farther ones. The index after sorting picks the kind
  // of tree and its direction, so an added wild icon also changes the trees that follow it.
  const grove = [...forest(random), ...rims(random, treesLower), ...wild]
    .sort((a, b) => a.y - b.y)
    .map(({ x, y, size, icon }, i) => {
      const { trees } = landIcons[age]!;
      return { y, drawn: stand(icon ?? trees[i % trees.length]!, x, y, size, i % 2 === 0) };
    });
  // The trees of the forest stand at most 40 below the horizon, so a border hides their feet. The
  // rims begin at 216 below it and stay in front. Without a border, this is false for every tree
  // and all are drawn in the second pass.
  const behindBorder = ({ y }: { y: number }) => !!border && y < horizon + 60;

  return svg(
    width,
    height,
    farScenery(age, width, height, horizon) +
      rect(
        0,
        horizon,
        width,
        height - horizon,
        0,
        linear([mix(ground, ages[age]!.sky[1], 0.35), [0.18, light(ground, 0.1)], dark(ground, 0.14)]),
      ) +
      (surface?.(land) ?? patches(ground, random)) +
      ellipse(width * 0.4, horizon + 330, 620, 420, radial([`${shine}77`, `${shine}00`])) +
      (ponds[age] ?? []).map((water) => pond(water, '#f4dfb4')).join('') +
      way.map(([color, size, extra]) => line(ways, color, size, extra)).join('') +
      (surface ? '' : tufts(ground, random)) +
      grove
        .filter(behindBorder)
        .map(({ drawn }) => drawn)
        .join('') +
      (border?.(land) ?? '') +
      grove
        .filter((each) => !behindBorder(each))
        .map(({ drawn }) => drawn)
        .join('') +
      beside(things ?? [...landIcons[age]!.things, ...landIcons[age]!.plants], age),
    { alone: true, scale: 1.2, quality: 80 },
  );
}

/**
 * Position in picture coordinates, not design units. Without an `icon`, the grove picks one of the
 * age's trees.
 */
interface Standing {
  x: number;
  y: number;
  size: number;
  icon?: string;
}

/** Trees at the horizon. */
const forest = (random: () => number): Standing[] =>
  Array.from({ length: 26 }, (_, i) => {
    // Three staggered rows at y 452, 461 and 470. Each tree keeps to its own strip of 40 in x, so
    // the random shift leaves no large gap.
    const y = horizon + 22 + (i % 3) * 9;
    return { x: (i + random() * 0.9) * (width / 26), y, size: 44 + (i % 3) * 14 + random() * 18 };
  });

/** Trees along both sides. Most of them are outside the screen of a phone. */
const rims = (random: () => number, lower: number): Standing[] =>
  Array.from({ length: 14 }, (_, i) => {
    // Two trees on each side between two streets.
    const row = i >> 1;
    // Each pair of rows moves down by 269, and the second row of a pair by 110 more. For i = 7,
    // row is 3, so y is 646 + 269 + 110 = 1025, plus `lower` and up to 20.
    const y = horizon + 216 + lower + (row >> 1) * 269 + (row % 2) * 110 + random() * 20;
    // Between 136 and 170, around the design's left edge at 160. Odd trees mirror this to the
    // right side.
    const inward = left - 24 + random() * 34;
    return { x: i % 2 ? width - inward : inward, y, size: 84 + (y / height) * 56 };
  });

/** Icons at the edges of the screen, beside the outer buildings. */
const beside = (icons: string[], age: number): string =>
  age < 3
    ? ''
    : landPlans[age]!.places.filter(({ x }) => x)
        .sort((a, b) => b.y - a.y)
        .map(({ x, y }, i) =>
          stand(icons[i % icons.length]!, width / 2 + Math.sign(x) * 334, height / 2 - y - 4, 46, x > 0),
        )
        .join('');

const patches = (ground: string, random: () => number): string =>
  repeat(26, () => {
    const y = horizon + 60 + random() * (height - horizon - 60);
    // Grows with y for perspective: about 83 at the top of the land and 160 at the bottom.
    const size = 50 + (y / height) * 110;
    const paint = random() > 0.5 ? light(ground, 0.22) : dark(ground, 0.1);
    return ellipse(n(random() * width), n(y), n(size), n(size * 0.26), paint, 'opacity=".5"');
  });

const tufts = (ground: string, random: () => number): string =>
  repeat(70, () => {
    const [x, y] = [random() * width, horizon + 50 + random() * (height - horizon - 70)];
    const size = 5 + (y / height) * 7;
    // About 70 of 100 are blades of grass, and the rest are pale dots.
    return random() > 0.3
      ? line(
          `M${n(x - size)} ${n(y - size)}Q${n(x - size * 0.3)} ${n(y - size * 0.4)} ${n(x)} ${n(y)}M${n(x)} ${n(y - size * 1.4)}V${n(y)}M${n(x + size)} ${n(y - size)}Q${n(x + size * 0.3)} ${n(y - size * 0.4)} ${n(x)} ${n(y)}`,
          dark(ground, 0.28),
          3,
          'opacity=".55"',
        )
      : ellipse(n(x), n(y), n(size * 0.9), n(size * 0.6), light(ground, 0.6), 'opacity=".8"');
  });

/** Bushes and flowers at the lower edge of the home, 1040 x 190. */
export function homeFront(age: number): Picture {
  // The age's own ground colour, not the floor's colour that the backdrop uses.
  const { ground } = ages[age];
  const random = seededRandom(age * 53);
  const { plants, things } = landIcons[age];
  const bushes = repeat(17, (i) => {
    const x = i * 64 + random() * 20;
    // 0 in the middle and about 1 at the sides, so the bushes rise from 36 to about 114 and leave
    // the centre low. Their centres lie at y 196, below the picture, so only the upper parts show.
    const edge = Math.abs(x - width / 2) / (width / 2);
    const rise = 36 + edge * 78;
    return ellipse(n(x), 196, 62, n(rise), linear([light(dark(ground, 0.1), 0.12), dark(ground, 0.36)]));
  });
  const flowers = repeat(10, (i) => {
    // Five icons go inwards from each edge of the design: 160 to 344 on the left and 880 to 696 on
    // the right. The middle stays free.
    const x = i < 5 ? left + i * 46 : width - left - (i - 5) * 46;
    // Only i = 2 and i = 6 take a thing; the others are plants.
    const set = i % 4 === 2 ? things : plants;
    return stand(set[i % set.length], x, 150 + (i % 5) * 9, 60 - (i % 5) * 5, i >= 5);
  });
  return svg(width, 190, bushes + flowers, { group: `age${age}`, scale: 1.2 });
}

/**
 * The opacity is on the group, so overlapping parts of a cloud don't show through each other. From
 * age 7 on, clouds are fainter.
 */
export const homeCloud = (age: number, size: number): Picture =>
  svg(
    size,
    size / 2,
    `<g opacity="${age >= 7 ? 0.55 : 0.92}">${cloud(size, mix('#ffffff', ages[age].sky[0], 0.25))}</g>`,
    { scale: 1, group: `age${age}` },
  );

/** An animal or vehicle that crosses the land. */
export const wanderer = (age: number): Picture => ({
  ...emoji(landIcons[age].far[0], { size: 120 }),
  group: `age${age}`,
});
