/** Animals with four legs. */
import { type Motion, type Moves, together, vanishScale, wave } from '../motion';
import type { Part, Rig } from '../rig';
import { groundShadow } from './human';

/**
 * Joints of head, tail and legs are relative to the body's joint. The animal faces left, so
 * forward is negative x. An optional tail or nose needs its joint as well, because beast reads
 * tailAt and noseAt without a check.
 */
export interface Beast {
  /** The joint is in the middle of the body. */
  body: string;
  /** Height of the body's joint above the ground. */
  height: number;
  head: string;
  headAt: [number, number];
  /** A near leg. */
  leg: string;
  farLeg: string;
  /** Joints of the near legs on the body. */
  legsAt: [fore: [number, number], hind: [number, number]];
  /**
   * Falls back to leg, as farHindLeg falls back to farLeg.
   */
  hindLeg?: string;
  farHindLeg?: string;
  tail?: string;
  tailAt?: [number, number];
  /** A trunk or jaw. It follows the head with a small delay. */
  nose?: string;
  /**
   * Relative to the joint of the head, not of the body.
   */
  noseAt?: [number, number];
  /** Duration of a walk cycle in seconds. */
  step?: number;
  attack: 'bite' | 'toss' | 'rear';
  /** Seconds until the hit and the end of an attack. With a rider, they must match the rider's attack. */
  hit?: number;
  /**
   * Keep it more than 0.15 seconds after hit: "toss" has a key that far behind the hit, and the
   * times of a curve must rise.
   */
  end?: number;
  scale?: number;
  shadow?: number;
}

export function beast(b: Beast): Rig {
  const [fore, hind] = b.legsAt;
  // The far legs stand 7 nearer to the middle than the near ones: further right in front, further
  // left behind.
  const far = 7;
  const parts: Part[] = [
    { name: 'ground', art: groundShadow(b.shadow ?? 42), z: -19 },
    { name: 'body', y: b.height, art: b.body, z: -5 },
    { name: 'foreFar', on: 'body', x: fore[0] + far, y: fore[1], art: b.farLeg, z: -8 },
    { name: 'hindFar', on: 'body', x: hind[0] - far, y: hind[1], art: b.farHindLeg ?? b.farLeg, z: -8 },
    { name: 'hindNear', on: 'body', x: hind[0], y: hind[1], art: b.hindLeg ?? b.leg, z: -4 },
    { name: 'foreNear', on: 'body', x: fore[0], y: fore[1], art: b.leg, z: -4 },
    { name: 'skull', on: 'body', x: b.headAt[0], y: b.headAt[1], art: b.head, z: -3 },
  ];
  if (b.tail) parts.push({ name: 'tail', on: 'body', x: b.tailAt![0], y: b.tailAt![1], art: b.tail, z: -7 });
  if (b.nose) parts.push({ name: 'nose', on: 'skull', x: b.noseAt![0], y: b.noseAt![1], art: b.nose, z: -2 });
  const { hit = 0.34, end = 0.74, step = 0.7 } = b;
  const motions = {
    idle: idle(),
    move: trot(step),
    attack: attackMotion(b.attack, hit, end),
    death: death(),
  };
  // The motions move every part that a beast can have, so curves of absent ones, such as a missing
  // tail, are dropped. This needs the complete list of parts. It also overwrites moves, so each
  // beast must have motion objects of its own.
  for (const motion of Object.values(motions)) {
    motion.moves = Object.fromEntries(
      Object.entries(motion.moves).filter(([name]) => parts.some((p) => p.name === name)),
    );
  }
  return { parts, scale: b.scale, motions };
}

/**
 * The periods 1.2 and 2.4 both fit into the duration, so the loop closes without a jump. The
 * delays grow from body to skull to nose, which makes the outer parts lag.
 */
const idle = (): Motion => ({
  duration: 2.4,
  moves: {
    body: { scaleY: wave(1.2, 0.015, 0, 1, 2.4), y: wave(1.2, 0.4, 0, 0, 2.4) },
    skull: { angle: wave(2.4, 3, 0.1), y: wave(1.2, 0.8, 0.15, 0, 2.4) },
    tail: { angle: wave(1.2, 9, 0.2, 0, 2.4) },
    nose: { angle: wave(2.4, 7, 0.25) },
  },
});

/**
 * Legs move in diagonal pairs, the second pair half a cycle after the first, and in each pair the
 * hind leg lags by 0.08 of a cycle. The body bobs twice per cycle, once for each pair.
 */
const trot = (step: number): Motion => {
  // The lift peaks a quarter of a cycle after the swing and ranges from -0.8 to 2.4.
  const leg = (delay: number) => ({ angle: wave(step, 27, delay), y: wave(step, 1.6, delay + 0.25, 0.8) });
  return {
    duration: step,
    moves: {
      body: { y: wave(step / 2, 2, 0.46, -0.6, step), angle: wave(step, 2, 0.1) },
      foreNear: leg(0),
      hindFar: leg(0.08),
      foreFar: leg(0.5),
      hindNear: leg(0.58),
      skull: { angle: wave(step / 2, 4, 0.3, -2, step) },
      tail: { angle: wave(step / 2, 10, 0.4, -6, step) },
      nose: { angle: wave(step / 2, 10, 0.45, 0, step) },
    },
  };
};

/**
 * The body draws back until ready, at 62% of the time to the hit, and lunges forward at the hit.
 * With hit 0.34, ready is about 0.21.
 */
function attackMotion(attack: Beast['attack'], hit: number, end: number): Motion {
  const ready = hit * 0.62;
  const burst: Moves = {
    body: {
      x: `0 0, ${ready} 7 out, ${hit} -13 in, ${hit + 0.1} -11, ${end} 0`,
      y: `0 0, ${ready} -2.5 out, ${hit} 3, ${hit + 0.1} 0, ${end} 0`,
      angle: `0 0, ${ready} -5 out, ${hit} 6 in, ${end} 0`,
      scaleX: `0 1, ${ready} .95 out, ${hit} 1.07 in, ${hit + 0.12} .98, ${end} 1`,
    },
    foreNear: {
      angle: `0 0, ${ready} 14, ${hit} -38 in, ${end} 0`,
    },
    foreFar: {
      angle: `0 0, ${ready} 10, ${hit} -30 in, ${end} 0`,
    },
    hindNear: {
      angle: `0 0, ${ready} -8, ${hit} 26 in, ${end} 0`,
    },
    hindFar: {
      angle: `0 0, ${ready} -8, ${hit} 20 in, ${end} 0`,
    },
    tail: {
      angle: `0 0, ${ready} 18, ${hit} -22, ${end} 0 over`,
    },
  };
  // A style replaces only the curves it names: "rear" has its own x, y and angle for the body but
  // keeps scaleX from burst, while "bite" just adds skull and nose.
  const styles: Record<Beast['attack'], Moves> = {
    bite: {
      skull: {
        angle: `0 0, ${ready} -24 out, ${hit} 14 in, ${end} 0`,
        x: `0 0, ${ready} 4, ${hit} -7 in, ${end} 0`,
      },
      nose: {
        angle: `0 0, ${ready} 30 out, ${hit} 0 in`,
      },
    },
    toss: {
      skull: {
        angle: `0 0, ${ready} 26 out, ${hit + 0.03} -30 in, ${hit + 0.15} -24, ${end} 0`,
      },
      nose: {
        angle: `0 0, ${ready} 25, ${hit + 0.06} -75 in, ${end} 0`,
      },
    },
    rear: {
      body: {
        x: `0 0, ${ready} 6 out, ${hit} -9 in, ${end} 0`,
        y: `0 0, ${ready} 7 out, ${hit} 0 in, ${end} 0`,
        angle: `0 0, ${ready} -22 out, ${hit} 5 in, ${end} 0`,
      },
      skull: {
        angle: `0 0, ${ready} 10 out, ${hit} 8 in, ${end} 0`,
      },
      foreNear: {
        angle: `0 0, ${ready} -48 out, ${hit} -10 in, ${end} 0`,
      },
      foreFar: {
        angle: `0 0, ${ready} -66 out, ${hit} -4 in, ${end} 0`,
      },
      hindNear: {
        angle: `0 0, ${ready} 22 out, ${hit} 0 in`,
      },
      hindFar: {
        angle: `0 0, ${ready} 22 out, ${hit} 0 in`,
      },
    },
  };
  return {
    duration: end,
    events: { hit: Math.round(hit * 100) / 100 },
    moves: together(burst, styles[attack]),
  };
}

/**
 * The body lands at 0.44, bounces by 3 and rests from 0.64, before vanishScale sets in after 0.78.
 * Front and hind legs fold in opposite directions. The ground shadow is not attached to the body,
 * so it needs its own fade.
 */
const death = (): Motion => ({
  duration: 1,
  moves: {
    body: {
      x: '0 0, .44 8 in',
      y: '0 0, .14 5 out, .44 -12 in, .54 -9 out, .64 -12 in',
      angle: '0 0, .16 8 out, .44 -12 in, .56 -9, .64 -11',
      scaleX: vanishScale,
      scaleY: vanishScale,
    },
    ground: {
      alpha: '0 1, .76 1, 1 0',
    },
    foreNear: {
      angle: '0 0, .44 -72 in',
    },
    foreFar: {
      angle: '0 0, .44 -80 in',
    },
    hindNear: {
      angle: '0 0, .44 74 in',
    },
    hindFar: {
      angle: '0 0, .44 82 in',
    },
    skull: {
      angle: '0 0, .16 -18 out, .48 24 in, .58 16, .7 22',
    },
    tail: {
      angle: '0 0, .2 30, .5 -30',
    },
    nose: {
      angle: '0 0, .5 20',
    },
  },
});
