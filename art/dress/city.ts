/*
 * Makes the look of age 6 from chrome gradients, dark blue and glowing lines. The theme feeds the
 * shared helpers, while the sign and the wheel are drawn here and join the set in the function at
 * the end. Most shapes are stacks of ever smaller layers, so the order of painting matters.
 */
import { circle, dark, light, line, linear, type Picture, rect, svg } from '../kit';
import { all, body, round } from './outline';
import { roof } from './roofs';
import { type AgeSet, ageSet, bothSides, cornerOrnament, emblemPanel, panel, type Theme } from './set';
import { tabSigns } from './signs';

/** Age 6: chrome, neon and wheels. */
const chrome = ['#ffffff', '#c4d6e6', '#7d97b3', '#dbe8f3'];
const night = '#173a66';
const neon = '#ff9a3a';

export const theme: Theme = {
  corners: all(round, 1.1),
  buttons: all(round, 1.24),
  radius: 46,
  buttonRadius: 32,
  ink: '#213a5a',
  frame: '#8fb4d4',
  inlay: '#7fe3ff',
  rim: chrome,
  // A white shine over the upper part, 13 in from the sides and 10 from the top. Its radius is
  // half its height, so the ends are round: for h = 100 it is 36 high with radius 18.
  gleam: (w, h) =>
    body(all(round), [13, 10, w - 26, h * 0.36], h * 0.18, 0, linear(['#ffffffcc', '#ffffff33'])),
  wing:
    rect(34, 0, 54, 4, 2, '#5f93c4') + rect(18, 6, 70, 4, 2, '#ff9a3a') + rect(0, 12, 88, 4, 2, '#5f93c4'),
  tabOn: '#ff9d2b',
  tabOff: '#3f7fb8',
  bar: ['#eaf4fc', '#34699c', '#1d426c'],
};

const sign = (): Picture => {
  // Three bars, each lower one starting further out. They end at 96, 84 and 74, and the plate that
  // begins at 40 is painted over their inner ends.
  const wing = [
    [26, 24],
    [14, 42],
    [4, 60],
  ]
    .map(
      ([x, y]) =>
        rect(x!, y! - 2, 70, 16, 8, dark(night, 0.5)) + rect(x! + 3, y! + 1, 66, 10, 5, linear(chrome)),
    )
    .reverse()
    .join('');
  const whole = all(round);
  // The first layer is 4 taller than the others and shows as a dark lip below. The last two draw
  // the same line twice, wide and faint under thin and bright, which makes it glow.
  return svg(
    360,
    100,
    bothSides(360, wing) +
      body(whole, [40, 2, 280, 88], 42, 0, dark(night, 0.6)) +
      body(whole, [40, 2, 280, 84], 42, 3, linear(chrome)) +
      body(whole, [40, 2, 280, 84], 42, 9, dark(night, 0.45)) +
      body(whole, [40, 2, 280, 84], 42, 10.5, linear([light(night, 0.16), night])) +
      body(
        whole,
        [40, 2, 280, 84],
        42,
        16,
        'none',
        `stroke="${neon}" stroke-width="7" stroke-opacity=".35"`,
      ) +
      body(whole, [40, 2, 280, 84], 42, 16, 'none', `stroke="#ffd9a0" stroke-width="2.800"`),
    { nine: [84, 49, 84, 49] },
  );
};

const wheel =
  circle(90, 66, 28, '#141d30') +
  circle(90, 66, 24, '#3d4e6c') +
  circle(90, 66, 17, '#141d30') +
  circle(90, 66, 14.5, linear(chrome)) +
  circle(90, 66, 5.5, '#5d7590') +
  line('M71 78Q75 84 82 86', '#8fa3bf', 3.5);

export const citySet = (): AgeSet => ({
  ...ageSet(theme),
  ...tabSigns(6),
  panel: panel(theme, {
    strips: [
      [3.5, linear(chrome)],
      [10.5, '#1f3a5c'],
      [12, '#39cfff'],
      [13.5, '#e0fbff'],
      [15, '#39cfff'],
    ],
  }),
  ribbon: sign(),
  emblem_panel: emblemPanel(theme),
  ornament_top: roof(6, theme.ink),
  ornament_corner: cornerOrnament(theme, wheel),
});
