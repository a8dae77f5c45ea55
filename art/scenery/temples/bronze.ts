/*
 * Builds the bronze age Temple as one value of colours and ready SVG strings, put together once
 * when the module loads. The gate is drawn around (0, 0) and the pillar upward from a foot near y
 * 0, while the table uses coordinates of its own. The gate's wall has a hole of radius 196; the
 * jade ring from 192 to 226 overlaps that edge, and its 24 spirals, 15 degrees apart, sit at 209,
 * the middle of the ring. The roof comes last and covers the top of the wall.
 */
import { circle, dark, ellipse, light, line, linear, n, path, radial, rect, repeat } from '../../kit';
import { placed } from '../launch';
import { arc, band, column, hills, horizon, type Temple, tiles, turned } from './parts';

/**
 * Ordered from light to dark, as gradient stops for the roof's edges and the pillar's bands.
 */
const gold = ['#fff0a0', '#f7b733', '#a8641a'];
/**
 * The base for the roof, ring, table top, post and bowl; their shades are worked out from it, so
 * changing it recolours them together.
 */
const jade = '#2f9a80';
/**
 * Shared by the gate's wall and the pillar, so that they look like one building.
 */
const lacquer = '#c93a2c';

/** A square spiral, as on old Chinese bronze. */
const thunder = (x: number, y: number, size: number, color: string): string =>
  line(
    `M${n(x - size)} ${n(y + size)}V${n(y - size)}H${n(x + size)}V${n(y + size * 0.5)}H${n(x - size * 0.3)}V${n(y - size * 0.25)}H${n(x + size * 0.35)}`,
    color,
    n(size * 0.34),
  );

/** A roof with raised corners. Its lower edge is at y. */
const curvedRoof = (w: number, y: number, h: number): string => {
  // The roof is centred on x 0. With w 640 the body narrows to 230 on each side at the top, while
  // the raised corners reach 346, which is 26 past the half width.
  const half = w / 2;
  return (
    path(
      `M${-half - 26} ${y - 26}Q${-half + 14} ${y - 4} ${-half * 0.72} ${y - h}H${half * 0.72}Q${half - 14} ${y - 4} ${half + 26} ${y - 26}Q${half - 6} ${y + 16} ${half - 40} ${y + 12}H${40 - half}Q${6 - half} ${y + 16} ${-half - 26} ${y - 26}Z`,
      linear([light(jade, 0.25), jade, dark(jade, 0.45)]),
    ) +
    repeat(Math.floor(w / 26) - 2, (i) => {
      // Ribs stand 26 apart. For w 640 there are 22 of them, from -281 to 265; starting at 1.5
      // steps and dropping two keeps them off the raised corners.
      const x = (i + 1.5) * 26 - half;
      // The upper end is pulled in to 74% of x, close to the 72% by which the roof narrows, so the
      // ribs fan out with its slope. The rib at -281 starts near -208.
      return line(
        `M${n(x * 0.74)} ${y - h + 6}Q${n(x * 0.88)} ${y - h * 0.4} ${n(x)} ${y + 8}`,
        dark(jade, 0.35),
        4,
      );
    }) +
    rect(-half * 0.76, y - h - 9, w * 0.76, 15, 7, linear(gold)) +
    rect(40 - half, y + 8, w - 80, 9, 4, linear(gold))
  );
};

/**
 * Drawn around (0, 0) and then handed to placed with its position and size, so the numbers inside
 * don't depend on where it hangs. The cord comes first: the body hides its middle and leaves 24
 * showing above and 18 below.
 */
const lantern = (x: number, y: number, size: number): string =>
  placed(
    line('M0 -46V40', '#f7b733', 3) +
      ellipse(0, 0, 26, 22, radial(['#fff0a0', '#ff7a3a', '#c9281f'])) +
      line('M-12 -18Q-19 0 -12 18M12 -18Q19 0 12 18M0 -22V22', '#8f1a1c', 2, 'opacity=".6"') +
      rect(-12, -26, 24, 7, 3, '#f7b733') +
      rect(-12, 19, 24, 7, 3, '#f7b733'),
    x,
    y,
    size,
  );

/** Age 3: a round gate below a jade roof, and bronze vessels. */
export const bronzeAge: Temple = {
  sky: ['#2a1048', [0.3, '#6a1f5c'], [0.6, '#c9433f'], [0.85, '#ff9a3c'], '#ffe08a'],
  far:
    [
      [150, 240],
      [905, 300],
    ]
      .map(
        ([x, h]) =>
          path(
            `M${x! - h! * 0.85} ${horizon + 20}L${x} ${horizon - h!}L${x! + h! * 0.85} ${horizon + 20}Z`,
            '#d9803f',
          ) +
          path(
            `M${x} ${horizon - h!}L${x! + h! * 0.85} ${horizon + 20}H${x! + h! * 0.2}Z`,
            '#8f3f3a',
            'opacity=".6"',
          ),
      )
      .join('') + hills(horizon + 20, 60, '#b8553a', 8, true),
  gate:
    path(
      `M-300 -190H300V170H-300ZM-196 0A196 196 0 0 0 196 0A196 196 0 0 0 -196 0Z`,
      linear([light(lacquer, 0.15), lacquer, dark(lacquer, 0.4)]),
      'fill-rule="evenodd"',
    ) +
    circle(0, 0, 196, radial(['#fff0a0', '#ffb04a88', '#ff7a3a00'])) +
    path(arc(192, 226, 0, 359.9), linear([light(jade, 0.35), jade, dark(jade, 0.4)], -30)) +
    circle(0, 0, 227, 'none', 'stroke="#ffd35a" stroke-width="7"') +
    circle(0, 0, 192, 'none', 'stroke="#ffd35a" stroke-width="7"') +
    repeat(24, (i) => turned(i * 15, thunder(0, -209, 8, '#ffe08a'))) +
    curvedRoof(640, -196, 74),
  pillar:
    column(58, 348, lacquer) +
    band(70, 2, 22, ['#f7ecd0', '#cbb58c', '#7d6a58']) +
    band(64, -26, 12, gold) +
    band(64, -312, 14, gold) +
    [0, 1, 2]
      .map((i) =>
        rect(-34 - i * 12, -350 - i * 15, 68 + i * 24, 13, 3, linear([light(jade, 0.2), dark(jade, 0.3)])),
      )
      .join('') +
    lantern(64, -250, 1.1),
  ground: ['#b8694a', '#7d3a3c', '#3f1c38'],
  paving: tiles('#f2b06a33', '#f2b06a33', '#ffd08a14'),
  floor: ['#c98a3a', '#f0c070', '#b5653f'],
  things: [
    ['amphora', 232, 1012, 74],
    ['lotus', 300, 1040, 50],
    ['amphora', 818, 1012, 74],
    ['lotus', 752, 1040, 50],
  ],
  table: {
    top: jade,
    foot: '#c0903a',
    rim: repeat(9, (i) =>
      rect(62 + i * 42, 176 + 26 * Math.sin(((i + 0.5) / 9) * Math.PI), 20, 8, 3, '#7d4a1c'),
    ),
    signs: [138, 188, 240, 292, 342]
      .map((x, i) => thunder(x, 144 + [0, 10, 13, 10, 0][i]!, 12, '#ffe08a'))
      .join(''),
    shine: ['#fffbd0', '#ffd84a', '#ff8a2a'],
  },
  post:
    line('M-12 -104Q-34 -60 -28 -4M12 -104Q34 -60 28 -4M0 -104V0', dark(jade, 0.3), 13) +
    line('M-12 -104Q-34 -60 -28 -4M12 -104Q34 -60 28 -4M0 -104V0', light(jade, 0.1), 6),
  bowl: [light(jade, 0.4), jade, dark(jade, 0.5)],
};
