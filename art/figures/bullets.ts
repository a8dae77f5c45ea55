/** What flies through a battle, pointing to the right. */
import { circle, dark, ellipse, line, path, radial } from '../kit';
import { gold, spear, steel, stoneAxe } from './arms';
import { type Motion, type Moves, wave } from './motion';
import type { Part, Rig } from './rig';
import { ball, blob, limb, puff, put, slab } from './shapes';

const still: Motion = { duration: 0.4, moves: { body: { scaleY: wave(0.2, 0.05, 0, 1, 0.4) } } };
const turning = (seconds: number): Motion => ({
  duration: seconds,
  moves: { body: { angle: `0 0, ${seconds} -360 linear` } },
});
const pulsing: Motion = {
  duration: 0.4,
  moves: {
    body: { scaleX: wave(0.2, 0.09, 0, 1, 0.4), scaleY: wave(0.2, -0.09, 0, 1, 0.4) },
    tail: { scaleX: wave(0.2, 0.2, 0.1, 1, 0.4) },
  },
};

const single = (art: string, motion = still): Rig => ({
  parts: [{ name: 'body', art }],
  motions: { fly: motion },
});
const trailing = (art: string, tail: string): Rig => ({
  parts: [
    { name: 'tail', art: tail, z: -1 },
    { name: 'body', art },
  ],
  motions: { fly: pulsing },
});

/** A drawing of something upright laid down to the right. */
const lying = (art: string, size = 1): string => put(art, 0, 0, 90, size);
const stone = puff(blob('-8 -4, -2 -9, 7 -6, 9 3, 3 8, -7 6', '#98a7b5', 0.15));
const streak = (color: string, length: number, width: number): string =>
  path(
    `M0 ${-width}Q${-length * 0.5} ${-width * 0.7} ${-length} 0Q${-length * 0.5} ${width * 0.7} 0 ${width}Z`,
    color,
    'opacity=".75"',
  );
const orb = (color: string, r: number): string =>
  circle(0, 0, r * 2, radial([`${color}cc`, `${color}00`])) +
  puff(ball(0, 0, r, color)) +
  circle(-r * 0.2, -r * 0.2, r * 0.45, '#ffffff');
const arrow = (feather: string, size = 1): string =>
  put(
    puff(limb(-18, 0, 14, 0, 3.6, 3.6, '#c98a4a')) +
      puff(path('M24 0L11 -5.6L14 0L11 5.6Z', steel)) +
      puff(path('M-22 -6L-12 -5L-8 0L-12 5L-22 6L-17 0Z', feather)),
    0,
    0,
    0,
    size,
  );
const round = (color: string, size = 1): string =>
  put(
    puff(
      path('M-8 -4.6L3 -4.6Q13 -3 14 0Q13 3 3 4.6L-8 4.6Z', color) +
        line('M-6 -4L-6 4', dark(color, 0.4), 2.4),
    ),
    0,
    0,
    0,
    size,
  );
const bomb =
  puff(ball(0, 2, 9.6, '#3a3a50') + slab('-3 -9, 3 -9, 3 -6, -3 -6', '#5a6480', 2)) +
  line('M0 -9Q2 -15 7 -15', '#e8c48a', 2.4) +
  circle(8, -15, 6, radial(['#fff3a0', [0.4, '#ff9a2e'], '#ff9a2e00'])) +
  circle(-3.4, -1, 2.2, '#8f97b8');
const rocket = (color: string, size = 1): string =>
  put(
    puff(
      path('M-18 -12L-8 -6L-8 6L-18 12L-14 0Z', '#e0503c') +
        path('M-14 -7L10 -7Q24 -4 28 0Q24 4 10 7L-14 7Z', color) +
        path('M12 -7Q24 -4 28 0Q24 4 12 7Q16 0 12 -7Z', '#e0503c'),
    ) + circle(2, 0, 3.2, '#8fe0ff'),
    0,
    0,
    0,
    size,
  );
const flame = (size = 1): string =>
  put(
    path('M0 -8Q-20 -10 -36 0Q-20 10 0 8Z', '#ff7a1f') + path('M0 -5Q-12 -6 -22 0Q-12 6 0 5Z', '#ffe03a'),
    0,
    0,
    0,
    size,
  );

const boulder =
  puff(blob('-26 -12, -12 -27, 10 -26, 27 -10, 25 14, 8 27, -16 24, -28 8', '#8a7868', 0.15)) +
  line('M-12 -24L-6 -8L-18 2M16 -20L10 -4L20 8M-4 26L0 12', dark('#8a7868', 0.4), 3);
const burning: Rig = {
  parts: [
    { name: 'tail', x: 4, art: flame(3), z: -1 },
    { name: 'body', art: boulder },
  ],
  motions: {
    fly: {
      duration: 0.8,
      moves: {
        body: { angle: '0 0, .8 -360 linear' },
        tail: { scaleX: wave(0.2, 0.14, 0, 1, 0.8), scaleY: wave(0.2, -0.1, 0.05, 1, 0.8) },
      },
    },
  },
};

/** Rings of wind over each other; each sways a little later than the one below. */
const tornado: Rig = (() => {
  const rings = [0, 1, 2, 3, 4, 5];
  const parts = rings.map((i): Part => {
    const width = 16 + i * 10;
    return {
      name: `ring${i}`,
      y: 8 + i * 15,
      z: i,
      art: puff(
        ellipse(0, 0, width, width * 0.36, i % 2 ? '#cfe6f4' : '#a9cbe0') +
          ellipse(0, -3, width * 0.7, width * 0.16, '#7fa8c4'),
      ),
    };
  });
  const moves: Moves = Object.fromEntries(
    rings.map((i) => [
      `ring${i}`,
      {
        x: wave(0.5, 5 + i * 1.4, i * 0.14),
        scaleX: wave(0.25, 0.07, i * 0.14, 1, 0.5),
        angle: wave(0.5, 5, i * 0.14 + 0.2),
      },
    ]),
  );
  return { parts, motions: { fly: { duration: 0.5, moves } } };
})();

const quake: Rig = {
  parts: [
    {
      name: 'crack',
      art: path(
        'M-70 2L-44 -5L-30 3L-10 -6L6 4L26 -5L44 4L72 -1L46 9L26 3L8 12L-10 3L-30 11L-46 2Z',
        '#4a2f24',
      ),
      z: -1,
    },
    ...[-44, -20, 4, 27, 50].map(
      (x, i): Part => ({
        name: `spike${i}`,
        x,
        y: -2,
        art: puff(
          path(
            i % 2 ? 'M-13 4L-6 -40L4 -52L14 4Z' : 'M-11 4L-3 -27L6 -34L12 4Z',
            i % 2 ? '#a8805a' : '#8a6448',
          ),
        ),
        z: i % 2,
      }),
    ),
  ],
  motions: {
    fly: {
      duration: 0.6,
      moves: {
        crack: { scaleX: '0 .1, .12 1 out, .6 1' },
        ...Object.fromEntries(
          [0, 1, 2, 3, 4].map((i) => [
            `spike${i}`,
            {
              scaleY: `0 0, ${0.05 + i * 0.03} 0, ${0.17 + i * 0.03} 1.15 out, ${0.3 + i * 0.02} 1, .6 .9`,
              x: wave(0.1, 1, i * 0.2, 0, 0.6),
            },
          ]),
        ),
      },
    },
  },
};

export const bullets: Record<string, Rig> = {
  soldier_stone: single(stone, turning(0.4)),
  soldier_spear: single(lying(put(spear(steel, 24, 24), 0, 4), 0.8)),
  soldier_axe: single(put(stoneAxe, 0, 16, 0, 0.9), turning(0.45)),
  soldier_spear2: single(lying(put(spear(steel, 28, 28, '#e0503c'), 0, 4), 0.85)),
  soldier_light_ball: trailing(orb('#ffc43a', 8), streak('#ffd84a', 34, 7)),
  soldier_nu: single(arrow('#e8503c', 0.9)),
  soldier_light_ball2: trailing(orb('#3fd0c0', 8), streak('#7ff0e0', 34, 7)),
  soldier_hulang: single(arrow('#3f8fd8', 1.05)),
  soldier_lingbiannushou: single(arrow('#3f9a56', 0.85)),
  soldier_dafashi: trailing(
    put(path('M0 -16L4 -4L16 0L4 4L0 16L-4 4L-16 0L-4 -4Z', '#fffbe0'), 0, 0) +
      circle(0, 0, 15, radial(['#ffffff', '#ffd23a00'])),
    streak('#ffe27a', 44, 8),
  ),
  soldier_shijiuqishi: single(lying(put(spear(gold, 26, 24, '#3f7fc0'), 0, 4), 0.85)),
  soldier_tuhuoqiangshou: trailing(put(ball(0, 0, 5, '#4a5068'), 0, 0), streak('#ffb04a', 26, 4.4)),
  soldier_tongtouzhadanren: single(bomb, turning(0.8)),
  soldier_airenzhishengji: trailing(round('#e0a53a'), streak('#ffe9b0', 22, 4)),
  soldier_minifeiting: trailing(
    puff(ball(0, 0, 7, '#4a5068')) + circle(-2, -2.4, 1.8, '#aab4cc'),
    streak('#fff1d2', 24, 5),
  ),
  soldier_jiqiangshou: trailing(round('#ffc43a', 0.8), streak('#ffe27a', 30, 3.4)),
  soldier_jujishou: trailing(round('#e0a53a', 1), streak('#ffffff', 56, 3.4)),
  soldier_wurenji: trailing(put(limb(-8, 0, 12, 0, 5, 5, '#ffffff'), 0, 0), streak('#4ad0ff', 30, 6)),
  battle_skill_stone: burning,
  battle_skill_arrow: single(arrow('#ffc43a', 1.5)),
  battle_skill_tonecastn: burning,
  battle_skill_earthquake: quake,
  battle_skill_tornado: tornado,
  battle_skill_missile: trailing(rocket('#eef3ff', 1.3), put(flame(1.1), -20, 0)),
};
