/** The barbarian and his six other outfits. */
import { circle, dark, line, path } from '../../kit';
import { club, gold, shaft, spear, steel, stoneAxe } from '../arms';
import { arm, beard, hair, leg, pelt, skins, skullOf } from '../people';
import { human } from '../plans/human';
import type { Rig } from '../rig';
import { ball, blob, puff, slab } from '../shapes';

/**
 * Each end of the shaft gets two knobs about 2.5 above and below it, which gives the bone its
 * forked ends.
 */
const bone = puff(
  line('M-8 -44L9 -41', '#fff4dc', 5) +
    ball(-9, -46.6, 3.6, '#fff4dc') +
    ball(-9, -41.6, 3.6, '#fff4dc') +
    ball(10, -43.6, 3.6, '#fff4dc') +
    ball(9.6, -38.6, 3.6, '#fff4dc'),
);

/**
 * hat and weapon hold finished SVG markup, while the other fields hold colours. All of them are
 * strings, so the compiler can't notice if the two kinds are swapped.
 */
interface Outfit {
  hat: string;
  fur: string;
  weapon: string;
  boots?: string;
  /** Colour of the rings on the upper arms. Default: no rings. */
  rings?: string;
  /**
   * Colour of the hair. The beard takes a slightly darker shade of it.
   */
  mane?: string;
}

/**
 * Everyone shares the same skin, face, pelt cut and attack, and an outfit changes only what it
 * names. The hat is added last so that it lies over the hair. A colour in rings also reaches the
 * legs: their third argument becomes 5 instead of 0.
 */
const fighter = ({ hat, fur, weapon, boots = '#8a5a3a', rings = '', mane = '#8a4526' }: Outfit): Rig =>
  human({
    head: skullOf(skins.tan) + beard('full', dark(mane, 0.1)) + hair('wild', mane) + hat,
    face: { skin: skins.tan, brow: '#5c2a18' },
    body: pelt(skins.tan, fur),
    arm: arm(skins.tan, rings, 3),
    leg: leg(skins.tan, boots, rings ? 5 : 0),
    weapon,
    attack: 'chop',
  });

/** An animal's head, worn as a hood. */
const hood = (fur: string, ears: string, snout: string) =>
  puff(path(ears, fur)) +
  puff(blob('-24 -24, -20 -38, 0 -46, 20 -40, 25 -20, 22 0, 14 2, 14 -18, 0 -28, -14 -26', fur, 0.35)) +
  puff(blob('-27 -27, -22 -36, -8 -38, 0 -32, -8 -25, -20 -23', snout, 0.3)) +
  ball(-26, -31, 3, '#2a1a24') +
  circle(2, -38, 2.6, '#ffe27a') +
  circle(1.4, -38, 1.3, '#2a1440') +
  path('M-20 -24L-18 -19L-15 -24.6ZM-12 -25L-10 -20L-7 -26Z', '#ffffff');

const stripes = line('M-8 -45L-5 -36M4 -46L5 -36M15 -41L12 -32M22 -28L14 -25M21 -14L15 -15', '#4a2a24', 3.6);
/**
 * The second blade is the first with its x values negated, so edit both together. The ball at y
 * -34 lies midway along their inner edges and covers the joint.
 */
const greatAxe =
  shaft(42, 10) +
  puff(
    path(
      'M-3 -42Q-14 -52 -24 -48Q-30 -34 -24 -20Q-14 -16 -3 -26ZM3 -42Q14 -52 24 -48Q30 -34 24 -20Q14 -16 3 -26Z',
      steel,
    ) + ball(0, -34, 5, gold),
  );
/**
 * Path data, not markup: it is passed to hood in place of ears and filled there with the fur
 * colour.
 */
const ridge = 'M-14 -37Q-6 -51 8 -43Z';
/** Spikes on a dragon's neck. */
const crest = (color: string) =>
  puff(path('M-12 -40L-8 -57L3 -45L12 -60L15 -42L30 -48L22 -30L33 -26L22 -14Z', color));
const dragonHorns = puff(
  path('M-2 -42Q-4 -58 -18 -62Q-10 -54 -12 -42ZM10 -43Q14 -60 32 -62Q22 -54 21 -38Z', '#fff1d2'),
);
/**
 * Each spike is turned around the origin first and then moved to y -38. With the two transforms
 * swapped, the spikes would circle the grip instead of the head. Spikes start at 8 and end at 19,
 * and the ball of radius 11 painted over them leaves 8 showing.
 */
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

/**
 * The cap follows the horns in order to cover their roots.
 */
const horns =
  puff(path('M-16 -33Q-36 -32 -36 -52Q-26 -44 -10 -42ZM16 -33Q36 -32 37 -52Q26 -44 10 -42Z', '#fff1d2')) +
  puff(
    path('M-21 -26Q-19 -43 0 -44Q20 -43 21 -25Q0 -33 -21 -26Z', '#7a4a34') +
      line('M-20 -27Q0 -34 20 -26', '#c9d3e6', 3.4),
  );
export const barbarian = fighter({ hat: bone, fur: '#f2a73b', weapon: club });
/**
 * Hats are stacked from back to front: crest, then horns, then hood, with stripes on top. The ear
 * arcs span more than twice their stated radius, so SVG enlarges them to half circles. In the
 * first outfit the left ear is about 13.9 wide although the radius is 6.
 */
export const outfits: Record<string, Rig> = {
  yuanshirenzhanshi_pifu1: fighter({
    hat: hood('#ff9f2e', 'M-14 -38A6 6 0 1 1 -2 -45ZM7 -45A6 6 0 1 1 20 -38Z', '#ffe9c8') + stripes,
    fur: '#ff9f2e',
    weapon: stoneAxe,
  }),
  yuanshirenzhanshi_pifu2: fighter({
    hat: hood('#7a4a34', 'M-14 -38A7 7 0 1 1 0 -45ZM6 -45A7 7 0 1 1 20 -38Z', '#c98a5a'),
    fur: '#7a4a34',
    weapon: spear(steel, 46, 22, '#e8503f'),
    rings: '#fff1d2',
  }),
  yuanshirenzhanshi_pifu3: fighter({
    hat: horns,
    fur: '#4a9ad0',
    weapon: greatAxe,
    boots: '#5a4a58',
    rings: steel,
  }),
  yuanshirenzhanshi_pifu4: fighter({
    hat: crest('#ffb02e') + hood('#4fc05a', ridge, '#b8f08a'),
    fur: '#3fa85a',
    weapon: torch,
    boots: '#2a5a3c',
    rings: '#ffb02e',
    mane: '#3a2430',
  }),
  yuanshirenzhanshi_pifu5: fighter({
    hat: crest('#5a2a8a') + hood('#e8503f', ridge, '#ffc29a'),
    fur: '#c93a3a',
    weapon: mace,
    boots: '#5a2430',
    rings: steel,
    mane: '#3a2430',
  }),
  yuanshirenzhanshi_pifu6: fighter({
    hat: crest('#e8503f') + dragonHorns + hood(gold, ridge, '#fff0b0'),
    fur: '#7a4bd8',
    weapon: sceptre,
    boots: gold,
    rings: gold,
    mane: '#dfe8ff',
  }),
};
