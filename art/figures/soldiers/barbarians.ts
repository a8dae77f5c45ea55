/** The barbarian fighter and his six other outfits. */
import { circle, dark, line, path } from '../../kit';
import { club, gold, shaft, steel, stoneAxe } from '../arms';
import { arm, beard, hair, leg, pelt, skins, skullOf } from '../people';
import { human } from '../plans/human';
import type { Rig } from '../rig';
import { ball, blob, puff, slab } from '../shapes';

const bone = puff(
  line('M-8 -44L9 -41', '#fff4dc', 5) +
    ball(-9, -46.6, 3.6, '#fff4dc') +
    ball(-9, -41.6, 3.6, '#fff4dc') +
    ball(10, -43.6, 3.6, '#fff4dc') +
    ball(9.6, -38.6, 3.6, '#fff4dc'),
);

interface Outfit {
  hat: string;
  fur: string;
  weapon: string;
  boots?: string;
  /** Rings on the upper arms. */
  rings?: string;
  mane?: string;
}

const fighter = ({ hat, fur, weapon, boots = '#8a5a3a', rings = '', mane = '#8a4526' }: Outfit): Rig =>
  human({
    head: skullOf(skins.tan) + beard('full', dark(mane, 0.1)) + hair('wild', mane) + hat,
    face: { skin: skins.tan, brow: '#5c2a18' },
    body: pelt(skins.tan, fur),
    arm: arm(skins.tan, rings, 3),
    leg: leg(skins.tan, boots, rings ? 5 : 0),
    weapon,
    blow: 'chop',
  });

/** The head of an animal, worn as a hood. */
const hood = (fur: string, ears: string, snout: string) =>
  puff(path(ears, fur)) +
  puff(blob('-24 -24, -20 -38, 0 -46, 20 -40, 25 -20, 22 0, 14 2, 14 -18, 0 -28, -14 -26', fur, 0.35)) +
  puff(blob('-27 -27, -22 -36, -8 -38, 0 -32, -8 -25, -20 -23', snout, 0.3)) +
  ball(-26, -31, 3, '#2a1a24') +
  circle(2, -38, 2.6, '#ffe27a') +
  circle(1.4, -38, 1.3, '#2a1440') +
  path('M-20 -24L-18 -19L-15 -24.6ZM-12 -25L-10 -20L-7 -26Z', '#ffffff');

const hammer =
  shaft(36, 8) +
  puff(
    slab('-15 -46, 15 -46, 16 -28, -16 -28', '#8f9cab', 5) + line('M-6 -47L-6 -27M6 -47L6 -27', '#f2d7a8', 3),
  );
const mace =
  shaft(32, 8, '#5a4a58') +
  puff(
    [0, 45, 90, 135, 180, 225, 270, 315]
      .map((t) => `<g transform="translate(0 -38) rotate(${t})">${path('M-4 -8L0 -19L4 -8Z', '#e4ebf7')}</g>`)
      .join('') + ball(0, -38, 11, steel),
  );
const torch =
  shaft(28, 8) +
  puff(path('M-8 -24L8 -24L6 -34L-6 -34Z', '#5a3a2c')) +
  path(
    'M-11 -32Q-16 -46 -6 -54Q-6 -48 -2 -48Q-2 -60 6 -66Q5 -56 11 -52Q17 -42 11 -32Q0 -26 -11 -32Z',
    '#ff7a1f',
  ) +
  path('M-6 -32Q-8 -42 0 -50Q0 -44 5 -42Q9 -36 5 -31Q0 -28 -6 -32Z', '#ffe03a');
const sceptre =
  puff(
    path('M-3 6Q-4 -6 -7 -22Q-11 -38 -5 -44Q1 -48 7 -43Q12 -36 7 -21Q3 -6 3 6Q0 9 -3 6Z', gold) +
      line('M-6 -22L7 -22M-4 -8L4 -8', '#d8402f', 3.4),
  ) + puff(slab('-3 -37, 1 -42, 5 -37, 1 -31', '#4ad0ff', 1));

const horns =
  puff(path('M-16 -33Q-36 -32 -36 -52Q-26 -44 -10 -42ZM16 -33Q36 -32 37 -52Q26 -44 10 -42Z', '#fff1d2')) +
  puff(
    path('M-21 -26Q-19 -43 0 -44Q20 -43 21 -25Q0 -33 -21 -26Z', '#7a4a34') +
      line('M-20 -27Q0 -34 20 -26', '#c9d3e6', 3.4),
  );
const crown =
  puff(path('M-20 -28L-24 -48L-12 -39L-3 -54L6 -40L19 -50L19 -28Q0 -36 -20 -28Z', gold)) +
  puff(ball(-2, -37, 3.6, '#d8402f') + ball(-13, -35, 2.6, '#4ad0ff') + ball(10, -35, 2.6, '#4ad0ff'));
const spikes = puff(
  path('M-20 -26L-30 -40L-14 -36L-14 -54L-2 -40L6 -58L12 -40L26 -50L21 -26Q0 -34 -20 -26Z', '#ff6a3a') +
    path('M-20 -26Q0 -34 21 -26L19 -32Q0 -40 -19 -32Z', '#fff1d2'),
);

export const barbarian = fighter({ hat: bone, fur: '#f2a73b', weapon: club });
export const outfits: Record<string, Rig> = {
  yuanshirenzhanshi_pifu1: fighter({
    hat: hood('#8f9ab0', 'M-10 -40L-14 -56L0 -46ZM8 -44L16 -58L20 -40Z', '#c9d3e0'),
    fur: '#8f9ab0',
    weapon: stoneAxe,
  }),
  yuanshirenzhanshi_pifu2: fighter({
    hat: hood('#7a4a34', 'M-14 -38A7 7 0 1 1 0 -45ZM6 -45A7 7 0 1 1 20 -38Z', '#c98a5a'),
    fur: '#7a4a34',
    weapon: hammer,
    rings: '#fff1d2',
  }),
  yuanshirenzhanshi_pifu3: fighter({
    hat: horns,
    fur: '#4a9ad0',
    weapon: mace,
    boots: '#5a4a58',
    rings: steel,
  }),
  yuanshirenzhanshi_pifu4: fighter({
    hat: spikes,
    fur: '#e0503c',
    weapon: torch,
    boots: '#5a2a24',
    rings: '#ff9a3c',
    mane: '#3a2430',
  }),
  yuanshirenzhanshi_pifu5: fighter({
    hat: hood('#f4f8ff', 'M-12 -40L-16 -54L-2 -46ZM8 -45L15 -56L19 -41Z', '#ffffff'),
    fur: '#a98af0',
    weapon: mace,
    boots: '#6a4ab0',
    rings: '#7fe0ff',
    mane: '#dfe8ff',
  }),
  yuanshirenzhanshi_pifu6: fighter({ hat: crown, fur: '#d8402f', weapon: sceptre, boots: gold, rings: gold }),
};
