/**
 * Pictures of the interface, ui/…: those of the ages 1 and 2, and those that look the same in every age. age_sets.ts has
 * the pictures of later ages.
 */
import { compact } from '../dress/compact';
import { hideSet } from '../dress/hide';
import {
  at,
  circle,
  compose,
  dark,
  emoji,
  light,
  line,
  linear,
  mix,
  outline,
  type Picture,
  path,
  radial,
  rect,
  repeat,
  shadow,
  svg,
} from '../kit';

/**
 * Shared by the check box, spinner, fragment and arrow. It goes through dark and straight into a
 * stroke attribute, so it has to stay a plain colour and can't be a gradient.
 */
const ink = '#5a2b1c';
const gold = '#ffb52e';

export const bundle = 'resources';

/**
 * The rounded ends have a radius of 16, so the 17 pixels kept at the left and right hold them
 * whole. Of 48 x 32 pixels, 14 columns and 2 rows remain to stretch.
 */
const bar = (fill: string) =>
  svg(
    48,
    32,
    rect(0, 0, 48, 32, 16, dark(fill, 0.2)) +
      rect(0, 0, 48, 28, 14, linear([light(fill, 0.28), fill])) +
      rect(8, 5, 32, 7, 3.5, '#ffffff88'),
    {
      nine: [17, 15, 17, 15],
    },
  );

/** Colours of the frame around an item, by quality from 0. */
const qualities = ['#a9b4c4', '#5ccb4a', '#3ba0ff', '#b065f5', '#ffa21f', '#ff4f5e', '#ff7ad9'];
/**
 * The largest corner radius is 26, so borders of 32 keep the corners undistorted and leave 56
 * pixels in the middle to stretch.
 */
const qualityFrame = (color: string) =>
  svg(
    120,
    120,
    rect(0, 4, 120, 116, 26, dark(color, 0.65)) +
      rect(0, 0, 120, 115, 26, dark(color, 0.65)) +
      rect(4, 4, 112, 107, 22, linear([light(color, 0.35), color])) +
      rect(
        10,
        10,
        100,
        95,
        17,
        radial([light(color, 0.72), light(color, 0.3), mix(color, '#2a1440', 0.08)], 0.5, 0.45, 0.75),
      ) +
      path('M10 40 V27 A17 17 0 0 1 27 10 H76 Z', '#ffffff44'),
    { nine: [32, 32, 32, 32] },
  );

const dot = svg(
  44,
  46,
  circle(22, 24, 21, '#7a0f24') +
    circle(22, 22, 21, '#ffffff') +
    circle(22, 22, 17.5, linear(['#ff7a6b', '#f1283f'])) +
    rect(19, 11, 6, 14, 3, '#ffffff') +
    circle(22, 30.5, 3.4, '#ffffff'),
);

/**
 * Both states have the same size and differ in colour, knob position and mark, so one can replace
 * the other without a shift.
 */
const toggleTrack = (on: boolean) => {
  const color = on ? '#5ccb3a' : '#b7a79a';
  // The two positions mirror each other: 84 is 116 - 32. The knob's radius of 27 leaves 5 pixels
  // to the end of the track on either side.
  const x = on ? 84 : 32;
  return svg(
    116,
    64,
    rect(0, 2, 116, 60, 30, dark(color, 0.55)) +
      rect(4, 6, 108, 52, 26, dark(color, 0.12)) +
      rect(4, 10, 108, 48, 24, color) +
      circle(x, 35, 27, dark(color, 0.55)) +
      circle(x, 31, 27, dark(color, 0.45)) +
      circle(x, 31, 24, linear(['#ffffff', '#f1e6d8'])) +
      (on
        ? line(`M${x - 10} 31 L${x - 3} 39 L${x + 11} 23`, color, 7)
        : line(`M${x - 8} 31 H${x + 8}`, color, 7)),
  );
};

const checkBox = (on: boolean) =>
  svg(
    56,
    58,
    rect(0, 2, 56, 56, 16, dark(ink, 0.3)) +
      rect(0, 0, 56, 55, 16, ink) +
      rect(4, 4, 48, 47, 12, on ? '#5ccb3a' : '#fff9ec') +
      (on ? line('M15 28 L25 38 L42 17', '#ffffff', 8) : ''),
  );

/**
 * Eight dots in a ring that grow from white to gold. The last has a radius of 5 + 7 * 1.3 = 14.1,
 * or 17.6 with its rim. On a ring of radius 42 it reaches 59.6 from the centre, just within the 60
 * available.
 */
const spinner = svg(
  120,
  120,
  repeat(8, (i) => {
    // Sine for x and minus cosine for y put dot 0 at the top and go clockwise: dot 2 is at the
    // right, at 102, 60.
    const angle = (i * Math.PI) / 4;
    const r = 5 + i * 1.3;
    const x = 60 + Math.sin(angle) * 42;
    const y = 60 - Math.cos(angle) * 42;
    return (
      circle(x, y, r + 3.5, ink) +
      circle(x, y, r, mix('#ffffff', gold, i / 7)) +
      circle(x - r * 0.3, y - r * 0.35, r * 0.28, '#ffffff')
    );
  }),
);

/**
 * Twelve wedges, one every 30 degrees. Each is 68 wide at a distance of 240, which is about 16
 * degrees, so gaps of about 14 degrees stay between them.
 */
const rays = svg(
  480,
  480,
  repeat(
    12,
    (i) => `<path d="M240 240 L206 0 H274 Z" transform="rotate(${i * 30} 240 240)" fill="${radialRay()}"/>`,
  ),
  { scale: 1 },
);
/**
 * This has to stay a function declaration: `rays` calls it further up while the module loads, and
 * a const would not be initialised by then.
 */
function radialRay(): string {
  return linear(['#fff3a000', '#fff3a0cc']);
}

/** Shows how an offer is paid: a white icon on a tile that is visible on buttons of any colour. */
const paymentIcon = (colors: string[], sign: string) =>
  svg(60, 52, rect(0, 2, 60, 50, 13, '#40204a') + rect(3, 3, 54, 44, 11, linear(colors)) + sign);
/**
 * Attributes for a path, not a colour. The wide stroke with round joins softens the corners of the
 * triangles.
 */
const white = 'stroke="#ffffff" stroke-width="5" stroke-linejoin="round"';
const video = paymentIcon(['#ff8c7d', '#f5434f'], path('M23 13 L43 25 L23 37 Z', '#ffffff', white));
const share = paymentIcon(
  ['#7fd0ff', '#2f8df0'],
  path('M33 12 L46 22 L33 32 Z', '#ffffff', white) + line('M33 22 Q17 22 15 37', '#ffffff', 8),
);
const plus = svg(
  44,
  46,
  circle(22, 24, 21, '#1f5c1c') +
    circle(22, 21.5, 21, '#1f5c1c') +
    circle(22, 21.5, 18, linear(['#93ea5f', '#4dbb30'])) +
    line('M22 12 V31 M12.5 21.5 H31.5', '#ffffff', 6.5),
);
/**
 * The same triangle twice. Half of each stroke lies outside the shape, 6 and 2 pixels, so a dark
 * rim of 4 stays visible around the gold.
 */
const arrow = svg(
  48,
  56,
  path('M12 8 L38 28 L12 48 Z', '#ffffff', `stroke="${ink}" stroke-width="12" stroke-linejoin="round"`) +
    path('M12 8 L38 28 L12 48 Z', gold, `stroke="${gold}" stroke-width="4" stroke-linejoin="round"`),
);

/**
 * With equal names the later entry wins, so an entry written out below the hide set replaces a
 * picture of that set. The position in `qualities` becomes part of the name, ui/quality0 to
 * ui/quality6, so a colour inserted in the middle renames those after it.
 */
const pictures: Record<string, Picture> = {
  'ui/white': svg(8, 8, rect(0, 0, 8, 8, 0, '#ffffff'), { nine: [3, 3, 3, 3] }),
  ...Object.fromEntries(Object.entries(compact(hideSet())).map(([file, picture]) => [`ui/${file}`, picture])),
  'ui/bar_green': bar('#62d63c'),
  'ui/bar_yellow': bar('#ffb81f'),
  'ui/bar_blue': bar('#3ba9ff'),
  'ui/bar_red': bar('#ff5a4d'),
  'ui/toggle_on': toggleTrack(true),
  'ui/toggle_off': toggleTrack(false),
  'ui/check_on': checkBox(true),
  'ui/check_off': checkBox(false),
  'ui/reddot': dot,
  'ui/spinner': spinner,
  'ui/rays': rays,
  'ui/plus': plus,
  'ui/fragment': outline(emoji('puzzle-piece', { size: 42, saturate: 1.3 }), { color: ink, width: 3 }),
  'ui/arrow': arrow,
  'ui/way_video': video,
  'ui/way_share': share,
  'ui/lock': shadow(emoji('locked', { size: 56 }), { margin: 4 }),
  'ui/done': shadow(emoji('check-mark-button', { size: 56 }), { margin: 4 }),
  'ui/empty': compose(200, 180, [
    at(emoji('file-folder', { size: 130 }), 100, 100),
    at(emoji('magnifying-glass-tilted-left', { size: 76 }), 145, 130),
  ]),
  ...Object.fromEntries(qualities.map((color, i) => [`ui/quality${i}`, qualityFrame(color)])),
};

// Changes the picture objects themselves and replaces any quality set earlier, also in the hide
// set. An atlas takes the highest quality among its pictures, so one without this value would
// raise its whole page to 86.
for (const picture of Object.values(pictures)) picture.quality = 83;
export default pictures;
