/** Totems: a head on a carved pole. Outline and colour differ, so that players can tell them apart at a small size. */
import { circle, dark, ellipse, emoji, filter, light, line, linear, path, rect } from './kit';

const channel = (name: string, colors: string[], i: number) =>
  `<feFunc${name} type="table" tableValues="${colors.map((color) => (Number.parseInt(color.slice(1 + i * 2, 3 + i * 2), 16) / 255).toFixed(3)).join(' ')}"/>`;

/** Recolours an icon as if it were carved from one stone. */
function carved(name: string, color: string): string {
  const tones = [dark(color, 0.75), dark(color, 0.3), color, light(color, 0.45), light(color, 0.8)];
  const stone = filter(
    `<feColorMatrix type="saturate" values="0"/><feComponentTransfer>${['R', 'G', 'B'].map((c, i) => channel(c, tones, i)).join('')}</feComponentTransfer>`,
    0,
  );
  return `<g filter="${stone}">${emoji(name, { size: 32 }).body}</g>`;
}

const block = (y: number, width: number, height: number, color: string) =>
  rect(120 - width / 2 - 4, y - 4, width + 8, height + 8, 16, dark(color, 0.72)) +
  rect(
    120 - width / 2,
    y,
    width,
    height,
    12,
    linear([light(color, 0.35), [0.45, color], dark(color, 0.34)], -90),
  );

export interface Totem {
  head: string;
  /** Colours of the head and of the pole. */
  colors: [string, string];
  /** Keeps the colours of the icon. */
  painted?: boolean;
  size?: number;
}

export function totem({ head, colors: [color, wood], painted, size = 144 }: Totem): string {
  const picture = painted ? emoji(head, { size: 32 }).body : carved(head, color);
  const edge = filter(
    `<feMorphology in="SourceAlpha" operator="dilate" radius=".9"/><feGaussianBlur stdDeviation=".25"/><feComponentTransfer result="m"><feFuncA type="linear" slope="3"/></feComponentTransfer><feFlood flood-color="${dark(color, 0.78)}"/><feComposite in2="m" operator="in"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge>`,
    0.15,
  );
  return (
    ellipse(120, 222, 82, 13, '#2a1440', 'opacity=".3"') +
    block(196, 128, 22, dark(wood, 0.12)) +
    block(142, 92, 58, wood) +
    // Eyes and teeth on the pole.
    path('M84 158L110 166L108 174L88 170ZM156 158L130 166L132 174L152 170Z', dark(wood, 0.72)) +
    circle(101, 168, 3.4, light(color, 0.7)) +
    circle(139, 168, 3.4, light(color, 0.7)) +
    rect(92, 180, 56, 13, 6, dark(wood, 0.72)) +
    line('M101 182V191M111 182V191M120 182V191M129 182V191M139 182V191', '#fff6dc', 6) +
    ellipse(120, 146, 42, 7, dark(wood, 0.6), 'opacity=".45"') +
    `<g transform="translate(${120 - size / 2} ${152 - size}) scale(${size / 32})"><g filter="${edge}">${picture}</g></g>`
  );
}
