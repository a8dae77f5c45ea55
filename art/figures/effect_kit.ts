/** Functions that build effects. The effects themselves are in `effects.ts`. */
import { circle, dark, ellipse, light, radial } from '../kit';
import { type Key, type Motion, type Moves, wave } from './motion';
import type { Part, Rig } from './rig';

export const aura =
  ellipse(0, 0, 44, 13, radial(['#ffffff00', [0.55, '#ffffff55'], [0.8, '#ffffffcc'], '#ffffff00'])) +
  ellipse(0, 0, 33, 9.6, 'none', 'stroke="#ffffff" stroke-width="2.4" opacity=".9"');

export const hidden: Key[] = [[0, 0]];

/** Grows from nothing to `size`, and a little beyond it on the way. */
export const pop = (start = 0, size = 1): Moves[string] => ({
  scaleX: `0 0, ${start} 0, ${start + 0.3} ${size} over`,
  scaleY: `0 0, ${start} 0, ${start + 0.34} ${size} over`,
  alpha: `0 0, ${start} 0, ${start + 0.12} 1`,
});

interface Swarm {
  art: string;
  tint?: number;
  count?: number;
  /** Height that the pieces rise. Negative: they sink. */
  rise?: number;
  /** Height at which they start. */
  from?: number;
  width?: number;
  spin?: number;
}

/** Length of the "idle" animation in seconds. */
export const loopTime = 1.6;

/** Small pieces that appear one after another, drift up or down and fade. */
function swarm({ art, tint, count = 5, rise = 62, from = 14, width = 66, spin = 0 }: Swarm): {
  parts: Part[];
  idle: Moves;
  still: Moves;
} {
  const parts: Part[] = [];
  const idle: Moves = {};
  const still: Moves = {};
  for (let i = 0; i < count; i++) {
    const name = `bit${i}`;
    // Spreads consecutive pieces, so that they don't form a line.
    const place = ((i * 2 + 1) % count) / Math.max(1, count - 1) - 0.5;
    parts.push({ name, x: place * width, y: from + (i % 2) * 9, art, tint, z: i % 2 ? 3 : 2 });
    const begin = (i / count) * (loopTime - 0.9);
    idle[name] = {
      y: `0 0, ${begin} 0, ${begin + 0.9} ${rise} out`,
      alpha: `0 0, ${begin} 0, ${begin + 0.2} 1, ${begin + 0.6} 1, ${begin + 0.9} 0`,
      scaleX: `0 .4, ${begin} .4, ${begin + 0.3} 1 over, ${begin + 0.9} .6`,
      scaleY: `0 .4, ${begin} .4, ${begin + 0.3} 1 over, ${begin + 0.9} .6`,
      ...(spin && { angle: `0 0, ${loopTime} ${spin} linear` }),
    };
    still[name] = { alpha: hidden };
  }
  return { parts, idle, still };
}

interface Buff {
  /** Colour of the light on the ground. Without it, there is none. */
  light?: number;
  /** The main part. `birth` moves it in "generate" (default: `pop()`), `life` in "idle". */
  sign?: Part & { life: Moves[string]; birth?: Moves[string] };
  more?: (Part & { life?: Moves[string]; birth?: Moves[string] })[];
  swarm?: Swarm;
}

/** A lasting effect on a soldier. It appears with "generate" and stays with "idle". */
export function buff({ light: color, sign, more = [], swarm: bits }: Buff): Rig {
  const parts: Part[] = [];
  const birth: Moves = {};
  const life: Moves = {};
  if (color !== undefined) {
    // Only visible at the start, because the ground below a soldier shows its side.
    parts.push({ name: 'aura', art: aura, tint: color, z: -1 });
    birth.aura = {
      scaleX: '0 .2, .4 1.25 out, .6 1.4',
      scaleY: '0 .2, .4 1.25 out, .6 1.4',
      alpha: '0 0, .12 1, .4 .8, .6 0',
    };
    life.aura = { alpha: hidden };
  }
  for (const { life: lifeMoves, birth: birthMoves, ...part } of sign ? [sign, ...more] : more) {
    parts.push(part);
    birth[part.name] = birthMoves ?? pop();
    if (lifeMoves) life[part.name] = lifeMoves;
  }
  if (bits) {
    const made = swarm(bits);
    parts.push(...made.parts);
    Object.assign(life, made.idle);
    Object.assign(birth, made.still);
  }
  return {
    parts,
    motions: { generate: { duration: 0.6, moves: birth }, idle: { duration: loopTime, moves: life } },
  };
}

/** An icon on a coin above the soldier's head. Helpful effects are on the left, harmful ones on the right. */
export const sign = (color: string, art: string, side: 'helps' | 'harms' | 'middle' = 'helps') => ({
  name: 'sign',
  x: { helps: -17, middle: 0, harms: 17 }[side],
  y: 132,
  z: 5,
  art: circle(0, 0.8, 17, dark(color, 0.62)) + circle(0, 0, 14.6, radial([light(color, 0.72), color])) + art,
  life: { y: wave(loopTime, 2), scaleX: '0 .84', scaleY: '0 .84' },
  birth: {
    ...pop(),
    scaleX: '0 0, .22 1.7 out, .36 1.5, .6 .84',
    scaleY: '0 0, .22 1.7 out, .36 1.5, .6 .84',
    y: '0 -30, .3 8 out, .6 0',
  },
});
export const breathe: Moves[string] = {
  scaleX: wave(loopTime, 0.03, 0, 1),
  scaleY: wave(loopTime, 0.03, 0.2, 1),
  alpha: wave(loopTime, 0.12, 0, 0.82),
};

/** Parts that circle around the soldier on a flat ellipse. */
export function circling(
  name: string,
  art: string,
  y: number,
  width: number,
  count: number,
): (Part & { life: Moves[string]; birth: Moves[string] })[] {
  return Array.from({ length: count }, (_, i) => {
    const delay = i / count;
    return {
      name: `${name}${i}`,
      y,
      art,
      z: 4,
      life: {
        x: wave(loopTime, width, delay),
        y: wave(loopTime, width * 0.24, delay + 0.25),
        scaleX: wave(loopTime, 0.18, delay + 0.25, 0.86),
        scaleY: wave(loopTime, 0.18, delay + 0.25, 0.86),
      },
      birth: {
        ...pop(i * 0.06),
        x: `0 0, .6 ${width * Math.cos(2 * Math.PI * delay)} out`,
        y: `0 0, .6 ${width * 0.24 * Math.cos(2 * Math.PI * (delay + 0.25))} out`,
      },
    };
  });
}

export const once = (duration: number, moves: Moves, events?: Record<string, number>): Motion => ({
  duration: duration,
  moves,
  events,
});

/** `count` copies of a drawing that fly off in all directions. */
export function burst(
  name: string,
  art: string,
  count: number,
  reach: number,
  y: number,
  duration: number,
  tint?: number,
): { parts: Part[]; moves: Moves } {
  const parts: Part[] = [];
  const moves: Moves = {};
  for (let i = 0; i < count; i++) {
    const turn = (i / count) * Math.PI * 2 + 0.3;
    const far = reach * (i % 2 ? 1 : 0.72);
    parts.push({ name: `${name}${i}`, y, art, tint, z: 3 });
    moves[`${name}${i}`] = {
      x: `0 0, ${duration} ${Math.cos(turn) * far} out`,
      y: `0 0, ${duration} ${Math.sin(turn) * far} out`,
      scaleX: `0 .3, ${duration * 0.25} 1.1 out, ${duration} .1 in`,
      scaleY: `0 .3, ${duration * 0.25} 1.1 out, ${duration} .1 in`,
      angle: `0 0, ${duration} ${i % 2 ? 160 : -160} out`,
      alpha: `0 1, ${duration * 0.6} 1, ${duration} 0`,
    };
  }
  return { parts, moves };
}
