import { circle, dark, light, line, linear, type Picture, path, rect, svg } from '../kit';
import { all, scoop } from './outline';
import { roof } from './roofs';
import { type AgeSet, ageSet, bothSides, type Cloth, onEdges, panel } from './set';

/** 3: green bronze with golden fittings, and silk between two rods. */
const bronze = '#2f9a80';
const silk = '#d9352e';
const gold = ['#fff0a0', '#f7b733', '#b8721a'];

const cloth: Cloth = {
  corners: all(scoop, 0.46),
  buttons: all(scoop, 0.44),
  radius: 46,
  buttonRadius: 30,
  ink: '#3a1f1c',
  frame: bronze,
  inlay: '#ffd35a',
  rim: gold,
  tabOn: '#f5a623',
  tabOff: '#2b8a74',
  bar: ['#ffcf4a', '#c2352f', '#7d1c26'],
};

/** The old pattern of thunder, where the clasps of a corner end. */
const clasp = rect(-2, 3, 4, 13, 0, cloth.ink);

const scroll = (): Picture => {
  const rod =
    rect(19, 2, 22, 94, 8, cloth.ink) +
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

/** The legs of an old bronze vessel. */
const leg = svg(
  120,
  120,
  path(
    'M46 50V72Q44 84 32 84Q28 94 40 95H64Q76 92 77 76L92 66V50Z',
    linear([light(bronze, 0.2), bronze, dark(bronze, 0.3)]),
    `stroke="${cloth.ink}" stroke-width="5" stroke-linejoin="round"`,
  ) +
    line('M40 89H62Q69 86 71 74', '#ffd35a', 3.5) +
    circle(60, 74, 4, '#ffd35a'),
);

export const bronzeSet = (): AgeSet => ({
  ...ageSet(cloth),
  panel: panel(cloth, {
    strips: [
      [4, light(bronze, 0.35)],
      [6.5, bronze],
      [11.5, '#ffd35a'],
    ],
    clasps: [
      [4, '#fff0a8'],
      [6.5, '#f2ad2f'],
      [11.5, '#b8721a'],
    ],
    details: onEdges(50, clasp),
  }),
  ribbon: scroll(),
  ornament_top: roof(3, cloth.ink),
  ornament_corner: leg,
});
