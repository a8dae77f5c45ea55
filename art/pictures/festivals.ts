/**
 * Festivals. Each has its own group, so that players download it only during the festival.
 *
 * The new year:
 *   icon/new_year                      icon of its button
 *   images/new_year/head               picture above its lists, 620 x 200
 *   images/new_year/page               background of the lucky signs, 616 x 650
 *   images/new_year/fu1 … fu5, fu      the five lucky signs, and the large one for a full set
 *   images/new_year/beast              the beast
 *   images/new_year/ribbon, board      ribbon of titles, and background of lists and teams
 *
 * The season of the dungeon of time:
 *   icon/season, images/season/head    icon of its button, and picture above its lists
 */
import figureSets from '../figures';
import { drawingOf, poseOf } from '../figures/pose';
import {
  at,
  circle,
  clip,
  compose,
  dark,
  emoji,
  lettering,
  light,
  line,
  linear,
  type Picture,
  type Pictures,
  path,
  radial,
  rect,
  repeat,
  shadow,
  svg,
} from '../kit';
import { arch, portal } from './towers';

const group = 'new_year';
const gold = '#ffcf4a';
const night = ['#5a1030', '#a81f35', '#e8503a'];

/**
 * Joins the pictures of all figure sets into one lookup for drawingOf(). If two sets use the same
 * name, the later set wins.
 */
const parts = Object.assign({}, ...figureSets.map((set) => set.pictures)) as Pictures;
/**
 * figure() looks up `spine/soldier/<name>` here and tells the compiler that the entry exists, so a
 * misspelt name is not reported by the type check.
 */
const figures = Object.assign({}, ...figureSets.map((set) => set.figures));
/** A soldier's figure that stands on (x, y). `time` is in seconds. */
const figure = (name: string, x: number, y: number, scale: number, motion = 'idle', time = 0): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawingOf(poseOf(figures[`spine/soldier/${name}`]!, motion, time), parts)}</g>`;

// --- the new year ---------------------------------------------------------------------------------------------

const lantern = (x: number, y: number, width: number) =>
  line(`M${x} ${y - width}V${y - width * 0.4}`, gold, 2.5) + at(emoji('red-paper-lantern'), x, y, { width });

/**
 * Fourteen rays leave the centre at equal angles and end in a lighter dot. They start at a quarter
 * of the radius, which keeps the middle open.
 */
const firework = (x: number, y: number, r: number, color: string) =>
  repeat(14, (i) => {
    const t = (i * Math.PI) / 7;
    const [dx, dy] = [Math.cos(t), Math.sin(t)];
    // Rays with an odd number have the full length and the others 74 percent of it. With r 44 the
    // short ones end at 32.56.
    const reach = i % 2 ? r : r * 0.74;
    return (
      line(
        `M${x + dx * r * 0.25} ${y + dy * r * 0.25}L${x + dx * reach} ${y + dy * reach}`,
        color,
        3.4,
        'opacity=".75"',
      ) + circle(x + dx * reach, y + dy * reach, 3.6, light(color, 0.6))
    );
  });

/**
 * Draws a whole house: (x, y) is the middle of the eaves, the roof rises 34 above it and the wall
 * reaches 84 below. In the new year's head the walls pass the lower edge at 200, where the hill
 * and the clip hide their ends.
 */
const roof = (x: number, y: number, width: number) =>
  path(
    `M${x - width / 2} ${y}Q${x - width * 0.3} ${y - 4} ${x - width * 0.22} ${y - 34}H${x + width * 0.22}Q${x + width * 0.3} ${y - 4} ${x + width / 2} ${y}Q${x} ${y + 16} ${x - width / 2} ${y}Z`,
    '#4a1840',
  ) +
  rect(x - width * 0.3, y + 4, width * 0.6, 80, 2, '#6a1c3c') +
  rect(x - 9, y + 18, 18, 60, 3, '#ffc24a');

/**
 * Draws the left end of the ribbon. The right one is the same drawing mirrored by x to 360 - x, so
 * 360 must equal the width in ribbon(): the outer edge at 4 lands at 356.
 */
const tail = (flip: boolean, color: string) => {
  const d = 'M4 34 H74 V92 H4 L24 63 Z';
  const whole =
    path(d, dark(color, 0.35), `stroke="${dark(color, 0.72)}" stroke-width="5" stroke-linejoin="round"`) +
    path('M44 82 L74 92 V82 Z', dark(color, 0.72));
  return flip ? `<g transform="translate(360 0) scale(-1 1)">${whole}</g>` : whole;
};

/**
 * The band is drawn after both tails and covers their inner ends. The nine-patch keeps 84 units at
 * either side, more than the 74 that a tail needs, so only the band gets longer. No group is set
 * here; the entry in `newYear` adds it.
 */
const ribbon = (color: string): Picture =>
  svg(
    360,
    100,
    tail(false, color) +
      tail(true, color) +
      rect(40, 4, 280, 82, 22, dark(color, 0.72)) +
      rect(44, 8, 272, 74, 18, dark(color, 0.28)) +
      rect(44, 8, 272, 68, 18, linear([light(color, 0.3), color])) +
      rect(52, 13, 256, 24, 11, linear(['#ffffff77', '#ffffff11'])),
    { nine: [84, 49, 84, 49] },
  );

/** Clips a picture at the top of a dialog to rounded corners. */
const headFrame = clip('<path d="M0 22Q0 0 22 0H598Q620 0 620 22V178Q620 200 598 200H22Q0 200 0 178Z"/>');

/**
 * The order gives the numbers: the first entry becomes fu1 and the last fu5.
 */
const signs: [color: string, gift: string][] = [
  ['#e8352e', 'red-paper-lantern'],
  ['#f0662a', 'tangerine'],
  ['#d42a5c', 'dumpling'],
  ['#e04a8a', 'peach'],
  ['#c8281f', 'red-envelope'],
];

/** A square paper on its corner, with the character for luck. */
const fu = (color: string, gift: Picture | undefined, size: number): Picture => {
  const r = size / 2;
  // A square on its corner, whose four corners lie `inset` away from the middles of the canvas
  // edges. A larger inset gives a smaller paper with the same centre.
  const paper = (inset: number, fill: string, extra = '') =>
    path(`M${r} ${inset}L${size - inset} ${r}L${r} ${size - inset}L${inset} ${r}Z`, fill, extra);
  // Insets and strokes are multiples of this, so the signs of 150 and 300 have the same
  // proportions. For 150 it is 7.5: the outer paper has inset 12 and a stroke of 14.25, which ends
  // 4.875 before the edge of the canvas.
  const edge = size * 0.05;
  // The dark character sits slightly lower than the golden one drawn over it, by 3.3 units at size
  // 150, and looks like its shadow. The gift comes last, over the lower corner; without one
  // nothing is added.
  return svg(
    size,
    size,
    paper(
      edge * 1.6,
      dark(color, 0.55),
      `stroke="${dark(color, 0.55)}" stroke-width="${edge * 1.9}" stroke-linejoin="round"`,
    ) +
      paper(edge * 1.6, gold, `stroke="${gold}" stroke-width="${edge}" stroke-linejoin="round"`) +
      paper(edge * 2.6, linear([light(color, 0.3), color, dark(color, 0.12)])) +
      paper(edge * 3.8, 'none', `stroke="${gold}" stroke-width="${edge * 0.35}" opacity=".8"`) +
      lettering('福', r, r + size * 0.012, size * 0.44, dark(color, 0.6)) +
      lettering('福', r, r - size * 0.01, size * 0.44, '#ffe27a') +
      (gift ? at(gift, r, size * 0.86, { width: size * 0.27 }) : ''),
    { group },
  );
};

/**
 * Twelve wedges with their tips at (x, y), turned by 30 degrees from one to the next. The page
 * passes length 620, well beyond the 448 from its centre to a corner, and relies on `pageFrame` to
 * cut them.
 */
const rays = (x: number, y: number, length: number, opacity: number) =>
  repeat(12, (i) =>
    path(
      `M${x} ${y}L${x - length * 0.12} ${y - length}H${x + length * 0.12}Z`,
      '#ffdf8a',
      `opacity="${opacity}" transform="rotate(${i * 30} ${x} ${y})"`,
    ),
  );

/**
 * Has to match the size of the page, 616 x 650. The golden border is drawn outside the clipped
 * group, so that its stroke stays whole.
 */
const pageFrame = clip(rect(0, 0, 616, 650, 24, '#000000'));

/**
 * In the page, the curls of the lower left corner are built once more for the right, where side 1
 * mirrors them: the circle at x 20 appears at 596.
 */
const newYear: Pictures = {
  'icon/new_year': shadow(
    svg(
      96,
      96,
      at(emoji('red-paper-lantern'), 44, 44, { width: 88 }) + at(emoji('firecracker'), 72, 68, { width: 48 }),
      { group },
    ),
    { margin: 4 },
  ),
  'images/new_year/head': svg(
    620,
    200,
    `<g clip-path="${headFrame}">${
      rect(0, 0, 620, 200, 0, linear(night)) +
      firework(120, 56, 44, '#ff9ac0') +
      firework(332, 48, 34, '#8fe0ff') +
      firework(236, 92, 26, gold) +
      roof(60, 132, 210) +
      roof(300, 142, 190) +
      roof(560, 128, 230) +
      path('M0 200V176Q160 160 310 170T620 168V200Z', '#ffb066') +
      line('M0 6Q155 62 310 10Q465 62 620 6', gold, 3) +
      [66, 176, 442, 560].map((x) => lantern(x, 62, 40)).join('') +
      figure('nianshou', 476, 184, 0.56) +
      at(emoji('dumpling'), 352, 170, { width: 54 }) +
      at(emoji('firecracker'), 292, 162, { width: 44, rotate: 16 })
    }</g>`,
    { group, scale: 1.5 },
  ),
  'images/new_year/page': svg(
    616,
    650,
    `<g clip-path="${pageFrame}">${
      rect(0, 0, 616, 650, 0, radial(['#ff7a4a', '#d8302f', '#98182f'], 0.5, 0.5, 0.72)) +
      rays(308, 325, 620, 0.13) +
      circle(
        308,
        325,
        236,
        'none',
        `stroke="${gold}" stroke-width="3" opacity=".35" stroke-dasharray="2 14" stroke-linecap="round"`,
      ) +
      line('M0 4Q154 74 308 14Q462 74 616 4', gold, 4) +
      [64, 552].map((x) => lantern(x, 84, 66)).join('') +
      [168, 448].map((x) => lantern(x, 74, 44)).join('') +
      [0, 1]
        .map((side) => {
          const curl = [0, 1, 2]
            .map((i) => circle(20 + i * 42, 640 - (i % 2) * 16, 34 - i * 5, i % 2 ? '#ffb84a' : '#ffd98a'))
            .join('');
          return `<g transform="translate(${side * 616} 0) scale(${side ? -1 : 1} 1)">${curl}</g>`;
        })
        .join('')
    }</g>${rect(3, 3, 610, 644, 22, 'none', `stroke="${gold}" stroke-width="6"`)}`,
    { group, scale: 1.25 },
  ),
  'images/new_year/ribbon': { ...ribbon('#e8352e'), group },
  'images/new_year/board': svg(
    96,
    96,
    rect(0, 0, 96, 96, 24, '#8a1226') +
      rect(3, 3, 90, 89, 21, gold) +
      rect(7, 7, 82, 81, 18, '#a81c30') +
      rect(9, 10, 78, 78, 16, linear(['#d83a34', '#c02a34'])),
    { nine: [30, 30, 30, 30], group },
  ),
  'images/new_year/fu': fu('#e8352e', undefined, 300),
  'images/new_year/beast': svg(340, 240, figure('nianshou', 158, 214, 0.96), {
    group,
  }),
};
// Adds the small signs to the finished map. This has to run before the export, which copies the
// entries that exist at that moment.
signs.forEach(([color, gift], i) => {
  newYear[`images/new_year/fu${i + 1}`] = fu(color, emoji(gift), 150);
});

// --- the season of the dungeon of time --------------------------------------------------------------------------

const speedLines = repeat(16, (i) => {
  const y = 14 + ((i * 47) % 172);
  const x = (i * 151) % 560;
  return line(`M${x} ${y}H${x + 46 + ((i * 29) % 70)}`, '#ffd0a0', 3, `opacity="${0.18 + (i % 4) * 0.1}"`);
});

/**
 * The portal is placed by its upper left corner and the arch by the point that both share. In the
 * icon 15 + 33 = 48 and 21 + 33 = 54, in the head 411 + 75 = 486 and 47 + 75 = 122, so arch and
 * portal must be moved together. The last number given to figure() picks the moment of the motion
 * that is shown.
 */
const season: Pictures = {
  'icon/season': shadow(
    compose(
      96,
      96,
      [
        `<g transform="translate(48 54) scale(.46)">${arch('#c49a8a')}</g><g transform="translate(15 21)">${portal(66)}</g>` +
          rect(4, 80, 88, 13, 6, '#8a5a6a') +
          figure('hongyanchaoren', 50, 84, 0.82, 'move', 0.2),
      ],
      { group: 'season' },
    ),
    { margin: 4 },
  ),
  'images/season/head': svg(
    620,
    200,
    `<g clip-path="${headFrame}">${
      rect(0, 0, 620, 200, 0, linear(['#2a1850', '#7a2a6a', '#f0603c'])) +
      circle(480, 110, 210, radial(['#ffb86acc', '#ff7a4a00'])) +
      speedLines +
      path('M0 200V172Q150 150 310 166T620 166V200Z', '#2a1850') +
      `<g transform="translate(486 122)">${arch('#b58fa8')}</g><g transform="translate(411 47)">${portal(150)}</g>` +
      figure('hongyanchaoren', 480, 178, 1.5, 'attack', 0.3)
    }</g>`,
    { group: 'season', scale: 1.5 },
  ),
};

export default { ...newYear, ...season };
