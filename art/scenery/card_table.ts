/*
 * Draws the cloth behind the player's cards for an age: a gradient, a grid of faint signs and a
 * soft light in the upper half. The signs are bare outlines without a stroke of their own. The
 * group around the grid gives them colour, width and opacity, so they need such a group to be
 * seen.
 */
import { circle, ellipse, linear, type Picture, path, radial, rect, repeat, svg } from '../kit';

/** The cloth on the table. */
interface Cloth {
  /** Gradient from top to bottom. */
  colors: string[];
  /** The repeated pattern in white lines, centred on (0, 0). */
  sign: string;
}

const shape = (d: string): string => path(d, 'none');
const round = (r: number): string => circle(0, 0, r, 'none');

/**
 * The keys are ages. cardTable needs an entry for its age, so it takes 1 or 3 to 8.
 */
const cloths: Record<number, Cloth> = {
  1: {
    colors: ['#a06a44', '#7f5038', '#5f3a2e', '#452a28'],
    sign: `${shape('M-11 -11L11 11')}${[-1, 1].map((s) => circle(s * 20, s * 12, 7, 'none') + circle(s * 12, s * 20, 7, 'none')).join('')}`,
  },
  3: {
    colors: ['#2f8f78', '#247060', '#1b544e', '#143c3c'],
    sign: shape('M-22 24V-22H22V12H-9V-8H8'),
  },
  4: {
    colors: ['#3f74cc', '#2f5aac', '#26448a', '#1f3272'],
    sign: shape('M-21 -25H21V3Q20 20 0 29Q-20 20 -21 3ZM0 -25V29M-21 -3H21'),
  },
  5: {
    colors: ['#4f7f88', '#3a636e', '#2b4a58', '#203644'],
    sign:
      round(18) + round(7) + repeat(8, (i) => `<g transform="rotate(${i * 45})">${shape('M0 -18V-27')}</g>`),
  },
  6: {
    colors: ['#3f9fd6', '#2c7ab4', '#215a90', '#17406e'],
    sign: shape('M-20 -6L0 -25L20 -6M-20 14L0 -5L20 14'),
  },
  7: {
    colors: ['#7068dc', '#544cba', '#3d3794', '#2b2670'],
    sign: shape('M-27 0L-13 -24H13L27 0L13 24H-13ZM-13 0L-6 -11H6L13 0L6 11H-6Z'),
  },
  8: {
    colors: ['#cf7050', '#a85346', '#7f3d40', '#582b38'],
    sign: `${round(15)}<g transform="rotate(-24)">${shape('M-15 -4Q-34 2 -26 8Q0 17 26 8Q34 2 15 -4')}</g>`,
  },
};

/** The background of the player's cards, 1040 x 1640. */
export function cardTable(age: number): Picture {
  const { colors, sign } = cloths[age]!;
  const signs = repeat(17, (row) =>
    repeat(9, (column) => {
      // Odd rows shift left by half a column, like bricks. Even rows run from 65 to 1105 and odd
      // rows from 0 to 1040, so the pattern reaches both sides.
      const x = 65 + column * 130 - (row % 2) * 65;
      // The sum is odd exactly when row + column is odd, so direct neighbours lean opposite ways,
      // as on a chessboard.
      const turn = (row * 5 + column * 3) % 2 ? 12 : -12;
      return `<g transform="translate(${x} ${50 + row * 98}) rotate(${turn})">${sign}</g>`;
    }),
  );
  return svg(
    1040,
    1640,
    rect(0, 0, 1040, 1640, 0, linear(colors)) +
      `<g stroke="#ffffff" stroke-width="6" stroke-linejoin="round" opacity=".08">${signs}</g>` +
      ellipse(520, 420, 700, 460, radial(['#ffffff30', '#ffffff00'])),
    { alone: true, scale: 1, quality: 82 },
  );
}
