/*
 * Builds the things that stand in the four later lands and lists where they go. A thing is a piece
 * of SVG text drawn around (0, 0), with negative y pointing up, so the lists need just an x and a
 * scale to place it. Fixed things are constants used many times, and things that vary in colour
 * are functions. It is all built while the module loads, so a helper must be defined above the
 * constants that call it. The list at the end joins these pieces with the shared ones through
 * along() and wood().
 */
import { at, circle, dark, ellipse, emoji, light, line, linear, path, radial, rect, repeat } from '../../kit';
import { along, crown, house, type Land, mountain, pine, puffs, wood } from './parts';

// ---------------------------------------------------------------- steam

const chimney = (x: number, height: number) =>
  path(
    `M${x - 13} 10L${x - 9} ${-height}H${x + 9}L${x + 13} 10Z`,
    linear(['#d98a6a', '#b0604f', '#8a4a48'], -90),
  ) +
  rect(x - 13, -height - 6, 26, 12, 3, '#f2d0a0') +
  puffs(x + 4, -height - 22, 15, '#fffaf2');

/**
 * A grid of windows, 22 apart across and 28 apart down, with (x, y) as the top left corner. The
 * caller must make sure that it fits: 8 columns from -80 end at 86, inside the factory's wall,
 * which ends at 104.
 */
const lights = (x: number, y: number, columns: number, rows: number, color: string) =>
  repeat(rows, (row) => repeat(columns, (i) => rect(x + i * 22, y + row * 28, 12, 17, 5, color)));

/**
 * The chimneys come first, so the wall hides their feet. They stand on the left because the four
 * roof teeth take up the right, from x = 4 to 108. Each tooth is 26 wide, with its upright side on
 * the left.
 */
const factory =
  chimney(-66, 168) +
  chimney(-26, 140) +
  rect(-92, -74, 196, 88, 3, linear(['#d9896a', '#b4654f'])) +
  repeat(4, (i) => path(`M${4 + i * 26} -74V-104L${30 + i * 26} -74Z`, '#6f8fae')) +
  lights(-80, -58, 8, 2, '#ffe6a0');

/**
 * The tower reaches 10 below the ground line, so no gap shows where a hill slopes away. The long
 * hand points straight up and the short one to the right and slightly down, so the clock shows
 * four.
 */
const clock =
  rect(-24, -150, 48, 160, 3, linear(['#eaa880', '#c9775a', '#a05a4c'], -90)) +
  rect(-30, -156, 60, 12, 3, '#f2cf8f') +
  path('M-30 -156L0 -206L30 -156Z', linear(['#7fa6c4', '#4d6f8f'])) +
  circle(0, -124, 19, '#e0a848') +
  circle(0, -124, 15, '#fffbe8') +
  line('M0 -124V-134M0 -124L7 -120', '#5a3a4a', 3) +
  lights(-6, -88, 1, 3, '#ffe6a0');

/**
 * A place on the hills has no height, so the drawing itself is lifted by 150. The bottom of the
 * basket then hangs 92 above the ground, and that distance grows and shrinks with the scale of the
 * place.
 */
const balloon = (color: string) =>
  `<g transform="translate(0 -150)">${path('M-36 -12A36 38 0 1 1 36 -12Q30 14 10 32H-10Q-30 14 -36 -12Z', linear([light(color, 0.3), color, dark(color, 0.2)], -90))}${path('M-13 -46Q-20 0 -5 32H5Q20 0 13 -46Q0 -54 -13 -46Z', '#fff3d0')}${line('M-9 32L-6 46M9 32L6 46', '#8a5a4a', 2)}${rect(-9, 45, 18, 13, 3, '#a8704a')}</g>`;

/**
 * Five equal pieces of 48 fill the width from -120 to 120. Each has an opening 28 wide, exactly
 * twice the arc's radius of 14, and legs of 10 that join those of the next piece to make pillars
 * of 20. The arches reach up to -48, slightly under the deck, so no seam shows.
 */
const viaduct =
  rect(-120, -62, 240, 16, 2, '#d9a07c') +
  repeat(5, (i) =>
    path(
      `M${-120 + i * 48} 14V-48H${-72 + i * 48}V14H${-82 + i * 48}V-12A14 18 0 0 0 ${-110 + i * 48} -12V14Z`,
      '#c0805f',
    ),
  ) +
  at(emoji('locomotive', { size: 32 }), 10, -86, { width: 58 });

// ---------------------------------------------------------------- modern

const glass = (width: number, height: number, color: string, top = '') =>
  top +
  rect(
    -width / 2,
    -height,
    width,
    height + 14,
    5,
    linear([light(color, 0.45), light(color, 0.1), color], -60),
  ) +
  repeat(Math.floor(height / 22), (row) =>
    rect(-width / 2 + 7, -height + 11 + row * 22, width - 14, 9, 3, '#ffffff', 'opacity=".5"'),
  );
/**
 * The mast is the top part, which glass() paints before the walls. It starts at -186, 4 below the
 * roof at -190, so the tower covers its lower end.
 */
const spire = glass(52, 190, '#5fa4e0', line('M0 -186V-226', '#8fb4d8', 5));
/**
 * The number of window strips follows from the height: 132 / 22 gives 6 and a height of 190 gives
 * 8, since a part of a floor is dropped.
 */
const block = glass(70, 132, '#6fb8d8');
/**
 * The ellipse is as wide as the tower and centred on the roof line. The walls hide its lower half,
 * so just a dome 18 high remains.
 */
const round = glass(58, 158, '#7f9ce6', ellipse(0, -158, 29, 18, '#a8bdf2'));
const flats = glass(88, 96, '#f0b088');

/**
 * The legs are painted first and the hub last, so the wheel turns in front of its stand. The
 * lowest cabin ends at -84 + 62 + 11 = -11 and stays clear of the ground.
 */
const wheel =
  line('M0 -84L-34 10M0 -84L34 10', '#8fa0c0', 7) +
  `<circle cx="0" cy="-84" r="62" fill="none" stroke="#ffffff" stroke-width="7"/>` +
  repeat(8, (i) => {
    // The cabins are 45 degrees apart, starting on the right and going clockwise, because y points
    // down. The third one, i = 2, lies at (0, 62) from the hub, which is the bottom. With four
    // colours for eight cabins, opposite cabins match.
    const [x, y] = [Math.cos((i * Math.PI) / 4) * 62, Math.sin((i * Math.PI) / 4) * 62];
    // Rounding to one decimal keeps tiny leftovers of sine and cosine out of the text. toFixed
    // returns a string, so the circle needs Number() while the path can use it directly. For i = 1
    // the cabin is at (43.8, -40.2).
    return (
      line(`M0 -84L${x.toFixed(1)} ${(y - 84).toFixed(1)}`, '#d9e4f5', 3) +
      circle(
        Number(x.toFixed(1)),
        Number((y - 84).toFixed(1)),
        11,
        ['#ff7a6a', '#ffc23a', '#4fb4ff', '#6fd06a'][i % 4]!,
      )
    );
  }) +
  circle(0, -84, 10, '#ff8a5a');

// ---------------------------------------------------------------- polar

const dome = (color: string) =>
  path('M-62 10V0A62 60 0 0 1 62 0V10Z', linear(['#ffffff', light(color, 0.5), color])) +
  line(
    'M-58 -18H58M-42 -42H42M0 -60V8M-30 -52Q-44 -20 -40 8M30 -52Q44 -20 40 8',
    '#ffffff',
    3,
    'opacity=".6"',
  ) +
  rect(-68, 2, 136, 12, 5, '#7a86c4') +
  rect(-12, -22, 24, 28, 8, '#ffe9a0');

/**
 * The bowl is drawn facing straight up around its own (0, 0), then tilted by 32 degrees and only
 * then moved to the top of the stand. It therefore looks up and to the left. Swapping the two
 * transforms would swing it away from the stand.
 */
const dish =
  line('M0 8V-52M-20 8L0 -30L20 8', '#8f9ad6', 7) +
  `<g transform="translate(0 -66) rotate(-32)">${path('M-46 0A46 34 0 0 0 46 0Z', linear(['#ffffff', '#a8b4ea']))}${ellipse(0, 0, 46, 9, '#d4dcff')}${line('M0 0V-28', '#7a86c4', 4)}${circle(0, -30, 6, '#ff7a8a')}</g>`;

/**
 * The fins come before the hull, which covers their inner edges, and the platform comes last and
 * hides the lower ends of the fins. Fins and nose share the colour, so one argument is enough to
 * tell two ships apart.
 */
const ship = (color: string) =>
  path('M-17 -30L-40 8H-14ZM17 -30L40 8H14Z', color) +
  path(
    'M0 -150Q34 -100 26 -30L18 0H-18L-26 -30Q-34 -100 0 -150Z',
    linear(['#ffffff', '#eef0ff', '#a8b0e0'], -90),
  ) +
  path('M0 -150Q17 -126 23 -100H-23Q-17 -126 0 -150Z', color) +
  circle(0, -72, 12, '#7a86c4') +
  circle(0, -72, 8, '#9ae6ff') +
  rect(-46, 6, 92, 10, 4, '#8f9ad6');

// ---------------------------------------------------------------- mars

const mesa =
  path(
    'M-130 20L-92 -128Q-84 -142 -40 -138T50 -142Q84 -142 92 -124L134 20Z',
    linear(['#d06a90', '#a84a80', '#c8605a']),
  ) +
  path('M40 -142Q84 -142 92 -124L134 20H62Z', '#4a1a6a', 'opacity=".35"') +
  line('M-84 -98H50M-98 -58H54M-108 -24H58', '#ffb0a0', 7, 'opacity=".4"');

/**
 * Like the balloon, the planet carries its height in its own drawing: the centre is 186 up and the
 * lower edge 152. A smaller scale would therefore also bring it closer to the hills.
 */
const earth =
  circle(0, -186, 34, radial(['#d5fbff', '#58b6f5', '#2b62c4'], 0.35, 0.3, 0.8)) +
  path('M-18 -198q13 -13 24 -3q-3 10 -13 8q-4 14 -11 -5ZM6 -178q14 -8 18 4q-6 14 -15 10Z', '#7fe08a');

/**
 * The trees go in after the tinted glass and before its white frame, so they seem to be inside. A
 * crown is 93 high, which becomes about 56 at a scale of .6 and fits under the dome's top at 74.
 */
const garden =
  path('M-72 8V-4A72 70 0 0 1 72 -4V8Z', linear(['#e6fbff', '#a8e4ea'])) +
  path('M-66 8Q-40 -20 0 -12T66 8Z', '#7fd06a') +
  `<g transform="translate(-22 0) scale(.6)">${crown('#5fc44a')}</g><g transform="translate(26 2) scale(.5)">${crown('#6fd050')}</g>` +
  line('M-72 6V-4A72 70 0 0 1 72 -4V6M0 -74V4M-68 -26H68', '#ffffff', 4, 'opacity=".75"') +
  rect(-80, 2, 160, 13, 5, '#f2e0d8');

/**
 * The box reaches 8 below the ground line, and its lamp ends 65 above it, which makes this one of
 * the low things in its land.
 */
const module_ =
  rect(-40, -34, 80, 42, 18, linear(['#ffffff', '#e0c8c8'])) +
  circle(-16, -14, 9, '#6fd0f0') +
  circle(12, -14, 9, '#6fd0f0') +
  line('M26 -34V-58', '#c9a8b4', 4) +
  circle(26, -60, 5, '#48e0a0');

/**
 * The order is fixed: these follow the older lands in the full list, so the first one is the land
 * of age 5 and the last that of age 8. The x values belong to a width of 1440. Things are dealt
 * out in turn: with balloons at 300, 820 and 1170 and two colours, the third balloon has the first
 * colour again. Houses that should stand side by side are about 60 apart.
 */
export const newLands: Land[] = [
  {
    hills: ['#d9b48a', '#c4bc78', '#b0b868'],
    back: [
      ...along([50, 215, 395, 560, 735, 905, 1080, 1250, 1390], [1, factory], [0.9, clock], [0.85, factory]),
      ...along([300, 820, 1170], [1.05, balloon('#f0705a')], [0.9, balloon('#4fa8a0')]),
    ],
    middle: [
      ...wood(13, 6, crown('#c9a050'), 0.7),
      ...along([170, 650, 1130], [1, viaduct]),
      ...along([410, 890, 1370], [0.8, clock], [0.72, factory]),
    ],
    near: [
      ...wood(13, 9, crown('#b8a84c'), 0.85),
      ...along(
        [60, 118, 330, 388, 560, 770, 828, 1010, 1240, 1298],
        [1, house('#f0c0a0', '#5f84a4')],
        [1.1, house('#ffe0c0', '#c0604a')],
      ),
    ],
  },
  {
    hills: ['#a4d6c4', '#94d080', '#84c868'],
    back: along(
      [30, 105, 190, 280, 365, 450, 545, 625, 710, 800, 880, 970, 1055, 1140, 1230, 1310, 1385],
      [1, round],
      [0.9, block],
      [1, spire],
      [0.95, flats],
      [0.9, round],
      [1.15, block],
    ),
    middle: [
      ...wood(17, 3, crown('#62bc5c'), 0.7),
      ...along([220, 700, 1180], [1.05, wheel]),
      ...along([60, 390, 540, 870, 1020, 1350], [0.8, flats], [0.72, block]),
    ],
    near: [
      ...wood(19, 5, crown('#5cbc50'), 0.85),
      ...along(
        [130, 330, 392, 610, 850, 912, 1090, 1310],
        [1.05, house('#ffffff', '#4fa4e0')],
        [1, house('#fff4e6', '#ff9a5a')],
      ),
    ],
  },
  {
    hills: ['#a8c4ee', '#bcd6f6', '#d0e6fb'],
    back: along([90, 330, 590, 840, 1090, 1320], [1.1, mountain('#7088d6')], [0.88, mountain('#8298e0')]),
    middle: [
      ...wood(9, 2, pine('#7aa0d0', '#ffffff'), 0.7),
      ...along([180, 660, 1140], [1.05, ship('#7a6cf0')]),
      ...along([40, 320, 500, 800, 980, 1290], [0.9, dish], [1, dome('#8f9cf0')]),
    ],
    near: [
      ...wood(13, 8, pine('#6a94c8', '#ffffff'), 0.9),
      ...along([120, 420, 740, 1070, 1370], [0.75, dome('#6fd8e0')], [0.7, dish]),
    ],
  },
  {
    hills: ['#f09a70', '#ea8c5e', '#e47e52'],
    back: [
      ...along([240, 750, 1240], [1, earth]),
      ...along([100, 360, 620, 880, 1130, 1350], [1.1, mesa], [0.82, mesa], [1.02, mesa], [0.72, mesa]),
    ],
    middle: [
      ...along([230, 710, 1190], [1.15, garden]),
      ...along([60, 470, 950], [0.95, ship('#ff7a4a')]),
      ...along([380, 590, 860, 1060, 1360], [0.8, dish], [0.9, module_]),
    ],
    near: along([90, 290, 480, 660, 850, 1040, 1230, 1400], [0.9, module_], [0.62, garden], [0.8, dish]),
  },
];
