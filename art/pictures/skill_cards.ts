/**
 * The pictures on skill cards, by card number: images/big_icon/skill_icon/skill<1 to 30>, and small ones in
 * images/big_icon/skill_icon_sm/.
 */
import {
  at,
  emoji,
  line,
  linear,
  type Picture,
  type Pictures,
  path,
  radial,
  rect,
  shadow,
  svg,
} from '../kit';
import { crystal } from '../scenery/arenas';
import { totem } from '../totems';
import icons from './icons';

/**
 * The `!` only quiets the compiler: a number that the icons don't have gives undefined, which goes
 * on to `at` in `skill`.
 */
const token = (number: number): Picture => icons[`images/main/skill_icon/skill${number}`]!;
/**
 * Fades from cc in the centre to 44 at 60 % and to full transparency at the rim. The faces put it
 * first in their string, so it lies behind the motif.
 */
const glow = rect(0, 0, 240, 240, 0, radial(['#fff6cccc', [0.6, '#fff6cc44'], '#fff6cc00']));

const thing = (name: string): string =>
  glow + at(shadow(emoji(name, { size: 200 }), { y: 8, blur: 6 }), 120, 120);
const skill = (number: number): string => glow + at(token(number), 120, 120, { width: 214 });
const totems = (head: string, color: string, pole: string, painted = false): string =>
  glow + totem({ head, colors: [color, pole], painted });

/**
 * Each ray is a band whose lower edge is the upper edge of the next: 6 units apart at x = 134, 19
 * apart at x = 240. Ray 0 widens from 100–106 to 92–111, ray 5 from 130–136 to 187–206. The white
 * beam and the rays begin or end inside the triangle, so the glass must come after them to cover
 * those ends.
 */
const prism =
  line('M4 132L92 118', '#ffffff', 11) +
  ['#ff4a4a', '#ff9a2e', '#ffe03a', '#4fd05a', '#3a9bff', '#9a5af0']
    .map((color, i) =>
      path(`M134 ${100 + i * 6}L240 ${92 + i * 19}V${111 + i * 19}L134 ${106 + i * 6}Z`, color),
    )
    .join('') +
  path(
    'M120 30L206 190H34Z',
    linear(['#f4fbff', '#a8dcff', '#7fa8f0'], 20),
    'stroke="#3a4a90" stroke-width="9" stroke-linejoin="round" fill-opacity=".86"',
  ) +
  path('M120 34L150 188H38Z', '#ffffff', 'opacity=".4"') +
  line('M112 66L66 152', '#ffffff', 8, 'opacity=".9"');

/** Not violet, so that players don't take them for the crystals that are a currency. */
const crystals =
  crystal(66, 196, 96, '#4fd0b0', -18) +
  crystal(176, 196, 84, '#4fd0b0', 18) +
  crystal(120, 206, 150, '#35c8e0', 0);

/**
 * The position is the card number, the first entry being skill1, so an insertion in the middle
 * renumbers each card after it. The argument of `skill` is a different number, that of the small
 * icon: card 1 shows icon 5.
 */
const faces: string[] = [
  skill(5),
  glow + crystals,
  `${glow}<g transform="translate(24 16) scale(.8)">${prism}</g>`,
  skill(1),
  thing('mammoth'),
  totems('cat-face', '#ffc22e', '#e0452e', true),
  totems('ox', '#e0762e', '#8a5a34'),
  thing('lion'),
  skill(2),
  totems('sheaf-of-rice', '#e8b82e', '#5fae3c', true),
  totems('hourglass-done', '#a05af0', '#6a4ac0', true),
  totems('red-heart', '#ff4a5e', '#f08aa0', true),
  skill(8),
  totems('rock', '#e0935a', '#8f6a56'),
  totems('gorilla', '#7f93b8', '#56688c'),
  skill(3),
  thing('eagle'),
  totems('owl', '#4f7df0', '#3a4fa8'),
  totems('rabbit-face', '#5fe0e8', '#3aa0b8'),
  thing('mechanical-arm'),
  skill(4),
  totems('gear', '#e0a03a', '#3f8f88'),
  skill(11),
  totems('dragon-face', '#f0452f', '#3a3448'),
  totems('ram', '#d8ecff', '#6fa8e0'),
  thing('helicopter'),
  totems('high-voltage', '#ffd82e', '#4a3a70', true),
  totems('ogre', '#e8352f', '#7a2430', true),
  thing('robot'),
  totems('star', '#ffd23a', '#33388c', true),
];

const pictures: Pictures = {};
faces.forEach((face, i) => {
  // Four neighbouring cards share an atlas: cards 1 to 4 get skill_cards1, and cards 29 and 30 are
  // alone in skill_cards8.
  const big = svg(240, 240, face, { group: `skill_cards${Math.ceil((i + 1) / 4)}`, scale: 1.5 });
  pictures[`images/big_icon/skill_icon/skill${i + 1}`] = big;
  // Built from the finished big picture, so both sizes stay alike. It gets its own group and
  // doesn't take over the group or the scale of the big one.
  pictures[`images/big_icon/skill_icon_sm/skill${i + 1}`] = svg(120, 120, at(big, 60, 60, { width: 120 }), {
    group: 'skill_cards_sm',
  });
});
export default pictures;
