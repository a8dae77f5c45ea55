/*
 * Builds the temple of rough stones, again as strings that are made once when the module loads.
 * The ring and the stepping stones each have their own seeded generator, so changing one leaves
 * the other as it is, but within one of them an extra or moved call of `random` changes the stones
 * that follow. The signs come from one helper, which the ring, the pillar, the table and the post
 * share at different sizes.
 */
import { circle, dark, ellipse, light, line, linear, n, path, radial, repeat } from '../../kit';
import { marsGlobe } from '../launch';
import { seededRandom } from '../scenery';
import { arc, gate, hills, horizon, stone, type Temple, turned } from './parts';

/** A glowing sign. */
const rune = (kind: number, x: number, y: number, s: number, color = '#ffb83a'): string => {
  // (x, y) is the middle of the sign, and `s` the distance from there to the ends of its strokes,
  // so the shapes can replace each other at the same size.
  const shapes = [
    `M${x - s} ${y + s}L${x} ${y - s}L${x + s} ${y + s}M${x - s * 0.5} ${y + s * 0.2}H${x + s * 0.5}`,
    `M${x - s} ${y}A${s} ${s} 0 1 1 ${x} ${y + s}A${s * 0.5} ${s * 0.5} 0 1 1 ${x} ${y}`,
    `M${x} ${y - s}V${y + s}M${x - s} ${y - s * 0.6}L${x} ${y}L${x + s} ${y - s * 0.6}`,
    `M${x - s} ${y - s * 0.5}Q${x - s * 0.5} ${y - s} ${x} ${y - s * 0.5}T${x + s} ${y - s * 0.5}M${x - s} ${y + s * 0.4}Q${x - s * 0.5} ${y - s * 0.1} ${x} ${y + s * 0.4}T${x + s} ${y + s * 0.4}`,
  ];
  // The remainder lets `kind` count on past the last shape, so 4 gives shape 0 again. It has to be
  // a whole number from 0 up, as there is no shape for 0.5. The same path is drawn twice, wide and
  // faint for the glow, then narrow and light.
  const d = shapes[kind % shapes.length]!;
  return line(d, color, s * 0.9, 'opacity=".35"') + line(d, light(color, 0.55), s * 0.28);
};

const rock = '#8d78ae';

/**
 * Each of the 13 stones has 27.7 degrees and fills 25.4 of them, which leaves gaps of 2.3.
 * Starting at 1.2 puts the first gap around the top. Even stones carry a sign, so stones 12 and 0,
 * which are neighbours, both have one.
 */
const stoneRing = (): string => {
  const random = seededRandom(6);
  return repeat(13, (i) => {
    const from = i * (360 / 13) + 1.2;
    // The outer edge stays between 234 and 250 and the inner one between 186 and 196, so a sign at
    // radius 218 that reaches 13 each way fits on the narrowest stone.
    const [outer, inner] = [gate.r - random() * 16, 186 + random() * 10];
    const color = dark(rock, random() * 0.22);
    const block = arc(inner, outer, from, from + 25.4);
    const edge = `stroke="${dark(color, 0.45)}" stroke-width="5" stroke-linejoin="round"`;
    return (
      path(block, linear([light(color, 0.3), color, dark(color, 0.3)], -30), edge) +
      turned(from + 12.7, i % 2 ? '' : rune(i / 2, 0, -218, 13))
    );
  });
};

/**
 * The square of i makes the distance between the stones grow towards the viewer, from 10.6 at the
 * top to 61.8 at the bottom. They are drawn from far to near, so that a nearer stone lies over the
 * one behind it. The last one, at y 1665, sticks out of the picture.
 */
const steppingStones = (): string => {
  const random = seededRandom(15);
  return repeat(18, (i) => {
    const y = 1050 + i * 9 + i * i * 1.6;
    const size = 44 + i * 5;
    const x = n(520 + (i % 2 ? 1 : -1) * size * 0.8 + (random() - 0.5) * 30);
    // An ellipse of this stone, `dy` lower. The height is 0.3 of the width, so shadow, stone and
    // sheen keep the same perspective.
    const flat = (dy: number, grow: number, fill: string, extra = '') =>
      ellipse(x, n(y + dy), n(size * grow), n(size * grow * 0.3), fill, extra);
    return (
      flat(5, 1, '#1c1040', 'opacity=".6"') +
      flat(0, 1, linear(['#7d68a8', '#54408a'])) +
      flat(-3, 0.8, '#b8a4dc', 'opacity=".16"')
    );
  });
};

/** Ages 1 and 2: a ring of stones with glowing signs. */
export const stoneAge: Temple = {
  sky: ['#1b1250', [0.3, '#3b2291'], [0.6, '#8440ae'], [0.85, '#ee6f9a'], '#ffb27a'],
  far:
    marsGlobe(806, 424, 40) + hills(horizon - 10, 170, '#a34f9c', 4) + hills(horizon + 20, 100, '#73358c', 9),
  gate: circle(0, 0, 200, radial(['#ffe9b0', '#ff9a8a66', '#a34f9c00'])) + stoneRing(),
  pillar: stone(104, 300, '#77619f', 21) + rune(0, 0, -150, 21) + rune(3, 2, -82, 15),
  ground: ['#6a4a9a', '#4a2f80', '#2c1a5e'],
  paving: steppingStones(),
  floor: ['#7d68a8', '#9d86c6', '#8069ad'],
  things: [
    ['herb 260', 230, 1000, 62],
    ['herb 260', 820, 1000, 58],
    ['brown-mushroom', 276, 1018, 44],
    ['rock', 766, 1024, 58],
    ['bone', 332, 1034, 44],
  ],
  table: {
    top: '#9b84c8',
    foot: '#7b66a8',
    signs: [150, 210, 272, 332].map((x, i) => rune(i, x, i % 3 ? 154 : 142, 13)).join(''),
    shine: ['#fff6c8', '#ffd25a', '#ff9a3a'],
  },
  post: path('M-15 -112H15L21 0H-21Z', linear(['#a58fd0', '#7c68a8', '#4f3c80'], -90)) + rune(1, 0, -58, 11),
  bowl: ['#d99a5a', '#a8663a', '#6e3a24'],
};
