/** Parts of the temples, the background of the page that draws cards. Upright parts stand on (0, 0). */
import { dark, ellipse, light, line, linear, n, path, rect, repeat } from '../../kit';
import { seededRandom } from '../scenery';

type Colors = (string | [number, string])[];

/** The look of a temple. `far`, `paving` and `things` have the coordinates of the whole background. */
export interface Temple {
  /** Gradient from the top to the horizon. */
  sky: Colors;
  /** The land behind the gate. */
  far: string;
  /** The round gate behind the cards, centred on (0, 0). */
  gate: string;
  /** The left pillar. The right one is its mirror image. */
  pillar: string;
  ground: Colors;
  /** Drawn on the ground. */
  paving: string;
  /** Colours of the round floor in the middle: edge, top and inner circle. */
  floor: [string, string, string];
  /** Icons that stand on (x, y). */
  things: [icon: string, x: number, y: number, size: number][];
  table: Table;
  /** The post of the braziers. */
  post: string;
  /** Colours of the braziers' bowls. */
  bowl: string[];
  /** Degrees by which the colours of the fire turn on the colour wheel. */
  flame?: number;
}

/** The round table below the drawn cards. */
interface Table {
  /** Colour of the upper slab. */
  top: string;
  /** Colour of the lower slab. */
  foot: string;
  /** Drawn on the side of the lower slab. */
  rim?: string;
  /** Drawn on the side of the upper slab. */
  signs: string;
  /** Colours of the light on the table, from its middle to its edge. */
  shine: [string, string, string];
}

/** Middle and radius of the gate in the background, before it is scaled down. */
export const gate = { x: 520, y: 600, r: 250 };
/** y of the ground's upper edge. */
export const horizon = 740;

export const turned = (degrees: number, drawn: string): string =>
  `<g transform="rotate(${n(degrees)})">${drawn}</g>`;

/** The path of a part of a ring around (0, 0), between two angles. 0 degrees is at the top. */
export function arc(inner: number, outer: number, from: number, to: number): string {
  const spot = (r: number, degrees: number) => {
    const angle = ((degrees - 90) * Math.PI) / 180;
    return `${n(Math.cos(angle) * r)} ${n(Math.sin(angle) * r)}`;
  };
  const long = to - from > 180 ? 1 : 0;
  return `M${spot(outer, from)}A${outer} ${outer} 0 ${long} 1 ${spot(outer, to)}L${spot(inner, to)}A${inner} ${inner} 0 ${long} 0 ${spot(inner, from)}Z`;
}

export function stone(w: number, h: number, color: string, seed: number): string {
  const lean = (seededRandom(seed)() - 0.5) * w * 0.16;
  const [l, r] = [-w / 2, w / 2];
  return (
    ellipse(0, 0, n(w * 0.72), n(w * 0.16), '#140a30', 'opacity=".4"') +
    path(
      `M${n(l)} 0L${n(l + w * 0.08 + lean)} ${n(w * 0.16 - h)}Q${n(l + w * 0.14 + lean)} ${n(-h)} ${n(l + w * 0.36 + lean)} ${n(w * 0.04 - h)}L${n(r - w * 0.2 + lean)} ${n(-h - w * 0.03)}Q${n(r - w * 0.02 + lean)} ${n(w * 0.02 - h)} ${n(r - w * 0.04 + lean)} ${n(w * 0.22 - h)}L${n(r)} 0Z`,
      linear([light(color, 0.25), color, dark(color, 0.45)], -20),
    ) +
    path(
      `M${n(r - w * 0.3 + lean)} ${n(-h)}Q${n(r - w * 0.02 + lean)} ${n(w * 0.02 - h)} ${n(r - w * 0.04 + lean)} ${n(w * 0.22 - h)}L${n(r)} 0H${n(r - w * 0.26)}Z`,
      dark(color, 0.5),
      'opacity=".5"',
    )
  );
}

export const column = (w: number, h: number, color: string, radius = 4): string =>
  ellipse(0, 0, n(w * 0.8), n(w * 0.2), '#140a30', 'opacity=".4"') +
  rect(-w / 2, -h, w, h, radius, linear([light(color, 0.4), [0.4, color], dark(color, 0.45)], -90));

/** A band around a column. Its lower edge is at y. */
export const band = (w: number, y: number, h: number, colors: string[]): string =>
  rect(-w / 2, y - h, w, h, Math.min(5, h / 3), linear(colors, -90));

/** A tiled floor in perspective. The tiles are drawn in turn with `tone` and without it. */
export function tiles(line1: string, line2: string, tone: string): string {
  const rows = Array.from({ length: 13 }, (_, i) => horizon + 20 + i * 8 + i * i * 6);
  const slant = (i: number, y: number) => n(520 + (i * (y - horizon + 150)) / 3);
  return (
    rows
      .slice(0, -1)
      .map((y, row) =>
        repeat(30, (i) => {
          const [at, next] = [i - 15, rows[row + 1]!];
          return (row + i) % 2
            ? path(
                `M${slant(at, y)} ${y}H${slant(at + 1, y)}L${slant(at + 1, next)} ${next}H${slant(at, next)}Z`,
                tone,
              )
            : '';
        }),
      )
      .join('') +
    line(rows.map((y) => `M0 ${y}H1040`).join(''), line1, 2.5) +
    line(
      repeat(31, (i) => `M${slant(i - 15, rows[0]!)} ${rows[0]}L${slant(i - 15, 1640)} 1640`),
      line2,
      2.5,
    )
  );
}

export function hills(y: number, rise: number, color: string, seed: number, soft = false): string {
  const random = seededRandom(seed);
  let d = `M0 ${y}`;
  for (let x = 0; x < 1040; x += 130) {
    const top = n(y - rise * (0.4 + random() * 0.6));
    const foot = n(y - random() * rise * 0.25);
    d += soft ? `Q${x + 65} ${top} ${x + 130} ${foot}` : `L${x + 65} ${top}L${x + 130} ${foot}`;
  }
  return path(`${d}V${horizon + 60}H0Z`, linear([light(color, 0.2), color]));
}

export const neon = (d: string, color: string, width = 5): string =>
  line(d, color, width * 3.4, 'opacity=".3"') +
  line(d, color, width * 1.6) +
  line(d, light(color, 0.75), width * 0.7);
