/*
 * Draws seven fighters as SVG strings and turns them into rigs while the module loads. Those on
 * foot go through human; mounted ones are built in two halves, the animal by beast or flyer and
 * the rider as a plain set of parts, which ride then joins. Drawings count y downwards, but
 * mounting points such as headAt, legsAt and flashAt count it upwards, which is why legs hang at
 * negative y. Constants are read during loading, so they must stand above the figures that use
 * them.
 */
import { circle, line, path } from '../../kit';
import { mammoth, raptor, smilodon } from '../animals';
import { club, spark, spear, staff, stoneAxe, wood } from '../arms';
import { arm, beard, hair, leg, pelt, skins, skullOf, torso } from '../people';
import { beast } from '../plans/beast';
import { flyer } from '../plans/flyer';
import { human } from '../plans/human';
import { ride } from '../plans/rider';
import type { Rig } from '../rig';
import { ball, blob, puff, put, slab } from '../shapes';

/**
 * The horns come first so that the skull hides their roots, and the row of teeth comes last so
 * that it lies over the skull's lower edge. The coordinates are those of the head, which lets the
 * piece be appended to skullOf without moving it.
 */
const dragonSkull =
  puff(path('M14 -34Q26 -44 28 -56Q34 -40 22 -28ZM2 -40Q8 -52 6 -62Q16 -52 12 -38Z', '#d9c7a0')) +
  puff(
    blob('-29 -24, -27 -33, -12 -43, 8 -45, 21 -36, 23 -18, 16 -13, 13 -22, 0 -27, -16 -25', '#fff1d2', 0.3) +
      ball(-24, -30, 1.8, '#7a5a48') +
      ball(-6, -35, 4.4, '#6b4536', 3.6),
  ) +
  path('M-27 -24.5L-24 -18L-21 -25L-17.6 -18.6L-14 -25.5L-10.5 -19.4L-7 -26L-3.4 -20L0 -26.6Z', '#ffffff');
const dragonSword =
  puff(
    path('M-4 -8Q-12 -26 -4 -48Q10 -40 9 -24Q8 -14 4 -8Z', '#fff1d2') +
      path('M-9 -20L-3 -24L-10 -29ZM-9 -34L-2 -36L-6 -43Z', '#d9c7a0'),
  ) + puff(line('M0 -4L0 8', '#7a4a2c', 5.4) + line('M-7 -7L7 -7', '#c2452d', 5));

const dragonHunter = human({
  head: skullOf(skins.tan) + beard('goatee', '#3b2430') + dragonSkull,
  face: { skin: skins.tan, brow: '#3b2430' },
  body:
    torso('#4f9a5b') +
    puff(path('M-12 -6L12 -6L13 4L-13 4Z', '#2f6d46') + line('M-12 -7L12 -7', '#f2d7a8', 2.6)),
  arm: arm(skins.tan, '#4f9a5b', 5),
  leg: leg('#7a5a48', '#5a3a2c'),
  weapon: dragonSword,
  attack: 'chop',
});

const axeman = human({
  head:
    skullOf(skins.brown) +
    beard('full', '#2c1a22') +
    hair('short', '#2c1a22') +
    puff(slab('-16 -38, -10 -45, 12 -44, 19 -35', '#9fb0bd', 5)),
  face: { skin: skins.brown, brow: '#20121a' },
  body: pelt(skins.brown, '#7fa3c7'),
  arm: arm(skins.brown, '#f2d7a8', 3),
  leg: leg(skins.brown, '#6b4536'),
  weapon: stoneAxe,
  attack: 'throw',
});

/**
 * The headband is painted over the long hair, then the tuft over the band, and finally the bone
 * over the tuft. Moving the bone forward in the sum would bury it under the hair it is meant to
 * pierce.
 */
const spearman = human({
  head:
    skullOf(skins.fair) +
    hair('long', '#f0b53a') +
    puff(line('M-20 -28Q-2 -35 20 -27', '#e0503c', 5)) +
    puff(path('M-4 -38Q-10 -58 6 -65Q28 -66 36 -42Q26 -50 17 -50Q16 -44 12 -37Z', '#f0b53a')) +
    puff(
      line('M-12 -50L18 -43', '#fff4dc', 4.4) + ball(-13, -52, 3, '#fff4dc') + ball(-14, -48, 3, '#fff4dc'),
    ),
  face: { skin: skins.fair, brow: '#b5761c' },
  body: pelt(skins.fair, '#d9683f'),
  arm: arm(skins.fair),
  leg: leg(skins.fair, '#8a5a3a', 6),
  weapon: spear('#c7d4df', 40, 20, '#e0503c'),
  attack: 'throw',
  restAngles: [20, -34, -42],
});

const ice = '#7fe0ff';
/**
 * The robe replaces torso here, so its own outline has to cover the shoulders at y -20 and reach
 * the hem at y 13 to 19. The flash must follow the staff: a staff given 44 has its flash at 51,
 * seven units further out.
 */
const icePriest = human({
  head:
    skullOf(skins.pale) +
    beard('long', '#ffffff') +
    puff(path('M-23 -22Q-26 -42 -4 -46Q22 -46 24 -20Q24 -4 18 0Q13 -8 14 -20Q2 -30 -14 -26Z', '#5a9fe8')) +
    puff(path('M-22 -23Q-4 -36 16 -21L14 -16Q-2 -29 -19 -18Z', '#ffffff')) +
    puff(path('M-8 -42L-3 -58L3 -44ZM3 -44L12 -55L13 -40Z', ice)),
  face: { skin: skins.pale, brow: '#ffffff', iris: '#2f7fd0' },
  body: puff(
    path('M-11 -20Q0 -28 11 -20Q15 -6 18 13Q0 19 -18 13Q-15 -6 -11 -20Z', '#5a9fe8') +
      path('M-18 13Q0 19 18 13L17 7Q0 13 -17 7Z', '#ffffff') +
      path('M-4 -23L4 -23L5 10L-5 10Z', '#bfe8ff'),
  ),
  arm: arm(skins.pale, '#5a9fe8', 12),
  leg: leg('#3f6fb0', '#ffffff'),
  weapon: staff(ice, '#e8f4ff', 44),
  flash: spark('#4ac4ff', 26),
  flashAt: [0, 51],
  attack: 'cast',
});

/**
 * The spread has to come first, because keys after it win; placed last, smilodon's own values
 * would overwrite any of these it also defines. Riders on a beast are given z -2 in these files,
 * those on a flyer z 1. The hit value, 0.36, comes before end, 0.74.
 */
const tigerRider = ride(
  beast({
    ...smilodon,
    height: 32,
    headAt: [-29, 9],
    legsAt: [
      [-18, -12],
      [21, -12],
    ],
    tailAt: [29, 4],
    attack: 'bite',
    hit: 0.36,
    end: 0.74,
    step: 0.62,
  }),
  {
    head: skullOf(skins.tan) + hair('wild', '#3b2430') + puff(line('M-20 -27Q-2 -33 19 -26', '#e0503c', 4.6)),
    face: { skin: skins.tan, brow: '#2c1a22' },
    body: pelt(skins.tan, '#58b3a8'),
    arm: arm(skins.tan),
    leg: leg('#8a5a3a', '#5a3a2c'),
    weapon: put(spear('#dfe6f2', 38, 22, '#e0503c'), 0, 0, 0, 1.35),
    attack: 'stab',
    restAngles: [-44, 92, -60],
  },
  { on: 'body', at: [6, 11], size: 0.62, z: -2 },
);

/**
 * Drawn in the coordinates of the mammoth's body, so it can be appended there directly. The yellow
 * border repeats the cloth's closing edge, from 30 2 to -16 3, and both must be changed together
 * or the red will show below it. The dots sit 12 apart, at x -4, 8 and 20.
 */
const rug =
  puff(
    path('M-14 -25Q6 -30 27 -23L30 2Q8 8 -16 3Z', '#e0503c') +
      path('M-15 -4Q8 1 30 -4L30 2Q8 8 -16 3Z', '#ffc43a'),
  ) +
  circle(-4, -11, 3.4, '#ffe9b8') +
  circle(8, -11, 3.4, '#ffe9b8') +
  circle(20, -11, 3.4, '#ffe9b8');
/**
 * Head and body are new strings made from the mammoth's own art plus an ear and the rug, so the
 * imported animal is left as it was. The additions follow the original art in the sum and
 * therefore lie on top of it.
 */
const mammothRider = ride(
  beast({
    ...mammoth,
    head: mammoth.head + put(mammoth.ear, 8, -10),
    body: mammoth.body + rug,
    height: 40,
    headAt: [-32, 6],
    noseAt: [-15, -8],
    legsAt: [
      [-20, -16],
      [22, -16],
    ],
    tailAt: [37, 6],
    attack: 'toss',
    hit: 0.36,
    end: 0.74,
    step: 0.9,
    shadow: 50,
    scale: 0.88,
  }),
  {
    head:
      skullOf(skins.fair) +
      beard('full', '#c2562a') +
      hair('short', '#c2562a') +
      puff(path('M-18 -32Q-32 -36 -31 -50Q-22 -42 -10 -42ZM18 -32Q32 -36 32 -50Q22 -42 10 -42Z', '#fff1d2')),
    face: { skin: skins.fair, brow: '#8a3a1c' },
    body: pelt(skins.fair, '#5a8fd0'),
    arm: arm(skins.fair),
    leg: leg('#8a5a3a', '#5a3a2c'),
    weapon: club,
    attack: 'chop',
  },
  { on: 'body', at: [8, 21], size: 0.62, z: -2 },
);

/**
 * This mount goes through flyer, so legsAt is a single point, where beast takes a list of points.
 * The staff given 26 puts the flash at 33, keeping the same distance of seven as the ice staff.
 */
const raptorHunter = ride(
  flyer({ ...raptor, height: 34, headAt: [-20, 8], wingAt: [15, 5], legsAt: [2, -8] }),
  {
    head:
      skullOf(skins.brown) +
      hair('bob', '#2f7f8f') +
      puff(path('M-20 -24Q-2 -36 19 -24L18 -31Q0 -44 -19 -31Z', '#ffc43a') + circle(-4, -33, 3.4, '#e0503c')),
    face: { skin: skins.brown, brow: '#1f5a66' },
    body: torso('#ff9a4f'),
    arm: arm(skins.brown, '#ff9a4f', 5),
    leg: leg('#8a4a9a', '#5a2a6a'),
    weapon: staff('#fff2a0', wood, 26),
    flash: spark('#ffd84a', 22),
    flashAt: [0, 33],
    attack: 'cast',
  },
  { on: 'body', at: [2, 8], size: 0.64, z: 1 },
);

/**
 * The cast widens the object to string keys, so the compiler no longer knows which names exist. A
 * key renamed here has to be renamed by hand wherever it is looked up.
 */
export default {
  julonglieren: dragonHunter,
  yuanshishifushou: axeman,
  yuanshichangmaoshou: spearman,
  bingxuejisi: icePriest,
  jianchihuqishi: tigerRider,
  mengmazhanshi: mammothRider,
  daolonglieren: raptorHunter,
} as Record<string, Rig>;
