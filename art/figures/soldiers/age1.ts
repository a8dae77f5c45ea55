import { circle, dark, line, path, radial } from '../../kit';
import { arm, beard, hair, leg, pelt, skins, skullOf } from '../people';
import { human } from '../plans/human';
import type { Rig } from '../rig';
import { ball, limb, puff } from '../shapes';

const wood = '#a4673a';

/** A knotty club, thick at the top. */
export const club =
  puff(
    path('M-3 6Q-4 -6 -7 -22Q-11 -36 -5 -42Q1 -46 7 -41Q12 -35 7 -21Q3 -6 3 6Q0 9 -3 6Z', wood) +
      circle(-2, -33, 2.2, dark(wood, 0.35)) +
      circle(3.4, -26, 1.8, dark(wood, 0.35)) +
      circle(2.6, -37.5, 1.6, dark(wood, 0.35)),
  ) + line('M-3.4 -2L3.2 -4M-3.2 2L3.2 0', '#f2d7a8', 2);

const bone = puff(
  line('M-8 -44L9 -41', '#fff4dc', 5) +
    ball(-9, -46.6, 3.6, '#fff4dc') +
    ball(-9, -41.6, 3.6, '#fff4dc') +
    ball(10, -43.6, 3.6, '#fff4dc') +
    ball(9.6, -38.6, 3.6, '#fff4dc'),
);

const barbarian: Rig = human({
  head: skullOf(skins.tan) + beard('full', '#7a3b22') + hair('wild', '#8a4526') + bone,
  face: { skin: skins.tan, brow: '#5c2a18' },
  body: pelt(skins.tan, '#f2a73b'),
  arm: arm(skins.tan),
  leg: leg(skins.tan, '#8a5a3a'),
  weapon: club,
  blow: 'chop',
});

export default { yuanshirenzhanshi: barbarian } as Record<string, Rig>;
export { limb, radial };
