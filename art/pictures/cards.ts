/**
 * The screens of the cards. The cards themselves are in cards_and_light.ts.
 *
 *   images/cards/star, star_off        show the level of a card
 *   images/cards/type_<type>           the type of a card: tz, kj, zh, tt, jz, yc, mf or fx
 *   images/cards/select, used, upgrade mark a card that is selected, in use, or ready for an upgrade
 *   images/cards/empty                 a slot without a card, 200 x 280
 *   images/cards/place, place_add      a slot in a line-up, 120 x 120, and the plus sign of a free one
 */
import {
  at,
  circle,
  compose,
  dark,
  emoji,
  light,
  linear,
  type Picture,
  type Pictures,
  path,
  rect,
  shadow,
  svg,
} from '../kit';

const group = 'card_parts';

/**
 * Places ten corners around (28, 29), alternating between radius 21 and radius 11, and joins them
 * to a five-pointed star. The outline is then drawn twice. The stroke of 13 in `edge` reaches 6.5
 * beyond it and the stroke of 5 in `fill` only 2.5, so a rim of 4 stays visible. Both strokes have
 * round joins, which soften the tips.
 */
function star(fill: string, edge: string, shine = ''): Picture {
  const points = Array.from({ length: 10 }, (_, i) => {
    const r = i % 2 ? 11 : 21;
    // A quarter turn is taken off so that the star stands on two points. Corner 0 lands at "28.0
    // 8.0", and corner 1, at -54 degrees with radius 11, at "34.5 20.1".
    const angle = (i * Math.PI) / 5 - Math.PI / 2;
    return `${(28 + Math.cos(angle) * r).toFixed(1)} ${(29 + Math.sin(angle) * r).toFixed(1)}`;
  });
  const d = `M${points.join('L')}Z`;
  return svg(
    56,
    56,
    path(d, edge, `stroke="${edge}" stroke-width="13" stroke-linejoin="round"`) +
      path(d, fill, `stroke="${fill}" stroke-width="5" stroke-linejoin="round"`) +
      shine,
    { group },
  );
}

/**
 * The darkest disc is drawn at y 35 and again at 32, so 3 units of it show below the tag as a
 * thick edge. The sign is centred at 32, the middle of the upper disc, and not at 34, the middle
 * of the canvas.
 */
const typeTag = (color: string, sign: Picture): Picture =>
  compose(
    64,
    68,
    [
      circle(32, 35, 31, dark(color, 0.6)) +
        circle(32, 32, 31, dark(color, 0.6)) +
        circle(32, 32, 27.5, linear([light(color, 0.45), color])) +
        circle(32, 32, 22, dark(color, 0.16)),
      at(shadow(sign, { y: 2, blur: 1 }), 32, 32, { width: 40 }),
    ],
    { group },
  );

/**
 * A key becomes the end of a picture name in the loop below, so renaming one renames its picture.
 * The second value is a name for emoji().
 */
const types: Record<string, [color: string, icon: string]> = {
  tz: ['#e8503f', 'comet'],
  kj: ['#3a8df0', 'gear'],
  zh: ['#2fa36b', 'postal-horn'],
  tt: ['#b07a3a', 'moai'],
  jz: ['#e07a2a', 'dagger'],
  yc: ['#4fa83a', 'bow-and-arrow'],
  mf: ['#9a54e8', 'magic-wand'],
  fx: ['#35aee0', 'feather'],
};

/**
 * `nine` must keep round corners out of the part that stretches. In `select`, 32 on all sides of a
 * 100 square leaves a middle of 36, and the corners of its golden frame, radius 25 from 5, end at
 * 30.
 */
const pictures: Pictures = {
  'images/cards/star': star(linear(['#fff7a8', '#ffd21f', '#ffa21a']), '#7a3d12'),
  'images/cards/star_off': star('#ffffff3a', '#2a144088'),
  'images/cards/select': svg(
    100,
    100,
    rect(4, 4, 92, 92, 26, 'none', 'stroke="#2a1440" stroke-opacity=".5" stroke-width="8"') +
      rect(5, 5, 90, 90, 25, '#fff3a040', 'stroke="#ffd83a" stroke-width="7"'),
    { nine: [32, 32, 32, 32], group },
  ),
  'images/cards/used': svg(
    64,
    36,
    rect(0, 0, 64, 36, 18, '#1f6316') + rect(3, 3, 58, 28, 14, linear(['#8fe860', '#4fbf33'])),
    { nine: [24, 16, 24, 16], group },
  ),
  'images/cards/upgrade': svg(
    56,
    60,
    path(
      'M28 5L51 30H38V52H18V30H5Z',
      linear(['#baff7a', '#3fbf2a']),
      'stroke="#14490f" stroke-width="7" stroke-linejoin="round" paint-order="stroke"',
    ) + path('M28 12L40 26H28Z', '#ffffff', 'opacity=".45"'),
    { group },
  ),
  'images/cards/empty': svg(
    200,
    280,
    rect(4, 4, 192, 272, 28, '#0f1f4a66') +
      rect(
        10,
        10,
        180,
        260,
        23,
        'none',
        'stroke="#bcd7ff" stroke-opacity=".6" stroke-width="5" stroke-dasharray="16 13" stroke-linecap="round"',
      ) +
      path(
        'M100 108V172M68 140H132',
        'none',
        'stroke="#bcd7ff" stroke-opacity=".7" stroke-width="15" stroke-linecap="round"',
      ),
    { group },
  ),
  'images/cards/place': svg(
    120,
    120,
    rect(3, 3, 114, 114, 24, '#140c2ec0') +
      rect(6, 9, 108, 105, 20, linear(['#ffffff0c', '#ffffff22'])) +
      rect(6, 9, 108, 105, 20, 'none', 'stroke="#ffffff" stroke-opacity=".16" stroke-width="3"'),
    { group },
  ),
  'images/cards/place_add': svg(
    56,
    56,
    path('M28 9V47M9 28H47', 'none', 'stroke="#1a1440" stroke-width="17" stroke-linecap="round"') +
      path('M28 9V47M9 28H47', 'none', 'stroke="#d9d3ee" stroke-width="10" stroke-linecap="round"'),
    { group },
  ),
};
for (const [name, [color, icon]] of Object.entries(types)) {
  pictures[`images/cards/type_${name}`] = typeTag(color, emoji(icon, { size: 64 }));
}
export default pictures;
