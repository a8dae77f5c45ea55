/** Animations for rewards: a card that turns over, and the light behind cards and fragments. */
import { at, circle, linear, path, radial, repeat } from '../kit';
import shared from '../pictures/cards_and_light';
import { type Key, type Motion, type Moves, wave } from './motion';
import type { Part, Rig } from './rig';

/** Rays of light that get wider outwards. */
function rays(color: string, count: number, reach: number, spread: number): string {
  // Two hex digits for the opacity are appended to the colour, so `color` must have the form
  // #rrggbb. The same holds for `halo`.
  const fill = linear([
    [0, `${color}00`],
    [0.45, `${color}66`],
    [1, `${color}dd`],
  ]);
  return repeat(
    count,
    (i) =>
      `<g transform="rotate(${(i * 360) / count})">${path(`M0 0L${-spread} ${-reach}H${spread}Z`, fill)}</g>`,
  );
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

const star = (size: number) => at(shared['kit/spark']!, 0, 0, { width: size });

/** Sparks to the left and right of the middle that blink at different times. */
function sparks(
  count: number,
  width: number,
  height: number,
  duration: number,
): { parts: Part[]; moves: Moves } {
  const parts: Part[] = [];
  const moves: Moves = {};
  for (let i = 0; i < count; i++) {
    // Even sparks go to the left and odd ones to the right. The distance is 0.75 to 1.1 times
    // `width`, which keeps the middle free for the card. Spark 1 has a spread of 0.618, so it sits
    // at about 0.97 times `width` and is about 32 wide.
    const side = i % 2 ? 1 : -1;
    // Multiples of the golden ratio spread the sparks without a visible pattern.
    const spread = (i * 0.618) % 1;
    parts.push({
      name: `spark${i}`,
      x: side * width * (0.75 + spread * 0.35),
      y: height * (((i * 0.382) % 1) * 2 - 1),
      art: star(18 + spread * 22),
      z: 3,
    });
    // Starts lie in the first half of the loop. A second blink half a loop later is kept only if
    // half a loop still remains after it, so that no blink is cut off by the end. With 4 seconds,
    // spark 0 blinks at 0 and 2, but spark 1 only at 1.236, as 3.236 + 2 is too late. The small
    // tolerance absorbs rounding.
    const start = ((i * 0.618) % 1) * (duration / 2);
    const blinkStarts = [start, start + duration / 2].filter(
      (time) => time + duration / 2 <= duration + 1e-6,
    );
    const blink: Key[] = blinkStarts.flatMap((time): Key[] => [
      [time, 0],
      [time + duration * 0.16, 1],
      [time + duration * 0.42, 0],
    ]);
    // The angle doesn't return to its start, but the jump at the end of the loop is unseen because
    // alpha is 0 there.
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

/** Blue, purple and orange, for cards of quality 3, 4 and 5. */
const colors = ['#3fb2ff', '#b86bff', '#ffb02e'];

/**
 * Builds one rig with a motion for each name. The position of a name selects the colour, so
 * `names` must follow the order of `colors`. The sparks are the same in all of these motions.
 */
function light(names: string[], reach: number, width: number, height: number): Rig {
  const duration = 4;
  const { parts, moves } = sparks(9, width, height, duration);
  // The layers turn in opposite directions. `counter` has 8 rays, one every 45 degrees, so its
  // turn of 45 degrees loops without a jump. A different number of rays needs a different angle.
  const shine = (look: number): Motion => ({
    duration: duration,
    moves: {
      ...moves,
      rays: {
        look: [[0, look, 'hold']],
        // Loops, because there is a ray every 30 degrees.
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

/** Seconds between two colours of the light behind a card. */
const colorTime = 0.5;
/** Seconds that a card takes to turn to its edge. */
const turnTime = 0.34;

/**
 * A card drops in, shakes and turns to its edge. The light behind it shows the quality: it starts blue, and becomes
 * purple and then orange for better cards. `best` is the index of the last colour.
 */
function flip(best: number): Motion {
  // When each colour appears. For `best` = 2 these are 0.36, 0.86 and 1.36; the turn then starts
  // at 1.78 and ends at 2.12. For `best` = 0 it starts at 0.62 and ends at 0.96.
  const moments = Array.from({ length: best + 1 }, (_, i) => 0.36 + i * colorTime);
  const start = moments.at(-1)! + 0.26 + best * 0.08;
  const turned = start + turnTime;
  const shine = moments.map((time, i): Key => [time, i, 'hold']);
  // A short jump at each change to a better colour; the first colour gets none, so the list is
  // empty for `best` = 0. A leap ends 0.22 after its moment, before the next colour and before
  // `start`, which keeps the keys in order when they are spread into the curves below.
  const leaps = (rest: number, top: number): Key[] =>
    moments.slice(1).flatMap((time): Key[] => [
      [time - 0.02, rest],
      [time + 0.07, top, 'out'],
      [time + 0.22, rest],
    ]);
  const shaking: Key[] = [];
  // Tilts to alternating sides every 0.055 seconds. The tilt grows from 1.6 towards 4.6 degrees
  // for a blue card and 9.4 for an orange one. The key after `start` brings the card back to 0.
  for (let time = 0.36, side = 1; time < start; time += 0.055, side = -side) {
    shaking.push([time, side * (1.6 + ((time - 0.36) / (start - 0.36)) * (3 + best * 2.4))]);
  }
  const swelling: Key[] = moments.flatMap((time, i): Key[] => [
    [time, 0.5 + i * 0.2],
    [time + 0.1, 0.85 + i * 0.26, 'out'],
    [time + 0.4, 0.7 + i * 0.22],
  ]);
  // The last keys of `swelling` can lie after `start`: for `best` = 0 one is at 0.76, but the turn
  // starts at 0.62. They are dropped so that the final growth begins when the card turns.
  const growing: Key[] = [
    [0, 0.4],
    ...swelling.filter(([time]) => time < start),
    [turned, 1.5 + best * 0.25, 'in'],
  ];
  // The animation stops with the card on its edge, at a width of 0.02, and fires `end` there. Each
  // change of colour fires `better1`, then `better2`, so a blue card has only `end`.
  return {
    duration: turned,
    events: {
      end: turned,
      ...Object.fromEntries(moments.slice(1).map((time, i) => [`better${i + 1}`, time])),
    },
    moves: {
      card: {
        y: [[0, -760], [0.3, 0, 'over'], ...leaps(0, 34), [start, -14], [turned, 46, 'out']],
        angle: [[0, -14], [0.3, 0, 'out'], ...shaking, [start + 0.04, 0]],
        scaleX: [
          [0, 0.6],
          [0.3, 1, 'over'],
          ...leaps(1, 1.16),
          [start, 0.94],
          [start + 0.1, 1.06],
          [turned, 0.02, 'in'],
        ],
        scaleY: [[0, 0.6], [0.3, 1, 'over'], ...leaps(1, 1.16), [start, 0.94], [turned, 1.1, 'out']],
      },
      glow: {
        look: [[0, 0, 'hold'], ...shine],
        alpha: [
          [0, 0],
          [0.34, 0],
          [0.44, 0.9],
          [turned, 1],
        ],
        scaleX: growing,
        scaleY: growing,
      },
      rays: {
        look: [[0, 0, 'hold'], ...shine],
        alpha: [
          [0, 0],
          [0.36, 0],
          [turned, 0.5 + best * 0.25],
        ],
        scaleX: growing,
        scaleY: growing,
        angle: [
          [0, 0],
          [turned, -30 - best * 40, 'linear'],
        ],
      },
      flash: {
        alpha: [[0, 0], ...leaps(0, 0.8), [start, 0], [turned, 1, 'in']],
        scaleY: [[0, 1.5, 'hold']],
      },
    },
  };
}

/**
 * The flash hangs on the card and so moves with it, while the glow and the rays stay in place
 * behind. Their looks are in the order of `colors`, which `flip` uses as indexes.
 */
const cardFlip: Rig = {
  parts: [
    { name: 'glow', sharpness: 0.5, art: colors.map((color) => halo(color, 300)), z: 0 },
    { name: 'rays', sharpness: 0.6, art: colors.map((color) => rays(color, 12, 330, 34)), z: 1 },
    { name: 'card', art: at(shared['kit/card_back']!, 0, 0, { width: 360 }), z: 2 },
    {
      name: 'flash',
      on: 'card',
      sharpness: 0.5,
      art: circle(0, 0, 170, radial(['#ffffff', '#ffffff00'])),
      z: 3,
    },
  ],
  // For blue, purple and orange cards.
  motions: { animation1: flip(0), animation2: flip(1), animation3: flip(2) },
};

const rewards: Record<string, Rig> = {
  card_flip: cardFlip,
  card_light: light(['lan', 'zi', 'cheng'], 290, 210, 260),
  fragment_light: light(['suipianlan', 'suipianzi', 'suipiancheng'], 200, 130, 120),
};
export default rewards;
