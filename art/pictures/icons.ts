/**
 * Icons of currencies, effects, attributes, skills, equipment and ages.
 *
 *   icon/tab_home, _world, _pull, _cards, _arena      tabs of the main view
 *   icon/age1 … icon/age7, icon/age99                 badges on cards for the age that unlocks them. 99 means no age.
 *   images/sd_icon/sd_icon1 … 8                       large emblems of the ages
 *   icon/rewarded_video_ad                            on the button that starts a video recording
 *   icon/settings, quests, … (see `signs` below)      for buttons, dialogs and lists
 */
import { tabSign } from '../dress/signs';
import {
  ages,
  at,
  circle,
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
  shadow,
} from '../kit';

export const bundle = 'game';

/**
 * Default face colour of coin(), which derives its rim, shades and shine from it. In this file the
 * talent coin is the one that passes another colour.
 */
const gold = '#ffb81f';

/** Scales a picture to `size` x `size`. */
const sized = (picture: Picture, size: number): Picture =>
  compose(size, size, [at(picture, size / 2, size / 2, { width: size })]);

/** A thick coin with a picture on it. */
export const coin = (mark: Picture, color = gold): Picture =>
  compose(100, 100, [
    circle(50, 53, 46, dark(color, 0.55)) +
      circle(50, 51, 46, dark(color, 0.25)) +
      circle(50, 47, 46, linear([light(color, 0.6), color])) +
      circle(50, 47, 36, dark(color, 0.25)) +
      circle(50, 49, 34, linear([color, light(color, 0.4)])),
    at(mark, 50, 48, { width: 52 }),
    line('M12 44A38 38 0 0 1 36 13', '#ffffff', 5, 'opacity=".8"'),
  ]);

/** Three copies of a picture in a heap, for the large icon of a currency. */
const heap = (one: Picture): Picture =>
  compose(160, 160, [
    ellipse(80, 132, 66, 14, '#2a1440', 'opacity=".22"'),
    at(one, 48, 84, { width: 74, rotate: -14 }),
    at(one, 113, 82, { width: 74, rotate: 14 }),
    at(one, 80, 92, { width: 96 }),
  ]);

/** The round icon of a skill. */
const token = (icon: Picture, color: string): Picture =>
  compose(128, 128, [
    circle(64, 67, 60, dark(color, 0.6)) +
      circle(64, 63, 60, dark(color, 0.45)) +
      circle(64, 62, 57, linear(['#ffe9a0', '#f0a21c'])) +
      circle(64, 62, 49, dark(color, 0.5)) +
      circle(64, 63, 47, radial([light(color, 0.45), color, dark(color, 0.25)], 0.5, 0.4, 0.62)),
    at(icon, 64, 62, { width: 78 }),
  ]);

/** The square icon of an attribute or a bonus. `mark` is drawn over it. */
export const tile = (icon: Picture, color: string, mark = ''): Picture =>
  compose(100, 100, [
    rect(2, 4, 96, 95, 26, dark(color, 0.55)) +
      rect(5, 4, 90, 88, 23, linear([light(color, 0.4), color])) +
      rect(8, 7, 84, 82, 20, 'none', `stroke="${light(color, 0.7)}" stroke-width="3" opacity=".7"`),
    at(icon, 50, 47, { width: 62 }),
    mark,
  ]);

/**
 * Draws the same cross twice: a dark stroke 15 wide, then a green one 8.5 wide on top, which
 * leaves 3.25 of outline at both sides. The point is the centre and the arms reach 9 from it, so
 * plus(76, 74) runs from x 67 to 85 and from y 65 to 83. The result is bare markup, ready to pass
 * to tile() as its mark.
 */
export const plus = (x: number, y: number) => {
  const d = `M${x - 9} ${y}H${x + 9}M${x} ${y - 9}V${y + 9}`;
  return line(d, '#1d6b1a', 15) + line(d, '#8bf25e', 8.5);
};
/**
 * The point lies in the middle of the arrow: arrowUp(78, 74) has its tip at y 58, its foot at y 89
 * and its wings at x 63 and 93, so it fits into the lower right corner of a 100 x 100 tile.
 * Painting the stroke first puts its inner half under the fill, and 2.5 of its 5 units stay
 * visible as the outline.
 */
export const arrowUp = (x: number, y: number) =>
  path(
    `M${x} ${y - 16}L${x + 15} ${y + 1}H${x + 7}V${y + 15}H${x - 7}V${y + 1}H${x - 15}Z`,
    '#8bf25e',
    'stroke="#1d6b1a" stroke-width="5" stroke-linejoin="round" paint-order="stroke"',
  );

/**
 * The dark silhouette comes first and the facets lie about 4 units inside it, so its edge remains
 * as the outline. The top, left and right facets meet at the point 50, 44; move that corner in the
 * three paths together, or a gap opens between them.
 */
const crystal: Picture = compose(100, 100, [
  path('M50 6L82 30V72L50 95L18 72V30Z', '#5b1fb8') +
    path('M50 10L78 31L50 44L22 31Z', '#e7b8ff') +
    path('M22 31L50 44V90L22 70Z', linear(['#b46bff', '#8a3bf0'])) +
    path('M78 31L50 44V90L78 70Z', linear(['#8f45f2', '#6a24cf'])) +
    path('M50 10L64 20.5L36 37.5L22 31Z', '#ffffff', 'opacity=".55"') +
    line('M28 42V62', '#ffffff', 4.5, 'opacity=".7"'),
]);

/**
 * The currency signs are drawn once at about 100 units and reused for both the small 64 x 64 icon
 * and the heap, so a change here shows in both sizes.
 */
const bolt = emoji('high-voltage', { size: 100 });
const gem = emoji('gem-stone', { size: 100 });
const crown = emoji('crown', { size: 100 });
/**
 * Has a canvas of 60 x 60, while coin() scales its mark to a width of 52. The brown base is drawn
 * last because it has to cover the lower end of the glass, whose outline closes at y 47.
 */
const bulb: Picture = compose(60, 60, [
  path(
    'M30 5A19 19 0 0 0 18 39Q22 43 22 47H38Q38 43 42 39A19 19 0 0 0 30 5Z',
    '#fffbe0',
    'stroke="#a55a08" stroke-width="5"',
  ) +
    line('M25 27L30 33L35 27M30 33V45', '#f29a0c', 4) +
    rect(21, 46, 18, 10, 5, '#a55a08'),
]);
const tech = coin(bulb);
const merit = emoji('sports-medal', { size: 100 });
const talent = coin(emoji('glowing-star', { hue: 0 }), '#38c9b4');

/**
 * Returns markup, not a picture, so it has to be placed inside a compose() layer. The card is
 * drawn around the origin and moved afterwards, which makes it tilt about its own centre; `x` is
 * where that centre ends up, always at y 52. The coloured face leaves 3 units of the dark back at
 * the top and the sides but 5 at the bottom, which looks like thickness.
 */
const card = (color: string, face: Picture, tilt: number, x: number): string =>
  `<g transform="translate(${x} 52) rotate(${tilt})">${rect(-25, -35, 50, 70, 11, dark(color, 0.6))}${rect(-22, -32, 44, 62, 8, linear([light(color, 0.5), color]))}${at(face, 0, -1, { width: 34 })}</g>`;

/**
 * The three calls differ in their colour alone. The dark plate ends at y 113 and the coloured one
 * at y 104, so 9 units of it show below as a thick edge, against 2 above.
 */
const fragment = (color: string): Picture =>
  compose(120, 120, [
    rect(10, 10, 100, 103, 24, dark(color, 0.55)) +
      rect(13, 12, 94, 92, 21, linear([light(color, 0.55), color])),
    shadow(emoji('puzzle-piece', { size: 70 }), { y: 3 }),
  ]);

/** The icon on the badge and the emblem of an age. */
const ageSigns = [
  '',
  'bone',
  'mammoth',
  'classical-building',
  'castle',
  'gear',
  'helicopter',
  'satellite',
  'ringed-planet',
];

/**
 * `age` goes from 1 to 8. ageSigns has an entry before the bone, so the age is its index without a
 * subtraction: 1 gives the bone, 8 the ringed planet.
 */
function emblem(age: number): Picture {
  // The exclamation mark convinces the type checker alone. An age without an entry in `ages` would
  // make this destructuring throw while the module loads.
  const { sky, accent, ground } = ages[age]!;
  // The clip circle equals the disc of the sky. Without it the two ellipses of the ground, the
  // larger of which spans x -20 to 220, would spill over the golden ring. The disc ends at y 178,
  // and there the small diamond in the accent colour starts, so it sits on the ring and not on the
  // landscape.
  return compose(200, 200, [
    circle(100, 106, 94, '#7a3d12') +
      circle(100, 100, 94, linear(['#fff0a6', '#ffb92b', '#e88a12'])) +
      circle(100, 100, 80, '#8a4614') +
      circle(100, 101, 77, linear([sky[0], sky[1]])) +
      `<clipPath id="emblem"><circle cx="100" cy="101" r="77"/></clipPath><g clip-path="url(#emblem)">${ellipse(100, 190, 120, 62, ground)}${ellipse(60, 200, 90, 52, dark(ground, 0.12))}</g>`,
    at(shadow(emoji(ageSigns[age]!, { size: 116 }), { y: 5 }), 100, 100) +
      path('M100 178L108 188L100 198L92 188Z', accent, 'stroke="#7a3d12" stroke-width="4"'),
  ]);
}

/**
 * The dark shield is the larger one, and the coloured shield inside it leaves a rim of 3 units at
 * the sides and 5 at the lower tip.
 */
const badge = (age: number): Picture => {
  // 99 isn't a real age and ageSigns has no entry for it, so it must be caught before the lookups,
  // here for the colour and below for the sign, which becomes a star.
  const color = age === 99 ? '#ff9420' : ages[age]!.accent;
  return compose(56, 60, [
    path('M6 4H50Q54 4 54 9V40Q54 46 28 58Q2 46 2 40V9Q2 4 6 4Z', dark(color, 0.6)) +
      path('M9 7H47Q51 7 51 11V38Q51 43 28 53Q5 43 5 38V11Q5 7 9 7Z', linear([light(color, 0.35), color])),
    at(emoji(age === 99 ? 'star' : ageSigns[age]!, { size: 40 }), 28, 28),
  ]);
};

/**
 * Maps the name of an icon to the emoji it shows. The loop near the end of the file turns each
 * entry into a picture named icon/<key>. It runs after the record `pictures` has been filled, so a
 * key such as "chest" would replace the icon drawn by hand. Several keys may share an emoji.
 */
const signs: Record<string, string> = {
  settings: 'gear',
  quests: 'scroll',
  checkin: 'spiral-calendar',
  gift: 'wrapped-gift',
  shop: 'shopping-bags',
  vip: 'crown',
  battle: 'crossed-swords',
  trophy: 'trophy',
  dungeon: 'moai',
  map: 'world-map',
  clock: 'alarm-clock',
  nhours: 'hourglass-not-done',
  phone: 'mobile-phone',
  heart: 'red-heart',
  sword: 'dagger',
  star: 'star',
  music: 'musical-notes',
  sound: 'speaker-high-volume',
  guardian: 'person-elf',
  airdrop: 'parachute',
  flag: 'triangular-flag',
  rocket: 'rocket',
  moon: 'full-moon-face',
};

const main = 'images/main';
/**
 * Filled in three steps: this literal, then the loops for ages and signs, then the loops that
 * assign groups. The literal calls tank(), breastplate(), chest() and energyArrow() above their
 * definitions. That works because function declarations are hoisted; as arrow functions in
 * constants they would have to move up here.
 */
const pictures: Pictures = {
  [`${main}/main27`]: sized(tech, 64),
  [`${main}/main70`]: heap(tech),
  [`${main}/ui135`]: sized(crystal, 64),
  [`${main}/ui136`]: heap(crystal),
  [`${main}/main64`]: sized(gem, 64),
  [`${main}/main75`]: heap(gem),
  [`${main}/main72`]: sized(bolt, 64),
  [`${main}/main76`]: heap(bolt),
  [`${main}/main8`]: sized(crown, 64),
  [`${main}/main73`]: heap(crown),
  [`${main}/ui141`]: sized(merit, 64),
  [`${main}/ui140`]: heap(merit),
  [`${main}/ui228`]: sized(talent, 64),
  [`${main}/ui229`]: heap(talent),
  [`${main}/ui137`]: compose(160, 160, [
    shadow(emoji('stopwatch', { size: 132 })),
    path(
      'M76 98L106 118L76 138ZM108 98L138 118L108 138Z',
      '#ffd21f',
      'stroke="#7a3d12" stroke-width="7" stroke-linejoin="round" paint-order="stroke"',
    ),
  ]),
  [`${main}/ui138`]: compose(160, 160, [
    shadow(emoji('broom', { size: 132 })),
    at(emoji('sparkles', { size: 60 }), 122, 48),
  ]),
  [`${main}/main71`]: compose(160, 160, [
    `<g transform="translate(4 6) scale(1.5)">${card('#2f9df4', emoji('star'), -18, 26)}${card('#ff9420', emoji('glowing-star'), 18, 76)}${card('#a457f0', emoji('crystal-ball'), 0, 51)}</g>`,
  ]),
  [`${main}/main77`]: fragment('#2f9df4'),
  [`${main}/main78`]: fragment('#a457f0'),
  [`${main}/main79`]: fragment('#ff9420'),

  [`${main}/buff_icon/buff_icon4`]: tile(emoji('red-heart'), '#ff9db0', arrowUp(78, 74)),
  [`${main}/buff_icon/buff_icon2`]: tile(emoji('crossed-swords'), '#ffc14a', arrowUp(78, 74)),
  [`${main}/buff_icon/buff_icon3`]: tile(emoji('joker'), '#67b8ff', arrowUp(78, 74)),
  [`${main}/buff_icon/buff_icon40`]: emoji('red-heart', { size: 64 }),
  [`${main}/buff_icon/buff_icon41`]: emoji('crossed-swords', { size: 64 }),
  [`${main}/buff_icon/buff_icon48`]: tile(emoji('red-heart'), '#ffd0a0', plus(76, 74)),
  [`${main}/buff_icon/buff_icon49`]: tile(emoji('dagger'), '#a9d8ff', plus(76, 74)),

  [`${main}/skill_icon/skill1`]: token(emoji('comet', { rotate: 90 }), '#7a4be0'),
  [`${main}/skill_icon/skill2`]: token(emoji('bow-and-arrow'), '#2fa36b'),
  [`${main}/skill_icon/skill3`]: token(tank(), '#5d8a3c'),
  [`${main}/skill_icon/skill4`]: token(emoji('airplane'), '#3a8df0'),
  [`${main}/skill_icon/skill5`]: token(emoji('flying-saucer'), '#4638b8'),
  [`${main}/skill_icon/skill8`]: token(emoji('rock'), '#d98a3a'),
  [`${main}/skill_icon/skill11`]: token(emoji('bomb'), '#e8503f'),
  [`${main}/skill_icon/skill14`]: token(emoji('mammoth'), '#43a7c9'),
  [`${main}/skill_icon/skill27`]: token(emoji('lion'), '#e0932c'),
  [`${main}/skill_icon/skill15`]: token(emoji('eagle'), '#4f7fe0'),
  [`${main}/skill_icon/skill16`]: token(emoji('robot'), '#3fb8a8'),

  [`${main}/equipment_icon/equipment_icon1`]: emoji('military-helmet', { size: 110 }),
  [`${main}/equipment_icon/equipment_icon2`]: breastplate(),
  [`${main}/equipment_icon/equipment_icon3`]: emoji('mechanical-leg', { size: 110 }),
  [`${main}/equipment_icon/equipment_icon4`]: emoji('bow-and-arrow', { size: 110 }),
  [`${main}/equipment_icon/equipment_icon5`]: energyArrow(),
  [`${main}/equipment_icon/equipment_icon6`]: emoji('gloves', { size: 110 }),

  'icon/rewarded_video_ad': compose(64, 64, [
    rect(3, 10, 58, 48, 14, '#7a1626') +
      rect(6, 11, 52, 42, 11, linear(['#ff8d78', '#f23d3d'])) +
      path('M26 22L43 32L26 42Z', '#ffffff', 'stroke="#ffffff" stroke-width="5" stroke-linejoin="round"'),
  ]),
  'icon/chest': chest(),
  'icon/tab_home': tabSign(emoji('hut', { size: 96 })),
  'icon/tab_world': tabSign(emoji('world-map', { size: 96 })),
  'icon/tab_pull': tabSign(emoji('crystal-ball', { size: 96 })),
  'icon/tab_cards': tabSign(
    compose(100, 100, [
      card('#2f9df4', emoji('shield'), -16, 30) + card('#ff9420', emoji('crossed-swords'), 12, 66),
    ]),
  ),
  'icon/tab_arena': tabSign(emoji('crossed-swords', { size: 96 })),
};

/**
 * Painted from back to front: barrel, turret, hull, track, wheels, star. The wheels are 15 apart
 * and have a radius of 7.5, so they just touch, and their centres at y 66 are the middle of the
 * track, which spans y 54 to 78.
 */
function tank(): Picture {
  const green = '#6fae45';
  return compose(96, 96, [
    rect(52, 27, 42, 9, 4.5, dark(green, 0.45)) +
      path('M26 42Q28 22 42 22H56Q66 22 68 42Z', linear([light(green, 0.3), green])) +
      rect(8, 40, 80, 20, 9, linear([light(green, 0.2), dark(green, 0.12)])) +
      rect(5, 54, 86, 24, 12, '#3a3550') +
      [18, 33, 48, 63, 78].map((x) => circle(x, 66, 7.5, linear(['#c9cfdc', '#7d879c']))).join('') +
      path('M46 28l3 6 6 .6-4.5 4 1.5 6-6-3.200-6 3.200 1.5-6-4.5-4 6-.6Z', '#ffd84a'),
  ]);
}

/**
 * The shape mirrors itself around x 55, so a change on one side needs its counterpart on the
 * other. The round ornament is drawn after the engraved lines and hides the middle one between y
 * 28 and 48. The white gleam on the left is the one part without a mirror image.
 */
function breastplate(): Picture {
  return compose(110, 110, [
    path(
      'M22 10Q34 22 36 8H74Q76 22 88 10L102 34Q92 42 91 52Q90 84 78 100Q55 108 32 100Q20 84 19 52Q18 42 8 34Z',
      linear(['#e9eef8', '#9fabc4']),
      'stroke="#4a5574" stroke-width="5" stroke-linejoin="round"',
    ) +
      path(
        'M55 26V100M30 52Q44 60 55 50Q66 60 80 52M32 76Q44 82 55 76Q66 82 78 76',
        'none',
        'stroke="#6d7a99" stroke-width="4" stroke-linecap="round"',
      ) +
      path(
        'M26 18Q30 40 24 48M84 18Q80 40 86 48',
        'none',
        'stroke="#ffc93c" stroke-width="6" stroke-linecap="round"',
      ) +
      circle(55, 38, 10, linear(['#ffe27a', '#ffae1a']), 'stroke="#8a4614" stroke-width="3"') +
      line('M33 26Q34 34 31 42', '#ffffff', 4, 'opacity=".8"'),
  ]);
}

/**
 * The order of the layers matters. Lid and box meet at y 46, and the golden rim from y 41 to 52 is
 * drawn later to hide that seam. It also has to follow the two upright bands, which it crosses,
 * and the lock comes after the rim. The keyhole is a circle with a narrow slot that starts at its
 * centre.
 */
function chest(): Picture {
  const wood = '#c9752d';
  return compose(110, 100, [
    ellipse(55, 92, 46, 7, '#2a1440', 'opacity=".25"') +
      path(
        'M10 46V30Q10 10 32 10H78Q100 10 100 30V46Z',
        linear([light(wood, 0.25), wood]),
        'stroke="#5b2a10" stroke-width="5"',
      ) +
      rect(10, 46, 90, 42, 7, linear([wood, dark(wood, 0.22)]), 'stroke="#5b2a10" stroke-width="5"') +
      [24, 74]
        .map((x) =>
          rect(x, 9, 13, 80, 3, linear(['#ffe27a', '#f29a0c']), 'stroke="#8a4614" stroke-width="3"'),
        )
        .join('') +
      rect(8, 41, 94, 11, 4, linear(['#ffe27a', '#f29a0c']), 'stroke="#8a4614" stroke-width="3"') +
      rect(44, 36, 22, 27, 7, linear(['#fff0a6', '#ffb92b']), 'stroke="#8a4614" stroke-width="3.5"') +
      circle(55, 47, 4, '#5b2a10') +
      rect(53, 47, 4, 9, 2, '#5b2a10'),
  ]);
}

/**
 * The shaft runs from 22, 90 to 80, 30, and both ends lie inside shapes that are drawn after it,
 * the head and the feathers. If these move, the shaft has to follow, or its bare end shows.
 */
function energyArrow(): Picture {
  return compose(110, 110, [
    line('M22 90L80 30', '#0c7fa8', 15) +
      line('M22 90L80 30', '#6ff0ff', 8) +
      path(
        'M98 12L90 52L58 20Z',
        linear(['#ffffff', '#38d3f5']),
        'stroke="#0c7fa8" stroke-width="5" stroke-linejoin="round"',
      ) +
      path(
        'M8 84L24 68L38 72L40 88L26 102Z',
        '#ffb81f',
        'stroke="#8a4614" stroke-width="5" stroke-linejoin="round" opacity=".95"',
      ),
  ]);
}

// Cards of the ages 1 and 2 have the same badge. So the badge of age 3 is "age2", and that of age 8 is "age7".
for (const age of [1, 3, 4, 5, 6, 7, 8]) pictures[`icon/age${Math.max(1, age - 1)}`] = badge(age);
// Stays out of the loop above, because that one lowers the number in the name by one, and this
// name has to keep its 99.
pictures['icon/age99'] = badge(99);
// Here the number in the name is the age itself, unlike the badges: sd_icon8 and icon/age7 both
// belong to age 8. Each emblem gets a group of its own.
for (let age = 1; age <= 8; age++)
  pictures[`images/sd_icon/sd_icon${age}`] = { ...emblem(age), group: `emblem${age}` };
for (const [name, icon] of Object.entries(signs))
  pictures[`icon/${name}`] = shadow(emoji(icon, { size: 88 }), { margin: 4 });

/** The first icons that a player sees. They share a small atlas, so that they appear soon. */
const firstSeen = [
  ...['tab_home', 'tab_world', 'tab_pull', 'tab_cards', 'tab_arena'].map((name) => `icon/${name}`),
  ...['settings', 'gift', 'clock', 'airdrop'].map((name) => `icon/${name}`),
  'images/main/main27',
  'images/main/main72',
];
// Has to run after the loops above, since names such as icon/settings come from `signs`. A name
// without a picture wouldn't fail here: spreading undefined yields an object that holds nothing
// but the group. Inside this loop `path` is a name and hides the imported drawing function.
for (const path of firstSeen) pictures[path] = { ...pictures[path]!, group: 'first' };

/** Other icons on the pages of the main view. Their own atlas saves memory, because the rest isn't loaded there. */
const onPages = [
  ...['shop', 'quests', 'dungeon', 'checkin', 'vip', 'nhours', 'chest', 'battle', 'moon', 'sword'],
  ...[1, 2, 3, 4, 5, 6, 7].map((age) => `age${age}`),
].map((name) => `icon/${name}`);
/**
 * The small gem and crystal, but the heap of coins (main70) and the fan of cards (main71). The
 * small coin, main27, is already in the group "first".
 */
const currencies = ['main64', 'main70', 'main71', 'ui135'].map((name) => `images/main/${name}`);
// A picture has one group, and the later assignment wins. This list and `firstSeen` therefore must
// not overlap, or the shared icon would leave the first atlas.
for (const path of [...onPages, ...currencies]) pictures[path] = { ...pictures[path]!, group: 'pages' };

export default pictures;
