/*
 * Builds the things in the first four lands and lists where they go. Each thing is SVG text that
 * stands on (0, 0), so one drawing can be used at many places with different scales. Constants
 * such as the castle are put together from the shared towers and walls when the module loads,
 * which is why helpers come before their users. The lists at the end combine them with trees,
 * mountains and houses.
 */
import { at, emoji, light, line, linear, path, rect, repeat } from '../../kit';
import { along, crown, house, type Land, mountain, pine, puffs, tower, wall, wood } from './parts';

const palm = at(emoji('palm-tree', { size: 32 }), 0, -48, { width: 100 });
/**
 * The animal is lifted by 0.46 of its width, so the lift grows along with it and the feet stay
 * near the ground. A width of 170 gives a lift of 78.2.
 */
const beast = (name: string, size: number) => at(emoji(name, { size: 32 }), 0, -size * 0.46, { width: size });

// ---------------------------------------------------------------- stone

const volcano =
  path('M-190 20Q-80 -50 -44 -172H44Q80 -50 190 20Z', linear(['#a8788f', '#7d5a86'])) +
  path('M10 -172H44Q80 -50 190 20H60Q30 -70 10 -172Z', '#4a2f6b', 'opacity=".28"') +
  path(
    'M-44 -172H44Q46 -140 32 -112Q20 -138 10 -66Q-4 -138 -18 -100Q-26 -140 -44 -172Z',
    linear(['#ffe066', '#ff7a35', '#f0503c']),
  ) +
  puffs(0, -190, 26, '#ffffff');

/** A tall rock with a green top. */
const pillar = (x: number, width: number, height: number) =>
  path(
    `M${x - width * 0.6} 20L${x - width * 0.42} ${-height}Q${x} ${-height - 16} ${x + width * 0.42} ${-height}L${x + width * 0.6} 20Z`,
    linear(['#e8b890', '#c08a78', '#93647a'], -75),
  ) +
  path(
    `M${x - width * 0.56} ${-height + 12}Q${x - width * 0.6} ${-height - 18} ${x - width * 0.2} ${-height - 20}Q${x + width * 0.1} ${-height - 36} ${x + width * 0.36} ${-height - 16}Q${x + width * 0.64} ${-height - 10} ${x + width * 0.54} ${-height + 14}Q${x + width * 0.3} ${-height + 2} ${x + width * 0.1} ${-height + 20}Q${x - width * 0.2} ${-height + 2} ${x - width * 0.56} ${-height + 12}Z`,
    linear(['#a8e070', '#62b84c']),
  );
/**
 * The tallest rock comes last and stands in front. Its foot runs from -42 to 42 and overlaps both
 * neighbours, so the three look like one group.
 */
const cliffs = pillar(-54, 56, 92) + pillar(46, 50, 76) + pillar(0, 70, 138);

/**
 * The two poles cross at (0, -58), exactly the height of the tent's top, and stick out 12 above
 * it.
 */
const tent =
  path('M-34 6L-4 -58H4L34 6Z', linear(['#f0b070', '#b87a4a'])) +
  path('M-10 6L0 -30L10 6Z', '#6b3f3a') +
  line('M-8 -70L4 -52M8 -70L-4 -52', '#8a5a34', 5);

// ---------------------------------------------------------------- ice

const glacier =
  path('M-110 20L-96 -92L-60 -70L-34 -128L10 -98L44 -140L84 -84L112 20Z', linear(['#eafaff', '#8fc8f0'])) +
  path('M-34 -128L10 -98L0 20H-44ZM44 -140L84 -84L112 20H58Z', '#4f8fd8', 'opacity=".3"') +
  line('M-80 -60L-70 0M24 -70L20 -10', '#ffffff', 5, 'opacity=".8"');

/**
 * The door is painted last because the lowest line of the snow blocks runs across the full width
 * and would otherwise cut through it.
 */
const igloo =
  path('M-44 6V-4A44 42 0 0 1 44 -4V6Z', linear(['#ffffff', '#b4daf5'])) +
  line('M-40 -18H40M-28 -34H28M-14 -46V-34M14 -46V-34M-24 -34V-18M24 -34V-18', '#8fbfe6', 2.5) +
  path('M-14 6V-6A14 14 0 0 1 14 -6V6Z', '#4a6fa8');

// ---------------------------------------------------------------- ancient

const pyramid =
  path('M-170 20L0 -176L170 20Z', linear(['#ffdf9a', '#eab060'])) +
  path('M0 -176L170 20H40Z', '#a8603c', 'opacity=".42"') +
  line('M-42 -124H16M-84 -76H24M-126 -28H32', '#c98a4a', 4, 'opacity=".4"');

/**
 * Each floor is 34 higher and 10 narrower than the one below. The five walls are painted before
 * the five roofs, so each of the lower roofs covers the place where two walls meet. Putting wall
 * and roof in one loop would paint the next wall over the roof.
 */
const pagoda =
  repeat(5, (i) => rect(-38 + i * 5, -40 - i * 34, 76 - i * 10, 46, 2, linear(['#f08a6a', '#c9503f']))) +
  repeat(5, (i) =>
    path(
      `M${-66 + i * 8} ${-34 - i * 34}Q${-40 + i * 6} ${-42 - i * 34} ${-30 + i * 5} ${-58 - i * 34}H${30 - i * 5}Q${40 - i * 6} ${-42 - i * 34} ${66 - i * 8} ${-34 - i * 34}Z`,
      linear(['#4fc9a4', '#23877a']),
    ),
  ) +
  line('M0 -190V-214', '#f2b632', 6);

/**
 * The columns stand 31 apart in front of a darker wall. They overlap the base and the beam by 2,
 * so no line of background shows between them.
 */
const temple =
  rect(-76, -6, 152, 14, 2, '#e0bc80') +
  rect(-62, -70, 124, 66, 0, '#b9805a') +
  repeat(5, (i) => rect(-68 + i * 31, -72, 13, 68, 3, linear(['#fff6dc', '#e6c48f'], -90))) +
  rect(-78, -84, 156, 14, 2, '#fbe8bf') +
  path('M-84 -84L0 -118L84 -84Z', linear(['#ffd0a0', '#d9734f']));

const obelisk = path('M-9 6L-6 -96L0 -108L6 -96L9 6Z', linear(['#ffe9b8', '#d99a5a'], -90));

// ---------------------------------------------------------------- castle

const stone = '#cfd5e6';
/**
 * The parts go from back to front: outer towers, wall, inner towers, the tall middle tower, then
 * gate and windows. The wall runs between the centres of the outer towers and so covers a part of
 * both. The gate must follow the middle tower, or that would hide it.
 */
const castle =
  tower(-104, 34, 96, stone, '#e0584a') +
  tower(104, 34, 96, stone, '#e0584a') +
  wall(-104, 104, 62, stone) +
  tower(-50, 38, 132, stone, '#4f7fe0') +
  tower(52, 38, 148, stone, '#4f7fe0') +
  tower(0, 56, 178, light(stone, 0.2), '#e0584a') +
  path('M-20 12V-18A20 22 0 0 1 20 -18V12Z', '#6b5a7d') +
  repeat(3, (i) => rect(-5, -158 + i * 36, 10, 18, 5, '#6b7a9c'));

/**
 * Each sail is drawn pointing up and then turned around the hub at (0, -74). The extra 28 degrees
 * keep the cross from standing upright: the sails are at 28, 118, 208 and 298 degrees.
 */
const windmill =
  path('M-22 8L-15 -72H15L22 8Z', linear(['#fff6e6', '#d9c0a0'], -90)) +
  path('M-18 -70Q0 -102 18 -70Z', '#d9604a') +
  repeat(
    4,
    (i) =>
      `<g transform="translate(0 -74) rotate(${i * 90 + 28})">${line('M0 0V-60', '#8a5a34', 4)}${rect(2, -58, 15, 44, 2, '#fffaf0')}</g>`,
  );

/**
 * The full list repeats the first entry in front, so these four serve ages 1 to 4. A negative size
 * mirrors a thing: of the dinosaurs at 70, 560 and 1040, the second looks the other way.
 */
export const oldLands: Land[] = [
  {
    hills: ['#7cc48a', '#86cf62', '#79c24e'],
    back: along([20, 230, 460, 690, 930, 1170], [0.95, cliffs], [1, volcano]),
    middle: [
      ...wood(17, 5, crown('#5fb84a'), 0.9),
      ...along([330, 810, 1290], [0.66, cliffs]),
      ...along([70, 560, 1040], [1, beast('sauropod', 170)], [-1.05, beast('sauropod', 170)]),
    ],
    near: [...wood(15, 3, palm, 0.85), ...along([210, 268, 700, 1020, 1075], [1, tent], [0.8, tent])],
  },
  {
    hills: ['#c4e2f8', '#d4ebfb', '#e4f4fd'],
    back: along([110, 350, 620, 860, 1110, 1320], [1.1, mountain('#7fa8e0')], [0.87, mountain('#8fb6ea')]),
    middle: [
      ...wood(13, 4, pine('#5f9cb8', '#ffffff'), 0.8),
      ...along([200, 690, 1180], [1, glacier]),
      ...along([460, 940], [1, beast('mammoth', 130)], [-1.1, beast('mammoth', 130)]),
    ],
    near: [...wood(17, 8, pine('#4f8fa8', '#ffffff'), 1), ...along([330, 790, 1250], [1, igloo])],
  },
  {
    hills: ['#f5cf8a', '#f2c67a', '#eabb6c'],
    back: along([60, 300, 600, 850, 1160], [0.8, pyramid], [1.08, pyramid]),
    middle: [...wood(9, 6, palm, 0.7), ...along([150, 430, 690, 960, 1230], [0.9, pagoda], [1.1, temple])],
    near: [
      ...wood(11, 2, palm, 0.9),
      ...along([200, 690, 1180], [0.9, obelisk]),
      ...along([330, 880, 1140], [0.7, house('#fff0d0', '#e0a05a')], [0.7, house('#fff0d0', '#2fa88a')]),
    ],
  },
  {
    hills: ['#8cc9a0', '#86cc6a', '#78c258'],
    back: along([100, 370, 610, 880, 1120, 1330], [1.07, mountain('#7fa6c9')], [0.85, mountain('#8cb4d0')]),
    middle: [
      ...wood(15, 7, crown('#5cae58'), 0.72),
      ...along([240, 500, 740, 980, 1210], [1, castle], [1.05, windmill]),
    ],
    near: [
      ...wood(19, 4, crown('#58b04c'), 0.9),
      ...along(
        [120, 178, 420, 640, 700, 900, 1130, 1190, 1400],
        [0.9, house('#fff4e0', '#e0604a')],
        [1, house('#fff4e0', '#d98a3c')],
        [1.1, house('#fff4e0', '#4f7fd0')],
      ),
    ],
  },
];
