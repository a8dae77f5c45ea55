/*
 * Combines gunpowder soldiers, a wizard and two flying machines into one set of rigs. Walking
 * figures hand head, body, limbs and weapon to human, while the aircraft give machine a hull plus
 * separate rotor and gun drawings with the points where they are mounted. The wizard's hat, robe
 * and star come from age4, which therefore has to finish loading first. A change to those shapes
 * there shows up here too.
 */
import { circle, dark, ellipse, line, path, radial } from '../../kit';
import { gold, muzzle, shaft, spark, steel } from '../arms';
import { arm, beard, hair, leg, skins, skullOf, torso } from '../people';
import { human } from '../plans/human';
import { machine } from '../plans/machine';
import type { Rig } from '../rig';
import { ball, blob, limb, puff, put, slab } from '../shapes';
import { robe, star, wizardHat } from './age4';

/**
 * Local to this module; age3 has a constant of the same name with a different shade, so copying a
 * drawing between the two changes its metal colour.
 */
const brass = '#e0a53a';

/**
 * The barrel ends at y -44, and the musketeer's flash is placed at 46, two units in front of it.
 * The hand holds the origin, so the stock extends below it to y 17.
 */
const musket =
  puff(limb(0, -4, 0, -44, 4.4, 4.4, '#5a6480') + path('M-3 -20L3 -20L4 -2L7 16L-3 17L-4 0Z', '#8a4f2c')) +
  line('M-3 -30L3 -30M-3 -38L3 -38', brass, 2.4);
/**
 * The trim traces the front edge of the brim in the same puff as the felt. It has to come second,
 * since the felt would otherwise cover half of its stroke.
 */
const tricorne = (color: string, trim: string) =>
  puff(
    path('M-30 -28Q-26 -44 -8 -42Q0 -56 14 -46Q30 -46 30 -24Q18 -34 2 -33Q-16 -34 -30 -28Z', color) +
      line('M-29 -29Q-14 -36 2 -34Q18 -35 29 -26', trim, 3),
  );
/**
 * Hair and moustache precede the hat, so the brim cuts them off cleanly, and the feather follows
 * it to stand in front of the felt. The white arms end in skin-coloured hands through the fourth
 * argument of arm.
 */
const musketeer = human({
  head:
    skullOf(skins.fair) +
    hair('bob', '#8a5a34') +
    beard('moustache', '#8a5a34') +
    tricorne('#3a3a5c', gold) +
    puff(path('M10 -42Q20 -64 38 -56Q30 -50 33 -42Q22 -46 16 -38Z', '#ff6a5a')),
  face: { skin: skins.fair, brow: '#5c3a1c' },
  body: torso(
    '#3f63c0',
    path('M-4 -25L4 -25L5 6L-5 6Z', '#ffffff') +
      line('M-11 -21L11 -2', '#ffe9b8', 4) +
      line('M-13 -4L13 -4', '#7a4a2c', 3.6),
  ),
  arm: arm('#ffffff', '#3f63c0', 10, skins.fair),
  leg: leg('#f2ead8', '#3a2430', 8),
  weapon: musket,
  flash: muzzle(),
  flashAt: [0, 46],
  attack: 'shoot',
});

const halberd =
  shaft(46, 26, '#7a4a2c') +
  puff(
    path('M2 -48Q-8 -48 -17 -54Q-21 -42 -16 -32Q-8 -38 2 -36ZM2 -46L12 -50L10 -42L14 -36L2 -38Z', steel) +
      path('M0 -68L4 -50L-4 -50Z', steel),
  ) +
  puff(path('M-3 -34L3 -34L5 -24L0 -28L-5 -24Z', '#ffc43a'));
/**
 * The striped doublet is drawn here instead of using torso. Its four gold lines spread from x 3
 * and 9 at the top to 4 and 11 at the bottom, on both sides, to follow the widening cloth. The
 * white ruff is a later piece so that it hides the collar edge.
 */
const guard = human({
  head:
    skullOf(skins.fair) +
    beard('goatee', '#7a3b22') +
    puff(
      path('M-32 -24Q-14 -32 -8 -40Q0 -50 10 -40Q20 -30 34 -22Q18 -24 2 -26Q-16 -28 -32 -24Z', steel) +
        path('M-10 -38Q0 -54 14 -38Q2 -44 -10 -38Z', gold),
    ) +
    puff(path('M4 -46Q10 -66 30 -60Q24 -54 28 -46Q16 -50 10 -42Z', '#8a4ac8')),
  face: { skin: skins.fair, brow: '#5c2a18' },
  body:
    puff(
      blob('-14 3, -16 -8, -12 -20, -5 -25, 5 -25, 12 -20, 16 -8, 14 3, 0 7', '#8a4ac8', 0.3) +
        line('M-9 -22L-11 4M-3 -24L-4 6M3 -24L4 6M9 -22L11 4', gold, 3.2),
    ) + puff(ellipse(0, -23, 14, 4.6, '#ffffff')),
  arm: arm(skins.fair, '#8a4ac8', 7),
  leg: leg('#ffc43a', '#5a2a7a'),
  weapon: halberd,
  attack: 'stab',
  restAngles: [-34, 104, -50],
});

/**
 * The glow round the fuse is a radial gradient: pale yellow turns orange at 0.35 of the radius of
 * 8, so 2.8 units out, and then fades to the same orange with zero alpha. Fading to another
 * transparent colour would tint the edge. The grip, at the origin, falls inside the ball, which
 * spans y -19 to 3.
 */
const bomb =
  puff(ball(0, -8, 11, '#3a3a50') + slab('-4 -19, 4 -19, 4 -16, -4 -16', '#5a6480', 2)) +
  line('M0 -20Q3 -27 8 -26', '#e8c48a', 2.6) +
  circle(9, -27, 8, radial(['#fff3a0', [0.35, '#ff9a2e'], '#ff9a2e00'])) +
  circle(-4, -12, 2.6, '#8f97b8');
/**
 * The goggle lenses are smaller ellipses painted after their brass rims, at the same centres. The
 * parachute lines all start at 2 -4 and fan out to the canopy. The canopy is three nested shapes,
 * red, cream and red again, and the order makes the stripes: the widest must come first.
 */
const bomber = human({
  head:
    skullOf(skins.tan) +
    beard('moustache', '#5c2a18') +
    puff(path('M-22 -20Q-22 -42 0 -43Q22 -41 22 -18Q23 -2 16 -1L13 -8L14 -22Q0 -32 -22 -20Z', '#a8663a')) +
    puff(
      ellipse(-11, -32, 7.4, 6, brass) +
        ellipse(5, -33, 8, 6.4, brass) +
        line('M12 -32L21 -28', '#5a3420', 4),
    ) +
    ellipse(-11, -32, 4.8, 3.8, '#8fe0ff') +
    ellipse(5, -33, 5.2, 4, '#8fe0ff'),
  face: { skin: skins.tan, brow: '#3b1c12' },
  body: torso(
    '#c9803f',
    path('M-12 -20L-4 -24L-2 -8L-9 -6ZM12 -20L4 -24L2 -8L9 -6Z', '#fff1d2') +
      line('M-13 -3L13 -3', '#5a3420', 4.4),
  ),
  arm: arm(skins.tan, '#c9803f', 10, '#5a3420'),
  leg: leg('#8a9a5a', '#5a3420', 6),
  // A parachute.
  back:
    line('M2 -4L-8 -52M2 -4L14 -56M2 -4L34 -50', '#fff1d2', 1.4) +
    puff(
      path(
        'M-16 -48Q-10 -78 16 -80Q42 -76 44 -46Q38 -54 30 -48Q22 -56 12 -50Q2 -56 -4 -48Q-10 -54 -16 -48Z',
        '#ff6a4a',
      ) +
        path('M-4 -48Q0 -74 16 -80Q30 -74 30 -48Q22 -56 12 -50Q2 -56 -4 -48Z', '#fff1d2') +
        path('M7 -51.5Q6 -70 16 -80Q22 -70 20 -52Q16 -53 12 -50Z', '#ff6a4a'),
    ),
  weapon: bomb,
  attack: 'throw',
  restAngles: [24, -40, -42],
  scale: 0.92,
});

/**
 * The pilot is drawn around the origin, then shrunk to 0.9 and moved in front of the window; the
 * white glint follows him so that the glass still seems to be before him. The mast ends at y -32
 * and the rotor is mounted at 33, counted upwards. The flash is given in the gun's own
 * coordinates: the barrel ends at x -18, the flash is at -20.
 */
const copter = machine({
  flies: true,
  body:
    puff(limb(16, -2, 50, -8, 11, 5, brass) + path('M44 -12L54 -24L57 -8L50 -2Z', '#d8402f')) +
    puff(
      blob('-26 4, -22 -14, -4 -22, 16 -17, 25 0, 18 15, -6 18, -20 15', '#d8402f', 0.3) +
        line('M-24 9Q0 16 22 7', brass, 4),
    ) +
    puff(blob('-22 0, -18 -13, -4 -18, 9 -14, 10 -2, -4 3', '#8fdcff', 0.3)) +
    // The pilot, a dwarf.
    put(
      ball(0, 0, 10, skins.fair) +
        path('M-10 -1Q-10 15 0 15Q10 15 9 -1Q0 6 -10 -1Z', '#ff8a2e') +
        path('M-11 -4Q-9 -13 0 -13Q10 -13 11 -4Q0 -9 -11 -4Z', '#7a4a2c') +
        circle(-5, -2.4, 1.9, '#2a1440') +
        circle(2, -2.4, 1.9, '#2a1440') +
        ellipse(-3, 2, 3, 2.2, '#f09a78'),
      -7,
      -5,
      0,
      0.9,
    ) +
    puff(line('M0 -21L0 -32', '#7a6a5a', 4.6)) +
    puff(line('M-18 24L20 24M-10 16L-12 24M12 15L14 24', '#7a4a2c', 3.6)) +
    path('M-16 -10Q-10 -16 -4 -16', 'none', 'stroke="#ffffff" stroke-width="2.4" stroke-linecap="round"'),
  height: 46,
  rotor:
    puff(path('M-44 -1Q-20 -5 0 -3Q20 -5 44 -1Q20 4 0 2Q-20 4 -44 -1Z', '#fff1d2')) +
    puff(ball(0, 0, 4.6, brass)),
  rotorsAt: [[0, 33]],
  gun: puff(limb(6, 0, -14, 0, 8, 6, '#7a6a5a') + limb(-14, 0, -18, 0, 9, 9, brass)),
  gunAt: [-18, -13],
  flash: muzzle(),
  flashAt: [-20, 0],
  attack: 'shoot',
  scale: 0.95,
});

/**
 * The lantern hangs from the crook of the staff, to the left of the grip, so the flash needs an x
 * as well: its light is drawn at -9 -31.6 and flashAt is -9, 32. The sign of y flips, that of x
 * does not. The patch on the hat goes in as its sign.
 */
const drifter = human({
  head:
    skullOf(skins.tan) +
    beard('goatee', '#6a6a80') +
    hair('bob', '#6a6a80') +
    wizardHat('#7a4a9a', '#ff9a3c', slab('2 -56, 10 -58, 12 -50, 4 -48', '#c98ad8', 1)),
  face: { skin: skins.tan, brow: '#4a4a60', iris: '#c2452d' },
  body: robe(
    '#7a4a9a',
    '#5a2a7a',
    path('M-8 2L0 0L2 9L-7 10Z', '#c98ad8') +
      line('M-13 -6Q0 -2 14 -7', '#e8c48a', 3.6) +
      star(5, -14, 3.6, '#ff9a3c'),
  ),
  arm: arm(skins.tan, '#7a4a9a', 11),
  leg: leg('#5a3420', '#5a3420'),
  weapon:
    puff(line('M0 20Q4 0 0 -34Q0 -46 -8 -46', '#8a5a34', 5)) +
    line('M-9 -44L-9 -38', '#5a3420', 1.6) +
    puff(slab('-14 -38, -4 -38, -3 -26, -15 -26', brass, 3)) +
    circle(-9, -31.6, 4.4, '#ffb02e') +
    circle(-9, -31, 2.2, '#fff6c0'),
  flash: spark('#ff8a2e', 27),
  flashAt: [-9, 32],
  attack: 'cast',
});

/**
 * The ropes end at y 12, two units below the gondola's upper edge, and the gondola is painted
 * after them to hide the ends. The propeller is mounted at 28, -18, behind the gondola and level
 * with its portholes, which are drawn at y 18. The flag stands at 40, close to the top of the
 * balloon at y -42.
 */
const airship = machine({
  flies: true,
  body:
    puff(path('M30 -30L52 -44L50 -20L34 -18ZM30 -10L50 4L50 -14L34 -14Z', '#3f8f9a')) +
    puff(
      blob('-46 -17, -34 -34, -4 -42, 26 -36, 44 -19, 28 -4, 0 1, -32 -3', '#f2d7a0', 0.25) +
        path(
          'M-16 -40Q-24 -18 -16 0L-6 0.5Q-14 -20 -6 -42ZM12 -40Q22 -18 12 0L21 -2Q31 -20 21 -37Z',
          '#e0604a',
        ),
    ) +
    line('M-16 -2L-12 12M16 -1L12 12', '#7a4a2c', 2.4) +
    puff(
      path('M-22 10L22 10Q20 26 10 27L-12 27Q-22 24 -22 10Z', '#a8663a') + line('M-22 11L22 11', brass, 4),
    ) +
    circle(-10, 18, 3.4, '#8fe0ff') +
    circle(1, 18, 3.4, '#8fe0ff') +
    circle(12, 18, 3.4, '#8fe0ff'),
  height: 48,
  rotor: puff(
    ellipse(0, -10, 3.2, 11, '#fff1d2') + ellipse(0, 10, 3.2, 11, '#fff1d2') + ball(0, 0, 4, brass),
  ),
  rotorsAt: [[28, -18]],
  gun: puff(limb(4, 0, -12, 0, 8, 7, '#5a6480') + line('M-12 -4L-12 4', brass, 3)),
  gunAt: [-20, -18],
  flash: muzzle(),
  flashAt: [-15, 0],
  top: puff(line('M0 0L0 -14', '#7a4a2c', 2.6) + path('M1 -14L16 -10L1 -5Z', '#e0604a')),
  topAt: [0, 40],
  attack: 'shoot',
  scale: 0.95,
});

/**
 * Walking figures and machines end up in the same map: human and machine both yield what the cast
 * calls a Rig, so whoever reads an entry need not know which plan made it.
 */
export default {
  tuhuoqiangshou: musketeer,
  gongjueshiwei: guard,
  kongtouzhadanren: bomber,
  airenzhishengji: copter,
  liulangfashi: drifter,
  minifeiting: airship,
} as Record<string, Rig>;
export { dark };
