/** Projectiles of soldiers and skills. They point to the right. */
import { circle, dark, ellipse, line, path, radial } from '../kit';
import { gold, spear, steel, stoneAxe } from './arms';
import { type Motion, type Moves, wave } from './motion';
import type { Part, Rig } from './rig';
import { ball, blob, limb, puff, put, slab } from './shapes';
import { plane } from './skills';

/**
 * The default for projectiles without a tail: the body only gets a little thicker and thinner.
 */
const still: Motion = { duration: 0.4, moves: { body: { scaleY: wave(0.2, 0.05, 0, 1, 0.4) } } };
/**
 * One full turn. It ends in the position where it began, and the linear speed avoids a jerk when
 * the loop starts again.
 */
const turning = (seconds: number): Motion => ({
  duration: seconds,
  moves: { body: { angle: `0 0, ${seconds} -360 linear` } },
});
/**
 * The body gets thinner while it gets longer, because the two amounts have opposite signs. The rig
 * needs parts named `body` and `tail`.
 */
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
/**
 * The tail is a separate part behind the body. Tails are drawn from about x = 0 to the left, so
 * scaling them stretches the far end and keeps the near end at the body.
 */
const trailing = (art: string, tail: string): Rig => ({
  parts: [
    { name: 'tail', art: tail, z: -1 },
    { name: 'body', art },
  ],
  motions: { fly: pulsing },
});

/** Turns an upright drawing, so that it points to the right. */
const lying = (art: string, size = 1): string => put(art, 0, 0, 90, size);
const stone = puff(blob('-8 -4, -2 -9, 7 -6, 9 3, 3 8, -7 6', '#98a7b5', 0.15));
/**
 * `width` is half the thickness at the front. With a length of 34 and a width of 7, the streak is
 * 14 thick at x = 0 and ends in a point at -34.
 */
const streak = (color: string, length: number, width: number): string =>
  path(
    `M0 ${-width}Q${-length * 0.5} ${-width * 0.7} ${-length} 0Q${-length * 0.5} ${width * 0.7} 0 ${width}Z`,
    color,
    'opacity=".75"',
  );
/**
 * The glow reaches twice as far as the ball. Opacity is appended as hex digits, so the colour must
 * have the form `#rrggbb`.
 */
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
/**
 * Starts at x = 0 and reaches 36 to the left before scaling. The yellow core is drawn second and
 * ends at 22, inside the orange.
 */
const flame = (size = 1): string =>
  put(
    path('M0 -8Q-20 -10 -36 0Q-20 10 0 8Z', '#ff7a1f') + path('M0 -5Q-12 -6 -22 0Q-12 6 0 5Z', '#ffe03a'),
    0,
    0,
    0,
    size,
  );

const rock = '#8a7868';
/**
 * Has the same outline as the meteor below. Only the colours and the details on top differ.
 */
const boulder =
  puff(blob('-26 -12, -12 -27, 10 -26, 27 -10, 25 14, 8 27, -16 24, -28 8', rock, 0.15), 1.3) +
  line('M-12 -24L-6 -8L-18 2M16 -20L10 -4L20 8M-4 26L0 12', dark(rock, 0.4), 3) +
  path('M-18 -18Q-6 -27 8 -24Q2 -15 -8 -15Q-14 -10 -22 -8Z', '#8fb04a', 'opacity=".85"');
/**
 * The same cracks are drawn twice, wide in orange and then narrow in yellow, so they seem to glow.
 * Both lines need the same path.
 */
const meteor =
  puff(blob('-26 -12, -12 -27, 10 -26, 27 -10, 25 14, 8 27, -16 24, -28 8', '#5a4458', 0.1), 1.3) +
  line('M-12 -25L-5 -8L-20 3M-5 -8L9 -3L16 -21M9 -3L12 12L24 14M12 12L0 26', '#ff6a1f', 5) +
  line('M-12 -25L-5 -8L-20 3M-5 -8L9 -3L16 -21M9 -3L12 12L24 14M12 12L0 26', '#ffe26a', 2);

/** The flames behind a falling rock. */
const blaze = (length: number, width: number, outer: string, inner: string): string => {
  // Three tongues pointing left, with the middle one longest. With a length of 124, their tips are
  // at about -77, -124 and -92. The right edge is cut straight, and the rock covers it.
  const tongues = (l: number, w: number) =>
    `M${w * 0.3} ${-w}Q${-l * 0.3} ${-w * 1.1} ${-l * 0.62} ${-w * 0.72}Q${-l * 0.46} ${-w * 0.5} ${-l * 0.44} ${-w * 0.34}Q${-l * 0.8} ${-w * 0.3} ${-l} 0Q${-l * 0.7} ${w * 0.02} ${-l * 0.52} ${w * 0.3}Q${-l * 0.62} ${w * 0.5} ${-l * 0.74} ${w * 0.9}Q${-l * 0.3} ${w * 1.1} ${w * 0.3} ${w}Z`;
  // The inner flame is the same shape at about two thirds of the size, so the outer colour remains
  // visible as a border.
  return path(tongues(length, width), outer) + path(tongues(length * 0.66, width * 0.68), inner);
};
/**
 * The tail is not attached to the body, so the rock can spin while the flames keep their
 * direction. Both waves of the tail fit into 0.8 seconds a whole number of times, which lets the
 * motion loop.
 */
const falling = (body: string, tail: string): Rig => ({
  parts: [
    { name: 'tail', x: 4, art: tail, z: -1 },
    { name: 'body', art: body },
  ],
  motions: {
    fly: {
      duration: 0.8,
      moves: {
        body: { angle: '0 0, .8 -360 linear' },
        tail: { scaleX: wave(0.2, 0.14, 0, 1, 0.8), scaleY: wave(0.1, 0.08, 0.05, 1, 0.8) },
      },
    },
  },
});

/** Arrows that fall from the sky one after another. All of them are in the ground before the skill does its damage. */
const volley: Rig = (() => {
  // x, y and the delay in seconds for each arrow.
  const places = [
    [-26, 6, 0],
    [22, -4, 0.05],
    [-2, 10, 0.1],
    [10, 0, 0.14],
  ];
  // Enlarged, the tip is at 32.4, and the shift brings it to 8.4. The origin thus lies just behind
  // the tip, so the arrow sticks a little into the ground and quivers around the point where it
  // entered.
  const shaft = put(arrow('#e8503c', 1.35), -24);
  const wake = streak('#ffffff', 90, 3);
  // The arrows point down at -82, -79, -76 and -73 degrees, so they don't look parallel. A wake
  // hangs on its arrow, 40 behind the origin, and lies just below it but above the arrow before.
  const parts = places.flatMap(([x, y], i): Part[] => [
    { name: `arrow${i}`, x, y, angle: -82 + i * 3, art: shaft, z: i },
    { name: `wake${i}`, on: `arrow${i}`, x: -40, art: wake, z: i - 0.5 },
  ]);
  const moves: Moves = {};
  places.forEach(([x, , delay], i) => {
    // Each fall takes 0.14 seconds. The last arrow starts at 0.14 and lands at 0.28.
    const lands = delay! + 0.14;
    // Positions are relative to the arrow's own place, so 0 means that it has landed. It comes
    // from 420 above and about 40 to the left, which fits its slant. After landing it swings to 7,
    // then -5, and rests 0.14 seconds later. It stays hidden until its delay is over.
    moves[`arrow${i}`] = {
      x: `0 ${-40 - x! * 0.1}, ${delay} ${-40 - x! * 0.1}, ${lands} 0 linear`,
      y: `0 420, ${delay} 420, ${lands} 0 linear`,
      angle: `0 0, ${lands} 0, ${lands + 0.04} 7, ${lands + 0.09} -5, ${lands + 0.14} 0`,
      alpha: `0 0, ${delay} 0 hold, ${delay! + 0.01} 1 hold`,
    };
    moves[`wake${i}`] = { alpha: `0 1, ${lands} 1, ${lands + 0.05} 0` };
  });
  return { parts, motions: { fly: { duration: 0.7, moves } } };
})();

/** A plane passes above. Its bomb reaches the ground after 0.3 seconds. */
const airstrike: Rig = {
  parts: [
    { name: 'plane', x: 0, y: 430, art: put(plane('#5f9a4a'), 0, 0, 0, 0.72), z: 2 },
    { name: 'mark', art: ellipse(0, 0, 44, 12, radial(['#2a144088', '#2a144000'])), z: -1 },
    {
      name: 'bomb',
      angle: -90,
      art: put(
        puff(
          path('M-30 -14L-14 -7L-14 7L-30 14L-24 0Z', '#e8503c') +
            path('M-18 -11L8 -14Q30 -10 34 0Q30 10 8 14L-18 11Z', '#4a5068') +
            path('M2 -13.500L9 -14L9 14L2 13.500Z', '#ffc43a'),
        ),
        -30,
      ),
      z: 3,
    },
  ],
  motions: {
    fly: {
      duration: 0.6,
      moves: {
        plane: { x: '0 -260, .6 420 linear', alpha: '0 0, .06 1, .4 1, .55 0' },
        mark: { scaleX: '0 .2, .3 1', scaleY: '0 .2, .3 1' },
        bomb: {
          x: '0 -60, .3 0 out',
          y: '0 400, .3 0 in',
          angle: '0 50, .3 0',
          alpha: '0 1, .3 1 hold, .31 0 hold',
        },
      },
    },
  },
};

/** The beam of a flying saucer. */
const beam: Rig = {
  parts: [
    {
      name: 'tail',
      art:
        path('M24 -13Q-60 -10 -130 0Q-60 10 24 13Q34 0 24 -13Z', '#b06cff', 'opacity=".55"') +
        path('M24 -8Q-50 -6 -104 0Q-50 6 24 8Q31 0 24 -8Z', '#6ff0ff', 'opacity=".9"'),
      z: -1,
    },
    {
      name: 'body',
      art:
        path('M30 0Q22 -7 -54 0Q22 7 30 0Z', '#ffffff') +
        circle(20, 0, 24, radial(['#ffffff', [0.3, '#9ff6ffaa'], '#b06cff00'])),
    },
  ],
  motions: { fly: pulsing },
};

/**
 * By projectile name. A key doesn't always tell what is drawn: `battle_skill_arrow` is the beam,
 * and `battle_skill_earthquake` the falling arrows. Weapons have their origin at the hand, so they
 * are shifted first: moving the axe by 16 makes it spin around its middle. The flame of the
 * missile starts at -20, just behind the hull, which ends at about -18 after scaling.
 */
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
  battle_skill_stone: falling(meteor, blaze(124, 25, '#ff6a1f', '#ffe04a')),
  battle_skill_arrow: beam,
  battle_skill_tonecastn: falling(boulder, blaze(76, 23, '#ff9a3c', '#fff0a0')),
  battle_skill_earthquake: volley,
  battle_skill_tornado: airstrike,
  battle_skill_missile: trailing(rocket('#eef3ff', 1.3), put(flame(1.1), -20, 0)),
};
