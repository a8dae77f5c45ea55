/**
 * The interface kit that all screens are built from. Nine-patches stretch; the rest keeps its size.
 *
 *   kit/frame, kit/panel, kit/panel_dark, kit/row, kit/tip, kit/bubble     surfaces (nine-patches)
 *   kit/ribbon_red, _blue, _gold                                         titles (nine-patches, 104 high)
 *   kit/button_green, _yellow, _blue, _red, _grey and each with _pressed   buttons (nine-patches, 96 high)
 *   kit/round_blue, _yellow, _green, _red; kit/close                     round buttons, 84
 *   kit/tab_on, kit/tab_off; kit/toggle_on, kit/toggle_off; kit/check_on, kit/check_off; kit/input
 *   kit/bar_back, kit/bar_green, _yellow, _blue, _red                    progress bars (nine-patches, 36 and 28 high)
 *   kit/badge, kit/badge_up, kit/badge_new; kit/chip                      marks; chip is the back of a currency (nine-patch)
 *   kit/quality3, 4, 5 and kit/cell                                      square frames of rewards and icons (nine-patches)
 *   kit/card3, 4, 5, kit/card_back                                       whole cards, 200 x 280 (nine-patches)
 *   kit/rays, kit/halo, kit/spark, kit/spinner, kit/shadow, kit/white     light and effects
 */
import {
  at,
  circle,
  compose,
  dark,
  ellipse,
  emoji,
  filter,
  light,
  line,
  linear,
  type Picture,
  type Pictures,
  path,
  plate,
  radial,
  rect,
  shadow,
  svg,
} from '../kit';

export const bundle = 'resources';

/**
 * Has to remain a colour of six digits without alpha. The tip and the shadow append two digits for
 * the opacity, so that `${ink}d8` becomes #2a1440d8.
 */
const ink = '#2a1440';
/**
 * Shared by frame() and ribbon(), which apply it to their lowest plate alone. The shadow falls 5
 * units down and is blurred, so both leave free space around that plate: in frame() 12 units below
 * and 8 at the sides.
 */
const soft = filter(
  `<feDropShadow dx="0" dy="5" stdDeviation="4" flood-color="${ink}" flood-opacity=".35"/>`,
);

/**
 * The keys become parts of picture names in the loop at the end, so a new entry adds a button, its
 * pressed state, a round button and a bar. Green, red and grey are also looked up by name in this
 * file and can't be removed or renamed alone.
 */
const colors: Record<string, string> = {
  green: '#55cc35',
  yellow: '#ffbe1c',
  blue: '#31a4fb',
  red: '#fb5a4b',
  grey: '#a9b3c6',
};

/** A surface with a thick coloured rim, light from above and a soft shadow below. */
function frame(rim: string, face: string): Picture {
  // The plates are stacked from dark to light, each a little smaller, which gives the rim its
  // bevel. The outer corner ends 52 units from the edge (8 of free space and a radius of 44), so
  // the margins of 64 keep it whole, and the 72 units between them stretch.
  return svg(
    200,
    200,
    `<g filter="${soft}">${rect(8, 6, 184, 182, 44, dark(rim, 0.55))}</g>` +
      rect(11, 9, 178, 176, 41, dark(rim, 0.22)) +
      rect(11, 9, 178, 168, 41, linear([light(rim, 0.35), rim])) +
      rect(14, 12, 172, 162, 38, 'none', `stroke="${light(rim, 0.65)}" stroke-width="3" opacity=".8"`) +
      rect(24, 22, 152, 148, 29, dark(rim, 0.35)) +
      rect(26, 26, 148, 142, 27, face) +
      rect(28, 28, 144, 138, 25, 'none', 'stroke="#ffffff" stroke-width="3" opacity=".75"'),
    { nine: [64, 64, 64, 64] },
  );
}

/** An inset or raised flat surface. */
function panel(face: string, edge: string, top: string, radius = 24): Picture {
  // The margins follow the radius, so the round corners never stretch. With the default of 24 they
  // are 32, which leaves 32 of the 96 units to stretch; with the 22 of kit/input they are 30. A
  // radius of 40 or more would leave nothing between them. The line at the top spans just the
  // straight part of the edge.
  return svg(
    96,
    96,
    rect(0, 0, 96, 96, radius, edge) +
      rect(2.5, 2.5, 91, 91, radius - 2.5, face) +
      line(`M${radius} 4.5H${96 - radius}`, top, 3),
    { nine: [radius + 8, radius + 8, radius + 8, radius + 8] },
  );
}

function ribbon(color: string): Picture {
  // One end of the ribbon with its notch. The mirrored copy is flipped to the other side by x →
  // 360 - x, so the piece from x 4 to 62 lands on 298 to 356. The last, darkest triangle is the
  // fold that appears to run behind the ribbon.
  const tail = (mirror: boolean) =>
    `<g${mirror ? ' transform="translate(360 0) scale(-1 1)"' : ''}>${path('M4 34 L62 34 V100 L4 100 Q0 100 3 96 L22 67 L3 38 Q0 34 4 34Z', dark(color, 0.5))}${path('M10 38 L62 38 V94 L10 94 L28 67Z', linear([dark(color, 0.12), dark(color, 0.3)]))}${path('M40 84 L62 84 V100Z', dark(color, 0.68))}</g>`;
  // Both tails come first, since the body has to cover their inner parts from x 38 on. The tails
  // reach to x 62, so the side margins of 70 keep the notches in shape and the plain 220 units
  // between them stretch. Vertically 4 of the 104 units remain, as the ribbon is meant to grow in
  // width.
  return svg(
    360,
    104,
    tail(false) +
      tail(true) +
      `<g filter="${soft}">${rect(38, 4, 284, 82, 20, dark(color, 0.52))}</g>` +
      rect(41, 7, 278, 76, 17, dark(color, 0.2)) +
      rect(41, 7, 278, 70, 17, linear([light(color, 0.28), color])) +
      rect(44, 10, 272, 64, 14, 'none', `stroke="${light(color, 0.6)}" stroke-width="2.5" opacity=".8"`) +
      rect(52, 13, 256, 24, 11, linear(['#ffffff66', '#ffffff10'])),
    { nine: [70, 50, 70, 50] },
  );
}

/**
 * The canvas is 4 units higher than wide to make room for the dark base below the face. `inner` is
 * markup in the coordinates of this canvas and is drawn last; the centre of the face is 42, 41. An
 * empty one gives a blank button.
 */
function round(color: string, inner: string): Picture {
  return svg(
    84,
    88,
    circle(42, 46, 41, dark(color, 0.52)) +
      circle(42, 45, 38, dark(color, 0.22)) +
      circle(42, 41, 38, linear([light(color, 0.3), color])) +
      circle(42, 41, 35.5, 'none', `stroke="${light(color, 0.6)}" stroke-width="2.5" opacity=".8"`) +
      ellipse(42, 24, 25, 13, linear(['#ffffff80', '#ffffff10'])) +
      inner,
  );
}

/**
 * `r` is half the width of the sign, not the length of an arm: cross(42, 41, 12) spans x 30 to 54
 * and y 29 to 53. The dark stroke below is 6 wider than the white one and shows as an outline of
 * 3.
 */
const cross = (x: number, y: number, r: number) => {
  const d = `M${x - r} ${y - r}L${x + r} ${y + r}M${x + r} ${y - r}L${x - r} ${y + r}`;
  return line(d, dark(colors['red']!, 0.5), 17) + line(d, '#ffffff', 11);
};

/**
 * Laid out for the 60 x 60 check box. toggle() reuses it and has to shrink and move it.
 */
const tick = (color: string, width: number) => line('M14 31 L26 43 L47 16', color, width);

/**
 * The side margins of 16 contain the round ends, whose radius is 14, so a long bar keeps them. The
 * height of 28 equals that of the groove in kit/bar_back, which leaves 3 units beside it and 5
 * above; change both together.
 */
function bar(color: string): Picture {
  return svg(
    64,
    28,
    rect(0, 0, 64, 28, 14, dark(color, 0.2)) +
      rect(0, 0, 64, 25, 12.5, linear([light(color, 0.35), color])) +
      rect(8, 4, 48, 8, 4, '#ffffff', 'opacity=".5"'),
    { nine: [16, 13, 16, 13] },
  );
}

/**
 * The keys become the numbers in kit/quality3 and kit/card3 and so on. The fragments in icons.ts
 * repeat the same three colours as literals, so a new shade has to be entered there too.
 */
const qualities: Record<number, string> = { 3: '#2f9df4', 4: '#a457f0', 5: '#ff9420' };

/**
 * Used for the qualities and, in a neutral brown, for kit/cell. The inner window starts at 13 and
 * has corners of 15, which end at 28 and so lie within the margins of 36.
 */
const qualityFrame = (color: string): Picture =>
  svg(
    120,
    120,
    rect(0, 0, 120, 120, 26, dark(color, 0.55)) +
      rect(3, 3, 114, 114, 23, dark(color, 0.15)) +
      rect(3, 3, 114, 109, 23, linear([light(color, 0.55), color])) +
      rect(11, 11, 98, 96, 17, dark(color, 0.42)) +
      rect(13, 13, 94, 92, 15, radial([light(color, 0.62), light(color, 0.2)], 0.5, 0.4, 0.75)),
    { nine: [36, 36, 36, 36] },
  );

/**
 * The lower margin is 90, far more than the other 40, because it has to contain the dark strip
 * from y 210 to 258. It keeps its height on a taller card, while the window above it grows.
 */
function card(color: string): Picture {
  return svg(
    200,
    280,
    rect(0, 0, 200, 280, 30, dark(color, 0.6)) +
      rect(4, 4, 192, 272, 26, dark(color, 0.12)) +
      rect(4, 4, 192, 266, 26, linear([light(color, 0.5), color, dark(color, 0.1)])) +
      rect(7, 7, 186, 260, 23, 'none', `stroke="${light(color, 0.75)}" stroke-width="3" opacity=".85"`) +
      rect(16, 16, 168, 186, 18, dark(color, 0.45)) +
      rect(19, 19, 162, 180, 15, radial([light(color, 0.7), light(color, 0.18)], 0.5, 0.45, 0.7)) +
      rect(16, 210, 168, 48, 16, dark(color, 0.5)) +
      rect(16, 210, 168, 45, 16, dark(color, 0.34)),
    { nine: [40, 40, 40, 90] },
  );
}

function cardBack(): Picture {
  const blue = '#3d6df0';
  // A star with four points. The control points lie at 16 % of the radius from the centre, which
  // pulls the sides inwards; a larger share makes the star fatter.
  const star = (x: number, y: number, r: number, fill: string) =>
    path(
      `M${x} ${y - r}Q${x + r * 0.16} ${y - r * 0.16} ${x + r} ${y}Q${x + r * 0.16} ${y + r * 0.16} ${x} ${y + r}Q${x - r * 0.16} ${y + r * 0.16} ${x - r} ${y}Q${x - r * 0.16} ${y - r * 0.16} ${x} ${y - r}Z`,
      fill,
    );
  // Three columns at x 34, 100 and 166 and five rows from y 36 to 244. Star 7 lands on 100, 140,
  // the centre of the round medal, which is drawn later and hides it.
  const pattern = Array.from({ length: 15 }, (_, i) =>
    star(34 + (i % 3) * 66, 36 + Math.floor(i / 3) * 52, 13, '#ffffff22'),
  ).join('');
  return compose(200, 280, [
    rect(0, 0, 200, 280, 30, dark(blue, 0.65)) +
      rect(4, 4, 192, 272, 26, '#e39a12') +
      rect(4, 4, 192, 267, 26, linear(['#ffe680', '#ffc02e'])) +
      rect(15, 15, 170, 246, 18, dark(blue, 0.5)) +
      rect(18, 18, 164, 240, 15, radial([light(blue, 0.35), dark(blue, 0.25)], 0.5, 0.5, 0.7)) +
      pattern +
      circle(100, 140, 55, dark(blue, 0.45)) +
      circle(100, 138, 52, linear(['#ffe680', '#ffb31c'])) +
      circle(100, 138, 43, radial([light(blue, 0.5), blue])),
    emoji('glowing-star', { size: 78 }),
  ]);
}

function rays(): Picture {
  // Twelve beams, one every 30 degrees, each 13 degrees wide with a gap of 17. Beam 0 points to
  // the right: its angles are -6.5 and 6.5 degrees, so its outer corners are about 398.7, 177.4
  // and 398.7, 222.6. The angles are turned into radians because Math.cos and Math.sin expect
  // them.
  const beams = Array.from({ length: 12 }, (_, i) => {
    const [a, b] = [i * 30 - 6.5, i * 30 + 6.5].map((angle) => (angle * Math.PI) / 180) as [number, number];
    return `M200 200L${200 + 200 * Math.cos(a)} ${200 + 200 * Math.sin(a)}L${200 + 200 * Math.cos(b)} ${200 + 200 * Math.sin(b)}Z`;
  }).join('');
  // In a mask, white shows and black hides. The gradient goes from white to black, so the beams
  // fade outwards.
  return svg(
    400,
    400,
    `<mask id="rays"><rect width="400" height="400" fill="${radial([
      [0, '#ffffff'],
      [0.45, '#999999'],
      [1, '#000000'],
    ])}"/></mask><g mask="url(#rays)">${path(beams, '#fff6c8')}</g>`,
    { scale: 1 },
  );
}

const spinner = svg(
  96,
  96,
  Array.from({ length: 8 }, (_, i) => {
    // Sine for x and minus cosine for y start at the top and go clockwise: dot 0 is at 48, 14 and
    // dot 2 at 82, 48. Size and opacity grow from 5 and 0.25 to 9.9 and 0.95, so the last dot
    // looks like the head of a tail that follows it clockwise. It still fits, as 34 + 9.9 is less
    // than 48.
    const angle = (i * Math.PI) / 4;
    return circle(
      48 + 34 * Math.sin(angle),
      48 - 34 * Math.cos(angle),
      5 + i * 0.7,
      '#ffffff',
      `opacity="${0.25 + i * 0.1}"`,
    );
  }).join(''),
);

/**
 * The two places of the knob, 34 and 88, are equally far from the middle at 61. The tick is
 * shifted from `x`, so it follows the knob, and at .78 of its size it spans about x 75 to 101,
 * centred on 88.
 */
const toggle = (on: boolean) => {
  const color = on ? colors['green']! : colors['grey']!;
  const x = on ? 88 : 34;
  return svg(
    122,
    68,
    rect(0, 2, 122, 64, 32, dark(color, 0.5)) +
      rect(4, 6, 114, 56, 28, linear([dark(color, 0.2), color])) +
      circle(x, 35, 28, dark('#d9c9a8', 0.4)) +
      circle(x, 33, 27, linear(['#ffffff', '#f1e6d2'])) +
      (on ? `<g transform="translate(${x - 24} 9) scale(.78)">${tick(color, 9)}</g>` : ''),
  );
};

/**
 * Evaluated while the module loads, so the constants it uses, such as `spinner`, `toggle` and
 * `qualityFrame`, have to stand above it. The buttons, bars, blank round buttons, quality frames
 * and cards of the qualities are added by the loops below.
 */
const pictures: Pictures = {
  'kit/frame': frame('#3a8df0', '#fff3dc'),
  'kit/frame_gold': frame('#ffb524', '#fff3dc'),
  'kit/panel': panel('#ffe6bd', '#e9bf86', '#f3d3a2'),
  'kit/panel_light': panel('#fffaf0', '#ecd0a4', '#ffffff'),
  'kit/panel_dark': svg(96, 96, rect(0, 0, 96, 96, 28, ink, 'opacity=".62"'), { nine: [32, 32, 32, 32] }),
  'kit/panel_blue': panel('#d8edff', '#8fc4f3', '#ffffff'),
  'kit/row': svg(
    96,
    96,
    rect(0, 0, 96, 96, 24, '#dca767') +
      rect(2.5, 2.5, 91, 84, 21.5, linear(['#fffdf6', '#fff0d2'])) +
      rect(5, 5, 86, 79, 19, 'none', 'stroke="#ffffff" stroke-width="3"'),
    { nine: [32, 32, 32, 36] },
  ),
  'kit/tip': svg(
    220,
    76,
    rect(
      0,
      0,
      220,
      76,
      38,
      linear(
        [
          [0, `${ink}00`],
          [0.2, `${ink}d8`],
          [0.8, `${ink}d8`],
          [1, `${ink}00`],
        ],
        -90,
      ),
    ),
    { nine: [90, 36, 90, 36] },
  ),
  'kit/bubble': svg(
    120,
    124,
    path(
      'M30 0H90A30 30 0 0 1 120 30V70A30 30 0 0 1 90 100H72L60 122L48 100H30A30 30 0 0 1 0 70V30A30 30 0 0 1 30 0Z',
      '#8a5a34',
    ) +
      path(
        'M30 4H90A26 26 0 0 1 116 30V69A26 26 0 0 1 90 95H69.5L60 113L50.5 95H30A26 26 0 0 1 4 69V30A26 26 0 0 1 30 4Z',
        linear(['#ffffff', '#fff0d6']),
      ),
    { nine: [36, 40, 36, 56] },
  ),
  'kit/input': panel('#ffffff', '#c9a476', '#efe3cf', 22),
  'kit/chip': svg(
    96,
    52,
    rect(0, 0, 96, 52, 26, ink, 'opacity=".55"') +
      rect(2.5, 2.5, 91, 47, 23.5, 'none', 'stroke="#ffffff" stroke-width="2.5" opacity=".28"'),
    { nine: [28, 25, 28, 25] },
  ),
  'kit/ribbon_red': ribbon('#fb5a4b'),
  'kit/ribbon_blue': ribbon('#2f8ff5'),
  'kit/ribbon_gold': ribbon('#ffb01f'),
  'kit/close': round(colors['red']!, cross(42, 41, 12)),
  'kit/tab_on': plate(160, 88, { color: '#ffbe1c', depth: 5, radius: 24 }),
  'kit/tab_off': plate(160, 88, { color: '#5d8fd6', depth: 5, radius: 24, gloss: false }),
  'kit/toggle_on': toggle(true),
  'kit/toggle_off': toggle(false),
  'kit/check_on': svg(
    60,
    60,
    rect(0, 0, 60, 60, 17, dark(colors['green']!, 0.5)) +
      rect(3, 3, 54, 51, 14, linear([light(colors['green']!, 0.3), colors['green']!])) +
      tick('#ffffff', 9),
  ),
  'kit/check_off': svg(60, 60, rect(0, 0, 60, 60, 17, '#b98c58') + rect(3, 5, 54, 52, 14, '#fffaf0')),
  'kit/bar_back': svg(
    64,
    36,
    rect(0, 0, 64, 36, 18, dark('#5a4a7c', 0.45)) + rect(3, 5, 58, 28, 14, dark('#5a4a7c', 0.15)),
    { nine: [20, 17, 20, 17] },
  ),
  'kit/badge': svg(
    40,
    42,
    circle(20, 21, 20, '#ffffff') +
      circle(20, 21, 16, '#c8201c') +
      circle(20, 20, 16, linear(['#ff7a66', '#f2352b'])) +
      ellipse(20, 12, 9, 4.5, '#ffffff', 'opacity=".55"'),
  ),
  'kit/badge_up': svg(
    44,
    46,
    circle(22, 23, 22, '#ffffff') +
      circle(22, 23, 18, dark(colors['green']!, 0.3)) +
      circle(22, 22, 18, linear([light(colors['green']!, 0.3), colors['green']!])) +
      path('M22 9L34 23H27V34H17V23H10Z', '#ffffff'),
  ),
  'kit/cell': qualityFrame('#c9a476'),
  'kit/card_back': cardBack(),
  'kit/rays': rays(),
  'kit/halo': svg(
    256,
    256,
    circle(
      128,
      128,
      128,
      radial([
        [0, '#fffbe0'],
        [0.3, '#fff0a8c0'],
        [1, '#ffe27000'],
      ]),
    ),
    { scale: 1 },
  ),
  'kit/spark': svg(
    64,
    64,
    path('M32 0Q35 29 64 32Q35 35 32 64Q29 35 0 32Q29 29 32 0Z', radial(['#ffffff', '#fff3a6'])),
  ),
  'kit/spinner': spinner,
  'kit/shadow': svg(
    128,
    48,
    ellipse(
      64,
      24,
      64,
      24,
      radial([
        [0, `${ink}88`],
        [0.55, `${ink}66`],
        [1, `${ink}00`],
      ]),
    ),
    { scale: 1 },
  ),
  'kit/white': svg(16, 16, rect(0, 0, 16, 16, 0, '#ffffff'), { nine: [4, 4, 4, 4] }),
  'kit/finger': shadow(emoji('backhand-index-pointing-up-light', { size: 110, rotate: -20 })),
};

for (const [name, color] of Object.entries(colors)) {
  pictures[`kit/button_${name}`] = plate(200, 96, { color });
  // The pressed plate is 91 high and moved down by 5, so its lower edge stays at 96 and the
  // picture keeps the size of the normal button: swapping them shifts nothing around it. `body` is
  // just the markup, so the margins are given again here. Top and bottom leave a single unit to
  // stretch.
  pictures[`kit/button_${name}_pressed`] = compose(
    200,
    96,
    [
      `<g transform="translate(0 5)">${plate(200, 91, { color: dark(color, 0.1), depth: 3, gloss: false }).body}</g>`,
    ],
    { nine: [30, 50, 30, 45] },
  );
  // There is no grey bar, though grey gets the buttons.
  if (name !== 'grey') pictures[`kit/bar_${name}`] = bar(color);
  pictures[`kit/round_${name}`] = round(color, '');
}
for (const [quality, color] of Object.entries(qualities)) {
  pictures[`kit/quality${quality}`] = qualityFrame(color);
  pictures[`kit/card${quality}`] = card(color);
}

export default pictures;
