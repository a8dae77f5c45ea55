/** Parts of animals, seen from the left. Joints are at (0, 0), y points down. */
import { circle, dark, ellipse, line, path } from '../kit';
import { rows } from './rows';
import { ball, blob, limb, puff, put, softPath } from './shapes';

/**
 * Everything scales with `r`. The iris is shifted to the left, where the animals look, and reaches
 * 0.88 of the radius on that side, so a little white remains. The brow falls towards the front:
 * with `r` = 4 at (0, 0) it runs from (5.2, -6) down to (-5.2, -2.2). It takes a darker shade of
 * the iris colour, so a new `color` changes both.
 */
export const eye = (x: number, y: number, r: number, color = '#3a1d22', angry = true): string =>
  ellipse(x, y, r, r * 1.15, '#ffffff') +
  circle(x - r * 0.22, y + r * 0.1, r * 0.66, color) +
  circle(x + r * 0.02, y - r * 0.3, r * 0.24, '#ffffff') +
  (angry
    ? line(`M${x - r * 1.3} ${y - r * 0.55}L${x + r * 1.3} ${y - r * 1.5}`, dark(color, 0.3), r * 0.62)
    : '');

/** A thick leg with a paw or hoof. `length` is the distance from the joint to the sole. */
export function pawLeg(color: string, length: number, width: number, paw = dark(color, 0.25)): string {
  // The limb starts 2 units above the joint, so it overlaps the body there. The paw is drawn
  // second and covers the limb's lower end. For a length of 20 and a width of 11 the limb stops at
  // y = 15, while the paw's points lie between y = 13 and 20 and from x = -10.45 to 7.04, longer
  // on the left because the toes point forward. Near and far legs need the same length to stand on
  // one level.
  return puff(
    limb(0, -2, 0, length - 5, width * 1.25, width, color) +
      path(
        softPath(
          `${width * 0.62} ${length - 7}, ${width * 0.64} ${length - 0.6}, ${-width * 0.4} ${length}, ${-width * 0.95} ${length - 1}, ${-width * 0.8} ${length - 6}`,
          0.35,
        ),
        paw,
      ),
  );
}

/** A tail that rises to the upper right. */
export const tail = (color: string, length: number, width: number, tip = color): string =>
  puff(
    line(`M0 0Q${length * 0.7} ${length * 0.1} ${length * 0.8} ${-length * 0.55}`, color, width) +
      ball(length * 0.8, -length * 0.6, width * 0.78, tip),
  );

/** A raised leathery wing. */
export function skinWing(color: string, bone: string, size = 1): string {
  // Scales one point and rounds it to tenths: (16, -62) at size 0.9 gives "14.4 -55.8". Only
  // coordinates pass through here, so the line widths below are multiplied by `size` themselves.
  const s = (...points: number[]) => points.map((v) => Math.round(v * size * 10) / 10).join(' ');
  // The skin runs from the root up to the tip at (16, -62) and returns in three hollows, whose
  // control points lie further in than their ends. Two of the thin finger lines stop just short of
  // the points between the hollows. The bone comes last, because it has to cover the front edge of
  // the skin.
  return puff(
    path(
      `M${s(-7, 3)}Q${s(-14, -22)} ${s(-4, -44)}Q${s(2, -56)} ${s(16, -62)}Q${s(12, -50)} ${s(22, -42)}Q${s(16, -32)} ${s(27, -24)}Q${s(20, -16)} ${s(28, -5)}Q${s(16, -4)} ${s(11, 4)}Z`,
      color,
    ) +
      line(
        `M${s(2, 0)}Q${s(-3, -24)} ${s(12, -56)}M${s(4, -2)}Q${s(6, -22)} ${s(20, -40)}M${s(5, 0)}Q${s(12, -14)} ${s(24, -22)}`,
        dark(color, 0.2),
        1.7 * size,
      ) +
      line(`M${s(-3, 2)}Q${s(-10, -22)} ${s(0, -43)}Q${s(5, -54)} ${s(15, -60)}`, bone, 5 * size),
  );
}

/** A raised feathered wing. */
export function featherWing(color: string, tips: string, size = 1): string {
  // Four numbers describe a feather: root x, root y, length and turn. The ellipse runs from 2
  // units below the root to `length` + 2 above it, so a length of 34 spans y = 2 to -36 before it
  // is turned. Later feathers cover earlier ones, so the order in the string matters.
  const plumes = (places: string, fill: string) =>
    rows<number[]>(places)
      .map(([x, y, length, turn]) => put(ellipse(0, -length! / 2, 5.4, length! / 2 + 2, fill), x, y, turn))
      .join('');
  // The long feathers go first; the short ones and the shoulder then hide their roots and leave
  // the ends visible in the colour `tips`. `put` scales the finished wing around the joint at (0,
  // 0), so nothing inside needs `size`.
  return put(
    puff(plumes('8 -2 34 74, 8 -6 42 56, 6 -12 48 40, 3 -18 48 24, 0 -22 44 9', tips)) +
      puff(
        plumes('6 0 22 78, 6 -6 26 56, 4 -12 28 36, 1 -16 26 16', color) +
          blob('-9 3, -11 -14, -5 -30, 4 -28, 10 -8, 8 4', color, 0.3),
      ),
    0,
    0,
    0,
    size,
  );
}

/**
 * The parts are finished strings, made once while the module loads, so `eye` must be defined
 * above. The belly repeats the body's last two points, (6, 11) and (-14, 9), to meet its lower
 * edge. The far wing has the same shape in darker colours, which sets it behind the near one.
 */
export const pterosaur = {
  body: puff(
    blob('-24 -4, -8 -11, 12 -9, 26 -2, 40 1, 24 6, 6 11, -14 9', '#2fa9a0', 0.3) +
      path(softPath('-23 2, -8 4, 8 5, 20 4, 6 11, -14 9', 0.3), '#f6d9a0'),
  ),
  head:
    puff(path('M2 -10Q10 -24 27 -27Q20 -15 12 -5Z', '#f0703c')) +
    puff(
      limb(8, 6, -1, -4, 14, 14, '#2fa9a0') +
        ball(-2, -6, 10.5, '#2fa9a0', 9.5) +
        path('M-7 -13Q-24 -10 -38 -1Q-22 3 -8 2Z', '#f7b23e') +
        path('M-10 1Q-24 3 -33 1Q-22 8 -7 5Z', '#e2862c'),
    ) +
    eye(-4, -8, 3.8),
  wing: skinWing('#f0854a', '#2fa9a0'),
  farWing: skinWing('#c9603c', '#1f857f'),
  legs: puff(limb(0, 0, 8, 10, 6, 4, '#2fa9a0') + line('M8 10L3 14M8 10L9 15M8 10L14 13', '#f7b23e', 2.8)),
};

/**
 * The order within the head matters: the ears lie behind the face, and the muzzle covers the roots
 * of the fangs, which begin at y = 8 and 9 while the muzzle reaches down to 11. Nose and eyes come
 * last. The left eye is slightly smaller, as on a head turned to the side.
 */
export const smilodon = {
  body: puff(
    blob('-26 -7, -12 -15, 8 -13, 26 -13, 32 0, 26 12, 6 13, -14 15, -28 8', '#f3a13b', 0.3) +
      path(softPath('-26 8, -8 7, 12 7, 24 9, 6 14, -14 16', 0.3), '#ffe3b0') +
      line('M2 -13Q4 -6 2 0M11 -13Q13 -6 11 1M20 -13Q22 -6 20 0M28 -9Q28 -4 26 2', '#8f4420', 3.6),
  ),
  head:
    puff(ball(9, -14, 6, '#f3a13b') + ball(-10, -15, 5.4, '#f3a13b') + ball(9, -14, 3, '#ffb9a0')) +
    puff(
      blob('-18 -3, -14 -14, 0 -17, 13 -13, 17 0, 12 11, 0 14, -13 11', '#f3a13b', 0.3) +
        line('M-2 -16L-1 -10M5 -16L4 -10M14 -2L9 -1M14 4L9 3', '#8f4420', 2.8),
    ) +
    puff(path('M-13 8Q-13 19 -10 23Q-7 18 -7 9ZM0 9Q0 20 3 24Q6 18 6 8Z', '#fffaf0')) +
    puff(blob('-19 3, -13 -2, -5 0, 3 -2, 8 4, 3 11, -6 9, -15 11', '#ffe9c4', 0.3)) +
    path('M-12 -2.6Q-7 -5 -2 -2.6Q-4 2 -7 2.4Q-10 2 -12 -2.6Z', '#7b2b34') +
    eye(-12, -6.5, 3.2) +
    eye(3, -6.5, 3.6),
  leg: pawLeg('#f3a13b', 20, 11, '#ffe3b0'),
  farLeg: pawLeg('#cf7d2c', 20, 11, '#dcb886'),
  tail: tail('#f3a13b', 16, 6, '#8f4420'),
};

/**
 * Trunk and ear are parts of their own, each with its own origin, so they can be placed apart from
 * the head. The fringe hangs to y = 29, well below the body's lowest point at 20, and so overlaps
 * the tops of the legs.
 */
export const mammoth = {
  body: puff(
    blob('-32 -12, -20 -27, 0 -25, 20 -24, 36 -10, 38 10, 28 18, 0 20, -26 18, -35 4', '#8d5136', 0.3) +
      path(
        'M-34 6Q-30 22 -27 27L-22 19L-16 28L-10 20L-3 29L3 20L10 28L16 20L23 27L28 18L35 22L38 4Q0 16 -34 6Z',
        '#74402b',
      ) +
      line('M-12 -16Q-9 -10 -12 -4M6 -17Q9 -10 6 -4M22 -13Q25 -6 22 0', '#74402b', 2.8),
  ),
  head:
    puff(
      blob('-15 14, -20 0, -15 -19, 0 -27, 14 -19, 18 0, 12 15, -2 19', '#9b5b3d', 0.3) +
        path('M-10 -19Q-7 -31 -3 -25Q2 -34 6 -25Q12 -29 11 -19Q0 -24 -10 -19Z', '#74402b'),
    ) +
    eye(-9, -4, 4) +
    puff(path('M-6 9Q-12 26 -28 27Q-40 26 -42 12Q-36 19 -27 18Q-17 16 -14 6Z', '#fff3d6')),
  nose: puff(
    line('M0 0Q-4 12 -3 21Q-2 29 -10 28', '#9b5b3d', 9.5) +
      line('M-5 7L3 7M-6 13L2 14M-6 19L2 20', '#74402b', 1.7),
  ),
  ear: puff(
    blob('0 -6, 10 -10, 17 -2, 15 12, 6 17, 1 8', '#74402b', 0.3) +
      path(softPath('4 -3, 10 -5, 13 1, 11 9, 6 12', 0.3), '#c08163'),
  ),
  leg: pawLeg('#8d5136', 23, 14, '#74402b'),
  farLeg: pawLeg('#653624', 23, 14, '#52291d'),
  tail: puff(line('M0 0Q8 4 8 14', '#74402b', 5) + ball(8, 16, 4, '#4d271b')),
};

/**
 * There is no separate tail, because the body itself runs out to x = 46 and carries the plume. The
 * teeth are drawn after the dark jaw and end at y = 6, above its lower edge, so they stand out
 * against it.
 */
export const raptor = {
  body: puff(
    blob('-20 -8, -6 -12, 10 -9, 26 -3, 46 -8, 34 3, 12 11, -8 12, -21 4', '#7b52c7', 0.3) +
      path(softPath('-21 1, -6 3, 8 5, -4 12, -14 10', 0.3), '#ffd98a') +
      path('M34 -7L58 -16L50 -7L60 -2L44 0Z', '#ff7b4a'),
  ),
  head:
    puff(path('M4 -12Q8 -26 22 -28Q17 -20 24 -17Q16 -13 15 -5Z', '#ff7b4a')) +
    puff(
      limb(10, 10, 2, -2, 15, 15, '#7b52c7') +
        blob('-26 0, -22 -8, -8 -16, 8 -13, 11 -2, 4 6, -12 7', '#7b52c7', 0.3) +
        path('M-26 1Q-10 4 6 1Q2 10 -10 10Q-20 9 -26 1Z', '#5a36a0'),
    ) +
    path('M-23 1.8L-21 5.4L-19 2.2L-16.6 6L-14.4 2.6L-12 6L-9.6 2.6L-7.4 5.6L-5 2.2Z', '#fff8e6') +
    eye(-6, -7, 4, '#b8321e'),
  wing: featherWing('#7b52c7', '#ff9a4f', 0.95),
  farWing: featherWing('#5a36a0', '#d2703c', 0.95),
  legs: puff(
    limb(0, -2, 4, 8, 10, 7, '#7b52c7') +
      limb(4, 8, -2, 15, 5, 4, '#ffc06a') +
      line('M-2 15L-8 15M-2 15L-6 19M-2 15L1 19', '#ffc06a', 2.8),
  ),
};

/** Parts of a horse. Its blanket is drawn separately. */
export const horse = (coat: string, mane: string) => ({
  body: puff(blob('-30 -12, -16 -16, 2 -12, 22 -17, 33 -9, 34 6, 24 13, 4 12, -18 15, -30 8', coat, 0.3)),
  head:
    puff(path('M2 -34Q16 -34 18 -18Q20 -4 16 8L6 4Q10 -14 0 -26Z', mane)) +
    puff(
      blob('14 14, -2 12, -8 -6, -24 2, -31 -1, -31 -9, -22 -17, -8 -29, 4 -30, 12 -18, 17 0', coat, 0.35) +
        path('M-4 -27Q-6 -40 0 -43Q6 -36 4 -27Z', coat),
    ) +
    circle(-27, -6, 1.6, '#3a1d22') +
    eye(-10, -18, 3.4),
  leg: pawLeg(coat, 24, 8.5, dark(coat, 0.55)),
  farLeg: pawLeg(dark(coat, 0.25), 24, 8.5, dark(coat, 0.65)),
  tail: puff(path('M-2 -5Q16 -10 18 6Q22 18 14 26Q12 14 6 8Q0 4 -2 -5Z', mane)),
});

/**
 * `legs` holds a front and a hind leg in one drawing, at x = -12 and 16 around a common origin, so
 * they can only be moved together. The pale chest shares the body's front points to leave no gap
 * along the edge. With a length of 20 the tail's tuft is centred at (16, -12).
 */
export const griffin = {
  body: puff(
    blob('-24 -6, -12 -14, 6 -12, 24 -12, 33 -2, 28 10, 8 12, -12 14, -25 6', '#e8a23a', 0.3) +
      path(softPath('-25 -6, -12 -14, -4 -12, -6 6, -12 14, -25 6', 0.3), '#fff6e2'),
  ),
  head:
    puff(path('M-2 -18Q0 -32 10 -34Q10 -24 7 -17Z', '#fff6e2')) +
    puff(blob('13 12, -2 10, -12 2, -12 -10, -2 -20, 10 -17, 15 -4', '#fff6e2', 0.3)) +
    puff(path('M-9 -10Q-26 -10 -27 5Q-22 8 -20 3Q-14 2 -9 3Z', '#ffb52e')) +
    eye(-4, -8, 4, '#8a4a12'),
  wing: featherWing('#fff6e2', '#d98a2e', 0.95),
  farWing: featherWing('#d9cdb8', '#a8662a', 0.95),
  tail: tail('#e8a23a', 20, 5, '#8f4f1c'),
  legs: puff(
    limb(-12, 0, -17, 11, 8, 6, '#ffb52e') +
      limb(16, -2, 22, 10, 11, 8, '#e8a23a') +
      ball(20, 12, 5.4, '#fff6e2', 4),
  ),
};
