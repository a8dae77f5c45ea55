import { n, path } from '../kit';

/**
 * The shape of a corner. Each point is a pair of distances from the corner: along the edge before it and along the edge
 * after it, clockwise. The first point is the end of the edge before the corner.
 */
interface Corner {
  points(r: number): [string, ...[number, number][]][];
  /** The radius of this corner on an outline that lies `inset` further inside. */
  inside(r: number, inset: number): number;
}

/** Distance from a round corner to its control points, as a fraction of the radius. */
const k = 0.448;

export const round: Corner = {
  points: (r) => [
    ['L', [r, 0]],
    ['C', [r * k, 0], [0, r * k], [0, r]],
  ],
  inside: (r, inset) => Math.max(1.5, r - inset),
};

/** Cut off straight, with slightly rounded ends. */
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
  inside: (r, inset) => Math.max(1.5, r - inset * 0.55),
};

/** Curved inwards. */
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
  inside: (r, inset) => r + inset * 0.45,
};

/** The four corners, clockwise from the upper left one. The number multiplies the radius. */
export type Cuts = [Corner, number][];

export const all = (corner: Corner, share = 1): Cuts => Array.from({ length: 4 }, () => [corner, share]);

/** The path of a box with shaped corners. `inset` moves it inwards. */
export function box(
  cuts: Cuts,
  x: number,
  y: number,
  w: number,
  h: number,
  radius: number,
  inset = 0,
): string {
  const [left, top, right, bottom] = [x + inset, y + inset, x + w - inset, y + h - inset];
  const places = [
    [left, top, 0, -1, 1, 0],
    [right, top, 1, 0, 0, 1],
    [right, bottom, 0, 1, -1, 0],
    [left, bottom, -1, 0, 0, -1],
  ] as const;
  const drawn = places.map(([px, py, inX, inY, outX, outY], i) => {
    const [corner, share] = cuts[i]!;
    return corner
      .points(corner.inside(Math.min(radius * share, w / 2, h / 2), inset))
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

/** A filled box with shaped corners. */
export const body = (
  cuts: Cuts,
  [x, y, w, h]: [number, number, number, number],
  radius: number,
  inset: number,
  fill: string,
  extra = '',
): string => path(box(cuts, x, y, w, h, radius, inset), fill, extra);
