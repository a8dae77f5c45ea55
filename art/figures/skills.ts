/**
 * Machines that the player's skills send into battle. They look to the right. The tank's blade is at x = 150, where its
 * skills hit enemies.
 */
import { circle, dark, ellipse, light, line, path, radial } from '../kit';
import { type Motion, type Moves, wave } from './motion';
import type { Part, Rig } from './rig';
import { ball, blob, limb, puff, put, slab } from './shapes';

/**
 * The tank is built while the module loads, so these colours and the three drawing functions below
 * must be declared before it. The function that throws the pieces can follow later, because
 * function declarations are hoisted.
 */
const olive = '#7f9a4a';
const iron = '#4a5068';
const earth = '#a8805a';

/**
 * One bolt is drawn above the centre and turned in steps of 60 degrees. With r = 19 the bolts sit
 * 6.84 from the centre, inside a disc of radius 11.78. They stay outside the puff, so they get no
 * rim of their own.
 */
const roadWheel = (r: number): string =>
  puff(ball(0, 0, r, '#5a6480') + circle(0, 0, r * 0.62, light(olive, 0.1))) +
  [0, 60, 120, 180, 240, 300]
    .map((turn) => put(circle(0, -r * 0.36, r * 0.1, dark(olive, 0.5)), 0, 0, turn))
    .join('');
/**
 * The five uneven corners are multiples of r, so every size has the same outline. The low tension
 * of 0.2 rounds them more than the default would.
 */
const clod = (r: number): string =>
  puff(
    blob(
      [
        [-r, 0],
        [-r * 0.5, -r * 0.9],
        [r * 0.6, -r * 0.8],
        [r, r * 0.2],
        [r * 0.2, r * 0.8],
      ],
      earth,
      0.2,
    ),
  );
/**
 * The three balls share one puff, so light and shade follow their joint outline and not each ball.
 */
const dust = (r: number): string =>
  puff(
    ball(-r * 0.5, 0, r * 0.6, '#dcc6a4') +
      ball(r * 0.4, 2, r * 0.66, '#dcc6a4') +
      ball(0, -r * 0.4, r * 0.62, '#dcc6a4'),
    1.4,
  );

/** A tank that pushes earth in front of it. */
const tank: Rig = (() => {
  // Length of the loop. The waves below use this period or a whole fraction of it, down to step /
  // 6 = 0.1, so each completes whole swings and the loop closes without a jump. Keep to such
  // fractions when changing one.
  const step = 0.6;
  // The wheels are 44 apart. With a radius of 19 this leaves a gap of 6 between neighbours.
  const wheels = [-112, -68, -24, 20, 64];
  // The body has no art and is never drawn. It is a joint that carries hull, gun and turret, and
  // through the turret the flag, so they all bounce together. Tracks, wheels and blade have no
  // parent and keep their own motion. The z values, not the array, decide what covers what: flag,
  // gun, turret, hull, tracks, wheels, blade.
  const parts: Part[] = [
    { name: 'ground', x: -10, art: ellipse(0, 0, 150, 18, '#2a1440', 'opacity=".28"'), z: -9, sharpness: 1 },
    { name: 'body', y: 30 },
    {
      name: 'tracks',
      y: 30,
      art:
        puff(
          path('M-120 -28Q-156 -26 -156 0Q-154 27 -122 28L72 28Q100 27 104 0Q100 -27 72 -28Z', '#3a3f54'),
        ) +
        line(
          'M-120 -22Q-149 -21 -149 0Q-148 21 -122 22L72 22Q93 21 97 0Q93 -21 72 -22Z',
          '#6a7390',
          4,
          'stroke-dasharray="6 7"',
        ),
      z: 1,
    },
    {
      name: 'hull',
      on: 'body',
      art:
        puff(slab('-150 -16, -140 -56, -96 -66, 66 -66, 112 -34, 104 -14', olive, 10), 1.6) +
        path('M-146 -22L106 -22L104 -12L-150 -12Z', dark(olive, 0.28)) +
        puff(slab('66 -58, 98 -36, 60 -36, 48 -58', dark(olive, 0.14), 4)) +
        circle(98, -28, 8, dark(olive, 0.5)) +
        circle(98, -28, 5.6, '#fff3a0') +
        path(
          'M-60 -50L-55.500 -39L-44 -38L-53 -31L-50 -20L-60 -26L-70 -20L-67 -31L-76 -38L-64.500 -39Z',
          '#ffffff',
          'opacity=".95"',
        ),
      z: 0,
    },
    {
      name: 'gun',
      on: 'body',
      x: 4,
      y: 88,
      art:
        puff(limb(0, 0, 128, -10, 20, 15, dark(olive, 0.12)), 1.2) +
        puff(limb(118, -9, 142, -11, 25, 25, iron), 1.2),
      z: -1,
    },
    {
      name: 'turret',
      on: 'body',
      x: -24,
      y: 66,
      art:
        puff(blob('-70 2, -62 -36, -20 -50, 34 -46, 58 -16, 54 4', light(olive, 0.06), 0.25), 1.6) +
        puff(slab('-34 -47, -28 -60, 4 -60, 10 -47', dark(olive, 0.1), 4)) +
        line('M-60 -18L50 -14', dark(olive, 0.3), 3, 'opacity=".5"') +
        circle(20, -28, 6, '#9fe4ff'),
      z: -0.5,
    },
    {
      name: 'flag',
      on: 'turret',
      x: -58,
      y: 34,
      art: puff(
        line('M0 0L-4 -58', iron, 3.4) +
          path('M-4 -58Q-24 -64 -44 -54L-36 -45L-44 -36Q-22 -44 -3 -36Z', '#e8503c'),
      ),
      z: -2,
    },
    {
      name: 'blade',
      x: 122,
      y: 34,
      art: puff(
        path('M-10 -42Q12 -46 22 -40Q6 -2 30 32L4 34Q-14 0 -10 -42Z', '#ffc43a') +
          path('M6 -41L22 -40Q6 -2 30 32L20 33Q-4 -2 6 -41Z', '#3a3f54'),
        1.3,
      ),
      z: 2,
    },
  ];
  // Each key must be the name of a part, or assembling the figure throws. The loops below add the
  // keys for wheels, clods and dust together with their parts.
  const moves: Moves = {
    body: { y: wave(step / 2, 2.2, 0, 0, step), angle: wave(step, 1.1) },
    gun: { angle: wave(step / 2, 1.6, 0.2, 0, step) },
    flag: { angle: wave(step / 2, 7, 0.3, 8, step) },
    blade: { y: wave(step / 4, 1.5, 0, 0, step) },
    tracks: { scaleY: wave(step / 6, 0.02, 0, 1, step) },
  };
  // Angles count counter-clockwise, so -360 rolls the wheel to the right. A full turn per loop
  // ends where it began, and linear easing keeps the speed even across the seam.
  wheels.forEach((x, i) => {
    parts.push({ name: `wheel${i}`, x, y: 30, art: roadWheel(19), z: 1.5 });
    moves[`wheel${i}`] = { angle: `0 0, ${step} -360 linear` };
  });
  // The delays are 0, 3, 6, 2, 5, 1 and 4 sevenths of the loop. Since 3 and 7 share no factor,
  // each delay occurs once and neighbouring clods don't rise in sequence. Another number of clods
  // needs a multiplier that keeps this true. The remainders of i also vary the size (9, 13 or 17),
  // the distance and the height.
  for (let i = 0; i < 7; i++) {
    const delay = ((i * 3) % 7) / 7;
    parts.push({ name: `clod${i}`, x: 146 + (i % 3) * 8, y: 8, art: clod(9 + (i % 3) * 4), z: 3 });
    moves[`clod${i}`] = cycle(delay, step, {
      x: [0, 34 + (i % 3) * 12],
      y: [0, 30 + (i % 4) * 12, -8],
      angle: [0, -260],
    });
  }
  // The same spacing trick with fifths: delays of 0, 2, 4, 1 and 3. Odd puffs lie in front of the
  // tank and even ones behind it, so it seems to drive inside the cloud. They drift to the left,
  // against the direction of travel.
  for (let i = 0; i < 5; i++) {
    parts.push({
      name: `dust${i}`,
      x: -150 + i * 12,
      y: 12,
      art: dust(22 + (i % 3) * 5),
      z: i % 2 ? 3 : -3,
      sharpness: 1.2,
    });
    moves[`dust${i}`] = {
      ...cycle(((i * 2) % 5) / 5, step, { x: [0, -80], y: [0, 26, 44], angle: [0, 40] }),
    };
  }
  return { parts, motions: { fly: { duration: step, moves } } };
})();

/**
 * A single flight of a piece. The first and last values needn't match, because the piece jumps
 * back to its start once per period.
 */
interface Throw {
  x: [number, number];
  /** Start, highest point, end. */
  y: [number, number, number];
  angle: [number, number];
}

/** Throws a piece up in a loop. `delay` shifts the loop by a fraction of its period, 0 to 1. */
function cycle(delay: number, period: number, { x, y, angle }: Throw): Moves[string] {
  // The time within the loop at which the piece jumps back and starts again.
  const start = delay * period;
  const r3 = (value: number) => Math.round(value * 1000) / 1000;
  const linearLoop = (from: number, to: number) => {
    // The value at both ends of the loop, which must agree for a seamless repeat. With delay 0.5,
    // period 0.6 and a path from 0 to 40 it is 20. The keys become "0 20, 0.3 40 linear, 0.301 0
    // hold, 0.6 20 linear": finish the flight, jump back within a thousandth, then fly the first
    // half. Without a delay the jump falls on the seam itself, so two keys are enough.
    const cut = from + (to - from) * (1 - delay);
    return delay
      ? `0 ${r3(cut)}, ${r3(start)} ${to} linear, ${r3(start + 0.001)} ${from} hold, ${period} ${r3(cut)} linear`
      : `0 ${from}, ${period} ${to} linear`;
  };
  // A wave has one low level, so start and end are replaced by their mean. For [0, 30, -8] that is
  // -4, and the wave swings by 17 around 13, from -4 up to 30. Both scales use the same period and
  // shift and range from 0.1 to 1, so a piece is smallest at its lowest point, and full size at
  // the top.
  const middle = (y[0] + y[2]) / 2;
  return {
    x: linearLoop(...x),
    angle: linearLoop(...angle),
    y: wave(period, (y[1] - middle) / 2, delay + 0.5, (y[1] + middle) / 2),
    scaleX: wave(period, 0.45, delay + 0.5, 0.55),
    scaleY: wave(period, 0.45, delay + 0.5, 0.55),
  };
}

/** A heavy gun at the edge of the lane that fires once. */
const cannon: Rig = {
  parts: [
    { name: 'ground', art: ellipse(0, 0, 92, 14, '#2a1440', 'opacity=".28"'), z: -9, sharpness: 1 },
    {
      name: 'barrel',
      x: -6,
      y: 62,
      angle: 7,
      art:
        puff(
          path('M-62 -22Q-74 0 -62 22L96 17L96 -17Z', '#5a6480') +
            path('M-44 -24L-28 -23L-28 23L-44 24Z', '#ffc43a') +
            path('M24 -21L36 -20L36 20L24 21Z', '#ffc43a') +
            path('M92 -22L112 -22L112 22L92 22Z', '#3a3f54'),
          1.6,
        ) + ellipse(112, 0, 6, 15, '#20162e'),
      z: 0,
    },
    {
      name: 'carriage',
      y: 34,
      art: puff(slab('-86 22, -70 12, 10 -24, 36 -20, 42 6, -40 26', '#a4673a', 6), 1.4),
      z: 1,
    },
    {
      name: 'wheel',
      x: 8,
      y: 34,
      art:
        puff(ball(0, 0, 34, '#7a4a2c') + circle(0, 0, 24, '#e8c48a')) +
        [0, 45, 90, 135].map((turn) => put(line('M-24 0L24 0', '#7a4a2c', 6), 0, 0, turn)).join('') +
        puff(ball(0, 0, 9, '#ffc43a')),
      z: 2,
    },
    {
      name: 'muzzle',
      x: 118,
      y: 74,
      art:
        path(
          'M0 -20L46 -52L44 -22L104 -26L60 -4L128 10L58 14L84 44L34 24L8 44Z',
          radial(['#fff3a0', [0.5, '#ffb52e'], '#ff5a1f'], 0.1, 0.5, 0.9),
        ) + path('M0 -10L34 -26L34 -10L70 -8L38 4L60 20L20 14L4 22Z', '#fffbe0'),
      z: 4,
    },
    {
      name: 'smoke',
      x: 130,
      y: 76,
      art: puff(ball(-20, 6, 26, '#c8c0cc') + ball(18, 4, 30, '#c8c0cc') + ball(0, -18, 26, '#c8c0cc'), 1.6),
      z: 3,
      sharpness: 1.2,
    },
    {
      name: 'shell',
      x: 110,
      y: 52,
      art:
        path('M-10 -24Q-200 -16 -330 0Q-200 16 -10 24Z', '#ff9a2e', 'opacity=".55"') +
        path('M0 -14Q-130 -10 -220 0Q-130 10 0 14Z', '#fff3a0', 'opacity=".9"') +
        puff(
          path('M-26 -20L18 -20Q50 -14 56 0Q50 14 18 20L-26 20Z', '#4a5068') +
            path('M-14 -20L-4 -20L-4 20L-14 20Z', '#ffc43a'),
          1.3,
        ) +
        path('M70 -56Q104 0 70 56Q88 0 70 -56Z', '#ffffff', 'opacity=".8"'),
      z: 5,
      sharpness: 1.5,
    },
  ],
  motions: {
    fly: {
      duration: 1.4,
      moves: {
        barrel: { x: '0 -34, .06 -40 out, .5 0 over', angle: '0 6, .5 0 over' },
        carriage: { x: '0 -14, .08 -22 out, .5 0' },
        wheel: { x: '0 -14, .08 -22 out, .5 0', angle: '0 30, .08 40 out, .5 0' },
        muzzle: {
          scaleX: '0 .8, .07 1.4 out, .2 .4',
          scaleY: '0 .8, .07 1.3 out, .2 .3',
          alpha: '0 1, .14 1, .2 0',
        },
        smoke: {
          x: '0 0, 1.2 70 out',
          y: '0 0, 1.2 40 out',
          scaleX: '0 .3, .4 1.3 out, 1.2 1.7',
          scaleY: '0 .3, .4 1.3 out, 1.2 1.7',
          alpha: '0 0, .06 .95, .4 .8, 1.2 0',
        },
        // As fast as the attack moves along the lane.
        shell: { x: '0 0, 1.4 3360 linear' },
      },
    },
  },
};

/**
 * Kept apart from the plane's drawing so that it can be squeezed on its own while the plane sways.
 */
const propeller = ellipse(0, 0, 5, 44, '#ffffff', 'opacity=".55"') + puff(ball(2, 0, 8, '#ffc43a'));
/**
 * Later shapes cover earlier ones: the tail fin goes behind the fuselage, the near wing in front
 * of it. Each puff gives its piece a separate rim. The nose ends at x = 118, and the propeller's
 * joint depends on that.
 */
export const plane = (color: string): string =>
  puff(path('M-126 -14L-150 -58L-118 -58L-86 -18Z', dark(color, 0.1)), 1.3) +
  puff(path('M-140 -10Q-60 -34 40 -34Q104 -30 118 0Q104 26 40 28Q-60 26 -140 -10Z', color), 1.8) +
  path('M-104 2Q0 24 106 16Q80 28 40 28Q-40 26 -104 2Z', '#fff3d8', 'opacity=".8"') +
  puff(path('M-4 -32Q10 -58 40 -54Q60 -48 62 -33Z', '#9fe4ff'), 1.2) +
  puff(path('M-40 0L-78 40L-36 42L44 6Z', dark(color, 0.16)), 1.3) +
  path('M-118 -46L-128 -46L-121 -33L-110 -33Z', '#ffffff') +
  circle(80, -8, 6, '#ffffff') +
  circle(82, -8, 3.4, '#2a1440') +
  line('M74 -18L90 -14', dark(color, 0.5), 4);
/**
 * The propeller's height swings between 0.3 and 1.1 in periods of 0.1. Nine of them fit into the
 * loop of 0.9, so a new duration must again be a multiple of 0.1.
 */
const flying: Motion = {
  duration: 0.9,
  moves: {
    body: { y: wave(0.9, 4), angle: wave(0.9, 1.6, 0.2, -2) },
    propeller: { scaleY: wave(0.1, 0.4, 0, 0.7, 0.9) },
  },
};
/**
 * The propeller hangs on the body, 4 units beyond the nose, and so follows its bobbing and
 * tilting.
 */
const bomber: Rig = {
  parts: [
    { name: 'body', art: plane('#e8503c') },
    { name: 'propeller', on: 'body', x: 122, art: propeller, z: 1 },
  ],
  motions: { fly: flying },
};

/**
 * Two names share one tank object, so a change to either changes both.
 */
export const skills: Record<string, Rig> = {
  skill_tsunami: tank,
  skill_tank: tank,
  skill_cannon: cannon,
  skill_plane: bomber,
};
