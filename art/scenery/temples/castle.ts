/*
 * Builds the castle age Temple, with its strings joined once at load. The gate is layered from the
 * gabled wall through scattered bricks to the rose window. That window is a dark disc of radius
 * 218 under 16 petals set every 22.5 degrees; each petal spans 19, so the disc shows through as
 * bars of 3.5 degrees. The pinnacles go on last, over the ends of the gable, and the same helper
 * crowns the pillar.
 */
import { at, circle, dark, emoji, light, line, linear, path, radial, rect, repeat } from '../../kit';
import { arc, band, column, hills, horizon, type Temple, tiles, turned } from './parts';

/**
 * The base stone colour of gate, pillar and pinnacles, lightened or darkened where they need
 * relief.
 */
const wall = '#7f8bb0';

/**
 * (x, y) is the middle of the foot and h the height up to the tip. The shaft takes the lower 40%
 * and the roof the rest, and the shaft goes 6 below y to overlap what carries it. With y -100 and
 * h 190 the roof starts at -176 and ends at -290, where the ball sits.
 */
const pinnacle = (x: number, y: number, w: number, h: number): string =>
  rect(x - w / 2, y - h * 0.4, w, h * 0.4 + 6, 2, linear([light(wall, 0.4), wall, dark(wall, 0.35)], -90)) +
  path(
    `M${x - w * 0.72} ${y - h * 0.4}L${x} ${y - h}L${x + w * 0.72} ${y - h * 0.4}Z`,
    linear(['#8fa6e8', '#3f57a8', '#26316e'], -90),
  ) +
  circle(x, y - h, w * 0.13, '#ffd35a');

/**
 * Users pick with % 4, so a new colour needs that number changed too. The 16 petals of the window
 * go round the four colours evenly, and of the table's five signs the last repeats the first
 * colour.
 */
const petals = ['#ff5a6a', '#ffc23a', '#4fb4ff', '#8a6cff'];

/** Age 4: a church with a rose window. */
export const castleAge: Temple = {
  sky: ['#0f1440', [0.35, '#24358a'], [0.7, '#5a7fd0'], [0.9, '#b8d0f0'], '#ffe9c0'],
  far: hills(horizon + 20, 150, '#4a5aa0', 12, true),
  gate:
    path('M-310 170V-120L0 -330L310 -120V170Z', linear([light(wall, 0.3), wall, dark(wall, 0.25)])) +
    line('M-318 -112L0 -328L318 -112', light(wall, 0.5), 16) +
    repeat(9, (row) =>
      repeat(8, (i) =>
        (row * 5 + i * 3) % 4
          ? ''
          : rect(
              -300 + i * 76 + (row % 2) * 36,
              -100 + row * 30,
              66,
              24,
              3,
              dark(wall, 0.16),
              'opacity=".6"',
            ),
      ),
    ) +
    circle(0, 0, 238, linear([light(wall, 0.55), dark(wall, 0.1)])) +
    circle(0, 0, 218, '#262a52') +
    repeat(16, (i) =>
      turned(
        i * 22.5,
        path(arc(132, 208, -9.5, 9.5), linear([light(petals[i % 4]!, 0.35), petals[i % 4]!])) +
          circle(0, -118, 15, petals[(i + 1) % 4]!),
      ),
    ) +
    circle(0, 0, 96, radial(['#fffbe0', '#ffe08a', '#ffb04a'])) +
    [-312, 312].map((x) => pinnacle(x, -100, 50, 190)).join(''),
  pillar:
    column(76, 330, wall, 2) +
    [-25, 0, 25]
      .map((x) => rect(x - 8, -318, 16, 306, 7, linear([light(wall, 0.55), wall, dark(wall, 0.4)], -90)))
      .join('') +
    band(92, 2, 24, [light(wall, 0.5), wall, dark(wall, 0.45)]) +
    band(92, -316, 20, [light(wall, 0.5), wall, dark(wall, 0.45)]) +
    pinnacle(0, -334, 40, 72) +
    path('M-30 -290H30V-130L0 -154L-30 -130Z', linear(['#e8483c', '#a8242c'])) +
    path('M-30 -290H30V-280H-30Z', '#ffd35a') +
    at(emoji('crown', { size: 32 }), 0, -226, { width: 40 }),
  ground: ['#6a78a8', '#3f4a80', '#1f2450'],
  paving:
    tiles('#c9d4f022', '#c9d4f022', '#c9d4f02a') +
    path('M440 780H600L760 1640H280Z', linear(['#c93a40', '#7d1c34'])) +
    line('M446 780L292 1640M594 780L748 1640', '#ffd35a', 6),
  floor: ['#8a96ba', '#c3ccdf', '#7583ad'],
  things: [
    ['shield', 232, 1008, 70],
    ['candle', 300, 1034, 54],
    ['shield', 816, 1008, 70],
    ['candle', 750, 1034, 54],
  ],
  table: {
    top: '#a9b4cf',
    foot: '#8290b5',
    rim: repeat(11, (i) =>
      rect(48 + i * 36, 172 + 30 * Math.sin(((i + 0.5) / 11) * Math.PI), 17, 13, 2, '#4a5685'),
    ),
    signs: [136, 188, 240, 292, 344]
      .map((x, i) => {
        // The foot of each small window follows the bowed front of the table: 168, 177, 180, 177,
        // 168. The list needs one offset for each x.
        const y = 168 + [0, 9, 12, 9, 0][i]!;
        // The sides rise 28 and two curves meet in a point 50 above the foot, so the middle window
        // runs from 180 up to 130.
        return path(
          `M${x - 15} ${y}V${y - 28}Q${x - 14} ${y - 42} ${x} ${y - 50}Q${x + 14} ${y - 42} ${x + 15} ${y - 28}V${y}Z`,
          linear([petals[i % 4]!, dark(petals[i % 4]!, 0.35)]),
          'stroke="#4a5685" stroke-width="4"',
        );
      })
      .join(''),
    shine: ['#fffbe0', '#ffe08a', '#f0a93a'],
  },
  post:
    rect(-7, -106, 14, 100, 3, linear(['#6f7896', '#2c3150'], -90)) +
    line('M-7 -70Q-30 -74 -28 -96M7 -70Q30 -74 28 -96M0 -18L-28 -2M0 -18L28 -2', '#3a4062', 8) +
    circle(0, -58, 11, '#ffd35a'),
  bowl: ['#8a93b5', '#4a5278', '#262b48'],
};
