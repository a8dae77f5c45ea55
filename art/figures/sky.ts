/** Figures in the sky above a battlefield. */
import { at, dark, ellipse, emoji, light, line, path } from '../kit';
import { eye, featherWing, pterosaur, skinWing } from './animals';
import { type Key, type Motion, type Moves, wave } from './motion';
import { type Flyer, flyer } from './plans/flyer';
import type { Part, Rig } from './rig';
import { ball, blob, limb, puff, slab } from './shapes';

/** A figure with wings. Its only animation is "fly". */
function wings(look: Omit<Flyer, 'height'>): Rig {
  // The height comes after the spread, so 0 wins over anything in the look.
  const { parts, scale, motions } = flyer({ ...look, height: 0 });
  // The idle motion is passed on under the name "fly", and any others are dropped.
  return { parts, scale, motions: { fly: motions.idle! } };
}

/**
 * The bird faces left. The far wing uses the same shape in darker colours, which sets it apart
 * from the near one. The neck belongs to the head's drawing and moves with it.
 */
const bird = (color: string, tips: string, beak: string, scale: number): Rig =>
  wings({
    body: puff(
      blob('-22 0, -12 -9, 8 -9, 24 -5, 42 -9, 38 0, 26 5, 6 9, -14 8', color, 0.3) +
        path('M26 -5L46 -11L42 -3L45 3L26 4Z', tips),
    ),
    head:
      puff(limb(12, 5, 0, -3, 11, 10, color) + ball(-3, -5, 8, color)) +
      puff(path('M-9 -9Q-22 -6 -24 -2Q-14 0 -8 -1Z', beak)) +
      eye(-5, -7, 2.4, '#3a1d22', false),
    headAt: [-26, 4],
    wing: featherWing(color, tips, 0.9),
    farWing: featherWing(dark(color, 0.14), dark(tips, 0.14), 0.9),
    wingAt: [2, 4],
    beat: 0.9,
    scale,
  });

/**
 * Ears and head share one puff, so no rim appears between them, and the head covers the base of
 * the ears.
 */
const bat = wings({
  body: puff(ball(0, 0, 13, '#8a6ac8', 11)),
  head:
    puff(path('M-11 -6L-9 -20L-1 -10L7 -20L9 -6Z', '#8a6ac8') + ball(-1, -1, 10, '#8a6ac8')) +
    eye(-6, -3, 2.8, '#3a1d22', false) +
    eye(2, -3, 2.8, '#3a1d22', false),
  headAt: [-9, 3],
  wing: skinWing('#a98ae0', '#6f4fae', 0.8),
  farWing: skinWing('#7d5fbe', '#56398f', 0.8),
  wingAt: [3, 2],
  beat: 0.45,
  scale: 0.6,
});

/**
 * The horns come first and in their own puff, so they lie behind the skull with a separate edge.
 * Neck and skull share a puff and look like one body.
 */
const dragon = wings({
  body: puff(
    blob('-24 -4, -8 -12, 14 -9, 34 -2, 62 -10, 50 3, 26 8, 4 12, -16 9', '#e2705c', 0.3) +
      path('M56 -8L74 -18L68 -6L76 0L58 -2Z', '#ffb45a'),
  ),
  head:
    puff(path('M2 -12L14 -26L12 -10ZM8 -8L22 -16L15 -4Z', '#ffd08a')) +
    puff(
      limb(14, 8, 2, -2, 14, 13, '#e2705c') + blob('-24 0, -18 -8, -4 -13, 8 -8, 6 4, -10 6', '#e2705c', 0.3),
    ) +
    eye(-5, -6, 3),
  headAt: [-26, 6],
  wing: skinWing('#ffb45a', '#c9503f', 0.95),
  farWing: skinWing('#dd8f45', '#a33f33', 0.95),
  wingAt: [4, 6],
  beat: 1.1,
  scale: 0.72,
});

/** A figure that sways in the air. */
function floating(art: string, { scale = 1, seconds = 5, sway = 3 } = {}): Rig {
  // Both waves last exactly one loop, so it closes smoothly. The tilt is shifted by a quarter of
  // the period, so bobbing and leaning don't peak together.
  const motion: Motion = {
    duration: seconds,
    moves: { body: { y: wave(seconds, 7), angle: wave(seconds, sway, 0.25) } },
  };
  return { parts: [{ name: 'body', art }], motions: { fly: motion }, scale };
}

/** The origin is in the basket. */
const balloon = (color: string, other: string): Rig => {
  // `half` is roughly half the width. The curve's control points lie at 1.35 times that value, but
  // the curve itself reaches only about 1.05 times: 46 gives some 48 units to each side. All sizes
  // share the top at y = -122 and the bottom at y = -26, so nested ones look like vertical
  // stripes.
  const skin = (half: number, fill: string) =>
    path(
      `M0 -122C${half * 1.35} -122 ${half * 1.35} -64 ${half * 0.3} -26H${-half * 0.3}C${-half * 1.35} -64 ${-half * 1.35} -122 0 -122Z`,
      fill,
    );
  // The ropes are drawn first, and their upper ends reach 2 units under the skin, which hides
  // them.
  return floating(
    line('M-11 -28L-8 -8M11 -28L8 -8', '#8a6a5a', 1.6) +
      puff(skin(46, color) + skin(28, other) + skin(11, color), 2) +
      puff(slab('-10 -8, 10 -8, 8 6, -8 6', '#c98a52')) +
      line('M-10 -8H10', light('#c98a52', 0.4), 3),
    { seconds: 6, sway: 2 },
  );
};

/**
 * The origin is close to where the sticks cross, so the kite turns about its middle and the tail
 * below swings widest.
 */
const kite = floating(
  line('M4 34Q16 52 4 66Q-8 80 6 98', '#d98a6a', 2) +
    puff(path('M-2 47L-10 41V53ZM10 47L18 41V53ZM-2 78L-10 72V84ZM10 78L18 72V84Z', '#ffd25a')) +
    puff(path('M0 -40L28 -6L2 36L-26 -8Z', '#f2705a') + path('M0 -40L2 36L-26 -8Z', '#ffb04a')) +
    line('M0 -38L2 34M-25 -8L27 -6', '#a8503c', 1.6),
  { seconds: 3.4, sway: 12 },
);

const icon = (name: string, width: number): string => at(emoji(name, { size: 64 }), 0, 0, { width });
/** Turns an icon that points to the upper right, so that it flies to the left. */
const level = (name: string, width: number): string =>
  at(emoji(name, { size: 64 }), 0, 0, { width, flip: true, rotate: -34 });

/** Clouds of smoke that rise one after another. */
function smokeSignal(): Rig {
  // The clouds start a quarter of the loop apart, so with 6 seconds one follows every 1.5 seconds.
  const count = 4;
  const seconds = 6;
  const cloud =
    ellipse(0, 0, 17, 10, '#ffffff') + ellipse(-7, -6, 9, 8, '#ffffff') + ellipse(6, -7, 10, 9, '#ffffff');
  // Filled by the callback that creates the parts, so that every cloud gets its motion under the
  // same name.
  const moves: Moves = {};
  const parts = Array.from({ length: count }, (_, i): Part => {
    const delay = i / count;
    // All clouds move in the same way, each with its own delay.
    const along = (value: (progress: number) => number): Key[] => {
      // Each key is repeated one loop earlier and one later, so that the whole loop is covered
      // whatever the delay. With a delay of 0.25 the keys reach from -7.5 to 10.5 seconds, and the
      // cloud starts anew at 4.5.
      const keys: Key[] = [0, 0.12, 0.5, 0.86, 1]
        .map((progress) => [progress - delay, progress] as const)
        .flatMap(([time, progress]) =>
          [-1, 0, 1].map((round): Key => [(time + round) * seconds, value(progress), 'linear']),
        );
      // The end of one flight and the start of the next fall on the same time. The larger value
      // goes first, so the cloud finishes at the top and then drops back. This needs values that
      // don't end lower than they start. The jump is invisible, as alpha is 0 on both sides.
      return keys.sort((a, b) => a[0] - b[0] || b[1] - a[1]);
    };
    // Grows from 0.5 to 1.4. Both scales use it, so the cloud keeps its shape.
    const size = along((progress) => 0.5 + progress * 0.9);
    moves[`cloud${i}`] = {
      y: along((progress) => progress * 190),
      x: along((progress) => progress * progress * 36),
      scaleX: size,
      scaleY: size,
      alpha: along((progress) => (progress === 0 || progress === 1 ? 0 : 0.9 - progress * 0.4)),
    };
    return { name: `cloud${i}`, art: cloud, sharpness: 1.5 };
  });
  return { parts, motions: { fly: { duration: seconds, moves } } };
}

/**
 * For the pterosaur, the values after the spread replace those of the shared look.
 */
export const sky: Record<string, Rig> = {
  pterosaur: wings({
    ...pterosaur,
    headAt: [-25, 5],
    wingAt: [15, 5],
    legsAt: [18, -5],
    beat: 1,
    scale: 0.72,
  }),
  smoke_signal: smokeSignal(),
  goose: bird('#ffffff', '#8fa6c8', '#ffab3d', 0.62),
  crane: bird('#fff4ea', '#e2604c', '#e0a040', 0.74),
  dove: bird('#ffffff', '#cfdcf2', '#ffb35a', 0.5),
  dragon,
  bat,
  kite,
  balloon_red: balloon('#f4705c', '#ffe2a0'),
  balloon_blue: balloon('#4f9be8', '#ffffff'),
  lantern: floating(icon('red-paper-lantern', 58)),
  plane: floating(level('small-airplane', 66), { seconds: 4 }),
  satellite: floating(icon('satellite', 66), { seconds: 9, sway: 9 }),
  saucer: floating(icon('flying-saucer', 72), { seconds: 2.6, sway: 6 }),
};
