/** Explosions: a flash, fire, smoke and flying pieces. The origin is on the ground. */
import { circle, dark, ellipse, light, line, linear, n, path, radial } from '../kit';
import type { Key, Moves } from './motion';
import type { Part, Rig } from './rig';
import { ball, puff, slab } from './shapes';

/** The path of uneven flames around the origin. `waist` is the inner radius as a fraction of `reach`. */
function flames(reach: number, tongues: number, waist: number): string {
  // A tongue is two curves: from one notch to the tip, then back to the next notch. The notches
  // lie at `waist`, which should stay below .66, the length of the shortest tongue, or that one no
  // longer sticks out.
  let d = '';
  for (let i = 0; i < tongues; i++) {
    const turn = (i / tongues) * Math.PI * 2 - Math.PI / 2;
    const long = reach * [1, 0.74, 0.9, 0.66, 0.96][i % 5]!;
    // Half the angle of a tongue. With 9 tongues it is 20 degrees, so the first one, which points
    // up at -90, runs from -110 to -70.
    const half = Math.PI / tongues;
    const p = (angle: number, far: number) => `${n(Math.cos(angle) * far)} ${n(Math.sin(angle) * far)}`;
    // Only the first tongue needs a start point. A tongue ends at `turn + half`, which is the next
    // one's `turn - half`, so the outline continues without a gap.
    d += i ? '' : `M${p(turn - half, reach * waist)}`;
    d += `Q${p(turn - half * 0.25, reach * waist * 1.12)} ${p(turn + half * 0.3, long)}`;
    d += `Q${p(turn + half * 0.5, reach * waist)} ${p(turn + half, reach * waist)}`;
  }
  return `${d}Z`;
}

/**
 * The three layers have the same number of tongues, so these point in the same directions. The
 * smallest layer comes last, because it lies on top.
 */
const fire = (reach: number, tongues: number): string =>
  path(flames(reach, tongues, 0.62), radial(['#ffb12e', [0.6, '#ff7a1f'], '#ef4423'])) +
  path(flames(reach * 0.76, tongues, 0.6), radial(['#ffe85a', [0.7, '#ffc02e'], '#ff9a24'])) +
  path(flames(reach * 0.46, tongues, 0.62), radial(['#ffffff', [0.6, '#fffbd0'], '#ffee7a']));

/**
 * Positions and radii are fractions of `r`. The ball on the left reaches .55 + .46 = 1.01, so `r`
 * is about the radius of the whole cloud.
 */
const smoke = (r: number, color: string): string =>
  puff(
    [
      [-0.55, 0.12, 0.46],
      [0.56, 0.16, 0.42],
      [-0.18, -0.36, 0.54],
      [0.34, -0.26, 0.46],
      [0, 0.22, 0.54],
    ]
      .map(([x, y, size]) => ball(x! * r, y! * r, size! * r, color))
      .join(''),
    1 + r / 40,
  );

/**
 * With the small waist of .16, `flames` gives thin rays instead of fire. At .95 of `r` they stay
 * inside the disc of light.
 */
const shine = (r: number): string =>
  circle(0, 0, r, radial(['#ffffff', [0.35, '#fff6c0ee'], [0.7, '#ffd84a66'], '#ffb02e00'])) +
  path(flames(r * 0.95, 8, 0.16), '#ffffff', 'opacity=".85"');
const shock = (r: number): string =>
  ellipse(0, 0, r, r * 0.26, radial(['#ffffff00', [0.7, '#fff3c000'], [0.88, '#fff3c0cc'], '#fff3c000']));
/**
 * Starts at the origin and points along x, so the `angle` of a part gives its direction.
 */
const streak = (length: number): string =>
  path(`M0 -2.4Q${length * 0.8} -2 ${length} 0Q${length * 0.8} 2 0 2.4Z`, '#ffe98a');

/**
 * Returns two shapes, the second one lighter. `beamHit` picks between them with `i % 2`.
 */
const rubble = (color: string, size: number): string[] => [
  puff(
    slab(
      [
        [-size, size * 0.3],
        [-size * 0.4, -size * 0.8],
        [size * 0.7, -size * 0.6],
        [size, size * 0.4],
        [0, size * 0.8],
      ],
      color,
      3,
    ),
  ),
  puff(
    slab(
      [
        [-size * 0.8, -size * 0.4],
        [size * 0.3, -size * 0.9],
        [size * 0.7, size * 0.5],
        [-size * 0.4, size * 0.6],
      ],
      light(color, 0.16),
      3,
    ),
  ),
];
/**
 * `length` is half the length of the beam: `beam(30)` is 60 wide.
 */
const beam = (length: number): string =>
  puff(slab(`${-length} -5, ${length} -4, ${length - 4} 5, ${-length + 5} 4`, '#a4673a', 2)) +
  line(`M${-length + 8} 0L${length - 10} 0`, dark('#a4673a', 0.3), 1.6);

interface Blast {
  /** Approximate radius. */
  size: number;
  /**
   * Duration, not counting `start`. Some keys of a blast have fixed times: the fire peaks at .1,
   * which has to come before its next key at .3 of `seconds`. So this must be more than a third of
   * a second.
   */
  seconds: number;
  smoke: string;
  /** Drawings of the flying pieces, used in turn. */
  pieces: string[];
  /** Number of flying pieces. */
  count: number;
}

/** A number from 0 to 1 that looks random but is always the same for `i`. */
const spread = (i: number, step = 0.618): number => (i * step + 0.13) % 1;

/** One explosion at (x, y) that begins after `start` seconds. `suffix` keeps the names of its parts unique. */
function blast({ size, seconds, smoke: color, pieces, count }: Blast, start = 0, x = 0, y = 0, suffix = '') {
  const parts: Part[] = [];
  const moves: Moves = {};
  // Converts a time within the blast to a time in the motion: with `start` .45, `at(0.1)` is 0.55.
  // Rounding removes the stray digits of floating point.
  const at = (time: number) => Math.round((start + time) * 1000) / 1000;
  // Gives a late blast a key at 0, where the alpha of its parts is 0, so they are invisible until
  // it begins. Without a `start`, this key would fall on the same time as `at(0)`.
  const wait = (first: number): Key[] => (start ? [[0, first, 'hold']] : []);
  const add = (part: Part, move: Moves[string]) => {
    parts.push({ ...part, name: `${part.name}${suffix}`, x: x + (part.x ?? 0), y: y + (part.y ?? 0) });
    moves[`${part.name}${suffix}`] = move;
  };
  const both = (keys: Key[]) => ({ scaleX: keys, scaleY: keys });

  // The clouds are behind the fire and outlast it: the fire is gone at half of `seconds`, the
  // smoke at the end. For `size` 50 the last cloud drifts 17.5 to the right and about 55 up.
  for (let i = 0; i < 4; i++) {
    const side = [-0.75, 0.8, -0.2, 0.35][i]!;
    const up = [0.15, 0.2, 0.7, 0.95][i]!;
    add(
      {
        name: `smoke${i}`,
        y: size * 0.35,
        art: smoke(size * [0.5, 0.46, 0.62, 0.52][i]!, color),
        z: -3 + i * 0.1,
        sharpness: 1.5,
      },
      {
        x: [...wait(0), [at(0.02), side * size * 0.2], [at(seconds), side * size, 'out']],
        y: [...wait(0), [at(0.02), 0], [at(seconds), up * size * 1.15, 'out']],
        ...both([...wait(0), [at(0.03), 0.3, 'hold'], [at(seconds * 0.35), 1, 'out'], [at(seconds), 1.15]]),
        alpha: [
          ...wait(0),
          [at(0.04), 0, 'hold'],
          [at(0.1), 0.95],
          [at(seconds * 0.55), 0.85],
          [at(seconds), 0],
        ],
        angle: [...wait(0), [at(0), 0], [at(seconds), side * -35, 'out']],
      },
    );
  }
  add(
    { name: 'fire', y: size * 0.42, art: fire(size, 9), z: 1 },
    {
      ...both([
        ...wait(0),
        [at(0), 0.35, 'hold'],
        [at(0.1), 1.12, 'out'],
        [at(seconds * 0.3), 0.95],
        [at(seconds * 0.5), 0.15, 'in'],
      ]),
      angle: [...wait(0), [at(0), -16], [at(seconds * 0.5), 20, 'out']],
      alpha: [...wait(0), [at(0), 1, 'hold'], [at(seconds * 0.36), 1], [at(seconds * 0.5), 0]],
    },
  );
  // The flash has fixed times and is over after .2 seconds, however long the explosion lasts.
  add(
    { name: 'flash', y: size * 0.42, art: shine(size * 1.15), z: 3, sharpness: 1 },
    {
      ...both([...wait(0), [at(0), 0.7, 'hold'], [at(0.07), 1.45, 'out'], [at(0.2), 0.7]]),
      alpha: [...wait(0), [at(0), 1, 'hold'], [at(0.08), 1], [at(0.2), 0]],
    },
  );
  add(
    { name: 'shock', y: 2, art: shock(size * 1.3), z: -4, sharpness: 1 },
    {
      ...both([...wait(0), [at(0), 0.2, 'hold'], [at(seconds * 0.45), 1.25, 'out']]),
      alpha: [...wait(0), [at(0), 1, 'hold'], [at(seconds * 0.2), 0.9], [at(seconds * 0.45), 0]],
    },
  );
  for (let i = 0; i < count; i++) {
    // Alternately left and right, by .35 to 1.3. For the first piece `spread(0)` is .13, which
    // gives about -.47, so with `size` 50 it lands about 36 to the left.
    const direction = (i % 2 ? 1 : -1) * (0.35 + spread(i) * 0.95);
    const high = size * (0.9 + spread(i, 0.37) * 0.9);
    const rise = seconds * (0.24 + spread(i, 0.29) * 0.1);
    // A piece is highest after .24 to .34 of `seconds` and lands after .7 to .92, so its keys stay
    // in order.
    const land = seconds * (0.7 + spread(i, 0.43) * 0.22);
    // Limited to `seconds`, because in a long blast a piece can land less than .12 seconds before
    // the end.
    const fadeEnd = at(Math.min(land + 0.12, seconds));
    // A piece starts at .25 of `size` and ends .22 below its start, so it comes down just above
    // the ground. `pieces` must not be empty unless `count` is 0.
    add(
      { name: `piece${i}`, y: size * 0.25, art: pieces[i % pieces.length], z: 2 },
      {
        x: [...wait(0), [at(0), 0], [at(land), direction * size * 1.5, 'linear']],
        y: [...wait(0), [at(0), 0], [at(rise), high, 'out'], [at(land), -size * 0.22, 'in']],
        angle: [...wait(0), [at(0), 0], [at(land), direction * -420, 'linear']],
        alpha: [...wait(0), [at(0), 0, 'hold'], [at(0.03), 1, 'hold'], [at(land), 1], [fadeEnd, 0]],
      },
    );
  }
  for (let i = 0; i < 5; i++) {
    // Gives 18, 62, 90, 134 and 162 degrees, so the sparks fly upwards. The same angle turns the
    // streak, which therefore points where it flies.
    const angle = 18 + i * 36 + (i % 2) * 8;
    const turn = (angle / 180) * Math.PI;
    const far = size * (1.25 + (i % 3) * 0.25);
    add(
      { name: `spark${i}`, y: size * 0.4, angle, art: streak(size * 0.42), z: 2.5 },
      {
        x: [
          ...wait(0),
          [at(0), Math.cos(turn) * size * 0.3],
          [at(seconds * 0.4), Math.cos(turn) * far, 'out'],
        ],
        y: [
          ...wait(0),
          [at(0), Math.sin(turn) * size * 0.3],
          [at(seconds * 0.4), Math.sin(turn) * far, 'out'],
        ],
        scaleX: [...wait(0), [at(0), 0.4, 'hold'], [at(0.08), 1.2], [at(seconds * 0.4), 0.1]],
        alpha: [...wait(0), [at(0), 1, 'hold'], [at(seconds * 0.3), 1], [at(seconds * 0.4), 0]],
      },
    );
  }
  return { parts, moves };
}

function explosion(options: Blast): Rig {
  const { parts, moves } = blast(options);
  return { parts, motions: { play: { duration: options.seconds, moves } } };
}

/** A puff of fire behind a falling stone. It has few parts, because many are on the screen at once. */
const trail = (size: number, color: string): Rig => ({
  parts: [
    { name: 'smoke', art: smoke(size * 0.62, color), z: 0, sharpness: 1.2 },
    { name: 'fire', art: fire(size, 5), z: 1, sharpness: 1.2 },
  ],
  motions: {
    play: {
      duration: 0.45,
      moves: {
        smoke: {
          scaleX: '0 .4, .45 1.2 out',
          scaleY: '0 .4, .45 1.2 out',
          alpha: '0 0, .12 0, .2 .6, .45 0',
          y: '0 0, .45 12 out',
        },
        fire: {
          scaleX: '0 1, .3 .2',
          scaleY: '0 1, .3 .2',
          angle: '0 0, .3 70',
          alpha: '0 1, .2 1, .3 0',
        },
      },
    },
  },
});

/** A base is destroyed by three explosions, one after another. Their smoke covers the rubble. */
function baseExplosion(): Rig {
  // Must cover the last blast, which ends at .45 + 1.4 = 1.85 seconds.
  const seconds = 1.9;
  const stone = [...rubble('#a49aa6', 13), beam(30), ...rubble('#c9a878', 11), beam(24)];
  // The suffixes keep the names apart. Otherwise `Object.assign` below would replace the moves of
  // one blast with those of another.
  const blasts = [
    blast({ size: 92, seconds: 1.2, smoke: '#8b8090', pieces: stone, count: 6 }, 0, -60, 20),
    blast({ size: 70, seconds: 1.1, smoke: '#6f6478', pieces: stone, count: 4 }, 0.22, -140, 70, 'b'),
    blast({ size: 120, seconds: 1.4, smoke: '#a79a9e', pieces: stone, count: 9 }, 0.45, -85, 30, 'c'),
  ];
  return {
    parts: blasts.flatMap((blast) => blast.parts),
    motions: { play: { duration: seconds, moves: Object.assign({}, ...blasts.map((blast) => blast.moves)) } },
  };
}

/** The hit of a light beam. The ground glows for 0.9 seconds. */
function beamHit(): Rig {
  const seconds = 0.9;
  // Six digits without opacity, so that the gradients can append their own, as in `${color}cc`.
  const color = '#8fe9ff';
  const both = (curve: string) => ({ scaleX: curve, scaleY: curve });
  const parts: Part[] = [
    {
      name: 'glow',
      art:
        ellipse(0, 0, 46, 13, radial([`${color}ee`, [0.55, '#a873ffbb'], '#a873ff00'])) +
        ellipse(0, 0, 24, 6, '#ffffff'),
      z: -4,
      sharpness: 1.2,
    },
    {
      name: 'ring',
      art: ellipse(0, 0, 60, 16, radial(['#ffffff00', [0.7, `${color}00`], [0.88, color], `${color}00`])),
      z: -3,
      sharpness: 1.2,
    },
    { name: 'flash', y: 16, art: shine(46), z: 3, sharpness: 1 },
    {
      name: 'pillar',
      art: path(
        'M-15 0Q-7 -70 0 -128Q7 -70 15 0Q0 7 -15 0Z',
        linear([`${color}00`, [0.5, `${color}cc`], '#ffffff']),
      ),
      z: 1,
      sharpness: 1.2,
    },
  ];
  // The times are written out, and the last key of `glow` has to match `seconds`. The flash
  // vanishes first, at .2, then the pillar, the ring, the pieces and the glow.
  const moves: Moves = {
    glow: { ...both('0 .5, .08 1.1 out, .9 .85'), alpha: '0 1, .45 .9, .9 0' },
    ring: { ...both('0 .2, .4 1.5 out'), alpha: '0 1, .2 .9, .4 0' },
    flash: { ...both('0 .7, .07 1.3 out, .2 .6'), alpha: '0 1, .08 1, .2 0' },
    pillar: { scaleX: '0 1.3, .3 .2', scaleY: '0 .7, .1 1.1 out, .3 .8', alpha: '0 1, .12 .9, .3 0' },
  };
  for (let i = 0; i < 4; i++) {
    // A fraction of 62, so the pieces land at about -62, 56, -28 and 25.
    const direction = [-1, 0.9, -0.45, 0.4][i]!;
    parts.push({ name: `piece${i}`, art: rubble('#8a7868', 5)[i % 2], z: 2 });
    moves[`piece${i}`] = {
      x: `0 0, .6 ${direction * 62} linear`,
      y: `0 4, .24 ${40 + (i % 3) * 14} out, .6 -4 in`,
      angle: `0 0, .6 ${direction * -400} linear`,
      alpha: '0 1, .6 1, .75 0',
    };
  }
  return { parts, motions: { play: { duration: seconds, moves } } };
}

/**
 * The rigs are built once, when the module loads. Each has a single motion, `play`, whether it is
 * a full explosion or a short trail.
 */
export const explosions: Record<string, Rig> = {
  battle_beam_hit: beamHit(),
  battle_stone_fire: trail(13, '#8a7a80'),
  battle_stone_bomb: explosion({
    size: 50,
    seconds: 0.75,
    smoke: '#b9a58f',
    pieces: rubble('#8a7868', 7),
    count: 6,
  }),
  battle_stonecastn_bomb_fire: trail(16, '#5c5064'),
  battle_stonecastn_bomb: explosion({
    size: 62,
    seconds: 0.85,
    smoke: '#6f6478',
    pieces: rubble('#7a6a68', 8),
    count: 7,
  }),
  battle_missile_bomb: explosion({
    size: 70,
    seconds: 0.85,
    smoke: '#5f5a70',
    pieces: rubble('#8f97ac', 6),
    count: 7,
  }),
  battle_base_bomb: baseExplosion(),
};
