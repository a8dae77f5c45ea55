/*
 * Makes the look of age 4 from stone blocks, a blue banner and a theme that the shared helpers
 * turn into a set of pictures. One block function serves both the corner stones and the foot, and
 * it reads the ink colour from the theme, so the theme must be defined before the first block is
 * drawn. The finished parts meet in the function at the end.
 */
import { circle, dark, light, line, linear, type Picture, path, rect, svg } from '../kit';
import { type Cuts, round } from './outline';
import { roof } from './roofs';
import {
  type AgeSet,
  ageSet,
  bothSides,
  cornerOrnament,
  emblemPanel,
  onEdges,
  panel,
  type Theme,
} from './set';
import { tabSigns } from './signs';

/** Age 4: stone walls and a knight's banner. */
const stone = '#b4bccd';
const blue = '#2f62c9';
/**
 * The first two corners are cut slightly and the last two deeply, which gives the buttons the
 * outline of a shield.
 */
const shield: Cuts = [
  [round, 0.26],
  [round, 0.26],
  [round, 1.1],
  [round, 1.1],
];

export const theme: Theme = {
  corners: [
    [round, 0.3],
    [round, 0.3],
    [round, 0.3],
    [round, 0.3],
  ],
  buttons: shield,
  radius: 46,
  buttonRadius: 32,
  ink: '#333b55',
  frame: '#8e9ab6',
  inlay: '#f1f4fa',
  rim: ['#ffffff', '#c3cad8', '#8690a8'],
  wing:
    path('M0 8L9 4H62V12H9Z', '#9aa6c0') +
    rect(62, 0, 6, 16, 3, '#e0962a') +
    rect(67, 5, 12, 6, 1, '#7a4a34') +
    circle(83, 8, 5, '#e0962a'),
  tabOn: '#f5a623',
  tabOff: '#5f6f96',
  bar: ['#e6ebf5', '#7784a4', '#4a5576'],
};

/**
 * The dark rectangle shows as an outline 3 wide around the lit face, so a corner stone of 31 has a
 * face of 25. Both sides must be longer than 6, or the face has no size.
 */
const block = (x: number, y: number, w: number, h: number, color = stone) =>
  rect(x, y, w, h, 4, theme.ink) +
  rect(x + 3, y + 3, w - 6, h - 6, 2.5, linear([light(color, 0.5), color, dark(color, 0.18)]));

/** A square stone with a ring, for the corners of a panel. */
const corner = block(0, 0, 31, 31) + circle(15.5, 15.5, 7, theme.ink) + circle(15.5, 15, 4, '#ffd35a');
/**
 * The second stone starts 125 lower and ends at 156, within the 160 given to `bothSides`.
 */
const corners = `${corner}<g transform="translate(0 125)">${corner}</g>`;
/** The gap between two stones of the frame. */
const gap = rect(-1.5, 3, 3, 14, 0, dark(stone, 0.45));

const banner = (): Picture => {
  // Painted before the plate of the banner, which starts at x = 42 and covers the inner part of
  // this 64 wide pennant.
  const pennant =
    path(
      'M6 20H56V96L31 80L6 96Z',
      linear(['#e8483c', '#b52a2c']),
      `stroke="${dark(blue, 0.75)}" stroke-width="5" stroke-linejoin="round"`,
    ) +
    path('M31 22V78L8.500 92V22Z', '#f4f1ea') +
    circle(31, 48, 8, '#ffc63a', `stroke="${dark('#e8a020', 0.4)}" stroke-width="2.500"`) +
    rect(0, 12, 64, 12, 6, dark(blue, 0.75)) +
    rect(3, 14.5, 58, 6.5, 3, linear(['#fff0a0', '#e8a12c']));
  // Each plate is smaller than the one beneath and leaves a ring of it in view: 4 of dark blue, 5
  // of gold and 1.5 of dark blue around the field.
  return svg(
    360,
    100,
    bothSides(360, pennant) +
      path('M42 4H318V58Q318 88 288 88H72Q42 88 42 58Z', dark(blue, 0.72)) +
      path('M46 8H314V58Q314 84 287 84H73Q46 84 46 58Z', linear(['#fff0a0', '#f2b035', '#b87a1c'])) +
      path('M51 13H309V57Q309 78.500 286 78.500H74Q51 78.500 51 57Z', dark(blue, 0.35)) +
      path(
        'M52.500 14.500H307.500V56Q307.500 75 286 75H74Q52.500 75 52.500 56Z',
        linear([light(blue, 0.25), blue]),
      ) +
      path('M56 18H304V34H56Z', '#ffffff26'),
    { nine: [84, 49, 84, 49] },
  );
};

/** A stone in the grass, on which a panel stands. */
const foot =
  block(50, 44, 46, 42, '#a7b0c4') +
  path(
    'M34 96Q34 80 46 84Q48 70 57 80Q66 72 71 83Q80 74 85 84Q97 78 104 96Z',
    linear(['#97e562', '#3f9a3a']),
    'stroke="#1f4a2a" stroke-width="4.5" stroke-linejoin="round"',
  ) +
  line('M57 88V93M71 89V93M85 89V93', '#d3f99a', 3);

export const castleSet = (): AgeSet => ({
  ...ageSet(theme),
  ...tabSigns(4),
  panel: panel(theme, {
    inset: 2,
    strips: [
      [3, '#f4f7fc'],
      [6.5, '#c3ccdc'],
      [12, '#939fb8'],
    ],
    details: onEdges(46, gap) + bothSides(160, corners),
  }),
  ribbon: banner(),
  emblem_panel: emblemPanel(theme),
  ornament_top: roof(4, theme.ink),
  ornament_corner: cornerOrnament(theme, foot, 2),
});
