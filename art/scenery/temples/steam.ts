/*
 * Builds one temple as a record of SVG strings, put together once when the module loads: a smoky
 * skyline, a clock face as the gate, a boiler as the pillar, and the fittings in brass. A drawing
 * is a sum of strings, and later terms lie on top of earlier ones, so the order of the terms is
 * the depth. The gate and the pillar are drawn around or above (0, 0) and have to be moved into
 * place by the caller, while the skyline uses background coordinates and hangs on the shared
 * `horizon`.
 */
import { gear } from '../../buildings/materials';
import { circle, dark, line, linear, n, path, radial, rect, repeat } from '../../kit';
import { marsGlobe, placed } from '../launch';
import { band, column, horizon, type Temple, tiles, turned } from './parts';

/**
 * Gradient stops from light to dark. The list also serves as `bowl`, whose last entry is darkened
 * for the opening of the bowl, so the darkest colour has to stay at the end.
 */
const brass = ['#ffe9b0', '#e2a54a', '#8f5526'];
const iron = '#5a4a58';

/**
 * Each rivet is drawn at the top, at (0, -r), and then turned around (0, 0), so this fits only a
 * ring with its middle there. 24 rivets are 15 degrees apart.
 */
const rivets = (count: number, r: number): string =>
  repeat(count, (i) =>
    turned((i * 360) / count, circle(0, -r, 5, '#5d3218') + circle(-1, -r - 1, 3.4, '#ffe7a8')),
  );

/**
 * The foot reaches 20 below the horizon, where the ground is drawn over it later. Each puff of
 * smoke is further right, higher, larger and fainter than the one before: for a height of 250 they
 * are at y 470, 444, 418 and 392, with opacity falling from 0.5 to 0.2.
 */
const chimney = (x: number, height: number): string =>
  path(
    `M${x - 22} ${horizon + 20}L${x - 15} ${horizon - height}H${x + 15}L${x + 22} ${horizon + 20}Z`,
    linear(['#b8694a', '#6e3a3c'], -90),
  ) +
  repeat(4, (i) =>
    circle(
      x + 12 + i * 22,
      horizon - height - 20 - i * 26,
      18 + i * 7,
      '#ffe0c0',
      `opacity="${n(0.5 - i * 0.1)}"`,
    ),
  );

/** Age 5: a clock, boilers and brass. */
export const steamAge: Temple = {
  sky: ['#2c1a30', [0.35, '#6b3a3a'], [0.7, '#c9763f'], [0.9, '#ffc06a'], '#ffe9b0'],
  far:
    marsGlobe(806, 424, 58) +
    [110, 250, 770, 930].map((x, i) => chimney(x, [250, 190, 170, 270][i]!)).join('') +
    repeat(14, (i) =>
      rect(i * 76 - 8, horizon - 60 - ((i * 37) % 50), 72, 130, 2, dark('#9a5a48', (i % 3) * 0.12)),
    ),
  gate:
    repeat(24, (i) =>
      turned(i * 15, path('M-17 -232L-12 -264H12L17 -232Z', linear(['#e2a54a', '#8f5526']))),
    ) +
    circle(0, 0, 240, linear(brass)) +
    circle(0, 0, 224, '#5d3218') +
    circle(0, 0, 219, radial(['#fffbe8', '#fff0cc', '#e8c088'])) +
    rivets(24, 232) +
    repeat(12, (i) => turned(i * 30, rect(-6, -212, 12, i % 3 ? 28 : 44, 2, '#4a2a28'))) +
    repeat(60, (i) => turned(i * 6, rect(-1.5, -212, 3, 11, 0, '#4a2a28'))) +
    line('M0 0L-92 -150M0 0L120 -62', '#4a2a28', 14) +
    circle(0, 0, 96, 'none', 'stroke="#c98a4a" stroke-width="6"'),
  pillar:
    line('M-10 -40V-380', '#3f221c', 34) +
    rect(-24, -400, 28, 380, 8, linear(brass, -90)) +
    line('M20 -240V-330Q20 -356 50 -356H110', '#3f221c', 26) +
    line('M20 -240V-330Q20 -356 50 -356H110', '#c98a4a', 18) +
    line('M15 -240V-330Q16 -362 50 -362H110', '#ffe9b0', 5) +
    column(84, 250, '#b5623f', 26) +
    band(92, -40, 14, brass) +
    band(92, -196, 14, brass) +
    repeat(5, (i) => circle(-34 + i * 17, -47, 3.5, '#5d3218') + circle(-34 + i * 17, -203, 3.5, '#5d3218')) +
    circle(0, -122, 29, '#5d3218') +
    circle(0, -122, 24, '#fff7dc') +
    line('M0 -122L12 -136', '#c9282f', 5) +
    repeat(7, (i) => placed(turned(i * 40 - 120, rect(-1.5, -21, 3, 7, 0, '#4a2a28')), 0, -122)),
  ground: ['#7d5a52', '#4f3438', '#27182a'],
  paving: tiles('#1f101c66', '#1f101c66', '#ffcf9a10'),
  floor: ['#8f5a34', '#d9a05a', '#74504a'],
  things: [
    ['nut-and-bolt', 236, 1012, 56],
    ['gear', 300, 1040, 58],
    ['nut-and-bolt', 812, 1012, 56],
    ['gear', 748, 1040, 58],
  ],
  table: {
    top: '#c98a4a',
    foot: iron,
    rim: repeat(13, (i) => {
      // The middle of plate i as a share of the width. Its sine lets the row sag like the front of
      // a round slab: the outer plates are at y 172.6, the middle one at 206.
      const t = (i + 0.5) / 13;
      return rect(n(32 + i * 32.5), n(168 + 38 * Math.sin(t * Math.PI)), 19, 20, 3, linear(brass));
    }),
    signs:
      gear(240, 152, 21, '#e8c070') +
      gear(178, 144, 15, '#b5623f') +
      gear(302, 144, 15, '#b5623f') +
      [126, 354].map((x) => circle(x, 124, 6, '#5d3218') + circle(x - 1, 123, 4, '#ffe7a8')).join(''),
    shine: ['#fffbe0', '#ffd07a', '#ff8f3a'],
  },
  post:
    rect(-11, -108, 22, 106, 4, linear(brass, -90)) +
    rect(-26, -12, 52, 12, 5, linear(brass, -90)) +
    rect(-17, -66, 34, 11, 4, linear(brass, -90)) +
    line('M17 -60H30', '#8f5526', 6) +
    circle(34, -60, 8, '#c9282f'),
  bowl: brass,
};
