/*
 * Builds four-legged, winged and two-legged figures from drawn parts, with the ox and the eagle
 * composed here piece by piece instead of being spread from a ready animal. Small functions return
 * SVG fragments for repeated shapes such as scales, leaves and legs, and the figure definitions
 * call them as the module loads. Two of the humans wear a complete animal or mask head and
 * therefore pass null for the face.
 */
import { circle, dark, line, path } from '../../kit';
import { eye, featherWing } from '../animals';
import { bow, gold, spark, spear, staff, steel } from '../arms';
import { arm, beard, leg, skins, skullOf, torso } from '../people';
import { beast } from '../plans/beast';
import { flyer } from '../plans/flyer';
import { human } from '../plans/human';
import type { Rig } from '../rig';
import { ball, blob, limb, puff, put, slab } from '../shapes';

/**
 * Makes four rows of hanging arcs, one path per row. An arc is 6 wide and the columns are 6 apart,
 * so neighbours meet end to end. Odd rows shift right by 3: row 0 starts its arcs at x -12, -6, 0
 * and 6, row 1 at -9, -3, 3 and 9, which gives the overlapping brick pattern. Changing the column
 * step without the arc width would open gaps. The joins use an empty separator because a comma
 * would end up in the markup.
 */
export const scales = (color: string): string =>
  [-16, -10, -4, 2]
    .map((y, row) => [-9, -3, 3, 9].map((x) => `M${x - 3 + (row % 2) * 3} ${y}q3 5 6 0`).join(''))
    .map((d) => line(d, dark(color, 0.32), 1.5))
    .join('');

/**
 * The lighter panel is the same shape drawn smaller on top, leaving a rim about 4 wide at the
 * sides: 14 against 10 at the lower corners.
 */
const towerShield =
  puff(blob('-13 -20, 0 -24, 13 -20, 14 14, 0 22, -14 14', '#d8402f', 0.25)) +
  puff(
    blob('-9 -16, 0 -18, 9 -16, 10 11, 0 17, -10 11', '#f06a3c', 0.25) +
      path('M0 -13L4 -4L12 -2L5 4L7 13L0 8L-7 13L-5 4L-12 -2L-4 -4Z', gold),
  );

/**
 * The torso colour is passed a second time to scales, which darkens it for the arcs. Change both
 * together, or the scales will be a shade of some other colour. The red belt follows the scales so
 * that it covers them.
 */
const pikeman = human({
  head:
    skullOf(skins.fair) +
    beard('moustache', '#2c1a22') +
    puff(
      path('M-23 -18Q-25 -40 -2 -44Q23 -42 24 -14L24 -2L15 -4L14 -21Q-2 -29 -16 -22Z', steel) +
        line('M-18 -25Q-2 -32 15 -24', gold, 3.6),
    ) +
    puff(path('M-4 -42Q-3 -60 16 -57Q8 -52 12 -47Q5 -49 4 -42Z', '#e8402f')),
  face: { skin: skins.fair, brow: '#2c1a22' },
  body: torso('#8fa6c8', scales('#8fa6c8') + line('M-13 -3L13 -3', '#e8402f', 3.6)),
  arm: arm(skins.fair, steel, 9),
  leg: leg('#b8402f', '#3a3a4c', 5),
  weapon: spear(steel, 40, 24, '#e8402f'),
  shield: towerShield,
  attack: 'stab',
  restAngles: [-30, 112, -50],
});

/**
 * Inside this function bow is a colour string and hides the bow function imported from arms. The
 * string starts and ends on the bow's own tips, at x -15 and 15 and y -12, and is pulled back to y
 * -4, just behind the bolt's tail at -6. Moving the tips means editing both lines.
 */
const crossbow = (bow: string, body: string): string =>
  puff(limb(0, 12, 0, -26, 7, 6, body) + limb(3, 8, 6, 12, 5, 4, dark(body, 0.3))) +
  puff(line('M-15 -12Q-12 -24 0 -25Q12 -24 15 -12', bow, 5)) +
  line('M-15 -12L0 -4L15 -12', '#fff8e6', 1.5) +
  path('M0 -37L-4 -28L4 -28Z', steel) +
  line('M0 -6L0 -29', '#ffe08a', 2);

/**
 * The magazine is appended after the finished crossbow, so it covers the stock and the bolt
 * between y -17 and -2 while the bolt's head stays visible. No flash is given, although the attack
 * is 'shoot'; the muzzle flash belongs to the figures with firearms.
 */
const repeater = human({
  head:
    skullOf(skins.fair) +
    puff(path('M-22 -22Q-20 -40 0 -42Q22 -40 24 -18Q22 -8 17 -8L14 -22Q0 -30 -15 -25Z', '#3b2430')) +
    puff(ball(4, -46, 7, '#3b2430') + line('M-3 -41L11 -41', '#3fb0a0', 4)) +
    puff(line('M-20 -27Q-2 -34 19 -26', '#3fb0a0', 4.6)),
  face: { skin: skins.fair, brow: '#2c1a22' },
  body: torso('#3fb0a0', path('M-5 -25L1 -12L6 -25Z', '#ffffff') + line('M-13 -3L13 -3', '#2c1a22', 4)),
  arm: arm(skins.fair, '#3fb0a0', 10),
  leg: leg('#f2e0b8', '#3b2430', 6),
  weapon: crossbow('#c2452d', '#8a5a34') + puff(slab('-4 -17, -4 -2, 4 -2, 4 -17', '#e0a050', 3)),
  back: puff(
    slab('-4 -14, 6 -16, 8 12, -2 13', '#a4573a', 3) +
      line('M-1 -16L-2 -24M3 -17L3 -26M7 -16L8 -24', '#ff5a4a', 3),
  ),
  attack: 'shoot',
});

const plank = '#d8964f';
/**
 * The joint pegs are added last so that they cover the seams between the limbs. The hoof ends at y
 * 22, and the ox depends on that: its body height of 38 less the hip offset of 16 leaves exactly
 * 22. Change the length of the leg and one of those two numbers must change as well.
 */
const woodLeg = (color: string) =>
  puff(
    limb(0, -2, 0, 10, 11, 9, color) +
      limb(0, 10, -1, 19, 8, 9, dark(color, 0.12)) +
      slab('-7 19, 5 19, 5 22, -8 22', dark(color, 0.35), 3),
  ) +
  circle(0, 1, 3, gold) +
  circle(0, 10.5, 2.2, gold);
/**
 * The horns are painted before the skull so that their roots disappear behind it, and the muzzle
 * goes over the skull with the nostrils on top. Near and far legs are the same drawing in two
 * browns, the far pair darker to set it back.
 */
const woodenOx = beast({
  body:
    puff(
      blob('-32 -12, -20 -20, 20 -20, 33 -12, 34 9, 22 17, -22 17, -33 9', plank, 0.15) +
        line('M-33 -5L34 -5M-33 6L34 6', dark(plank, 0.35), 1.8),
    ) +
    puff(slab('-20 -21, 22 -21, 26 -36, -24 -36', '#c2452d', 4) + line('M-22 -28L24 -28', gold, 2.6)) +
    [-24, -8, 8, 24].map((x) => circle(x, 11.6, 2.2, gold)).join(''),
  height: 38,
  head:
    puff(path('M-6 -14Q-22 -18 -21 -34Q-12 -30 -2 -20ZM8 -14Q24 -18 24 -34Q14 -30 4 -20Z', '#fff1d2')) +
    puff(
      blob('-20 2, -13 -14, 0 -18, 12 -14, 14 2, 7 15, -13 15', plank, 0.2) +
        blob('-21 4, -13 1, 2 1, 6 8, 2 16, -15 16', '#f2c98a', 0.3),
    ) +
    circle(-13, 8, 2, '#5a3420') +
    circle(-4, 8, 2, '#5a3420') +
    eye(-10, -5, 3.7, '#c2452d') +
    eye(3, -5, 3.9, '#c2452d'),
  headAt: [-33, 9],
  leg: woodLeg(plank),
  farLeg: woodLeg('#a8703a'),
  legsAt: [
    [-21, -16],
    [21, -16],
  ],
  tail: puff(line('M0 0Q9 3 9 14', '#8a5a34', 4) + ball(9, 17, 4, '#e8402f')),
  tailAt: [33, 8],
  attack: 'toss',
  step: 0.8,
  scale: 0.95,
});

const brass = '#f0b53a';
/**
 * Both wings come from the same function with the same last argument, so they match in shape; the
 * far one merely gets darker colours. The legs are one drawing hung at one point, 10 below the
 * body's centre.
 */
const eagle = flyer({
  body:
    puff(
      blob('-22 -8, -6 -14, 12 -12, 28 -3, 24 5, 6 13, -12 12, -23 3', '#c8763a', 0.3) +
        line('M-14 -12L-12 11M-2 -14L0 13M10 -12L11 11', brass, 2.6),
    ) + puff(ball(0, 1, 6.4, brass) + circle(0, 1, 3, '#6ff0e0')),
  height: 48,
  head:
    puff(blob('-12 4, -13 -8, -4 -16, 9 -13, 13 -2, 8 8, -4 10', '#fff1d2', 0.3)) +
    puff(path('M-11 -6Q-25 -7 -27 6Q-26 9 -23 7Q-16 2 -9 5Z', brass)) +
    puff(path('M-6 -16L10 -22L14 -12L4 -12Z', '#c8763a')) +
    eye(-3, -5, 4.2, '#1f8f86'),
  headAt: [-22, 9],
  wing: featherWing('#c8763a', brass, 1),
  farWing: featherWing('#94502a', '#c08a28', 1),
  wingAt: [6, 6],
  tail: puff(path('M-4 -5L24 -13L20 -4L27 0L20 4L23 12L-4 6Z', '#c8763a') + line('M2 0L18 0', brass, 2.4)),
  tailAt: [24, 0],
  legs: puff(limb(0, 0, 2, 9, 7, 5, brass) + line('M2 9L-4 14M2 9L2 15M2 9L8 13', '#8a5a34', 3)),
  legsAt: [-2, -10],
});

const jackal = '#4a4668';
/**
 * The head looks left, with the nose at x -36. Ears come first, then the striped headdress, then
 * the long face over both, so the order matters. The gold stripes at the back are blocks 5 high
 * repeated every 10, at y -22, -12 and -2. The eye is part of this drawing.
 */
const jackalHead =
  puff(
    path('M-8 -30Q-14 -52 -8 -62Q3 -50 4 -32ZM6 -32Q10 -56 20 -60Q23 -44 18 -28Z', jackal) +
      path('M-6 -34Q-9 -48 -6 -54Q0 -46 1 -35Z', '#f2a07a'),
  ) +
  puff(
    path('M-18 -14Q-14 8 -16 14L-6 8L4 12L14 6L22 12Q22 -20 18 -28Z', '#3f8fd8') +
      path('M17 -22L22 -22L22 -17L18 -17ZM18 -12L22 -12L22 -7L18 -7ZM17 -2L22 -2L22 3L18 3Z', gold),
  ) +
  puff(
    blob(
      '-38 -10, -34 -17, -18 -22, -12 -34, 4 -38, 17 -30, 17 -14, 8 -4, -8 -3, -24 -3, -36 -5',
      jackal,
      0.35,
    ),
  ) +
  puff(ball(-36, -13, 4.4, '#2a2540', 3.8)) +
  line('M-33 -7Q-22 -4 -12 -8', '#2a2540', 2) +
  path('M-28 -6L-26 -1L-23.6 -5.6Z', '#ffffff') +
  eye(-8, -21, 5, '#e0701f') +
  line('M-2 -17Q4 -16 8 -19', gold, 2.2) +
  puff(line('M-14 -33Q2 -42 18 -30', gold, 5));
/**
 * One call returns two pictures of the same bow, so the colours of the resting and the drawn
 * weapon cannot drift apart. The order in the destructuring matters: slack first, drawn second.
 */
const [slack, drawn] = bow(gold, '#3f8fd8');
const jackalArcher = human({
  head: jackalHead,
  face: null,
  body: torso(
    '#a9744a',
    path('M-12 -19Q0 -9 12 -19L11 -25Q0 -17 -11 -25Z', gold) +
      path('M-13 -4L13 -4L14 6L5 5L4 11L-4 11L-5 5L-14 6Z', '#ffffff') +
      line('M-13 -4L13 -4', '#3f8fd8', 4),
  ),
  arm: arm('#a9744a', gold, 3),
  leg: leg('#a9744a', gold),
  weapon: slack,
  attackWeapon: drawn,
  attack: 'draw',
});

/**
 * The leaf grows upwards from a base near the origin to a tip at y -24, and put turns it about
 * that origin. A caller therefore gives the point where the stem is attached, not the centre of
 * the leaf.
 */
const leaf = (x: number, y: number, turn: number, color: string, size = 1) =>
  put(
    path('M0 2Q-9 -8 0 -24Q9 -8 0 2Z', color) + line('M0 0L0 -17', dark(color, 0.25), 1.2),
    x,
    y,
    turn,
    size,
  );
/**
 * Six leaves share the base point 0 -34 and fan out from -58 to 56 degrees, alternating dark and
 * light green by index. At size 1.15 a leaf is about 28 long. They are painted first so that the
 * mask, whose top is at -42, hides the stems. The pupils sit 1 to the left of the eye whites,
 * which makes the mask look the way the figure faces.
 */
const tiki =
  puff(
    [-58, -34, -12, 10, 32, 56]
      .map((turn, i) => leaf(0, -34, turn, i % 2 ? '#4fbf58' : '#2f9a4c', 1.15))
      .join(''),
  ) +
  puff(blob('-23 -20, -18 -38, 0 -42, 18 -37, 22 -18, 17 0, 0 5, -17 0', '#b8693a', 0.2)) +
  puff(path('M-19 -29L-4 -25L12 -30L13 -23L-3 -18L-18 -22Z', '#ffd84a')) +
  circle(-11, -16, 5, '#ffffff') +
  circle(-12, -15.6, 3, '#2a1440') +
  circle(6, -16, 5.4, '#ffffff') +
  circle(5, -15.6, 3.2, '#2a1440') +
  path('M-14 -6Q-2 -10 11 -6L9 2Q-2 5 -12 2Z', '#5a2420') +
  path('M-12 -6L-9 -2L-6 -7L-3 -3L0 -7.6L3 -3L6 -7L9 -3L10 -6Q-2 -10 -12 -6Z', '#ffffff') +
  line('M17 -12L13 -6M-19 -12L-16 -6', '#e8402f', 3);
/**
 * The two small leaves are tied to the staff at plus and minus 60 degrees, and being appended
 * after it they lie in front of the wood. With the staff given 38, the flash sits at 45.
 */
const shaman = human({
  head: tiki,
  face: null,
  body: torso(
    skins.dark,
    path('M-14 -4L14 -4L16 9L11 5L8 12L3 6L-1 12L-5 6L-9 12L-12 5L-16 9Z', '#5cc260') +
      circle(-5, -16, 2.6, '#fff1d2') +
      circle(0, -14, 2.6, '#ff7b4a') +
      circle(5, -16, 2.6, '#fff1d2'),
  ),
  arm: arm(skins.dark, '#5cc260', 3),
  leg: leg(skins.dark, skins.dark),
  weapon:
    staff('#7bea5a', '#7a4a2c', 38) +
    puff(leaf(2, -26, 60, '#4fbf58', 0.7) + leaf(-2, -20, -60, '#4fbf58', 0.7)),
  flash: spark('#7bea5a', 26),
  flashAt: [0, 45],
  attack: 'cast',
});

export default {
  jianjiaqiangshou: pikeman,
  liannugongshou: repeater,
  muniuliuma: woodenOx,
  jiguanzhanying: eagle,
  hulangsheshou: jackalArcher,
  conglinwushi: shaman,
} as Record<string, Rig>;
