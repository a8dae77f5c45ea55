/** Effects on soldiers and buildings. The origin is the ground below them. A soldier is about 100 high. */
import { at, circle, dark, ellipse, emoji, line, path, radial } from '../kit';
import { aura, breathe, buff, burst, circling, hidden, loopTime, once, pop, sign } from './effect_kit';
import { type Motion, type Moves, wave } from './motion';
import type { Part, Rig } from './rig';
import { ball, blob, puff, put, slab } from './shapes';

// ---------------------------------------------------------------- drawings; the `tint` of a part colours the white ones

const icon = (name: string, size: number) => at(emoji(name, { size }), 0, 0);
/**
 * White in the middle and fully transparent at the edge, so it has no visible rim and takes its
 * colour from the `tint` of the part.
 */
const glow = (radius: number) => circle(0, 0, radius, radial(['#ffffff', [0.3, '#ffffffaa'], '#ffffff00']));
const twinkle = (size: number) =>
  path(
    `M0 ${-size}Q1.6 -1.6 ${size} 0Q1.6 1.6 0 ${size}Q-1.6 1.6 ${-size} 0Q-1.6 -1.6 0 ${-size}Z`,
    '#ffffff',
  );
/**
 * Points up, because y grows downwards inside a drawing, while the y of a part grows upwards.
 * `jiangdigongji` turns it by 180 degrees to match pieces that sink.
 */
const chevron = puff(line('M-7 4L0 -4L7 4', '#ffffff', 5), 0.6);
const streak = path('M-20 0Q4 -3.4 20 0Q4 3.4 -20 0Z', '#ffffff');
/**
 * Nearly clear in the middle, so that the soldier stays visible. At y 52 its half height of 56
 * covers -4 to 108, a whole soldier.
 */
const bubble =
  ellipse(0, 0, 45, 56, radial(['#ffffff00', [0.62, '#ffffff16'], [0.9, '#ffffff88'], '#ffffffdd'])) +
  path('M-30 -26Q-22 -44 -4 -47Q-20 -36 -25 -22Z', '#ffffff', 'opacity=".85"');
const ring = ellipse(0, 0, 40, 11, 'none', 'stroke="#ffffff" stroke-width="5"');
const bolt = path(
  'M4 -15L-8 3L-1 3L-5 15L8 -4L1 -4Z',
  '#ffffff',
  'stroke="#ffffff" stroke-width="2" stroke-linejoin="round"',
);
const drop = puff(path('M0 -9Q9 3 6 7Q0 12 -6 7Q-9 3 0 -9Z', '#f0304a'), 0.6);
const shard = puff(slab('-4 5, -5 -8, 0 -17, 5 -8, 4 5', '#9fecff', 2), 0.6);
/**
 * Both layers stand near the origin and reach upwards. So the waves of `scaleY` in `yizhiranshao`
 * stretch the flame from its foot.
 */
const flame =
  path(
    'M0 2Q-13 0 -11 -13Q-10 -20 -5 -24Q-5 -18 -2 -17Q-1 -28 6 -34Q5 -25 9 -20Q15 -10 10 -3Q7 2 0 2Z',
    '#ff7a1f',
  ) + path('M0 1Q-7 -1 -6 -8Q-5 -13 0 -17Q1 -13 4 -11Q8 -5 5 -1Q3 1 0 1Z', '#ffe03a');
/**
 * The stalk end is at the origin, so `x` and `y` are the point where the leaf is attached. Note
 * that `turn` comes first here, but after the position in `put`.
 */
const leaf = (turn: number, x: number, y: number) =>
  put(path('M0 0Q-6 -7 0 -15Q6 -7 0 0Z', '#6fdc4a') + line('M0 0L0 -10', '#2f8a2c', 1), x, y, turn);
/**
 * The leaves are placed by hand on points of the stem, for example (27, -33) at its right bend. If
 * the path of the stem changes, they have to move with it.
 */
const vine =
  puff(
    line('M-30 0Q-34 -14 -16 -16Q14 -20 26 -30Q30 -42 8 -44Q-18 -46 -22 -56Q-20 -66 -4 -66', '#3fa83a', 6),
  ) +
  leaf(-50, -22, -16) +
  leaf(30, 10, -20) +
  leaf(70, 27, -33) +
  leaf(-20, -4, -45) +
  leaf(-80, -22, -57) +
  leaf(40, 0, -66);
/**
 * The dashes of the second line mark the links, so it must follow the same curve as the thick line
 * below it. The curve is lowest in its middle, at (-5 + 2 * 15 - 5) / 4 = 5, and the lock hangs
 * there at y 6.
 */
const chain =
  puff(line('M-34 -5Q0 15 34 -5', '#ffb52e', 9)) +
  line('M-34 -5Q0 15 34 -5', '#a8621c', 3, 'stroke-dasharray="1 8"') +
  put(icon('locked', 24), 0, 6);
const rock =
  puff(blob('-24 8, -20 -14, -2 -22, 18 -16, 25 4, 14 18, -14 18', '#9a8878', 0.15)) +
  line('M-8 -18L-4 -6L-12 2M12 -12L8 0', dark('#9a8878', 0.4), 2.4);
const rubble = puff(
  [
    [-26, 0, 8],
    [-12, 4, 6],
    [14, 3, 7],
    [28, -1, 6],
    [2, 7, 5],
  ]
    .map(([x, y, r]) => ball(x!, y!, r!, '#9a8878', r! * 0.8))
    .join(''),
);
/**
 * The circle consists of two half arcs, because SVG draws nothing for an arc that ends where it
 * starts. The four ticks run from 32 to 14 and so cross the circle of radius 24.
 */
const target =
  line(
    'M-24 0A24 24 0 1 0 24 0A24 24 0 1 0 -24 0M0 -32L0 -14M0 32L0 14M-32 0L-14 0M32 0L14 0',
    '#ff3a3a',
    4,
  ) + circle(0, 0, 3.4, '#ff3a3a');
/**
 * A crescent that bends around the origin without touching it. So when `cut` changes the angle of
 * the part, it swings around the centre of the blow like a blade.
 */
const sweep =
  path('M-44 26Q-40 -34 20 -44Q48 -44 54 -30Q34 -36 16 -26Q-18 -10 -44 26Z', '#ffffff') +
  path('M-40 18Q-30 -24 18 -36Q36 -38 46 -32Q30 -33 14 -24Q-16 -10 -40 18Z', '#fff3a0');

// ---------------------------------------------------------------- the effects on soldiers

const stars = burst('star', twinkle(11), 8, 62, 50, 0.5, 0xffe27a);
/**
 * The keys in the motion must match the names of the parts, so `stars.parts` and `stars.moves`
 * belong together. The collision vanishes at .38, the light at .4 and the stars at .5, the
 * duration given to `burst` above.
 */
const hurt: Rig = {
  parts: [
    { name: 'light', y: 50, art: glow(40), tint: 0xfff3a0 },
    { name: 'hit', y: 50, art: icon('collision', 74), z: 2 },
    ...stars.parts,
  ],
  motions: {
    hurt_effect: once(0.5, {
      light: {
        scaleX: '0 .3, .12 1.3 out, .4 .4',
        scaleY: '0 .3, .12 1.3 out, .4 .4',
        alpha: '0 1, .14 1, .4 0',
      },
      hit: {
        scaleX: '0 .2, .14 1.1 out, .36 .9',
        scaleY: '0 .2, .14 1.1 out, .36 .9',
        angle: '0 -20, .3 12 out',
        alpha: '0 1, .22 1, .38 0',
      },
      ...stars.moves,
    }),
  },
};

/** A flash where an attack hits. Short and with few parts, because many are on the screen at once. */
const hitFlash = (size: number, seconds: number): Motion => {
  // Shared by the light and the star: both reach full size within .05 seconds and then shrink to
  // half. For the critical hit that is 1.35 and then 0.675.
  const grow = `0 .4, .05 ${size} out, ${seconds} ${size * 0.5}`;
  const ray = (angle: number): Moves[string] => {
    // The 14 must equal the one added to the part's `angle` in `sparks`, or the streaks wouldn't
    // point where they fly. For 20 the turn is 34 degrees, and with size 1 the ray ends at about x
    // 46, y 31.
    const turn = ((angle + 14) / 180) * Math.PI;
    const reach = 56 * size;
    return {
      x: `0 0, ${seconds} ${Math.cos(turn) * reach} out`,
      y: `0 0, ${seconds} ${Math.sin(turn) * reach} out`,
      scaleX: `0 .5, .06 ${size * 1.2} out, ${seconds} .1`,
      scaleY: `0 ${size}, ${seconds} .3`,
    };
  };
  // The keys must be the names of the parts of `sparks`. The rays are numbered by their index in
  // `rays` in both places.
  return once(seconds, {
    light: { scaleX: grow, scaleY: grow, alpha: `0 1, .06 1, ${seconds} 0` },
    star: {
      scaleX: grow,
      scaleY: grow,
      angle: `0 0, ${seconds} 24 out`,
      alpha: `0 1, ${seconds * 0.6} 1, ${seconds} 0`,
    },
    ...Object.fromEntries(rays.map((angle, i) => [`ray${i}`, ray(angle)])),
  });
};
/**
 * Degrees, 72 apart, so the rays are spread evenly. `hitFlash` reads this array when it is called,
 * so it can stand above it, but `sparks` calls it while the module loads and must stay below.
 */
const rays = [20, 92, 164, 236, 308];
/**
 * The parts have no `x` or `y`, so the flash is centred on the origin itself, not at 50 like
 * `hurt`. Both motions move the same parts; the critical one is 1.35 times as large and lasts
 * longer.
 */
const sparks: Rig = {
  parts: [
    { name: 'light', art: glow(34), tint: 0xffe27a, z: 0, sharpness: 1 },
    {
      name: 'star',
      art:
        path('M0 -34L7 -11L29 -19L14 0L32 16L9 11L0 33L-8 11L-31 17L-14 0L-28 -20L-7 -11Z', '#ffb52e') +
        path(
          'M0 -20L4.500 -7L17 -11L8 0L19 9L5.500 6.500L0 20L-5 6.500L-18 10L-8 0L-17 -12L-4.500 -7Z',
          '#fffbe0',
        ),
      z: 2,
    },
    ...rays.map(
      (angle, i): Part => ({ name: `ray${i}`, angle: angle + 14, art: streak, tint: 0xfff3a0, z: 1 }),
    ),
  ],
  motions: {
    hit: hitFlash(1, 0.2),
    critical: hitFlash(1.35, 0.32),
  },
};

/**
 * `angle` turns the whole blow. The crescent sweeps 100 degrees in the first .2 seconds, then
 * drifts 12 more while it fades and flattens. `cut(150)` goes from 220 to 120 and then to 108.
 */
const cut = (angle: number): Motion =>
  once(0.46, {
    sweep: {
      angle: `0 ${angle + 70}, .2 ${angle - 30} out, .46 ${angle - 42}`,
      scaleX: '0 .5, .14 1.25 out, .46 1.1',
      scaleY: '0 .5, .14 1.25 out, .46 .5',
      alpha: '0 0, .05 1, .22 1, .46 0',
    },
    light: {
      scaleX: '0 .2, .16 1.1 out, .4 .2',
      scaleY: '0 .2, .16 1.1 out, .4 .2',
      alpha: '0 0, .08 .8, .4 0',
    },
  });
const slashes: Rig = {
  skins: ['001'],
  parts: [
    { name: 'light', y: 50, art: glow(40), tint: 0xffe27a },
    { name: 'sweep', y: 50, art: sweep, z: 1 },
  ],
  motions: { attack_01: cut(0), attack_02: cut(150) },
};

/**
 * The 1.1 is also the duration of `generate` below. With a longer time here, the hearts would be
 * cut off before they have faded.
 */
const hearts = burst('heart', icon('sparkling-heart', 22), 6, 46, 52, 1.1);
/**
 * Has a `generate` like the effects made by `buff`, but no `idle`, so all parts have faded at 1.1
 * seconds. The big heart has a higher z than the small ones and stays in front of them.
 */
const healing: Rig = {
  parts: [
    { name: 'aura', art: aura, tint: 0x6ff07a, z: -1 },
    { name: 'light', y: 46, art: glow(52), tint: 0x8affa0, z: 0 },
    { name: 'cross', y: 54, art: icon('green-heart', 42), z: 4 },
    ...hearts.parts,
  ],
  motions: {
    generate: once(1.1, {
      aura: {
        scaleX: '0 .2, .4 1.3 out, 1.1 1.5',
        scaleY: '0 .2, .4 1.3 out, 1.1 1.5',
        alpha: '0 0, .2 1, .7 1, 1.1 0',
      },
      light: {
        scaleX: '0 .3, .3 1 out, 1.1 .8',
        scaleY: '0 .2, .35 1.3 out, 1.1 1.4',
        alpha: '0 0, .25 .9, .7 .7, 1.1 0',
      },
      cross: {
        scaleX: '0 0, .3 1.1 over, .8 1, 1.1 .5',
        scaleY: '0 0, .34 1.1 over, .8 1, 1.1 .5',
        y: '0 -16, .35 0 out, 1.1 34 in',
        alpha: '0 0, .1 1, .8 1, 1.1 0',
      },
      ...hearts.moves,
    }),
  },
};

/**
 * The target shrinks from 2.2 to .9 and finishes its turn at .4 seconds. The light stays invisible
 * until .38, so it flashes just as the target settles.
 */
const aim: Rig = {
  parts: [
    { name: 'target', y: 52, art: target, z: 3 },
    { name: 'light', y: 52, art: glow(16), tint: 0xff4a4a, z: 2 },
  ],
  // The animation may loop, so nothing is visible in most of its three seconds.
  motions: {
    generate: once(3, {
      target: {
        scaleX: '0 2.2, .35 .9 in, .45 1.08 out, .9 1, 1.1 .6',
        scaleY: '0 2.2, .35 .9 in, .45 1.08 out, .9 1, 1.1 .6',
        angle: '0 90, .4 0 out',
        alpha: '0 0, .2 1, .9 1, 1.1 0',
      },
      light: {
        alpha: '0 0, .38 0, .44 1, .7 0',
        scaleX: '0 .4, .38 .4, .7 2 out',
        scaleY: '0 .4, .38 .4, .7 2 out',
      },
    }),
  },
};

/**
 * `y` is relative to the part, so the rock at 84 falls from 234. It lands at .26, is flattest at
 * .3, bounces up by 10 and rests at .42. The rubble appears between .26 and .3 to fit the landing.
 * The fade ends at .6, together with the "generate" of `buff`.
 */
const falling: Moves[string] = {
  y: '0 150, .26 0 in, .34 10 out, .42 0 in',
  scaleX: '0 1, .24 .9, .3 1.3 out, .42 1',
  scaleY: '0 1, .24 1.15, .3 .7 out, .42 1',
  angle: '0 60, .26 0, .6 -8',
  alpha: '0 1, .48 1, .6 0',
};

/**
 * The first five rigs define their own motions; the others come from `buff`. A part meant for one
 * of its two motions is hidden in the other, like the rock in "idle" and the wind of `jisu` in
 * "generate". To loop smoothly, "idle" must end as it began: shorter waves fit a whole number of
 * times into `loopTime`, such as 1.6 / 0.4 = 4, and staggered curves finish earlier, the last wind
 * at 2 * .3 + .55 = 1.15.
 */
export const soldierEffects: Record<string, Rig> = {
  guangxiao: slashes,
  hurt_effect: hurt,
  hit_spark: sparks,
  shengminghuifu: healing,
  zhasha: aim,
  bingdongxinxing: buff({
    light: 0x6fd8ff,
    sign: {
      name: 'ice',
      y: 2,
      art: [
        [-26, 2, -24, 1],
        [-12, 5, -8, 1.5],
        [6, 6, 5, 1.2],
        [20, 4, 18, 1.5],
        [32, 1, 32, 0.9],
      ]
        .map(([x, y, t, s]) => put(shard, x, y, t, s))
        .join(''),
      z: 3,
      life: { alpha: wave(loopTime, 0.1, 0, 0.9) },
    },
    swarm: { art: icon('snowflake', 15), count: 4, from: 84, rise: -62 },
  }),
  jiangdigongji: buff({
    light: 0xb06af0,
    sign: sign('#a05ae8', put(icon('dagger', 23), 0, 0, 180), 'harms'),
    swarm: { art: put(chevron, 0, 0, 180), tint: 0xc97aff, from: 90, rise: -58, count: 4 },
  }),
  jianshang: buff({
    light: 0x5ab0ff,
    sign: sign('#3f8fff', icon('shield', 22)),
  }),
  jianshe: buff({
    light: 0xff9a3c,
    sign: sign('#ffa53c', icon('bomb', 23)),
  }),
  jingu: buff({
    light: 0xffc43a,
    sign: {
      name: 'chain',
      y: 42,
      art: chain,
      z: 4,
      life: { scaleX: wave(loopTime, 0.03, 0, 1), y: wave(loopTime / 2, 1, 0, 0, loopTime) },
      birth: { ...pop(), scaleX: '0 2, .3 .9 in, .5 1 over' },
    },
    more: [
      {
        name: 'chain2',
        y: 22,
        art: chain,
        z: 3,
        life: { scaleX: wave(loopTime, -0.03, 0, 0.94) },
        birth: { ...pop(0.1), scaleX: '0 2, .4 .86 in, .6 .94 over' },
      },
    ],
  }),
  jisu: buff({
    light: 0xffe23a,
    sign: sign('#ffe04a', icon('high-voltage', 23)),
    more: [0, 1, 2].map((i) => ({
      name: `wind${i}`,
      y: 26 + i * 24,
      art: streak,
      tint: 0xfff6b0,
      z: 2,
      birth: { alpha: hidden },
      life: {
        x: `0 -34, ${i * 0.3} -34, ${i * 0.3 + 0.55} 44 in`,
        alpha: `0 0, ${i * 0.3} 0, ${i * 0.3 + 0.2} .9, ${i * 0.3 + 0.55} 0`,
      },
    })),
  }),
  jushichongzhuang: buff({
    sign: { name: 'rock', y: 84, art: rock, z: 5, life: { alpha: hidden }, birth: falling },
    more: [
      {
        name: 'rubble',
        art: rubble,
        z: 3,
        birth: {
          alpha: '0 0, .26 0, .3 1',
          scaleX: '0 .2, .26 .2, .44 1 over',
          scaleY: '0 .2, .26 .2, .44 1 over',
        },
      },
      ...circling('dizzy', icon('star', 15), 106, 24, 3),
    ],
  }),
  lianshe: buff({
    light: 0x6fe05a,
    sign: sign(
      '#5fc84a',
      put(
        [-32, 0, 32]
          .map((turn) =>
            put(
              path('M0 -17L6 -7L2 -7L2 10L-2 10L-2 -7L-6 -7Z', '#eaffd8') +
                path('M-5 13L-2 6L2 6L5 13L0 10Z', '#5fc84a'),
              turn * 0.24,
              0,
              turn,
            ),
          )
          .join(''),
        0,
        3,
        0,
        0.8,
      ),
    ),
  }),
  mabi: buff({
    light: 0xffe23a,
    more: [
      [-24, 62, 20],
      [20, 78, -16],
      [-10, 30, -30],
      [26, 36, 26],
    ].map(([x, y, angle], i) => ({
      name: `bolt${i}`,
      x,
      y,
      angle,
      art: bolt,
      tint: i % 2 ? 0xffffff : 0xffe23a,
      z: 3,
      birth: pop(i * 0.07),
      life: {
        alpha: `0 0, ${0.1 + i * 0.3} 1 hold, ${0.24 + i * 0.3} 0 hold, ${0.3 + i * 0.3} 1 hold, ${0.42 + i * 0.3} 0 hold`,
        scaleX: wave(0.4, 0.2, 0, 1, loopTime),
      },
    })),
  }),
  qingtengchanrao: buff({
    light: 0x6fdc4a,
    sign: {
      name: 'vine',
      art: vine,
      z: 3,
      life: { scaleX: wave(loopTime, 0.04, 0, 1), angle: wave(loopTime, 1.5) },
      birth: { scaleY: '0 0, .5 1 over', scaleX: '0 .6, .4 1', alpha: '0 0, .06 1' },
    },
  }),
  shengmingzhidun: buff({
    sign: { name: 'bubble', y: 52, art: bubble, tint: 0x7affb0, z: 3, life: breathe },
  }),
  shixue: buff({
    light: 0xf0304a,
    swarm: { art: drop, count: 5 },
    sign: sign('#ff5a6a', icon('drop-of-blood', 22)),
  }),
  wudi: buff({
    light: 0xffc43a,
    sign: { name: 'bubble', y: 52, art: bubble, tint: 0xffd84a, z: 3, life: breathe },
    more: circling('star', icon('star', 17), 52, 46, 4),
  }),
  yizhiranshao: buff({
    light: 0xff6a2e,
    more: [
      [-27, 0, 1],
      [-9, -4, 1.25],
      [10, -4, 1.15],
      [28, 0, 0.95],
    ].map(([x, y, size], i) => ({
      name: `flame${i}`,
      x,
      y,
      art: put(flame, 0, 0, 0, size),
      z: 3,
      birth: pop(i * 0.06),
      life: {
        scaleY: wave(loopTime / 4, 0.16, i * 0.23, 1, loopTime),
        scaleX: wave(loopTime / 4, -0.08, i * 0.23, 1, loopTime),
        angle: wave(loopTime / 2, 5, i * 0.2, 0, loopTime),
      },
    })),
    sign: sign('#ff8a3c', icon('fire', 23)),
  }),
  yunxuan: buff({ more: circling('star', icon('star', 17), 106, 26, 4) }),
  zhongji: buff({
    light: 0xff5a3a,
    sign: sign('#ff7a4a', icon('oncoming-fist', 23)),
  }),
};

// ---------------------------------------------------------------- buildings

const confetti = burst('bit', twinkle(14), 12, 150, 80, 1.1, 0xffe27a);
/** The upgrade of a building: light rises from the ground, and stars fly off. */
const upgrade: Rig = {
  parts: [
    { name: 'aura', art: put(aura, 0, 0, 0, 2.6), tint: 0xffd84a, z: -2 },
    {
      name: 'beam',
      art: path(
        'M-78 0L-62 -190Q0 -206 62 -190L78 0Q0 26 -78 0Z',
        radial(['#fffbe0dd', [0.6, '#ffe27a88'], '#ffd23a00'], 0.5, 0.95, 0.95),
      ),
      z: -1,
    },
    { name: 'ring', art: put(ring, 0, 0, 0, 2.1), tint: 0xffffff, z: 2 },
    { name: 'ring2', art: put(ring, 0, 0, 0, 2.1), tint: 0xffe27a, z: 2 },
    {
      name: 'arrow',
      y: 92,
      art: puff(
        path('M0 -46L42 0L19 0L19 36L-19 36L-19 0L-42 0Z', '#ffc43a') +
          path('M0 -32L25 -6L12 -6L12 28L-12 28L-12 -6L-25 -6Z', '#fff3a0'),
      ),
      z: 5,
    },
    ...confetti.parts,
  ],
  motions: {
    animation: once(1.3, {
      aura: {
        scaleX: '0 .1, .35 1.1 out, 1.3 1.2',
        scaleY: '0 .1, .35 1.1 out, 1.3 1.2',
        alpha: '0 0, .15 1, .9 1, 1.3 0',
      },
      beam: {
        scaleY: '0 0, .4 1.08 out, 1.3 1',
        scaleX: '0 1.1, .4 .9, 1.3 .5 in',
        alpha: '0 0, .12 1, .8 1, 1.3 0',
      },
      ring: {
        y: '0 0, .9 170 out',
        scaleX: '0 .3, .2 1.1 out, .9 .6',
        scaleY: '0 .3, .2 1.1 out, .9 .6',
        alpha: '0 0, .1 1, .6 1, .9 0',
      },
      ring2: {
        y: '0 0, .25 0, 1.1 150 out',
        scaleX: '0 .3, .25 .3, .45 1.1 out, 1.1 .5',
        scaleY: '0 .3, .25 .3, .45 1.1 out, 1.1 .5',
        alpha: '0 0, .25 0, .35 1, .8 1, 1.1 0',
      },
      arrow: {
        y: '0 -60, .38 12 out, .5 0, .95 4, 1.3 60 in',
        scaleX: '0 .2, .3 .8, .4 1.2, .55 1, 1.3 .7',
        scaleY: '0 .2, .28 1.4, .42 .85, .56 1, 1.3 1.2',
        alpha: '0 0, .12 1, 1 1, 1.3 0',
      },
      ...confetti.moves,
    }),
  },
};
/**
 * In the motion of `upgrade`, all parts have faded by 1.3 seconds. The second ring repeats the
 * first one .25 seconds later and climbs 150 instead of 170. The confetti is made for 1.1 seconds
 * and ends a little earlier.
 */
export const buildingEffects: Record<string, Rig> = { jianzhushengji: upgrade };
