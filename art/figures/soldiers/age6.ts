/*
 * Produces modern foot soldiers and two vehicles, one on wheels and one in the air. Weapons and
 * repeated details are prepared first as SVG strings, then human or machine receives them together
 * with the points where flashes, wheels, rotors and guns belong. Those points are plain numbers
 * copied from the drawings, with y counted upwards, so lengthening a barrel or moving an axle
 * calls for a matching change in the figure. The finished rigs leave through the default export.
 */
import { circle, dark, ellipse, line, path } from '../../kit';
import { muzzle, spark, steel } from '../arms';
import { arm, beard, hair, leg, skins, skullOf, torso } from '../people';
import { human } from '../plans/human';
import { machine } from '../plans/machine';
import type { Rig } from '../rig';
import { rows } from '../rows';
import { ball, blob, limb, puff, put, slab } from '../shapes';

const olive = '#6f8a4a';
/**
 * Shared by the minigun, the rifle and the drone, so a new value changes the metal of all three.
 */
const gunmetal = '#4a5068';

/**
 * Plate, pockets and belt are given to torso as extra art over the coat. The pockets are a darker
 * shade of the plate colour, so they stay visible whichever plate is chosen, unless it is nearly
 * black already.
 */
const vest = (coat: string, plate: string) =>
  torso(
    coat,
    path('M-10 -22L10 -22L12 0L-12 0Z', plate) +
      path('M-10 -12L-3 -12L-3 -4L-10 -4ZM0 -12L8 -12L8 -4L0 -4Z', dark(plate, 0.2)) +
      line('M-13 1L13 1', '#3a3328', 4.4),
  );
const knife =
  puff(path('M-4 -4L-4 -26Q-3 -35 5 -38Q7 -20 4 -4Z', '#e4ebf7')) +
  puff(limb(0, -3, 0, 7, 6, 5, '#2f3242') + line('M-6 -4L6 -4', '#5a6078', 3.6));
/**
 * The scarf is painted over the lower part of the skull and the beret over its top, leaving the
 * space between them for the face. The shield's window follows its plate in the sum, since the
 * dark plate would otherwise cover it.
 */
const commando = human({
  head:
    skullOf(skins.tan) +
    puff(path('M-20 -12Q-4 -4 18 -14Q20 0 8 4Q-4 7 -14 2Q-20 -3 -20 -12Z', '#39415a')) +
    puff(
      path('M-22 -24Q-26 -40 -8 -42Q14 -48 30 -36Q34 -28 22 -22Q0 -33 -22 -24Z', '#d8402f') +
        line('M-21 -24Q0 -32 21 -21', '#39415a', 4),
    ) +
    circle(-9, -34, 3, '#ffc43a'),
  face: { skin: skins.tan, brow: '#2c1a22' },
  body: vest('#5a6a88', '#39415a'),
  arm: arm(skins.tan, '#5a6a88', 9, '#2f3242'),
  leg: leg('#5a6a88', '#2f3242', 6),
  weapon: knife,
  shield:
    puff(path('M-12 -22Q0 -26 12 -22L13 18Q0 24 -13 18Z', '#39415a')) +
    puff(path('M-9 -18Q0 -21 9 -18L9 -6L-9 -6Z', '#a8e4ff')) +
    line('M-7 2L7 2M-7 8L7 8', '#ffffff', 2.6),
  attack: 'chop',
  restAngles: [26, -60, -46],
});

/**
 * The two outer barrels come first and the thicker, lighter one last, which makes it look nearest.
 * The clamps and the housing follow, and the housing begins at y -14 so that it closes over the
 * lower ends of the barrels. The longest barrel ends at -46, matched by a flash at 48.
 */
const minigun =
  puff(
    limb(-3.6, -14, -3.6, -44, 4, 4, '#7a849c') +
      limb(3.6, -14, 3.6, -44, 4, 4, '#7a849c') +
      limb(0, -14, 0, -46, 4.6, 4.6, '#9aa5bf'),
  ) +
  puff(line('M-7 -38L7 -38M-7 -22L7 -22', gunmetal, 4)) +
  puff(slab('-8 10, -9 -14, 9 -14, 8 10', gunmetal, 4)) +
  puff(slab('8 -6, 18 -6, 18 8, 8 8', olive, 3)) +
  line('M-5 -8L5 -8M-5 -2L5 -2', '#ffc43a', 2.4);
/**
 * The ammunition belts are the same path drawn twice at the same width: solid yellow, then brown
 * dashes 1.4 long with gaps of 3.4, so that a yellow round shows between brown links every 4.8
 * units. The two path strings must stay identical, or the dashes will slip off the belt.
 */
const gunner = human({
  head:
    skullOf(skins.brown) +
    hair('mohawk', '#2c1a22') +
    puff(
      path('M-22 -20Q0 -34 21 -20L21 -13Q0 -26 -22 -13Z', '#e8503c') +
        path('M19 -19L35 -27L31 -17L39 -10L20 -13Z', '#e8503c'),
    ) +
    puff(line('M-3 -6L-16 -5', '#8a5a34', 5)) +
    circle(-18, -5, 2.4, '#ff7a2e'),
  face: { skin: skins.brown, brow: '#20121a' },
  body: torso(
    '#f2ece0',
    line('M-11 -22L12 -3M10 -23L-12 -3', '#ffc43a', 5.4) +
      line('M-11 -22L12 -3M10 -23L-12 -3', '#a86a1c', 5.4, 'stroke-dasharray="1.4 3.4"') +
      line('M-13 0L13 0', '#3a3328', 4.4),
  ),
  arm: arm(skins.brown, skins.brown, 6, '#3a3f54'),
  leg: leg('#4f6fa8', '#3a3328', 6),
  weapon: minigun,
  flash: muzzle('#ff8a1f', '#fff3a0', 1.1),
  flashAt: [0, 48],
  back: puff(slab('-4 -14, 10 -16, 12 12, -2 14', '#3a3f54', 4)),
  attack: 'shoot',
  restAngles: [-46, 136, -66],
});

/**
 * The muzzle piece ends at y -64, and the sniper's flash sits at 66. The scope is set to the left
 * of the barrel at x -7, with its lens at the front end.
 */
const rifle =
  puff(limb(0, -10, 0, -58, 3.8, 3.4, gunmetal) + line('M0 -58L0 -64', '#2a2d3c', 5.6)) +
  puff(path('M-3.6 -26L3.6 -26L4 -2L7 18L-3 19L-4 0Z', '#7a6a3a')) +
  puff(limb(-7, -8, -7, -24, 5.4, 6.6, '#2a2d3c')) +
  circle(-7, -26, 2.6, '#7fe0ff');
/**
 * Used for the hood, the torso and the sleeves of the sniper, while the grass blades have two
 * greens of their own so that they stand out against it.
 */
const moss = '#7fa046';
/** Blades of grass. `places` holds x, y and angle of each. */
const tufts = (places: string) =>
  rows<[number, number, number]>(places)
    .map(([x, y, turn], i) =>
      put(path('M-3 2Q-4 -8 0 -14Q4 -8 3 2Z', i % 2 ? '#5c7f30' : '#a4bf5a'), x, y, turn),
    )
    .join('');
/**
 * Eight blades follow the edge of the hood: the first, "-20 -30 -50", stands at x -20, y -30 and
 * leans 50 degrees to the left, and the angles grow to 120 on the far side. On the torso the
 * angles are near 180, so the blades hang down. Light and dark alternate by position in the list,
 * so inserting a blade swaps the colours of those after it.
 */
const sniper = human({
  head:
    skullOf(skins.fair) +
    puff(path('M-24 -16Q-26 -44 2 -46Q26 -42 25 -12Q26 2 18 5L12 0L15 -18Q0 -30 -17 -22Z', moss)) +
    puff(tufts('-20 -30 -50, -14 -39 -30, -4 -44 -8, 8 -44 12, 18 -37 35, 24 -26 65, 26 -12 90, 22 2 120')) +
    path('M-19 -5L-8 -3L-9 0L-18 -1ZM6 -3L15 -6L15 -2L7 0Z', '#3f5a2a'),
  face: { skin: skins.fair, brow: '#5a4a1c' },
  body: torso(moss, tufts('-7 -15 186, 6 -15 174, -11 -6 190, -4 -4 184, 4 -6 178, 11 -4 170')),
  arm: arm(skins.fair, moss, 10, '#5a4a2c'),
  leg: leg('#6a8238', '#5a4a2c', 5),
  weapon: rifle,
  flash: muzzle('#ffb02e'),
  flashAt: [0, 66],
  attack: 'shoot',
});

/**
 * All sizes derive from r, so the wheel can be resized with one number. The bolts are one circle
 * turned about the hub in steps of 72 degrees. With r 12 the rim is 6.7 in radius and the bolts
 * lie 4.1 from the centre with a radius of 1.3, so they end at 5.4, inside the rim.
 */
const wheel = (tyre: string, rim: string, r = 11) =>
  puff(ball(0, 0, r, tyre) + circle(0, 0, r * 0.56, rim)) +
  [0, 72, 144, 216, 288].map((t) => put(circle(0, -r * 0.34, r * 0.11, dark(rim, 0.5)), 0, 0, t)).join('');
/**
 * The wheels are mounted at y 12 and have a radius of 12, which sets them on the ground line;
 * change one number and the other must follow. The gun slot holds the striped wedge at the front,
 * in keeping with the 'ram' attack. The star is moved and shrunk by a raw transform attribute,
 * passed as the third argument of path.
 */
const armoured = machine({
  body:
    puff(
      slab('-40 2, -30 -18, 20 -20, 38 -8, 40 10, -42 10', olive, 6) +
        path('M-40 2L40 2L40 8L-42 8Z', dark(olive, 0.2)),
    ) +
    puff(slab('-28 -5, -22 -14, -8 -14, -8 -5', '#9fe4ff', 3)) +
    path(
      'M2 -12L5 -5L12 -4L7 1L8 8L2 4L-4 8L-3 1L-8 -4L-1 -5Z',
      '#ffffff',
      'transform="translate(12 1) scale(.9)"',
    ) +
    puff(blob('-14 -19, -10 -31, 10 -32, 18 -20', dark(olive, 0.08), 0.2)) +
    circle(-38, -1, 3, '#fff3a0'),
  height: 24,
  wheel: wheel('#2f3242', '#a9b5c8', 12),
  wheelsAt: [
    [-25, 12],
    [2, 12],
    [28, 12],
  ],
  gun: puff(
    path('M8 -9L-10 -12L-20 14L-12 16L8 10Z', '#ffc43a') +
      path('M-4 -11L-14 16L-8 16L2 -10Z', '#2f3242') +
      line('M-12 -12L-22 15', steel, 4),
  ),
  gunAt: [-40, -6],
  top: puff(line('M0 0L2 -22', '#2f3242', 2.2) + path('M2 -22L18 -18L3 -12Z', '#d8402f')),
  topAt: [14, 28],
  flash: spark('#ffb02e', 20),
  flashAt: [-16, 0],
  attack: 'ram',
  scale: 1.05,
});

/**
 * The arms are drawn before the hull so that it covers their inner ends. One rotor drawing serves
 * both sides: the posts stand at x -40 and 40 and reach y -20, and the rotors are mounted at 22,
 * just above them. Unlike the other machines here, this one sets gunBehind.
 */
const drone = machine({
  flies: true,
  body:
    puff(
      limb(-10, -4, -40, -14, 7, 5, '#e8eefc') +
        limb(10, -4, 40, -14, 7, 5, '#e8eefc') +
        line('M-40 -12L-40 -20M40 -12L40 -20', gunmetal, 6),
    ) +
    puff(
      blob('-24 0, -18 -14, 0 -18, 18 -14, 24 0, 14 12, -14 12', '#e8eefc', 0.25) +
        path('M-24 -1Q0 5 24 -1L22 4Q0 10 -22 4Z', '#ff7a3c'),
    ) +
    puff(ball(-9, -3, 8.6, '#2a2d3c')) +
    circle(-10.4, -3, 4.8, '#ff4a3a') +
    circle(-12, -5, 1.7, '#ffffff') +
    line('M-15 14L-19 24M15 14L19 24M-25 24L-13 24M13 24L25 24', gunmetal, 3.4),
  height: 50,
  rotor: ellipse(0, 0, 24, 3.4, '#ffffff', 'opacity=".9"') + puff(ball(0, 0, 3.4, '#ff7a3c')),
  rotorsAt: [
    [-40, 22],
    [40, 22],
  ],
  gun: puff(limb(4, 0, -14, 0, 7, 6, gunmetal)),
  gunAt: [-8, -14],
  gunBehind: true,
  flash: muzzle('#4ad0ff', '#ffffff', 0.9),
  flashAt: [-15, 0],
  attack: 'shoot',
});

/**
 * The pink liquid reuses the lower outline of the glass and must change with it. Its surface is at
 * y -13, halfway down the slope from 4 -22 to 13 -4, where the glass is 8.5 from the middle; the
 * liquid's 8.4 just fits. Bubbles come last so that they show through.
 */
const flask =
  puff(
    path('M-4 -32L4 -32L4 -22L13 -4Q14 4 6 5L-6 5Q-14 4 -13 -4L-4 -22Z', '#d8f4ff') +
      path('M-8.4 -13L8.4 -13L13 -4Q14 4 6 5L-6 5Q-14 4 -13 -4Z', '#ff6ad0'),
  ) +
  line('M-5 -33L5 -33', '#ffffff', 4) +
  circle(-3, -4, 2.2, '#ffe0f6') +
  circle(4, -8, 1.6, '#ffe0f6') +
  circle(2, 0, 1.5, '#ffe0f6');
const curls = '#ff8a2e';
/**
 * The hair is split in two because of the paint order: the first group lies behind the skull and
 * gives the outline, the second is added after it and falls over the forehead and side. The
 * goggles follow both, so no curl covers them. The flash, at 26, lies in the neck of the flask and
 * not beyond its mouth at y -33.
 */
const mad = human({
  head:
    puff(
      ball(22, -22, 10, curls) +
        ball(25, -10, 8, curls) +
        ball(18, -33, 8, curls) +
        ball(-20, -24, 7, curls) +
        ball(-21, -14, 6, curls),
    ) +
    skullOf(skins.pale) +
    puff(
      ball(17, -28, 7, curls) +
        ball(20, -18, 6.4, curls) +
        path('M-2 -37Q-8 -50 2 -54Q0 -46 6 -44Q6 -50 11 -50Q8 -42 6 -37Z', curls),
    ) +
    puff(
      ellipse(-10, -32, 7.6, 6.4, '#7a52c8') +
        ellipse(6, -33, 8.2, 6.8, '#7a52c8') +
        line('M13 -32L20 -27', '#4a3070', 4),
    ) +
    ellipse(-10, -32, 4.8, 4, '#aaf6d0') +
    ellipse(6, -33, 5.4, 4.4, '#aaf6d0'),
  face: { skin: skins.pale, brow: '#c2562a', iris: '#7a52c8' },
  body:
    puff(
      path('M-11 -21Q0 -28 11 -21Q15 -6 17 11Q0 16 -17 11Q-15 -6 -11 -21Z', '#f4f6ff') +
        path('M-3 -25L5 -25L-4 12L-10 12Z', '#b8c4dc') +
        path('M6 -14L12 -14L12 -7L6 -7Z', '#dfe6f4'),
    ) +
    circle(1, -12, 1.7, '#7a52c8') +
    circle(-2, -4, 1.7, '#7a52c8') +
    circle(-5, 4, 1.7, '#7a52c8'),
  arm: arm('#f4f6ff', '#f4f6ff', 12, '#7a52c8'),
  leg: leg('#4a5068', '#3a2430'),
  weapon: flask,
  flash: spark('#ff6ad0', 28),
  flashAt: [0, 26],
  attack: 'cast',
  restAngles: [-78, 72, -24],
});

export default {
  tezhongbing: commando,
  jiqiangshou: gunner,
  jujishou: sniper,
  xiaoxingzhuangjiache: armoured,
  wurenji: drone,
  kexuekuangren: mad,
} as Record<string, Rig>;
export { beard };
