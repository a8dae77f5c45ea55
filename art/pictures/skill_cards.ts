/**
 * The faces of the skill cards, by card number: images/big_icon/skill_icon/skill<1 to 30>, and small ones in
 * images/big_icon/skill_icon_sm/. Totems carry on their stone the sign of what they give.
 */
import { at, emoji, type Picture, type Pictures, radial, rect, shadow, svg } from '../kit';
import icons from './icons';

const token = (number: number): Picture => icons[`images/main/skill_icon/skill${number}`]!;
const glow = rect(0, 0, 240, 240, 0, radial(['#fff6cccc', [0.6, '#fff6cc44'], '#fff6cc00']));

const thing = (name: string): string =>
  glow + at(shadow(emoji(name, { size: 200 }), { y: 8, blur: 6 }), 120, 120);
const skill = (number: number): string => glow + at(token(number), 120, 120, { width: 214 });
const totem = (sign: string): string =>
  glow +
  at(shadow(emoji('moai', { size: 200 }), { y: 8, blur: 6 }), 112, 112) +
  at(shadow(emoji(sign, { size: 112 }), { y: 5, blur: 4 }), 174, 172);

const faces: string[] = [
  skill(5),
  totem('gem-stone'),
  totem('rainbow'),
  skill(1),
  thing('mammoth'),
  totem('money-bag'),
  totem('hammer-and-pick'),
  thing('lion'),
  skill(2),
  totem('sheaf-of-rice'),
  totem('hourglass-done'),
  totem('red-heart'),
  skill(8),
  totem('collision'),
  totem('rock'),
  skill(3),
  thing('eagle'),
  totem('light-bulb'),
  totem('wind-face'),
  thing('mechanical-arm'),
  skill(4),
  totem('gear'),
  skill(11),
  totem('firecracker'),
  totem('dashing-away'),
  thing('helicopter'),
  totem('high-voltage'),
  totem('crossed-swords'),
  thing('robot'),
  totem('glowing-star'),
];

const pictures: Pictures = {};
faces.forEach((face, i) => {
  const big = svg(240, 240, face, { group: 'skill_cards', scale: 1.5 });
  pictures[`images/big_icon/skill_icon/skill${i + 1}`] = big;
  pictures[`images/big_icon/skill_icon_sm/skill${i + 1}`] = svg(120, 120, at(big, 60, 60, { width: 120 }), {
    group: 'skill_cards_sm',
  });
});
export default pictures;
