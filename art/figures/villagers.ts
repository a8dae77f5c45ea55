/** People who don't fight: the chief on the loading screen and the girl who guides the player. */
import { circle, dark, line, path } from '../kit';
import { staff } from './arms';
import { type Motion, together, wave } from './motion';
import { arm, beard, hair, leg, pelt, skins, skullOf } from './people';
import { human } from './plans/human';
import type { Rig } from './rig';
import { ball, puff, put } from './shapes';

/**
 * The leaf is drawn upwards from its base at the origin to a tip at y -32. All leaves share the
 * height -34, so only x, `turn` and `size` spread them into a fan.
 */
const leaf = (x: number, turn: number, color: string, size = 1): string =>
  put(
    path('M0 2Q-9 -14 0 -32Q9 -14 0 2Z', color) +
      line('M0 0L0 -22M0 -8L-4 -13M0 -8L4 -13M0 -15L-3 -19M0 -15L3 -19', dark(color, 0.25), 1.3),
    x,
    -34,
    turn,
    size,
  );

/**
 * SVG paints later elements over earlier ones, so the order of the joined strings matters: leaves
 * and horns come before the skull, the headband after the hair. The dots sink towards the sides to
 * follow the curved band: x 5 gives y -30.4, x -14 gives y -29.32.
 */
const leader = human({
  head:
    puff(
      [
        [-17, -40, '#4fb35a', 0.9],
        [-9, -22, '#8fd04a', 1.05],
        [0, -3, '#ffd84a', 1.2],
        [9, 16, '#8fd04a', 1.05],
        [17, 36, '#4fb35a', 0.9],
      ]
        .map(([x, turn, color, size]) => leaf(x as number, turn as number, color as string, size as number))
        .join(''),
    ) +
    puff(path('M-15 -36Q-34 -36 -36 -54Q-26 -46 -10 -44ZM15 -36Q34 -36 37 -54Q26 -46 10 -44Z', '#fff1d2')) +
    skullOf(skins.tan) +
    beard('full', '#7a3b22') +
    hair('short', '#7a3b22') +
    puff(line('M-20 -28Q-2 -35 20 -27', '#e0503c', 6)) +
    [-14, -5, 5, 14].map((x) => circle(x, -31 + Math.abs(x) * 0.12, 2, '#fff1d2')).join(''),
  face: { skin: skins.tan, brow: '#5c2a18', mild: true },
  body:
    pelt(skins.tan, '#f2a73b') +
    puff([-8, -3, 3, 8].map((x) => path(`M${x - 2.4} -20L${x + 2.4} -20L${x} -12Z`, '#fff8e6')).join('')),
  arm: arm(skins.tan),
  leg: leg(skins.tan, '#8a5a3a'),
  weapon: staff('#ff6a4a', '#a4673a', 42),
  attack: 'cast',
  scale: 2.1,
});

/**
 * Here a positive hip `y` is up, unlike in the drawings. The hip dips to -3, peaks at 16 at .4 and
 * lands at .62, so the legs and `ground` must reach their extremes and return at those same times.
 * The torso squashes before take-off and again at .7, after landing. Tracks end on their starting
 * values, so the pose closes without a jerk.
 */
const jump: Motion = {
  duration: 0.9,
  moves: {
    hip: { y: '0 0, .16 -3 out, .4 16 out, .62 0 in, .9 0', angle: '0 0, .4 -5, .62 0' },
    torso: {
      scaleY: '0 1, .16 .88 out, .34 1.1, .62 1, .7 .9 out, .9 1',
      scaleX: '0 1, .16 1.08 out, .34 .94, .62 1, .7 1.07 out, .9 1',
    },
    head: { angle: '0 0, .16 6, .4 -8, .7 5, .9 0' },
    strong: { angle: '0 0, .16 16, .38 -70 out, .7 -60, .9 0' },
    weapon: { angle: '0 0, .16 -10, .38 62 out, .7 55, .9 0' },
    weak: { angle: '0 0, .16 20, .38 -125 out, .7 -118, .9 0' },
    nearLeg: { angle: '0 0, .4 24, .62 0' },
    farLeg: { angle: '0 0, .4 -24, .62 0' },
    ground: { scaleX: '0 1, .4 .7, .62 1', scaleY: '0 1, .4 .7, .62 1' },
    face: { look: '0 0, .2 1 hold, .74 0 hold' },
  },
};
/**
 * `motions` replaces the object from the spread instead of merging with it, so only these three
 * names exist, and `move` is reachable only as `walk`.
 */
export const chief: Rig = {
  ...leader,
  motions: { idle: leader.motions.idle!, walk: leader.motions.move!, cheer: jump },
};

/**
 * Five petals stand 72 degrees apart, and the centre comes last to cover their inner ends.
 */
const flower = (x: number, y: number, color: string): string =>
  put(
    [0, 72, 144, 216, 288].map((turn) => put(ball(0, -4.6, 3.6, color), 0, 0, turn)).join('') +
      circle(0, 0, 2.8, '#ffe27a'),
    x,
    y,
  );
/**
 * The long hair precedes the skull so that it hangs behind the head, while the flowers come last,
 * over the band.
 */
const girl = human({
  head:
    puff(
      path('M-2 -38Q6 -61 22 -55Q33 -50 29.5 -32Q35 -14 27 4Q25 -9 21 -16Q24 -34 14 -36Z', '#ff8a3c') +
        line('M14 -47Q26 -44 25 -28Q30 -14 27.5 -5', '#d9602a', 2),
    ) +
    skullOf(skins.fair) +
    hair('bob', '#ff8a3c') +
    puff(line('M-19 -29Q-2 -36 18 -29', '#3fb08a', 4.6)) +
    puff(flower(-11, -33, '#ff6a9a') + flower(12, -37, '#ffffff')),
  face: { skin: skins.fair, brow: '#c2562a', iris: '#2f8a5a', mild: true },
  body:
    pelt(skins.fair, '#5fc48a') +
    puff(line('M-9 -22Q0 -12 9 -22', '#fff1d2', 2.4) + ball(0, -16, 3.4, '#4ad0ff')),
  arm: arm(skins.fair, '', 0) + line('M-4 9.6L4 9.6', '#ffc43a', 3),
  leg: leg(skins.fair, '#a8663a', 4),
  attack: 'punch',
  restAngles: [10, 0, -24],
  scale: 3.4,
});

/**
 * The weak arm starts at .6 and rises while the strong arm sinks from its second peak at .7, so
 * the gestures alternate.
 */
const talk: Motion = {
  duration: 1.6,
  moves: {
    face: {
      look: '0 1, .14 0 hold, .26 1 hold, .44 0 hold, .54 1 hold, .7 3 hold, .78 1 hold, .96 0 hold, 1.1 1 hold, 1.3 0 hold, 1.4 1 hold, 1.54 0 hold',
    },
    head: { angle: wave(0.8, 3.4, 0, 0, 1.6), y: wave(0.4, 0.7, 0, 0, 1.6) },
    strong: { angle: '0 0, .3 -78 out, .5 -66, .7 -80, 1.1 -30, 1.6 0' },
    weak: { angle: '0 0, .6 0, .95 -60 out, 1.2 -50, 1.6 0' },
  },
};
/**
 * Reads `girl` while the module loads, so it must stay below it. The hip overshoots to 5 and
 * settles through -1.
 */
const enter: Motion = {
  duration: 0.7,
  moves: together(girl.motions.idle!.moves, {
    // She comes from below, because the speech panel cuts her off at its sides.
    hip: { y: '0 -80, .4 5 out, .55 -1, .7 0', angle: '0 10, .4 -4 out, .7 0' },
    torso: { scaleY: '0 .9, .3 1.1 out, .46 .94, .7 1', angle: '0 0' },
    strong: { angle: '0 0, .36 -150 out, .5 -130, .7 0' },
  }),
};
export const guide: Rig = { ...girl, motions: { enter, idle: girl.motions.idle!, speak: talk } };
