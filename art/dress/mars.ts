/*
 * Draws the interface pictures of age 8 and returns them in one record. The shared pictures are
 * spread first, then the tab icons, then the pieces drawn here. The number 8 is passed to both the
 * tab icons and the roof, and the two must agree. The ring and the dune read the theme's ink
 * colour while the module loads, so the theme has to stand above them.
 */
import { circle, dark, ellipse, light, line, linear, type Picture, path, rect, svg } from '../kit';
import { all, body, round } from './outline';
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

/** Age 8: white capsules, orange rings, solar panels and red dust. */
const dust = '#d4603c';
/**
 * Ordered from top to bottom. `button` also darkens the last colour for its lower side, so the
 * darkest one belongs at the end.
 */
const shell = ['#ffffff', '#f6e9e1', '#d3b3a8'];
const leaf = '#1f9f74';

export const theme: Theme = {
  corners: all(round, 0.85),
  buttons: all(round, 0.8),
  radius: 46,
  buttonRadius: 32,
  ink: '#54202f',
  frame: dust,
  inlay: '#ffc08a',
  rim: shell,
  wing:
    [1.5, 2.2, 3, 4, 5.2].map((r, i) => circle(6 + i * 15, 8, r, dust)).join('') +
    circle(82, 8, 7, '#ff9a3c') +
    circle(80, 6, 2.5, '#ffe0b8'),
  tabOn: '#ff9d2b',
  tabOff: '#a84f4c',
  bar: ['#ffb27a', '#b5503c', '#6f2a38'],
};

/**
 * Centred on x = 0 with y pointing into the panel, as `onEdges` expects. At 47 along the edge it
 * spans 42 to 52, which hides the end of the clasps at 50 and stays below the stretched part at
 * 54.
 */
const ring = rect(-5, -1, 10, 21, 4, theme.ink) + rect(-2, 1.5, 5, 15.5, 2.5, '#ff9a3c');

const satellite = (): Picture => {
  // Four cells with gaps of 2. The right column ends at 41.5, just before the capsule that starts
  // at 42 and covers the rest.
  const wing =
    rect(2, 22, 46, 46, 5, theme.ink) +
    [0, 1]
      .map((column) =>
        [0, 1]
          .map((row) => rect(5.5 + column * 19, 25.5 + row * 20, 17, 18, 2, linear(['#7fc4ff', '#2a62c4'])))
          .join(''),
      )
      .join('');
  // A full share keeps the radius at 34; the theme's corners would reduce it to 28.9.
  const whole = all(round);
  return svg(
    360,
    100,
    bothSides(360, wing) +
      body(whole, [42, 3, 276, 87], 34, 0, theme.ink) +
      body(whole, [42, 3, 276, 83], 34, 4, linear(shell)) +
      rect(76, 7, 208, 75, 0, linear(['#ffc27a', '#ef7f2a'])) +
      rect(82, 7, 196, 75, 0, dark(leaf, 0.4)) +
      rect(84, 7, 192, 75, 0, linear([light(leaf, 0.25), leaf])) +
      rect(84, 12, 192, 20, 0, '#ffffff22'),
    { nine: [96, 49, 96, 49] },
  );
};

const dune =
  path(
    'M26 97Q28 83 42 83Q48 48 76 48H98Q100 76 118 97Z',
    linear([light(dust, 0.3), dust, dark(dust, 0.25)]),
    `stroke="${theme.ink}" stroke-width="5" stroke-linejoin="round"`,
  ) +
  ellipse(48, 90, 7, 3, dark(dust, 0.35)) +
  ellipse(88, 88, 9, 3.5, dark(dust, 0.35)) +
  line('M51 76Q55 68 62 66', light(dust, 0.55), 4);

export const marsSet = (): AgeSet => ({
  ...ageSet(theme),
  ...tabSigns(8),
  panel: panel(theme, {
    inset: 1,
    strips: [
      [3.5, light(dust, 0.4)],
      [6.5, dust],
      [12, dark(dust, 0.2)],
    ],
    clasps: [
      [3.5, '#ffffff'],
      [12, '#dcc0b5'],
    ],
    details: onEdges(47, ring),
  }),
  ribbon: satellite(),
  emblem_panel: emblemPanel(theme),
  ornament_top: roof(8, theme.ink),
  ornament_corner: cornerOrnament(theme, dune, 1),
});
