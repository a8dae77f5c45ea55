/*
 * Makes the look of age 3 from one theme of shapes and colours. The shared helpers turn the theme
 * into a full set of pictures, and this code adds its own scroll, panel fittings and leg. The
 * theme has to come before the clasp and the leg, which read its ink colour as soon as the module
 * loads.
 */
import { dark, light, line, linear, type Picture, path, rect, svg } from '../kit';
import { all, scoop } from './outline';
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

/** Age 3: green bronze with golden fittings, and a silk scroll. */
const bronze = '#2f9a80';
const silk = '#d9352e';
/**
 * Gradient stops from light to dark, shared by the rim and the caps of the rods.
 */
const gold = ['#fff0a0', '#f7b733', '#b8721a'];

export const theme: Theme = {
  corners: all(scoop, 0.46),
  buttons: all(scoop, 0.44),
  radius: 46,
  buttonRadius: 30,
  ink: '#3a1f1c',
  frame: bronze,
  inlay: '#ffd35a',
  rim: gold,
  wing:
    path('M0 8L62 5V11Z', bronze) +
    path('M66 8L76 0L86 8L76 16Z', '#e0962a') +
    path('M71.5 8L76 4L80.5 8L76 12Z', '#fff0a0'),
  tabOn: '#f5a623',
  tabOff: '#2b8a74',
  bar: ['#ffcf4a', '#c2352f', '#7d1c26'],
};

/** A dark line on the frame, where the golden corner ends. */
const clasp = rect(-2, 3, 4, 14, 0, theme.ink);

const scroll = (): Picture => {
  // Drawn once at the left end; `bothSides` gets it with the full width of 360. It spans 19 to 41
  // and is painted after the silk, so it covers the cloth's edge at 30.
  const rod =
    rect(19, 2, 22, 94, 8, theme.ink) +
    rect(23, 10, 14, 78, 4, linear(['#7d2a22', '#e2664a', '#8c2c24'], -90)) +
    rect(20, 5, 20, 13, 5, linear(gold)) +
    rect(20, 79, 20, 13, 5, linear(gold));
  return svg(
    360,
    100,
    rect(30, 8, 300, 80, 4, dark(silk, 0.7)) +
      rect(30, 12, 300, 72, 2, linear([light(silk, 0.2), silk, dark(silk, 0.25)])) +
      rect(30, 15, 300, 4, 0, '#ffd35a') +
      rect(30, 77, 300, 4, 0, '#f0a930') +
      rect(30, 22, 300, 16, 0, '#ffffff22') +
      bothSides(360, rod),
    { nine: [84, 49, 84, 49] },
  );
};

/** A leg like that of an old bronze vessel. */
const leg =
  path(
    'M60 48H104Q100 64 88 70Q84 92 62 96H46Q40 96 41 90Q43 84 52 84Q64 82 62 66Z',
    linear([light(bronze, 0.1), bronze, dark(bronze, 0.35)]),
    `stroke="${theme.ink}" stroke-width="5" stroke-linejoin="round"`,
  ) + line('M50 90H61Q78 86 80 68', '#ffd35a', 4);

/**
 * Later keys win, so the pictures named here replace any of the same name from the two spreads.
 */
export const bronzeSet = (): AgeSet => ({
  ...ageSet(theme),
  ...tabSigns(3),
  panel: panel(theme, {
    strips: [
      [4, light(bronze, 0.35)],
      [6.5, bronze],
      [12.5, '#ffd35a'],
    ],
    clasps: [
      [4, '#fff0a8'],
      [6.5, '#f2ad2f'],
      [12.5, '#b8721a'],
    ],
    details: onEdges(50, clasp),
  }),
  ribbon: scroll(),
  emblem_panel: emblemPanel(theme),
  ornament_top: roof(3, theme.ink),
  ornament_corner: cornerOrnament(theme, leg),
});
