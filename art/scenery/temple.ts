/*
 * Draws the evening place of stones, its altar and brazier, and the felt card table as strings of
 * SVG. Small helpers return fragments around a given point; the exported functions join these with
 * + and hand the sum to svg, which gives the Picture. Later fragments cover earlier ones, so the
 * order of the terms is the depth of the scene. Y grows downward, so a height is subtracted from
 * the foot. The uneven shapes of stones and ridges come from dice, seeded by the caller.
 */
import {
  at,
  blur,
  circle,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  n,
  type Picture,
  path,
  radial,
  rect,
  repeat,
  svg,
} from '../kit';
import { marsGlobe, stars } from './launch';
import { dice, stand } from './scenery';

/** A raw stone with a lit left side; its foot stands on (x, y). */
function stone(x: number, y: number, w: number, h: number, color: string, seed: number): string {
  // The seed decides the lean, so the gate passes seed and seed + 1 to let its two posts differ.
  const random = dice(seed);
  // For a draw between 0 and 1 the lean is at most 8% of the width to either side, about 8 for a
  // width of 104. It is added to the upper points only, so the foot stays where the caller put it.
  const lean = (random() - 0.5) * w * 0.16;
  const [l, r] = [x - w / 2, x + w / 2];
  const top = y - h;
  // Runs from the left foot up over both shoulders to the right foot. The corner offsets are parts
  // of w, not of h, so a taller stone keeps the same shoulders. The top edge can rise 3% of w
  // above `top`.
  const outlinePath = `M${n(l)} ${y}L${n(l + w * 0.08 + lean)} ${n(top + w * 0.16)}Q${n(l + w * 0.14 + lean)} ${n(top)} ${n(l + w * 0.36 + lean)} ${n(top + w * 0.04)}L${n(r - w * 0.2 + lean)} ${n(top - w * 0.03)}Q${n(r - w * 0.02 + lean)} ${n(top + w * 0.02)} ${n(r - w * 0.04 + lean)} ${n(top + w * 0.22)}L${n(r)} ${y}Z`;
  // The shadow lies under the body, and the dark right face and the crack go over it. The face
  // uses the same right shoulder and foot points as the outline, so a change to one needs the same
  // change in the other.
  return (
    ellipse(n(x), y, n(w * 0.72), n(w * 0.16), '#140a30', 'opacity=".4"') +
    path(outlinePath, linear([light(color, 0.25), color, dark(color, 0.45)], -20)) +
    path(
      `M${n(r - w * 0.3 + lean)} ${n(top)}Q${n(r - w * 0.02 + lean)} ${n(top + w * 0.02)} ${n(r - w * 0.04 + lean)} ${n(top + w * 0.22)}L${n(r)} ${y}H${n(r - w * 0.26)}Z`,
      dark(color, 0.5),
      'opacity=".5"',
    ) +
    line(
      `M${n(l + w * 0.2)} ${n(top + h * 0.3)}l${n(w * 0.16)} ${n(h * 0.1)}l${n(-w * 0.05)} ${n(h * 0.12)}`,
      dark(color, 0.5),
      4,
      'opacity=".6"',
    )
  );
}

/** A sign that glows in a stone. */
const rune = (kind: number, x: number, y: number, size: number, color: string): string => {
  // Half the size of the sign: the points of the shapes lie within s of (x, y).
  const s = size;
  const shapes = [
    `M${x - s} ${y + s}L${x} ${y - s}L${x + s} ${y + s}M${x - s * 0.5} ${y + s * 0.2}H${x + s * 0.5}`,
    `M${x - s} ${y}A${s} ${s} 0 1 1 ${x} ${y + s}A${s * 0.5} ${s * 0.5} 0 1 1 ${x} ${y}`,
    `M${x} ${y - s}V${y + s}M${x - s} ${y - s * 0.6}L${x} ${y}L${x + s} ${y - s * 0.6}`,
    `M${x - s} ${y - s * 0.5}Q${x - s * 0.5} ${y - s} ${x} ${y - s * 0.5}T${x + s} ${y - s * 0.5}M${x - s} ${y + s * 0.4}Q${x - s * 0.5} ${y - s * 0.1} ${x} ${y + s * 0.4}T${x + s} ${y + s * 0.4}`,
  ];
  // Kinds wrap round, so 5 gives the shape at index 1. The kind must be a whole number from 0 up,
  // since a negative one would find no shape.
  const d = shapes[kind % shapes.length]!;
  // The same path twice: a wide, blurred, faint stroke for the halo, then a thin lighter one on
  // top. At size 19 the widths are 17.1 and about 5.3.
  return line(d, color, s * 0.9, `opacity=".35" filter="${blur(5)}"`) + line(d, light(color, 0.55), s * 0.28);
};

/** Two stones with a third one across them. */
const gate = (x: number, y: number, w: number, h: number, color: string, seed: number): string =>
  stone(x - w * 0.34, y, w * 0.28, h, color, seed) +
  stone(x + w * 0.34, y, w * 0.28, h, color, seed + 1) +
  `<g transform="rotate(${seed % 2 ? 1.5 : -2} ${x} ${y - h})">${rect(n(x - w * 0.56), n(y - h * 1.16), n(w * 1.12), n(h * 0.2), 14, linear([light(color, 0.4), color, dark(color, 0.4)]))}</g>`;

/**
 * A jagged row of mountains, filled from its crest to the bottom of the picture. With y 700 and
 * rise 180, peaks lie between 520 and 628 and dips between 655 and 700, for draws from 0 to 1.
 */
const ridge = (y: number, rise: number, color: string, seed: number): string => {
  const random = dice(seed);
  let d = `M0 ${y}`;
  // Eight steps of 130 end exactly at 1040, the right edge. Each step draws first for the peak at
  // its middle, then for the dip at its end; swapping the two would change the skyline for a given
  // seed.
  for (let x = 0; x < 1040; x += 130)
    d += `L${x + 65} ${n(y - rise * (0.4 + random() * 0.6))}L${x + 130} ${n(y - random() * rise * 0.25)}`;
  return path(`${d}V1640H0Z`, linear([light(color, 0.2), color]));
};

/** A place of stones under the evening sky, where the tribe asks the stars for help. 1040 x 1640. */
export function templeBackdrop(): Picture {
  // The height of the ground at both side edges, from which the ridges, gates, ground and stones
  // are measured. The ground arches up by 30 in the middle, half the 60 of its control point.
  const floor = 750;
  const flag = (x: number, y: number, w: number) => ellipse(x, y, w, n(w * 0.2), '#ffffff', 'opacity=".05"');
  // From back to front: sky, stars, globe, glow, ridges, gates, ground, then the things that stand
  // on it. The gates have their feet at 784, below the edge of the ground, so the ground must come
  // after them to bury the feet. Each rune follows its stone, or the stone would hide it.
  return svg(
    1040,
    1640,
    rect(
      0,
      0,
      1040,
      1640,
      0,
      linear([
        [0, '#1b1250'],
        [0.16, '#3b2291'],
        [0.31, '#8440ae'],
        [0.42, '#ee6f9a'],
        [0.47, '#ffb27a'],
        [1, '#ffb27a'],
      ]),
    ) +
      stars(1040, 620, 130, 12) +
      marsGlobe(764, 372, 56) +
      ellipse(
        520,
        floor - 40,
        560,
        280,
        radial([
          [0, '#ffe9b0'],
          [0.5, '#ffb98a88'],
          [1, '#ff9a8a00'],
        ]),
      ) +
      ridge(floor - 50, 180, '#a34f9c', 4) +
      ridge(floor - 10, 110, '#73358c', 9) +
      gate(266, floor + 34, 170, 216, '#8d78ae', 3) +
      gate(774, floor + 34, 170, 216, '#8d78ae', 8) +
      // The ground, and on it the flat stones of the place.
      path(`M0 ${floor}Q520 ${floor - 60} 1040 ${floor}V1640H0Z`, linear(['#6a4a9a', '#4a2f80', '#2c1a5e'])) +
      ellipse(520, floor + 160, 370, 136, '#2a1754', 'opacity=".55"') +
      ellipse(520, floor + 146, 362, 132, linear(['#9d86c6', '#6d559f'])) +
      ellipse(520, floor + 142, 312, 108, linear(['#8a72b6', '#5f4892'])) +
      ellipse(520, floor + 140, 308, 104, 'none', 'stroke="#c9b5ea" stroke-width="3" opacity=".5"') +
      flag(330, floor + 110, 60) +
      flag(700, floor + 180, 80) +
      stone(176, floor + 176, 104, 262, '#77619f', 21) +
      rune(0, 180, floor + 46, 19, '#ffb83a') +
      stone(866, floor + 176, 108, 284, '#77619f', 30) +
      rune(2, 862, floor + 26, 19, '#ffb83a') +
      stand('herb 260', 240, floor + 244, 62) +
      stand('herb 260', 820, floor + 240, 58, true) +
      stand('brown-mushroom', 292, floor + 270, 46) +
      stand('rock', 760, floor + 282, 66) +
      at(emoji('bone', { size: 60 }), 372, floor + 296, { width: 50, rotate: 20 }),
    { alone: true, scale: 1, quality: 82 },
  );
}

/** The table of stone above which the cards appear. 480 x 250; its top is 70 below the upper edge. */
export function altar(): Picture {
  // Here w is half the width, y is the middle of the top face and x is fixed at 240. The lower
  // edge sags by half its control offset: with w 150 the control point is 51 below the corners and
  // the curve reaches 25.5. The top face is painted last, over the straight upper edge of the
  // side.
  const slab = (y: number, w: number, h: number, color: string) =>
    path(
      `M${240 - w} ${y}V${y + h}Q240 ${y + h + w * 0.34} ${240 + w} ${y + h}V${y}Z`,
      linear([color, dark(color, 0.4)]),
    ) +
    ellipse(240, y, w, n(w * 0.25), linear([light(color, 0.5), light(color, 0.12)])) +
    ellipse(
      240,
      y,
      n(w * 0.95),
      n(w * 0.22),
      'none',
      `stroke="${light(color, 0.7)}" stroke-width="3" opacity=".6"`,
    );
  // The wide lower slab comes first so that the narrower one stands on it. The outer runes sit at
  // 142 and the inner ones at 154 to follow the curved side. The pool of light shares its centre
  // (240, 78) with the upper slab, so they must move together.
  return svg(
    480,
    250,
    ellipse(240, 196, 232, 50, '#160b38', 'opacity=".45"') +
      slab(150, 214, 26, '#7b66a8') +
      slab(78, 150, 62, '#9b84c8') +
      rune(0, 150, 142, 13, '#ffc23a') +
      rune(1, 210, 154, 13, '#ffc23a') +
      rune(2, 272, 154, 13, '#ffc23a') +
      rune(3, 332, 142, 13, '#ffc23a') +
      ellipse(240, 78, 106, 24, radial(['#fff6c8', '#ffd25a', '#ff9a3a'])) +
      ellipse(240, 78, 106, 24, 'none', 'stroke="#fff3c0" stroke-width="4"') +
      ellipse(240, 78, 70, 15, '#fffbe6', 'opacity=".8"'),
    { group: 'card_page' },
  );
}

/** A bowl on a post of stone; the fire burns above it. */
export function brazier(): Picture {
  // The post starts at 66, behind the bowl, whose lowest point is 78; drawing the bowl after it
  // hides the joint. The dark rim and the glow inside it then cover the flat top edge of the bowl.
  return svg(
    110,
    190,
    ellipse(55, 178, 46, 10, '#160b38', 'opacity=".45"') +
      path('M40 66H70L76 176H34Z', linear(['#a58fd0', '#7c68a8', '#4f3c80'], -90)) +
      path('M8 34H102Q98 76 55 78Q12 76 8 34Z', linear(['#c98a4a', '#8a4f2a'])) +
      ellipse(55, 34, 47, 11, '#5a2b1c') +
      ellipse(55, 35, 38, 7, '#ff9a3a') +
      rune(1, 55, 120, 11, '#ffc23a'),
    { group: 'card_page' },
  );
}

/** Where the player's cards lie: felt with a pattern, and a border of wood above. 1040 x 1640. */
export function cardTable(): Picture {
  const signs = repeat(17, (row) =>
    repeat(9, (column) => {
      // Odd rows move left by half a step, as bricks do. Even rows run from 65 to 1105 and odd
      // ones from 0 to 1040, so the ninth column is needed to fill odd rows up to the right edge.
      const x = 65 + column * 130 - (row % 2) * 65;
      const y = 50 + row * 98;
      // The tilt alternates like a chessboard, because row * 5 + column * 3 is odd just when row +
      // column is odd. Each card turns about its own middle, so the grid stays even.
      return `<g opacity=".07" transform="rotate(${(row * 5 + column * 3) % 2 ? 12 : -12} ${x} ${y})">${rect(x - 20, y - 28, 40, 56, 9, 'none', 'stroke="#ffffff" stroke-width="6"')}${circle(x, y, 8, '#ffffff')}</g>`;
    }),
  );
  // The pattern goes between the felt and a pale glow, which therefore brightens the cards as well
  // as the cloth.
  return svg(
    1040,
    1640,
    rect(0, 0, 1040, 1640, 0, linear(['#2f6fc4', '#2a57a8', '#233f86', '#1f3272'])) +
      signs +
      ellipse(520, 420, 700, 460, radial(['#ffffff30', '#ffffff00'])),
    { alone: true, scale: 1, quality: 82 },
  );
}
