/*
 * Builds the moon age Temple, with its strings joined once at load. The auroras go behind the
 * globe and the ice peaks in front of it. The gate is one faceted block repeated every 60 degrees,
 * each spanning about 54, so narrow gaps remain. In the pillar the two small crystals are turned
 * about their feet and then moved aside, and the tall one is painted over them.
 */
import { circle, dark, ellipse, light, line, linear, path, radial, repeat } from '../../kit';
import { marsGlobe, placed } from '../launch';
import { horizon, neon, type Temple, tiles, turned } from './parts';

/**
 * Darkened for the outline of the gate's blocks.
 */
const glass = '#5a4be0';
/**
 * Shared by the crystals' inner line, the gate and the table's rim, so that their light matches.
 */
const glow = '#5ff5ea';

/**
 * A wavy band about 250 deep that fades out at both ends of its gradient. The colour must be a
 * six-digit hex value, because two digits of opacity are appended to it; b0 is about 69%.
 */
const aurora = (y: number, color: string): string =>
  path(
    `M0 ${y}Q200 ${y - 60} 420 ${y - 10}T820 ${y - 20}T1040 ${y - 10}V${y + 250}Q860 ${y + 190} 700 ${y + 260}T300 ${y + 220}T0 ${y + 270}Z`,
    linear([`${color}00`, `${color}b0`, `${color}00`]),
  );

/**
 * Here w is half the width, unlike in crystal, where it is the whole. The shaded face shares the
 * tip and the right foot with the peak; its inner edge bends at half of h, which makes the ridge
 * look broken.
 */
const icePeak = (x: number, w: number, h: number): string =>
  path(
    `M${x - w} ${horizon + 20}L${x} ${horizon - h}L${x + w} ${horizon + 20}Z`,
    linear(['#dff3ff', '#7f8fe0']),
  ) +
  path(
    `M${x} ${horizon - h}L${x + w} ${horizon + 20}H${x + w * 0.1}L${x + w * 0.24} ${horizon - h * 0.5}Z`,
    '#4a4bb0',
    'opacity=".55"',
  );

/** A tall crystal with a glowing line. */
const crystal = (w: number, h: number, color: string): string =>
  path(
    `M0 ${-h}L${w / 2} ${-h * 0.8}V-6L0 6L${-w / 2} -6V${-h * 0.8}Z`,
    linear([light(color, 0.75), color, dark(color, 0.35)], -90),
  ) +
  path(`M0 ${-h}V6L${-w / 2} -6V${-h * 0.8}Z`, '#ffffff', 'opacity=".35"') +
  line(`M0 ${-h * 0.82}V-24`, glow, 5, 'opacity=".9"');

/** Age 7: crystals and northern lights. */
export const moonAge: Temple = {
  sky: ['#0c0a38', [0.4, '#2a2a8f'], [0.75, '#4f6fd0'], '#a8e0f5'],
  far:
    aurora(300, '#5ff5c8') +
    aurora(400, '#62c6ff') +
    marsGlobe(806, 424, 72) +
    icePeak(60, 210, 230) +
    icePeak(960, 220, 280) +
    icePeak(270, 150, 150) +
    icePeak(780, 150, 120),
  gate:
    circle(0, 0, 214, radial(['#f0ffff', '#7ff5f088', '#5a4be000'])) +
    repeat(6, (i) =>
      turned(
        i * 60,
        path(
          'M-104 -206L-84 -252H84L104 -206L84 -180H-84Z',
          linear(['#f4f6ff', '#b0baf2', '#5a4be0']),
          `stroke="${dark(glass, 0.5)}" stroke-width="5" stroke-linejoin="round"`,
        ) + neon('M-76 -216H76', glow, 5),
      ),
    ),
  pillar:
    ellipse(0, 0, 74, 16, '#0a0a38', 'opacity=".5"') +
    placed(turned(-9, crystal(42, 190, '#6f8ff0')), -40, 2) +
    placed(turned(10, crystal(38, 150, '#6f8ff0')), 42, 4) +
    crystal(66, 350, '#7a6cf0'),
  ground: ['#8fa6e8', '#4a55b0', '#1f1f66'],
  paving: tiles('#d8fbff66', '#d8fbff40', '#ffffff18'),
  floor: ['#7f8fe0', '#dfe9ff', '#5560c0'],
  things: [
    ['penguin', 236, 1014, 66],
    ['ice', 302, 1040, 50],
    ['satellite-antenna', 812, 1016, 76],
    ['ice', 744, 1040, 50],
  ],
  table: {
    top: '#a8b4f5',
    foot: '#5a58c8',
    rim: neon('M30 174Q240 250 450 174', glow, 4),
    signs: [142, 190, 240, 290, 338]
      .map((x, i) => {
        // The middle of each sign, lowered toward the centre to follow the table's bowed front:
        // 140, 149, 152, 149, 140. The offsets must match the x values in number.
        const y = 140 + [0, 9, 12, 9, 0][i]!;
        // A six-sided stone 34 wide and 34 high. Odd places are violet and even ones cyan, so the
        // row begins and ends in cyan.
        return path(
          `M${x - 17} ${y}L${x - 8} ${y - 17}H${x + 8}L${x + 17} ${y}L${x + 8} ${y + 17}H${x - 8}Z`,
          i % 2 ? '#4038a8' : '#2fb8c9',
          'stroke="#eafffd" stroke-width="3.500"',
        );
      })
      .join(''),
    shine: ['#f4ffff', '#8ff5ea', '#2fb8d8'],
  },
  post: placed(crystal(36, 116, '#7a6cf0'), 0, 0),
  bowl: ['#f4f6ff', '#b0baf2', '#5a4be0'],
  flame: 245,
};
