/**
 * Cards, light and small effects for all screens.
 *
 *   kit/card3, 4, 5, kit/card_back        cards of quality 3 (blue), 4 (purple) and 5 (orange), and their back, 200 x 280
 *   kit/halo, kit/spark, kit/shadow       light and shade
 *   kit/bubble, kit/finger                speech bubble (nine-patch), and the hand that shows where to tap
 */
import {
  circle,
  clip,
  compose,
  dark,
  ellipse,
  emoji,
  light,
  linear,
  type Picture,
  type Pictures,
  path,
  radial,
  rect,
  repeat,
  shadow,
  svg,
} from '../kit';

export const bundle = 'login';

const ink = '#2a1440';
/** Background of the card's name. */
const plate = '#170a2b';
const qualities: Record<number, string> = { 3: '#2f9df4', 4: '#a457f0', 5: '#ff9420' };

const jewel = (x: number, y: number, r: number, color: string) =>
  path(
    `M${x} ${y - r}L${x + r} ${y}L${x} ${y + r}L${x - r} ${y}Z`,
    linear([light(color, 0.8), color]),
    `stroke="${dark(color, 0.6)}" stroke-width="3" stroke-linejoin="round"`,
  ) + path(`M${x} ${y - r}L${x + r * 0.4} ${y}H${x - r}Z`, '#ffffff', 'opacity=".45"');

/** Blue cards are plain, purple ones have jewels, orange ones a golden rim and a crown. */
function card(quality: number, color: string): Picture {
  // Orange cards take a fixed gold here instead of a lighter tone of their own colour. The value
  // is the top of the rim's gradient and, lightened once more, the thin line inside it.
  const rim = quality === 5 ? '#ffe27a' : light(color, 0.5);
  // Only the shape of this rectangle matters, not its white fill. It lies 3 units inside the dark
  // frame at (16, 16) and cuts off the rays and the two ellipses, which reach far beyond the
  // card's window.
  const window = clip(rect(19, 19, 162, 180, 15, '#fff'));
  // Ten wedges, 36 degrees apart, start at (100, 112). They are 172 long, while the farthest
  // corner of the window is about 123 away, so their outer ends stay hidden.
  const rays = repeat(
    10,
    (i) => `<g transform="rotate(${i * 36 + 12} 100 112)">${path('M100 112L82 -60H118Z', '#ffffff')}</g>`,
  );
  // One jewel for each upper corner, at x 18 and 182. They are added after the clipped window,
  // otherwise the rim and frame would cover them.
  const ornament =
    quality === 3
      ? ''
      : [18, 182].map((x) => jewel(x, 19, 10, quality === 5 ? '#ff5a6e' : '#ffd24a')).join('');
  const crown =
    quality === 5
      ? path(
          'M72 27L65 7L84 15L100 2L116 15L135 7L128 27Z',
          linear(['#fff3a0', '#ffb81f']),
          `stroke="${dark('#d98a10', 0.45)}" stroke-width="4" stroke-linejoin="round"`,
        ) + jewel(100, 18, 7, '#ff5a6e')
      : '';
  // Layers go from back to front. The coloured rim ends at y 270 and the darker one below it at
  // 276, which leaves a lip of 6 at the foot of the card.
  return svg(
    200,
    280,
    rect(0, 0, 200, 280, 30, dark(color, 0.6)) +
      rect(4, 4, 192, 272, 26, dark(quality === 5 ? '#e08a10' : color, 0.16)) +
      rect(4, 4, 192, 266, 26, linear([rim, quality === 5 ? '#ffab1f' : color, dark(color, 0.1)])) +
      rect(7, 7, 186, 260, 23, 'none', `stroke="${light(rim, 0.5)}" stroke-width="3" opacity=".85"`) +
      rect(16, 16, 168, 186, 18, dark(color, 0.45)) +
      `<g clip-path="${window}">${
        rect(19, 19, 162, 180, 0, linear([dark(color, 0.08), light(color, 0.35), light(color, 0.78)])) +
        `<g opacity=".16">${rays}</g>` +
        ellipse(64, 214, 110, 50, light(color, 0.42)) +
        ellipse(150, 220, 100, 48, light(color, 0.26))
      }</g>` +
      rect(16, 210, 168, 48, 16, plate) +
      rect(16, 210, 168, 45, 16, light(plate, 0.06)) +
      ornament +
      crown,
    { group: 'cards' },
  );
}

/**
 * Draws a star with four points as four curves whose control points lie close to the centre, so
 * that the sides bend inwards. With r 32 at (32, 32), `waist` is 4.16 and the first curve runs
 * from (32, 0) towards (36.16, 27.84) and ends at (64, 32). A larger factor makes the star fatter.
 */
const spark = (x: number, y: number, r: number, fill: string) => {
  const waist = r * 0.13;
  return path(
    `M${x} ${y - r}Q${x + waist} ${y - waist} ${x + r} ${y}Q${x + waist} ${y + waist} ${x} ${y + r}Q${x - waist} ${y + waist} ${x - r} ${y}Q${x - waist} ${y - waist} ${x} ${y - r}Z`,
    fill,
  );
};

function cardBack() {
  const blue = '#3d6df0';
  // Three columns and five rows: star 4 is in column 1 of row 1, at (100, 88). Star 7 falls on
  // (100, 140) and disappears under the disc that is drawn later.
  const stars = Array.from({ length: 15 }, (_, i) =>
    spark(34 + (i % 3) * 66, 36 + Math.floor(i / 3) * 52, 14, '#ffffff30'),
  );
  return compose(
    200,
    280,
    [
      rect(0, 0, 200, 280, 30, dark(blue, 0.65)) +
        rect(4, 4, 192, 272, 26, '#e39a12') +
        rect(4, 4, 192, 267, 26, linear(['#ffe680', '#ffc02e'])) +
        rect(15, 15, 170, 246, 18, dark(blue, 0.5)) +
        rect(18, 18, 164, 240, 15, radial([light(blue, 0.35), dark(blue, 0.25)], 0.5, 0.5, 0.7)),
      ...stars,
      circle(100, 142, 55, dark(blue, 0.45)) +
        circle(100, 140, 52, linear(['#ffe680', '#ffb31c'])) +
        circle(100, 140, 43, radial([light(blue, 0.5), blue])),
      emoji('glowing-star', { size: 78 }),
    ],
    { nine: [95, 135, 95, 135], group: 'cards' },
  );
}

const bubble = (inset: number, fill: string) => {
  // The radius `k` shrinks with the inset, so the corner arcs keep their centres and the border
  // stays even. Inset 4 gives the sides 4 and 116, the lower edge 96 and radius 26. The tip rises
  // by 2.2 times the inset, from 122 to 113.2, because slanted edges need more height for a border
  // of similar width.
  const [l, r, b, k] = [inset, 120 - inset, 100 - inset, 30 - inset];
  return path(
    `M30 ${l}H90A${k} ${k} 0 0 1 ${r} 30V70A${k} ${k} 0 0 1 90 ${b}H${72 - inset * 0.6}L60 ${122 - inset * 2.2}L${48 + inset * 0.6} ${b}H30A${k} ${k} 0 0 1 ${l} 70V30A${k} ${k} 0 0 1 30 ${l}Z`,
    fill,
  );
};

const pictures: Pictures = {
  'kit/card_back': cardBack(),
  'kit/halo': svg(
    256,
    256,
    circle(
      128,
      128,
      128,
      radial([
        [0, '#fffbe0'],
        [0.3, '#fff0a8c0'],
        [1, '#ffe27000'],
      ]),
    ),
    { scale: 1 },
  ),
  'kit/spark': svg(64, 64, spark(32, 32, 32, radial(['#ffffff', '#fff3a6']))),
  'kit/shadow': svg(
    128,
    48,
    ellipse(
      64,
      24,
      64,
      24,
      radial([
        [0, `${ink}88`],
        [0.55, `${ink}66`],
        [1, `${ink}00`],
      ]),
    ),
    { scale: 1 },
  ),
  'kit/bubble': svg(120, 124, bubble(0, '#8a5a34') + bubble(4, linear(['#ffffff', '#fff0d6'])), {
    nine: [36, 40, 36, 56],
  }),
  'kit/finger': shadow(emoji('backhand-index-pointing-up-light', { size: 110, rotate: -20 })),
};
// Object.entries returns the keys as strings. card() compares with ===, so the quality has to be a
// number again for jewels and crown to be chosen correctly.
for (const [quality, color] of Object.entries(qualities))
  pictures[`kit/card${quality}`] = card(Number(quality), color);

export default pictures;
