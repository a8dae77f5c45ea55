/** What makes a reward shine: the card that turns over, and the light behind cards and fragments. */
import { at, circle, linear, path, radial } from '../kit';
import kit from '../pictures/kit';
import { type Key, type Motion, type Moves, wave } from './motion';
import type { Part, Rig } from './rig';

/** Rays of light from the middle, broad at their ends. */
function rays(color: string, count: number, reach: number, spread: number): string {
  const fill = linear([
    [0, `${color}00`],
    [0.45, `${color}66`],
    [1, `${color}dd`],
  ]);
  return Array.from(
    { length: count },
    (_, i) =>
      `<g transform="rotate(${(i * 360) / count})">${path(`M0 0L${-spread} ${-reach}H${spread}Z`, fill)}</g>`,
  ).join('');
}

const halo = (color: string, radius: number) =>
  circle(
    0,
    0,
    radius,
    radial([
      [0, '#fffdf0'],
      [0.3, `${color}cc`],
      [0.6, `${color}55`],
      [1, `${color}00`],
    ]),
  );

const star = (size: number) => at(kit['kit/spark']!, 0, 0, { width: size });

/** Sparks that rise, grow and fade around the middle, each in its own time. */
function sparks(
  count: number,
  width: number,
  height: number,
  duration: number,
): { parts: Part[]; moves: Moves } {
  const parts: Part[] = [];
  const moves: Moves = {};
  for (let i = 0; i < count; i++) {
    const side = i % 2 ? 1 : -1;
    // The golden ratio spreads them without a pattern.
    const spread = (i * 0.618) % 1;
    parts.push({
      name: `spark${i}`,
      x: side * width * (0.75 + spread * 0.35),
      y: height * (((i * 0.382) % 1) * 2 - 1),
      art: star(18 + spread * 22),
      z: 3,
    });
    const start = ((i * 0.618) % 1) * (duration / 2);
    const rounds = [start, start + duration / 2].filter((time) => time + duration / 2 <= duration + 1e-6);
    const blink: Key[] = rounds.flatMap((time): Key[] => [
      [time, 0],
      [time + duration * 0.16, 1],
      [time + duration * 0.42, 0],
    ]);
    moves[`spark${i}`] = {
      alpha: [[0, 0], ...blink],
      scaleX: [[0, 0.2], ...blink.map(([time, value]): Key => [time, 0.2 + value])],
      scaleY: [[0, 0.2], ...blink.map(([time, value]): Key => [time, 0.2 + value])],
      angle: [
        [0, -30],
        [duration, 60, 'linear'],
      ],
    };
  }
  return { parts, moves };
}

/** Blue, purple and orange light, as cards of quality 3, 4 and 5 have it. */
const colors = ['#3fb2ff', '#b86bff', '#ffb02e'];

function light(names: string[], reach: number, width: number, height: number): Rig {
  const duration = 4;
  const { parts, moves } = sparks(9, width, height, duration);
  const shine = (look: number): Motion => ({
    duration,
    moves: {
      ...moves,
      rays: {
        look: [[0, look, 'hold']],
        // The rays are twelve: a twelfth of a turn looks the same.
        angle: [
          [0, 0],
          [duration, -60, 'linear'],
        ],
      },
      counter: {
        look: [[0, look, 'hold']],
        angle: [
          [0, 0],
          [duration, 45, 'linear'],
        ],
        alpha: wave(duration / 2, 0.2, 0, 0.7, duration),
      },
      halo: {
        look: [[0, look, 'hold']],
        scaleX: wave(duration / 2, 0.05, 0, 1, duration),
        scaleY: wave(duration / 2, 0.05, 0, 1, duration),
      },
    },
  });
  return {
    parts: [
      {
        name: 'counter',
        sharpness: 0.8,
        art: colors.map((color) => rays(color, 8, reach * 0.8, reach * 0.16)),
      },
      { name: 'rays', sharpness: 0.8, art: colors.map((color) => rays(color, 12, reach, reach * 0.1)), z: 1 },
      { name: 'halo', sharpness: 0.5, art: colors.map((color) => halo(color, reach * 0.72)), z: 2 },
      ...parts,
    ],
    motions: Object.fromEntries(names.map((name, look) => [name, shine(look)])),
  };
}

/** Seconds until the card has turned to its edge. */
const turned = 0.92;

const cardFlip: Rig = {
  parts: [
    { name: 'glow', sharpness: 0.5, art: halo('#ffd45a', 290), z: 0 },
    { name: 'card', art: at(kit['kit/card_back']!, 0, 0, { width: 360 }), z: 1 },
    {
      name: 'flash',
      on: 'card',
      sharpness: 0.5,
      art: circle(0, 0, 170, radial(['#ffffff', '#ffffff00'])),
      z: 2,
    },
  ],
  motions: {
    animation1: {
      duration: turned,
      events: { end: turned },
      moves: {
        card: {
          y: [
            [0, -760],
            [0.3, 0, 'over'],
            [0.66, -14],
            [turned, 46, 'out'],
          ],
          // It trembles, gathers itself, and whirls around.
          angle: [
            [0, -14],
            [0.3, 0, 'out'],
            [0.38, 3],
            [0.44, -4],
            [0.5, 5],
            [0.56, -5],
            [0.62, 4],
            [0.68, 0],
          ],
          scaleX: [
            [0, 0.6],
            [0.3, 1, 'over'],
            [0.62, 0.94],
            [0.72, 1.06],
            [turned, 0.02, 'in'],
          ],
          scaleY: [
            [0, 0.6],
            [0.3, 1, 'over'],
            [0.62, 0.94],
            [turned, 1.1, 'out'],
          ],
        },
        glow: {
          alpha: [
            [0, 0],
            [0.3, 0],
            [0.66, 0.75],
            [turned, 1],
          ],
          scaleX: [
            [0, 0.5],
            [0.3, 0.5],
            [turned, 1.5, 'in'],
          ],
          scaleY: [
            [0, 0.5],
            [0.3, 0.5],
            [turned, 1.5, 'in'],
          ],
        },
        flash: {
          alpha: [
            [0, 0],
            [0.5, 0],
            [turned, 1, 'in'],
          ],
          scaleY: [[0, 1.5, 'hold']],
        },
      },
    },
  },
};

const rewards: Record<string, Rig> = {
  card_flip: cardFlip,
  card_light: light(['lan', 'zi', 'cheng'], 290, 210, 260),
  fragment_light: light(['suipianlan', 'suipianzi', 'suipiancheng'], 200, 130, 120),
};
export default rewards;
