/*
 * Draws the interface pictures of age 7 around one asymmetric outline, which panels, buttons,
 * gleam and ribbon share. The theme carries that outline into `ageSet`, and the set then adds tab
 * icons, panel, ribbon and ornaments. The outline must be defined before the theme, and the theme
 * before the leg and the plates, because they are evaluated in that order while the module loads.
 */
import { dark, light, line, linear, type Picture, path, rect, svg } from '../kit';
import { body, type Cuts, cut, round } from './outline';
import { roof } from './roofs';
import { type AgeSet, ageSet, bothSides, cornerOrnament, emblemPanel, panel, type Theme } from './set';
import { tabSigns } from './signs';

/** Age 7: violet glass with glowing edges, and the legs of a lander. */
const glass = '#5a4be0';
const glow = '#5ff5ea';
const hull = ['#ffffff', '#ccd6f7', '#8f9ad6'];
/**
 * Clockwise from the upper left, so the long cuts lie at the upper left and lower right. `box`
 * reads exactly four entries.
 */
const slanted: Cuts = [
  [cut, 1],
  [round, 0.28],
  [cut, 1],
  [round, 0.28],
];

export const theme: Theme = {
  corners: slanted,
  buttons: slanted,
  radius: 46,
  buttonRadius: 28,
  ink: '#231c5c',
  frame: glass,
  inlay: glow,
  rim: ['#eafffd', glow, '#2fb8c9'],
  // Here `h` is the face without the lower side: a button 92 high with a depth of 9 passes 83, and
  // the gleam becomes 34.86 high.
  gleam: (w, h) => body(slanted, [9, 9, w - 18, h * 0.42], 20, 0, linear(['#ffffff70', '#ffffff1c'])),
  wing: [0.25, 0.5, 0.75, 1]
    .map((share, i) =>
      path(
        `M${18 + i * 18} 0H${28 + i * 18}L${20 + i * 18} 8L${28 + i * 18} 16H${18 + i * 18}L${10 + i * 18} 8Z`,
        glass,
        `opacity="${share}"`,
      ),
    )
    .join(''),
  tabOn: '#f7a42c',
  tabOff: '#5b55c4',
  bar: [glow, '#4038a8', '#211a5e'],
};

const hologram = (): Picture => {
  // `x` is the left tip. The outline adds 2 units, so the first chevron at 3 begins at 1 and is
  // not cut off.
  const chevron = (x: number, fill: string) =>
    path(
      `M${x + 16} 16H${x + 30}L${x + 14} 45L${x + 30} 74H${x + 16}L${x} 45Z`,
      fill,
      `stroke="${theme.ink}" stroke-width="4" stroke-linejoin="round"`,
    );
  return svg(
    360,
    100,
    bothSides(360, chevron(3, glow) + chevron(21, '#c9d2ff')) +
      body(slanted, [44, 2, 272, 86], 24, 0, dark(glass, 0.7)) +
      body(slanted, [44, 2, 272, 82], 24, 4, linear(['#eafffd', glow, '#35b5d8'])) +
      body(slanted, [44, 2, 272, 82], 24, 8, linear([light(glass, 0.28), glass, dark(glass, 0.2)])) +
      rect(64, 14, 232, 17, 8, '#ffffff2a'),
    { nine: [84, 49, 84, 49] },
  );
};

/**
 * The struts start at y = 50, inside the area that `cornerOrnament` clips away, so the leg seems
 * to come from behind the panel.
 */
const leg =
  line('M104 50L64 86M78 50L64 86', theme.ink, 14) +
  line('M104 50L64 86M78 50L64 86', '#c9d2f5', 6.5) +
  rect(38, 82, 54, 17, 8.5, theme.ink) +
  rect(41.5, 85.5, 47, 9, 4.5, linear(hull));

/** A metal plate on a corner of the frame. */
const plates =
  path(
    'M3 52V33L33 3H52V15H39L15 39V52Z',
    linear(hull),
    `stroke="${theme.ink}" stroke-width="3.500" stroke-linejoin="round"`,
  ) + line('M12 33L33 12', '#35c9d8', 3.5);

/**
 * The inset of 4 makes room for the plates, and `cornerOrnament` needs the same value to clip
 * along the frame. Half a turn puts the second plate on the other cut corner.
 */
export const moonSet = (): AgeSet => ({
  ...ageSet(theme),
  ...tabSigns(7),
  panel: panel(theme, {
    inset: 4,
    strips: [
      [3, light(glass, 0.35)],
      [5.5, glass],
      [10, glow],
    ],
    details: `${plates}<g transform="translate(160 160) rotate(180)">${plates}</g>`,
  }),
  ribbon: hologram(),
  emblem_panel: emblemPanel(theme),
  ornament_top: roof(7, theme.ink),
  ornament_corner: cornerOrnament(theme, leg, 4),
});
