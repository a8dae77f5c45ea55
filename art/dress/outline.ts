import { n, path } from '../kit';

/**
 * How a corner is cut. Its points are distances from the corner: along the edge that comes in, and along the one that
 * goes out. The first point is where the cut begins.
 */
interface Corner {
  points(r: number): [string, ...[number, number][]][];
  /** The size of the same cut on a parallel line further inside. */
  inside(r: number, by: number): number;
}

/** The share of a radius at which the handles of a round curve lie. */
const k = 0.448;

export const round: Corner = {
  points: (r) => [
    ['L', [r, 0]],
    ['C', [r * k, 0], [0, r * k], [0, r]],
  ],
  inside: (r, by) => Math.max(1.5, r - by),
};

/** Cut off, with soft edges. */
export const cut: Corner = {
  points: (r) => {
    const soft = r * 0.28;
    const near = soft * 0.6;
    return [
      ['L', [r, 0]],
      ['Q', [r - soft, 0], [r - soft - near, near]],
      ['L', [near, r - soft - near]],
      ['Q', [0, r - soft], [0, r]],
    ];
  },
  inside: (r, by) => Math.max(1.5, r - by * 0.55),
};

/** Curved inwards, as if a coin had been taken out. */
export const scoop: Corner = {
  points: (r) => {
    const soft = Math.min(4, r * 0.25);
    const reach = r - soft;
    return [
      ['L', [r, 0]],
      ['Q', [reach, 0], [reach - 0.4, soft]],
      ['C', [reach * 0.95, reach * 0.6], [reach * 0.6, reach * 0.95], [soft, reach - 0.4]],
      ['Q', [0, reach], [0, r]],
    ];
  },
  inside: (r, by) => r + by * 0.45,
};

/** Corners from the upper left one on, clockwise, each with its share of the radius. */
export type Cuts = [Corner, number][];

export const all = (corner: Corner, share = 1): Cuts => Array.from({ length: 4 }, () => [corner, share]);

/** The outline of a box whose corners are cut; `by` moves it inwards. */
export function box(cuts: Cuts, x: number, y: number, w: number, h: number, radius: number, by = 0): string {
  const [left, top, right, bottom] = [x + by, y + by, x + w - by, y + h - by];
  const places = [
    [left, top, 0, -1, 1, 0],
    [right, top, 1, 0, 0, 1],
    [right, bottom, 0, 1, -1, 0],
    [left, bottom, -1, 0, 0, -1],
  ] as const;
  const drawn = places.map(([px, py, inX, inY, outX, outY], i) => {
    const [corner, share] = cuts[i]!;
    return corner
      .points(corner.inside(Math.min(radius * share, w / 2, h / 2), by))
      .map(
        ([command, ...points]) =>
          command +
          (points as [number, number][])
            .map(([a, b]) => `${n(px - a * inX + b * outX)} ${n(py - a * inY + b * outY)}`)
            .join(' '),
      )
      .join('');
  });
  return `M${drawn.join('').slice(1)}Z`;
}

/** A box with cut corners, filled. */
export const body = (
  cuts: Cuts,
  [x, y, w, h]: [number, number, number, number],
  radius: number,
  by: number,
  fill: string,
  extra = '',
): string => path(box(cuts, x, y, w, h, radius, by), fill, extra);
