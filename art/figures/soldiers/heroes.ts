/*
 * Builds the rigs for special units and for one oversized beast, as strings of SVG passed to the
 * human, machine and beast plans. Shapes that repeat around a centre are computed: manes from
 * sines and cosines, wheel spokes by rotation. Small functions produce variants of a part, such as
 * near and far legs or two versions of one archer. Everything is evaluated when the module loads,
 * so colours and parts must be declared above the figures that read them. The rigs leave in two
 * tables, heroes and giants.
 */
import { circle, dark, ellipse, line, path, radial, repeat } from '../../kit';
import { bow, gold, muzzle, spark } from '../arms';
import { arm, beard, faceOf, hair, leg, skins, skullOf, torso } from '../people';
import { beast } from '../plans/beast';
import { human } from '../plans/human';
import { machine } from '../plans/machine';
import type { Rig } from '../rig';
import { ball, blob, limb, puff, put, slab } from '../shapes';
import { star } from './age4';

const rock = '#5f9a8e';
/**
 * Takes the path of the cracks and derives their colour from rock, so they follow if the stone is
 * recoloured.
 */
const cracks = (d: string) => line(d, dark(rock, 0.4), 1.8);
/**
 * The crystals on the head come before the skull, which hides their lower ends. The eyes are part
 * of the head, so face is null. The staff crystal spans y -33 to -62, and flashAt places the flash
 * near its middle, at 48.
 */
const golem = human({
  head:
    puff(path('M-10 -38L-16 -58L-2 -46L4 -64L12 -46L24 -56L19 -36Z', '#6ff0b8')) +
    puff(slab('-20 -6, -23 -26, -12 -38, 10 -39, 22 -27, 20 -6, 8 3, -10 3', rock, 4)) +
    cracks('M10 -38L8 -30L14 -26M20 -12L14 -10M-20 -30L-14 -28') +
    puff(path('M-21 -26L-3 -21L15 -27L16 -20L-3 -15L-20 -19Z', dark(rock, 0.2))) +
    path('M-17 -17L-6 -14.6L-8 -9L-16 -10Z', '#c8ffe0') +
    path('M13 -18L1 -14.6L3 -9L12 -10Z', '#c8ffe0') +
    line('M-12 -3L-6 -5L0 -3L7 -5', '#274a44', 2.6) +
    puff(path('M-14 0L10 0L6 12L-2 18L-10 12Z', '#8fd05a')),
  face: null,
  body:
    puff(
      slab('-14 3, -17 -12, -11 -24, 11 -24, 17 -12, 14 3', rock, 4) +
        path('M-16 -22L-6 -26L-4 -18L-14 -14Z', '#8fd05a'),
    ) +
    cracks('M5 -20L3 -12L9 -8M-8 -4L-4 0') +
    puff(slab('-4 -14, 0 -18, 4 -14, 0 -8', '#6ff0b8', 2)),
  arm: puff(slab('-5 -3, 5 -3, 4 9, -4 9', rock, 4) + slab('-6 10, 6 10, 7 18, -7 18', dark(rock, 0.08), 4)),
  leg: puff(slab('-5 0, 5 0, 6 12, -9 12, -10 16, 6 16', rock, 4)),
  weapon:
    puff(line('M0 20L-1 -34', '#5a4a3a', 6)) +
    puff(
      slab('-9 -42, 0 -62, 9 -44, 4 -33, -5 -33', '#6ff0b8', 3) +
        path('M0 -62L9 -44L4 -33L0 -40Z', '#b8ffe0'),
    ),
  flash: spark('#6ff0b8', 30),
  flashAt: [0, 48],
  attack: 'cast',
});

/**
 * The halo comes first so that it shines from behind the glass. The last two digits of each colour
 * are its opacity, falling from aa through 44 to 00, so the glow fades out before the edge of the
 * circle. Here the mask belongs to the head, but the eyes come from face.
 */
const bulb = human({
  head:
    circle(0, -28, 40, radial(['#fff3a0aa', [0.6, '#ffe27a44'], '#ffe27a00'])) +
    puff(path('M-11 -4L11 -4L10 5L-10 5Z', '#a9b5c8') + line('M-11 -1L11 -1M-10 3L10 3', '#6a7894', 2)) +
    puff(blob('-12 -5, -25 -22, -23 -44, 0 -55, 23 -44, 25 -22, 12 -5', '#fff0a0', 0.3)) +
    line('M-6 -35L-5 -43Q-2.5 -49 0 -43Q2.5 -37 5 -43L6 -35', '#ff9a2e', 2.2) +
    path('M-17 -40Q-13 -48 -5 -50', 'none', 'stroke="#ffffff" stroke-width="4" stroke-linecap="round"') +
    puff(
      path('M-24 -30Q-4 -37 22 -32Q26 -24 20 -19Q8 -17 -2 -22Q-12 -17 -22 -20Q-27 -26 -24 -30Z', '#d8402f'),
    ),
  face: { skin: '#ffe88a', brow: '#7a2a1c', iris: '#2f6fd0' },
  body:
    torso(
      '#3f7fe0',
      path('M-8 -17L8 -17L8 -10L0 -3L-8 -10Z', gold) + line('M1 -15L-3 -10L2 -10L-1 -5', '#d8402f', 2),
    ) + puff(path('M-13 -1L13 -1L12 5L0 8L-12 5Z', '#d8402f') + line('M-13 -2L13 -2', gold, 3)),
  arm: arm('#3f7fe0', '#3f7fe0', 10, '#d8402f'),
  leg: leg('#3f7fe0', '#d8402f', 7),
  back: puff(
    path('M-6 -4Q10 -8 18 6Q30 24 34 38Q20 32 12 38Q4 32 -4 34Q-2 14 -6 -4Z', '#d8402f') +
      line('M4 2Q14 18 20 32', '#a82a24', 2),
  ),
  flash: spark('#ffe03a', 34),
  flashAt: [0, -20],
  attack: 'cast',
  restAngles: [-40, 0, -30],
  scale: 1.25,
});

/**
 * Four bars of length 30 cross at the centre and look like eight spokes. They reach 15 outward,
 * slightly past the inner disc of 14.4, so they touch the rim of the wheel. The hub is painted
 * over the crossing.
 */
const spoke = [0, 45, 90, 135].map((t) => put(limb(0, -15, 0, 15, 3.6, 3.6, '#a8663a'), 0, 0, t)).join('');
/**
 * The gunner is put together from single people parts inside the body, because the machine plan
 * has no place for a person. His head is nested in the torso group, so the offset 30, 4 and the
 * scale 0.95 apply to it too. Legs and arm are placed separately and need the same scale by hand.
 * The carriage is painted last and stands in front of him.
 */
const cannon = machine({
  // The gunner stands behind the cannon.
  body:
    put(leg('#4a5a48', '#3a2a24', 6), 26, 2, 0, 0.95) +
    put(leg('#4a5a48', '#3a2a24', 6), 35, 2, 0, 0.95) +
    put(
      torso('#7a9a6a', line('M-13 -3L13 -3', '#5a3420', 4.4) + line('M-11 -21L10 -4', '#5a3420', 3)) +
        put(
          skullOf(skins.fair) +
            beard('moustache', '#2c1a22') +
            puff(
              path('M-24 -22Q-24 -42 0 -44Q24 -43 25 -18L15 -20Q0 -32 -24 -22Z', '#7a9a6a') +
                path('M-5 -36L-1 -40L3 -36L1 -31L-3 -31Z', '#d8402f'),
            ) +
            put(faceOf({ brow: '#2c1a22' })[0]!, -4.5, -19) +
            beard('moustache', '#2c1a22'),
          0,
          -22,
        ),
      30,
      4,
      0,
      0.95,
    ) +
    put(arm(skins.fair, '#7a9a6a', 10), 26, -14, 68, 0.95) +
    puff(limb(-6, 2, 42, 23, 8, 5, '#8a5a34')) +
    puff(path('M-12 -12L4 -12L10 10L-18 10Z', '#8a5a34')),
  height: 24,
  gun: puff(
    limb(16, 0, -40, 0, 19, 14, '#4a5a68') +
      line('M-41 -8L-41 8', '#7a8a98', 6) +
      line('M-14 -8L-14 8M6 -9.6L6 9.6', '#e0a53a', 4) +
      ball(18, 0, 5.4, '#4a5a68'),
  ),
  gunAt: [-8, 18],
  flash: muzzle('#ff7a1f', '#fff3a0', 2),
  flashAt: [-44, 0],
  wheel: puff(ball(0, 0, 19, '#8a5a34') + circle(0, 0, 14.4, '#5a3a24') + spoke + ball(0, 0, 5, '#e0a53a')),
  wheelsAt: [[-8, 20]],
  attack: 'shoot',
  scale: 1.12,
});

const azure = '#5ac0f0';
/**
 * The argument is painted last, over the forehead. It lets both archers share one skull while one
 * wears a helmet and the other a small mark.
 */
const alienHead = (over: string) =>
  puff(
    line('M-8 -40Q-12 -54 -18 -56M8 -40Q12 -54 18 -56', azure, 3.4) +
      ball(-19, -57, 4.4, '#ffe27a') +
      ball(19, -57, 4.4, '#ffe27a'),
  ) +
  puff(path('M16 -20Q34 -34 36 -22Q32 -8 15 -10Z', azure)) +
  puff(blob('-21 -22, -16 -38, 0 -43, 16 -38, 20 -22, 12 -4, 0 2, -14 -3', azure, 0.3)) +
  over;
const [slack, drawn] = bow('#7a52c8', '#7ffcff', 31);
/**
 * The first entry is the bow at rest, the second the bow when drawn. The glow moves from x -3 to
 * -18 and doubles its radius from 4 to 8, following the pull. azureArcher reads the entries by
 * position, so their order matters.
 */
const energyBow: [string, string] = [
  slack + circle(-3, 0, 4, '#7ffcff'),
  drawn + circle(-18, 0, 8, radial(['#ffffff', '#7ffcff00'])),
];
/**
 * The flag swaps headgear, clothes and limbs, and adds the wings on the back. Face, bow, attack
 * and scale are common to both, so a change to those affects the plain and the armoured archer
 * alike.
 */
const azureArcher = (armour: boolean): Rig =>
  human({
    head: alienHead(
      armour
        ? puff(
            path('M-23 -26Q-22 -46 0 -48Q22 -46 23 -24L20 -8L14 -10L14 -25Q0 -34 -16 -26Z', gold) +
              path('M0 -48L-6 -62L0 -56L6 -62Z', '#ff6a4a'),
          ) + puff(slab('0 -40, 4 -36, 0 -31, -4 -36', '#7ffcff', 1))
        : circle(0, -33, 3.4, '#ffe27a'),
    ),
    face: { skin: azure, brow: '#1f5a9a', iris: '#7a2ad0' },
    body: armour
      ? torso(
          gold,
          path('M-8 -21L8 -21L5 -8L0 -4L-5 -8Z', '#ff6a4a') + line('M-13 -1L13 -1', '#a8661c', 3.6),
        ) + puff(slab('-3 -16, 0 -19, 3 -16, 0 -11', '#7ffcff', 1))
      : torso(
          '#f4f6ff',
          path('M-10 -24L10 -24L0 -8Z', '#7a52c8') +
            line('M-13 -2L13 -2', '#7a52c8', 4) +
            circle(0, -2, 3, '#ffe27a'),
        ),
    arm: armour ? arm(azure, gold, 10, '#ff6a4a') : arm(azure, '#f4f6ff', 6),
    leg: armour ? leg('#7a52c8', gold, 8) : leg('#7a52c8', '#f4f6ff', 6),
    back: armour
      ? puff(path('M-4 -8Q20 -28 40 -24Q32 -16 36 -10Q26 -8 28 0Q16 -2 4 8Z', '#7ffcff'))
      : undefined,
    weapon: energyBow[0],
    attackWeapon: energyBow[1],
    attack: 'draw',
    scale: 1.2,
  });

/**
 * The tufts form an open ring behind the face. The last one is at 312 degrees and the first at 40,
 * which leaves a gap at the top for the horns and the green ball.
 */
const lionHead =
  puff(
    repeat(9, (i) => {
      // Steps of 34 degrees starting at 40, converted to radians because Math.sin and Math.cos
      // expect them.
      const t = ((i * 34 + 40) * Math.PI) / 180;
      // Zero degrees points up and angles grow clockwise, hence the sine for x and the subtracted
      // cosine for y. At 40 degrees the tuft lands near 15.5, -20.1. Neighbours are about 12 apart
      // and 17 wide, so they overlap into a closed mane.
      return ball(2 + Math.sin(t) * 21, -4 - Math.cos(t) * 21, 8.6, i % 2 ? '#fff6e2' : gold);
    }),
  ) +
  puff(blob('-24 -6, -20 -22, 0 -28, 18 -22, 22 -4, 16 10, -16 10', '#e8352e', 0.3)) +
  puff(path('M-14 -26Q-18 -40 -8 -38Q-6 -30 -2 -27ZM8 -27Q8 -40 18 -38Q18 -28 14 -24Z', gold)) +
  puff(ball(-2, -26, 5, '#3fc0a0')) +
  [
    [-12, 6.4],
    [6, 7],
  ]
    .map(
      ([x, r]) =>
        puff(ball(x!, -9, r! + 2.4, gold)) +
        circle(x!, -9, r!, '#ffffff') +
        circle(x! - 1.4, -8.6, r! * 0.58, '#2a1440') +
        circle(x! - 0.6, -10.6, 1.5, '#ffffff'),
    )
    .join('') +
  line('M-20 -17Q-12 -22 -6 -17M0 -17Q8 -23 15 -17', '#fff6e2', 3.6) +
  puff(ball(-5, 0, 5.4, '#3fc0a0', 4)) +
  puff(path('M-20 5Q0 0 18 5Q18 16 0 18Q-18 17 -20 5Z', '#fff6e2')) +
  path('M-15 7Q0 4 13 7Q10 13 0 14Q-12 13 -15 7Z', '#8a1f2c') +
  path('M-13 6.6L-9 10L-5 6L-1 10L3 6L7 10L11 6.6Z', '#ffffff');
const dancerLeg = (cloth: string) =>
  puff(
    limb(0, -2, 0, 11, 13, 11, cloth) +
      blob('-8 4, 8 4, 9 13, -9 13', gold, 0.2) +
      blob('7 14, 7 21, -10 21, -12 17, -5 14', '#2c1a22', 0.3),
  );
/**
 * The scales on the body are arcs 14 wide at steps of 16, so 2 units stay free between them. The
 * far legs use the same builder with a darker cloth.
 */
const lionDance = beast({
  body:
    puff(
      blob('-30 -6, -18 -20, 4 -18, 26 -20, 36 -4, 33 14, -28 15', '#e8352e', 0.25) +
        path('M-30 8L34 6L35 16L28 21L22 16L15 22L8 16L1 22L-6 16L-13 22L-20 16L-27 20Z', gold),
    ) +
    [-14, 2, 18]
      .map(
        (x) => puff(line(`M${x - 7} -8Q${x} 2 ${x + 7} -8`, '#fff6e2', 4.6)) + circle(x, -11, 2.6, '#3fc0a0'),
      )
      .join(''),
  height: 38,
  head: lionHead,
  headAt: [-32, 16],
  leg: dancerLeg('#e8352e'),
  farLeg: dancerLeg('#b02422'),
  legsAt: [
    [-18, -17],
    [20, -17],
  ],
  tail: puff(
    path('M-2 -4Q14 -18 22 -26Q32 -20 24 -10Q28 -2 18 2Q8 6 -2 4Z', '#fff6e2') +
      path('M0 -2Q12 -12 20 -18Q22 -10 14 -4Q8 2 0 2Z', gold),
  ),
  tailAt: [33, 6],
  attack: 'rear',
  step: 0.6,
  scale: 1.06,
});

/**
 * Mask, glow and eyes must come in this order. The red glow fades to full transparency over the
 * mask, and the pale eye shapes are slightly larger than the red ones above them, which leaves a
 * thin light border.
 */
const redEye = human({
  head:
    skullOf(skins.fair) +
    hair('short', '#2a2a48') +
    puff(path('M-8 -39Q-18 -52 -4 -54Q8 -52 6 -40Z', '#2a2a48')) +
    puff(path('M-22 -25Q-4 -31 20 -25L19 -13Q8 -11 -2 -15Q-12 -11 -21 -14Z', '#2a2a48')) +
    circle(-12, -19, 9, radial(['#ff5a4acc', '#ff3a2e00'])) +
    circle(5, -19, 10, radial(['#ff5a4acc', '#ff3a2e00'])) +
    path('M-18 -23L-7 -19L-9 -15L-17 -16Z', '#ffe9d8') +
    path('M13 -23L0 -19L2 -15L12 -16Z', '#ffe9d8') +
    path('M-17.4 -21.6L-8 -18.4L-9.4 -16L-16.6 -16.8Z', '#ff2a1e') +
    path('M12.4 -21.6L1 -18.4L2.4 -16L11.6 -16.8Z', '#ff2a1e') +
    line('M-12 -6Q-6 -3 1 -7', '#7c2a2c', 2.4),
  face: null,
  body:
    torso(
      '#2a2a48',
      path('M-9 -19L9 -19L6 -8L0 -3L-6 -8Z', '#ff3a2e') +
        ellipse(0, -12, 5, 3, '#fff3a0') +
        circle(0, -12, 1.6, '#2a2a48'),
    ) + puff(path('M-13 -1L13 -1L12 5L0 8L-12 5Z', '#ff3a2e') + line('M-13 -2L13 -2', '#ffc43a', 3)),
  arm: arm('#2a2a48', '#2a2a48', 10, '#ff3a2e'),
  leg: leg('#2a2a48', '#ff3a2e', 8),
  back: puff(path('M-6 -4Q10 -8 18 6Q30 24 36 36Q24 32 16 40Q8 32 -4 36Q-2 14 -6 -4Z', '#ff5a3a')),
  flash: spark('#ff4a2e', 26),
  flashAt: [0, -18],
  attack: 'punch',
});

const fur = '#e2473a';
/**
 * Colours the mane, the tail and the worried eyebrows, while a lighter blue alternates with it in
 * mane and tail.
 */
const cloudy = '#4a63e0';
/**
 * Nine tufts in steps of 32 degrees run clockwise from 18 to 274, measured from the top. The
 * opening is therefore at the upper left, and the head is painted over the ring. The vertical
 * radius of 27 is larger than the horizontal 25, so the mane is slightly taller than wide.
 */
const mane = repeat(9, (i) => {
  const t = ((i * 32 + 18) * Math.PI) / 180;
  const [x, y] = [8 + Math.sin(t) * 25, -8 - Math.cos(t) * 27];
  return ball(x, y, 11.5, i % 2 ? '#7f9bff' : cloudy);
});
/**
 * squint moves the pupil to the left by that share of the radius. With x 7, r 11 and squint 0.34
 * the pupil is centred at 3.26 and has a radius of 4.62. It stays inside the white at the values
 * used here, but a squint above about 0.54 would push it over the edge.
 */
const googly = (x: number, y: number, r: number, squint: number) =>
  puff(circle(x, y, r, '#ffffff')) +
  circle(x - r * squint, y + r * 0.2, r * 0.42, '#2a1440') +
  circle(x - r * squint + 1.4, y - r * 0.02, r * 0.15, '#ffffff');
/**
 * The claws are a darker shade of the paw colour and are painted last, on top of the paw.
 */
const slipper = (color: string, paw: string) =>
  puff(limb(0, -2, 0, 12, 22, 18, color) + blob('10 12, 12 24, -16 24, -17 16, -8 11', paw, 0.3)) +
  line('M-10 23L-10 18M-3 23L-3 18', dark(paw, 0.3), 2);
/** The beast of the new year. */
const nian = beast({
  body:
    puff(
      blob('-38 -8, -26 -26, 0 -27, 28 -27, 44 -8, 42 14, 24 25, -24 25, -40 12', fur, 0.25) +
        path('M-37 8Q0 18 42 6L38 18Q24 27 0 27Q-24 27 -34 19Z', '#ffd9a0'),
    ) +
    line(
      'M-12 -15a5 5 0 1 1 5 5M8 -15a5 5 0 1 1 5 5M28 -13a5 5 0 1 1 5 5M-2 -1a4 4 0 1 1 4 4M20 0a4 4 0 1 1 4 4',
      gold,
      2.8,
    ) +
    [-26, -14, -2, 10, 22, 34].map((x) => puff(ball(x, -27 + Math.abs(x - 4) * 0.12, 5.4, gold))).join(''),
  height: 41,
  head:
    puff(mane) +
    puff(path('M-12 -24Q-24 -34 -18 -47Q-8 -42 -2 -29ZM8 -29Q12 -43 25 -45Q28 -33 16 -23Z', gold)) +
    line('M-19 -38Q-14 -40 -11 -38M14 -39Q19 -37 23 -38', '#e08a1c', 2.4) +
    puff(blob('-32 0, -29 -20, -8 -31, 16 -27, 26 -6, 20 14, -6 21, -26 14', fur, 0.3)) +
    ellipse(-25, 3, 5, 3.4, '#ff9a9a') +
    ellipse(19, 2, 5, 3.4, '#ff9a9a') +
    googly(-14, -11, 9.4, 0.3) +
    googly(7, -12, 11, 0.34) +
    // Worried eyebrows.
    line('M-25 -20Q-18 -27 -11 -27M4 -29Q13 -29 20 -22', cloudy, 5) +
    puff(ball(-7, 0, 7.4, '#ffb84a', 5)) +
    path('M-24 6Q-6 10 14 5Q13 18 -5 19Q-21 18 -24 6Z', '#8a1f2c') +
    path('M-14 17Q-12 10 -3 11Q5 11 6 16.6Q0 19 -5 19Q-10 19 -14 17Z', '#ff8a9a') +
    puff(
      path(
        'M-13 8.2L-6 8.6L-6.4 14Q-9.6 15.4 -12.6 13.8ZM-4.8 8.6L2 8L1.8 13.6Q-1.4 15.4 -4.6 14Z',
        '#ffffff',
      ),
    ),
  headAt: [-36, 10],
  leg: slipper(fur, gold),
  farLeg: slipper(dark(fur, 0.28), '#c98a22'),
  legsAt: [
    [-22, -17],
    [26, -17],
  ],
  tail: puff(
    [
      [8, -6, 8],
      [18, -14, 10],
      [27, -25, 12],
      [36, -16, 9],
      [34, -34, 9],
    ]
      .map(([x, y, r], i) => ball(x!, y!, r!, i % 2 ? '#7f9bff' : cloudy))
      .join(''),
  ),
  tailAt: [40, 4],
  attack: 'toss',
  step: 1,
  shadow: 60,
  scale: 2.2,
});

/**
 * Both lanxingren entries come from azureArcher, and only the flag tells them apart.
 */
export const heroes: Record<string, Rig> = {
  qingyanwushi: golem,
  dengpaochaoren: bulb,
  yidalipao: cannon,
  lanxingren: azureArcher(false),
  lanxingren_pifu1: azureArcher(true),
  wushiyingsui: lionDance,
  hongyanchaoren: redEye,
};
/** The beast of the new year has its own atlas, because its parts are large. */
export const giants: Record<string, Rig> = { nianshou: nian };
/**
 * Passes on the function imported from ./age4, so that import has to stay as long as this export
 * does.
 */
export { star };
