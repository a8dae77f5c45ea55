/*
 * Draws the interface pictures of age 5 in brass and enamel. Gears serve as ornaments beside
 * headings and below panels, and rivets appear on both buttons and ribbon. The shared pictures
 * come from the theme, and the set adds its own pieces to them. The flange and the wheels use the
 * theme's ink colour while the module loads, so they must follow it.
 */
import { gear } from '../buildings/materials';
import { circle, dark, light, line, linear, outline, type Picture, path, rect, svg } from '../kit';
import { all, body, cut } from './outline';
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

/** Age 5: brass pipes, rivets and enamel. */
const brass = '#d9983f';
const enamel = '#7e2f3a';
const tube = ['#ffe9b0', '#e2a54a', '#8f5526'];

/**
 * The highlight is shifted by a quarter of the radius and has 0.72 of its size, so it reaches 0.97
 * and stays inside the dark disc.
 */
const rivet = (x: number, y: number, r = 4) =>
  circle(x, y, r, '#5d3218') + circle(x - r * 0.15, y - r * 0.2, r * 0.72, '#ffe7a8');

export const theme: Theme = {
  corners: all(cut, 0.62),
  buttons: all(cut, 0.56),
  radius: 46,
  buttonRadius: 30,
  ink: '#3f221c',
  frame: brass,
  inlay: '#ffd88a',
  rim: tube,
  // The rivets sit 17 units from the sides, within the border of 36 that `button` keeps
  // unstretched. On a face 83 high the lower pair is at y = 65.
  gleam: (w, h) =>
    body(all(cut, 0.6), [11, 11, w - 22, h * 0.3], 18, 0, linear(['#ffffff66', '#ffffff14'])) +
    bothSides(w, rivet(17, 21, 3.6) + rivet(17, h - 18, 3.6)),
  wing: path('M0 8L66 5.5V10.5Z', brass) + gear(77, 8, 5.6, '#d9983f'),
  tabOn: '#f5a623',
  tabOff: '#4d6f8f',
  bar: ['#e8ab50', '#74493c', '#43282a'],
};

/**
 * Placed 46 along an edge, it covers 40 to 52 and so keeps clear of the stretched part at 54.
 */
const flange = rect(-6, -1.5, 12, 20, 3.5, theme.ink) + rect(-3.5, 1, 7, 15, 2, linear(tube));

const nameplate = (): Picture => {
  // The same bend is stroked from wide to narrow, which leaves darker rims, and the highlight is
  // shifted 3 units up and left. The plate starts at 40 and hides the pipe's end at 52.
  const pipe =
    line('M52 44H28Q16 44 16 56V90', dark(brass, 0.75), 25) +
    line('M52 44H28Q16 44 16 56V90', dark(brass, 0.3), 18) +
    line('M52 44H28Q16 44 16 56V90', brass, 13) +
    line('M52 41H27Q13 41 13 56V90', '#ffe9b0', 4) +
    rect(1, 74, 30, 12, 4, dark(brass, 0.75)) +
    rect(4, 77, 24, 6, 2, linear(tube, -90));
  const whole = all(cut, 1);
  return svg(
    360,
    100,
    bothSides(360, pipe) +
      body(whole, [40, 4, 280, 84], 20, 0, dark(enamel, 0.7)) +
      body(whole, [40, 4, 280, 80], 20, 4, linear(tube)) +
      body(whole, [40, 4, 280, 80], 20, 10, dark(enamel, 0.5)) +
      body(whole, [40, 4, 280, 80], 20, 12, linear([light(enamel, 0.22), enamel])) +
      body(whole, [56, 18, 248, 18], 8, 0, '#ffffff1f') +
      bothSides(360, rivet(62, 44, 5.5)),
    { nine: [84, 49, 84, 49] },
  );
};

/**
 * `outline` works on a whole picture, but `cornerOrnament` takes a drawing, hence `.body`.
 */
const wheels = outline(svg(112, 112, gear(58, 68, 20, '#e8a94c') + gear(88, 76, 13, '#c87a52')), {
  color: theme.ink,
  width: 4,
}).body;

export const steamSet = (): AgeSet => ({
  ...ageSet(theme),
  ...tabSigns(5),
  panel: panel(theme, {
    inset: 1,
    strips: [
      [3, dark(brass, 0.2)],
      [5, brass],
      [6.5, '#ffe9b0'],
      [9.5, '#e5aa4e'],
      [13, dark(brass, 0.25)],
    ],
    details: onEdges(46, flange),
  }),
  ribbon: nameplate(),
  emblem_panel: emblemPanel(theme),
  ornament_top: roof(5, theme.ink),
  ornament_corner: cornerOrnament(theme, wheels, 1),
});
