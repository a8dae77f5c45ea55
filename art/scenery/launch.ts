/*
 * Draws the full-screen pictures around the start of the game: the loading screen, the logo and
 * the story pictures. Small helpers return SVG text, and the exported functions join it from back
 * to front and wrap it in a picture, so the order of the joined pieces decides what covers what.
 * Stars and hills come from fixed seeds and the sparks from plain arithmetic, so a picture is the
 * same each time. The story scenes pass through one frame that adds the sky, the stars and the
 * dark area for the text, and moves the scene down.
 */
import { building } from '../buildings/building';
import { portrait } from '../figures/portrait';
import {
  at,
  blur,
  circle,
  dark,
  ellipse,
  emoji,
  filter,
  lettering,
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
import { cloud, seededRandom, stand } from './scenery';

/**
 * The drawing is scaled around its own (0, 0) and then moved, so (x, y) is where that point ends
 * up at whatever scale. Flipping makes just the horizontal scale negative: a scale of 1.6 becomes
 * -1.6 across and stays 1.6 down.
 */
export const placed = (drawn: string, x: number, y: number, scale = 1, flip = false) =>
  `<g transform="translate(${x} ${y}) scale(${flip ? -scale : scale} ${scale})">${drawn}</g>`;

/**
 * Scatters white dots over the area. The same seed and count give the same sky, and a higher count
 * keeps the earlier stars and adds new ones.
 */
export function stars(width: number, height: number, count: number, seed: number): string {
  const random = seededRandom(seed);
  return Array.from({ length: count }, () => {
    // The third power makes small stars common and big ones rare. A random number of 0.5 gives a
    // radius of 0.8 + 0.125 * 3 = 1.175, while the upper limit is 3.8. The radius is drawn before
    // x, y and opacity, and changing that order would give another sky.
    const r = 0.8 + random() ** 3 * 3;
    return circle(
      n(random() * width),
      n(random() * height),
      n(r),
      '#ffffff',
      `opacity="${n(0.35 + random() * 0.65)}"`,
    );
  }).join('');
}

/**
 * Sizes and distances are fractions of r, so the same planet serves as a dot with a radius of 26
 * and as a big globe of 160. The glow reaches to 1.9 times the radius, so it needs free space
 * around the disc.
 */
export function marsGlobe(x: number, y: number, r: number): string {
  // A crater is a dark ellipse with a smaller, lighter one on top that is moved down a little. For
  // r = 92 and a size of 0.2 the dark rim is about 6 thick at the top and almost gone at the
  // bottom, which makes it look like a hollow.
  const crater = (dx: number, dy: number, size: number) =>
    ellipse(n(x + r * dx), n(y + r * dy), n(r * size), n(r * size * 0.8), '#a8382f', 'opacity=".55"') +
    ellipse(
      n(x + r * dx),
      n(y + r * (dy + size * 0.16)),
      n(r * size * 0.86),
      n(r * size * 0.62),
      '#f08a5a',
      'opacity=".5"',
    );
  // The glow lies under the disc, and the highlight comes last. Nothing cuts off the craters at
  // the edge, so a crater's distance from the centre plus its size must stay below 1. The widest
  // case here is about 0.48 + 0.24 = 0.72.
  return (
    circle(
      x,
      y,
      n(r * 1.9),
      radial([
        [0.45, '#ff9a6066'],
        [1, '#ff9a6000'],
      ]),
    ) +
    circle(x, y, r, radial(['#ffc08a', [0.4, '#f4764a'], [0.8, '#c93f38'], '#7d2140'], 0.34, 0.3, 0.85)) +
    crater(-0.38, 0.12, 0.2) +
    crater(0.22, -0.34, 0.15) +
    crater(0.34, 0.34, 0.24) +
    crater(-0.1, 0.56, 0.12) +
    crater(-0.28, -0.44, 0.09) +
    path(
      `M${n(x - r * 0.9)} ${n(y - r * 0.1)}Q${n(x - r * 0.2)} ${n(y + r * 0.14)} ${n(x + r * 0.7)} ${n(y - r * 0.08)}Q${n(x - r * 0.1)} ${n(y + r * 0.3)} ${n(x - r * 0.88)} ${n(y + r * 0.06)}Z`,
      '#a8382f',
      'opacity=".4"',
    ) +
    ellipse(
      n(x - r * 0.42),
      n(y - r * 0.55),
      n(r * 0.3),
      n(r * 0.14),
      '#ffffff',
      `opacity=".4" transform="rotate(-34 ${n(x - r * 0.42)} ${n(y - r * 0.55)})"`,
    )
  );
}

/**
 * Draws one range of hills across the full width of 720. The line starts at y and moves upwards
 * from there, by an amount that depends on the rise.
 */
const hill = (y: number, rise: number, color: string, seed: number) => {
  const random = seededRandom(seed);
  let d = `M0 ${y}`;
  // Four arcs of 180 each take two random numbers, for the top and for the end. For y = 965 and a
  // rise of 70, the control point lies between 860 and 930 and the end between 944 and 965. Each
  // arc starts where the last one ended, so the line has no breaks.
  for (let x = 0; x < 720; x += 180)
    d += `Q${x + 90} ${n(y - rise * (0.5 + random()))} ${x + 180} ${n(y - random() * rise * 0.3)}`;
  // The shape goes down to the bottom edge at 1560, so a nearer hill can be lower without leaving
  // a gap.
  return path(`${d}V1560H0Z`, linear([light(color, 0.18), color, dark(color, 0.3)]));
};

/** The background of the loading screen: a camp at dawn, and a rocket that flies to Mars. */
export function launchBackdrop(): Picture {
  // Freezes a figure at one moment of an animation. Different moments keep the figures from
  // standing in the same pose.
  const man = (name: string, animation: string, moment: number) =>
    portrait(`spine/soldier/${name}`, animation, moment);
  const hut = (x: number, y: number, width: number, type: number, step: number) =>
    at(building(type, 1, step), x, y - width * 0.4, { width });
  // Height of the campfire. Its light, stones, wood, flame and sparks are measured from it and
  // move together, but the figures around it have their own heights and must be moved by hand.
  const fire = 1142;
  // Painted from far to near: sky, Mars, rocket, volcano, hills, huts, meadow. Three figures come
  // before the fire and stand behind it, and the three larger ones with a greater y come after it.
  // The sparks use remainders in place of random numbers: spark 3 has 213 % 190 = 23 and so x =
  // 293. Palms and plants right of the middle are mirrored. The last rectangle darkens the lower
  // edge, from clear at 1240 to its strongest at the bottom.
  return svg(
    720,
    1560,
    rect(
      0,
      0,
      720,
      1560,
      0,
      linear([
        [0, '#1d1458'],
        [0.2, '#3f2394'],
        [0.38, '#8c3fae'],
        [0.5, '#f0708c'],
        [0.6, '#ffb768'],
        [0.68, '#ffe49a'],
        [1, '#ffe49a'],
      ]),
    ) +
      stars(720, 640, 110, 5) +
      ellipse(
        360,
        985,
        560,
        240,
        radial([
          [0, '#fff6c8'],
          [0.5, '#ffe08a88'],
          [1, '#ffd98000'],
        ]),
      ) +
      marsGlobe(590, 640, 92) +
      // The trail widens towards the ground.
      path(
        'M70 930Q150 770 412 700L420 718Q210 800 126 940Z',
        linear(['#ffffffee', '#ffe6c0aa', '#ffd9a000']),
        `filter="${blur(3)}"`,
      ) +
      path(
        'M86 930Q166 784 414 706L418 712Q200 796 114 938Z',
        linear(['#ffffff', '#fff3d0cc', '#ffd9a000']),
      ) +
      circle(416, 709, 34, radial(['#fff6c0', [0.4, '#ffc04a99'], '#ff9a3000'])) +
      at(emoji('rocket', { size: 100 }), 448, 692, { width: 92, rotate: 24 }) +
      // The volcano.
      path('M388 965Q470 900 500 770H580Q612 900 716 965Z', linear(['#b0668f', '#8f4f8c'])) +
      path(
        'M500 770H580Q588 800 566 812Q556 792 544 840Q530 790 520 806Q498 800 500 770Z',
        linear(['#ffe27a', '#ff7a3a']),
      ) +
      [0, 1, 2]
        .map((i) => circle(552 + i * 34, 758 - i * 9, 16 + i * 5, '#ffe9dc', `opacity="${0.75 - i * 0.2}"`))
        .join('') +
      hill(965, 70, '#c0708c', 3) +
      hill(1000, 60, '#7a9a5c', 8) +
      placed(at(emoji('sauropod', { size: 100 }), 0, -50), 350, 1022, 1.25, true) +
      hill(1040, 42, '#55a34c', 12) +
      [
        [24, 1050, 150],
        [84, 1062, 118],
        [640, 1052, 128],
        [700, 1066, 160],
        [572, 1044, 92],
        [186, 1046, 88],
      ]
        .map(([x, y, size]) => stand('palm-tree', x, y, size, x > 360))
        .join('') +
      hut(178, 1086, 250, 1, 3) +
      hut(560, 1082, 230, 2, 3) +
      path(
        'M0 1090Q360 1050 720 1090V1560H0Z',
        linear(['#7fcb4a', [0.25, '#4fa53f'], [0.7, '#2d7440'], '#1d5340']),
      ) +
      ellipse(
        360,
        fire + 12,
        330,
        74,
        radial([
          [0, '#ffe98acc'],
          [0.5, '#ffc04a66'],
          [1, '#ffb03000'],
        ]),
      ) +
      ellipse(360, fire + 8, 92, 20, '#3a6b2e', 'opacity=".5"') +
      placed(man('mengmazhanshi', 'idle', 0), 622, 1152, 1.6) +
      placed(man('manhuangdangongshou', 'attack', 0.3), 196, 1128, 1.6, true) +
      placed(man('yuanshishifushou', 'attack', 0.32), 520, 1134, 1.6) +
      [-52, -26, 0, 26, 52]
        .map((dx, i) => ellipse(360 + dx, fire + 14 + (i % 2) * 3, 17, 11, linear(['#e2dccf', '#8d8290'])))
        .join('') +
      at(emoji('wood', { size: 60 }), 336, fire + 2, { width: 56, rotate: 72 }) +
      at(emoji('wood', { size: 60 }), 386, fire + 2, { width: 56, rotate: -72 }) +
      circle(
        360,
        fire - 50,
        130,
        radial([
          [0, '#fff0a0aa'],
          [1, '#ffb84000'],
        ]),
      ) +
      at(emoji('fire', { size: 150 }), 360, fire - 58, { width: 150 }) +
      placed(man('yuanshirenzhanshi', 'attack', 0.34), 250, 1196, 1.95, true) +
      placed(man('yuanshichangmaoshou', 'idle', 0.4), 462, 1202, 1.9) +
      placed(man('yuanshirenzhanshi_pifu5', 'attack', 0.3), 112, 1190, 1.75, true) +
      repeat(26, (i) =>
        circle(
          n(270 + ((i * 71) % 190)),
          n(fire - 90 - ((i * 53) % 260)),
          n(1.6 + (i % 4) * 0.8),
          '#ffd25a',
          `opacity="${n(0.9 - (i % 5) * 0.13)}"`,
        ),
      ) +
      [
        [40, 1290, 74, 'hibiscus'],
        [118, 1322, 56, 'herb'],
        [676, 1296, 74, 'hibiscus'],
        [598, 1326, 54, 'herb'],
      ]
        .map(([x, y, size, name]) => stand(String(name), Number(x), Number(y), Number(size), Number(x) > 360))
        .join('') +
      rect(0, 1240, 720, 320, 0, linear(['#12304000', '#12304088'])),
    { alone: true, scale: 1.5, quality: 80 },
  );
}

export function logo(): Picture {
  // Each entry is the letter, x, y, size and turn in degrees. The first three form the upper line
  // and the others the lower one. The order counts, because the colour of a face depends on the
  // position in this list.
  const letters: [string, number, number, number, number][] = [
    ['原', 150, 92, 122, -7],
    ['始', 272, 78, 126, -2],
    ['人', 394, 84, 122, 5],
    ['上', 214, 216, 118, -5],
    ['火', 334, 208, 134, 2],
    ['星', 460, 214, 128, 6],
  ];
  // Draws the six letters once with a thick outline, as one layer. A stroke lies half outside the
  // letter's edge, so a width of 34 adds 17 around it. The caller stacks wide to narrow layers to
  // get several borders.
  const row = (stroke: string, width: number, dy: number) =>
    letters
      .map(
        ([letter, x, y, size, turn]) =>
          `<g transform="translate(${x} ${y + dy}) rotate(${turn})">${lettering(letter, 0, 0, size, stroke, `stroke="${stroke}" stroke-width="${width}" stroke-linejoin="round"`)}</g>`,
      )
      .join('');
  // The coloured faces form a layer of their own above the outlines. If each letter were finished
  // before the next, the thick border of one would cover the face of its neighbour.
  const faces = letters
    .map(([letter, x, y, size, turn], i) => {
      // The upper line gets yellow faces and the lower line red ones, split at position 3.
      const fill =
        i < 3
          ? linear(['#fffbe0', [0.45, '#ffe36a'], '#ffab1f'])
          : linear(['#fff0b0', [0.4, '#ff9a3c'], '#f0362f']);
      return `<g transform="translate(${x} ${y}) rotate(${turn})">${lettering(letter, 0, 0, size, fill)}</g>`;
    })
    .join('');
  // The turn happens around the bone's own middle, because it is placed at (0, 0) inside the
  // group.
  const bone = `<g transform="translate(128 218) rotate(-8)">${at(emoji('bone', { size: 100 }), 0, 0, { width: 168 })}</g>`;
  // The glow and the bone lie behind the letters. The dark layer is moved down by 8 and shows
  // below the white one as a shadow, and the narrow red layer leaves a white border of about 5
  // visible. The shine, the rocket and the sparkles come last and may overlap the letters.
  return svg(
    600,
    300,
    ellipse(
      300,
      150,
      300,
      150,
      radial([
        [0, '#ffe6a0aa'],
        [0.6, '#ffd98a55'],
        [1, '#ffd98a00'],
      ]),
    ) +
      bone +
      row('#4a1638', 34, 8) +
      row('#ffffff', 24, 0) +
      row('#7a2440', 13, 2) +
      faces +
      line('M470 96Q500 92 520 74', '#ffffff', 9, 'opacity=".85"') +
      at(emoji('rocket', { size: 100 }), 542, 56, { width: 104, rotate: 6 }) +
      at(emoji('sparkles', { size: 40 }), 60, 60, { width: 44 }) +
      at(emoji('sparkles', { size: 40 }), 556, 236, { width: 38 }),
  );
}

/** Height of the sky above the scene of a story picture. */
const sceneTop = 270;

/** A story picture that fills a phone's screen. Its lower third is dark, because text lies over it. */
const story = (sky: string[], scene: string): Picture =>
  svg(
    720,
    1600,
    rect(
      0,
      0,
      720,
      1600,
      0,
      linear([
        [0, sky[0]],
        [0.4, sky[1]],
        [0.7, sky[2]],
      ]),
    ) +
      stars(720, 1600, 260, sky.length + scene.length) +
      `<g transform="translate(0 ${sceneTop})">${scene}</g>` +
      // The background of the text.
      rect(
        0,
        1040,
        720,
        560,
        0,
        linear([
          [0, '#0d082e00'],
          [0.3, '#0d082e77'],
          [1, '#0d082e66'],
        ]),
      ),
    { alone: true, scale: 1.25, quality: 80 },
  );

/** The pictures of the story at the start of the game, 720 x 1600. */
export const intro: Record<string, () => Picture> = {
  // The scene has its own scale: the globe's centre (360, 470) becomes about (360, 430), and the
  // frame moves it down by 270 to 700. Its radius of 232 becomes about 299, so it ends just above
  // the text area at 1040. Land, clouds and the night side are cut to the globe by the clip path,
  // while the shine, the moon and Mars lie outside that group. Stars are seeded with the length of
  // the scene's text, so editing a scene can rearrange its sky.
  planet: () =>
    story(
      ['#120c3c', '#2a1a78', '#7a3fae'],
      `<g transform="translate(-104 -176) scale(1.29)">` +
        circle(
          360,
          470,
          350,
          radial([
            [0.6, '#6fd8ff88'],
            [1, '#6fd8ff00'],
          ]),
        ) +
        circle(
          360,
          470,
          232,
          radial(['#8ff0ff', [0.45, '#2fa8f0'], [0.8, '#1c64c8'], '#16307e'], 0.34, 0.28, 0.85),
        ) +
        `<clipPath id="globe"><circle cx="360" cy="470" r="232"/></clipPath><g clip-path="url(#globe)">` +
        path(
          'M168 372Q210 268 330 262Q392 286 356 342Q300 352 318 404Q262 470 214 440Q160 436 168 372Z',
          linear(['#a6ec6a', '#3fa84c']),
        ) +
        path(
          'M392 432Q470 372 548 408Q610 470 560 560Q500 648 440 612Q452 552 402 520Q360 470 392 432Z',
          linear(['#8fe05c', '#2f9448']),
        ) +
        path('M196 566Q262 532 318 580Q330 650 266 690Q190 660 196 566Z', linear(['#8fe05c', '#2f9448'])) +
        [
          [250, 330, 150],
          [470, 350, 170],
          [330, 530, 190],
          [500, 620, 140],
        ]
          .map(([x, y, w]) => placed(`<g opacity=".85">${cloud(w, '#cfeaff')}</g>`, x - w / 2, y - w / 4, 1))
          .join('') +
        circle(
          420,
          540,
          330,
          radial([
            [0.62, '#0c0a4000'],
            [1, '#0c0a40aa'],
          ]),
        ) +
        '</g>' +
        ellipse(278, 330, 74, 34, '#ffffff', 'opacity=".35" transform="rotate(-38 278 330)"') +
        circle(556, 238, 40, radial(['#ffffff', '#d9d3ee', '#8f86b8'], 0.35, 0.3, 0.8)) +
        marsGlobe(140, 168, 26) +
        '</g>',
    ),
  // The hills run down to 1500, which is 1770 after the shift and thus past the bottom of the
  // picture, so no sky shows below them. Flame and stones share the middle x = 506 and must be
  // moved together. The wide glows are painted before them and light up the ground behind. The
  // plants from y = 1166 on lie under the dark text area, which softens them.
  fire: () =>
    story(
      ['#1c1350', '#5a2a80', '#c0566e'],
      path('M0 620Q160 520 360 600T720 560V1500H0Z', '#4a2a5c') +
        path('M0 690Q360 640 720 690V1500H0Z', linear(['#7fa544', [0.4, '#4a8040'], '#2f5a3c'])) +
        ellipse(
          430,
          770,
          380,
          130,
          radial([
            [0, '#ffe98acc'],
            [0.5, '#ffb04066'],
            [1, '#ffa03000'],
          ]),
        ) +
        circle(
          490,
          540,
          400,
          radial([
            [0, '#ffd97a99'],
            [0.5, '#ff9a4044'],
            [1, '#ff8a3000'],
          ]),
        ) +
        [-88, -44, 0, 44, 88]
          .map((dx, i) => ellipse(506 + dx, 772 + (i % 2) * 6, 31, 20, linear(['#e2dccf', '#8d8290'])))
          .join('') +
        at(emoji('fire', { size: 380 }), 506, 592, { width: 380 }) +
        placed(portrait('spine/soldier/yuanshirenzhanshi_pifu6', 'idle', 0), 216, 812, 4.4, true) +
        [
          [70, 900, 90, 'herb'],
          [644, 892, 84, 'rock'],
          [110, 1176, 120, 'rock'],
          [390, 1200, 130, 'herb'],
          [640, 1166, 120, 'hibiscus'],
        ]
          .map(([x, y, size, name]) =>
            stand(String(name), Number(x), Number(y), Number(size), Number(x) > 360),
          )
          .join(''),
    ),
  // The colour filter turns the group into a night scene: it weakens red, green and blue to 0.55,
  // 0.46 and 0.62 and adds a little of each, most of it blue. White becomes about 0.62, 0.51 and
  // 0.80, and transparency stays as it is. Mars and the far hills are painted outside the group
  // and keep their full colours, which makes the planet stand out. The near hill follows the
  // figures inside the group, so it passes in front of them.
  stars: () =>
    story(
      ['#0f0a38', '#2c1a7c', '#7a3a9c'],
      path(
        'M-40 640Q300 420 760 60L780 170Q340 520 -20 760Z',
        linear(['#b9a0ff33', '#ffffff2a'], -60),
        `filter="${blur(18)}"`,
      ) +
        marsGlobe(392, 236, 160) +
        path('M0 800Q220 690 400 770T720 750V1500H0Z', linear(['#5a3a9c', [0.3, '#3c2478'], '#2a1860'])) +
        `<g filter="${filter('<feColorMatrix type="matrix" values="0.55 0 0 0 0.07  0 0.46 0 0 0.05  0 0 0.62 0 0.18  0 0 0 1 0"/>')}">` +
        placed(portrait('spine/soldier/yuanshirenzhanshi', 'attack', 0.32), 236, 766, 2.5, true) +
        placed(portrait('spine/soldier/yuanshichangmaoshou', 'idle', 0), 328, 784, 2.4) +
        placed(portrait('spine/soldier/mengmazhanshi', 'idle', 0), 532, 790, 2.5) +
        path('M0 1090Q200 1010 420 1070T720 1040V1500H0Z', linear(['#8a62c8', [0.3, '#6a44b0'], '#43288a'])) +
        [
          [90, 1150, 120, 'herb'],
          [330, 1200, 120, 'hibiscus'],
          [610, 1130, 130, 'rock'],
        ]
          .map(([x, y, size, name]) =>
            stand(String(name), Number(x), Number(y), Number(size), Number(x) > 360),
          )
          .join('') +
        '</g>',
    ),
};
