/** The emblems of the arena's divisions, and how last season's emblem bursts when a new season starts. */
import { at, circle, dark, emoji, light, linear, outline, path, radial, repeat } from '../kit';
import shared from '../pictures/cards_and_light';
import { type Key, type Motion, type Moves, together, wave } from './motion';
import type { Part, Rig } from './rig';

/**
 * One division's look. The colours are plain `#rrggbb` strings, from which the drawing helpers
 * derive every lighter and darker shade, so a division needs only these few values. The field
 * `light` has the same name as the imported helper `light`, so code that needs it renames it to
 * `color` while unpacking.
 */
interface Emblem {
  metal: string;
  field: string;
  beast: string;
  /** Colour of the wings. Without it, there are none. */
  wings?: string;
  crown?: boolean;
  /** Colour of the rays. Without it, there are none. */
  light?: string;
}

/** By animation name, from the lowest division to the highest. */
const emblems: Record<string, Emblem> = {
  qingtong: { metal: '#c98046', field: '#e0b070', beast: 'boar' },
  baiyin: { metal: '#b9c6d8', field: '#4a6f9c', beast: 'wolf' },
  huangjin: { metal: '#ffc62e', field: '#c2412f', beast: 'lion', wings: '#ffd24a' },
  bojin: { metal: '#62c8ff', field: '#2a55b8', beast: 'unicorn', wings: '#a8e4ff', light: '#8fdcff' },
  zuanshi: {
    metal: '#d9b8ff',
    field: '#6b3fc0',
    beast: 'tiger-face',
    wings: '#e2c8ff',
    crown: true,
    light: '#c79aff',
  },
  chuanqi: {
    metal: '#ff9a2e',
    field: '#8f1f3c',
    beast: 'dragon-face',
    wings: '#ff5a3a',
    crown: true,
    light: '#ffd24a',
  },
};
/**
 * Both lists follow the order in which `emblems` is written, so one index means the same division
 * in `names`, in `all` and in each list of pictures. That index is the "look". Moving a division
 * therefore also changes its number of stars.
 */
const names = Object.keys(emblems);
const all = Object.values(emblems);

const contour =
  'M0 -112C36 -90 70 -84 104 -90C112 -8 92 74 0 124C-92 74 -112 -8 -104 -90C-70 -84 -36 -90 0 -112Z';
/**
 * Scales the contour around the point (0, 4) instead of the origin: a scale of 0.81 adds a shift
 * of 0.76, and y = 4 lands on 4 again. This keeps the nested layers of the shield evenly spaced.
 */
const sized = (scale: number, fill: string, extra = '') =>
  `<g transform="translate(0 ${(1 - scale) * 4}) scale(${scale})">${path(contour, fill, extra)}</g>`;

/**
 * The layers go from the largest to the smallest, and each covers the middle of the one before:
 * dark edge, metal rim, dark groove, field. The white gloss comes last, because it has to tint the
 * finished field. Another order would hide the smaller layers.
 */
const shield = ({ metal, field }: Emblem): string =>
  sized(1.07, dark(metal, 0.72)) +
  sized(1, linear([light(metal, 0.65), metal, dark(metal, 0.35)])) +
  sized(0.86, dark(metal, 0.55)) +
  sized(0.81, radial([light(field, 0.45), field, dark(field, 0.3)], 0.5, 0.35, 0.7)) +
  `<g opacity=".22">${path('M-80 -72C-50 -68 -20 -74 0 -86C20 -74 50 -68 80 -72C80 -50 78 -36 74 -22Q0 -50 -74 -22C-78 -36 -80 -50 -80 -72Z', '#ffffff')}</g>`;

/** The right wing. Its mirror image is the left one. */
function wing(color: string): string {
  // A feather starts at the origin and reaches to the right. The stroke is painted below the fill,
  // so only its outer half shows. It uses the wing's own colour and not the tone, which gives all
  // feathers the same outline.
  const feather = (angle: number, length: number, tone: string) =>
    `<g transform="rotate(${angle})">${path(`M0 14C${length * 0.4} 22 ${length * 0.86} 14 ${length} -10C${length * 0.8} -20 ${length * 0.36} -18 0 -14Z`, linear([light(tone, 0.5), tone, dark(tone, 0.25)]), `stroke="${dark(color, 0.65)}" stroke-width="6" stroke-linejoin="round" paint-order="stroke"`)}</g>`;
  // From the lowest feather to the highest, with lengths 96, 114, 132 and 150. Later ones lie on
  // top, so the long upper feathers overlap the short lower ones. Alternating tones keep
  // neighbours apart.
  return [26, 6, -14, -34]
    .map((angle, i) => feather(angle, 96 + i * 18, i % 2 ? color : light(color, 0.2)))
    .join('');
}

/**
 * Opacity is appended to the colour as two hex digits, so `color` must have the form `#rrggbb`.
 * Each ray is about 14 degrees wide in a step of 30, which leaves gaps between them.
 */
const rays = (color: string): string =>
  repeat(
    12,
    (i) =>
      `<g transform="rotate(${i * 30})">${path('M0 0L-30 -250H30Z', linear([`${color}00`, `${color}aa`]))}</g>`,
  ) + circle(0, 0, 200, radial([`${color}dd`, [0.5, `${color}55`], `${color}00`]));

const star = outline(emoji('star', { size: 64 }), { color: '#7a3d12', width: 5 });
const stars = (count: number): string =>
  repeat(count, (i) => {
    // Centres the row on x = 0. One star sits at 0, and six sit at -100, -60, -20, 20, 60 and 100.
    const x = (i - (count - 1) / 2) * 40;
    // Outer stars sit higher, because y points down inside a drawing: 118 in the middle, but about
    // 79.5 at x = 100. The row thus follows the lower edge of the shield.
    return at(star, x, 118 - (x * x) / 260, { width: 50 });
  });

/**
 * Places on the emblem, where y points up, unlike in the drawings. The index makes the part names
 * `spark0`, `spark1` and so on, and the motions below build the same names from this list.
 */
const sparkPlaces = [
  [-70, 96],
  [84, 62],
  [-96, -20],
  [58, -70],
];

/**
 * Both rigs use these parts. A list of pictures has one entry per division, even where the
 * division lacks that piece, because a look is an index into it. `emblem` has no picture and only
 * carries the pieces, so one move shifts them together. The rays are not attached to it and stay
 * in place when it bobs, slams or shakes. Both wings use the same drawing.
 */
const parts: Part[] = [
  { name: 'rays', sharpness: 0.6, art: all.map(({ light: color }) => (color ? rays(color) : '')) },
  { name: 'emblem' },
  ...['left', 'right'].map(
    (side): Part => ({
      name: side,
      on: 'emblem',
      x: side === 'left' ? -70 : 70,
      y: 16,
      sharpness: 1.5,
      art: all.map(({ wings }) => (wings ? wing(wings) : '')),
      z: 1,
    }),
  ),
  { name: 'shield', on: 'emblem', sharpness: 1.5, art: all.map(shield), z: 2 },
  {
    name: 'beast',
    on: 'emblem',
    y: 8,
    sharpness: 1.5,
    art: all.map(({ beast }) => at(emoji(beast, { size: 128 }), 0, 0)),
    z: 3,
  },
  {
    name: 'crown',
    on: 'emblem',
    y: 112,
    sharpness: 1.5,
    art: all.map(({ crown }) => (crown ? at(emoji('crown', { size: 96 }), 0, 0) : '')),
    z: 4,
  },
  { name: 'stars', on: 'emblem', y: 8, sharpness: 1.5, art: all.map((_, i) => stars(i + 1)), z: 5 },
  ...sparkPlaces.map(
    ([x, y], i): Part => ({
      name: `spark${i}`,
      on: 'emblem',
      x,
      y,
      art: at(shared['kit/spark']!, 0, 0, { width: 44 }),
      z: 6,
    }),
  ),
];

/** Shows the pictures of one division. */
const setLook = (look: number): Moves =>
  Object.fromEntries(
    ['rays', 'left', 'right', 'shield', 'beast', 'crown', 'stars'].map((part) => [
      part,
      { look: [[0, look, 'hold']] },
    ]),
  );

/**
 * Every motion goes through here, so that it shows the pictures of its division and a proper left
 * wing.
 */
const withLook = (look: number, moves: Moves): Moves => {
  const dressed = together(setLook(look), moves);
  // Mirrors the left wing for the whole motion. The spread keeps its look, angle and alpha, but a
  // `scaleX` that the caller gives to `left` is replaced.
  dressed['left'] = { ...dressed['left'], scaleX: [[0, -1, 'hold']] };
  return dressed;
};

const floatTime = 4;
/**
 * Each spark lights up 0.8 seconds after the one before, and is gone before the next begins. Spark
 * 3 starts at 2.8, peaks at 3.1 and ends at 3.5, within the 4 seconds of the loop. A fifth one
 * would end at 4.3, which is too late.
 */
const blink = (i: number): Key[] => [
  [0, 0],
  [0.4 + i * 0.8, 0],
  [0.7 + i * 0.8, 1],
  [1.1 + i * 0.8, 0],
];

const floating = (look: number): Motion => ({
  duration: floatTime,
  moves: withLook(look, {
    // A turn by 30 degrees loops, because there are twelve rays.
    rays: {
      angle: [
        [0, 0],
        [floatTime, -30, 'linear'],
      ],
    },
    emblem: { y: wave(floatTime, 7) },
    left: { angle: wave(floatTime / 2, -4, 0.1, 0, floatTime) },
    right: { angle: wave(floatTime / 2, 4, 0.1, 0, floatTime) },
    beast: {
      scaleX: wave(floatTime / 2, 0.02, 0.2, 1, floatTime),
      scaleY: wave(floatTime / 2, 0.03, 0, 1, floatTime),
    },
    ...Object.fromEntries(
      sparkPlaces.map((_, i) => [`spark${i}`, { alpha: blink(i), scaleX: blink(i), scaleY: blink(i) }]),
    ),
  }),
});

/** The emblem slams down. Then wings, crown and stars appear one after another. */
const arriving = (look: number): Motion => ({
  duration: 1.1,
  moves: withLook(look, {
    rays: { alpha: '0 0, .3 0, .6 1', scaleX: '0 .4, .3 .4, .8 1 over', scaleY: '0 .4, .3 .4, .8 1 over' },
    emblem: {
      scaleX: '0 3, .26 .88 in, .42 1.06 out, .56 1',
      scaleY: '0 3, .26 .88 in, .42 1.06 out, .56 1',
      alpha: '0 0, .12 1',
      angle: '0 -14, .26 0 in',
    },
    left: { angle: '0 70, .3 70, .62 0 over', alpha: '0 0, .3 0, .4 1' },
    right: { angle: '0 -70, .3 -70, .62 0 over', alpha: '0 0, .3 0, .4 1' },
    crown: { y: '0 90, .5 90, .72 0 in, .8 10 out, .9 0 in', alpha: '0 0, .5 0, .56 1' },
    stars: {
      scaleX: '0 0, .66 0, .86 1 over',
      scaleY: '0 0, .66 0, .86 1 over',
    },
    ...Object.fromEntries(sparkPlaces.map((_, i) => [`spark${i}`, { alpha: '0 0' }])),
  }),
});

/**
 * Two motions for each division: its plain name floats, and the name with a 1 appended, such as
 * `qingtong1`, is the arrival.
 */
const division: Rig = {
  parts,
  motions: Object.fromEntries(
    names.flatMap((name, look) => [
      [name, floating(look)],
      [`${name}1`, arriving(look)],
    ]),
  ),
};

/**
 * Number of stars that fly out of the burst. It sets both the parts of `season` and the moves in
 * `leaving`, so their names match.
 */
const bits = 14;
/** Seconds until the old emblem bursts. */
const burstTime = 1.7;

/**
 * The emblem rises into view, shakes harder and harder, swells and bursts in a flash that throws
 * out stars. Times written inside strings, such as 1.6, 1.75 and 1.78, are tuned to `burstTime`
 * and have to be changed along with it.
 */
const leaving = (look: number): Motion => {
  const flying = Object.fromEntries(
    Array.from({ length: bits }, (_, i) => {
      const angle = (i / bits) * Math.PI * 2 + 0.2;
      // Distances of 260, 330 and 400 in turn, so that the stars don't form a perfect ring.
      const reach = 260 + (i % 3) * 70;
      // Holds 0 until the burst, then runs to the target within 0.9 seconds, slowing down. It
      // serves positions and the spin alike.
      const moveTo = (to: number): Key[] => [
        [0, 0],
        [burstTime, 0],
        [burstTime + 0.9, to, 'out'],
      ];
      // The alpha key 0.01 seconds before the burst keeps the star hidden until then. Without it,
      // the star would fade in slowly from the start. It is gone at 2.65, just after its flight
      // ends at 2.6.
      const moves: Moves[string] = {
        x: moveTo(Math.cos(angle) * reach),
        y: moveTo(Math.sin(angle) * reach),
        angle: moveTo(200 + i * 20),
        alpha: [
          [0, 0],
          [burstTime - 0.01, 0],
          [burstTime, 1],
          [burstTime + 0.5, 1],
          [burstTime + 0.95, 0],
        ],
      };
      return [`bit${i}`, moves];
    }),
  );
  const shaking: Key[] = [[0, 0]];
  // Swings to alternating sides every 0.06 seconds, with a growing angle: 1 degree at 0.9, -1.3 at
  // 0.96, and about -4.9 at 1.68, the last key before the burst.
  for (let time = 0.9, side = 1; time < burstTime; time += 0.06, side = -side) {
    shaking.push([time, side * (time - 0.7) * 5]);
  }
  // The trigger comes at 1.76, when the flash is at full strength and the emblem has almost faded,
  // so a change made at that moment is covered.
  return {
    duration: 2.8,
    events: { trigger: burstTime + 0.06 },
    moves: withLook(look, {
      rays: { alpha: '0 0, .3 1, 1.6 1, 1.75 0', scaleX: '0 .5, 1.6 1.3', scaleY: '0 .5, 1.6 1.3' },
      emblem: {
        y: '0 -60, .5 0 out',
        alpha: [
          [0, 0],
          [0.25, 1],
          [burstTime, 1],
          [burstTime + 0.08, 0],
        ],
        angle: shaking,
        scaleX: '0 .5, .5 1.15 over, .9 1.1, 1.6 1.35 in, 1.78 .2 in',
        scaleY: '0 .5, .5 1.15 over, .9 1.1, 1.6 1.35 in, 1.78 .2 in',
      },
      flash: {
        alpha: [
          [0, 0],
          [1.1, 0],
          [burstTime, 1, 'in'],
          [burstTime + 0.2, 1],
          [burstTime + 0.8, 0],
        ],
        scaleX: '0 .2, 1.1 .3, 1.75 1.5 in, 2.5 2.2 out',
        scaleY: '0 .2, 1.1 .3, 1.75 1.5 in, 2.5 2.2 out',
      },
      ...flying,
      ...Object.fromEntries(sparkPlaces.map((_, i) => [`spark${i}`, { alpha: '0 0' }])),
    }),
  };
};

/**
 * Adds the flash (z 8) above all pieces of the emblem, which end at z 6, and the flying stars (z
 * 9) above the flash. A motion has the name of the division whose emblem bursts.
 */
const season: Rig = {
  parts: [
    ...parts,
    {
      name: 'flash',
      sharpness: 0.5,
      art: circle(0, 0, 260, radial(['#ffffff', [0.4, '#fff6c8'], '#ffd24a00'])),
      z: 8,
    },
    ...Array.from(
      { length: bits },
      (_, i): Part => ({
        name: `bit${i}`,
        art: at(star, 0, 0, { width: 40 + (i % 3) * 14 }),
        z: 9,
      }),
    ),
  ],
  motions: Object.fromEntries(names.map((name, look) => [name, leaving(look)])),
};

const arena: Record<string, Rig> = { division, season };
export default arena;
