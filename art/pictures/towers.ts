/**
 * The two towers.
 *
 *   images/main/buff_icon/buff_icon5 … 18    bonuses in the dungeon of time
 *   images/tf/tf1 … 6, frame1 … 6            talents that give the hero a new outfit, and the frames of all talents
 *   images/towers/head_dungeon               picture above the dialog of the dungeon of time, 620 x 200
 *   images/towers/room1 … 5, foot            floors of the hero's tower, 960 x 320
 *   images/towers/sky, roof                  background of the hero's tower, and the top of its visible part
 *   images/towers/plate, passed, champion    number of a floor, mark of a won floor, and the end of the tower
 *   icon/time_dungeon, icon/hero_tower       icons of their buttons
 *   images/towers/reset, talent              buttons in the hero's tower
 */
import figureSets from '../figures';
import {
  at,
  circle,
  clip,
  compose,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  type Picture,
  type Pictures,
  path,
  radial,
  rect,
  repeat,
  shadow,
  svg,
} from '../kit';
import { cloud } from '../scenery/scenery';
import { roomCount, towerFoot, towerRoom } from '../scenery/tower_rooms';
import { arrowUp, plus, tile } from './icons';

/**
 * The sections below fill this by path, and the loop at the end then rewrites the group of some
 * entries, so that loop has to stay last.
 */
const pictures: Pictures = {};

// --- bonuses --------------------------------------------------------------------------------------------------

/** The soldiers that get a bonus. `sign` is the small icon in the corner. */
const troops = {
  all: { color: '#ffc14a', sign: '' },
  front: { color: '#ff8a6a', sign: 'shield' },
  far: { color: '#7ad06a', sign: 'bow-and-arrow' },
  air: { color: '#6ab8ff', sign: 'wing' },
};
const attributes = { life: 'red-heart', attack: 'crossed-swords', speed: 'stopwatch' };

function gift(troop: keyof typeof troops, attribute: keyof typeof attributes): Picture {
  const { color, sign } = troops[troop];
  // `+` binds tighter than `&&`, so the sign guards the whole sum of two circles and emoji. With
  // an empty sign the result is the empty string, and the tile gets just the arrow.
  const corner =
    sign &&
    circle(25, 73, 23, dark(color, 0.6)) +
      circle(25, 72, 20, linear(['#ffffff', light(color, 0.7)])) +
      at(emoji(sign, { size: 29 }), 25, 72);
  return tile(emoji(attributes[attribute]), color, corner + arrowUp(80, 74));
}

/**
 * The key is the number in the file name, and the pair is first the troop, then the attribute.
 * Numbers 17 and 18 don't fit this scheme and are drawn separately below.
 */
const gifts: Record<number, [keyof typeof troops, keyof typeof attributes]> = {
  5: ['all', 'life'],
  6: ['all', 'attack'],
  7: ['all', 'speed'],
  8: ['far', 'life'],
  9: ['front', 'life'],
  10: ['air', 'life'],
  11: ['front', 'attack'],
  12: ['far', 'attack'],
  13: ['air', 'attack'],
  14: ['air', 'speed'],
  15: ['front', 'speed'],
  16: ['far', 'speed'],
};
for (const [number, [troop, raised]] of Object.entries(gifts))
  pictures[`images/main/buff_icon/buff_icon${number}`] = gift(troop, raised);

/**
 * A dashed frame around a silhouette. It is a picture of its own because `tile` takes a picture as
 * its motif, as it does with the emojis.
 */
const emptyPlace = svg(
  100,
  100,
  rect(14, 10, 72, 80, 16, '#ffffff55', 'stroke="#ffffff" stroke-width="7" stroke-dasharray="15 10"') +
    at(emoji('bust-in-silhouette', { size: 58 }), 50, 52),
);
// A plus takes the place of the arrow that `gift` draws, since this bonus isn't a raised attribute
// of a troop.
pictures['images/main/buff_icon/buff_icon17'] = tile(emptyPlace, '#b98cff', plus(78, 74));
pictures['images/main/buff_icon/buff_icon18'] = tile(emoji('star'), '#8a7cf0', plus(78, 74));

// --- the hero's talents ---------------------------------------------------------------------------------------

const tiers = ['#f0a04a', '#6ac48a', '#4aa8e8', '#a47cf0', '#f0645a', '#ffc23a'];
/** Number of the card picture with the hero's first outfit. */
const firstLook = 53;
/**
 * Merges the pictures of the figure sets into a new object, so the sets themselves stay unchanged.
 * If two sets have the same path, the later one wins.
 */
const drawn = Object.assign({}, ...figureSets.map((set) => set.pictures)) as Pictures;
const figureOf = (card: number): Picture => drawn[`images/big_icon/hero_icon_sm/hero_icon${card}`]!;

// The index ties colour, outfit and frame together: the first colour gives tf1, frame1 and card
// picture 53, the sixth gives tf6, frame6 and card picture 58. A further colour would also need a
// card picture 59.
tiers.forEach((color, i) => {
  // Ten rays at steps of 36 degrees make a full turn. They reach up to y = -20, far beyond the
  // medal, and rely on the clip below to end at its inner disc.
  const rays = repeat(10, (ray) =>
    path('M64 64L54 -20H74Z', '#ffffff', `opacity=".22" transform="rotate(${ray * 36} 64 64)"`),
  );
  // Same centre and radius as the coloured disc, so the rays stop exactly where the golden rim
  // begins.
  const face = clip(circle(64, 62, 52, '#000000'));
  pictures[`images/tf/tf${i + 1}`] = compose(128, 128, [
    circle(64, 67, 60, dark(color, 0.6)) +
      circle(64, 63, 60, linear(['#fff2b8', '#f0a83a'])) +
      circle(64, 62, 52, radial([light(color, 0.6), color, dark(color, 0.2)])) +
      `<g clip-path="${face}">${rays}</g>` +
      at(figureOf(firstLook + i), 64, 62, { width: 98 }),
  ]);
  pictures[`images/tf/frame${i + 1}`] = svg(
    140,
    140,
    path(
      'M70 4L128 36V104L70 136L12 104V36Z',
      dark(color, 0.6),
      `stroke="${dark(color, 0.6)}" stroke-width="8" stroke-linejoin="round"`,
    ) +
      path(
        'M70 6L125 37V99L70 129L15 99V37Z',
        linear([light(color, 0.45), color]),
        `stroke="${light(color, 0.5)}" stroke-width="4" stroke-linejoin="round"`,
      ) +
      path('M70 22L112 45V92L70 115L28 92V45Z', dark(color, 0.35), 'opacity=".55"'),
  );
});

// --- pictures above dialogs, and icons of buttons --------------------------------------------------------------

/** A round portal with a whirl of light. */
export function portal(size: number): string {
  // Seven arms at 51.4 degrees come to 359.8, practically a full turn. The three colours repeat,
  // so the seventh arm has the same colour as the first one next to it.
  const arms = repeat(7, (i) =>
    path(
      'M50 50Q62 30 50 8Q78 20 72 46Q66 58 50 50Z',
      ['#c8a0ff', '#7ae0ff', '#ffffff'][i % 3]!,
      `opacity=".5" transform="rotate(${i * 51.4} 50 50)"`,
    ),
  );
  // Drawn in a field of 100 x 100 and scaled, so `size` is the width of the field and the origin
  // is its upper left corner. To centre it, callers move it by half the size: a portal of 150
  // around (310, 112) goes to (235, 37).
  return `<g transform="scale(${size / 100})">${circle(50, 50, 48, radial(['#ffffff', [0.2, '#9af0ff'], [0.55, '#7a4bf0'], '#2f1a78']))}${arms}${circle(50, 50, 9, '#ffffff')}</g>`;
}

/**
 * Nine stones in a ring around the origin, from -100 to 100 degrees, open at the bottom. Unlike
 * the portal, it is placed by its centre. The stones reach inwards to a radius of 74, and a portal
 * of size 150 has a radius of 72, so it just fits. Whoever scales one must scale the other.
 */
export const arch = (color: string) => {
  const stones = Array.from({ length: 9 }, (_, i) =>
    rect(
      -15,
      -104,
      30,
      30,
      7,
      linear([light(color, 0.4), color]),
      `stroke="${dark(color, 0.5)}" stroke-width="4" transform="rotate(${-100 + i * 25})"`,
    ),
  );
  return stones.join('');
};

/**
 * Rounds the two upper corners by 22 and leaves the lower ones square.
 */
const frame = clip('<path d="M0 22Q0 0 22 0H598Q620 0 620 22V200H0Z"/>');
const head = (body: string): Picture =>
  svg(620, 200, `<g clip-path="${frame}">${body}</g>`, { scale: 1.5, group: 'heads' });

// The stars are scattered by remainders instead of random numbers, so each build draws the same
// sky. Star 5, for example, is at x = 685 % 620 = 65 and y = 305 % 150 = 5. The hill comes later
// and covers the stars that fall behind it.
pictures['images/towers/head_dungeon'] = head(
  rect(0, 0, 620, 200, 0, linear(['#2b1a66', '#5a3aa8', '#8a5ad0'])) +
    circle(310, 104, 250, radial(['#b8a0ffaa', '#b8a0ff00'])) +
    repeat(26, (i) =>
      circle((i * 137) % 620, (i * 61) % 150, 1.5 + (i % 3), '#ffffff', `opacity="${0.4 + (i % 4) * 0.15}"`),
    ) +
    path('M0 200V168Q150 140 310 160T620 168V200Z', '#2a1850') +
    `<g transform="translate(310 112)">${arch('#8f84b8')}</g><g transform="translate(235 37)">${portal(150)}</g>` +
    at(emoji('hourglass-not-done', { size: 74, rotate: -14 }), 134, 84) +
    at(emoji('mantelpiece-clock', { size: 78, rotate: 12 }), 490, 88) +
    at(emoji('t-rex', { size: 62 }), 60, 140) +
    at(emoji('robot', { size: 60 }), 562, 142),
);

// The same arch and portal as in the dialog's picture, at .46 and 66, both centred on (48, 54).
// The slab is drawn after them and hides the foot of the portal.
pictures['icon/time_dungeon'] = shadow(
  svg(
    96,
    96,
    `<g transform="translate(48 54) scale(.46)">${arch('#a79cc4')}</g><g transform="translate(15 21)">${portal(66)}</g>` +
      rect(4, 80, 88, 13, 6, '#6f6390') +
      at(emoji('hourglass-not-done', { size: 40 }), 48, 54),
  ),
  { margin: 4 },
);
// The battlements reach down to y = 36, two units over the top of the wall, so that no gap shows
// between them.
pictures['icon/hero_tower'] = shadow(
  svg(
    96,
    96,
    path('M25 92L30 34H66L71 92Z', linear(['#efe8ff', '#b8aad8', '#8f82b0'], -90)) +
      path('M22 36V20H32V27H42V20H54V27H64V20H74V36Z', linear(['#ffffff', '#c9bfe0'])) +
      path('M40 92V76Q40 66 48 66T56 76V92Z', '#4a3560') +
      rect(44, 44, 8, 13, 4, '#4a3560') +
      line('M48 22V2', '#8a5a34', 4) +
      path('M49 2L72 9L49 17Z', '#f0443c') +
      arrowUp(80, 74),
  ),
  { margin: 4 },
);

// --- the hero's tower -----------------------------------------------------------------------------------------

for (let room = 1; room <= roomCount; room++) pictures[`images/towers/room${room}`] = towerRoom(room);
pictures['images/towers/foot'] = towerFoot();
// The clouds alternate between the left and the right side, and those on the left start 70 units
// outside the picture. The centre of the meadow's ellipse is below the lower edge, so only a flat
// hill from y = 1500 is visible.
pictures['images/towers/sky'] = svg(
  960,
  1640,
  rect(0, 0, 960, 1640, 0, linear(['#2f7fe0', '#7fd0f8', '#e8f9ff'])) +
    [120, 470, 800, 1130, 1420]
      .map((y, i) => `<g transform="translate(${i % 2 ? 760 : -70} ${y})" opacity=".9">${cloud(250)}</g>`)
      .join('') +
    ellipse(480, 1660, 620, 160, '#7ccf5a'),
  { alone: true, scale: 0.6, quality: 80 },
);

const roofStone = '#a79cc4';
// Nine battlements, 98 apart, from x = 52 to 908. This leaves 12 units on both sides of the ledge,
// which runs from 40 to 920 and covers their lower ends. Another number of battlements needs a new
// distance.
pictures['images/towers/roof'] = svg(
  960,
  88,
  repeat(
    9,
    (i) =>
      rect(52 + i * 98, 2, 72, 60, 8, linear([light(roofStone, 0.4), roofStone])) +
      rect(52 + i * 98, 2, 72, 12, 6, light(roofStone, 0.6)),
  ) +
    rect(40, 46, 880, 42, 8, linear([light(roofStone, 0.25), dark(roofStone, 0.25)])) +
    rect(40, 46, 880, 9, 4, light(roofStone, 0.55)),
  { group: 'hero' },
);
pictures['images/towers/reset'] = shadow(
  compose(96, 96, [
    circle(48, 50, 44, '#12518f') + circle(48, 46, 43, linear(['#8fd0ff', '#2f86ff'])),
    path('M65 30A23 23 0 1 0 71 50', 'none', 'stroke="#ffffff" stroke-width="10" stroke-linecap="round"') +
      path('M73 15V41H49Z', '#ffffff', 'stroke="#ffffff" stroke-width="5" stroke-linejoin="round"'),
  ]),
  { margin: 4 },
);
pictures['images/towers/talent'] = shadow(
  compose(96, 96, [
    circle(48, 50, 44, '#1f6316') + circle(48, 46, 43, linear(['#b6f58a', '#3fae4a'])),
    at(emoji('flexed-biceps', { size: 62 }), 46, 46),
    at(emoji('glowing-star', { size: 34 }), 72, 24),
  ]),
  { margin: 4 },
);

const boardColor = '#c98a4a';
// The board carries no number, just grain and nails. Its two cords end at y = 14, behind the
// board's upper edge at 10, so they must be drawn first.
pictures['images/towers/plate'] = svg(
  110,
  58,
  line('M26 0V14M84 0V14', '#6f5a80', 5) +
    rect(2, 10, 106, 46, 14, dark(boardColor, 0.6)) +
    rect(5, 12, 100, 38, 11, linear([light(boardColor, 0.35), boardColor])) +
    line('M16 24H40M62 38H94', dark(boardColor, 0.25), 3, 'opacity=".5"') +
    circle(14, 31, 3, dark(boardColor, 0.45)) +
    circle(96, 31, 3, dark(boardColor, 0.45)),
  { group: 'hero' },
);
pictures['images/towers/passed'] = svg(
  92,
  120,
  ellipse(24, 112, 20, 6, '#2a144055') +
    line('M22 8V110', '#8a5a34', 7) +
    circle(22, 8, 7, '#ffd452') +
    path('M26 16Q46 6 62 18T90 18V66Q76 76 60 66T26 64Z', linear(['#8bf25e', '#3fae4a'])) +
    line('M44 42L55 53L74 30', '#ffffff', 9),
  { group: 'hero' },
);
// A wreath of seven leaves on each side, between 42 and 156 degrees, open at the top and the
// bottom. The transforms work from right to left: a leaf tilts by 52 degrees around its own
// middle, then turns around the centre, then moves to (150, 160). The figure is the one of tf6.
pictures['images/towers/champion'] = svg(
  300,
  300,
  circle(150, 150, 148, radial(['#fff6b8', [0.5, '#ffe27a99'], '#ffe27a00'])) +
    [-1, 1]
      .map((side) =>
        repeat(7, (i) =>
          ellipse(
            0,
            -112,
            12,
            25,
            linear(['#fff0a0', '#f0a82c']),
            `transform="translate(150 160) rotate(${side * (42 + i * 19)}) rotate(${side * 52} 0 -112)"`,
          ),
        ),
      )
      .join('') +
    at(figureOf(firstLook + 5), 150, 156, { width: 184 }) +
    at(emoji('sparkles', { size: 54 }), 242, 62) +
    at(emoji('sparkles', { size: 40 }), 56, 74),
  { group: 'hero' },
);

/**
 * Folder → group. The map shows the buttons' icons long before a player sees a talent, so they are in different atlases.
 */
const groups = { 'images/main/buff_icon/': 'gifts', 'images/tf/': 'talents', 'icon/': 'entrances' };
// Matches only the start of a path, so `icon/` doesn't catch the buff_icon folder. Pictures
// outside these folders keep the group they were given above, or none. Each entry is replaced by a
// copy, which leaves a picture object used elsewhere untouched.
for (const [folder, group] of Object.entries(groups)) {
  for (const name of Object.keys(pictures).filter((each) => each.startsWith(folder)))
    pictures[name] = { ...pictures[name]!, group };
}
export default pictures;
