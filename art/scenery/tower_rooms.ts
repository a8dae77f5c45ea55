/** The rooms of the hero's tower, 960 x 320. Battles use the inner 720. */
import {
  at,
  circle,
  clip,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  n,
  type Picture,
  path,
  radial,
  rect,
  repeat,
  svg,
} from '../kit';
import { seededRandom, stand } from './scenery';

/**
 * `sides` mirrors the left wall at this width, while `right` and the places of the things are
 * plain numbers. A new width therefore needs new values there too.
 */
const width = 960;
const height = 320;
/** y on which the soldiers stand. */
const floor = 262;
/** Inner edges of the outer walls. */
const [left, right] = [120, 840];
/**
 * Shared by the outer walls, the window frames and the wall at the foot, so that the separate
 * pictures look like one tower.
 */
const stone = '#a79cc4';

/**
 * Scatters 34 bricks over a grid of 11 columns and 7 rows. The same place can come up twice, and
 * then the bricks, which are partly see-through, add up to a stronger colour. Each brick takes
 * three random numbers, for column, row and shade, so another call in between would change the
 * whole pattern.
 */
function bricks(color: string, seed: number): string {
  const random = seededRandom(seed);
  return repeat(34, () => {
    const [column, row] = [Math.floor(random() * 11), Math.floor(random() * 7)];
    // Odd rows are shifted by 33, half a column. The last column can reach x 871, past the inner
    // edge at 840, but the outer wall is drawn over that part later. The lowest row ends at y 246,
    // above the floor.
    const x = left + column * 66 + (row % 2) * 33;
    return rect(
      x,
      16 + row * 34,
      58,
      26,
      6,
      random() > 0.5 ? light(color, 0.12) : dark(color, 0.1),
      'opacity=".6"',
    );
  });
}

/**
 * The glow comes first, so that it lies behind the torch. It fades to the same colour with opacity
 * 00 and so has no visible rim. It reaches 92 to each side, and the height on the wall is fixed.
 */
function torch(x: number): string {
  return (
    circle(x, 96, 92, radial(['#ffdf8a88', [0.5, '#ffb84a33'], '#ffb84a00'])) +
    path(`M${x - 8} 108H${x + 8}L${x + 4} 144H${x - 4}Z`, '#6f4630') +
    rect(x - 12, 102, 24, 9, 4, '#d99a34') +
    at(emoji('fire', { size: 44 }), x, 84)
  );
}

/** A window. `more` is drawn in front of its sky. */
function window_(x: number, sky: string[], more = ''): string {
  // The opening, 80 wide and from y 50 to 178. One path serves both as the clip of the sky and as
  // the frame, so the two can't drift apart. The sky is a little larger than the opening, which
  // leaves no gap at the edge, and whatever `more` draws outside is cut off.
  const shape = `M${x - 40} 178V96Q${x - 40} 50 ${x} 50T${x + 40} 96V178Z`;
  return (
    `<g clip-path="${clip(path(shape, '#000000'))}">${rect(x - 44, 40, 88, 150, 0, linear(sky))}${more}</g>` +
    path(shape, 'none', `stroke="${light(stone, 0.35)}" stroke-width="10" stroke-linejoin="round"`) +
    line(`M${x} 54V176M${x - 38} 116H${x + 38}`, light(stone, 0.2), 5) +
    rect(x - 54, 176, 108, 14, 6, light(stone, 0.45))
  );
}

const day = ['#5cc0f5', '#dff6ff'];
/**
 * The cloth hangs from y 40 to 150, with a notch up to 128 in the middle. It is drawn after the
 * rod and covers its lower edge.
 */
const banner = (x: number, color: string, sign: string) =>
  rect(x - 36, 34, 72, 8, 4, '#8a5a34') +
  path(
    `M${x - 30} 40H${x + 30}V150L${x} 128L${x - 30} 150Z`,
    linear([light(color, 0.2), dark(color, 0.12)]),
  ) +
  at(emoji(sign, { size: 46 }), x, 86);
/**
 * Each thing gets an equal share of the width and stands in the middle of it: four things on a
 * shelf of 190 at x 190 are placed at 213.75, 261.25, 308.75 and 356.25. They are raised by 0.46
 * of their size, which is 18.4 for 40.
 */
const shelf = (x: number, y: number, w: number, things: string[], size = 40) =>
  rect(x, y, w, 11, 4, '#a86a3c') +
  things
    .map((thing, i) => at(emoji(thing, { size }), x + (i + 0.5) * (w / things.length), y - size * 0.46))
    .join('');

interface Room {
  /**
   * The base colour. `towerRoom` derives the gradient, the bricks and the veil over the things
   * from it.
   */
  wall: string;
  /** Drawn behind the soldiers. */
  things: string;
}

/**
 * The place in the list is the number of the room, less 1. A room inserted in the middle renumbers
 * those after it and also changes their bricks, because the number is part of the seed.
 */
const rooms: Room[] = [
  {
    wall: '#8d7fb8',
    things:
      banner(300, '#e8503f', 'crossed-swords') +
      window_(480, day, circle(500, 90, 15, '#fff3b0')) +
      banner(660, '#2f86ff', 'shield') +
      torch(206) +
      torch(754),
  },
  {
    wall: '#7b93b8',
    things:
      shelf(190, 110, 190, ['closed-book', 'green-book', 'scroll', 'orange-book']) +
      shelf(190, 182, 190, ['blue-book', 'candle', 'books', 'closed-book']) +
      window_(480, day, ellipse(476, 140, 34, 12, '#ffffff')) +
      shelf(580, 110, 190, ['books', 'crystal-ball', 'green-book', 'blue-book']) +
      shelf(580, 182, 190, ['orange-book', 'scroll', 'closed-book', 'candle']),
  },
  {
    wall: '#b08a78',
    things:
      shelf(200, 118, 170, ['amphora', 'pot-of-food', 'amphora'], 50) +
      torch(430) +
      torch(530) +
      shelf(592, 118, 170, ['cheese-wedge', 'bread', 'red-apple'], 46) +
      stand('amphora', 250, floor - 8, 78) +
      stand('basket', 700, floor - 8, 78),
  },
  {
    wall: '#5f5aa8',
    things:
      window_(270, ['#241a5c', '#6a4fb0'], circle(262, 96, 16, '#fff6c8') + circle(290, 140, 3, '#ffffff')) +
      repeat(14, (i) => circle(n(360 + i * 18), n(70 + Math.sin(i * 2.2) * 34), 3.5, '#fff0a8')) +
      line('M378 96L414 52L468 90L522 46L576 98', '#fff0a8', 2, 'opacity=".55"') +
      window_(690, ['#241a5c', '#6a4fb0'], circle(682, 84, 3, '#ffffff') + circle(706, 128, 4, '#ffe9a0')) +
      stand('telescope', 480, floor - 6, 104),
  },
  {
    wall: '#9a86a0',
    things:
      banner(230, '#f2b632', 'crown') +
      torch(350) +
      window_(480, ['#ff9a6a', '#ffe9b0']) +
      torch(610) +
      banner(730, '#f2b632', 'crown') +
      stand('coin', 300, floor - 6, 52) +
      stand('money-bag', 668, floor - 6, 72),
  },
];

/** The outer walls, with a door on each side. */
function sides(): string {
  // The light end of the gradient is mirrored along with the wall.
  const wall = linear([light(stone, 0.12), stone, dark(stone, 0.16)], -90);
  // The left wall, from x 62 to 120. The outline of the door is left open at the bottom, so that
  // no line crosses the threshold.
  const one =
    rect(62, 0, left - 62, height, 0, wall) +
    repeat(5, (i) => rect(i % 2 ? 62 : 84, 8 + i * 64, 30, 24, 5, light(stone, 0.25), 'opacity=".7"')) +
    path(`M62 ${floor}V150Q62 112 92 112T122 150V${floor}Z`, linear(['#241738', '#4a3560'])) +
    line(`M62 150Q62 112 92 112T122 150V${floor}`, light(stone, 0.4), 7);
  // The mirror sends x to 960 - x, so 62 becomes 898 and 120 becomes 840, which is `right`.
  return `${one}<g transform="translate(${width} 0) scale(-1 1)">${one}</g>`;
}

/**
 * The floor, built once for all rooms. It starts 10 above the line on which the soldiers stand, so
 * that their feet are on the boards and not on the edge. It has to be drawn last, because it
 * covers the lower ends of the walls and doors.
 */
const slab =
  rect(40, floor - 10, width - 80, height - floor + 10, 0, linear(['#d9b98c', '#b98a5c', [1, '#8a5c42']])) +
  rect(40, floor - 10, width - 80, 9, 4, '#f6dfb4') +
  repeat(11, (i) => line(`M${80 + i * 80} ${floor + 4}V${height - 12}`, '#6f4630', 4, 'opacity=".35"')) +
  rect(40, height - 12, width - 80, 12, 0, '#5b3a38');

/**
 * Also the highest number that `towerRoom` takes.
 */
export const roomCount = rooms.length;

/** `number` is counted from 1. */
export function towerRoom(number: number): Picture {
  // The `!` checks nothing: with 0 or a number above `roomCount` there is no room, and taking it
  // apart throws an error.
  const { wall, things } = rooms[number - 1]!;
  // The wall reaches 10 under the outer walls on both sides, so no gap can show. A veil in the
  // wall's colour lies over bricks and things and draws them back towards the wall. The outer
  // walls and the floor come after it and keep their full colours.
  return svg(
    width,
    height,
    rect(
      left - 10,
      0,
      right - left + 20,
      height,
      0,
      linear([dark(wall, 0.25), wall, [0.8, light(wall, 0.08)]]),
    ) +
      bricks(wall, number * 7) +
      `<g opacity=".9">${things}</g>` +
      rect(left - 10, 0, right - left + 20, 46, 0, linear(['#1c0d2677', '#1c0d2600'])) +
      rect(left - 10, 0, right - left + 20, floor, 0, `${wall}`, 'opacity=".22"') +
      sides() +
      slab,
    { alone: true, scale: 1.1, quality: 82 },
  );
}

/** The hill and the gate below the first floor. */
export function towerFoot(): Picture {
  // The fixed seed gives the same stones each time. They stay within x 70 to 888 and y 8 to 136,
  // inside the wall, which is as wide as the rooms with their outer walls.
  const random = seededRandom(5);
  // The order matters: the hill rises to about y 131 in the middle and hides the lower ends of the
  // wall and the gate, and the path is laid over the hill from y 130, so it seems to come out of
  // the gate. The casts are needed because the mixed lists are typed as strings or numbers.
  return svg(
    width,
    height,
    rect(62, 0, width - 124, 150, 0, linear([stone, dark(stone, 0.2)])) +
      repeat(26, () =>
        rect(
          n(70 + random() * 760),
          n(8 + Math.floor(random() * 4) * 34),
          58,
          26,
          6,
          light(stone, 0.2),
          'opacity=".6"',
        ),
      ) +
      path('M400 150V70Q400 16 480 16T560 70V150Z', linear(['#8a5a34', '#5f3a2a'])) +
      path(
        'M400 150V70Q400 16 480 16T560 70V150',
        'none',
        `stroke="${light(stone, 0.45)}" stroke-width="12"`,
      ) +
      line('M440 40V150M480 24V150M520 40V150', '#4a2c20', 4) +
      circle(506, 96, 6, '#ffd452') +
      path(
        `M0 ${height}V150Q120 104 300 122T660 122T960 150V${height}Z`,
        linear(['#9ee06a', '#5fb04a', '#3f8a46']),
      ) +
      path('M420 130H540L640 320H320Z', linear(['#f2dcae', '#d9b47c'])) +
      [
        ['deciduous-tree', 120, 190, 130],
        ['evergreen-tree', 230, 222, 120],
        ['tulip', 330, 250, 46],
        ['sunflower', 640, 236, 58],
        ['evergreen-tree', 740, 216, 124],
        ['deciduous-tree', 850, 196, 134],
      ]
        .map(([icon, x, y, size]) => stand(icon as string, x as number, y as number, size as number))
        .join(''),
    { alone: true, scale: 1.1, quality: 82 },
  );
}
