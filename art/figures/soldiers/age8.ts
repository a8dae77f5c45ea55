/*
 * Draws six creatures and hands their parts to three plans: human for those on two legs, flyer for
 * the two with wings, and beast for the horse. Each part is a string of SVG drawn around its own
 * origin, and the At fields tell the plan where that origin goes. Near and far limbs or wings are
 * given separately, the far ones in darker colours to suggest depth. Constants are evaluated from
 * top to bottom, so a shared colour or part must stand above the figure that uses it.
 */
import { circle, dark, ellipse, light, line, path } from '../../kit';
import { eye, horse, pawLeg, skinWing, tail } from '../animals';
import { spark } from '../arms';
import { arm, leg, torso } from '../people';
import { beast } from '../plans/beast';
import { flyer } from '../plans/flyer';
import { human } from '../plans/human';
import type { Rig } from '../rig';
import { ball, blob, limb, puff, put, slab } from '../shapes';
import { star } from './age4';

const frog = '#3fd08a';
/**
 * The eye bulges are painted before the face, which covers their lower halves. The irises are
 * added afterwards from triples of x, y and radius. A pupil is 0.62 of its radius, so 6.2 gives
 * about 3.8, and it sits one unit to the left because the frog looks that way. The exclamation
 * marks only satisfy the type checker, since the triples are typed as plain number arrays.
 */
const starFrog = human({
  head:
    puff(ball(-12, -31, 9.6, frog) + ball(11, -31, 10, frog)) +
    puff(
      blob('-29 -8, -24 -25, 0 -30, 24 -25, 28 -8, 18 3, -18 3', frog, 0.3) +
        path('M-29 -8Q0 4 28 -8L18 3L-18 3Z', '#ffe08a'),
    ) +
    [
      [-13, -32, 6.2],
      [10, -32, 6.6],
    ]
      .map(
        ([x, y, r]) =>
          circle(x!, y!, r!, '#ffd23a') +
          circle(x! - 1, y!, r! * 0.62, '#2a1440') +
          circle(x! - 0.4, y! - 2, 1.6, '#ffffff'),
      )
      .join('') +
    line('M-25 -10Q-2 1 22 -10', '#1f6a4a', 2.6) +
    circle(-5, -18, 1.3, '#1f6a4a') +
    circle(1, -18, 1.3, '#1f6a4a') +
    star(20, -17, 4.6, '#fff3a0') +
    star(-22, -18, 3.4, '#fff3a0') +
    line('M0 -30L1 -44', frog, 3) +
    star(1, -50, 8),
  face: null,
  body: torso(frog, ellipse(0, -8, 9, 13, '#ffe08a') + line('M-13 0L13 0', '#7a52c8', 5)),
  arm: puff(
    limb(0, 0, 0, 11, 8, 6.6, frog) + ball(0, 15, 7.6, '#ff5a7a') + line('M-5 9.6L5 9.6', '#ffffff', 3),
  ),
  leg: puff(limb(0, 0, 0, 12, 11, 8, frog) + blob('7 12, 7 18, -13 18, -15 14, -5 11', '#ffb83a', 0.3)),
  flash: spark('#ffd23a', 20),
  flashAt: [0, -18],
  attack: 'punch',
});

const pink = '#ff9ac8';
/**
 * The gill is drawn upright from its root at the origin, so the turn swings it around the root
 * before it is moved to x, y. Positive turns lean right: at 95 degrees the tip lies about 17 to
 * the right and slightly below the root.
 */
const frill = (x: number, y: number, turn: number) =>
  put(
    line('M0 0L0 -17', '#e0408a', 4.6) +
      line('M0 -6L-5 -10M0 -6L5 -10M0 -12L-4 -16M0 -12L4 -16', '#ff6aa8', 3),
    x,
    y,
    turn,
  );
/**
 * The three gills fan out at 30, 62 and 95 degrees behind the head. They come before the head
 * shape so that it covers their roots.
 */
const axolotl = flyer({
  body:
    puff(
      blob('-22 -8, 0 -13, 22 -8, 32 2, 16 11, -10 12, -23 6', pink, 0.3) +
        path('M-22 6Q0 4 28 4L16 11L-10 12Z', '#ffe4f0'),
    ) +
    star(2, -4, 4.4, '#fff3a0') +
    star(14, -2, 3, '#fff3a0'),
  height: 46,
  head:
    puff(frill(12, -14, 30) + frill(16, -6, 62) + frill(17, 3, 95)) +
    puff(blob('-21 2, -18 -13, -2 -19, 13 -13, 17 1, 9 12, -12 12', pink, 0.3)) +
    ellipse(-12, -4, 3.4, 4.4, '#2a1440') +
    ellipse(4, -4, 3.6, 4.6, '#2a1440') +
    circle(-12.6, -6, 1.3, '#ffffff') +
    circle(3.4, -6, 1.3, '#ffffff') +
    line('M-11 4Q-5 8 2 4', '#a02a5a', 2) +
    circle(-15, 3, 2.6, '#ff5a8a', 'opacity=".5"') +
    circle(10, 3, 2.8, '#ff5a8a', 'opacity=".5"'),
  headAt: [-22, 5],
  wing: skinWing('#b88af8', '#ff6aa8', 0.85),
  farWing: skinWing('#8a62d0', '#d0508a', 0.85),
  wingAt: [8, 5],
  tail: puff(
    path('M-4 -6Q16 -20 36 -14Q28 -6 34 6Q14 10 -4 6Z', '#ff6aa8') + path('M-4 -4L24 -6L24 -1L-4 5Z', pink),
  ),
  tailAt: [28, -1],
  legs: puff(limb(-10, 0, -15, 9, 6, 4.6, pink) + limb(12, 0, 17, 8, 6, 4.6, pink)),
  legsAt: [0, -9],
});

/**
 * Goes into horse and also into the head and legs that replace the horse's own, so body and new
 * parts keep one colour.
 */
const night = '#4a4ac8';
const comet = horse(night, '#ff8ae0');
/**
 * Starts from the parts that horse returns and overrides some of them. The spread must stay first,
 * since later keys win. The body is extended instead of replaced, with the stars laid over
 * comet.body. The pink given to horse is typed again in the new mane and tail, so those places
 * must change together.
 */
const starHorse = beast({
  ...comet,
  body:
    comet.body +
    star(-14, -2, 5, '#fff3a0') +
    star(6, 3, 3.4, '#ffffff') +
    star(20, -6, 4.4, '#fff3a0') +
    circle(-2, -7, 1.4, '#ffffff') +
    circle(13, 5, 1.4, '#ffffff') +
    circle(-22, 5, 1.4, '#ffffff'),
  head:
    puff(path('M-4 -28L-18 -54L4 -34Z', '#ffe27a')) +
    line('M-9 -34L-3 -36M-12 -41L-7 -43', '#e0a02e', 2) +
    puff(
      path('M0 -36Q12 -50 22 -36Q34 -30 26 -14Q32 0 20 12L4 6Q14 -14 -2 -26Z', '#ff8ae0') +
        path('M8 -32Q18 -34 18 -20Q22 -6 16 6L10 2Q14 -16 4 -26Z', '#7ff0ff'),
    ) +
    puff(
      blob('14 14, -2 12, -8 -6, -24 2, -31 -1, -31 -9, -22 -17, -8 -29, 4 -30, 12 -18, 17 0', night, 0.35),
    ) +
    circle(-27, -6, 1.6, '#20205a') +
    eye(-10, -18, 4, '#d03ab0'),
  tail: puff(
    path('M-2 -5Q18 -18 26 -4Q34 12 22 30Q20 14 8 8Q0 4 -2 -5Z', '#ff8ae0') +
      path('M2 -3Q16 -10 20 4Q24 14 19 22Q16 10 8 5Z', '#7ff0ff'),
  ),
  leg: pawLeg(night, 24, 8.5, '#7ff0ff'),
  farLeg: pawLeg(dark(night, 0.25), 24, 8.5, '#4ab8d8'),
  height: 38,
  headAt: [-25, 13],
  legsAt: [
    [-20, -14],
    [23, -14],
  ],
  tailAt: [32, 6],
  attack: 'rear',
  step: 0.54,
  scale: 1.08,
});

const sea = '#2f8fe0';
/**
 * Both wings use the same outline, and the far one is darker and leaves out the light patch and
 * the star. A new wing shape has to be entered in both. The tail star sits at x 52 to cover the
 * end of the line at 50.
 */
const ray = flyer({
  body:
    puff(
      blob('-40 2, -26 -8, 0 -13, 24 -6, 36 2, 20 10, -4 13, -28 10', sea, 0.3) +
        path('M-38 4Q0 8 32 4L20 10L-4 13L-28 10Z', '#dff4ff'),
    ) +
    star(2, -5, 4.6, '#aaf6ff') +
    circle(14, -3, 2, '#aaf6ff') +
    circle(-12, -5, 2, '#aaf6ff'),
  height: 48,
  head:
    puff(path('M0 2Q-14 6 -17 0Q-10 -1 -2 -6ZM2 8Q-10 16 -15 11Q-8 9 0 3Z', dark(sea, 0.15))) +
    eye(4, -4, 4.6, '#20307a', false),
  headAt: [-32, 2],
  wing:
    puff(
      path('M-18 4Q-24 -26 6 -60Q10 -34 28 -20Q32 -4 20 4Z', sea) +
        path('M-6 -18Q-4 -36 6 -50Q8 -32 18 -20Q8 -12 -6 -18Z', light(sea, 0.3)),
    ) + star(6, -26, 5, '#aaf6ff'),
  farWing: puff(path('M-18 4Q-24 -26 6 -60Q10 -34 28 -20Q32 -4 20 4Z', dark(sea, 0.3))),
  wingAt: [2, 5],
  tail: puff(line('M0 0Q20 6 34 -4Q44 -10 50 -4', dark(sea, 0.15), 4.6)) + star(52, -4, 8, '#fff3a0'),
  tailAt: [32, 1],
});

const seed = '#a98af0';
/**
 * Five petals at steps of 72 degrees make a full turn. Each starts at the origin, so all of them
 * meet in the centre.
 */
const petals = [0, 72, 144, 216, 288]
  .map((turn) =>
    put(path('M0 0Q-9 -9 0 -21Q9 -9 0 0Z', '#ffd84a') + line('M0 -5L0 -14', '#ff9a3c', 1.8), 0, 0, turn),
  )
  .join('');
/**
 * The ball comes last to hide the point where the petals meet. sprout uses this flower twice, on
 * its head and as the thing it throws, so both stay alike.
 */
const spore = puff(petals) + puff(ball(0, 0, 5.4, '#ff7a5a'));
/**
 * The stalk ends at 6, -52 and the flower is centred at 8, -56, about 4.5 away. At scale 0.9 the
 * centre ball has a radius of nearly 4.9, so it just hides the tip of the stalk. Moving the flower
 * further would expose it.
 */
const sprout = human({
  head:
    puff(
      line('M2 -32Q-2 -44 6 -52', '#4fbf8a', 4.6) + path('M1 -38Q-12 -50 -24 -42Q-14 -32 1 -36Z', '#5fd89a'),
    ) +
    put(spore, 8, -56, 12, 0.9) +
    puff(
      blob('-23 -13, -17 -29, 0 -35, 17 -29, 22 -13, 14 1, 0 5, -15 1', seed, 0.3) +
        path('M-20 -24L-12 -20L-6 -27L1 -21L8 -28L13 -21L20 -25Q14 -36 0 -37Q-14 -36 -20 -24Z', '#5fd89a'),
    ),
  face: { skin: seed, brow: '#4a2f9a', iris: '#4a2f9a', mild: true },
  body: puff(
    blob('-10 3, -11 -9, -5 -23, 5 -23, 11 -9, 10 3, 0 7', seed, 0.3) +
      path('M-13 -14L-6 -9L0 -15L6 -9L13 -14L12 -23Q0 -28 -12 -23Z', '#5fd89a'),
  ),
  arm: puff(path('M-3 0Q-10 8 -5 18Q0 22 5 18Q10 8 3 0Z', '#5fd89a') + line('M0 3L0 15', '#2f9a68', 1.6)),
  leg: puff(limb(0, 0, 0, 12, 8, 6, '#5fa87a') + blob('6 12, 6 18, -9 18, -11 14, -3 12', '#5fa87a', 0.3)),
  weapon: put(spore, 0, -9, 0, 0.95),
  attack: 'throw',
  restAngles: [26, 0, -42],
});

const rust = '#e08a3a';
/**
 * The goggles replace the face, hence the null. Each lens is 2.6 smaller in radius than the ball
 * behind it, which leaves an even orange rim. The white tips of the magnet are painted over its
 * red arms, and flashAt puts the flash level with their ends at 52.
 */
const scavenger = human({
  head:
    puff(
      path('M-24 -10Q-28 -44 2 -47Q28 -44 27 -8Q27 8 16 8L-14 6Z', '#4a8a94') +
        path('M-24 -10Q-24 -34 -2 -36Q14 -34 15 -8L10 5L-14 6Z', '#3a3244'),
    ) +
    puff(ball(-11, -18, 7.6, '#ffb02e') + ball(6, -18, 8, '#ffb02e')) +
    circle(-11, -18, 5, '#7ff0e0') +
    circle(6, -18, 5.4, '#7ff0e0') +
    circle(-13, -20, 1.6, '#ffffff') +
    circle(4, -20, 1.7, '#ffffff') +
    puff(limb(-4, -8, -9, 1, 12, 12, '#9aa5bf') + ball(-10, 2, 5.4, '#5a6480')) +
    line('M-13 0L-7 4', '#3a3244', 1.6),
  face: null,
  body: puff(
    path('M-12 -21Q0 -28 12 -21Q16 -6 18 10L10 7L6 13L0 8L-6 13L-10 7L-18 10Q-16 -6 -12 -21Z', '#4a8a94') +
      path('M2 -10L11 -11L12 -2L3 -1Z', rust) +
      line('M-12 -21L12 -4', '#5a3a28', 4),
  ),
  arm: arm('#4a8a94', '#4a8a94', 11, '#5a6480'),
  leg: leg('#5a4a58', '#3a3244', 6),
  back:
    puff(slab('-4 -18, 18 -20, 20 14, 0 14', rust, 5) + slab('2 -32, 14 -32, 14 -20, 2 -20', '#5a9ab0', 3)) +
    puff(line('M18 -20L26 -40', '#9aa5bf', 3) + ball(26, -42, 3.6, '#ff4a3a')) +
    circle(9, -3, 5, '#3a3244') +
    circle(9, -3, 2, '#7ff0e0'),
  weapon:
    puff(line('M0 20L0 -30', '#9aa5bf', 4.6)) +
    puff(
      path(
        'M-13 -52L-13 -40Q-13 -28 0 -28Q13 -28 13 -40L13 -52L5 -52L5 -40Q5 -35 0 -35Q-5 -35 -5 -40L-5 -52Z',
        '#e8402f',
      ) + path('M-13 -52L-5 -52L-5 -46L-13 -46ZM5 -52L13 -52L13 -46L5 -46Z', '#ffffff'),
    ),
  flash: spark('#4af0d8', 28),
  flashAt: [0, 52],
  attack: 'cast',
});

export default {
  xingwa: starFrog,
  xingyuan: axolotl,
  xingma: starHorse,
  xingyao: ray,
  xingmiao: sprout,
  xingjishihuangzhe: scavenger,
} as Record<string, Rig>;
/**
 * Passes on the function imported from ../animals. The tail keys in the rigs above are separate
 * drawings and don't depend on it.
 */
export { tail };
