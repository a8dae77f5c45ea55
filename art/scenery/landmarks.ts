/** The landmarks of the home base. Parts that move are separate pictures. */
import {
  ages,
  at,
  circle,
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
import { seededRandom } from './scenery';

/**
 * The keys become picture names that landmark() hands on unchanged, so renaming one changes what
 * callers have to ask for. Not each maker fills in "landmark": the dragon has just its head and
 * ring, because nothing of it stands still.
 */
type Parts = Record<string, Picture>;

/**
 * Colour for ground shadows and darkened sides. It is nearly black, so each use gives it an
 * opacity between .18 and .28; without one it would cover the picture below as a solid patch.
 */
const shade = '#2a1440';

/** A giant egg with a baby dinosaur in it. */
function egg(): Parts {
  // The landmark and the lid share this fill and the same spots, so that the loose lid still looks
  // like the missing top of the same egg.
  const shell = radial(['#fffdf0', '#f6e3b8', '#d9b07c'], 0.36, 0.28, 0.85);
  const spot = (x: number, y: number, rx: number, ry: number) =>
    ellipse(x, y, rx, ry, '#e8795a', 'opacity=".85"');
  // The fixed seed keeps the nest the same each time it is drawn. The numbers are used up in
  // order, so an extra random() call in the loop would move the later twigs too.
  const random = seededRandom(11);
  // Each twig takes four numbers: middle x, middle y, half its length and half its slope. With 0.5
  // for all four, the middle is (135, 126), dx is 37 and dy is 0, which gives a level twig 74
  // wide.
  const twigs = Array.from({ length: 46 }, (_, i) => {
    const [x, y] = [26 + random() * 218, 104 + random() * 44];
    const [dx, dy] = [24 + random() * 26, (random() - 0.5) * 22];
    // The two ends lie opposite each other around (x, y), and the control point is 9 below the
    // middle. The curve itself passes halfway to it, so a twig sags by 4.5.
    return line(
      `M${n(x - dx)} ${n(y - dy)}Q${n(x)} ${n(y + 9)} ${n(x + dx)} ${n(y + dy)}`,
      ['#b9793f', '#8a5430', '#d9a05c'][i % 3]!,
      8,
    );
  });
  // The nest is painted last in the landmark, so it hides the foot of the shell and the egg seems
  // to sit in it. The open upper edge is jagged, like the lower edge of the lid. The lid and the
  // baby are pictures of their own, so they can be moved without redrawing the egg.
  return {
    landmark: svg(
      290,
      170,
      ellipse(145, 150, 142, 18, shade, 'opacity=".22"') +
        path('M60 30L84 52L108 24L136 54L164 22L190 52L214 26L230 34Q238 150 145 156Q52 150 60 30Z', shell) +
        spot(92, 92, 15, 18) +
        spot(188, 84, 19, 15) +
        spot(140, 76, 9, 8) +
        `<g transform="translate(10 6)">${ellipse(135, 128, 130, 30, '#6f4228')}${twigs.join('')}</g>`,
    ),
    lid: svg(
      170,
      110,
      path('M0 78Q12 4 85 4Q158 4 170 78L154 70L130 96L104 66L76 98L48 68L24 96Z', shell) +
        spot(58, 40, 14, 11) +
        spot(116, 48, 11, 13),
    ),
    baby: svg(190, 118, at(emoji('sauropod', { size: 190 }), 95, 95)),
  };
}

function iceMammoth(): Parts {
  const facet = (d: string, fill: string, opacity: number) => path(d, fill, `opacity="${opacity}"`);
  // The outline is painted twice: solid behind the mammoth, then at opacity 0.34 in front of it.
  // The second coat makes the animal look frozen inside and not stuck on the front, so both must
  // keep the same shape.
  const block = 'M34 246L16 150L52 62L128 14L226 20L292 76L308 172L284 246Z';
  // The facets and the white edge lines share corners such as (104, 62), (196, 70), (82, 168) and
  // (252, 178). If one corner moves, it must move in each path that names it, or the lines no
  // longer follow the borders of the facets. The snow comes last and hides the flat bottom of the
  // block.
  return {
    landmark: svg(
      324,
      270,
      ellipse(162, 246, 158, 20, shade, 'opacity=".2"') +
        path(block, linear(['#d4f7ff', '#8fd6f8', '#4fa8e8'])) +
        at(emoji('mammoth', { size: 210 }), 164, 142) +
        facet(block, linear(['#c9f4ff', '#5cb6f2']), 0.34) +
        facet('M128 14L226 20L196 70L104 62Z', '#ffffff', 0.6) +
        facet('M34 246L16 150L52 62L104 62L82 168Z', '#ffffff', 0.34) +
        facet('M226 20L292 76L308 172L284 246L252 178L196 70Z', '#2f7fd0', 0.3) +
        line('M104 62L82 168L34 246M196 70L252 178L284 246M104 62L196 70', '#ffffff', 4, 'opacity=".75"') +
        line('M118 92L102 156M136 84L128 116', '#ffffff', 9, 'opacity=".8"') +
        path(
          'M0 262Q8 232 44 236Q70 216 104 236Q150 220 186 238Q226 216 256 236Q304 226 324 262Z',
          linear(['#ffffff', '#d3e8f8']),
        ),
    ),
  };
}

/** A flying dragon: its head, and the ring that repeats as its body. */
function dragon(): Parts {
  // The spikes are painted first, so the circle covers their base. In the ring below, the base is
  // at y = 24, and at x = 22 the circle already begins near y = 19, so no gap shows.
  const ring = (spikes: string) =>
    svg(
      76,
      88,
      path(spikes, linear(['#ff5a9a', '#c92a6a'])) +
        circle(38, 50, 35, radial(['#9af0c8', '#4fc49a', '#2a8a7a'], 0.4, 0.25, 0.85)) +
        path('M12 62Q38 50 64 62Q54 85 38 85Q22 85 12 62Z', linear(['#ffe07a', '#e8a53c'])) +
        line('M18 72Q38 62 58 72', '#c47a24', 4, 'opacity=".6"') +
        ellipse(28, 30, 12, 6, '#ffffff', 'opacity=".65"'),
    );
  // There is no "landmark" here, since the whole dragon moves. The body is a single ring that has
  // to be shown several times behind the head.
  return {
    dragon_head: emoji('dragon-face', { size: 150, flip: true }),
    dragon_ring: ring('M22 24L38 0L54 24Z'),
  };
}

/** A sword in a stone. */
function sword(): Parts {
  const steel = linear(['#ffffff', '#cfe0f5', '#8fa6cc'], -90);
  const gold = linear(['#fff2a8', '#ffc62e', '#d98a1c']);
  const moss = dark('#6fbf4f', 0.08);
  // The order makes the sword stick in the stone. The blade runs down to y = 290, and the stone,
  // whose top lies near y = 244, is painted over its lower end. In the same way the guard hides
  // the end of the grip. Moss and the crack follow the stone because they lie on it.
  return {
    landmark: svg(
      260,
      340,
      ellipse(130, 318, 126, 18, shade, 'opacity=".22"') +
        path('M104 112H156L152 290H108Z', steel) +
        path('M130 112H156L152 290H130Z', '#5f78a8', 'opacity=".4"') +
        line('M130 120V280', '#eef6ff', 5) +
        path('M117 20H143V92H117Z', linear(['#5a3fa8', '#8a66e0', '#4a3190'], -90)) +
        line('M117 38L143 30M117 56L143 48M117 74L143 66', '#ffd860', 5) +
        path(
          'M44 92Q40 76 58 78Q130 96 202 78Q220 76 216 92Q212 120 196 112Q130 102 64 112Q48 120 44 92Z',
          gold,
        ) +
        circle(130, 18, 18, gold) +
        circle(130, 18, 9, radial(['#ffb0b8', '#f0344a', '#a8142e'], 0.35, 0.3, 0.8)) +
        circle(130, 97, 14, gold) +
        circle(130, 97, 10, radial(['#c8f4ff', '#3d9bff', '#1c4fc0'], 0.35, 0.3, 0.8)) +
        path(
          'M10 318Q22 262 66 262Q84 226 128 244Q178 222 196 262Q240 268 250 318Q130 342 10 318Z',
          linear(['#e3e6f0', '#a9b0c6', '#7a8099']),
        ) +
        path('M196 262Q240 268 250 318Q190 334 130 332Q190 310 196 262Z', shade, 'opacity=".18"') +
        path('M66 262Q84 226 128 244Q100 250 96 272Q70 284 66 262Z', moss) +
        path('M10 318Q22 290 48 296Q64 312 90 306Q104 330 130 332Q60 332 10 318Z', moss) +
        line('M152 262L164 284L154 300', '#6a7088', 4),
    ),
  };
}

/**
 * Draws a wheel that fills a square of twice the radius, with its centre in the middle of the
 * picture. That lets the finished picture turn around its own centre without wobbling.
 */
function gear(radius: number, teeth: number, metal: string, face: string): Picture {
  const step = 360 / teeth;
  const c = radius;
  // One tooth at twelve o'clock, longer than what shows. For a radius of 132 it is 26.4 wide and
  // 39.6 long, but the disc begins 17.16 below the top, so the inner part is hidden and the tooth
  // looks joined to the wheel.
  const tooth = rect(
    c - radius * 0.1,
    0,
    n(radius * 0.2),
    n(radius * 0.3),
    6,
    linear([light(metal, 0.4), metal]),
  );
  // Spreads copies of a shape evenly around the centre. With 14 teeth, copy 1 is turned by 360 /
  // 14, about 25.7 degrees. The shape must be drawn at the top of the wheel, because the turn
  // starts from there.
  const turned = (body: string, count: number) =>
    repeat(count, (i) => `<g transform="rotate(${n((i * 360) / count)} ${c} ${c})">${body}</g>`);
  // Painted from the outside in: teeth, dark rim, metal disc, six openings, then the hub. The
  // openings are ellipses in the face colour and not real holes, so what lies behind a gear does
  // not show through them.
  return svg(
    radius * 2,
    radius * 2,
    turned(tooth, 360 / step) +
      circle(c, c, n(radius * 0.87), dark(metal, 0.3)) +
      circle(c, c, n(radius * 0.84), radial([light(metal, 0.45), metal, dark(metal, 0.12)], 0.5, 0.5, 0.6)) +
      turned(ellipse(c, n(c - radius * 0.52), n(radius * 0.17), n(radius * 0.2), face), 6) +
      circle(c, c, n(radius * 0.26), dark(metal, 0.35)) +
      circle(c, c, n(radius * 0.21), light(metal, 0.5)),
    { scale: 1.4 },
  );
}

/** Giant gears in a brick wall. */
function clockwork(): Parts {
  const brick = linear(['#c9775a', '#94473c']);
  // Three rows of nine bricks, 46 apart. The middle row is moved 20 to the left, so its joints
  // don't line up with the others: it starts at x = 6 and the outer rows at 26. The last brick
  // ends at 432, just inside the wall, which ends at 434.
  const rows = [0, 1, 2].flatMap((row) =>
    Array.from({ length: 9 }, (_, i) =>
      rect(26 + i * 46 - (row % 2) * 20, 34 + row * 20, 38, 13, 3, '#e29a78', 'opacity=".4"'),
    ),
  );
  // A pipe is 100 high, but the wall painted after it hides what lies below y = 22. The collar
  // sticks out 5 on both sides and stays visible, because it ends at y = 14, above the ledge.
  const pipe = (x: number) =>
    rect(x, 0, 30, 100, 6, linear(['#ffdf8a', '#d99a34', '#9a5c24'], -90)) +
    rect(x - 5, 0, 40, 14, 5, '#f2c25a');
  // Both gears get the same face colour but different sizes and tooth counts. They are separate
  // pictures, so they can turn while the wall and its clock stand still.
  return {
    landmark: svg(
      440,
      108,
      pipe(16) +
        pipe(394) +
        rect(6, 22, 428, 82, 12, brick) +
        rows.join('') +
        rect(0, 16, 440, 16, 7, linear(['#ffe39a', '#d39a3c'])) +
        circle(220, 66, 33, '#d99a34') +
        circle(220, 66, 26, '#fff7dc') +
        line('M220 66V48M220 66L234 72', '#4a2a3a', 5),
    ),
    gear1: gear(132, 14, '#e0a43c', '#7d5a5e'),
    gear2: gear(74, 10, '#c9785a', '#7d5a5e'),
  };
}

/** A giant rubber duck on a lake. */
function duck(): Parts {
  // Body and head use the same fill, so the two overlapping shapes read as one duck.
  const yellow = radial(['#fff6a8', '#ffd92e', '#f5a81c'], 0.4, 0.25, 0.85);
  // One layer of the lake. The width shrinks by the full amount and the height by half of it,
  // which keeps the flat look. A shrink of 22 gives radii of 186 and 33, so a rim of the layer
  // below stays visible as the shore.
  const wet = (dy: number, fill: string, shrink: number) =>
    ellipse(210, 46 + dy, 208 - shrink, 44 - shrink * 0.5, fill);
  return {
    landmark: svg(
      420,
      96,
      wet(2, '#e9f4c8', 0) +
        wet(0, linear(['#3fa2e0', '#6fd4f8']), 10) +
        wet(5, linear(['#57bdf0', '#9aeafc']), 22),
    ),
    duck: svg(
      250,
      250,
      path('M22 150Q0 118 20 104Q50 138 96 132H190Q250 140 240 188Q228 240 130 240Q40 240 22 150Z', yellow) +
        path('M70 162Q106 134 150 160Q160 204 116 208Q78 206 70 162Z', '#f0a01c', 'opacity=".5"') +
        path('M70 156Q106 128 150 154Q158 196 116 200Q78 198 70 156Z', '#ffe45a') +
        circle(164, 82, 66, yellow) +
        path('M214 84Q252 74 248 98Q240 120 206 114Z', linear(['#ff9a3c', '#f0601c'])) +
        line('M212 98Q232 100 246 94', '#c2410c', 4) +
        circle(184, 70, 13, '#33203a') +
        circle(188, 65, 5, '#ffffff') +
        ellipse(142, 44, 20, 11, '#ffffff', 'opacity=".7" transform="rotate(-24 142 44)"') +
        ellipse(186, 100, 12, 7, '#ff9a6a', 'opacity=".5"'),
    ),
    ripple: svg(
      280,
      44,
      ellipse(140, 22, 138, 20, '#ffffff', 'opacity=".5"') + ellipse(140, 24, 122, 15, '#6fcdf5'),
    ),
  };
}

/** A rocket on its launch pad. */
function rocket(): Parts {
  const hull = linear(['#ffffff', '#e4ebff', '#9aa6d8'], -90);
  const red = linear(['#ff8a6a', '#f0443c', '#b02440'], -90);
  // Five crosses between the masts at x = 18 and x = 58. Each is 42 high and starts where the one
  // before it ends: the first runs from 56 to 98, the last from 224 to 266, just above the foot of
  // the masts at 270.
  const truss = Array.from(
    { length: 5 },
    (_, i) => `M18 ${56 + i * 42}L58 ${98 + i * 42}M58 ${56 + i * 42}L18 ${98 + i * 42}`,
  );
  // The tower and the pad stay behind while the rocket and its flame can move. The fins are
  // painted before the hull, which covers their inner edges. The flame starts at the top of its
  // picture and fades to full transparency, so its tip has no hard end.
  return {
    landmark: svg(
      300,
      290,
      line('M18 40V270M58 40V270', '#7a86c4', 9) +
        line(truss.join(''), '#8f9ad6', 5) +
        rect(8, 34, 62, 14, 5, '#b9c3f2') +
        rect(58, 108, 52, 12, 4, '#b9c3f2') +
        circle(38, 26, 10, '#ff5a5a') +
        ellipse(166, 268, 132, 20, '#4a5590') +
        ellipse(166, 261, 132, 19, linear(['#dbe4ff', '#a4b0e2'])) +
        ellipse(166, 260, 74, 10, '#5b679e'),
    ),
    rocket: svg(
      150,
      260,
      path('M38 150L4 214V244L46 220ZM112 150L146 214V244L104 220Z', red) +
        rect(50, 222, 50, 20, 6, '#5b5f8c') +
        path('M75 4Q122 60 116 150Q114 200 102 226H48Q36 200 34 150Q28 60 75 4Z', hull) +
        path('M75 4Q104 34 112 78H38Q46 34 75 4Z', red) +
        circle(75, 114, 23, '#6b5cf0') +
        circle(75, 114, 17, radial(['#d8fbff', '#5cc8f5', '#2b62c4'], 0.35, 0.3, 0.8)) +
        rect(36, 166, 78, 12, 2, '#6b5cf0') +
        path('M69 178H81V250H69Z', red),
    ),
    flame: svg(
      70,
      130,
      path('M8 0H62Q74 50 35 128Q-4 50 8 0Z', linear(['#fff6b0', '#ffb02e', '#ff5a2a99', '#ff5a2a00'])) +
        path('M20 0H50Q56 34 35 78Q14 34 20 0Z', linear(['#ffffff', '#fff2a0', '#fff2a000'])),
    ),
  };
}

/** A tree under a glass dome. */
function garden(): Parts {
  const random = seededRandom(8);
  // Each entry is x, y and radius. The big middle circle comes first, so the smaller ones lie on
  // top of it and break up its outline.
  const crown = [
    [180, 96, 62],
    [124, 126, 46],
    [238, 126, 46],
    [152, 78, 40],
    [212, 78, 40],
  ];
  const leaves = crown.map(([x, y, r]) =>
    circle(x!, y!, r!, radial(['#c8f57a', '#5ccb4a', '#26924e'], 0.38, 0.25, 0.85)),
  );
  // Each blossom uses three random numbers, for x, y and radius, so the order of the calls fixes
  // the pattern. With 0.5 for all three it lies at (180, 104) with a radius of 6, in the middle of
  // the leaves.
  const blossoms = Array.from({ length: 16 }, () =>
    circle(n(100 + random() * 160), n(56 + random() * 96), n(4 + random() * 4), '#ffd0ea'),
  );
  // The tinted glass is painted before the plants and its white ribs after them, so the tree seems
  // to stand inside the dome. The base comes near the end and covers the lower ends of the ribs.
  // Sunflowers stand at the even positions of the list and tulips at the odd ones.
  return {
    landmark: svg(
      360,
      270,
      ellipse(180, 252, 178, 17, shade, 'opacity=".28"') +
        path('M24 236V186A156 170 0 0 1 336 186V236Z', linear(['#bff4ff66', '#7fd8f044'])) +
        path('M24 236V222Q90 196 180 204T336 222V236Z', linear(['#8fe06a', '#4fae4a'])) +
        path('M164 212Q176 170 166 132H194Q184 170 198 212Z', linear(['#a8683c', '#754430'], -90)) +
        leaves.join('') +
        blossoms.join('') +
        [70, 110, 254, 294]
          .map((x, i) => at(emoji(i % 2 ? 'tulip' : 'sunflower', { size: 40 }), x, 206))
          .join('') +
        `<g fill="none" stroke="#ffffff" stroke-opacity=".55" stroke-width="4">
          <path d="M24 236V186A156 170 0 0 1 336 186V236"/><path d="M180 16Q84 70 84 236M180 16Q276 70 276 236M40 122H320"/></g>` +
        line('M58 150Q74 82 122 50', '#ffffff', 12, 'opacity=".75"') +
        rect(8, 228, 344, 26, 12, linear([light(ages[8]!.wall, 0.3), '#c9b6b8'])) +
        [40, 110, 180, 250, 320].map((x) => circle(x, 241, 6, '#48e0a0')).join(''),
    ),
  };
}

/**
 * The position in this list decides the age: the egg is age 1 and the garden age 8. A new maker in
 * the middle would shift the landmarks of the ages after it.
 */
const makers = [egg, iceMammoth, dragon, sword, clockwork, duck, rocket, garden];

/** The pictures of an age's landmark, by name. "landmark" holds all parts that don't move. */
export function landmark(age: number): Parts {
  // The age must be a whole number from 1 to 8, or there is no maker to call and this throws. The
  // order of the spread matters: the scale of 1.4 comes first, so a picture that brings its own
  // keeps it, while the group comes last and replaces one that is already there. For age 3 the
  // group is "age3".
  return Object.fromEntries(
    Object.entries(makers[age - 1]!()).map(([name, picture]) => [
      name,
      { scale: 1.4, ...picture, group: `age${age}` },
    ]),
  );
}
