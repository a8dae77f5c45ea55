/*
 * Draws armoured, robed and mounted fighters and also supplies the robe, hat and star shapes that
 * age5 reuses. Helpers take colours and optional extra art, return SVG strings, and are combined
 * with the shared body parts before human, beast, flyer or ride makes the rig. All of this runs at
 * load time, and age5 calls the helpers during its own loading, so this module must not import
 * from age5: the cycle could reach a constant before it is set.
 */
import { circle, dark, line, path } from '../../kit';
import { griffin, horse } from '../animals';
import { gold, roundShield, shaft, spark, spear, staff, steel, sword } from '../arms';
import { arm, beard, hair, leg, skins, skullOf, torso } from '../people';
import { beast } from '../plans/beast';
import { flyer } from '../plans/flyer';
import { human } from '../plans/human';
import { ride } from '../plans/rider';
import type { Rig } from '../rig';
import { ball, blob, limb, puff, put, slab } from '../shapes';

const swordsman = human({
  head:
    skullOf(skins.fair) +
    hair('bob', '#d98a2e') +
    puff(
      path('M-20 -27Q-18 -42 0 -43Q20 -42 21 -25Q0 -33 -20 -27Z', '#5b86c9') +
        line('M-20 -27Q0 -33 21 -25', gold, 3.6),
    ) +
    puff(path('M8 -42Q16 -60 32 -50Q24 -46 26 -38Q16 -44 12 -38Z', '#ff6a4a')),
  face: { skin: skins.fair, brow: '#a05a1c', mild: false },
  body: torso(
    '#5b86c9',
    path('M-13 -4L13 -4L15 7L-15 7Z', '#3f63a0') +
      line('M-13 -4L13 -4', '#7a4a2c', 4) +
      circle(0, -4, 2.6, gold) +
      line('M-10 -22L10 -6', '#ffe9b8', 3),
  ),
  arm: arm(skins.fair, '#e8eefc', 10),
  leg: leg('#e8dcc0', '#7a4a2c', 7),
  weapon: sword(steel, gold, 42, 8),
  attack: 'chop',
});

/**
 * The string begins and ends at the bow's tips, at x -14 and 14 and y -10, and its middle is drawn
 * back to y -3, one unit behind the bolt's tail. The bolt is added last so that it lies over stock
 * and string.
 */
const handbow =
  puff(limb(0, 10, 0, -20, 6, 5, '#7a4a2c')) +
  puff(line('M-14 -10Q-10 -20 0 -21Q10 -20 14 -10', '#4a5a78', 4.6)) +
  line('M-14 -10L0 -3L14 -10', '#fff8e6', 1.4) +
  path('M0 -31L-4 -22L4 -22Z', steel) +
  line('M0 -4L0 -23', '#ffe08a', 2);
/**
 * Hood, tunic and sleeves take this one colour, and the folds and the skirt are derived from it
 * with dark, so a new value recolours the whole outfit consistently.
 */
const hood = '#3f9a56';
const crossbowman = human({
  head:
    skullOf(skins.fair) +
    hair('short', '#8a4526') +
    puff(
      path('M-22 -24Q-18 -42 2 -46Q20 -46 34 -30Q26 -30 24 -22Q27 -4 18 3L13 0L15 -20Q2 -30 -15 -26Z', hood) +
        path('M-22 -24Q-2 -36 15 -20L14 -15Q-2 -29 -19 -21Z', dark(hood, 0.2)),
    ) +
    puff(path('M14 -36Q20 -56 34 -58Q34 -44 20 -33Z', '#ffc43a')),
  face: { skin: skins.fair, brow: '#5c2a18' },
  body: torso(
    hood,
    path('M-13 -6L13 -6L16 8L8 4L0 9L-8 4L-16 8Z', dark(hood, 0.18)) + line('M-13 -6L13 -6', '#7a4a2c', 4),
  ),
  arm: arm(skins.fair, hood, 9, '#8a5a3a'),
  leg: leg('#c9a878', '#7a4a2c', 7),
  weapon: handbow,
  back: puff(
    slab('-3 -12, 6 -14, 9 12, -1 13', '#8a5a3a', 3) + line('M0 -14L-2 -22M4 -15L5 -24', '#ffffff', 3),
  ),
  attack: 'shoot',
});

/**
 * Covers the whole head, so the rider needs neither skull nor face. The glowing eyes are centred
 * at y -20, the middle of the dark slit that runs from -23 to -17, and must come after it to be
 * seen. The plume comes first so that the steel hides its root.
 */
const greatHelm =
  puff(path('M-4 -42Q-4 -60 14 -62Q30 -60 30 -44Q22 -52 14 -46Q8 -44 6 -40Z', '#e8402f')) +
  puff(path('M-21 -4Q-24 -40 0 -43Q22 -41 21 -4Q0 6 -21 -4Z', steel)) +
  path('M-20 -23L12 -23L12 -17L-20 -17Z', '#2a2440') +
  line('M-5 -41L-5 0', gold, 3.6) +
  line('M-21 -25L14 -25', gold, 3) +
  circle(-13, -20, 2.4, '#ffe27a') +
  circle(4, -20, 2.6, '#ffe27a') +
  [-14, -10, 3, 7].map((x) => circle(x, -9, 1.3, '#2a2440')).join('');
/**
 * The lance runs from a butt at y 24 to a point at y -62, with the hand guard just above the grip
 * at the origin. The knight enlarges it by 1.2, which takes the point to about y -74 before the
 * rider's own size of 0.64.
 */
const lance =
  puff(
    limb(0, 24, 0, -6, 5, 5, '#c2452d') +
      limb(0, -6, 0, -50, 7, 3, '#fff1d2') +
      line('M-2 -14L3 -18M-2 -24L3 -28M-2 -34L2 -38', '#e8402f', 3),
  ) + puff(path('M-8 -2Q0 -12 8 -2Z', steel) + path('M0 -62L-3.6 -48L3.6 -48Z', steel));
/**
 * Kept in a constant because the knight needs the same horse three times: spread as the base, and
 * again for the body and the head that are extended with cloth and armour.
 */
const steed = horse('#8a5a48', '#3a2430');
/**
 * The gold line follows the zigzag hem of the red cloth exactly 5 units higher, for instance y 14
 * over 19 at x -12. Moving a point of the hem means moving its partner in the line. Cloth and head
 * armour are appended to the horse's own art, so they cover it.
 */
const knight = ride(
  beast({
    ...steed,
    body:
      steed.body +
      puff(
        path(
          'M-31 -10Q-16 -18 2 -13Q22 -19 34 -9L37 16L28 12L20 18L12 13L4 19L-4 14L-12 19L-20 14L-32 17Z',
          '#d8402f',
        ) + line('M-32 12L-20 9L-12 14L-4 9L4 14L12 8L20 13L28 7L36 11', gold, 2.6),
      ),
    head:
      steed.head +
      puff(
        path('M-24 -18Q-10 -31 3 -31L2 -24Q-10 -24 -20 -12Z', steel) +
          line('M-26 -12Q-20 -2 -10 2', gold, 2.6),
      ),
    height: 36,
    headAt: [-25, 12],
    legsAt: [
      [-20, -12],
      [23, -12],
    ],
    tailAt: [33, 6],
    attack: 'rear',
    step: 0.56,
  }),
  {
    head: greatHelm,
    face: null,
    body: torso(
      steel,
      path('M-8 -20L8 -20L7 0L-7 0Z', '#d8402f') + line('M0 -17L0 -4M-5 -12L5 -12', gold, 3),
    ),
    arm: arm(steel, '#b4c0d8', 8),
    leg: leg(steel, '#8fa0bd', 6),
    weapon: put(lance, 0, 0, 0, 1.2),
    attack: 'stab',
    restAngles: [-44, 98, -60],
  },
  { on: 'body', at: [4, 11], size: 0.64, z: -2 },
);

/**
 * The extra art goes inside the same puff and after the trim, so it lies on top of the robe and is
 * treated as one piece with it. The trim reuses the hem curve and ends 6 higher. Left out, over is
 * an empty string and adds nothing.
 */
const robe = (color: string, trim: string, over = '') =>
  puff(
    path('M-11 -21Q0 -28 11 -21Q15 -6 19 14Q0 20 -19 14Q-15 -6 -11 -21Z', color) +
      path('M-19 14Q0 20 19 14L18 8Q0 14 -18 8Z', trim) +
      over,
  );
/**
 * The sign is painted with the cone, before the brim and its band. In the middle the band reaches
 * up to about y -38, so a sign has to sit higher than that to stay visible; the star used below is
 * centred at -48.
 */
export const wizardHat = (color: string, band: string, sign = '') =>
  puff(path('M-19 -30Q-10 -46 -2 -62Q8 -78 26 -70Q16 -66 17 -56Q20 -42 21 -30Z', color) + sign) +
  puff(
    path('M-30 -27Q0 -42 31 -24Q30 -19 26 -19Q0 -31 -24 -21Q-30 -22 -30 -27Z', color) +
      line('M-19 -33Q0 -40 20 -31', band, 4.4),
  );
/**
 * The outline is a star whose points lie about 1 from the centre, so the scale passed to put is
 * simply its radius. A star at 4 -48 with r 6 has its top point at y -54.
 */
const star = (x: number, y: number, r: number, color = gold) =>
  put(
    path('M0 -1L.29 -.4L.95 -.31L.47 .15L.59 .81L0 .5L-.59 .81L-.47 .15L-.95 -.31L-.29 -.4Z', color),
    x,
    y,
    0,
    r,
  );

/**
 * The flash lies on the centre of the big star: that is drawn at y -50, and flashAt, counting
 * upwards, says 50. Lengthening the staff means moving star, centre circle and flash together.
 */
const archmage = human({
  head:
    skullOf(skins.pale) +
    beard('long', '#fff8ea') +
    wizardHat('#ffd45a', '#ffffff', star(4, -48, 6, '#ffffff')),
  face: { skin: skins.pale, brow: '#fff8ea', iris: '#d98a1c', mild: true },
  body: robe('#fff4da', gold, path('M-5 -24L5 -24L6 10L-6 10Z', '#ffd45a') + star(0, -8, 4.5, '#ffffff')),
  arm: arm(skins.pale, '#fff4da', 12),
  leg: leg('#e8c878', '#c9912e'),
  weapon:
    puff(line('M0 20L0 -38', '#d9a53a', 4.4)) +
    puff(path('M0 -66L5 -54L17 -50L5 -46L0 -34L-5 -46L-17 -50L-5 -54Z', gold)) +
    circle(0, -50, 5, '#fffbe0'),
  flash: spark('#ffd23a', 30),
  flashAt: [0, 50],
  attack: 'cast',
});

/**
 * The two blades are deliberately unequal, the left one reaching beyond x -19 and the right one to
 * about 19. The gold ball is added last because it covers the place where they meet on the shaft.
 */
const waraxe =
  shaft(36, 8) +
  puff(
    path('M2 -38Q-10 -40 -19 -46Q-23 -30 -18 -16Q-10 -24 2 -24Z', steel) +
      path('M2 -38Q10 -40 17 -43Q20 -31 16 -19Q10 -24 2 -24Z', steel),
  ) +
  line('M-18 -43Q-21 -30 -17 -19', '#ffffff', 2) +
  puff(ball(0, -31, 4.4, gold));
/**
 * The plaits follow the full beard and the helmet follows the horns, so that the plaits show and
 * the horn roots do not. The fur collar is a separate piece after torso, which lets it overlap the
 * shoulders and not be part of the tunic.
 */
const viking = human({
  head:
    skullOf(skins.fair) +
    beard('full', '#f0a02e') +
    puff(path('M-16 0Q-18 14 -13 16Q-9 10 -9 2ZM2 2Q4 16 9 15Q12 8 10 -2Z', '#f0a02e')) +
    puff(path('M-16 -32Q-38 -34 -35 -58Q-26 -46 -10 -42ZM16 -32Q38 -34 36 -58Q26 -46 10 -42Z', '#fff1d2')) +
    puff(
      path('M-21 -24Q-21 -43 0 -44Q21 -43 21 -22Q0 -32 -21 -24Z', '#8fa0b8') +
        line('M-21 -25Q0 -33 21 -23', gold, 4),
    ) +
    circle(-1, -35, 2.6, gold),
  face: { skin: skins.fair, brow: '#b5701c' },
  body:
    torso(
      '#7a5a48',
      path('M-13 -5L13 -5L15 7L9 4L5 9L0 4L-5 9L-9 4L-15 7Z', '#d8b48a') +
        line('M-13 -5L13 -5', '#3a2430', 4.4) +
        circle(0, -5, 3, gold),
    ) + puff(blob('-15 -22, 0 -27, 15 -22, 13 -15, 5 -18, 0 -14, -6 -18, -13 -15', '#d8b48a', 0.3)),
  arm: arm(skins.fair, '#7a5a48', 3, '#8a5a3a'),
  leg: leg('#4a5a78', '#8a5a3a', 6),
  weapon: waraxe,
  shield: roundShield('#8a5a34', '#3f7fc0'),
  attack: 'chop',
  restAngles: [30, -74, -42],
});

const griffinKnight = ride(
  flyer({ ...griffin, height: 36, headAt: [-23, 8], wingAt: [17, 5], tailAt: [30, 0], legsAt: [0, -8] }),
  {
    head:
      skullOf(skins.fair) +
      hair('long', '#c2562a') +
      puff(
        path('M-21 -26Q-19 -43 0 -44Q21 -43 22 -20L15 -10L14 -24Q0 -32 -21 -26Z', '#e8eefc') +
          path('M16 -34Q30 -38 36 -52Q22 -52 10 -42Z', gold),
      ),
    face: { skin: skins.fair, brow: '#8a3a1c' },
    body: torso('#e8eefc', path('M-7 -20L7 -20L6 2L-6 2Z', '#3f7fc0')),
    arm: arm(skins.fair, '#c9d3e6', 9),
    leg: leg('#3f7fc0', gold, 6),
    weapon: spear(gold, 34, 18, '#3f7fc0'),
    attack: 'throw',
  },
  { on: 'body', at: [-2, 8], size: 0.64, z: 1 },
);

/**
 * Being a default export, this map leaves the named exports free for the drawing helpers that
 * other modules share.
 */
export default {
  qingjiajianshi: swordsman,
  lingbiannushou: crossbowman,
  zhongzhuangqishi: knight,
  guangzhidafashi: archmage,
  weijingzhanshi: viking,
  shijiuqishi: griffinKnight,
} as Record<string, Rig>;
/**
 * robe and star are declared without the keyword and leave the module here; wizardHat is already
 * exported at its declaration.
 */
export { robe, staff, star };
