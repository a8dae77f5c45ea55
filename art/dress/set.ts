import { circle, clip, dark, ellipse, light, line, linear, mix, type Picture, path, rect, svg } from '../kit';
import { body, box, type Cuts } from './outline';

/** What the interface of an age is made of. */
export interface Cloth {
  /** How corners are cut: of panels and sheets, and of what is pressed. */
  corners: Cuts;
  buttons: Cuts;
  radius: number;
  buttonRadius: number;
  /** The edge around everything. */
  ink: string;
  /** What frames are made of, and the fine line that adorns it. */
  frame: string;
  inlay: string;
  /** Metal, stone or light around what is pressed, from top to bottom. */
  rim: string[];
  /** What lies on a button's face; a round gleam when left out. */
  gleam?: (w: number, h: number) => string;
  /** On both sides of a heading, 90 x 16, growing towards it; a wedge when left out. */
  wing?: string;
  tabOn: string;
  tabOff: string;
  /** The bar below the pages: its upper edge, and its colour from top to bottom. */
  bar: [string, string, string];
}

export type Box = [x: number, y: number, w: number, h: number];
export type AgeSet = Record<string, Picture>;

/** Lies under every text, in every age. */
export const paper = '#fff6e0';

const buttonColors = {
  green: '#55c83a',
  yellow: '#ffb01f',
  blue: '#36a3f7',
  red: '#ff6152',
  grey: '#b3aab6',
};

/** The same detail at the left and, mirrored, at the right. */
export const bothSides = (width: number, drawn: string): string =>
  `${drawn}<g transform="translate(${width} 0) scale(-1 1)">${drawn}</g>`;

/** Strips along an edge, each beginning so far inside. */
type Strips = [inside: number, fill: string][];

/** What lies in a panel's frame. */
export interface Frame {
  strips: Strips;
  /** What clasps the corners, as far as `reach`. */
  clasps?: Strips;
  reach?: number;
  /** Lies on the frame; what would be stretched there keeps within 54 of the corners. */
  details?: string;
  /** How far the frame stands back behind what its corners carry. */
  back?: number;
}

export function panel({ corners, radius, ink }: Cloth, frame: Frame): Picture {
  const { strips, clasps = [], reach = 50, details = '', back = 0 } = frame;
  const whole: Box = [back, back, 160 - back * 2, 155 - back * 2];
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
      body(corners, whole, radius, 16.5 - back, dark(ink, 0.1)) +
      body(corners, [x, y + 1, w, h - 1], radius, 19 - back, paper) +
      details,
    { nine: [54, 54, 54, 54] },
  );
}

/** The same on the frame before and behind each corner; drawn for the upper edge, `along` from the corner. */
export function onEdges(along: number, draw: string, back = 0): string {
  const [right, bottom] = [160 - along, 155 - back];
  return [
    `translate(${along} ${back})`,
    `translate(${right} ${back})`,
    `translate(${along} ${bottom}) scale(1 -1)`,
    `translate(${right} ${bottom}) scale(1 -1)`,
    `translate(${back} ${along}) rotate(-90) scale(-1 1)`,
    `translate(${back} ${160 - along}) rotate(-90) scale(-1 1)`,
    `translate(${160 - back} ${along}) rotate(90)`,
    `translate(${160 - back} ${160 - along}) rotate(90)`,
  ]
    .map((place) => `<g transform="${place}">${draw}</g>`)
    .join('');
}

/** What a panel stands on: 120 x 120 around its lower left corner, cut off where the panel itself begins. */
export function stand({ corners, radius }: Cloth, drawn: string, back = 0): Picture {
  const above = box(corners, 60 + back, -400, 600, 460 - back, radius, 2);
  const below = clip(`<path d="M0 0H120V120H0Z${above}" clip-rule="evenodd"/>`);
  return svg(120, 120, `<g clip-path="${below}">${drawn}</g>`);
}

const sheet = ({ corners, radius }: Cloth, fill: string, edge: string): Picture => {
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

const well = ({ corners, radius, frame }: Cloth): Picture => {
  const r = radius * 0.48;
  return svg(
    80,
    80,
    body(corners, [0, 0, 80, 80], r, 0, light(frame, 0.35)) +
      body(corners, [0, 2, 80, 78], r, 3, mix('#f9e7c6', light(frame, 0.75), 0.1)),
    { nine: [26, 26, 26, 26] },
  );
};

/** The thick body of what is pressed, within its rim. */
export function press(cloth: Cloth, w: number, h: number, color: string, depth = 9): Picture {
  const { buttons: cuts, buttonRadius: radius, rim, gleam } = cloth;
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

function close({ buttons: cuts, buttonRadius, rim }: Cloth): Picture {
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

/** Behind the emblem of the age, on the home page. */
export const emblemPanel = ({ corners, radius, ink, rim, bar }: Cloth): Picture =>
  svg(
    96,
    96,
    body(corners, [0, 0, 96, 96], radius * 0.6, 0, ink) +
      body(corners, [0, 0, 96, 92], radius * 0.6, 2, linear(rim)) +
      body(corners, [0, 0, 96, 92], radius * 0.6, 4.5, linear([bar[1], bar[2]])),
    { nine: [34, 34, 34, 38] },
  );

/** What the ages make alike, each of its own cloth. */
export function ageSet(cloth: Cloth): AgeSet {
  const { corners, ink, inlay, frame, rim, bar, tabOn, tabOff, radius } = cloth;
  const [edge, upper, lower] = bar;
  const small = radius * 0.55;
  return {
    sheet: sheet(cloth, '#ffffff', light(frame, 0.35)),
    sheet_chosen: sheet(cloth, '#fff2a8', '#ff9f1f'),
    sheet_done: sheet(cloth, '#e9f8d6', '#a5d77d'),
    well: well(cloth),
    close: close(cloth),
    ...Object.fromEntries(
      Object.entries(buttonColors).map(([name, color]) => [`button_${name}`, press(cloth, 140, 92, color)]),
    ),
    round_blue: roundPlate('#36a3f7', rim),
    round_yellow: roundPlate('#ffb01f', rim),
    tab_on: press(cloth, 120, 88, tabOn, 0),
    tab_off: press({ ...cloth, gleam: () => '' }, 120, 88, tabOff, 7),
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
    section_wing: svg(90, 16, cloth.wing ?? path('M0 8L78 3A5 5 0 0 1 78 13Z', frame)),
    drawer: svg(
      90,
      90,
      body(corners, [0, 0, 90, 90], small, 0, dark(lower, 0.5)) +
        body(corners, [0, 0, 90, 90], small, 3, linear([upper, lower]), `stroke="${inlay}" stroke-width="3"`),
      { nine: [34, 34, 34, 34] },
    ),
    // Dark, for white writing.
    board: svg(
      80,
      80,
      body(corners, [0, 0, 80, 80], small, 0, dark(lower, 0.7)) +
        body(corners, [0, 0, 80, 77], small, 3, linear([dark(upper, 0.42), dark(lower, 0.5)])) +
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
