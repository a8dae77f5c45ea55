/**
 * The shop, the turntable and the VIP levels.
 *
 *   images/shop/awning                 awning of the shop in the ages 1 and 2
 *   images/main/age/age<3 to 8>/awning the same for later ages
 *   images/shop/offer, offer_blue      background of large offers and announced rewards (nine-patch)
 *   images/shop/gems1 … gems4          diamonds, from the largest to the smallest heap
 *   images/shop/sold                   stamp on an offer that is sold out (nine-patch)
 *   images/shop/wheel                  the turntable, 600 x 600. It has twelve fields, the first one at the top.
 *   images/shop/lit                    the light on a field. Its tip is in the middle of the wheel.
 *   images/shop/hub                    the button in the middle
 *   images/shop/vip                    badge of a VIP level
 *   images/main/main90                 the card of the lucky cat
 */
import { awning } from '../dress/awning';
import { theme as bronze } from '../dress/bronze';
import { theme as castle } from '../dress/castle';
import { theme as city } from '../dress/city';
import { theme as hide } from '../dress/hide';
import { theme as mars } from '../dress/mars';
import { theme as moon } from '../dress/moon';
import { theme as steam } from '../dress/steam';
import {
  at,
  circle,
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
import { totem } from '../totems';

const group = 'shop';
const gold = '#ffb81f';
const fields = 12;

const offer = (color: string): Picture =>
  svg(
    120,
    120,
    rect(0, 3, 120, 117, 30, dark(color, 0.6)) +
      rect(0, 0, 120, 115, 30, '#a85a0c') +
      rect(4, 4, 112, 107, 26, linear(['#ffe98a', gold])) +
      rect(10, 10, 100, 95, 21, linear([light(color, 0.28), color, dark(color, 0.18)])),
    { nine: [38, 56, 38, 56], group },
  );

const gem = emoji('gem-stone', { size: 100 });

/** A heap of diamonds. `rows` are the numbers of diamonds in each row, from the lowest one. */
function gems(...rows: number[]): Picture {
  const width = rows.length > 2 ? 66 : 78;
  const stones = rows.map((count, row) =>
    repeat(count, (i) => {
      const x = 120 + (i - (count - 1) / 2) * width * 0.72;
      const y = 142 - row * width * 0.46 + (i % 2) * 5;
      return at(gem, x, y, { width, rotate: ((i * 47 + row * 31) % 5) * 9 - 18 });
    }),
  );
  const top = 150 - rows.length * width * 0.46;
  const sparks = [
    [44, top + 14],
    [198, top],
    [150, top - 14],
  ].slice(0, rows.length);
  return svg(
    240,
    190,
    ellipse(120, 170, 44 + rows[0] * 14, 13, '#1a0a40', 'opacity=".35"') +
      stones.join('') +
      sparks.map(([x, y], i) => at(emoji('sparkles', { size: 44 - i * 8 }), x, y)).join(''),
    { group },
  );
}

const sold = svg(
  90,
  60,
  rect(2, 2, 86, 56, 14, '#fffaf0', 'fill-opacity=".92"') +
    rect(4, 4, 82, 52, 12, 'none', 'stroke="#e23a2e" stroke-width="5"') +
    rect(10, 10, 70, 40, 7, 'none', 'stroke="#e23a2e" stroke-width="2"'),
  { nine: [24, 24, 24, 24], group },
);

const turn = (angle: number, r: number): [number, number] => [
  Math.sin((angle * Math.PI) / 180) * r,
  -Math.cos((angle * Math.PI) / 180) * r,
];

/** The path of the wheel's top field. Its tip is at (x, y). */
function field(x: number, y: number, r: number): string {
  const [dx, dy] = turn(180 / fields, r);
  return `M${x} ${y}L${x - dx} ${y + dy}A${r} ${r} 0 0 1 ${x + dx} ${y + dy}Z`;
}

function wheel(): Picture {
  const colors = ['#46307f', '#7b3fa6'];
  const each = 360 / fields;
  const fans = repeat(
    fields,
    (i) =>
      `<g transform="rotate(${i * each} 300 300)">${path(
        field(300, 300, 254),
        colors[i % colors.length]!,
        `stroke="${dark(colors[0]!, 0.55)}" stroke-width="4"`,
      )}${path(field(300, 300, 254), linear(['#ffffff33', '#ffffff00']))}</g>`,
  );
  const bulbs = repeat(fields * 2, (i) => {
    const [dx, dy] = turn((i + 0.5) * (each / 2), 275);
    const fill = i % 2 ? '#fff7c8' : '#ff6a5a';
    return circle(300 + dx, 300 + dy, 10, '#7a3d12') + circle(300 + dx, 299 + dy, 7.5, fill);
  });
  return svg(
    600,
    600,
    circle(300, 304, 295, '#5b2a10') +
      circle(300, 297, 295, '#7a3d12') +
      circle(300, 297, 291, linear(['#fff0a6', gold, '#e8860c'])) +
      circle(300, 300, 259, '#7a3d12') +
      fans +
      bulbs,
    { group },
  );
}

const lit = svg(
  144,
  258,
  path(field(72, 256, 252), linear(['#fff9c8', '#ffd21f', '#ff9a14'])) +
    path(
      field(72, 240, 226),
      'none',
      'stroke="#ffffff" stroke-width="6" stroke-linejoin="round" opacity=".85"',
    ),
  { group },
);

const hub = svg(
  190,
  196,
  circle(95, 101, 94, '#5b2a10') +
    circle(95, 95, 94, '#7a3d12') +
    circle(95, 95, 90, linear(['#fff0a6', gold])) +
    circle(95, 97, 76, '#8f1f1b') +
    circle(95, 93, 75, linear(['#ff8a6b', '#f2403a'])) +
    ellipse(95, 56, 48, 22, '#ffffff', 'opacity=".28"'),
  { group },
);

const vip = compose(
  120,
  124,
  [
    path('M12 40Q60 30 108 40V74Q108 100 60 120Q12 100 12 74Z', '#6a1f5a') +
      path('M16 43Q60 34 104 43V73Q104 97 60 115Q16 97 16 73Z', linear(['#fff0a6', gold, '#ef920f'])) +
      path('M25 51Q60 44 95 51V72Q95 91 60 105Q25 91 25 72Z', linear(['#d25af0', '#8a35d8'])),
    at(shadow(emoji('crown', { size: 70 }), { y: 3 }), 60, 27),
  ],
  { group },
);

const cat = totem({ head: 'cat-face', colors: ['#ffc22e', '#e0452e'], painted: true });
const catCard = svg(
  160,
  160,
  `<g transform="rotate(-6 80 80)">${
    rect(22, 4, 116, 152, 20, '#7a3d12') +
    rect(26, 8, 108, 144, 17, linear(['#ffe98a', '#ff9420'])) +
    rect(35, 17, 90, 126, 11, radial(['#fff7d0', '#ffb04a']))
  }<g transform="translate(17 14) scale(.52)">${cat}</g></g>`,
  { group },
);

const pictures: Pictures = {
  'images/shop/offer': offer('#8a45e8'),
  'images/shop/offer_blue': offer('#2c6fe0'),
  'images/shop/gems1': gems(5, 4, 3, 1),
  'images/shop/gems2': gems(4, 3, 1),
  'images/shop/gems3': gems(3, 2),
  'images/shop/gems4': gems(2),
  'images/shop/sold': sold,
  'images/shop/wheel': { ...wheel(), group: 'wheel' },
  'images/shop/lit': { ...lit, group: 'wheel' },
  'images/shop/hub': { ...hub, group: 'wheel' },
  'images/shop/vip': vip,
  // Has its own group, because only the check-in shows it.
  'images/main/main90': { ...catCard, group: 'cat' },
};
pictures['images/shop/awning'] = { ...awning(hide), group: 'awning1' };
[bronze, castle, steam, city, moon, mars].forEach((theme, i) => {
  pictures[`images/main/age/age${i + 3}/awning`] = { ...awning(theme), group: `awning${i + 3}` };
});
export default pictures;
