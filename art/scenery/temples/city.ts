/*
 * Builds the city age Temple, with its strings joined once at load. The distance is stacked as
 * globe, tall pale skyline, low dark skyline and then beams, so the nearer row hides the feet of
 * the farther one. The gate's metal arc spans -148 to 148 degrees, and 25 chevrons, 12 degrees
 * apart from -144 to 144, stay within it; the two neon rings are closed circles.
 */
import { at, circle, ellipse, emoji, light, line, linear, n, path, radial, rect, repeat } from '../../kit';
import { marsGlobe, placed } from '../launch';
import { seededRandom } from '../scenery';
import { arc, horizon, neon, type Temple, tiles, turned } from './parts';

/**
 * An SVG arc that ends where it starts draws nothing, so this one stops 0.1 short and Z closes the
 * gap.
 */
const ring = (r: number) => `M0 ${-r}A${r} ${r} 0 1 1 -0.1 ${-r}Z`;

const skyline = (seed: number, count: number, tall: number, color: string, lit: string): string => {
  // One generator serves the whole row. Each building draws its width and then its height, so an
  // extra draw would change the buildings after it.
  const random = seededRandom(seed);
  return repeat(count, (i) => {
    // Between 80% and 105% of a slot for draws from 0 to 1, so some buildings leave a gap and
    // others touch the next. With 12 buildings a slot is about 87 wide.
    const w = n((1040 / count) * (0.8 + random() * 0.25));
    const h = n(tall * (0.4 + random() * 0.6));
    const x = n((i * 1040) / count);
    // Walls go 40 below the horizon so that no foot shows. In the window test c * 5 adds nothing
    // to the remainder, so whole floors are lit or dark: building 0 lights rows 0, 1 and 3 of each
    // five. The column only alternates the brightness.
    return (
      rect(x, n(horizon - h), w, n(h + 40), 4, linear([light(color, 0.16), color])) +
      repeat(Math.floor(h / 22), (row) =>
        repeat(Math.floor(w / 17), (c) =>
          (row * 7 + c * 5 + i * 3) % 5 < 3
            ? rect(
                n(x + 7 + c * 17),
                n(horizon - h + 12 + row * 22),
                9,
                12,
                1.5,
                lit,
                `opacity="${(row + c) % 2 ? 0.9 : 0.45}"`,
              )
            : '',
        ),
      )
    );
  });
};

/**
 * The wedge is 16 wide at its foot and 140 at the top. It is turned while the foot is still at (0,
 * 0) and moved afterwards; the other way round it would swing away from x.
 */
const beam = (x: number, turn: number): string =>
  placed(turned(turn, path('M-8 0L-70 -800H70L8 0Z', linear(['#9adfff00', '#9adfff55']))), x, horizon);

/** Age 6: a stage above the roofs of a city. */
export const cityAge: Temple = {
  sky: ['#0a1238', [0.4, '#17408a'], [0.75, '#2f8fd0'], '#9ae0f5'],
  far:
    marsGlobe(806, 424, 64) +
    skyline(3, 12, 400, '#2a5fa8', '#ffe9a0') +
    skyline(11, 10, 230, '#163a75', '#9aeaff') +
    beam(120, 14) +
    beam(920, -14),
  gate:
    circle(0, 0, 214, radial(['#d8fbff', '#4fc4ff77', '#2f8fd000'])) +
    path(arc(196, 250, -148, 148), linear(['#ffffff', '#c4d6e6', '#6f8cb0'], -20)) +
    repeat(25, (i) => turned(i * 12 - 144, line('M-20 -202L0 -244L20 -202', '#5f7ea5', 5))) +
    neon(ring(196), '#39cfff') +
    neon(ring(251), '#ff9a3a'),
  pillar:
    ellipse(0, 0, 60, 14, '#0a1030', 'opacity=".5"') +
    rect(-40, -330, 80, 330, 12, linear(['#ffffff', '#c4d6e6', '#7d97b3'], -90)) +
    rect(-30, -318, 60, 250, 6, linear(['#123a78', '#1f7fd0', '#43d0f0'])) +
    at(emoji('glowing-star', { size: 32 }), 0, -226, { width: 46 }) +
    repeat(5, (i) =>
      rect(-22 + i * 9.5, -130 + ((i * 17) % 23), 6, 50 - ((i * 17) % 23), 2, '#ffffff', 'opacity=".75"'),
    ) +
    rect(-30, -48, 60, 6, 3, '#ff9a3a') +
    rect(-30, -34, 60, 6, 3, '#39cfff'),
  ground: ['#3f70a8', '#1f3f78', '#0d1a42'],
  paving: tiles('#7fe3ff55', '#7fe3ff30', '#9adfff14'),
  floor: ['#b8cde0', '#eef6fc', '#2a5288'],
  things: [
    ['potted-plant', 232, 1012, 84],
    ['potted-plant', 816, 1012, 84],
  ],
  table: {
    top: '#dbe6f0',
    foot: '#5f86b0',
    rim: neon('M26 172Q240 252 454 172', '#39cfff', 4),
    signs:
      path('M104 108Q240 152 376 108V126Q240 172 104 126Z', linear(['#123a78', '#2a8fe0', '#123a78'], -90)) +
      line('M92 138Q240 190 388 138', '#ff9a3a', 6),
    shine: ['#f0fdff', '#8aeaff', '#2aa8f0'],
  },
  post:
    path('M-9 -106H9L16 0H-16Z', linear(['#ffffff', '#c4d6e6', '#6f8cb0'], -90)) +
    rect(-26, -8, 52, 10, 5, '#7d97b3') +
    line('M0 -94V-22', '#39cfff', 4),
  bowl: ['#ffffff', '#c4d6e6', '#6f8cb0'],
  flame: 175,
};
