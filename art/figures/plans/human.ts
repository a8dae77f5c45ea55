/** Figures on two legs. */
import { ellipse, radial } from '../../kit';
import { type Key, keysOf, type Motion, type Moves, together, vanishScale, wave } from '../motion';
import { type FaceOptions, faceOf } from '../people';
import type { Part, Rig } from '../rig';
import { rows } from '../rows';

export type AttackStyle = 'chop' | 'draw' | 'stab' | 'throw' | 'shoot' | 'cast' | 'punch' | 'whirl';

export interface Human {
  /** The head without a face. */
  head: string;
  /** Null for helmets and masks, which hide the face. */
  face?: FaceOptions | null;
  body: string;
  arm: string;
  farArm?: string;
  leg: string;
  farLeg?: string;
  /** Held by the strong hand. Drawn upright, with the hand at (0, 0). */
  weapon?: string;
  /** Replaces the weapon during a part of the attack, such as a drawn bow. Default: nothing, for a thrown weapon. */
  attackWeapon?: string;
  /** Held by the weak hand. */
  shield?: string;
  /** The far hand holds the weapon, so that the body doesn't cover it. Default: only for "draw" and "cast". */
  weaponInFarHand?: boolean;
  /** Something on the back, such as a quiver. Its joint is between the shoulders. */
  back?: string;
  /** A muzzle flash or a spell at the weapon, shown when the attack hits. */
  flash?: string;
  flashAt?: [number, number];
  attack: AttackStyle;
  /** Default: depends on `attack`. */
  restAngles?: RestAngles;
  scale?: number;
}

const defaultRestAngles: Record<AttackStyle, RestAngles> = {
  chop: [26, -52, -42],
  draw: [-72, 78, -66],
  stab: [-34, 118, -60],
  throw: [26, -64, -42],
  shoot: [-62, 152, -78],
  cast: [-52, 56, -24],
  punch: [-58, 0, -66],
  whirl: [40, -20, -40],
};

export const groundShadow = (width: number): string =>
  ellipse(0, 0, width, width * 0.2, radial(['#2a144088', [0.55, '#2a144066'], '#2a144000']));

export function human(input: Human): Rig {
  const h = { weaponInFarHand: input.attack === 'draw' || input.attack === 'cast', ...input };
  const rest = h.restAngles ?? defaultRestAngles[h.attack];
  const [strongAngle, weaponAngle, weakAngle] = rest;
  const parts: Part[] = [
    { name: 'ground', art: groundShadow(24), z: -9 },
    { name: 'hip', y: 18 },
    { name: 'farLeg', on: 'hip', x: -5.5, art: h.farLeg ?? h.leg, z: -3 },
    { name: 'nearLeg', on: 'hip', x: 5.5, art: h.leg, z: -2 },
    { name: 'torso', on: 'hip', art: h.body, z: 0 },
    { name: 'head', on: 'torso', x: 0, y: 22, art: h.head, z: 2 },
    {
      name: h.weaponInFarHand ? 'weak' : 'strong',
      on: 'torso',
      x: 10,
      y: 18,
      angle: h.weaponInFarHand ? weakAngle : strongAngle,
      art: h.arm,
      z: 5,
    },
    {
      name: h.weaponInFarHand ? 'strong' : 'weak',
      on: 'torso',
      x: -9,
      y: 19,
      angle: h.weaponInFarHand ? strongAngle : weakAngle,
      art: h.farArm ?? h.arm,
      z: -4,
    },
  ];
  if (h.face !== null) parts.push({ name: 'face', on: 'head', x: -4.5, y: 19, art: faceOf(h.face), z: 3 });
  if (h.back) parts.push({ name: 'back', on: 'torso', x: 6, y: 19, art: h.back, z: -5 });
  if (h.shield)
    parts.push({
      name: 'shield',
      on: 'weak',
      y: -14,
      angle: -weakAngle,
      art: h.shield,
      z: h.weaponInFarHand ? 6 : 1,
    });
  if (h.weapon)
    parts.push({
      name: 'weapon',
      on: 'strong',
      y: -15,
      angle: weaponAngle,
      art: [h.weapon, h.attackWeapon ?? ''],
      z: h.attack === 'cast' && h.weaponInFarHand ? -5 : 4,
    });
  if (h.flash) {
    const [x, y] = h.flashAt ?? [0, 30];
    parts.push({ name: 'flash', on: h.weapon ? 'weapon' : 'strong', x, y, art: ['', h.flash], z: 6 });
  }
  // The weak arm moves only a fifth as far with a shield, so that the shield stays up.
  const withSteadyShield = (moves: Moves): Moves =>
    h.shield && moves.weak?.angle
      ? { ...moves, weak: { angle: keysOf(moves.weak.angle).map(([t, v, ease]) => [t, v * 0.2, ease]) } }
      : moves;
  const has = (part: string) => parts.some((p) => p.name === part);
  const ofExistingParts = (moves: Moves): Moves =>
    Object.fromEntries(Object.entries(moves).filter(([part]) => has(part)));
  const motion = (m: Motion): Motion => ({ ...m, moves: withSteadyShield(ofExistingParts(m.moves)) });
  return {
    parts,
    scale: h.scale,
    motions: {
      idle: motion(idle),
      move: motion(walk),
      attack: motion(attacks[h.attack](rest)),
      death: motion(death(rest)),
    },
  };
}

const idle: Motion = {
  duration: 2.4,
  moves: {
    torso: {
      scaleY: wave(1.2, 0.018, 0, 1, 2.4),
      scaleX: wave(1.2, -0.012, 0, 1, 2.4),
      angle: wave(2.4, 1.2),
    },
    head: { angle: wave(2.4, 2.2, 0.12), y: wave(1.2, 0.5, 0.1, 0, 2.4) },
    strong: { angle: wave(1.2, 3, 0.15, 0, 2.4) },
    weak: { angle: wave(1.2, -3, 0.2, 0, 2.4) },
    back: { angle: wave(1.2, 2, 0.3, 0, 2.4) },
    face: {
      look: '0 0, 1.9 3 hold, 2.02 0 hold',
    },
  },
};

const step = 0.62;
const walk: Motion = {
  duration: step,
  moves: {
    hip: { y: wave(step / 2, 1.8, 0.48, -0.8, step), angle: wave(step, 2) },
    nearLeg: { angle: wave(step, 34), y: wave(step, 1.6, 0.25, 1) },
    farLeg: { angle: wave(step, -34), y: wave(step, -1.6, 0.25, 1) },
    torso: { angle: wave(step / 2, 2, 0.1, 5, step), scaleY: wave(step / 2, 0.03, 0.3, 1, step) },
    head: { angle: wave(step / 2, 3, 0.35, -3, step) },
    strong: { angle: wave(step, -17) },
    weak: { angle: wave(step, 20) },
    weapon: { angle: wave(step, 5, 0.15) },
    back: { angle: wave(step / 2, 6, 0.3, 8, step) },
    ground: { scaleX: wave(step / 2, 0.06, 0, 1, step) },
  },
};

/** The body leans back, jumps forward and returns. */
const lunge = (hit: number, end: number, reach = 9): Moves => ({
  hip: {
    x: `0 0, ${hit * 0.62} ${reach * 0.4} out, ${hit} ${-reach} in, ${hit + 0.1} ${-reach * 0.9}, ${end} 0`,
    y: `0 0, ${hit * 0.62} -1.2, ${hit} .4, ${end} 0`,
  },
  torso: {
    angle: `0 0, ${hit * 0.62} -15 out, ${hit} 19 in, ${hit + 0.12} 15, ${end} 0`,
    scaleY: `0 1, ${hit * 0.55} .93 out, ${hit * 0.9} 1.09, ${hit + 0.06} .95, ${hit + 0.16} 1.02, ${end} 1`,
    scaleX: `0 1, ${hit * 0.55} 1.05 out, ${hit * 0.9} .95, ${hit + 0.06} 1.05, ${end} 1`,
  },
  head: {
    angle: `0 0, ${hit * 0.62} 9, ${hit + 0.04} -10, ${end} 0`,
  },
  nearLeg: {
    angle: `0 0, ${hit * 0.62} 12, ${hit} 26 in, ${end} 0`,
  },
  farLeg: {
    angle: `0 0, ${hit * 0.62} -8, ${hit} -30 in, ${end} 0`,
  },
  face: {
    look: `0 0, ${hit * 0.4} 1 hold, ${end - 0.12} 0 hold`,
  },
  back: {
    angle: `0 0, ${hit * 0.7} -10, ${hit + 0.1} 22, ${end} 0 over`,
  },
});

const flare = (at: number, length = 0.16): Moves => ({
  flash: {
    look: `0 0, ${at - 0.02} 1 hold, ${at + length} 0 hold`,
    scaleX: `0 .3, ${at - 0.02} .4, ${at + length * 0.4} 1.15 out, ${at + length} .6`,
    scaleY: `0 .3, ${at - 0.02} .4, ${at + length * 0.4} 1.15 out, ${at + length} .6`,
  },
});

/**
 * Angles of the strong arm, the weapon and the weak arm at a time. They are relative to the ground, not to the parent.
 * An arm points down at 0 and forward at -90. A weapon points up at 0 and forward at 90.
 */
type Frame = [time: number, arm: number, weapon: number, weak: number, ease?: Key[2]];

/** Converts frames to curves that start and end at the rest angles. `moments` are the frames as text. */
function armCurves([strongAngle, weaponAngle, weakAngle]: RestAngles, end: number, moments: string): Moves {
  const frames = rows<Frame>(moments);
  const last = frames.at(-1)!;
  const nearestTurn = (angle: number, target: number) => target + 360 * Math.round((angle - target) / 360);
  const arm = nearestTurn(last[1], strongAngle);
  const full: Frame[] = [
    [0, strongAngle, strongAngle + weaponAngle, weakAngle],
    ...frames,
    [end, arm, nearestTurn(last[2], strongAngle + weaponAngle), weakAngle],
  ];
  return {
    strong: { angle: full.map(([t, a, , , ease]) => [t, a - strongAngle, ease]) },
    weapon: { angle: full.map(([t, a, w, , ease]) => [t, w - a - weaponAngle, ease]) },
    weak: { angle: full.map(([t, , , k, ease]) => [t, k - weakAngle, ease]) },
  };
}

/** Angles at rest: the strong arm, the weapon relative to that arm, and the weak arm. */
type RestAngles = [number, number, number];

const attacks: Record<AttackStyle, (rest: RestAngles) => Motion> = {
  chop: (rest) => ({
    duration: 0.74,
    events: { hit: 0.36 },
    moves: together(
      lunge(0.34, 0.74),
      armCurves(
        rest,
        0.74,
        // The weapon swings over the head, and returns near the ground so that it doesn't cover the face.
        '.22 158 -105 -75 out, .27 164 -118 -78, .36 285 82 35 in, .44 304 118 45 out, .5 306 120 42, .62 362 230 0',
      ),
    ),
  }),
  stab: (rest) => ({
    duration: 0.68,
    events: { hit: 0.32 },
    moves: together(
      lunge(0.3, 0.68, 13),
      armCurves(rest, 0.68, '.2 48 84 -85 out, .32 -78 88 30 in, .44 -74 88 30'),
      {
        strong: {
          x: '0 0, .2 4 out, .32 -7 in, .44 -6, .68 0',
        },
      },
    ),
  }),
  throw: (rest) => ({
    duration: 0.78,
    events: { hit: 0.36 },
    moves: together(
      lunge(0.34, 0.78, 6),
      armCurves(rest, 0.78, '.22 158 -60 -85 out, .27 164 -70 -88, .36 262 40 35 in, .46 312 90 45 out'),
      {
        weapon: {
          look: '0 0, .36 1 hold, .56 0 hold',
          scaleX: '0 1, .56 .2 hold, .76 1 over',
          scaleY: '0 1, .56 .2 hold, .76 1 over',
        },
      },
    ),
  }),
  shoot: (rest) => ({
    duration: 0.6,
    events: { hit: 0.26 },
    moves: together(
      flare(0.26),
      armCurves(
        rest,
        0.6,
        `.2 ${rest[0] - 6} 90 ${rest[2] - 6} out, .3 ${rest[0] - 12} 78 ${rest[2] - 20} out`,
      ),
      {
        hip: {
          x: '0 0, .2 -1.5, .29 4 out, .6 0',
        },
        torso: {
          angle: '0 0, .2 5 out, .3 -9 out, .6 0',
          scaleY: '0 1, .2 .96, .3 1.04, .6 1',
        },
        head: {
          angle: '0 0, .2 -3, .33 7, .6 0',
        },
        strong: {
          x: '0 0, .24 -1, .29 4.5 out, .6 0',
        },
        weak: {
          x: '0 0, .24 -1, .29 4 out, .6 0',
        },
        nearLeg: {
          angle: '0 0, .3 10 out, .6 0',
        },
        farLeg: {
          angle: '0 0, .3 -12 out, .6 0',
        },
        face: {
          look: '0 0, .18 1 hold, .5 0 hold',
        },
        back: {
          angle: '0 0, .3 -6 out, .6 0',
        },
      },
    ),
  }),
  // The far hand holds the bow, and the near hand pulls the string.
  draw: (rest) => ({
    duration: 0.7,
    events: { hit: 0.4 },
    moves: together(
      armCurves(rest, 0.7, '.12 -84 0 -88 out, .32 -88 3 -74, .39 -88 3 -72, .46 -76 -8 10 out'),
      {
        torso: {
          angle: '0 0, .34 -8 out, .4 -9, .47 5 out, .7 0',
          scaleY: '0 1, .34 .96, .46 1.04, .7 1',
        },
        hip: {
          x: '0 0, .34 2, .46 -3 out, .7 0',
        },
        head: {
          angle: '0 0, .34 6, .5 -4, .7 0',
        },
        weapon: {
          look: '0 0, .14 1 hold, .4 0 hold',
          scaleX: '0 1, .14 .8 hold, .34 1.08, .4 1.08, .44 .85 out, .6 1',
        },
        weak: {
          x: '0 0, .12 -9 out, .34 2, .4 2, .46 6 out, .7 0',
        },
        nearLeg: {
          angle: '0 0, .34 12, .7 0',
        },
        farLeg: {
          angle: '0 0, .34 -16, .7 0',
        },
        face: {
          look: '0 0, .3 1 hold, .58 0 hold',
        },
        back: {
          angle: '0 0, .34 -5, .47 8, .7 0',
        },
      },
    ),
  }),
  cast: (rest) => ({
    duration: 0.9,
    events: { hit: 0.46 },
    moves: together(
      flare(0.44, 0.3),
      armCurves(rest, 0.9, `.24 ${rest[0] + 8} 16 20 out, .44 -128 14 -128 over, .68 -124 10 -122`),
      {
        hip: {
          y: '0 0, .22 -1.5, .42 4 out, .6 0 in, .9 0',
        },
        torso: {
          angle: '0 0, .24 8, .44 -10 out, .7 -6, .9 0',
          scaleY: '0 1, .22 .92, .42 1.09 out, .6 .97, .9 1',
        },
        head: {
          angle: '0 0, .24 6, .46 -8, .9 0',
        },
        nearLeg: {
          angle: '0 0, .44 12, .6 0',
        },
        farLeg: {
          angle: '0 0, .44 -14, .6 0',
        },
        face: {
          look: '0 0, .3 1 hold, .74 0 hold',
        },
        back: {
          angle: '0 0, .24 -8, .5 16, .9 0',
        },
      },
    ),
  }),
  punch: (rest) => ({
    duration: 0.6,
    events: { hit: 0.28 },
    moves: together(
      lunge(0.27, 0.6, 12),
      flare(0.28),
      armCurves(rest, 0.6, '.17 20 20 -85 out, .28 -92 -92 30 in, .38 -88 -88 30'),
      {
        strong: {
          x: '0 0, .17 4, .28 -9 in, .6 0',
          scaleY: '0 1, .17 .85, .28 1.35 in, .42 1',
        },
      },
    ),
  }),
  whirl: (rest) => ({
    duration: 0.84,
    events: { hit: 0.48 },
    moves: together(
      lunge(0.46, 0.84, 5),
      armCurves(
        rest,
        0.84,
        '.14 165 60 -60 out, .24 175 260 -60 linear, .36 168 560 -60 linear, .48 268 790 30 in, .58 300 830 40 out',
      ),
      {
        weapon: {
          look: '0 0, .48 1 hold, .66 0 hold',
        },
      },
    ),
  }),
};

/** Falls on the back, bounces and vanishes. */
const death = ([strongAngle, weaponAngle]: RestAngles): Motion => {
  // Lays the weapon on the ground. The angle is -180 to 180, so that it turns the shorter way.
  const flat = ((284 - strongAngle - weaponAngle + 540) % 360) - 180;
  return {
    duration: 1,
    moves: {
      hip: {
        x: '0 0, .14 -3 out, .46 17 in, .6 19',
        y: '0 0, .16 7 out, .44 -7 in, .54 -3.5 out, .64 -7 in',
        angle: '0 0, .14 8, .44 -84 in, .54 -76 out, .64 -84 in',
        scaleX: vanishScale,
        scaleY: vanishScale,
      },
      ground: {
        alpha: '0 1, .76 1, 1 0',
        x: '0 0, .46 30',
        scaleX: '0 1, .46 1.4',
      },
      head: {
        angle: '0 0, .2 18, .46 -16, .58 8, .7 0',
      },
      strong: {
        angle: '0 0, .2 -70, .46 -120 in, .58 -95, .7 -110',
      },
      weak: {
        angle: '0 0, .2 -60, .46 -130 in, .6 -110',
      },
      weapon: { angle: `0 0, .46 ${flat} in, .57 ${flat + 12} out, .7 ${flat} in` },
      nearLeg: {
        angle: '0 0, .2 -28, .46 20, .6 6',
      },
      farLeg: {
        angle: '0 0, .2 24, .46 -26, .6 -10',
      },
      face: { look: '0 2' },
    },
  };
};
