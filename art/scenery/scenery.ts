/*
 * Builds the scenery of an age as strings of SVG markup: sky, sun, stars, distant land, clouds and
 * icons that stand on the ground. For a whole background, farScenery joins the sky, then the
 * landmarks, then a band of haze, and this order matters because later markup is painted over
 * earlier markup. Positions hang on the horizon y, and since y grows downwards, heights are
 * subtracted from it. The age picks the colours from ages and the shapes in landmarks. Random
 * sizes and stars come from generators with fixed seeds, so the same arguments draw the same
 * picture again.
 */
import {
  ages,
  at,
  circle,
  clip,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  mix,
  n,
  path,
  radial,
  rect,
  repeat,
} from '../kit';

/** Returns a function that makes random numbers from 0 to 1. The same seed always gives the same numbers. */
export function seededRandom(seed: number): () => number {
  // The added 17 keeps seed 0 from starting at state 0, which the multiplication below could never
  // leave. Each call of seededRandom has its own state, so two generators don't disturb each
  // other.
  let state = seed * 7919 + 17;
  return () => {
    // A Lehmer generator. The product stays below 2^53, so the arithmetic is exact. Seed 1 starts
    // at 7936, the first step gives 133380352, and the first result is about 0.062.
    state = (state * 16807) % 2147483647;
    // From a whole seed of ordinary size, the state stays between 1 and 2147483646, so the result
    // is above 0 and below 1.
    return state / 2147483647;
  };
}

/** An icon that stands on (x, y), with a shadow. "deciduous-tree 220" turns its colours by 220 degrees. */
export const stand = (icon: string, x: number, y: number, size: number, flip = false) => {
  // Without a space in the icon, hue is undefined and the colours stay as they are. The shadow
  // comes first so that the icon covers it. The icon is centred half its size above y: at y 300
  // and size 100 its centre is at 250 and the shadow's at 297.
  const [name, hue] = icon.split(' ');
  return (
    ellipse(n(x), n(y - size * 0.03), n(size * 0.36), n(size * 0.09), '#2a1440', 'opacity=".22"') +
    at(emoji(name, { size: 32, hue: hue ? Number(hue) : undefined }), n(x), n(y - size / 2), {
      width: n(size),
      flip,
    })
  );
};

/** Icons for the land of each age. `far` holds an animal or vehicle, and a landmark. */
export const landIcons: { trees: string[]; plants: string[]; things: string[]; far: string[] }[] = [
  { trees: [], plants: [], things: [], far: [] },
  {
    trees: ['palm-tree', 'palm-tree', 'deciduous-tree'],
    plants: ['herb', 'hibiscus', 'seedling'],
    things: ['rock', 'nest-with-eggs', 'bone'],
    far: ['sauropod', 'volcano'],
  },
  {
    trees: ['evergreen-tree'],
    plants: ['herb', 'brown-mushroom'],
    things: ['rock', 'wood', 'ice'],
    far: ['mammoth', 'snow-capped-mountain'],
  },
  {
    trees: ['palm-tree', 'deciduous-tree 215', 'palm-tree'],
    plants: ['cactus', 'lotus', 'tulip'],
    things: ['amphora', 'red-paper-lantern', 'rock'],
    far: ['two-hump-camel', 'mount-fuji'],
  },
  {
    trees: ['deciduous-tree', 'evergreen-tree'],
    plants: ['tulip', 'sunflower', 'herb'],
    things: ['ewe', 'wood', 'rock'],
    far: ['horse', 'castle'],
  },
  {
    trees: ['deciduous-tree 290', 'evergreen-tree', 'deciduous-tree 315'],
    plants: ['maple-leaf', 'brown-mushroom', 'rose'],
    things: ['bucket', 'rock', 'wood'],
    far: ['locomotive', 'factory'],
  },
  {
    trees: ['deciduous-tree', 'evergreen-tree'],
    plants: ['tulip', 'sunflower', 'blossom'],
    things: ['fountain', 'bicycle', 'postbox'],
    far: ['sport-utility-vehicle', 'cityscape'],
  },
  {
    trees: ['evergreen-tree'],
    plants: ['ice', 'snowflake'],
    things: ['penguin', 'satellite-antenna', 'ice'],
    far: ['penguin', 'snow-capped-mountain'],
  },
  {
    trees: ['cactus 60', 'palm-tree 120'],
    plants: ['seedling', 'rock'],
    things: ['rock', 'alien', 'satellite'],
    far: ['flying-saucer', 'ringed-planet'],
  },
];

/** A ridge of hills. Repeats horizontally. */
function ridge(
  width: number,
  y: number,
  height: number,
  fill: string,
  seed: number,
  peaks: number,
  sharp = false,
): string {
  // The heights take one random number per peak, in order, so another seed or number of peaks
  // changes the outline. Each peak rises between 45% and 100% of height: 31.5 to 70 for a height
  // of 70.
  const random = seededRandom(seed);
  const step = width / peaks;
  const heights = Array.from({ length: peaks }, () => height * (0.45 + random() * 0.55));
  let d = `M0 ${n(y)}`;
  for (let i = 0; i < peaks; i++) {
    const top = n(y - heights[i]);
    // The left foot, the top and the right foot of this hill. With a width of 1000 and 5 peaks,
    // the second hill runs from 200 over 300 to 400.
    const [a, b, c] = [i * step, (i + 0.5) * step, (i + 1) * step].map(n);
    // Both forms return to y at the end of each hill, so the right edge meets the left edge when
    // the ridge is repeated. The control points lie level with the feet and the top, which keeps
    // the curve smooth there.
    d += sharp
      ? `L${b} ${top}L${c} ${n(y)}`
      : `C${n(a + step * 0.25)} ${n(y)} ${n(b - step * 0.25)} ${top} ${b} ${top}S${n(c - step * 0.25)} ${n(y)} ${c} ${n(y)}`;
  }
  // The fill reaches as far below y as the highest possible peak rises above it, and so hides the
  // feet of things drawn earlier.
  return path(`${d}V${n(y + height)}H0Z`, fill);
}

/**
 * A mountain whose foot has its middle at (x, y), painted as body, shaded right side and cap. The
 * cap must follow the slopes: at 69% of the height they are about 0.196 of the width from the
 * middle, and the cap ends at 0.19, just inside. Change these fractions together.
 */
const snowPeak = (x: number, y: number, width: number, height: number, color: string, cap = '#ffffff') => {
  const half = width / 2;
  return (
    path(
      `M${n(x - half)} ${n(y)}L${n(x - width * 0.06)} ${n(y - height)}Q${x} ${n(y - height * 1.05)} ${n(x + width * 0.06)} ${n(y - height)}L${n(x + half)} ${n(y)}Z`,
      linear([light(color, 0.25), color]),
    ) +
    path(
      `M${n(x + width * 0.04)} ${n(y - height)}L${n(x + half)} ${n(y)}H${n(x + width * 0.08)}Q${n(x + width * 0.16)} ${n(y - height * 0.5)} ${n(x + width * 0.04)} ${n(y - height)}Z`,
      dark(color, 0.2),
      'opacity=".5"',
    ) +
    path(
      `M${n(x - width * 0.19)} ${n(y - height * 0.69)}L${n(x - width * 0.06)} ${n(y - height)}Q${x} ${n(y - height * 1.05)} ${n(x + width * 0.06)} ${n(y - height)}L${n(x + width * 0.19)} ${n(y - height * 0.69)}L${n(x + width * 0.1)} ${n(y - height * 0.76)}L${n(x + width * 0.03)} ${n(y - height * 0.64)}L${n(x - width * 0.07)} ${n(y - height * 0.76)}Z`,
      cap,
    )
  );
};

/** Mountains and buildings on the horizon at y. */
function landmarks(age: number, width: number, y: number): string {
  const { sky, roof, wall } = ages[age];
  // Blends a colour with the lower sky colour to suggest distance. Ridges at the back pass a
  // larger amount than those in front, such as 0.45 against 0.25 for age 1.
  const haze = (color: string, amount: number) => mix(color, sky[1], amount);
  // Positions scale with the width, but most heights below are fixed, so a wider picture spreads
  // the landmarks without making them taller.
  const xAt = (part: number) => n(width * part);
  const blocks = (seed: number, count: number, tall: number, fill: string, windows: string) => {
    const random = seededRandom(seed);
    return repeat(count, (i) => {
      // Each building gets an equal slot and fills 70% to 90% of it, which leaves a gap. With a
      // width of 990 and 9 buildings, slots are 110 wide and buildings 77 to 99. The width is
      // drawn before the height; swapping them changes the skyline.
      const [w, h, x] = [
        n((width / count) * (0.7 + random() * 0.2)),
        n(tall * (0.35 + random() * 0.65)),
        n((i * width) / count),
      ];
      // Windows sit in a grid of 13 by 16, and rounding down keeps the last column inside the
      // wall. The remainder leaves out one window in four along a row: in row 0 of building 0,
      // columns 0 and 4 stay blank.
      const lights = repeat(Math.floor(h / 16), (row) =>
        repeat(Math.floor(w / 13), (column) =>
          (row * 5 + column * 3 + i) % 4
            ? rect(n(x + 5 + column * 13), n(y - h + 8 + row * 16), 7, 9, 1.5, windows)
            : '',
        ),
      );
      // The wall goes 20 below the horizon, so the ridge drawn afterwards hides its rounded lower
      // corners.
      return rect(x, n(y - h), w, h + 20, 5, linear([light(fill, 0.2), fill])) + lights;
    });
  };
  // Each case paints from back to front and ends with a ridge 4 to 6 below y, which covers the
  // feet of the landmarks. Keep that ridge last.
  switch (age) {
    case 1: {
      const rock = haze('#8a6b8f', 0.35);
      // The lava shares the crater's upper edge, from 0.69 to 0.79 of the width, so both paths
      // must move together. The three puffs rise, drift right, grow from radius 24 to 42 and fade.
      return (
        ridge(width, y, 70, haze('#6db36a', 0.45), 5, 5) +
        path(
          `M${xAt(0.52)} ${y}Q${xAt(0.64)} ${y - 60} ${xAt(0.69)} ${y - 190}H${xAt(0.79)}Q${xAt(0.84)} ${y - 60} ${xAt(0.97)} ${y}Z`,
          linear([light(rock, 0.15), rock]),
        ) +
        path(
          `M${xAt(0.69)} ${y - 190}H${xAt(0.79)}Q${xAt(0.8)} ${y - 150} ${xAt(0.775)} ${y - 130}Q${xAt(0.76)} ${y - 160} ${xAt(0.745)} ${y - 96}Q${xAt(0.725)} ${y - 160} ${xAt(0.71)} ${y - 140}Q${xAt(0.68)} ${y - 150} ${xAt(0.69)} ${y - 190}Z`,
          linear(['#ffd94f', '#ff7a35']),
        ) +
        [0, 1, 2]
          .map((i) =>
            circle(
              n(width * (0.74 + i * 0.03)),
              y - 215 - i * 30,
              24 + i * 9,
              '#ffffff',
              `opacity="${0.75 - i * 0.18}"`,
            ),
          )
          .join('') +
        ridge(width, y + 4, 60, haze('#4fa653', 0.25), 9, 7)
      );
    }
    case 2:
      return (
        snowPeak(xAt(0.22), y, width * 0.42, 190, haze('#5f86c9', 0.3)) +
        snowPeak(xAt(0.78), y, width * 0.4, 220, haze('#5f86c9', 0.3)) +
        snowPeak(xAt(0.5), y, width * 0.46, 150, haze('#6f97d6', 0.2)) +
        ridge(width, y + 6, 44, '#d5ebfb', 4, 6)
      );
    case 3:
      // The pairs of sizes after each fraction are width and height. The tower has five storeys,
      // 34 apart but 40 high, so they overlap; their widths shrink from 68 to 20.
      return (
        ridge(width, y, 90, haze('#e0a050', 0.4), 3, 4) +
        [
          [0.2, 300, 170],
          [0.42, 190, 105],
        ]
          .map(
            ([x, w, h]) =>
              path(
                `M${xAt(x) - w / 2} ${y}L${xAt(x)} ${y - h}L${xAt(x) + w / 2} ${y}Z`,
                linear(['#f7cf86', '#dfa253']),
              ) +
              path(
                `M${xAt(x)} ${y - h}L${xAt(x) + w / 2} ${y}H${xAt(x) + w * 0.12}Z`,
                '#b97a3c',
                'opacity=".5"',
              ),
          )
          .join('') +
        [0, 1, 2, 3, 4]
          .map(
            (i) =>
              rect(xAt(0.74) - 34 + i * 6, y - 40 - i * 34, 68 - i * 12, 40, 2, haze('#d9634a', 0.25)) +
              path(
                `M${xAt(0.74) - 54 + i * 8} ${y - 38 - i * 34}Q${xAt(0.74)} ${y - 62 - i * 34} ${xAt(0.74) + 54 - i * 8} ${y - 38 - i * 34}Z`,
                haze(roof, 0.2),
              ),
          )
          .join('') +
        ridge(width, y + 5, 46, haze('#e6b766', 0.15), 8, 5)
      );
    case 4: {
      const stone = haze(dark(wall, 0.12), 0.12);
      // Here x is a fraction of the width, but w and h are plain lengths. The roof overhangs by 5
      // on both sides and adds 1.5 times w: the middle tower is 165 high and its tip is at 234.
      const spire = (x: number, w: number, h: number) =>
        rect(n(xAt(x) - w / 2), y - h, w, h, 2, stone) +
        path(
          `M${n(xAt(x) - w / 2 - 5)} ${y - h}L${xAt(x)} ${y - h - w * 1.5}L${n(xAt(x) + w / 2 + 5)} ${y - h}Z`,
          haze(roof, 0.3),
        );
      return (
        ridge(width, y, 120, haze('#58a86a', 0.5), 12, 4) +
        spire(0.66, 34, 130) +
        spire(0.74, 46, 165) +
        spire(0.82, 34, 140) +
        rect(xAt(0.63), y - 86, n(width * 0.22), 90, 3, stone) +
        ridge(width, y + 5, 74, haze('#5cb552', 0.2), 6, 5)
      );
    }
    case 5:
      return (
        ridge(width, y, 110, haze('#a5785f', 0.45), 2, 4) +
        blocks(7, 9, 130, haze('#a4614d', 0.35), '#ffdf94') +
        [0.17, 0.38, 0.86]
          .map(
            (x) =>
              rect(xAt(x), y - 205, 22, 210, 4, haze('#8f5548', 0.25)) +
              [0, 1, 2]
                .map((i) =>
                  circle(
                    xAt(x) + 14 + i * 22,
                    y - 222 - i * 24,
                    17 + i * 7,
                    '#fff4e6',
                    `opacity="${0.8 - i * 0.2}"`,
                  ),
                )
                .join(''),
          )
          .join('') +
        ridge(width, y + 5, 50, haze('#a9a85f', 0.15), 5, 6)
      );
    case 6:
      // The taller, hazier row comes first, so the lower row stands before it. Different seeds and
      // counts keep the gaps from lining up.
      return (
        blocks(3, 11, 250, haze('#7fa9d8', 0.45), '#ffffff88') +
        blocks(11, 9, 165, haze('#4f8fd0', 0.25), '#d8f3ff') +
        ridge(width, y + 5, 46, haze('#6fbb62', 0.1), 4, 6)
      );
    case 7:
      // The two digits added to each colour are its opacity, so the bands of light fade out at
      // both edges. This needs colours of six digits.
      return (
        [0, 1, 2]
          .map((i) =>
            path(
              `M0 ${y - 250 - i * 40}Q${xAt(0.25)} ${y - 390 - i * 30} ${xAt(0.5)} ${y - 280 - i * 40}T${width} ${y - 250 - i * 40}V${y - 160 - i * 40}Q${xAt(0.75)} ${y - 150 - i * 30} ${xAt(0.5)} ${y - 180 - i * 40}T0 ${y - 160 - i * 40}Z`,
              linear([
                `${['#5ff5c8', '#62c6ff', '#b58cff'][i]}00`,
                `${['#5ff5c8', '#62c6ff', '#b58cff'][i]}90`,
                `${['#5ff5c8', '#62c6ff', '#b58cff'][i]}00`,
              ]),
            ),
          )
          .join('') +
        snowPeak(xAt(0.24), y, width * 0.4, 170, haze('#5b6bc4', 0.25), '#eaf5ff') +
        snowPeak(xAt(0.76), y, width * 0.46, 200, haze('#5b6bc4', 0.25), '#eaf5ff') +
        [
          [0.44, 70],
          [0.58, 46],
        ]
          .map(([x, r]) =>
            path(
              `M${xAt(x) - r} ${y}A${r} ${r} 0 0 1 ${xAt(x) + r} ${y}Z`,
              linear(['#dfe6ff', haze(roof, 0.3)]),
            ),
          )
          .join('') +
        ridge(width, y + 5, 40, '#c3dcf5', 7, 6)
      );
    // Also takes any other age that has an entry in ages. The flat-topped rocks are 20 narrower
    // than w at the top and 60 wider at the foot, and the stripes end just inside these slopes.
    default:
      return (
        circle(xAt(0.24), y - 250, 58, radial(['#d5fbff', '#58b6f5', '#2b62c4'], 0.35, 0.3, 0.8)) +
        path(`M${xAt(0.24) - 30} ${y - 272}q22 -22 40 -4q-4 16 -22 14q-6 22 -18 -10Z`, '#6fd37a') +
        [
          [0.16, 200, 120],
          [0.8, 240, 170],
          [0.5, 170, 90],
        ]
          .map(
            ([x, w, h]) =>
              path(
                `M${xAt(x) - w / 2 - 30} ${y}L${xAt(x) - w / 2 + 10} ${y - h}Q${xAt(x)} ${y - h - 14} ${xAt(x) + w / 2 - 10} ${y - h}L${xAt(x) + w / 2 + 30} ${y}Z`,
                linear([haze('#e98a5a', 0.1), haze('#b4493f', 0.15)]),
              ) +
              line(
                `M${xAt(x) - w / 2 + 2} ${y - h * 0.66}H${xAt(x) + w / 2 - 2}M${xAt(x) - w / 2 - 10} ${y - h * 0.36}H${xAt(x) + w / 2 + 10}`,
                '#ffb98a',
                6,
                'opacity=".45"',
              ),
          )
          .join('') +
        ridge(width, y + 5, 50, haze('#d9694a', 0.1), 4, 5)
      );
  }
}

/** The sky above a horizon at y. `sun` and `sunDepth` are the position of the sun as fractions of `width` and `y`. */
export function skyWithSun(
  age: number,
  width: number,
  height: number,
  y: number,
  sun = 0.3,
  sunDepth = 0.42,
): string {
  const { sky } = ages[age];
  // From age 7 on there are stars, the glow drops to 35% and the sun's disc is left out.
  const night = age >= 7;
  const random = seededRandom(age);
  const stars = night
    ? Array.from({ length: 46 }, () =>
        circle(
          n(random() * width),
          n(random() * y * 0.75),
          n(1 + random() * 2),
          '#ffffff',
          `opacity="${n(0.4 + random() * 0.6)}"`,
        ),
      ).join('')
    : '';
  // The gradient reaches the lower sky colour at the horizon and keeps it below: with y 600 and
  // height 900, from two thirds down. y should not exceed height, or the stops fall out of order.
  return (
    rect(
      0,
      0,
      width,
      height,
      0,
      linear([
        [0, sky[0]],
        [y / height, sky[1]],
        [1, sky[1]],
      ]),
    ) +
    stars +
    circle(
      n(width * sun),
      n(y * sunDepth),
      n(y * 0.42),
      radial([
        [0, '#fffbe0'],
        [0.24, '#fff3b899'],
        [1, '#fff3b800'],
      ]),
      `opacity="${night ? 0.35 : 1}"`,
    ) +
    (night ? '' : circle(n(width * sun), n(y * sunDepth), 44, radial(['#ffffff', '#fff1a8'])))
  );
}

/** The sky and the far land above the horizon at y. */
export const farScenery = (age: number, width: number, height: number, y: number, sun = 0.3): string =>
  skyWithSun(age, width, height, y, sun) +
  landmarks(age, width, y) +
  rect(0, y - 90, width, 100, 0, linear([`${ages[age]!.sky[1]}00`, `${ages[age]!.sky[1]}aa`]));

/**
 * A cloud with its upper left corner at the origin, half as high as it is wide. White turns into
 * tint towards the bottom.
 */
export function cloud(size: number, tint = '#ffffff'): string {
  const [w, h] = [size, size * 0.5];
  // Centre x as a part of the width, then centre y and radius as parts of the height. The circles
  // stay inside the box, so the filling covers them fully. For size 200 the first is at (34, 68)
  // with radius 30.
  const puffs = [
    [0.17, 0.68, 0.3],
    [0.83, 0.7, 0.28],
    [0.36, 0.42, 0.4],
    [0.62, 0.5, 0.38],
    [0.5, 0.7, 0.29],
  ]
    .map(([x, y, r]) => circle(n(w * x), n(h * y), n(h * r), '#000000'))
    .join('');
  // The bar joins the centres of the two outer puffs and closes the gaps at the base. Black is not
  // seen, because the outline only serves as a clip.
  const outline = puffs + rect(n(w * 0.17), n(h * 0.66), n(w * 0.66), n(h * 0.32), n(h * 0.16), '#000000');
  // The clip belongs to the group, so it also cuts the tinted ellipse, which would otherwise hang
  // out below the cloud.
  return (
    `<g clip-path="${clip(outline)}">${rect(0, 0, w, h, 0, linear(['#ffffff', [0.55, '#ffffff'], tint]))}` +
    `${ellipse(n(w * 0.7), n(h * 0.95), n(w * 0.3), n(h * 0.3), tint, 'opacity=".6"')}</g>`
  );
}
