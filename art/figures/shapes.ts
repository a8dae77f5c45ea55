/** SVG shapes for the parts of figures. y points down, and (0, 0) is the joint of the part. */
import { dark, define, ellipse, light, linear, path } from '../kit';
import { extentOf } from './extent';
import { rows } from './rows';

/** Points of an outline, such as "-12 2, -13 -8, 0 -25". */
export type Outline = string | [number, number][];

const pointsOf = (outline: Outline) =>
  typeof outline === 'string' ? rows<[number, number]>(outline) : outline;
const round = (value: number) => Math.round(value * 100) / 100;

/** A smooth closed path through all points. Less tension makes rounder curves. */
export function softPath(outline: Outline, tension = 0.5): string {
  const points = pointsOf(outline);
  const at = (i: number) => points[(i + points.length) % points.length]!;
  const k = (1 - tension) / 3;
  let d = `M${at(0).join(' ')}`;
  for (let i = 0; i < points.length; i++) {
    const [a, b, c, e] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const one = [b[0] + (c[0] - a[0]) * k, b[1] + (c[1] - a[1]) * k];
    const two = [c[0] - (e[0] - b[0]) * k, c[1] - (e[1] - b[1]) * k];
    d += `C${[...one, ...two, ...c].map(round).join(' ')}`;
  }
  return `${d}Z`;
}

/** A smooth closed shape. */
export const blob = (points: Outline, color: string, tension = 0.5): string =>
  path(softPath(points, tension), lit(color));

/** A polygon with rounded corners. */
export const slab = (outline: Outline, color: string, corner = 2): string =>
  path(
    `M${pointsOf(outline)
      .map((p) => p.join(' '))
      .join('L')}Z`,
    lit(color),
    `stroke="${color}" stroke-width="${corner}" stroke-linejoin="round"`,
  );

/** A straight limb from (x1, y1) to (x2, y2). `w1` and `w2` are its widths at the ends. */
export function limb(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  w1: number,
  w2: number,
  color: string,
): string {
  const length = Math.hypot(x2 - x1, y2 - y1) || 1;
  const nx = -(y2 - y1) / length;
  const ny = (x2 - x1) / length;
  const p = (x: number, y: number, w: number) => `${round(x + (nx * w) / 2)} ${round(y + (ny * w) / 2)}`;
  const d = `M${p(x1, y1, w1)}L${p(x2, y2, w2)}A${w2 / 2} ${w2 / 2} 0 0 0 ${p(x2, y2, -w2)}L${p(x1, y1, -w1)}A${w1 / 2} ${w1 / 2} 0 0 0 ${p(x1, y1, w1)}Z`;
  return path(d, lit(color));
}

/** A gradient from light to dark, as if lit from above. Returns other paints than "#rrggbb" unchanged. */
export const lit = (color: string): string =>
  color.startsWith('#') ? linear([light(color, 0.14), color, dark(color, 0.1)]) : color;
export const ball = (x: number, y: number, r: number, color: string, ry = r): string =>
  ellipse(x, y, r, ry, lit(color));

/**
 * Makes flat shapes look round, with light along the upper left edge and shade along the lower right one. All shapes of
 * one call look like one body. So hair and face need a call each.
 */
export function puff(shapes: string, strength = 1): string {
  const { x, y, width, height } = extentOf(shapes);
  const region = `x="${round(x - 1)}" y="${round(y - 1)}" width="${round(width + 2)}" height="${round(height + 2)}"`;
  const id = define(
    (name) =>
      `<filter id="${name}" filterUnits="userSpaceOnUse" ${region} color-interpolation-filters="sRGB">${
        rim(-1.9, -2.3, 1.5, '#4a1560', 0.42, strength, 'shade') +
        rim(1.2, 1.5, 0.9, '#fff6d8', 0.5, strength, 'light')
      }<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="shade"/><feMergeNode in="light"/></feMerge></filter>`,
  );
  return `<g filter="url(#${id})">${shapes}</g>`;
}

/** A coloured edge: the part of a shape that its blurred copy, moved by (dx, dy), doesn't cover. */
const rim = (
  dx: number,
  dy: number,
  blur: number,
  color: string,
  opacity: number,
  size: number,
  name: string,
) =>
  `<feGaussianBlur in="SourceAlpha" stdDeviation="${blur * size}"/><feOffset dx="${dx * size}" dy="${dy * size}" result="moved"/>` +
  `<feFlood flood-color="${color}" flood-opacity="${opacity}"/><feComposite in2="moved" operator="out"/>` +
  `<feComposite in2="SourceAlpha" operator="in" result="${name}"/>`;

/** Moves, turns (degrees, clockwise) and scales a drawing. */
export const put = (shapes: string, x = 0, y = 0, turn = 0, scale: number | [number, number] = 1): string =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${Array.isArray(scale) ? scale.join(' ') : scale})">${shapes}</g>`;
