/*
 * Draws the parts of buildings in the style of each age, as strings of SVG that callers put
 * together. A caller picks a material by age and stacks its parts without knowing the style: the
 * wall stands on y, and the roof starts at y minus the height of the wall. Small helpers make what
 * several ages share, such as clipped wall patterns, arches and slabs, and the materials add
 * colours from the palette of their age. Strings are joined in painting order, so moving a part
 * changes what it covers. Ages count from 1, so entry 0 of the final list only fills the gap by
 * repeating age 1.
 */
import { ages, circle, clip, dark, ellipse, light, line, linear, n, path, radial, rect } from '../kit';

/**
 * How an age builds. Each function draws upwards from (x, y), the middle of the lower edge.
 */
export interface Material {
  /**
   * `width` is the body of the wall, not a hard limit: log ends, pillar feet and bands of some
   * ages stick out by up to about 4 units.
   */
  wall(x: number, y: number, width: number, height: number): string;
  /** A roof for a wall of this width. `y` is the top of the wall. */
  roof(x: number, y: number, width: number, height: number): string;
  /**
   * `size` sets the width of the opening, and the height follows from it by a factor of each age.
   * An arched door of size 40 has a leaf 40 wide and 60 high, while the double door of age 6 is 60
   * wide and 48 high including its frame.
   */
  door(x: number, y: number, size: number): string;
  /**
   * As with doors, y is the lower end. Round windows therefore put their centre 0.6 × `size` above
   * y.
   */
  window(x: number, y: number, size: number): string;
  /** An ornament for the highest roof. */
  crown(x: number, y: number, size: number): string;
  /** A low platform below a building. */
  base(x: number, y: number, width: number, height: number): string;
}

/** A gradient that makes a shape look round: light on the left, dark on the right. */
export const round = (color: string) => linear([light(color, 0.3), [0.45, color], dark(color, 0.28)], -90);
/**
 * Both stops have the same colour and differ only in opacity, from about 44 % to nothing, so the
 * shadow fades into any wall colour.
 */
const eaveShadow = (x: number, top: number, width: number) =>
  rect(n(x - width / 2), top, width, 14, 0, linear(['#2a144070', '#2a144000']));

/** A wall with a pattern, clipped to its outline. */
function block(
  x: number,
  y: number,
  width: number,
  height: number,
  color: string,
  pattern: (left: number, top: number) => string,
  radius = 6,
): string {
  // The corner is worked out once, so that the wall, its clip and its pattern start at exactly the
  // same point.
  const [left, top] = [n(x - width / 2), n(y - height)];
  // Only the outline matters for clipping. The black is never painted.
  const shape = rect(left, top, width, height, radius, '#000000');
  // The pattern may run over the edges because the clip cuts it, and `stones` and the logs rely on
  // that. The shadow comes after the pattern so that it darkens the pattern too.
  return (
    rect(left, top, width, height, radius, round(color)) +
    `<g clip-path="${clip(shape)}">${pattern(left, top)}${eaveShadow(x, top, width)}</g>`
  );
}

/** Staggered stones in lighter and darker tones. */
function stones(
  left: number,
  top: number,
  width: number,
  height: number,
  size: number,
  color: string,
): string {
  let drawn = '';
  // A row is 0.55 × `size` high. With size 22 that is 12.1, so a wall of 92 gets 8 rows, and the
  // last one is cut by the clip of the wall. Columns start at -1 because odd rows move right by
  // half a stone and would otherwise leave a gap at the left edge.
  for (let row = 0; row * size * 0.55 < height; row++)
    for (let column = -1; column * size < width; column++) {
      // A fixed pattern instead of random numbers, so a wall looks the same each time it is drawn.
      // The 20 keeps the sum positive for column -1, as % keeps the sign in JavaScript. Being a
      // multiple of 5, it changes no other result. Row 0 gives 2, 0, 3, 1, 4 for columns -1 to 3:
      // dark, light, bare, dark, bare.
      const tone = (row * 7 + column * 13 + 20) % 5;
      // Two of five tones leave the wall colour as it is, so the pattern stays loose.
      if (tone > 2) continue;
      const fill = tone === 0 ? light(color, 0.3) : dark(color, 0.2);
      const x = left + column * size + (row % 2) * size * 0.5;
      // Each stone starts 1 unit inside its cell and is 2.5 smaller than the cell, which leaves
      // joints 2.5 wide. Size 22 gives stones of 19.5 by 9.6.
      drawn += rect(
        n(x + 1),
        n(top + row * size * 0.55 + 1),
        n(size - 2.5),
        n(size * 0.55 - 2.5),
        3,
        fill,
        'opacity=".6"',
      );
    }
  return drawn;
}

/**
 * `count` may be a fraction and is rounded, so callers can pass a length divided by a spacing: 104
 * / 9 gives 12 strokes. Below 0.5 nothing is drawn. `t` is meant to run from 0 to 1, but it
 * divides by the count before rounding, so pass a whole count when using `t`. A single item gets
 * 0.5, the middle.
 */
const repeat = (count: number, draw: (i: number, t: number) => string) =>
  Array.from({ length: Math.max(0, Math.round(count)) }, (_, i) =>
    draw(i, count > 1 ? i / (count - 1) : 0.5),
  ).join('');

/**
 * Straight sides with a half circle on top, whose radius is half the width. `height` includes the
 * half circle, so it must be at least width / 2. A leaf of 40 by 60 has sides of 40 and an arc of
 * 20.
 */
const arch = (x: number, y: number, width: number, height: number, fill: string, extra = '') =>
  path(
    `M${n(x - width / 2)} ${y}V${n(y - height + width / 2)}A${n(width / 2)} ${n(width / 2)} 0 0 1 ${n(x + width / 2)} ${n(y - height + width / 2)}V${y}Z`,
    fill,
    extra,
  );

/**
 * This must stand above the materials: `litWindow` is called while the module loads and reads this
 * gradient as its default.
 */
const warm = linear(['#fff3a0', '#ffb52e']);
const cool = linear(['#e2fdff', '#5fd4ff']);
const gold = linear(['#fff0a0', '#ffb62a', '#e58a12']);

/**
 * Returns a door function with its colours fixed, so that ages can share the shape. The frame is
 * painted first, 7 wider and 5 higher than the leaf, and both stand on y. So 3.5 units of it show
 * at each side and 5 at the top, but none below.
 */
const archedDoor = (frame: string, leaf: string) => (x: number, y: number, size: number) =>
  arch(x, y, size + 7, size * 1.5 + 5, frame) +
  arch(x, y, size, size * 1.5, linear([dark(leaf, 0.45), leaf])) +
  line(`M${x} ${n(y - size * 1.4)}V${y}`, dark(leaf, 0.5), 1.8) +
  circle(n(x + size * 0.2), n(y - size * 0.6), 2, '#ffd452');

/**
 * Unlike the leaf of a door, the glass starts 2.5 above y, so the frame also shows below it as a
 * sill. Size 15 gives a frame 20 wide and about 25 high, with glass of 15 by 19.5 inside. The bars
 * use the frame colour and come last, to lie on the glass.
 */
const litWindow =
  (frame: string, glass = warm) =>
  (x: number, y: number, size: number) =>
    arch(x, y, size + 5, size * 1.35 + 5, frame) +
    arch(x, y - 2.5, size, size * 1.3, glass) +
    line(
      `M${x} ${n(y - size * 1.25)}V${y - 3}M${n(x - size / 2)} ${n(y - size * 0.6)}H${n(x + size / 2)}`,
      frame,
      2,
    );

/**
 * The whole block is painted in the edge colour, then the upper 55 % is covered with the lighter
 * top, so the lower part looks like the front edge. The radii shrink with the height, so that a
 * thin slab keeps a valid shape. For a height of 18, the top is 9.9 high and the radii are 6 and
 * about 4.9.
 */
const slab =
  (color: string, edge = dark(color, 0.25)) =>
  (x: number, y: number, width: number, height: number) =>
    rect(n(x - width / 2), n(y - height), width, height, Math.min(6, height / 2), edge) +
    rect(
      n(x - width / 2),
      n(y - height),
      width,
      n(height * 0.55),
      Math.min(5, height * 0.27),
      linear([light(color, 0.35), color]),
    );

/**
 * The leading comma skips entry 0, since ages count from 1. The names depend on the order of
 * `ages`: the first is age 1 and the last is age 8.
 */
const [, stoneAge, iceAge, ancient, castle, steam, modern, polar, mars] = ages;

/** Age 1: wickerwork, thatch and bones. */
const thatch: Material = {
  // Upright stems stand 9 apart and bend left and right in turn. The two bands across them are
  // painted later, so they seem to hold the stems together.
  wall: (x, y, width, height) =>
    block(
      x,
      y,
      width,
      height,
      stoneAge.wall,
      (left, top) =>
        repeat(width / 9, (i) =>
          line(
            `M${n(left + 4 + i * 9)} ${top}q${i % 2 ? 3 : -3} ${n(height / 2)} 0 ${height}`,
            dark(stoneAge.wall, 0.32),
            2.6,
          ),
        ) +
        [0.35, 0.75]
          .map((t) =>
            line(
              `M${left} ${n(top + height * t)}q${n(width / 2)} 6 ${width} 0`,
              light(stoneAge.trim, 0.15),
              5,
            ),
          )
          .join(''),
      10,
    ),
  // The eaves reach 12 units past the wall on each side. The outline starts at the left eave, runs
  // along the fringe, and returns over a ridge 16 wide.
  roof: (x, y, width, height) => {
    const half = width / 2 + 12;
    // Nine relative curves, each 2 × half / 9 wide, add up to 2 × half and end exactly at the
    // right eave, where the outline goes on. Change the count and both divisors together.
    const fringe = repeat(9, (i) => `q${n(half / 9)} ${i % 2 ? 11 : 8} ${n((half * 2) / 9)} 0`);
    const color = stoneAge.roof;
    return (
      path(
        `M${n(x - half)} ${y + 4}${fringe}Q${n(x + half * 0.72)} ${n(y - height * 0.72)} ${n(x + 8)} ${n(y - height)}H${n(x - 8)}Q${n(x - half * 0.72)} ${n(y - height * 0.72)} ${n(x - half)} ${y + 4}Z`,
        linear([light(color, 0.4), color, dark(color, 0.22)]),
      ) +
      repeat(9, (i, t) => {
        // Turns 0 to 1 into -1 to 1, so the straws fan out evenly from the ridge. The fifth has t
        // = 0.5 and side 0, and hangs straight down.
        const side = t * 2 - 1;
        return line(
          `M${n(x + side * 8)} ${n(y - height + 8)}Q${n(x + side * half * 0.62)} ${n(y - height * 0.6)} ${n(x + side * half * 0.86)} ${y}`,
          i % 2 ? light(color, 0.45) : dark(color, 0.25),
          2.4,
          'opacity=".65"',
        );
      }) +
      path(
        `M${n(x - half * 0.56)} ${n(y - height * 0.5)}Q${x} ${n(y - height * 0.34)} ${n(x + half * 0.56)} ${n(y - height * 0.5)}`,
        'none',
        `stroke="${dark(color, 0.35)}" stroke-width="4" stroke-linecap="round" opacity=".7"`,
      ) +
      ellipse(x, n(y - height), 11, 6, dark(color, 0.3))
    );
  },
  // The dark opening is painted over the frame. A hide hangs from its left edge and covers only
  // part of it, so the door looks half open.
  door: (x, y, size) =>
    arch(x, y, size + 8, size * 1.4 + 6, stoneAge.trim) +
    arch(x, y, size, size * 1.4, '#3d1f2b') +
    path(
      `M${n(x - size / 2)} ${n(y - size)}Q${n(x - size * 0.1)} ${n(y - size * 0.5)} ${n(x - size / 2)} ${y}Z`,
      '#c98b54',
    ),
  window: (x, y, size) =>
    circle(x, n(y - size * 0.6), n(size * 0.62), stoneAge.trim) +
    circle(x, n(y - size * 0.6), n(size * 0.42), warm),
  // The skull comes last and hides the point where the bones cross.
  crown: (x, y, size) =>
    bone(x, y - size * 0.2, size * 1.1, 38) +
    bone(x, y - size * 0.2, size * 1.1, -38) +
    skull(x, y - size * 0.3, size * 0.5),
  // Stones stand 17 apart but are 22 wide, so each overlaps its neighbour by 5 and no gaps show.
  // They also reach below y: with a height of 18, the middle is 7.2 above y and the radius about
  // 11.2, so they end about 4 below it.
  base: (x, y, width, height) =>
    repeat(width / 17, (i) =>
      ellipse(
        n(x - width / 2 + 8 + i * 17),
        n(y - height * 0.4),
        11,
        n(height * 0.62),
        linear([i % 2 ? '#e2dccf' : '#cfc6b8', '#978a86']),
      ),
    ),
};

/**
 * The bone is drawn lying flat around the origin and then turned, so (x, y) is its middle and the
 * angle doesn't move it.
 */
function bone(x: number, y: number, length: number, angle: number): string {
  const half = length / 2;
  const knob = [-half, half]
    .map((end) => circle(end, -3.4, 4.6, '#fffbef') + circle(end, 3.4, 4.6, '#ece2cd'))
    .join('');
  return `<g transform="translate(${n(x)} ${n(y)}) rotate(${angle})">${rect(-half, -3.6, length, 7.2, 3.6, linear(['#fffbef', '#dccfb6']))}${knob}</g>`;
}
/**
 * (x, y) is the middle of the round part. The jaw reaches 1.2 × `r` below it.
 */
const skull = (x: number, y: number, r: number) =>
  circle(n(x), n(y), r, radial(['#ffffff', '#e6dac2'])) +
  rect(n(x - r * 0.55), n(y + r * 0.5), n(r * 1.1), n(r * 0.7), 3, '#e6dac2') +
  circle(n(x - r * 0.38), n(y + r * 0.1), n(r * 0.26), '#3d1f2b') +
  circle(n(x + r * 0.38), n(y + r * 0.1), n(r * 0.26), '#3d1f2b');

/** Age 2: logs, hides, mammoth tusks and snow. */
const logs: Material = {
  // Logs are 10.4 high and 11 apart. They start 2 units outside the wall so that the clip cuts off
  // their round ends. The cut faces at both sides are added after `block`, outside the clip,
  // because they should stick out by 3.6. They use the same count and spacing as the logs, so that
  // each face meets its log.
  wall: (x, y, width, height) =>
    block(x, y, width, height, iceAge.wall, (left, top) =>
      repeat(height / 11, (i) =>
        rect(
          left - 2,
          n(top + i * 11),
          width + 4,
          10.4,
          5,
          linear([light(iceAge.wall, 0.32), iceAge.wall, dark(iceAge.wall, 0.38)]),
        ),
      ),
    ) +
    [-1, 1]
      .map((side) =>
        repeat(
          height / 11,
          (i) =>
            circle(n(x + side * (width / 2 - 2)), n(y - height + 5.4 + i * 11), 5.6, '#e9c492') +
            circle(n(x + side * (width / 2 - 2)), n(y - height + 5.4 + i * 11), 2.6, '#b98552'),
        ),
      )
      .join(''),
  // The poles come first, so that the hide covers their lowest 8 units and they seem to come out
  // of its top. Snow comes last: a cap at the top and a strip along the eaves. The four scallops
  // of the cap together go back 0.84 × half, the distance between its lower corners, so its
  // outline closes without a step.
  roof: (x, y, width, height) => {
    const half = width / 2 + 12;
    const hide = '#5aa9d8';
    // Six bumps of half / 3 span the full width of 2 × half. They alternate between deep and
    // shallow, so that the edge looks natural.
    const snow = repeat(6, (i) => `q${n(half / 6)} ${i % 2 ? 15 : 9} ${n(half / 3)} 0`);
    return (
      line(
        `M${x} ${n(y - height + 8)}l-11 -20M${x} ${n(y - height + 8)}l11 -20M${x} ${n(y - height + 8)}v-23`,
        iceAge.trim,
        4.5,
      ) +
      path(
        `M${n(x - half)} ${y + 5}Q${n(x - half * 0.3)} ${n(y - height * 0.45)} ${n(x - 5)} ${n(y - height)}H${n(x + 5)}Q${n(x + half * 0.3)} ${n(y - height * 0.45)} ${n(x + half)} ${y + 5}Z`,
        linear([light(hide, 0.35), hide, dark(hide, 0.22)]),
      ) +
      line(
        `M${x} ${n(y - height + 4)}Q${n(x - half * 0.12)} ${n(y - height * 0.4)} ${n(x - half * 0.35)} ${y + 2}M${x} ${n(y - height + 4)}Q${n(x + half * 0.12)} ${n(y - height * 0.4)} ${n(x + half * 0.35)} ${y + 2}`,
        dark(hide, 0.35),
        2.5,
        'opacity=".55"',
      ) +
      path(
        `M${n(x - half * 0.42)} ${n(y - height * 0.44)}Q${n(x - half * 0.2)} ${n(y - height * 0.66)} ${n(x - 5)} ${n(y - height)}H${n(x + 5)}Q${n(x + half * 0.2)} ${n(y - height * 0.66)} ${n(x + half * 0.42)} ${n(y - height * 0.44)}q${n(-half * 0.1)} 12 ${n(-half * 0.2)} 2q${n(-half * 0.1)} 14 ${n(-half * 0.22)} 0q${n(-half * 0.1)} 12 ${n(-half * 0.2)} 2q${n(-half * 0.12)} 8 ${n(-half * 0.22)} -4Z`,
        linear(['#ffffff', '#d6ecfb']),
      ) +
      path(
        `M${n(x - half - 2)} ${y + 3}${snow}Q${n(x + half)} ${n(y - 9)} ${n(x + half * 0.8)} ${n(y - 9)}H${n(x - half * 0.8)}Q${n(x - half)} ${n(y - 9)} ${n(x - half - 2)} ${y + 3}Z`,
        linear(['#ffffff', '#cfe7f8']),
      )
    );
  },
  door: archedDoor('#f4ead6', '#8a5334'),
  window: litWindow('#5d3b2e'),
  // The tusks are a mirrored pair with their feet apart, and the ball of ice covers the space
  // between them.
  crown: (x, y, size) =>
    tusk(x - size * 0.2, y, size, false) +
    tusk(x + size * 0.2, y, size, true) +
    circle(x, n(y - size * 0.3), n(size * 0.3), radial(['#e2fdff', '#3fb4f2'])),
  base: (x, y, width, height) => slab('#eaf6ff', '#a9c9e4')(x, y, width, height),
};

/**
 * The curve is drawn for the left tusk around its own foot. Mirroring happens inside the group,
 * after the shift, so `flip` doesn't change where the foot stands.
 */
function tusk(x: number, y: number, size: number, flip: boolean): string {
  return `<g transform="translate(${n(x)} ${n(y)}) scale(${flip ? -1 : 1} 1)">${path(`M0 0Q${n(-size * 0.9)} ${n(-size * 0.1)} ${n(-size * 0.7)} ${n(-size * 1.1)}Q${n(-size * 0.4)} ${n(-size * 0.45)} ${n(size * 0.1)} ${n(-size * 0.45)}Z`, linear(['#ffffff', '#f0dfbd']))}</g>`;
}

/** Age 3: sandstone, red pillars and curved green roofs. */
const pagoda: Material = {
  // The pillars come after `block` so that the clip and its shadow don't touch them. Their outer
  // sides are flush with the wall, and only their feet stick out, by 2 units.
  wall: (x, y, width, height) =>
    block(
      x,
      y,
      width,
      height,
      ancient.wall,
      (left, top) => stones(left, top, width, height, 22, ancient.wall),
      3,
    ) +
    [-1, 1]
      .map(
        (side) =>
          rect(n(x + side * (width / 2 - 5) - 5), n(y - height), 10, height, 3, round('#d9432f')) +
          rect(n(x + side * (width / 2 - 5) - 7), n(y - 6), 14, 6, 2, '#f6d68a'),
      )
      .join(''),
  // The eaves reach 17 past the wall and their tips are 9 above y, while the lower edge dips about
  // 6 below y and hides the top of the wall. The golden line repeats that lower edge, so the two
  // must change together.
  roof: (x, y, width, height) => {
    const half = width / 2 + 17;
    // Half the width of the ridge. The minimum of 10 applies to walls narrower than 50. A wall of
    // 104 gets 20.8, which makes a ridge about 42 wide.
    const top = Math.max(10, width * 0.2);
    const color = ancient.roof;
    // Kept in a variable because the same outline is painted and also clips the lines of the
    // tiles.
    const shape = `M${n(x - half)} ${n(y - 9)}Q${n(x - half * 0.62)} ${n(y - 3)} ${n(x - top)} ${n(y - height)}H${n(x + top)}Q${n(x + half * 0.62)} ${n(y - 3)} ${n(x + half)} ${n(y - 9)}Q${n(x + half * 0.8)} ${n(y + 7)} ${n(x + half * 0.55)} ${n(y + 6)}H${n(x - half * 0.55)}Q${n(x - half * 0.8)} ${n(y + 7)} ${n(x - half)} ${n(y - 9)}Z`;
    return (
      path(shape, linear([light(color, 0.35), color, dark(color, 0.3)])) +
      `<g clip-path="${clip(path(shape, '#000000'))}">${repeat(9, (_, t) => line(`M${n(x + (t * 2 - 1) * top * 0.9)} ${n(y - height)}Q${n(x + (t * 2 - 1) * half * 0.5)} ${n(y - 4)} ${n(x + (t * 2 - 1) * half * 0.9)} ${y + 8}`, dark(color, 0.4), 2.6, 'opacity=".5"'))}</g>` +
      line(
        `M${n(x - half)} ${n(y - 9)}Q${n(x - half * 0.8)} ${n(y + 7)} ${n(x - half * 0.55)} ${n(y + 6)}H${n(x + half * 0.55)}Q${n(x + half * 0.8)} ${n(y + 7)} ${n(x + half)} ${n(y - 9)}`,
        '#ffcf4a',
        4,
      ) +
      rect(n(x - top - 4), n(y - height - 4), n(top * 2 + 8), 8, 4, gold)
    );
  },
  door: archedDoor('#ffd35a', '#b3341f'),
  // `size` is the full width of the pane here, and the frame adds 2 on each side.
  window: (x, y, size) =>
    rect(n(x - size / 2 - 2), n(y - size * 1.2), size + 4, n(size * 1.2), 3, '#a83222') +
    rect(n(x - size / 2), n(y - size * 1.2 + 2), size, n(size * 1.2 - 4), 2, warm) +
    line(
      `M${x} ${n(y - size * 1.1)}V${y - 3}M${n(x - size / 2)} ${n(y - size * 0.6)}H${n(x + size / 2)}`,
      '#a83222',
      2,
    ),
  crown: (x, y, size) =>
    path(
      `M${n(x)} ${n(y - size * 1.5)}Q${n(x + size * 0.5)} ${n(y - size * 0.6)} ${n(x + size * 0.26)} ${y}H${n(x - size * 0.26)}Q${n(x - size * 0.5)} ${n(y - size * 0.6)} ${x} ${n(y - size * 1.5)}Z`,
      gold,
    ) + circle(x, n(y - size * 0.45), n(size * 0.24), '#e8452f'),
  base: (x, y, width, height) => slab('#fbe9bf', '#cf9f5c')(x, y, width, height),
};

/** Age 4: grey stone and steep red roofs. */
const keep: Material = {
  // Stones of 18 instead of the 22 of age 3 make the wall look finer and larger.
  wall: (x, y, width, height) =>
    block(
      x,
      y,
      width,
      height,
      castle.wall,
      (left, top) => stones(left, top, width, height, 18, castle.wall),
      3,
    ),
  // The lower edge is a curve from y + 3 at the corners to y + 7 in the middle, so the roof looks
  // round and overlaps the wall. The rows of tiles are drawn across the full width, 11 apart, and
  // the clip trims them to the slope.
  roof: (x, y, width, height) => {
    const half = width / 2 + 8;
    const color = castle.roof;
    const shape = `M${n(x - half)} ${y + 3}Q${n(x - half * 0.45)} ${n(y - height * 0.4)} ${x} ${n(y - height)}Q${n(x + half * 0.45)} ${n(y - height * 0.4)} ${n(x + half)} ${y + 3}Q${x} ${y + 11} ${n(x - half)} ${y + 3}Z`;
    return (
      path(shape, linear([light(color, 0.3), [0.45, color], dark(color, 0.32)], -90)) +
      `<g clip-path="${clip(path(shape, '#000000'))}">${repeat(height / 11, (i) => line(`M${n(x - half)} ${n(y - 4 - i * 11)}Q${x} ${n(y + 4 - i * 11)} ${n(x + half)} ${n(y - 4 - i * 11)}`, dark(color, 0.45), 2.2, 'opacity=".45"'))}</g>` +
      line(
        `M${n(x - half * 0.5)} ${n(y - height * 0.28)}Q${n(x - half * 0.22)} ${n(y - height * 0.55)} ${n(x - 3)} ${n(y - height * 0.86)}`,
        '#ffffff',
        4,
        'opacity=".35"',
      )
    );
  },
  door: archedDoor('#8a93a8', '#8f5a33'),
  window: litWindow('#5d667c'),
  // The pennant starts 1 unit right of the middle of the pole and flies to the right. The golden
  // knob comes last and covers the tip of the pole.
  crown: (x, y, size) =>
    line(`M${x} ${y}V${n(y - size * 1.4)}`, '#8a5a34', 3.4) +
    path(
      `M${n(x + 1)} ${n(y - size * 1.4)}Q${n(x + size * 0.7)} ${n(y - size * 1.55)} ${n(x + size * 1.2)} ${n(y - size)}Q${n(x + size * 0.6)} ${n(y - size * 0.95)} ${n(x + 1)} ${n(y - size * 0.7)}Z`,
      linear(['#ffd95a', '#f29a1c']),
    ) +
    circle(x, n(y - size * 1.45), 3.6, gold),
  base: (x, y, width, height) => slab('#dfe3ec', '#8d96ab')(x, y, width, height),
};

/** Age 5: brick, brass and slate. */
const brickwork: Material = {
  // The golden band at half height sticks out by 2 on each side. The corner pillars are painted
  // after it and cover most of its ends.
  wall: (x, y, width, height) =>
    block(
      x,
      y,
      width,
      height,
      steam.wall,
      (left, top) => stones(left, top, width, height, 15, steam.wall),
      3,
    ) +
    rect(n(x - width / 2 - 2), n(y - height * 0.5 - 3), width + 4, 6, 3, gold) +
    [-1, 1]
      .map((side) => rect(n(x + side * (width / 2 - 4) - 4.5), n(y - height), 9, height, 2, round('#f0dcc2')))
      .join(''),
  // The clock appears only on roofs wider than 50 and higher than 26, because its face is 22
  // across and would hide a smaller roof. A tower of a fort, 52 by 52, just gets one.
  roof: (x, y, width, height) => {
    const half = width / 2 + 7;
    // Half the width of the flat top. The sides curve in from the eaves and then rise upright to
    // it, so the upper part stays wide enough for the clock.
    const top = half * 0.58;
    const color = steam.roof;
    const shape = `M${n(x - half)} ${y}Q${n(x - top)} ${n(y - height * 0.3)} ${n(x - top)} ${n(y - height)}H${n(x + top)}Q${n(x + top)} ${n(y - height * 0.3)} ${n(x + half)} ${y}Z`;
    return (
      path(shape, linear([light(color, 0.35), color, dark(color, 0.2)])) +
      `<g clip-path="${clip(path(shape, '#000000'))}">${repeat(height / 8, (i) => line(`M${n(x - half)} ${n(y - 5 - i * 8)}H${n(x + half)}`, dark(color, 0.4), 1.8, 'opacity=".5"'))}</g>` +
      rect(n(x - half - 2), n(y - 4), n(half * 2 + 4), 8, 4, gold) +
      rect(n(x - top - 4), n(y - height - 4), n(top * 2 + 8), 7, 3.5, gold) +
      (width > 50 && height > 26
        ? circle(x, n(y - height * 0.46), 11, gold) +
          circle(x, n(y - height * 0.46), 7.5, '#fff7dc') +
          line(`M${x} ${n(y - height * 0.46 - 5)}V${n(y - height * 0.46)}H${n(x + 3.5)}`, '#5d3b2e', 2)
        : '')
    );
  },
  door: archedDoor('#ffcf5a', '#2f7f78'),
  window: litWindow('#7a3b2b'),
  // The middle of the gear is 1.1 × `size` up. The rod ends at 0.9 × `size`, behind the gear,
  // which is painted later.
  crown: (x, y, size) =>
    rect(n(x - 3), n(y - size * 0.9), 6, n(size * 0.9), 2, gold) +
    gear(x, y - size * 1.1, size * 0.5, '#ffc23a'),
  base: (x, y, width, height) => slab('#e9d3bb', '#a0735c')(x, y, width, height),
};

export function gear(x: number, y: number, r: number, color: string): string {
  // One tooth is drawn above the centre and turned in steps of 45 degrees, so eight fill the
  // circle. Each reaches from 0.68 to 1.28 × `r`. The disc painted afterwards hides the inner part
  // and leaves 0.28 × `r` showing. Another number of teeth needs another angle.
  const teeth = repeat(
    8,
    (i) =>
      `<rect x="${n(-r * 0.2)}" y="${n(-r * 1.28)}" width="${n(r * 0.4)}" height="${n(r * 0.6)}" rx="1.5" transform="rotate(${i * 45})" fill="${dark(color, 0.12)}"/>`,
  );
  return `<g transform="translate(${n(x)} ${n(y)})">${teeth}${circle(0, 0, n(r), linear([light(color, 0.4), color, dark(color, 0.2)]))}${circle(0, 0, n(r * 0.4), dark(color, 0.5))}</g>`;
}

/** Age 6: white concrete and rows of blue windows. */
const glass: Material = {
  wall: (x, y, width, height) =>
    block(
      x,
      y,
      width,
      height,
      modern.wall,
      (left, top) => {
        // Panes are about 13 wide, but their number is rounded and they then share the width
        // evenly, with 4 units free at each side. A wall of 104 gets 7 columns of about 13.7. Even
        // a narrow wall gets 2.
        const columns = Math.max(2, Math.round((width - 8) / 13));
        const pane = (width - 8) / columns;
        // Rounded down, so that no row is cut at the bottom: a wall of 92 gets 6 rows, and a wall
        // lower than 25 gets none. The remainder by 7 picks the lit panes in a fixed scatter, for
        // example column 0 in row 0, column 5 in row 1 and column 3 in row 2.
        return repeat(Math.floor((height - 12) / 13), (row) =>
          repeat(columns, (column) =>
            rect(
              n(left + 4 + column * pane + 1.4),
              n(top + 9 + row * 13),
              n(pane - 2.8),
              9.4,
              2,
              (row * 3 + column * 5) % 7 === 0 ? warm : linear(['#a9e4ff', '#3d9be9']),
            ),
          ),
        );
      },
      5,
    ),
  roof: (x, y, width, height) => {
    const half = width / 2 + 5;
    // The glass vault takes only 55 % of the height, and at most 34 units, so this roof is lower
    // than the caller asks for. Heights of 50 and 74 give 27.5 and 34. Don't expect its top at y -
    // `height`.
    const rise = Math.min(height * 0.55, 34);
    return (
      path(
        `M${n(x - half * 0.78)} ${y}Q${n(x - half * 0.7)} ${n(y - rise)} ${x} ${n(y - rise)}Q${n(x + half * 0.7)} ${n(y - rise)} ${n(x + half * 0.78)} ${y}Z`,
        linear(['#d9f5ff', '#58b6f5', '#2d83d6']),
      ) +
      line(
        `M${x} ${n(y - rise)}V${y}M${n(x - half * 0.4)} ${n(y - rise * 0.88)}V${y}M${n(x + half * 0.4)} ${n(y - rise * 0.88)}V${y}`,
        '#ffffff',
        2,
        'opacity=".7"',
      ) +
      rect(n(x - half), n(y - 5), n(half * 2), 11, 5, linear(['#ffffff', '#b9c6d8'])) +
      rect(n(x - half), n(y + 2), n(half * 2), 4, 2, modern.accent)
    );
  },
  // Two glass leaves with a gap of 0.1 × `size` between them, where the grey frame shows as a
  // post. The canopy is wider than the frame and lies over its top.
  door: (x, y, size) =>
    rect(n(x - size * 0.75), n(y - size * 1.2), n(size * 1.5), n(size * 1.2), 3, '#5d6d85') +
    rect(n(x - size * 0.65), n(y - size * 1.1), n(size * 0.6), n(size * 1.1), 2, cool) +
    rect(n(x + size * 0.05), n(y - size * 1.1), n(size * 0.6), n(size * 1.1), 2, cool) +
    rect(n(x - size * 0.95), n(y - size * 1.35), n(size * 1.9), 6, 3, modern.accent),
  window: (x, y, size) => rect(n(x - size / 2), n(y - size), size, size, 3, cool),
  crown: (x, y, size) =>
    line(`M${x} ${y}V${n(y - size * 1.5)}`, '#8b98ad', 3.5) +
    line(`M${n(x - 6)} ${n(y - size * 0.7)}H${n(x + 6)}`, '#8b98ad', 2.5) +
    circle(x, n(y - size * 1.5), 5, radial(['#ffb3a6', '#f0392b'])),
  base: (x, y, width, height) => slab('#f4f7fb', '#a4b2c6')(x, y, width, height),
};

/** Age 7: white hulls with glowing bands, and violet domes. */
const hull: Material = {
  // The glowing strip is 4 high inside a dark band of 7, so 1.5 units of dark remain above and
  // below it. The corner radius follows the width up to 16: a wall of 52 gets about 11.4, so
  // narrow towers keep some straight edge.
  wall: (x, y, width, height) =>
    block(
      x,
      y,
      width,
      height,
      polar.wall,
      (left, top) =>
        rect(left, n(top + height * 0.38), width, 7, 0, '#2b3566') +
        rect(left, n(top + height * 0.38 + 1.5), width, 4, 0, linear(['#b8fff6', '#35e0d0'])) +
        line(
          `M${n(x - width * 0.22)} ${top}V${y}M${n(x + width * 0.22)} ${top}V${y}`,
          '#9fb0dc',
          1.8,
          'opacity=".7"',
        ) +
        rect(left, y - 7, width, 7, 0, '#7c8ac2'),
      Math.min(16, width * 0.22),
    ),
  // The collar is painted last and covers the seam between dome and wall.
  roof: (x, y, width, height) => {
    const half = width / 2 + 3;
    // The limit keeps the dome from becoming a tall egg on a narrow wall. A wall of 52 has half =
    // 29, so a height of 52 becomes 36.25. The control points of the curve lie at 1.3 × this value
    // because such a curve reaches three quarters of their height, here about 0.98 × `rise`.
    const rise = Math.min(height, half * 1.25);
    const color = polar.roof;
    return (
      path(
        `M${n(x - half)} ${y}C${n(x - half)} ${n(y - rise * 1.3)} ${n(x + half)} ${n(y - rise * 1.3)} ${n(x + half)} ${y}Z`,
        radial([light(color, 0.65), [0.5, color], dark(color, 0.35)], 0.35, 0.25, 0.9),
      ) +
      line(
        `M${n(x - half * 0.62)} ${n(y - rise * 0.42)}Q${n(x - half * 0.42)} ${n(y - rise * 0.76)} ${n(x - half * 0.1)} ${n(y - rise * 0.84)}`,
        '#ffffff',
        5,
        'opacity=".75"',
      ) +
      rect(n(x - half - 3), n(y - 5), n(half * 2 + 6), 9, 4.5, linear(['#ffffff', '#aab8e4']))
    );
  },
  door: (x, y, size) =>
    arch(x, y, size + 8, size * 1.4 + 5, '#5b69a8') +
    arch(x, y, size, size * 1.4, linear(['#d2fffb', '#2cc9bb'])) +
    line(`M${x} ${n(y - size * 1.3)}V${y}`, '#5b69a8', 2),
  window: (x, y, size) =>
    circle(x, n(y - size * 0.6), n(size * 0.66), '#5b69a8') +
    circle(x, n(y - size * 0.6), n(size * 0.46), cool),
  // The ring is painted over the ball, so its front and back both show. It is about twice as wide
  // as the ball.
  crown: (x, y, size) =>
    line(`M${x} ${y}V${n(y - size * 0.8)}`, '#aab8e4', 4) +
    circle(x, n(y - size), n(size * 0.42), radial(['#ffffff', '#5ff0e2', '#13a99c'])) +
    ellipse(
      x,
      n(y - size),
      n(size * 0.85),
      n(size * 0.22),
      'none',
      'stroke="#ffffff" stroke-width="3" opacity=".9"',
    ),
  base: (x, y, width, height) => slab('#eef4ff', '#8391c8')(x, y, width, height),
};

/** Age 8: white capsules with orange bands, and green glass domes. */
const capsule: Material = {
  // The orange part is the lower 30 % of the wall. The seams come after it and run through both
  // colours, 20 apart from 10 on: a wall of 104 gets five, from 10 to 90. The clip rounds the
  // lower corners of the orange part too.
  wall: (x, y, width, height) =>
    block(
      x,
      y,
      width,
      height,
      mars.wall,
      (left, top) =>
        rect(left, n(y - height * 0.3), width, n(height * 0.3), 0, linear(['#ffb056', '#ef7f2a'])) +
        line(`M${left} ${n(y - height * 0.3)}H${n(left + width)}`, '#8a3f52', 2.4) +
        repeat(width / 20, (i) =>
          line(`M${n(left + 10 + i * 20)} ${top}V${y}`, '#c9a9a0', 1.6, 'opacity=".6"'),
        ),
      Math.min(18, width * 0.24),
    ),
  roof: (x, y, width, height) => {
    const half = width / 2 + 2;
    // Works like the limit in the dome of age 7, with a slightly flatter factor. The control
    // points at 1.32 × this value put the top at 0.99 × `rise`.
    const rise = Math.min(height, half * 1.2);
    const dome = `M${n(x - half)} ${y}C${n(x - half)} ${n(y - rise * 1.32)} ${n(x + half)} ${n(y - rise * 1.32)} ${n(x + half)} ${y}Z`;
    // Five bushes, spread from -0.65 to 0.65 × half, stand 6 or 13 above y in turn. Their lower
    // parts reach below the dome, where the clip and the collar hide them.
    const leaves = repeat(5, (i, t) =>
      circle(
        n(x + (t - 0.5) * half * 1.3),
        n(y - 6 - (i % 2) * 7),
        n(half * 0.24),
        i % 2 ? '#2fae63' : '#59cf6a',
      ),
    );
    // The glass is painted first and the leaves over it, then the white ribs and the highlight,
    // which make the plants look as if they were inside.
    return (
      path(dome, linear(['#e9fff4', '#8ff0c9'])) +
      `<g clip-path="${clip(path(dome, '#000000'))}">${leaves}${line(`M${x} ${n(y - rise)}V${y}M${n(x - half)} ${n(y - rise * 0.45)}Q${x} ${n(y - rise * 0.3)} ${n(x + half)} ${n(y - rise * 0.45)}M${x} ${n(y - rise)}Q${n(x - half * 0.8)} ${n(y - rise * 0.7)} ${n(x - half * 0.62)} ${y}M${x} ${n(y - rise)}Q${n(x + half * 0.8)} ${n(y - rise * 0.7)} ${n(x + half * 0.62)} ${y}`, '#ffffff', 2.6, 'opacity=".85"')}</g>` +
      line(
        `M${n(x - half * 0.66)} ${n(y - rise * 0.5)}Q${n(x - half * 0.45)} ${n(y - rise * 0.82)} ${n(x - half * 0.14)} ${n(y - rise * 0.88)}`,
        '#ffffff',
        5.5,
        'opacity=".85"',
      ) +
      rect(n(x - half - 3), n(y - 5), n(half * 2 + 6), 10, 5, linear(['#ffc27a', '#e8701f']))
    );
  },
  door: (x, y, size) =>
    arch(x, y, size + 8, size * 1.4 + 5, '#8a3f52') +
    arch(x, y, size, size * 1.4, linear(['#d8ffee', '#3ecf97'])) +
    line(`M${x} ${n(y - size * 1.3)}V${y}`, '#8a3f52', 2),
  window: (x, y, size) =>
    circle(x, n(y - size * 0.6), n(size * 0.66), '#8a3f52') +
    circle(x, n(y - size * 0.6), n(size * 0.46), cool),
  // The arc runs below the line between its ends, so it forms a bowl that is open at the top and
  // lowest at 0.4 × `size`. The mast goes up to 0.7 × `size` and ends behind the bowl. The thin
  // rod is painted after the bowl, so it seems to rise from inside it.
  crown: (x, y, size) =>
    line(`M${x} ${y}V${n(y - size * 0.7)}`, '#8a3f52', 4) +
    path(
      `M${n(x - size * 0.75)} ${n(y - size * 1.15)}A${n(size * 0.75)} ${n(size * 0.75)} 0 0 0 ${n(x + size * 0.75)} ${n(y - size * 1.15)}Z`,
      linear(['#ffffff', '#d9b8ac']),
    ) +
    line(`M${x} ${n(y - size * 0.9)}V${n(y - size * 1.5)}`, '#8a3f52', 2.6) +
    circle(x, n(y - size * 1.55), 4.5, radial(['#ffffff', '#48e0a0'])),
  base: (x, y, width, height) => slab('#ffe5d4', '#b0625a')(x, y, width, height),
};

/** By age, from 1. */
export const materials: Material[] = [thatch, thatch, logs, pagoda, keep, brickwork, glass, hull, capsule];
