/*
 * Builds the Mars age Temple, with its strings joined once at load. The sky holds the earth, then
 * the mesas, and the hills come last to cover the mesas' feet. The gate repeats one capsule eight
 * times, 45 degrees apart; each spans 36, and a further turn of 22.5 puts a connector in the
 * middle of the 9 degree gap. The helpers take positions in the picture, while gate and pillar are
 * drawn around their own origin.
 */
import { circle, ellipse, line, linear, n, path, radial, rect, repeat } from '../../kit';
import { placed } from '../launch';
import { seededRandom } from '../scenery';
import { arc, band, hills, horizon, type Temple, turned } from './parts';

/**
 * From light to dark, shared by capsules, pillar, post and bowl so that they look made of one
 * material.
 */
const shell = ['#ffffff', '#f6e9e1', '#c9a498'];

/**
 * w is half the width at the foot, and h is measured from the horizon, with the foot 20 below it.
 * A mesa at 90 with w 170 stands from -80 to 260 and is flat from -12 to 183.5. The shaded side
 * ends at the same right corners as the body, so both must change together.
 */
const mesa = (x: number, w: number, h: number): string =>
  path(
    `M${x - w} ${horizon + 20}L${x - w * 0.6} ${horizon - h}H${x + w * 0.55}L${x + w} ${horizon + 20}Z`,
    linear(['#e8805a', '#a83f48']),
  ) +
  path(
    `M${x + w * 0.2} ${horizon - h}H${x + w * 0.55}L${x + w} ${horizon + 20}H${x + w * 0.4}Z`,
    '#5a1f48',
    'opacity=".45"',
  ) +
  line(
    `M${x - w * 0.66} ${horizon - h * 0.7}H${x + w * 0.6}M${x - w * 0.78} ${horizon - h * 0.4}H${x + w * 0.74}`,
    '#ffb98a',
    6,
    'opacity=".4"',
  );

/**
 * The halo reaches 1.7 times the radius and lies under the disc. The land is drawn for a radius of
 * 52 and scaled by r / 52, about 0.81 for r 42, so it keeps its place on the globe at other sizes.
 */
const earth = (x: number, y: number, r: number): string =>
  circle(
    x,
    y,
    r * 1.7,
    radial([
      [0.5, '#8fd8ff66'],
      [1, '#8fd8ff00'],
    ]),
  ) +
  circle(x, y, r, radial(['#d5fbff', '#58b6f5', '#2b62c4'], 0.35, 0.3, 0.8)) +
  placed(
    path('M-34 -20q22 -22 40 -4q-4 16 -22 14q-6 22 -18 -10ZM8 8q22 -12 30 6q-10 20 -24 14Z', '#7fe08a'),
    x,
    y,
    r / 52,
  );

/** Age 8: a ring of capsules, with the earth in the sky. */
export const marsAge: Temple = {
  sky: ['#3a1440', [0.35, '#8f3a5c'], [0.7, '#e8805a'], '#ffd0a0'],
  far:
    earth(812, 404, 42) +
    mesa(90, 170, 230) +
    mesa(945, 180, 290) +
    mesa(300, 110, 120) +
    hills(horizon + 20, 50, '#c9583f', 5, true),
  gate:
    circle(0, 0, 214, radial(['#fffbe8', '#ffd08a88', '#ff9a5a00'])) +
    repeat(8, (i) =>
      turned(
        i * 45 + 22.5,
        path(
          arc(190, 248, -18, 18),
          linear(shell),
          'stroke="#54202f" stroke-width="5" stroke-linejoin="round"',
        ) +
          rect(-34, -230, 68, 20, 10, '#2b4a78') +
          rect(-30, -227, 60, 7, 3.5, '#8fe0ff') +
          turned(
            22.5,
            rect(-15, -256, 30, 74, 9, '#54202f') +
              rect(-10, -251, 20, 64, 6, linear(['#ffc27a', '#ef7f2a'])),
          ),
      ),
    ),
  pillar:
    ellipse(0, 0, 62, 14, '#3a1030', 'opacity=".5"') +
    line('M-40 0L-12 -120M40 0L12 -120', '#8a3f52', 11) +
    rect(-27, -318, 54, 296, 26, linear(shell, -90)) +
    band(60, -84, 16, ['#ffc27a', '#ef7f2a', '#a84a24']) +
    band(60, -222, 16, ['#ffc27a', '#ef7f2a', '#a84a24']) +
    circle(0, -160, 15, '#54202f') +
    circle(0, -160, 11, '#48e0a0') +
    line('M0 -316V-372', '#c9a498', 6) +
    `<g transform="translate(0 -372) rotate(24)">${path('M-44 0A44 32 0 0 0 44 0Z', linear(['#ffffff', '#d3b3a8']))}${ellipse(0, 0, 44, 9, '#fff4ec')}${line('M0 0V-22', '#c9a498', 4)}${circle(0, -24, 6, '#ff9a3c')}</g>`,
  ground: ['#d9704a', '#94404a', '#4a1c3c'],
  paving: repeat(26, (i) => {
    // Each crater has its own generator, seeded 3 to 28, so adding more at the end leaves the
    // earlier ones where they are.
    const random = seededRandom(i + 3);
    const y = horizon + 40 + random() * 800;
    // Craters grow toward the viewer: y is 40 to 840 below the horizon, which gives a size from 19
    // to 79. This is why y is drawn before the size and x.
    const size = 16 + ((y - horizon) / 800) * 60;
    const x = n(random() * 1040);
    // The lighter floor is smaller and set lower than the dark ellipse, so a dark rim is left at
    // the far side. At size 50 the dark one spans 13 above and below y, the light one 5.5 above to
    // 13.5 below.
    return (
      ellipse(x, n(y), n(size), n(size * 0.26), '#5a1f38', 'opacity=".4"') +
      ellipse(x, n(y + size * 0.08), n(size * 0.86), n(size * 0.19), '#f0946a', 'opacity=".35"')
    );
  }),
  floor: ['#c9a498', '#fbeee6', '#a85a4f'],
  things: [
    ['potted-plant', 234, 1012, 78],
    ['rock', 304, 1042, 54],
    ['potted-plant', 814, 1012, 78],
    ['alien', 742, 1040, 56],
  ],
  table: {
    top: '#f2e2da',
    foot: '#b5604f',
    rim: repeat(8, (i) => {
      // The middle of slot i as a part of the whole, from 0.0625 to 0.9375, so both halves of the
      // row mirror each other.
      const t = (i + 0.5) / 8;
      // The sine bends the row along the table's front: the first light is at about 180 and the
      // two middle ones at about 205. Lights are 32 wide in steps of 52, which leaves 20 between
      // them.
      return rect(
        n(40 + i * 52),
        n(174 + 32 * Math.sin(t * Math.PI)),
        32,
        12,
        6,
        i % 2 ? '#ff9a3c' : '#ffe0b8',
      );
    }),
    signs:
      [138, 342].map((x) => rect(x - 9, 96, 18, 78, 6, linear(['#ffc27a', '#ef7f2a']))).join('') +
      [190, 240, 290]
        .map(
          (x, i) =>
            circle(x, 146 + (i % 2) * 5, 17, '#54202f') +
            circle(x, 146 + (i % 2) * 5, 13, linear(['#b0fbd8', '#2fb880'])),
        )
        .join(''),
    shine: ['#f8fff0', '#b8ffc8', '#48e0a0'],
  },
  post:
    rect(-13, -108, 26, 104, 12, linear(shell, -90)) +
    rect(-17, -66, 34, 12, 5, linear(['#ffc27a', '#ef7f2a'])) +
    rect(-28, -10, 56, 12, 6, '#c9a498'),
  bowl: shell,
  flame: 110,
};
