import { circle, dark, ellipse, light, line, linear, type Picture, path, rect, svg } from '../kit';
import { body, type Cuts } from './outline';

/** What an age's interface is made of. */
export interface Cloth {
  /** How corners are cut: of panels and sheets, and of what is pressed. */
  corners: Cuts;
  buttons: Cuts;
  radius: number;
  buttonRadius: number;
  /** The edge around everything. */
  ink: string;
  /** The frame of panels from top to bottom, and the fine line in it. */
  frame: string[];
  inlay: string;
  /** Paper lies under every text. */
  paper: string;
  ribbon: string;
  tabOn: string;
  tabOff: string;
  bar: [string, string, string];
}

export type Box = [x: number, y: number, w: number, h: number];
export type AgeSet = Record<string, Picture>;

const buttonColors = {
  green: '#55c83a',
  yellow: '#ffb01f',
  blue: '#36a3f7',
  red: '#ff6152',
  grey: '#b3aab6',
};

export function panel({ corners, radius, ink, frame, inlay, paper }: Cloth): Picture {
  const whole: Box = [0, 0, 160, 154];
  return svg(
    160,
    160,
    body(corners, [0, 4, 160, 156], radius, 0, dark(ink, 0.35)) +
      body(corners, whole, radius, 0, ink) +
      body(corners, whole, radius, 4, linear(frame)) +
      body(corners, whole, radius, 7, 'none', `stroke="${inlay}" stroke-width="3" stroke-opacity=".8"`) +
      body(corners, whole, radius, 15.5, dark(frame.at(-1)!, 0.4)) +
      body(corners, [0, 1, 160, 154], radius, 18, paper),
    { nine: [54, 54, 54, 54] },
  );
}

export const sheet = ({ corners, radius }: Cloth, fill: string, edge: string): Picture => {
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

export const well = ({ corners, radius, frame, paper }: Cloth): Picture => {
  const r = radius * 0.48;
  return svg(
    80,
    80,
    body(corners, [0, 0, 80, 80], r, 0, light(frame[1]!, 0.3)) +
      body(corners, [0, 1, 80, 80], r, 3, dark(paper, 0.05)),
    { nine: [26, 26, 26, 26] },
  );
};

/** The thick body of what is pressed. */
export function press(cloth: Cloth, w: number, h: number, color: string, depth = 9, gloss = true): Picture {
  const { buttons: cuts, buttonRadius: radius } = cloth;
  const face: Box = [0, 0, w, h - depth];
  const border = Math.ceil(radius + 4);
  return svg(
    w,
    h,
    body(cuts, [0, 0, w, h], radius, 0, dark(color, 0.5)) +
      body(cuts, [0, depth, w, h - depth], radius, 3, dark(color, 0.24)) +
      body(cuts, face, radius, 3, linear([light(color, 0.22), color, dark(color, 0.06)])) +
      body(
        cuts,
        face,
        radius,
        4.5,
        'none',
        `stroke="${light(color, 0.6)}" stroke-width="2.5" stroke-opacity=".75"`,
      ) +
      (gloss
        ? body(cuts, [6, 5, w - 12, (h - depth) * 0.4], radius * 0.6, 3, linear(['#ffffff88', '#ffffff18']))
        : ''),
    { nine: [border, Math.floor(h / 2) - 1, border, Math.ceil(h / 2) - 1] },
  );
}

function ribbon({ buttons: cuts, buttonRadius, ribbon: color }: Cloth): Picture {
  const r = buttonRadius * 0.7;
  const tail = (flip: boolean) => {
    const drawn =
      path(
        'M4 34H74V92H4L24 63Z',
        dark(color, 0.35),
        `stroke="${dark(color, 0.72)}" stroke-width="5" stroke-linejoin="round"`,
      ) + path('M44 82L74 92V82Z', dark(color, 0.72));
    return flip ? `<g transform="translate(360 0) scale(-1 1)">${drawn}</g>` : drawn;
  };
  return svg(
    360,
    100,
    tail(false) +
      tail(true) +
      body(cuts, [40, 4, 280, 82], r, 0, dark(color, 0.72)) +
      body(cuts, [40, 4, 280, 82], r, 4, dark(color, 0.28)) +
      body(cuts, [40, 4, 280, 76], r, 4, linear([light(color, 0.3), color])) +
      body(cuts, [52, 13, 256, 24], r * 0.5, 0, linear(['#ffffff77', '#ffffff11'])),
    { nine: [84, 49, 84, 49] },
  );
}

function close({ buttons: cuts, buttonRadius }: Cloth): Picture {
  const red = '#ff5a4d';
  const r = Math.min(36, buttonRadius * 1.1);
  return svg(
    76,
    80,
    body(cuts, [1, 5, 74, 74], r, 0, dark(red, 0.6)) +
      body(cuts, [1, 1, 74, 74], r, 0, dark(red, 0.6)) +
      body(cuts, [1, 1, 74, 74], r, 4, linear([light(red, 0.25), red])) +
      ellipse(38, 22, 21, 11, '#ffffff55') +
      line('M26 26L50 50M50 26L26 50', dark(red, 0.5), 13) +
      line('M26 25L50 49M50 25L26 49', '#ffffff', 9),
  );
}

const roundPlate = (color: string): Picture =>
  svg(
    96,
    100,
    circle(48, 52, 47, dark(color, 0.55)) +
      circle(48, 48, 47, dark(color, 0.55)) +
      circle(48, 48, 43, linear([light(color, 0.3), color])) +
      ellipse(48, 26, 28, 14, '#ffffff44'),
  );

const fade = (color: string, middle: number) =>
  linear(
    [
      [0, `${color}00`],
      [middle, color],
      [1 - middle, color],
      [1, `${color}00`],
    ],
    -90,
  );

/** Every picture of an age's interface. An age makes those anew that shall be its own. */
export function ageSet(cloth: Cloth): AgeSet {
  const { corners, ink, inlay, frame, bar, tabOn, tabOff, radius } = cloth;
  const small = radius * 0.55;
  return {
    panel: panel(cloth),
    sheet: sheet(cloth, '#ffffff', light(frame[1]!, 0.45)),
    sheet_chosen: sheet(cloth, '#fff2a8', '#ff9f1f'),
    sheet_done: sheet(cloth, '#e9f8d6', '#a5d77d'),
    well: well(cloth),
    ribbon: ribbon(cloth),
    close: close(cloth),
    ...Object.fromEntries(
      Object.entries(buttonColors).map(([name, color]) => [`button_${name}`, press(cloth, 140, 92, color)]),
    ),
    round_blue: roundPlate('#36a3f7'),
    round_yellow: roundPlate('#ffb01f'),
    tab_on: press(cloth, 120, 88, tabOn, 0),
    tab_off: press(cloth, 120, 88, tabOff, 7, false),
    tab_bar: svg(
      60,
      120,
      rect(0, 0, 60, 120, 0, bar[0]) +
        rect(0, 5, 60, 115, 0, linear([bar[1], bar[0]])) +
        rect(0, 5, 60, 4, 0, bar[2]),
      { nine: [20, 20, 20, 20] },
    ),
    bar_back: svg(
      52,
      40,
      rect(0, 0, 52, 40, 20, dark(ink, 0.4)) + rect(2, 5, 48, 32, 16, light(dark(ink, 0.4), 0.14)),
      { nine: [21, 19, 21, 19] },
    ),
    chip: svg(
      64,
      52,
      body(corners, [0, 0, 64, 52], 26, 0, '#2b1638c8') +
        body(
          corners,
          [0, 0, 64, 52],
          26,
          2,
          'none',
          `stroke="${inlay}" stroke-width="2.5" stroke-opacity=".5"`,
        ),
      { nine: [28, 25, 28, 25] },
    ),
    section_wing: svg(90, 16, path('M0 8L78 3A5 5 0 0 1 78 13Z', frame[1]!)),
    drawer: svg(
      90,
      90,
      body(corners, [0, 0, 90, 90], small, 0, dark(bar[0], 0.45)) +
        body(
          corners,
          [0, 0, 90, 90],
          small,
          3,
          linear([bar[1], bar[0]]),
          `stroke="${inlay}" stroke-width="3"`,
        ),
      { nine: [34, 34, 34, 34] },
    ),
    tip: svg(
      120,
      72,
      body(corners, [0, 0, 120, 72], 34, 0, `${dark(bar[0], 0.3)}e8`) +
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
      { nine: [120, 49, 120, 49] },
    ),
    ornament_top: svg(
      420,
      160,
      path(
        'M90 70Q210 -20 330 70Z',
        linear(frame),
        `stroke="${ink}" stroke-width="5" stroke-linejoin="round"`,
      ),
    ),
    ornament_corner: svg(120, 120, circle(60, 60, 17, ink) + circle(60, 60, 13, linear([inlay, frame[1]!]))),
  };
}
