/*
 * Draws the picture of a building from its type, age and step as a string of SVG. The parts are
 * joined in painting order, so later ones cover earlier ones. They are drawn around an origin in
 * the middle of the ground, with negative y going up, and only the last call moves that origin
 * into the picture. Step 0 shows a building site. Higher steps show the plan of the type in the
 * material of the age, on a plot that grows with the step.
 */
import {
  ages,
  at,
  blur,
  compose,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  type Picture,
  radial,
  rect,
} from '../kit';
import { materials } from './materials';
import { icon, plans, when } from './plans';

const width = 240;
const height = 256;
/** Distance of the ground from the top of the picture. */
const foot = 224;

/** Icons that show what a building is for, by type (from 1) and age (from 1). */
const typeIcons: string[][] = [
  [],
  ['', 'fire', 'meat-on-bone', 'amphora', 'shield', 'fountain', 'fountain', 'satellite-antenna', 'rocket'],
  [
    '',
    'grapes',
    'meat-on-bone',
    'sheaf-of-rice',
    'bread',
    'canned-food',
    'shopping-cart',
    'leafy-green',
    'potted-plant',
  ],
  [
    '',
    'pick',
    'pick',
    'pick',
    'hammer-and-pick',
    'hammer-and-pick',
    'construction',
    'gem-stone',
    'gem-stone',
  ],
  ['', 'axe', 'axe', 'dagger', 'crossed-swords', 'nut-and-bolt', 'automobile', 'robot', 'rocket'],
  ['', 'wood', 'wood', 'droplet', 'sheaf-of-rice', 'rock', 'high-voltage', 'battery', 'battery'],
  [
    '',
    'moai',
    'moai',
    'scroll',
    'balance-scale',
    'balance-scale',
    'balance-scale',
    'ballot-box-with-ballot',
    'globe-showing-asia-australia',
  ],
  ['', 'herb', 'herb', 'teapot', 'alembic', 'syringe', 'ambulance', 'dna', 'dna'],
  ['', 'drum', 'drum', 'kite', 'beer-mug', 'carousel-horse', 'ice-cream', 'video-game', 'alien-monster'],
  [
    '',
    'moai',
    'snowman',
    'musical-score',
    'violin',
    'framed-picture',
    'graduation-cap',
    'crystal-ball',
    'ringed-planet',
  ],
];

/**
 * Four layers from back to front. The ground ends 5 units above the lower end of the dark ellipse,
 * which leaves a visible edge. With a rim, the ground shrinks by 5 at each side so that the rim
 * shows around it.
 */
function plot(age: number, half: number, rim = ''): string {
  const { ground } = ages[age];
  return (
    ellipse(0, 4, half + 10, 22, '#2a1440', `opacity=".28" filter="${blur(5)}"`) +
    ellipse(0, 1, half, 19, rim ? dark(rim, 0.3) : dark(ground, 0.28)) +
    (rim && ellipse(0, -2, half, 18.5, linear([light(rim, 0.45), rim], -90))) +
    ellipse(0, -3, rim ? half - 5 : half, rim ? 15.5 : 18, linear([light(ground, 0.3), ground]))
  );
}

/** An empty plot: a fence, a sign, materials and tools. */
function site(type: number, age: number): string {
  const { trim, ground } = ages[age];
  const wood = age >= 6 ? '#f2b23a' : light(trim, 0.25);
  const post = (x: number, y: number) =>
    rect(x - 4.5, y - 34, 9, 36, 4, linear([light(wood, 0.4), wood, dark(wood, 0.25)], -90));
  // The rails run from the first to the last post, so `xs` must go from left to right. Posts come
  // later and cover the rails.
  const fence = (y: number, xs: number[]) =>
    [12, 25].map((up) => line(`M${xs[0]} ${y - up}H${xs.at(-1)}`, dark(wood, 0.18), 6)).join('') +
    xs.map((x) => post(x, y)).join('');
  return (
    fence(-10, [-66, -33, 0, 33, 66]) +
    ellipse(0, 0, 62, 12, dark(ground, 0.38)) +
    ellipse(0, 2, 56, 9, dark(ground, 0.52)) +
    icon(age >= 5 ? 'brick' : age === 3 || age === 4 ? 'rock' : 'wood', -42, 8, 40) +
    icon(age >= 6 ? 'building-construction' : 'hammer', 44, 8, 40) +
    line('M0 6V-40', dark(wood, 0.3), 8) +
    rect(-31, -78, 62, 50, 12, dark(wood, 0.45)) +
    rect(-28, -76, 56, 43, 9, linear(['#fff7e2', '#f3dcb0'])) +
    at(emoji(typeIcons[type][age], { size: 32 }), 0, -55, { width: 35 })
  );
}

/**
 * `step` must be a whole number from 0 to 6, because the tables for rim and scale have seven
 * entries. `type` and `age` count from 1.
 */
export function building(type: number, age: number, step: number): Picture {
  // Step 6 gives 108. The shadow of the plot adds 10, so it reaches 118 of the 120 units on each
  // side before its blur. A larger factor needs a wider picture.
  const half = 66 + step * 7;
  const typeIcon = typeIcons[type][age];
  const body =
    step === 0
      ? plot(age, 82) + site(type, age)
      : plot(age, half, ['', '', '', '', '#c9c3d2', '#c9c3d2', '#ffc02e'][step]) +
        when(
          step >= 5,
          ellipse(
            0,
            -70,
            116,
            84,
            radial([
              [0, '#fff3a855'],
              [1, '#fff3a800'],
            ]),
          ),
        ) +
        `<g transform="scale(${[1, 1.2, 1.1, 1, 0.95, 0.95, 0.95][step]})">${plans[type]({ m: materials[age], age, step })}</g>` +
        icon(typeIcon, -half + 26, 12, 27 + step * 1.6) +
        when(step >= 4, icon(typeIcon, half - 22, 13, 25 + step * 1.6, true)) +
        // Not higher than the glow, because the game places the bubble with the points to collect at the top of the
        // visible picture.
        when(step >= 6, icon('sparkles', -90, -124, 30), icon('sparkles', 92, -106, 24, true));
  // The origin lands at (120, 224), which leaves 32 units below the ground for the edge and shadow
  // of the plot.
  return compose(width, height, [`<g transform="translate(${width / 2} ${foot})">${body}</g>`], {
    scale: 1.5,
    // Buildings of a home mostly have similar steps. So a player needs only a few of these atlases at once.
    group: `age${age}-${step}`,
    quality: 80,
  });
}
