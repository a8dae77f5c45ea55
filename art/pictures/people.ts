/**
 * The people who walk around the home base, and the portraits of the guardians.
 *
 *   images/customer/<folder>/customer<1, 2>/front, back    body and head, 92 x 112. The hip is 8 above the lower edge.
 *   images/customer/<folder>/customer<1, 2>/leg            a leg. Its joint is in the middle of the upper edge.
 *   images/main/guardian_icon/guardian_icon<1 to 12>       the portraits
 */
import { arm, beard, faceOf, hair, leg, skins, skullOf, torso, trunk } from '../figures/people';
import { ball, blob, puff, put } from '../figures/shapes';
import {
  circle,
  clip,
  dark,
  ellipse,
  light,
  line,
  linear,
  type Pictures,
  path,
  radial,
  rect,
  svg,
} from '../kit';

/**
 * One figure, described by colours and ready-made markup. body() and head() fill in the defaults.
 * Hats and `face` use the coordinates of the head, `trim` those of the torso, whose origin is the
 * hip; y is negative upwards in both.
 */
interface Person {
  /**
   * Default: skins.fair, for the head and the arms. The legs don't follow it and have their own
   * colour.
   */
  skin?: string;
  /**
   * Takes the styles that hair() accepts. The style shows from the front only; from behind, one
   * shape in the colour of `nape` stands for any hair.
   */
  hair: Parameters<typeof hair>[0];
  /**
   * Also colours the beard and, a little darker, the eyebrows.
   */
  hairColor: string;
  /**
   * Left out from behind, like `face`.
   */
  beard?: Parameters<typeof beard>[0];
  /** Looks the same from the front and from behind. */
  hat?: string;
  /** Colour of the head from behind. Default: the hair's. For hats that cover the neck. */
  nape?: string;
  /** Drawn over the face, such as glasses. */
  face?: string;
  /**
   * Also tints the background of the portrait, if this is the first person of a pair and the coat
   * isn't white.
   */
  coat: string;
  /** Colour of the sleeves. Default: the coat's. */
  sleeves?: string;
  /** Drawn on the front of the coat. */
  trim?: string;
  /** Colour of a skirt or the hem of a robe. */
  skirt?: string;
  /**
   * Bare legs are made by passing a skin colour, as `sleeves` does for bare arms.
   */
  legs: string;
  shoes: string;
  /** Height of the boots. Default: 0, which draws shoes. */
  boots?: number;
}

// --- clothes --------------------------------------------------------------------------------------------------

const hood = (color: string, fur: string) =>
  puff(
    path(
      'M-27 4Q-34 -30 -14 -44Q4 -53 20 -42Q35 -28 26 5L17 4Q22 -18 12 -28Q-2 -35 -15 -26Q-22 -16 -18 4Z',
      color,
    ),
  ) +
  puff(
    path(
      'M-20 5Q-27 -20 -13 -31Q0 -38 14 -30Q25 -18 19 5L13 4Q17 -15 9 -23Q-1 -29 -11 -22Q-18 -13 -14 4Z',
      fur,
    ),
  );
/**
 * The brim comes last, so that it covers the lower edges of the hat and the band, which both end
 * on its middle line at y -34. The head's origin lies at y 82 of the finished picture, so a hat
 * must stay below a height of 82; this one peaks well under that.
 */
const topHat = (color: string, band: string) =>
  puff(path('M-18 -34L-21 -66Q0 -72 21 -66L18 -34Z', color)) +
  path('M-19 -44L-18 -34H18L19 -44Q0 -48 -19 -44Z', band) +
  puff(ellipse(0, -34, 29, 6.5, color));
/**
 * The peak points to the left, the side to which the figures' details are shifted, and is a darker
 * shade of the cap unless given.
 */
const cap = (color: string, peak = dark(color, 0.2)) =>
  puff(path('M-22 -26Q-24 -47 0 -47Q25 -47 22 -24Q0 -33 -22 -26Z', color)) +
  puff(path('M-20 -26Q-38 -26 -37 -20Q-24 -18 -6 -27Z', peak));
/**
 * A finished string and not a function, because it has no colours to choose. The same goes for the
 * bubble, the chef's hat and the other hats without parameters.
 */
const crown =
  puff(path('M-16 -36L-20 -54L-9 -45L0 -58L9 -45L20 -54L16 -36Q0 -41 -16 -36Z', '#ffc93c')) +
  circle(0, -44, 3, '#e8503f');
/**
 * The plume is drawn before the helmet, which hides its root. A wearer should also set `nape` to
 * the metal's colour, as the helmet doesn't cover the back of the head.
 */
const plumed = (color: string, plume: string) =>
  puff(path('M8 -44Q12 -68 32 -62Q44 -52 38 -30Q32 -46 16 -40Z', plume)) +
  puff(path('M-23 -17Q-26 -46 0 -47Q27 -46 24 -12L17 -10L15 -25Q-2 -32 -18 -24Z', color)) +
  line('M-20 -25Q0 -33 18 -25', dark(color, 0.3), 2.4);
/**
 * The fill is clear in the middle and gets denser towards the edge through the alpha digits, so
 * the face remains visible although head() draws the hat last. The small ellipse at y 8 is the
 * ring at the neck.
 */
const bubble =
  ellipse(0, -20, 32, 33, radial(['#ffffff00', [0.7, '#d8f6ff22'], '#bfeaffaa'])) +
  path(
    'M-22 -34Q-14 -47 0 -48',
    'none',
    'stroke="#ffffff" stroke-width="4" stroke-linecap="round" opacity=".85"',
  ) +
  puff(ellipse(0, 8, 20, 6, '#dfe7f5'));
const chef =
  puff(path('M-18 -34Q-34 -46 -24 -58Q-14 -68 0 -63Q14 -68 24 -58Q34 -46 18 -34Z', '#ffffff')) +
  puff(path('M-19 -30L-18 -40H18L19 -30Q0 -35 -19 -30Z', '#f1eef5'));
const captain =
  puff(path('M-27 -36Q-28 -53 0 -53Q28 -53 27 -36Q0 -42 -27 -36Z', '#ffffff')) +
  path('M-22 -28L-23 -37Q0 -43 23 -37L22 -28Q0 -35 -22 -28Z', '#24356b') +
  circle(-4, -37, 4, '#ffc93c');
const hardHat =
  puff(path('M-23 -27Q-24 -52 0 -52Q24 -52 23 -27Z', '#ffc02e')) +
  puff(path('M-31 -24Q0 -36 27 -25Q28 -30 22 -31Q0 -38 -24 -30Z', '#ffd667')) +
  line('M-5 -51Q-8 -40 -7 -34', '#e89a12', 3.5);
/** A cap with long ears. One of them is folded. */
const rabbit = (band: string) =>
  puff(
    path('M-16 -38Q-25 -58 -15 -64Q-6 -62 -5 -41Z', '#ffffff') +
      path('M4 -41Q4 -60 15 -63Q28 -62 32 -47Q22 -51 18 -38Z', '#ffffff'),
  ) +
  path('M-13 -42Q-18 -55 -14 -59Q-9 -56 -8 -43ZM8 -43Q9 -55 15 -58Q20 -58 23 -54Q16 -52 14 -42Z', '#ffb3c0') +
  puff(path('M-24 -22Q-28 -46 0 -48Q28 -46 25 -17L17 -16Q16 -27 0 -30Q-15 -29 -18 -19Z', '#ffffff')) +
  line('M-22 -29Q0 -40 22 -27', band, 4.4) +
  circle(0, -34, 3.6, '#ffc93c');
const headphones =
  line('M-21 -18Q-22 -49 0 -49Q23 -49 21 -16', '#3a3f5c', 5) + puff(ball(20, -16, 7, '#ff5c8a'));
/**
 * Each petal is drawn 5 above the origin and then turned about it in steps of 72 degrees, which
 * spreads five of them evenly. put() moves them to 15, -38, where the yellow centre covers their
 * inner ends.
 */
const flower = (color: string) =>
  [0, 72, 144, 216, 288].map((a) => put(ellipse(0, -5, 3.6, 5, color), 15, -38, a)).join('') +
  circle(15, -38, 3, '#ffe27a');
/**
 * The lenses are slightly transparent and differ in size, the right one being larger. head() draws
 * them over the hair but below the hat.
 */
const glasses =
  circle(-7.6, -15, 6.4, '#1d2440cc') + circle(6, -15, 7, '#1d2440cc') + line('M-2 -16H0', '#1d2440', 2);

/**
 * The details from here to the spots are layers for `trim`, in the coordinates of the torso: the
 * neckline is near y -25 and the belt near -2. They are joined as strings, so a later one covers
 * an earlier one; a belt therefore goes last, over the collar and spots.
 */
const buttons = (color: string) => [-18, -11, -4].map((y) => circle(-2, y, 1.9, color)).join('');
const lapels = (color: string) => path('M-7 -25L-1 -12L7 -25L3 -26L-1 -19L-4 -26Z', color);
const belt = (color: string) => line('M-13 -2Q0 1 13 -2', color, 4.4) + circle(-1, -1, 3, '#ffd75a');
const bib = (color: string) =>
  path('M-8 -20H8V2H-8Z', color) + line('M-8 -20L-10 -25M8 -20L10 -25', color, 3);

/**
 * Wavy at the lower edge to look like fur, and wide enough to cover the upper end of the coat.
 */
const collar = (fur: string) =>
  puff(
    path(
      'M-15 -20Q-17 -26 -10 -27Q0 -30 10 -27Q17 -26 15 -20Q14 -15 9 -17Q6 -12 1 -15Q-4 -11 -7 -16Q-13 -14 -15 -20Z',
      fur,
    ),
  );
/**
 * Each row is x, y and radius. The type checker sees rows of unknown length, hence the exclamation
 * marks; a row with fewer than three numbers would put "undefined" into the drawing.
 */
const spots = (color: string) =>
  [
    [-7, -10, 2],
    [6, -9, 2.3],
    [0, -6, 1.5],
    [8, -3, 1.4],
  ]
    .map(([x, y, r]) => circle(x!, y!, r!, color))
    .join('');
/**
 * Built flat around the origin from a bar and two balls at each end, then tilted by 24 degrees and
 * set on top of the hair.
 */
const bone = put(
  puff(
    line('M-7 0H7', '#fff8e6', 4) +
      [-8, 8].map((x) => ball(x, -2.4, 3, '#fff8e6') + ball(x, 2.4, 3, '#fff8e6')).join(''),
  ),
  9,
  -42,
  -24,
);
const headband = (color: string) =>
  puff(line('M-20 -27Q-2 -35 20 -26', color, 5) + ball(-3, -31, 3.4, '#fff8e6'));

// --- the people -----------------------------------------------------------------------------------------------

const people: Record<string, [Person, Person]> = {
  // For the ages 1 and 2, so the clothes fit a warm land and ice.
  map1: [
    {
      hair: 'wild',
      hairColor: '#7a4426',
      beard: 'full',
      hat: headband('#e0503c'),
      coat: '#eda648',
      sleeves: skins.fair,
      trim: spots('#9a5a24') + collar('#fff3dc') + belt('#7a4426'),
      skirt: '#eda648',
      legs: skins.fair,
      shoes: '#a8764e',
      boots: 6,
    },
    {
      hair: 'long',
      hairColor: '#b5542c',
      hat: bone,
      coat: '#e8785a',
      sleeves: skins.fair,
      trim: spots('#a83f30') + collar('#ffffff') + belt('#7a4426'),
      skirt: '#e8785a',
      legs: skins.fair,
      shoes: '#a8764e',
      boots: 6,
    },
  ],
  map2: [
    {
      hair: 'knot',
      hairColor: '#2c1f2e',
      beard: 'goatee',
      coat: '#2fa88a',
      trim: lapels('#f7ecd0') + belt('#c0392b'),
      skirt: '#2fa88a',
      legs: '#f0e2c4',
      shoes: '#3a2a30',
    },
    {
      hair: 'knot',
      hairColor: '#2c1f2e',
      hat: flower('#ff8ab0'),
      coat: '#f2a0b8',
      trim: lapels('#ffffff') + belt('#c0392b'),
      skirt: '#f7c3d0',
      legs: '#f7c3d0',
      shoes: '#c0392b',
    },
  ],
  map3: [
    {
      hair: 'short',
      hairColor: '#7a4426',
      nape: '#cfd7e8',
      hat: plumed('#cfd7e8', '#e8402f'),
      coat: '#b9c4da',
      trim: path('M-6 -20H6V-8L0 -2L-6 -8Z', '#3f6fd8') + belt('#7a5030'),
      legs: '#8d9ab5',
      shoes: '#6a7590',
    },
    {
      hair: 'long',
      hairColor: '#f2b63c',
      hat: crown,
      coat: '#e0568a',
      trim: belt('#ffd75a'),
      skirt: '#f07aa6',
      legs: '#f07aa6',
      shoes: '#a83a66',
    },
  ],
  map4: [
    {
      hair: 'short',
      hairColor: '#8a4a2a',
      beard: 'moustache',
      hat: topHat('#3b3550', '#c0392b'),
      coat: '#7a4a3a',
      trim: lapels('#ffe9cf') + buttons('#ffc93c'),
      legs: '#4a4660',
      shoes: '#2c2436',
    },
    {
      hair: 'bob',
      hairColor: '#b5542c',
      hat: topHat('#6a4a8a', '#ffc93c'),
      coat: '#8a5aa8',
      trim: lapels('#fff0dc'),
      skirt: '#a678c4',
      legs: '#f7e3cc',
      shoes: '#4a2f5c',
    },
  ],
  map5: [
    {
      hair: 'short',
      hairColor: '#2c1f2e',
      hat: cap('#ff7a2e'),
      coat: '#3a8df0',
      trim: line('M-4 -25V-14M3 -25V-15', '#ffffff', 2.4),
      legs: '#3c4866',
      shoes: '#ffffff',
    },
    {
      hair: 'long',
      hairColor: '#5a3320',
      hat: headphones,
      coat: '#ffd24a',
      trim: path('M-2 -20L1 -13H8L2 -9L4 -2L-2 -6L-8 -2L-6 -9L-12 -13H-5Z', '#ff8a2a'),
      legs: '#4f7fd0',
      shoes: '#ff5c8a',
    },
  ],
  map6: [
    {
      hair: 'short',
      hairColor: '#3a2a40',
      nape: '#5b54d8',
      hat: hood('#5b54d8', '#eaf2ff'),
      coat: '#5b54d8',
      trim: line('M-1 -25V3', '#35e0d0', 3.4),
      legs: '#35407a',
      shoes: '#dfe9ff',
    },
    {
      hair: 'bob',
      hairColor: '#9fd8f5',
      nape: '#e9f2ff',
      hat: hood('#e9f2ff', '#8f86ff'),
      coat: '#dfe9fb',
      trim: line('M-1 -25V3', '#8f6bff', 3.4),
      legs: '#6b7ac0',
      shoes: '#ffffff',
    },
  ],
  map7: [
    {
      hair: 'short',
      hairColor: '#5a3320',
      hat: bubble,
      coat: '#f4efe9',
      trim:
        path('M-7 -17H7V-7H-7Z', '#48c0e0') +
        circle(-3, -12, 2, '#ff5a4a') +
        line('M-13 -1H13', '#ff9a3c', 4),
      legs: '#e6e0dc',
      shoes: '#ff9a3c',
    },
    {
      skin: skins.green,
      hair: 'knot',
      hairColor: '#4fae4a',
      hat: bubble,
      coat: '#ffb45c',
      trim: path('M-7 -17H7V-7H-7Z', '#8a5ae0') + line('M-13 -1H13', '#ffffff', 4),
      legs: '#f09a44',
      shoes: '#ffffff',
    },
  ],
  active_skin1: [
    {
      hair: 'short',
      hairColor: '#5a3320',
      beard: 'moustache',
      hat: chef,
      coat: '#ffffff',
      trim: buttons('#e8503f') + line('M-9 -24Q0 -19 9 -24', '#e8503f', 4),
      legs: '#5a6078',
      shoes: '#2c2436',
    },
    {
      hair: 'bob',
      hairColor: '#c0562c',
      hat: chef,
      coat: '#ff8a7a',
      trim: bib('#ffffff'),
      skirt: '#ffffff',
      legs: '#ffd9c2',
      shoes: '#c0392b',
    },
  ],
  active_skin2: [
    {
      hair: 'short',
      hairColor: '#e9e4ec',
      beard: 'full',
      hat: captain,
      coat: '#2a3f80',
      trim: buttons('#ffc93c') + line('M-12 -4H12', '#ffc93c', 2.4),
      legs: '#f4f1f7',
      shoes: '#1f2747',
    },
    {
      hair: 'bob',
      hairColor: '#2f8fb0',
      hat: captain,
      coat: '#ffffff',
      trim: path('M-9 -25L0 -13L9 -25L9 -20L0 -7L-9 -20Z', '#3a7fe0'),
      skirt: '#3a7fe0',
      legs: '#ffe0c8',
      shoes: '#24356b',
    },
  ],
  active_skin3: [
    {
      skin: skins.tan,
      hair: 'short',
      hairColor: '#3a2420',
      beard: 'full',
      hat: hardHat,
      coat: '#e8503f',
      trim: bib('#3f6fb8'),
      legs: '#3f6fb8',
      shoes: '#8a5a34',
    },
    {
      hair: 'bob',
      hairColor: '#3a2420',
      hat: hardHat,
      coat: '#6ac0a0',
      trim: bib('#ff9a3c'),
      legs: '#ff9a3c',
      shoes: '#8a5a34',
    },
  ],
  active_skin4: [
    {
      hair: 'short',
      hairColor: '#2c1f2e',
      nape: '#ffffff',
      hat: rabbit('#e8402f'),
      coat: '#e8402f',
      trim: collar('#ffffff') + buttons('#ffc93c') + belt('#ffc93c'),
      skirt: '#e8402f',
      legs: '#ffe8b0',
      shoes: '#ffffff',
      boots: 6,
    },
    {
      hair: 'bob',
      hairColor: '#5a3320',
      nape: '#ffffff',
      hat: rabbit('#3fbf9a'),
      coat: '#8fe0c4',
      trim: collar('#ffffff') + belt('#e8402f'),
      skirt: '#c8f2e2',
      legs: '#ffffff',
      shoes: '#e8402f',
    },
  ],
  active_skin5: [
    {
      hair: 'mohawk',
      hairColor: '#ff5ca8',
      face: glasses,
      coat: '#4a3a9a',
      trim: path('M0 -22L3 -14L11 -13L5 -7L7 1L0 -4L-7 1L-5 -7L-11 -13L-3 -14Z', '#ffe27a'),
      legs: '#2c2450',
      shoes: '#ff5ca8',
    },
    {
      hair: 'long',
      hairColor: '#7a5cff',
      face: glasses,
      hat: headphones,
      coat: '#ff6fb5',
      trim: path('M0 -22L3 -14L11 -13L5 -7L7 1L0 -4L-7 1L-5 -7L-11 -13L-3 -14Z', '#ffffff'),
      skirt: '#ff9fd0',
      legs: '#4a3a9a',
      shoes: '#ffffff',
    },
  ],
};

/** Folder → number of the guardian's portrait. */
const icons: Record<string, number> = {
  map1: 1,
  map2: 2,
  map3: 3,
  map4: 4,
  map5: 5,
  map6: 6,
  map7: 8,
  active_skin1: 7,
  active_skin2: 9,
  active_skin3: 10,
  active_skin4: 11,
  active_skin5: 12,
};

/**
 * Returns markup for a head whose origin is at the neck, so body() can place it with a single
 * offset.
 */
function head(person: Person, fromBehind = false): string {
  const { skin = skins.fair, hairColor, nape = hairColor } = person;
  const hat = person.hat ?? '';
  if (fromBehind) {
    // Covers nearly the whole skull with one rounded shape, so neither face nor hairstyle is
    // needed from behind. With a hood or helmet, `nape` gives this shape the colour of the hat,
    // and it reads as part of it.
    const all = puff(blob('-20 -14, -21 -33, -10 -42, 5 -43, 18 -37, 22 -22, 18 -6, 4 0, -10 -1', nape, 0.4));
    return skullOf(skin) + all + hat;
  }
  const [face] = faceOf({ skin, mild: true, brow: dark(hairColor, 0.2) });
  // The order decides what covers what: the hair falls over the face and the beard, glasses lie
  // over the hair, and the hat comes last.
  return (
    skullOf(skin) +
    put(face!, 0, -14) +
    (person.beard ? beard(person.beard, hairColor) : '') +
    hair(person.hair, hairColor) +
    (person.face ?? '') +
    hat
  );
}

/**
 * Joins a figure without its legs, which are pictures of their own. The arm at x 11 is drawn first
 * and disappears partly behind the torso; the one at x -11 comes after it and lies in front. The
 * head goes on top, 22 above the hip, and hides the neck.
 */
function body(person: Person, fromBehind: boolean): string {
  const { skin = skins.fair, coat, sleeves = coat, skirt } = person;
  // Starts at y -6, above the hip, and is drawn before the torso, so that the coat overlaps its
  // upper edge and no gap shows at the waist.
  const hem = skirt ? puff(path('M-12 -6L-17 8Q0 13 17 8L12 -6Z', skirt)) : '';
  const sleeve = (x: number, turn: number) => put(arm(skin, sleeves, 9), x, -19, turn);
  return (
    (fromBehind ? sleeve(11, -8) : sleeve(11, -10)) +
    hem +
    (fromBehind ? puff(blob(trunk, coat, 0.3)) : torso(coat, person.trim ?? '')) +
    sleeve(-11, 10) +
    put(head(person, fromBehind), 0, -22)
  );
}

/** Clips a portrait to its frame, except at the top, where the head may reach out of it. */
const medallion = clip(circle(64, 64, 54, '#000') + rect(0, -20, 128, 84, 0, '#000'));

const pictures: Pictures = {};
for (const [folder, pair] of Object.entries(people)) {
  // The position in the pair gives the number in the name: the first person is customer1, the
  // second customer2.
  pair.forEach((person, i) => {
    const at = `images/customer/${folder}/customer${i + 1}`;
    for (const side of ['front', 'back']) {
      // Moves the hip from the origin to 46, 104, the middle of the width and 8 above the lower
      // edge. The six pictures of a folder, two views and a leg for both people, share a group.
      pictures[`${at}/${side}`] = svg(92, 112, put(body(person, side === 'back'), 46, 104), {
        group: folder,
      });
    }
    pictures[`${at}/leg`] = svg(24, 20, put(leg(person.legs, person.shoes, person.boots), 13, 1), {
      group: folder,
    });
  });
  // A white coat would give a colourless background, so an orange takes its place. This applies to
  // the first person of active_skin1. The comparison is by text, so white has to be written
  // exactly as '#ffffff'.
  const color = pair[0].coat === '#ffffff' ? '#ff9f6a' : pair[0].coat;
  // The portrait shows the first person of the pair, enlarged to 1.45 with the hip at y 125, so
  // the lower body falls at the edge of the disc. The skirt is removed by overriding it with
  // undefined in a copy. The number comes from `icons` and doesn't follow the order of the
  // folders: map7 has 8, active_skin1 has 7. A new folder needs an entry there, or its name ends
  // in "undefined".
  pictures[`images/main/guardian_icon/guardian_icon${icons[folder]}`] = svg(
    128,
    128,
    circle(64, 66, 62, '#7a3f12') +
      circle(64, 63, 62, linear(['#ffe48a', '#f0a22c'])) +
      circle(64, 64, 54, radial([light(color, 0.75), light(color, 0.2)])) +
      `<g clip-path="${medallion}">${put(body({ ...pair[0], skirt: undefined }, false), 64, 125, 0, 1.45)}</g>`,
  );
}
export default pictures;
