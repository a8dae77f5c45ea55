/** Weapons. The hand is at (0, 0), and the weapon points up (negative y). */
import { circle, dark, line, path, radial } from '../kit';
import { ball, limb, puff, put, slab } from './shapes';

/**
 * Default colours for the weapons below. The projectiles use steel and gold too.
 */
export const wood = '#a4673a';
export const steel = '#c9d3e6';
export const gold = '#ffc43a';

export const club =
  puff(
    path('M-3 6Q-4 -6 -7 -22Q-11 -36 -5 -42Q1 -46 7 -41Q12 -35 7 -21Q3 -6 3 6Q0 9 -3 6Z', wood) +
      circle(-2, -33, 2.2, dark(wood, 0.35)) +
      circle(3.4, -26, 1.8, dark(wood, 0.35)) +
      circle(2.6, -37.5, 1.6, dark(wood, 0.35)),
  ) + line('M-3.4 -2L3.2 -4M-3.2 2L3.2 0', '#f2d7a8', 2);

/** A shaft from `down` below the hand to `up` above it. */
export const shaft = (up: number, down: number, color = wood, width = 4): string =>
  puff(limb(0, down, 0, -up, width, width, color), 0.6);

/**
 * Shaft, stone, lashing: the stone hides the upper end of the shaft, and the crossed lines on top
 * seem to tie the two together.
 */
export const stoneAxe =
  shaft(34, 8) +
  puff(
    slab(
      [
        [-15, -36],
        [-17, -22],
        [-3, -25],
        [9, -24],
        [10, -33],
        [-3, -34],
      ],
      '#9fb0bd',
      4,
    ),
  ) +
  line('M-3.5 -34L3.5 -26M3.5 -34L-3.5 -26', '#f2d7a8', 2.4);

/**
 * Everything except the lower end is measured from `up`. With 44, the tip is at y = -61 and the
 * head ends at -41, so it overlaps the shaft by 3 and leaves no gap. The tassel goes under the
 * head, and is drawn only if it has a colour.
 */
export const spear = (head: string, up = 44, down = 22, tassel = ''): string =>
  shaft(up, down) +
  (tassel && puff(path(`M-4 ${-up + 4}L4 ${-up + 4}L6 ${-up + 15}L0 ${-up + 11}L-6 ${-up + 15}Z`, tassel))) +
  puff(
    path(`M0 ${-up - 17}Q8 ${-up - 5} 4.5 ${-up + 3}L-4.5 ${-up + 3}Q-8 ${-up - 5} 0 ${-up - 17}Z`, head),
  ) +
  line(`M-3.4 ${-up + 4}L3.4 ${-up + 6}`, '#f2d7a8', 2.4);

/**
 * The second path covers the right half of the blade with a darker tone, which makes a ridge in
 * the middle. The grip and guard come last and hide the blade's flat end at y = -6.
 */
export const sword = (blade = steel, guard = gold, length = 40, width = 8): string =>
  puff(
    path(
      `M${-width / 2} -6L${-width / 2} ${-length + 6}L0 ${-length - 3}L${width / 2} ${-length + 6}L${width / 2} -6Z`,
      blade,
    ) + path(`M0 -6L0 ${-length - 3}L${width / 2} ${-length + 6}L${width / 2} -6Z`, dark(blade, 0.14)),
    0.7,
  ) + puff(line('M0 -3L0 7', '#7a4a2c', 5) + line('M-8 -6L8 -6', guard, 4.6) + ball(0, 9, 3.4, guard), 0.7);

/** The looks of a bow: at rest, and drawn with an arrow. */
export function bow(color: string, arrow = '#ff5a4a', reach = 29): [string, string] {
  // `bend` moves the tips to the right, from x = 5 to x = 8 when drawn, while the middle stays at
  // the hand.
  const stave = (bend: number) =>
    puff(
      line(
        `M${5 + bend} ${-reach}Q${-9 - bend} ${-reach * 0.62} -3 0Q${-9 - bend} ${reach * 0.62} ${5 + bend} ${reach}`,
        color,
        5,
      ) + line('M-4 -4L-4 4', '#f2d7a8', 6),
    );
  // The ends repeat the formula for the tips of the stave, so both need the same `bend`, or the
  // string comes loose.
  const string = (bend: number, pull: number) =>
    line(`M${5 + bend} ${-reach}L${pull} 0L${5 + bend} ${reach}`, '#fff8e6', 1.5);
  // `x` is the end that rests on the string. The arrow points to the left: with x = 22, its tip is
  // at -20, beyond the hand.
  const shot = (x: number) =>
    line(`M${x} 0L${x - 34} 0`, '#e9c48a', 2.4) +
    path(`M${x - 42} 0L${x - 32} -4.4L${x - 32} 4.4Z`, '#dfe6f2') +
    path(`M${x + 2} -4L${x - 6} 0L${x + 2} 4L${x - 3} 0Z`, arrow);
  // At rest, the string passes through x = 5, the same x as the tips, and is straight. When drawn,
  // it is pulled to 22, which is also where the arrow starts.
  return [string(0, 5) + stave(0), string(4, 22) + stave(3) + shot(22)];
}

/** The looks of a slingshot: at rest, and drawn. */
export function slingshot(): [string, string] {
  const fork =
    puff(line('M0 16L0 0M0 0Q-2 -12 -12 -20M0 0Q2 -12 10 -20', wood, 8)) + line('M-4 6L4 6', '#f2d7a8', 3);
  // The band runs from one tip of the fork to the pouch and on to the other tip. Its ends, (-12,
  // -20) and (10, -20), have to match those of `fork`.
  const pouch = (x: number, y: number) =>
    line(`M-12 -20L${x} ${y}L10 -20`, '#e8503c', 3) + puff(ball(x, y, 6, '#98a7b5'));
  return [fork + pouch(3, -10), fork + pouch(24, -2)];
}

/**
 * The claw and stone move with `up`, while the foot stays at y = 20. At 46, the claw's points and
 * the top of the stone both reach y = -60.
 */
export const staff = (stone: string, color = wood, up = 46): string =>
  puff(
    line(`M0 20L0 ${-up + 2}`, color, 4.6) +
      path(
        `M-3 ${-up + 6}Q-14 ${-up - 2} -8 ${-up - 14}Q-8 ${-up - 4} 0 ${-up}Q8 ${-up - 4} 8 ${-up - 14}Q14 ${-up - 2} 3 ${-up + 6}Z`,
        color,
      ),
  ) +
  puff(ball(0, -up - 7, 7, stone)) +
  circle(-2, -up - 9.5, 2, '#ffffff');

/** The flash of a spell. */
export const spark = (color: string, size = 20): string =>
  circle(0, 0, size, radial(['#ffffff', [0.3, `${color}dd`], `${color}00`])) +
  path(
    `M0 ${-size}Q2 -3 ${size} 0Q2 3 0 ${size}Q-2 3 ${-size} 0Q-2 -3 0 ${-size}Z`,
    '#ffffff',
    'opacity=".95"',
  );

/** The flash of a gun, pointing up. */
export const muzzle = (outer = '#ff8a1f', inner = '#fff3a0', size = 1): string =>
  put(
    path('M0 3Q-10 -4 -13 -15L-5.5 -11L-4 -25L0 -15L5 -27L6 -11L13 -15Q10 -4 0 3Z', outer) +
      path('M0 2Q-6 -3 -6.5 -9L-2.4 -8L0 -15L2.6 -8L6.5 -9Q6 -3 0 2Z', inner),
    0,
    0,
    0,
    size,
  );

/**
 * The rim stays 3.4 wide and the boss keeps its radius of 4.4 at any size, so `r` must be above
 * 7.8 for the field to show at all.
 */
export const roundShield = (rim: string, field: string, boss = gold, r = 16): string =>
  puff(ball(0, 0, r, rim) + circle(0, 0, r - 3.4, field) + ball(0, 0, 4.4, boss));
