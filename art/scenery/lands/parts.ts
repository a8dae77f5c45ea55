/** Parts of the lands behind the battlefields. Each stands on (0, 0). */
import { circle, dark, light, linear, n, path, radial, rect, repeat } from '../../kit';
import { seededRandom } from '../scenery';

/** A thing on a range of hills. `size` is its scale. A negative size mirrors it. */
export type Place = [x: number, size: number, thing: string];

/** A land of three ranges of hills, with their colours and the things on them. `back` is the farthest. */
export interface Land {
  hills: [string, string, string];
  back: Place[];
  middle: Place[];
  near: Place[];
}

/** Puts things at these x positions, in turn. */
export const along = (places: number[], ...things: [size: number, thing: string][]): Place[] =>
  places.map((x, i) => [x, ...things[i % things.length]!]);

/** Spreads trees over the whole width. */
export function wood(count: number, seed: number, tree: string, size: number): Place[] {
  // The same seed gives the same wood. Each tree takes two numbers, first for its position and
  // then for its size.
  const random = seededRandom(seed * 31);
  // Each tree has its own strip and moves within the first 70 percent of it, so trees don't bunch
  // up and stay in order from left to right. With 5 trees a strip is 288 wide, and tree 2 stands
  // between 576 and about 778. The size varies from 0.75 to 1.25 times the given one.
  return Array.from({ length: count }, (_, i) => [
    n(((i + random() * 0.7) * 1440) / count),
    n(size * (0.75 + random() * 0.5)),
    tree,
  ]);
}

export const crown = (color: string): string =>
  rect(-5, -30, 10, 34, 3, '#8a6248') +
  circle(-20, -44, 24, dark(color, 0.12)) +
  circle(20, -46, 24, dark(color, 0.16)) +
  circle(0, -62, 31, radial([light(color, 0.35), color], 0.38, 0.28, 0.8));

/**
 * Three tiers are painted from the bottom up, so each overlaps the tip of the one below.
 */
export const pine = (color: string, cap = light(color, 0.2)): string =>
  rect(-5, -14, 10, 18, 2, '#7d5a4a') +
  repeat(3, (i) => {
    const [w, y] = [36 - i * 8, -10 - i * 26];
    // The cap starts at half the tier's height, 23 of 46, and so needs half its width to meet the
    // sloping sides.
    return (
      path(`M${-w} ${y}Q0 ${y + 8} ${w} ${y}L0 ${y - 46}Z`, dark(color, 0.1 - i * 0.04)) +
      path(`M${-w * 0.5} ${y - 23}Q0 ${y - 10} ${w * 0.5} ${y - 23}L0 ${y - 46}Z`, cap)
    );
  });

export const mountain = (color: string, cap = '#ffffff'): string =>
  path('M-180 30Q-90 -30 -16 -170Q0 -190 18 -170Q90 -40 180 30Z', linear([light(color, 0.2), color])) +
  path('M18 -170Q90 -40 180 30H60Q70 -40 24 -90Z', dark(color, 0.3), 'opacity=".4"') +
  path('M-60 -96Q-34 -134 -16 -170Q0 -190 18 -170Q38 -132 62 -98L34 -110L14 -84L-12 -112L-32 -86Z', cap);

export const house = (walls: string, roof: string): string =>
  rect(-24, -34, 48, 40, 2, linear([walls, dark(walls, 0.14)])) +
  path('M-32 -32L-18 -62H18L32 -32Z', linear([light(roof, 0.2), roof])) +
  rect(-14, -24, 11, 13, 2, '#7d6a86') +
  rect(4, -22, 12, 28, 2, '#8a5f4a');

export const tower = (x: number, width: number, height: number, walls: string, roof: string): string => {
  const [left, right] = [x - width / 2, x + width / 2];
  // The walls reach 12 below the ground line. The roof's height follows the width: a tower 56 wide
  // and 178 high has its tip at 248.
  return (
    rect(left, -height, width, height + 12, 2, linear([light(walls, 0.35), walls, dark(walls, 0.2)], -90)) +
    path(
      `M${left - 6} ${-height}L${x} ${n(-height - width * 1.25)}L${right + 6} ${-height}Z`,
      linear([light(roof, 0.3), roof, dark(roof, 0.2)], -90),
    )
  );
};

export const wall = (from: number, to: number, height: number, color: string): string => {
  // The number of battlements is rounded, and the spacing then adapts so that they fill the wall.
  // For a wall of 208, 208 / 22 is about 9.5 and gives 9, spaced about 23 apart.
  const count = Math.round((to - from) / 22);
  return (
    rect(from, -height, to - from, height + 14, 0, linear([light(color, 0.1), dark(color, 0.14)])) +
    repeat(count, (i) =>
      rect(n(from + ((i + 0.2) * (to - from)) / count), -height - 10, 13, 12, 1, light(color, 0.1)),
    )
  );
};

export const bush = (color: string): string =>
  path('M-46 8Q-54 -16 -30 -20Q-22 -40 2 -36Q24 -42 32 -20Q54 -16 46 8Z', linear([light(color, 0.2), color]));

/** Clouds of smoke that rise to the right. */
export const puffs = (x: number, y: number, size: number, color: string): string =>
  repeat(3, (i) =>
    circle(
      n(x + i * size * 0.9),
      n(y - i * size * 1.05),
      n(size * (0.8 + i * 0.3)),
      color,
      `opacity="${0.85 - i * 0.2}"`,
    ),
  );
