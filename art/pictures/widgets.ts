import {
  at,
  circle,
  compose,
  dark,
  emoji,
  light,
  line,
  linear,
  mix,
  outline,
  type Picture,
  path,
  plate,
  radial,
  rect,
  repeat,
  shadow,
  svg,
} from '../kit';

/** The look of everything that is touched or read: cream paper in a golden frame, blue ribbons, thick bright buttons. */
const ink = '#5a2b1c';
const paper = '#fff6e0';
const gold = '#ffb52e';
const blue = '#2f9df4';
const red = '#ff5a4d';

export const bundle = 'resources';

const panel = svg(
  160,
  160,
  rect(0, 4, 160, 156, 46, dark(ink, 0.35)) +
    rect(0, 0, 160, 154, 46, ink) +
    rect(4, 4, 152, 146, 42, linear([light(gold, 0.35), gold, dark(gold, 0.12)])) +
    rect(7, 7, 146, 140, 39, 'none', `stroke="${light(gold, 0.65)}" stroke-width="3" stroke-opacity=".8"`) +
    rect(16, 16, 128, 122, 31, dark(gold, 0.34)) +
    rect(18, 19, 124, 118, 29, paper),
  { nine: [54, 54, 54, 54] },
);

/** The lighter sheet that rows and groups stand on. */
const sheet = (fill: string, edge: string) =>
  svg(80, 80, rect(0, 2, 80, 78, 22, edge) + rect(0, 0, 80, 76, 22, edge) + rect(3, 3, 74, 70, 19, fill), {
    nine: [26, 26, 26, 26],
  });

const well = svg(80, 80, rect(0, 0, 80, 80, 22, '#e3bd80') + rect(3, 5, 74, 72, 19, '#f9e6c2'), {
  nine: [26, 26, 26, 26],
});

const tail = (flip: boolean, color: string) => {
  const d = 'M4 34 H74 V92 H4 L24 63 Z';
  const whole =
    path(d, dark(color, 0.35), `stroke="${dark(color, 0.72)}" stroke-width="5" stroke-linejoin="round"`) +
    path('M44 82 L74 92 V82 Z', dark(color, 0.72));
  return flip ? `<g transform="translate(360 0) scale(-1 1)">${whole}</g>` : whole;
};

/** The ribbon of a title. */
export const ribbon = (color: string): Picture =>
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

const closeButton = svg(
  76,
  80,
  circle(38, 42, 37, dark(red, 0.6)) +
    circle(38, 38, 37, dark(red, 0.6)) +
    circle(38, 38, 33, linear([light(red, 0.25), red])) +
    `<ellipse cx="38" cy="22" rx="21" ry="11" fill="#ffffff55"/>` +
    line('M26 26 L50 50 M50 26 L26 50', dark(red, 0.5), 13) +
    line('M26 25 L50 49 M50 25 L26 49', '#ffffff', 9),
);

const bar = (fill: string) =>
  svg(
    48,
    32,
    rect(0, 0, 48, 32, 16, dark(fill, 0.2)) +
      rect(0, 0, 48, 28, 14, linear([light(fill, 0.28), fill])) +
      rect(8, 5, 32, 7, 3.5, '#ffffff88'),
    {
      nine: [17, 15, 17, 15],
    },
  );

const barBack = svg(
  52,
  40,
  rect(0, 0, 52, 40, 20, '#3d2338') + rect(2, 6, 48, 32, 16, '#6a4763') + rect(2, 5, 48, 32, 16, '#553550'),
  { nine: [21, 19, 21, 19] },
);

/** Frames of things won and owned, from plain to priceless. */
const qualities = ['#a9b4c4', '#5ccb4a', '#3ba0ff', '#b065f5', '#ffa21f', '#ff4f5e', '#ff7ad9'];
const qualityFrame = (color: string) =>
  svg(
    120,
    120,
    rect(0, 4, 120, 116, 26, dark(color, 0.65)) +
      rect(0, 0, 120, 115, 26, dark(color, 0.65)) +
      rect(4, 4, 112, 107, 22, linear([light(color, 0.35), color])) +
      rect(
        10,
        10,
        100,
        95,
        17,
        radial([light(color, 0.72), light(color, 0.3), mix(color, '#2a1440', 0.08)], 0.5, 0.45, 0.75),
      ) +
      path('M10 40 V27 A17 17 0 0 1 27 10 H76 Z', '#ffffff44'),
    { nine: [32, 32, 32, 32] },
  );

const dot = svg(
  44,
  46,
  circle(22, 24, 21, '#7a0f24') +
    circle(22, 22, 21, '#ffffff') +
    circle(22, 22, 17.5, linear(['#ff7a6b', '#f1283f'])) +
    rect(19, 11, 6, 14, 3, '#ffffff') +
    circle(22, 30.5, 3.4, '#ffffff'),
);

const toggleTrack = (on: boolean) => {
  const color = on ? '#5ccb3a' : '#b7a79a';
  const x = on ? 84 : 32;
  return svg(
    116,
    64,
    rect(0, 2, 116, 60, 30, dark(color, 0.55)) +
      rect(4, 6, 108, 52, 26, dark(color, 0.12)) +
      rect(4, 10, 108, 48, 24, color) +
      circle(x, 35, 27, dark(color, 0.55)) +
      circle(x, 31, 27, dark(color, 0.45)) +
      circle(x, 31, 24, linear(['#ffffff', '#f1e6d8'])) +
      (on
        ? line(`M${x - 10} 31 L${x - 3} 39 L${x + 11} 23`, color, 7)
        : line(`M${x - 8} 31 H${x + 8}`, color, 7)),
  );
};

const checkBox = (on: boolean) =>
  svg(
    56,
    58,
    rect(0, 2, 56, 56, 16, dark(ink, 0.3)) +
      rect(0, 0, 56, 55, 16, ink) +
      rect(4, 4, 48, 47, 12, on ? '#5ccb3a' : '#fff9ec') +
      (on ? line('M15 28 L25 38 L42 17', '#ffffff', 8) : ''),
  );

/** Eight beads that run after each other. */
const spinner = svg(
  120,
  120,
  repeat(8, (i) => {
    const angle = (i * Math.PI) / 4;
    const r = 5 + i * 1.3;
    const x = 60 + Math.sin(angle) * 42;
    const y = 60 - Math.cos(angle) * 42;
    return (
      circle(x, y, r + 3.5, ink) +
      circle(x, y, r, mix('#ffffff', gold, i / 7)) +
      circle(x - r * 0.3, y - r * 0.35, r * 0.28, '#ffffff')
    );
  }),
);

const rays = svg(
  480,
  480,
  repeat(
    12,
    (i) => `<path d="M240 240 L206 0 H274 Z" transform="rotate(${i * 30} 240 240)" fill="${radialRay()}"/>`,
  ),
  { scale: 1 },
);
function radialRay(): string {
  return linear(['#fff3a000', '#fff3a0cc']);
}

const sectionWing = svg(90, 16, path('M0 8 L78 3 A5 5 0 0 1 78 13 Z', '#e0a04a'));

const roundPlate = (color: string) =>
  svg(
    96,
    100,
    circle(48, 52, 47, dark(color, 0.55)) +
      circle(48, 48, 47, dark(color, 0.55)) +
      circle(48, 48, 43, linear([light(color, 0.3), color])) +
      `<ellipse cx="48" cy="26" rx="28" ry="14" fill="#ffffff44"/>`,
  );

/** How an offer is paid: a white sign on a small tile, clear on every button. */
const way = (colors: string[], sign: string) =>
  svg(60, 52, rect(0, 2, 60, 50, 13, '#40204a') + rect(3, 3, 54, 44, 11, linear(colors)) + sign);
const white = 'stroke="#ffffff" stroke-width="5" stroke-linejoin="round"';
const video = way(['#ff8c7d', '#f5434f'], path('M23 13 L43 25 L23 37 Z', '#ffffff', white));
const share = way(
  ['#7fd0ff', '#2f8df0'],
  path('M33 12 L46 22 L33 32 Z', '#ffffff', white) + line('M33 22 Q17 22 15 37', '#ffffff', 8),
);
const plus = svg(
  44,
  46,
  circle(22, 24, 21, '#1f5c1c') +
    circle(22, 21.5, 21, '#1f5c1c') +
    circle(22, 21.5, 18, linear(['#93ea5f', '#4dbb30'])) +
    line('M22 12 V31 M12.5 21.5 H31.5', '#ffffff', 6.5),
);
const arrow = svg(
  48,
  56,
  path('M12 8 L38 28 L12 48 Z', '#ffffff', `stroke="${ink}" stroke-width="12" stroke-linejoin="round"`) +
    path('M12 8 L38 28 L12 48 Z', gold, `stroke="${gold}" stroke-width="4" stroke-linejoin="round"`),
);

const tip = svg(
  120,
  72,
  rect(0, 0, 120, 72, 36, '#3a1d4ee0') +
    rect(3, 3, 114, 66, 33, 'none', 'stroke="#ffe08a" stroke-width="3" stroke-opacity=".85"'),
  {
    nine: [40, 35, 40, 35],
  },
);

/** Covers what lies below it. */
const drawer = svg(
  90,
  90,
  rect(0, 0, 90, 90, 28, '#2f1a45') +
    rect(3, 3, 84, 84, 25, linear(['#5a3f86', '#40285f']), 'stroke="#ffe08a" stroke-width="3"'),
  { nine: [34, 34, 34, 34] },
);

const notice = svg(
  300,
  100,
  rect(
    0,
    6,
    300,
    88,
    0,
    linear(
      [
        [0, '#ff8a1f00'],
        [0.25, '#ff8a1f'],
        [0.75, '#ff8a1f'],
        [1, '#ff8a1f00'],
      ],
      -90,
    ),
  ) +
    rect(
      0,
      6,
      300,
      5,
      0,
      linear(
        [
          [0, '#fff0a000'],
          [0.5, '#fff0a0'],
          [1, '#fff0a000'],
        ],
        -90,
      ),
    ) +
    rect(
      0,
      89,
      300,
      5,
      0,
      linear(
        [
          [0, '#fff0a000'],
          [0.5, '#fff0a0'],
          [1, '#fff0a000'],
        ],
        -90,
      ),
    ),
  { nine: [120, 49, 120, 49] },
);

const button = (color: string) => plate(140, 92, { color, radius: 32, depth: 9 });

const pictures: Record<string, Picture> = {
  'ui/white': svg(8, 8, rect(0, 0, 8, 8, 0, '#ffffff'), { nine: [3, 3, 3, 3] }),
  'ui/panel': panel,
  'ui/sheet': sheet('#ffffff', '#f0cf95'),
  'ui/sheet_chosen': sheet('#fff2a8', '#ff9f1f'),
  'ui/sheet_done': sheet('#e9f8d6', '#a5d77d'),
  'ui/well': well,
  'ui/ribbon': ribbon(blue),
  'ui/close': closeButton,
  'ui/button_green': button('#55c83a'),
  'ui/button_yellow': button('#ffb01f'),
  'ui/button_blue': button('#36a3f7'),
  'ui/button_red': button('#ff6152'),
  'ui/button_grey': button('#b3aab6'),
  'ui/round_blue': roundPlate('#36a3f7'),
  'ui/round_yellow': roundPlate('#ffb01f'),
  'ui/tab_on': plate(120, 88, { color: '#ffc02e', radius: 24, depth: 0 }),
  'ui/tab_off': plate(120, 88, { color: '#5f86c9', radius: 24, depth: 7, gloss: false }),
  'ui/tab_bar': svg(
    60,
    120,
    rect(0, 0, 60, 120, 0, '#3c2b69') +
      rect(0, 5, 60, 115, 0, linear(['#6a55b5', '#4d3c92'])) +
      rect(0, 5, 60, 4, 0, '#a792ee'),
    { nine: [20, 20, 20, 20] },
  ),
  'ui/bar_back': barBack,
  'ui/bar_green': bar('#62d63c'),
  'ui/bar_yellow': bar('#ffb81f'),
  'ui/bar_blue': bar('#3ba9ff'),
  'ui/bar_red': bar('#ff5a4d'),
  'ui/toggle_on': toggleTrack(true),
  'ui/toggle_off': toggleTrack(false),
  'ui/check_on': checkBox(true),
  'ui/check_off': checkBox(false),
  'ui/reddot': dot,
  'ui/spinner': spinner,
  'ui/rays': rays,
  'ui/section_wing': sectionWing,
  'ui/chip': svg(
    64,
    52,
    rect(0, 0, 64, 52, 26, '#2b1638c8') +
      rect(2, 2, 60, 48, 24, 'none', 'stroke="#ffffff" stroke-width="2.5" stroke-opacity=".35"'),
    { nine: [28, 25, 28, 25] },
  ),
  'ui/tip': tip,
  'ui/drawer': drawer,
  'ui/notice': notice,
  'ui/plus': plus,
  'ui/fragment': outline(emoji('puzzle-piece', { size: 42, saturate: 1.3 }), { color: ink, width: 3 }),
  'ui/arrow': arrow,
  'ui/way_video': video,
  'ui/way_share': share,
  'ui/lock': shadow(emoji('locked', { size: 56 }), { margin: 4 }),
  'ui/done': shadow(emoji('check-mark-button', { size: 56 }), { margin: 4 }),
  'ui/empty': compose(200, 180, [
    at(emoji('file-folder', { size: 130 }), 100, 100),
    at(emoji('magnifying-glass-tilted-left', { size: 76 }), 145, 130),
  ]),
  ...Object.fromEntries(qualities.map((color, i) => [`ui/quality${i}`, qualityFrame(color)])),
};

export default pictures;
