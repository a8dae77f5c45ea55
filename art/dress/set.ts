import { circle, clip, dark, ellipse, light, line, linear, mix, type Picture, path, rect, svg } from '../kit';
import { body, box, type Cuts } from './outline';

/** Shapes and colours of the interface in an age. */
export interface Theme {
  /** Corners of panels and sheets. */
  corners: Cuts;
  /** Corners of buttons and tabs. */
  buttons: Cuts;
  radius: number;
  buttonRadius: number;
  /** Outline colour. */
  ink: string;
  /** Colour of frames. */
  frame: string;
  /** Colour of the fine lines on dark pictures. */
  inlay: string;
  /** Colours of a button's rim, from top to bottom. */
  rim: string[];
  /** Draws the gleam on a button. Default: a light strip at the top. */
  gleam?: (w: number, h: number) => string;
  /** The ornament to the left of a heading, 90 x 16, and mirrored to its right. Default: a wedge. */
  wing?: string;
  tabOn: string;
  tabOff: string;
  /** The tab bar: colour of its upper edge, and its gradient from top to bottom. */
  bar: [string, string, string];
}

export type Box = [x: number, y: number, w: number, h: number];
export type AgeSet = Record<string, Picture>;

/** The background of texts in every age. */
export const paper = '#fff6e0';

/** The background of bright red, green and violet texts in every age. On a lighter one they are hard to read. */
export const plate = '#170a2b';

const buttonColors = {
  green: '#55c83a',
  yellow: '#ffb01f',
  blue: '#36a3f7',
  red: '#ff6152',
  grey: '#b3aab6',
};

/** Draws a detail at the left, and mirrored at the right of a picture with this width. */
export const bothSides = (width: number, drawn: string): string =>
  `${drawn}<g transform="translate(${width} 0) scale(-1 1)">${drawn}</g>`;

/** Coloured strips along an edge. `inside` is the distance from the edge. */
type Strips = [inside: number, fill: string][];

export interface Frame {
  strips: Strips;
  /** Strips that replace the others at the corners. */
  clasps?: Strips;
  /** Size of the corners that show `clasps`. */
  reach?: number;
  /** Drawn on the frame. Only the 54 units next to a corner are never stretched. */
  details?: string;
  /** Distance of the frame from the edge of the picture, which leaves room for larger details at the corners. */
  inset?: number;
}

export function panel({ corners, radius, ink }: Theme, frame: Frame): Picture {
  const { strips, clasps = [], reach = 50, details = '', inset = 0 } = frame;
  const whole: Box = [inset, inset, 160 - inset * 2, 155 - inset * 2];
  const [x, y, w, h] = whole;
  const drawn = (parts: Strips) =>
    parts.map(([inside, fill]) => body(corners, whole, radius, inside, fill)).join('');
  const ends = [0, 160 - reach].flatMap((left) =>
    [0, 160 - reach].map((top) => rect(left, top, reach, reach, 0, '#000000')),
  );
  return svg(
    160,
    160,
    body(corners, [x, y + 5, w, h], radius, 0, dark(ink, 0.4)) +
      body(corners, whole, radius, 0, ink) +
      drawn(strips) +
      (clasps.length ? `<g clip-path="${clip(ends.join(''))}">${drawn(clasps)}</g>` : '') +
      body(corners, whole, radius, 16.5 - inset, dark(ink, 0.1)) +
      body(corners, [x, y + 1, w, h - 1], radius, 19 - inset, paper) +
      details,
    { nine: [54, 54, 54, 54] },
  );
}

/** Repeats a detail of the upper edge on both sides of each corner, at the distance `along` from it. */
export function onEdges(along: number, draw: string, inset = 0): string {
  const [right, bottom] = [160 - along, 155 - inset];
  return [
    `translate(${along} ${inset})`,
    `translate(${right} ${inset})`,
    `translate(${along} ${bottom}) scale(1 -1)`,
    `translate(${right} ${bottom}) scale(1 -1)`,
    `translate(${inset} ${along}) rotate(-90) scale(-1 1)`,
    `translate(${inset} ${160 - along}) rotate(-90) scale(-1 1)`,
    `translate(${160 - inset} ${along}) rotate(90)`,
    `translate(${160 - inset} ${160 - along}) rotate(90)`,
  ]
    .map((place) => `<g transform="${place}">${draw}</g>`)
    .join('');
}

/** The ornament below the lower left corner of a panel. 120 x 120, centred on the corner, and clipped at the panel. */
export function cornerOrnament({ corners, radius }: Theme, drawn: string, inset = 0): Picture {
  const above = box(corners, 60 + inset, -400, 600, 460 - inset, radius, 2);
  const below = clip(`<path d="M0 0H120V120H0Z${above}" clip-rule="evenodd"/>`);
  return svg(120, 120, `<g clip-path="${below}">${drawn}</g>`);
}

const sheet = ({ corners, radius }: Theme, fill: string, edge: string): Picture => {
  const r = radius * 0.48;
  return svg(
    80,
    80,
    body(corners, [0, 2, 80, 78], r, 0, edge) +
      body(corners, [0, 0, 80, 76], r, 0, edge) +
      body(corners, [0, 0, 80, 76], r, 3, fill),
    { nine: [26, 26, 26, 26] },
  );
};

const well = ({ corners, radius, frame }: Theme): Picture => {
  const r = radius * 0.48;
  return svg(
    80,
    80,
    body(corners, [0, 0, 80, 80], r, 0, light(frame, 0.35)) +
      body(corners, [0, 2, 80, 78], r, 3, mix('#f9e7c6', light(frame, 0.75), 0.1)),
    { nine: [26, 26, 26, 26] },
  );
};

/** A button or tab. `depth` is the height of its lower side. */
export function button(theme: Theme, w: number, h: number, color: string, depth = 9): Picture {
  const { buttons: cuts, buttonRadius: radius, rim, gleam } = theme;
  const face: Box = [0, 0, w, h - depth];
  const border = Math.ceil(radius + 6);
  return svg(
    w,
    h,
    body(cuts, [0, 0, w, h], radius, 0, dark(color, 0.62)) +
      body(cuts, [0, depth, w, h - depth], radius, 3, dark(rim.at(-1)!, 0.3)) +
      body(cuts, face, radius, 3, linear(rim)) +
      body(cuts, face, radius, 7, dark(color, 0.45)) +
      body(cuts, face, radius, 8.5, linear([light(color, 0.2), color, dark(color, 0.05)])) +
      (gleam?.(w, h - depth) ??
        body(cuts, [9, 9, w - 18, (h - depth) * 0.36], radius * 0.7, 2, linear(['#ffffff77', '#ffffff14']))),
    { nine: [border, Math.floor(h / 2) - 1, border, Math.ceil(h / 2) - 1] },
  );
}

function close({ buttons: cuts, buttonRadius, rim }: Theme): Picture {
  const red = '#ff5a4d';
  const r = Math.min(34, buttonRadius * 1.15);
  const face: Box = [1, 1, 74, 74];
  return svg(
    76,
    80,
    body(cuts, [1, 5, 74, 74], r, 0, dark(red, 0.66)) +
      body(cuts, face, r, 0, dark(red, 0.66)) +
      body(cuts, face, r, 3, linear(rim)) +
      body(cuts, face, r, 7, dark(red, 0.5)) +
      body(cuts, face, r, 8.5, linear([light(red, 0.25), red])) +
      ellipse(38, 21, 20, 9, '#ffffff44') +
      line('M26 26L50 50M50 26L26 50', dark(red, 0.5), 13) +
      line('M26 25L50 49M50 25L26 49', '#ffffff', 9),
  );
}

const roundPlate = (color: string, rim: string[]): Picture =>
  svg(
    96,
    100,
    circle(48, 52, 47, dark(color, 0.62)) +
      circle(48, 48, 47, dark(color, 0.62)) +
      circle(48, 48, 44, linear(rim)) +
      circle(48, 48, 39.5, dark(color, 0.45)) +
      circle(48, 48, 38, linear([light(color, 0.3), color])) +
      ellipse(48, 27, 25, 12, '#ffffff44'),
  );

export const fade = (color: string, middle: number): string =>
  linear(
    [
      [0, `${color}00`],
      [middle, color],
      [1 - middle, color],
      [1, `${color}00`],
    ],
    -90,
  );

/** The background of the button with the age's emblem, on the home page. */
export const emblemPanel = ({ corners, radius, ink, rim, bar }: Theme): Picture =>
  svg(
    96,
    96,
    body(corners, [0, 0, 96, 96], radius * 0.6, 0, ink) +
      body(corners, [0, 0, 96, 92], radius * 0.6, 2, linear(rim)) +
      body(corners, [0, 0, 96, 92], radius * 0.6, 4.5, linear([bar[1], bar[2]])),
    { nine: [34, 34, 34, 38] },
  );

/** The pictures that each age draws in the same way, with its own theme. */
export function ageSet(theme: Theme): AgeSet {
  const { corners, ink, inlay, frame, rim, bar, tabOn, tabOff, radius } = theme;
  const [edge, upper, lower] = bar;
  const small = radius * 0.55;
  return {
    sheet: sheet(theme, '#ffffff', light(frame, 0.35)),
    sheet_chosen: sheet(theme, '#fff2a8', '#ff9f1f'),
    sheet_done: sheet(theme, '#e9f8d6', '#a5d77d'),
    well: well(theme),
    close: close(theme),
    ...Object.fromEntries(
      Object.entries(buttonColors).map(([name, color]) => [`button_${name}`, button(theme, 140, 92, color)]),
    ),
    round_blue: roundPlate('#36a3f7', rim),
    round_yellow: roundPlate('#ffb01f', rim),
    tab_on: button(theme, 120, 88, tabOn, 0),
    tab_off: button({ ...theme, gleam: () => '' }, 120, 88, tabOff, 7),
    tab_bar: svg(
      60,
      120,
      rect(0, 0, 60, 120, 0, dark(lower, 0.5)) +
        rect(0, 5, 60, 115, 0, linear([upper, lower])) +
        rect(0, 3, 60, 5, 0, edge),
      { nine: [20, 20, 20, 20] },
    ),
    bar_back: svg(
      52,
      40,
      rect(0, 0, 52, 40, 20, dark(ink, 0.5)) + rect(2, 5, 48, 32, 16, light(dark(ink, 0.45), 0.12)),
      { nine: [21, 19, 21, 19] },
    ),
    chip: svg(
      64,
      52,
      body(corners, [0, 0, 64, 52], 25, 0, `${dark(ink, 0.5)}d0`) +
        body(
          corners,
          [0, 0, 64, 52],
          25,
          2,
          'none',
          `stroke="${inlay}" stroke-width="2.5" stroke-opacity=".55"`,
        ),
      { nine: [28, 25, 28, 25] },
    ),
    plate: svg(
      64,
      52,
      body(corners, [0, 0, 64, 52], 25, 0, plate) +
        body(corners, [0, 0, 64, 52], 25, 2, 'none', `stroke="${inlay}" stroke-width="2.5"`),
      { nine: [28, 25, 28, 25] },
    ),
    section_wing: svg(90, 16, theme.wing ?? path('M0 8L78 3A5 5 0 0 1 78 13Z', frame)),
    drawer: svg(
      90,
      90,
      body(corners, [0, 0, 90, 90], small, 0, dark(lower, 0.5)) +
        body(corners, [0, 0, 90, 90], small, 3, linear([upper, lower]), `stroke="${inlay}" stroke-width="3"`),
      { nine: [34, 34, 34, 34] },
    ),
    // Dark, for white, golden and grey text.
    board: svg(
      80,
      80,
      body(corners, [0, 0, 80, 80], small, 0, dark(lower, 0.7)) +
        body(corners, [0, 0, 80, 77], small, 3, linear([mix(upper, plate, 0.72), mix(lower, plate, 0.55)])) +
        body(
          corners,
          [0, 0, 80, 77],
          small,
          5.5,
          'none',
          'stroke="#ffffff" stroke-width="3" stroke-opacity=".18"',
        ),
      { nine: [26, 26, 26, 26] },
    ),
    tip: svg(
      120,
      72,
      body(corners, [0, 0, 120, 72], 34, 0, `${dark(ink, 0.35)}e8`) +
        body(
          corners,
          [0, 0, 120, 72],
          34,
          3,
          'none',
          `stroke="${inlay}" stroke-width="3" stroke-opacity=".85"`,
        ),
      { nine: [40, 35, 40, 35] },
    ),
    notice: svg(
      300,
      100,
      rect(0, 6, 300, 88, 0, fade(tabOn, 0.25)) +
        rect(0, 6, 300, 5, 0, fade(inlay, 0.5)) +
        rect(0, 89, 300, 5, 0, fade(inlay, 0.5)),
      { nine: [146, 49, 146, 49] },
    ),
  };
}
