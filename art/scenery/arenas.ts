/*
 * Draws the battlefields outside the ages as SVG text. `arenas` holds the colours, background and
 * icons; `arenaFar` moves the background to the real horizon, and `arenaGround` paves the lane and
 * the land from the rest. Strings are joined from back to front, so a later one covers an earlier
 * one. Many motifs stand in steps that add up to 1440, such as 6 columns at 240 or 12 arches at
 * 120, so a count and its step must change together.
 */
import {
  at,
  circle,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  mix,
  n,
  type Picture,
  path,
  radial,
  rect,
  repeat,
  svg,
} from '../kit';
import { far, fillBelow, ground, scatter, wavyLine, width } from './battlefield';
import { stars } from './launch';
import { cloud, seededRandom } from './scenery';

/** A battlefield outside the ages: the towers, the dungeons, the arena and the new year. */
export interface Arena {
  /** Colour above `far`, which long phones show. */
  above: string;
  /** The background, drawn for a horizon at y 560. */
  far: string;
  /** Colour of the lane. */
  floor: string;
  /** Colour of the land around the lane. */
  near: string;
  /** Icons behind the lane. */
  behind: string[];
  /** Icons in front of the lane. */
  before: string[];
}

const sky = (...colors: string[]) => rect(0, 0, width, 760, 0, linear(colors));

/** Rock that hangs from above, or rises from below with `up`. Repeats horizontally. */
function teeth(y: number, reach: number, count: number, color: string, seed: number, up = false): string {
  const random = seededRandom(seed);
  const step = width / count;
  let d = `M0 ${up ? 760 : 0}V${y}`;
  for (let i = 0; i < count; i++) {
    // A tooth has 30% to 100% of the reach. From y 130 with a reach of 190, tips hang between y
    // 187 and 320. With `up`, y 570 and a reach of 130 put them between 531 and 440.
    const tip = n(y + (up ? -1 : 1) * reach * (0.3 + random() * 0.7));
    // Both control points lie on the base line, so the sides leave it flat and meet in a sharp
    // tip. The outline is back at `y` after each tooth, which lets the right edge join the left
    // one.
    d += `Q${n((i + 0.35) * step)} ${y} ${n((i + 0.5) * step)} ${tip}Q${n((i + 0.65) * step)} ${y} ${n((i + 1) * step)} ${y}`;
  }
  return path(`${d}V${up ? 760 : 0}Z`, linear([light(color, 0.15), color]));
}

/**
 * The origin is the middle of the foot, so `y` is where the crystal stands, and `turn` tilts it
 * around that point. A size of 100 gives a body 60 wide, with shoulders at a height of 70. The
 * second path lightens the left half.
 */
export function crystal(x: number, y: number, size: number, color: string, turn: number): string {
  const [w, h] = [n(size * 0.3), n(size)];
  return `<g transform="translate(${n(x)} ${y}) rotate(${turn})">${path(`M0 ${-h}L${w} ${n(-h * 0.7)}V0H${-w}V${n(-h * 0.7)}Z`, linear([light(color, 0.6), color, dark(color, 0.3)], -90))}${path(`M0 ${-h}L${-w} ${n(-h * 0.7)}V0H0Z`, '#ffffff', 'opacity=".3"')}</g>`;
}

/** Stone columns at the back of a cave. */
const columns = (color: string): string =>
  repeat(6, (i) => {
    // The outline is narrowest at y 350: a `w` of 44 gives about 35 there, but 150 at the top and
    // 132 at the bottom. `T` mirrors the control point before it, which keeps the sides smooth.
    const [x, w] = [i * 240 + 60 + (i % 2) * 50, 44 + (i % 3) * 14];
    return path(
      `M${x - w * 1.7} 100Q${x - w * 0.5} 210 ${x - w * 0.4} 350T${x - w * 1.5} 640H${x + w * 1.5}Q${x + w * 0.5} 490 ${x + w * 0.4} 350T${x + w * 1.7} 100Z`,
      linear([light(color, 0.16), color, dark(color, 0.2)], -90),
    );
  });

/**
 * The lights come before the rising teeth, whose rock fills everything below y 570 and so hides
 * the ends of streams that reach 580. `glow` needs six hex digits, because two more for the
 * opacity are appended.
 */
const cave = (back: string, rock: string, glow: string, lights: string) =>
  sky(dark(back, 0.5), back) +
  circle(
    720,
    470,
    560,
    radial([
      [0, `${glow}aa`],
      [1, `${glow}00`],
    ]),
  ) +
  columns(mix(back, glow, 0.3)) +
  teeth(130, 190, 9, dark(rock, 0.1), 4) +
  lights +
  teeth(570, 130, 7, dark(rock, 0.05), 8, true) +
  teeth(60, 150, 12, dark(rock, 0.45), 2);

/** A pale pagoda in the background of the new year's battlefield. */
const pagoda = (x: number): string =>
  repeat(4, (i) => {
    // From the lowest storey up, each is 56 higher than the one before and 12 narrower: the walls
    // are 84, 72, 60 and 48 wide.
    const [y, w] = [440 - i * 56, 42 - i * 6];
    return (
      rect(x - w, y - 40, w * 2, 150, 0, '#b04a68') +
      rect(x - 7, y - 26, 14, 20, 4, '#ffb070') +
      path(
        `M${x - w - 26} ${y - 34}Q${x - w} ${y - 40} ${x - w * 0.7} ${y - 62}H${x + w * 0.7}Q${x + w} ${y - 40} ${x + w + 26} ${y - 34}Z`,
        '#7a3068',
      )
    );
  });

function spectators(): string {
  const shirts = ['#ff6a5a', '#ffc23a', '#4aa6ff', '#52c96a', '#b06cf0', '#ff8fc0'];
  const skins = ['#ffd2a8', '#e0a070', '#a86b45'];
  // The rows go from back to front, and a bench covers the lower part of the bodies in each: in
  // the first row they reach down to y 436, and the bench starts at 424.
  return repeat(
    3,
    (row) =>
      // One more on each side, because a part of it is visible.
      repeat(38, (i) => {
        // The middle row is shifted by half a step. Its first body has its centre at x -10 and
        // still reaches 6 pixels into the picture. Steps of 5 through the 6 shirts use all of them
        // before one repeats.
        const [x, y] = [(i - 1) * 40 + (row % 2) * 20 + 10, 392 + row * 52];
        return (
          ellipse(x, y + 26, 16, 18, shirts[(i * 5 + row) % 6]) + circle(x, y, 12, skins[(i + row * 2) % 3])
        );
      }) + rect(0, 424 + row * 52, width, 14, 0, row === 2 ? '#c98b4a' : '#e2b070'),
  );
}

/** The stands of the colosseum with spectators. */
export const stands =
  rect(0, 270, width, 490, 0, linear(['#f7dcae', '#dba766'])) +
  repeat(12, (i) =>
    path(`M${i * 120 + 18} 362V318A42 42 0 0 1 ${i * 120 + 102} 318V362Z`, linear(['#8a5a4a', '#b9805a'])),
  ) +
  rect(0, 262, width, 22, 0, '#ffe9c4') +
  spectators() +
  repeat(8, (i) => {
    const x = 60 + i * 180;
    return (
      line(`M${x} 286V170`, '#8a5a34', 7) +
      path(
        `M${x + 3} 172Q${x + 40} 156 ${x + 76} 176L${x + 58} 196L${x + 76} 218Q${x + 40} 200 ${x + 3} 216Z`,
        linear(
          [
            ['#ff7a66', '#e8352f'],
            ['#5ab8ff', '#2a78e0'],
          ][i % 2],
        ),
      )
    );
  });

/**
 * The order of the entries has no effect: JavaScript lists whole-number keys in ascending order,
 * so 9 comes before 10.
 */
export const arenas: Record<number, Arena> = {
  // The towers, above the clouds.
  8: {
    above: '#3a2a9c',
    far:
      sky('#3a2a9c', '#8a6cf0', '#ffd0e0') +
      stars(width, 320, 90, 3) +
      repeat(8, (i) => {
        const [x, top] = [58 + i * 180 - (i % 2) * 36, 300 + (i % 3) * 34];
        return (
          rect(x, top, 56, 400, 4, linear(['#9c82ec', '#c4a4ec'])) +
          rect(x + 21, top + 26, 14, 24, 7, '#ffe0c0') +
          path(`M${x - 9} ${top}L${x + 28} ${top - 74}L${x + 65} ${top}Z`, '#b884dc')
        );
      }) +
      repeat(4, (i) => {
        const [x, top, w] = [130 + i * 360, 190 + (i % 2) * 90, 120];
        return (
          rect(x, top, w, 600, 8, linear(['#c9b8ff', '#8f78d8', '#6b55b8'], -90)) +
          repeat(5, (row) => rect(x + 48, top + 40 + row * 74, 24, 38, 12, linear(['#fff3a0', '#ffb52e']))) +
          path(
            `M${x - 16} ${top}L${x + w / 2} ${top - 130}L${x + w + 16} ${top}Z`,
            linear(['#ff9ab8', '#d9487c'], -90),
          ) +
          rect(x - 10, top - 6, w + 20, 18, 8, '#ffd98a')
        );
      }) +
      repeat(
        8,
        (i) =>
          `<g transform="translate(${i * 240 - 270} ${496 - (i % 2) * 26})">${cloud(320, '#ffd9ec')}</g>`,
      ),
    floor: '#cfc0f0',
    near: '#8f7cd0',
    behind: ['crystal-ball', 'candle', 'potted-plant'],
    before: ['rock', 'candle'],
  },
  // The second dungeon.
  10: {
    above: dark('#3a4a86', 0.45),
    far: cave(
      '#2b4a8f',
      '#3a4a86',
      '#6fd8ff',
      repeat(11, (i) =>
        crystal(
          60 + i * 132,
          560 - (i % 3) * 14,
          90 + (i % 4) * 34,
          i % 2 ? '#5fd0ff' : '#a080ff',
          (i % 5) * 9 - 18,
        ),
      ),
    ),
    floor: '#8fa3d6',
    near: '#4f5f9c',
    behind: ['rock', 'gem-stone', 'mushroom'],
    before: ['rock', 'gem-stone', 'brown-mushroom'],
  },
  // The first dungeon.
  9: {
    above: dark('#5c2438', 0.45),
    far: cave(
      '#7a2a3c',
      '#5c2438',
      '#ffb040',
      repeat(5, (i) => {
        const x = 130 + i * 288;
        return (
          path(
            `M${x} 0Q${x + 14} 330 ${x - 6} 580H${x + 54}Q${x + 34} 330 ${x + 40} 0Z`,
            linear(['#ffe27a', '#ff8a2e', '#f0452f']),
          ) + line(`M${x + 16} 20Q${x + 24} 330 ${x + 16} 560`, '#fff3b0', 6, 'opacity=".7"')
        );
      }),
    ),
    floor: '#c98a74',
    near: '#6b3340',
    behind: ['rock', 'bone', 'fire'],
    before: ['rock', 'skull', 'bone'],
  },
  // The arena.
  12: {
    above: '#45b5ff',
    far: sky('#45b5ff', '#dff6ff') + stands,
    floor: '#f2d49a',
    near: '#d9a560',
    behind: ['shield', 'trophy', 'shield'],
    before: ['rock'],
  },
  // The new year.
  13: {
    above: '#2a1058',
    far:
      sky('#2a1058', '#8c2a5c', '#ff9a5a') +
      stars(width, 420, 80, 9) +
      [
        [240, 150, '#ffd25a'],
        [700, 210, '#ff7ab0'],
        [1180, 140, '#6fe0ff'],
      ]
        .map(
          ([x, y, color]) =>
            repeat(16, (i) => {
              // 16 rays, 22.5 degrees apart, from 34 to 96 pixels off the centre. `Number` and
              // `String` satisfy the types, because the mixed arrays make each value a string or a
              // number.
              const [dx, dy] = [Math.cos((i * Math.PI) / 8), Math.sin((i * Math.PI) / 8)];
              return line(
                `M${n(Number(x) + dx * 34)} ${n(Number(y) + dy * 34)}L${n(Number(x) + dx * 96)} ${n(Number(y) + dy * 96)}`,
                String(color),
                6,
                'opacity=".85"',
              );
            }) +
            circle(
              Number(x),
              Number(y),
              110,
              radial([
                [0, `${color}88`],
                [1, `${color}00`],
              ]),
            ),
        )
        .join('') +
      repeat(7, (i) => pagoda(i * 240)) +
      rect(0, 552, width, 208, 0, linear(['#e0786a', '#a8485c'])) +
      repeat(6, (i) => {
        // Halfway between the pagodas, which stand at multiples of 240. There is one pagoda more,
        // because they include both ends, 0 and 1440.
        const x = 120 + i * 240;
        return (
          rect(x - 74, 440, 148, 140, 4, linear(['#e8503f', '#a8282f'])) +
          rect(x - 22, 490, 44, 90, 5, linear(['#fff3a0', '#ffb52e'])) +
          path(
            `M${x - 116} 436Q${x - 60} 436 ${x - 40} 380H${x + 40}Q${x + 60} 436 ${x + 116} 436Q${x + 80} 462 ${x} 456Q${x - 80} 462 ${x - 116} 436Z`,
            linear(['#5a4a9c', '#33286b']),
          ) +
          line(`M${x - 116} 436Q${x - 80} 462 ${x} 456Q${x + 80} 462 ${x + 116} 436`, '#ffcf4a', 5)
        );
      }) +
      line(`M0 330${'q120 70 240 0'.repeat(6)}`, '#ffcf4a', 4) +
      repeat(12, (i) => at(emoji('red-paper-lantern', { size: 32 }), i * 120 + 60, 386, { width: 62 })),
    floor: '#f0b890',
    near: '#a8485c',
    behind: ['red-paper-lantern', 'firecracker', 'pine-decoration'],
    before: ['red-envelope', 'firecracker', 'wrapped-gift'],
  },
};

/**
 * The drawing gets another name, because `far` means the imported measures here. It moves so that
 * its horizon at 560 meets `far.horizon`, and `above` shows wherever the drawing leaves the
 * picture uncovered.
 */
export const arenaFar = ({ above, far: drawing }: Arena): Picture =>
  svg(
    width,
    far.height,
    rect(0, 0, width, far.height, 0, above) +
      `<g transform="translate(0 ${far.horizon - 560})">${drawing}</g>`,
    { alone: true, scale: 1, quality: 84 },
  );

/** A paved lane, at the same height as on the battlefields of the ages. */
export function arenaGround({ floor, near, behind, before }: Arena): Picture {
  const { height, back, front } = ground;
  // Nearer rows are larger, so that the lane looks flat.
  const rows = [
    { y: back, size: 30 },
    { y: back + 32, size: 42 },
    { y: back + 76, size: 56 },
  ];
  // Slabs 157 wide in steps of 160 leave gaps of 3 pixels, and the rows leave gaps of 2. The
  // second row starts at -80, so it needs a tenth slab to reach 1440: nine would end at 1358.5.
  const slabs = rows
    .map(({ y, size }, row) =>
      repeat(10, (i) =>
        rect(i * 160 - (row % 2) * 80 + 1.5, y, 157, size, 8, light(floor, (i % 9) % 3 ? 0.2 : 0.28)),
      ),
    )
    .join('');
  // The lane is two rectangles under the slabs: the dark one begins 4 pixels above the light one
  // and ends 12 below it, which leaves an edge on both sides. The large stones in front get darker
  // with each nearer row, from 0.14 to 0.28.
  return svg(
    width,
    height,
    fillBelow(wavyLine(64, 3, 2), linear([light(near, 0.12), [0.3, near], dark(near, 0.45)])) +
      scatter(behind, 11, (i) => ({ x: 60 + i * 131, y: back - 8, size: 46 + (i % 3) * 8 }), 0.6) +
      rect(0, back - 8, width, front - back + 22, 0, dark(floor, 0.36)) +
      rect(0, back - 4, width, front - back + 6, 0, light(floor, 0.08)) +
      slabs +
      repeat(3, (row) =>
        repeat(9, (i) =>
          rect(
            i * 180 - (row % 2) * 90 + 4,
            front + 34 + row * 92,
            172,
            84,
            18,
            dark(near, 0.14 + row * 0.07),
            'opacity=".5"',
          ),
        ),
      ) +
      scatter(
        before,
        8,
        (i) => ({ x: 90 + i * 178, y: front + 84 + (i % 3) * 60, size: 40 + (i % 3) * 6 }),
        0.45,
      ),
    { alone: true, scale: 1, quality: 84 },
  );
}
