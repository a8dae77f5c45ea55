/** Heads, faces and limbs of people. They look to the left. The joint of a head is the neck. */
import { circle, dark, ellipse, line, mix, path } from '../kit';
import { ball, blob, limb, puff, softPath } from './shapes';

export const skins = {
  fair: '#ffd2ab',
  tan: '#f0ac78',
  brown: '#b9754c',
  dark: '#8a5238',
  pale: '#ffe3d0',
  green: '#8fd05a',
  blue: '#7fc4f2',
};

export interface FaceOptions {
  skin?: string;
  brow?: string;
  iris?: string;
  /** Raised eyebrows and a smile instead of a frown. */
  mild?: boolean;
}

/**
 * Outline points around the neck at (0, 0). As y grows downwards, the top of the skull is at -38.
 */
const skull = '-20 -19, -16 -33, -1 -38, 14 -33, 19 -19, 16 -6, 5 0, -9 0, -18 -7';

/** A bare head with an ear. Hair, hats and beards are drawn over it. */
export function skullOf(skin: string): string {
  // The ear goes first, so that the skull covers its inner part. The reddish hollow comes last and
  // lies over both.
  return puff(
    ball(16.5, -16, 5, skin, 5.5) +
      blob(skull, skin, 0.35) +
      ellipse(17, -16, 2.2, 2.8, mix(skin, '#c2452d', 0.35)),
  );
}

/** Returns the looks of a face: calm, shouting, knocked out and blinking. The joint is between the eyes. */
export function faceOf({
  brow = '#5a3320',
  iris = '#4a2a1a',
  mild = false,
  skin = skins.fair,
}: FaceOptions = {}): string[] {
  // The white is taller than wide, and iris and pupil sit 0.9 left of its centre, which turns the
  // gaze to the left. With r = 4.4 the iris has a radius of about 3.3 and the pupil 1.8.
  const eye = (x: number, r: number) =>
    ellipse(x, 0, r, r * 1.22, '#ffffff') +
    circle(x - 0.9, 0.5, r * 0.74, iris) +
    circle(x - 0.9, 0.5, r * 0.42, '#1d0f14') +
    circle(x - 0.1, -1.3, r * 0.3, '#ffffff');
  // A positive tilt lifts the outer ends and lowers the inner ones, which makes a frown: tilt 1.8
  // at y -7 gives -8.8 outside and about -5.7 inside. A negative tilt reverses the slope.
  const brows = (tilt: number, y: number) =>
    line(`M-11.5 ${y - tilt}L-4.6 ${y + tilt * 0.7}`, brow, 3) +
    line(`M2.6 ${y + tilt * 0.7}L11.2 ${y - tilt}`, brow, 3.2);
  const blush = mix(skin, '#ff5a6a', 0.42);
  const cheeks = circle(-11.5, 8, 2.7, blush, 'opacity=".7"') + circle(10.5, 8, 3.1, blush, 'opacity=".7"');
  const nose = ellipse(-3.4, 5.2, 2.9, 2.3, mix(skin, '#d9532e', 0.32));
  // The left eye is smaller because it is the far one on a head that looks left.
  const eyes = eye(-7.6, 3.9) + eye(6, 4.4);
  const closed = line('M-11 .5Q-7.6 3.4 -4.4 .5M2 .5Q6 3.8 10 .5', '#3a1d22', 2);
  const smile =
    path('M-8.5 9.6Q-2 12 5 9.2Q3.4 15.4 -2.4 15.2Q-7.2 14.8 -8.5 9.6Z', '#7c1f2c') +
    path('M-7.6 10Q-2 12 4.2 9.8L3.6 11.6Q-2 13.4 -7 11.8Z', '#ffffff');
  const grin = mild ? line('M-6.6 10.6Q-2 14 3 10.4', '#7c2a2c', 2) : smile;
  const shout =
    path('M-8.6 9.2Q-2 6.8 5 9Q7 17.6 -2 17.8Q-10.2 17.6 -8.6 9.2Z', '#7c1f2c') +
    ellipse(-2, 15.4, 4, 2, '#ff7a78') +
    path('M-7.6 9.4Q-2 7.6 4.2 9.2L4 10.9Q-2 10 -7.6 11Z', '#ffffff');
  // The eyes of the knocked-out look are two chevrons that point at each other, above a wavy
  // mouth.
  const out =
    line('M-11 -3L-5 .2L-11 3.2M10.5 -3L3.5 .2L10.5 3.2', '#3a1d22', 2.3) +
    line('M-7 12.5Q-4.6 9.5 -2.2 12Q0 14.2 3 11.2', '#7c2a2c', 2.1);
  const arches = (y: number) =>
    line(`M-11.6 ${y + 1}Q-8.4 ${y - 2} -4.8 ${y}M2.4 ${y}Q6.6 ${y - 2.4} 11 ${y + 1}`, brow, 2.8);
  const calm = mild ? arches(-7.6) : brows(1.8, -7);
  // Later strings cover earlier ones, so the cheeks lie at the bottom. Blinking repeats the calm
  // look except for the eyes, so nothing else jumps when the two are swapped. The knocked-out look
  // has the same brows for mild and stern faces.
  return [
    cheeks + eyes + nose + calm + grin,
    cheeks + eyes + nose + (mild ? arches(-9.4) : brows(2.6, -6)) + shout,
    cheeks + out + nose + brows(-1.5, -7.4),
    cheeks + closed + nose + calm + grin,
  ];
}

export function hair(shape: 'wild' | 'short' | 'bob' | 'mohawk' | 'long' | 'knot', color: string): string {
  const crown = '-20 -22, -21 -33, -10 -41, 5 -42, 18 -36, 22 -22';
  // Closes the crown with a hairline across the forehead; "short" and "knot" share it.
  const fringe = `${crown}, 20 -11, 15 -13, 14 -22, 6 -28, -4 -26, -12 -29`;
  switch (shape) {
    case 'wild': {
      const d =
        'M-21 -20Q-27 -28 -22 -33Q-25 -40 -15 -40Q-15 -47 -5 -44Q1 -51 8 -44Q17 -48 19 -39Q27 -38 23 -29Q30 -23 24 -17Q27 -8 19 -5Q14 -6 15 -15Q16 -24 9 -27Q6 -22 1 -27Q-4 -21 -8 -27Q-14 -21 -16 -26Q-17 -21 -21 -20Z';
      return puff(
        path(d, color) +
          line('M-10 -41Q-6 -36 -7 -31M4 -43Q7 -38 5 -31M15 -38Q18 -32 15 -27', dark(color, 0.22), 1.6),
      );
    }
    case 'mohawk':
      return puff(
        path(
          'M-13 -33Q-18 -46 -9 -45Q-6 -54 3 -49Q12 -54 15 -44Q26 -43 22 -32Q27 -22 18 -20Q16 -31 3 -35Q-6 -36 -13 -33Z',
          color,
        ),
      );
    case 'long':
      return puff(blob(`${crown}, 25 -8, 24 8, 15 10, 13 -6, 14 -22, 6 -28, -4 -26, -12 -29`, color, 0.4));
    case 'bob':
      return puff(blob(`${crown}, 24 -6, 17 0, 13 -8, 14 -20, 5 -26, -6 -25, -13 -27`, color, 0.4));
    case 'knot':
      // The knot is drawn before the hair, which hides its lower edge.
      return puff(ball(8, -45, 7, color)) + puff(blob(fringe, color, 0.4));
    default:
      return puff(blob(fringe, color, 0.4));
  }
}

export function beard(shape: 'full' | 'long' | 'moustache' | 'goatee', color: string): string {
  switch (shape) {
    case 'long':
      return puff(
        path(
          'M-20 -12Q-13 -9 -9 -9Q-3 -5 4 -9Q11 -9 16 -14Q19 -2 10 4Q6 14 -5 20Q-6 13 -11 10Q-20 2 -20 -12Z',
          color,
        ),
      );
    case 'moustache':
      return puff(
        path(
          'M-6 -10Q0 -8 6 -8Q13 -7 13 -13Q17 -3 6 -3Q-1 -3 -4 -6Q-8 -2 -14 -3Q-22 -4 -20 -12Q-16 -7 -6 -10Z',
          color,
        ),
      );
    case 'goatee':
      return puff(path('M-12 -3Q-5 -1 2 -3Q1 7 -6 9Q-11 6 -12 -3Z', color));
    default:
      return puff(
        path(
          'M-20 -16Q-16 -11 -10 -10Q-4 -6 3 -10Q10 -10 15 -18Q19 -19 19 -12Q18 1 9 4Q4 9 -4 6Q-9 8 -13 2Q-20 -1 -20 -16Z',
          color,
        ),
      );
  }
}

/** An arm that hangs down. The hand is 15 below the shoulder. */
export function arm(skin: string, sleeve = '', length = 8, glove = skin): string {
  // The length is that of the sleeve, not of the arm: 8 of 12 leaves the forearm bare. The sleeve
  // is wider than the arm and covers it, and the hand is drawn over both.
  return puff(
    limb(0, 0, 0, 12, 8.4, 7, skin) +
      (sleeve && limb(0, 0, 0, length, 9.6, 9.2, sleeve)) +
      ball(0, 14.6, 5.1, glove),
  );
}

/** A leg. The sole is 18 below the hip. */
export function leg(trousers: string, shoe: string, boot = 0): string {
  // The boot is the height of a shaft above y 13: boot 6 covers the trousers from y 7 down to the
  // shoe, and 0 draws no shaft.
  return puff(
    limb(0, 0, 0, 12, 9.8, 8.4, trousers) +
      (boot ? limb(0, 13 - boot, 0, 13, 9.4, 9.4, shoe) : '') +
      path(softPath('4.8 11.5, 5.2 17.6, -3 18, -8.8 17.4, -7.8 13, -2 11', 0.3), shoe) +
      path('M-9 16.6Q-2 18.2 5.2 16.9L5 18.2L-8.2 18.2Z', dark(shoe, 0.35)),
  );
}

/** Outline of a body, from the hip at (0, 0) to the neck. */
export const trunk = '-12.5 2, -13 -8, -11 -20, -5 -25, 5 -25, 11 -20, 13 -8, 12.5 2, 0 5';
/**
 * The extra drawing follows the trunk inside the same puff, so it lies on the cloth.
 */
export const torso = (color: string, over = ''): string => puff(blob(trunk, color, 0.3) + over);

/**
 * The trunk in skin colour is a puff of its own. The fur over it starts lower on the left and
 * leaves that shoulder bare. The triples are x, y and radius of the spots.
 */
export const pelt = (skin: string, fur: string): string =>
  puff(blob(trunk, skin, 0.3)) +
  puff(
    path(
      'M-12 -18Q-2 -14 4 -25L11 -21Q15 -9 14 5L10 3L7 8L3 4L-1 9L-5 4L-9 8L-11 3L-14 5Q-15 -8 -12 -18Z',
      fur,
    ) +
      [
        [-6, -8, 2],
        [4, -13, 2.2],
        [7, -3, 2.3],
        [-3, 0, 1.7],
        [0, -6, 1.2],
      ]
        .map(([x, y, r]) => circle(x!, y!, r!, dark(fur, 0.4)))
        .join('') +
      line('M-12.6 -1.5Q0 1.5 13.6 -1.5', dark(fur, 0.5), 2.6),
  );
