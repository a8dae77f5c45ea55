/**
 * The screen of a battle, images/battle/…
 *
 *   gold                              icon of the gold in a battle
 *   soldier1 … 3, soldier_cover       buttons that buy soldiers, by quality (blue, purple, orange), and their cooldown
 *   skill, skill_ready                button of a skill, and its light when the skill is ready
 *   speed1, speed2, settings          small round buttons
 *   front_back, front_player, front_enemy, fight, tip_player, tip_enemy      the bar that shows how far each side is
 *   round_player, round_enemy         background of the players' portraits in the arena
 *   life_back, life                   health bar above soldiers and bases. `life` is white, so that it can be tinted.
 *   shadow_player, shadow_enemy       on the ground below a soldier
 *   warning, warning_edge             band that announces a big wave, and red light at the edges of the screen
 */
import {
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
  repeat,
  shadow,
  svg,
} from '../kit';
import { coin } from './icons';

const ink = '#2a1440';
const blue = '#2f86ff';
const red = '#f03a3a';
const group = 'battle_screen';

/** The square hole of an old Chinese coin. */
const hole = compose(100, 100, [
  rect(26, 22, 48, 48, 8, '#b06a0c') +
    rect(26, 28, 48, 44, 8, '#fff0a8') +
    rect(32, 30, 36, 36, 5, '#7a4408'),
]);
const gold = { ...coin(hole), group };

const card = (color: string): Picture =>
  svg(
    128,
    156,
    rect(0, 4, 128, 152, 26, dark(color, 0.65)) +
      rect(0, 0, 128, 151, 26, dark(color, 0.65)) +
      rect(4, 4, 120, 142, 22, linear([light(color, 0.45), color])) +
      rect(10, 10, 108, 100, 17, dark(color, 0.35)) +
      rect(10, 12, 108, 98, 17, radial([light(color, 0.82), light(color, 0.35)], 0.5, 0.4, 0.72)) +
      rect(10, 114, 108, 28, 14, dark(color, 0.62)) +
      rect(10, 116, 108, 26, 13, dark(color, 0.5)),
    { group },
  );

const skill = svg(
  120,
  124,
  circle(60, 64, 59, dark('#f0a21c', 0.75)) +
    circle(60, 60, 59, dark('#f0a21c', 0.6)) +
    circle(60, 60, 55, linear(['#fff0a8', '#ffc02e', '#e08a12'])) +
    circle(60, 60, 46, '#3a2050') +
    circle(60, 61, 44, radial(['#8f78e8', '#4a35a0'], 0.5, 0.4, 0.6)),
  { group },
);

const button = (color: string, sign: string): Picture =>
  svg(
    76,
    80,
    circle(38, 42, 37, dark(color, 0.6)) +
      circle(38, 38, 37, dark(color, 0.6)) +
      circle(38, 38, 33, linear([light(color, 0.3), color])) +
      ellipse(38, 21, 21, 10, '#ffffff55') +
      `<g transform="translate(0 2)" opacity=".45">${sign.replaceAll('#ffffff', ink)}</g>${sign}`,
    { group },
  );
const chevron = (x: number) =>
  path(
    `M${x} 24L${x + 17} 38L${x} 52Z`,
    '#ffffff',
    'stroke="#ffffff" stroke-width="5" stroke-linejoin="round"',
  );

const gear =
  ['M38 21V55', 'M21 38H55', 'M26 26L50 50', 'M50 26L26 50']
    .map((tooth) => line(tooth, '#ffffff', 8))
    .join('') +
  circle(38, 38, 13, '#ffffff') +
  circle(38, 38, 5.5, '#8f6be8');

const bar = (fill: string, height: number): Picture =>
  svg(
    height * 2,
    height,
    rect(0, 0, height * 2, height, height / 2, dark(fill, 0.2)) +
      rect(0, 0, height * 2, height * 0.84, height * 0.42, linear([light(fill, 0.35), fill])) +
      rect(height * 0.4, height * 0.16, height * 1.2, height * 0.24, height * 0.12, '#ffffff99'),
    { nine: [height * 0.75, height / 2 - 1, height * 0.75, height / 2 - 1], group },
  );
const groove = (height: number, edge: number): Picture =>
  svg(
    height * 2,
    height,
    rect(0, 0, height * 2, height, height / 2, ink) +
      rect(edge, edge, height * 2 - edge * 2, height - edge * 2, height / 2 - edge, '#57406a'),
    { nine: [height * 0.75, height / 2 - 1, height * 0.75, height / 2 - 1], group },
  );

/** A round marker that points down to the bar. */
const tip = (color: string): Picture =>
  svg(
    44,
    54,
    path(
      'M14 38L22 52L30 38Z',
      dark(color, 0.5),
      `stroke="${dark(color, 0.5)}" stroke-width="4" stroke-linejoin="round"`,
    ) +
      circle(22, 22, 21, dark(color, 0.5)) +
      circle(22, 22, 18, linear([light(color, 0.5), color])),
    { group },
  );

const round = (color: string): Picture =>
  svg(
    100,
    100,
    circle(50, 50, 50, dark(color, 0.6)) +
      circle(50, 50, 45, light(color, 0.65)) +
      circle(50, 50, 40, linear([light(color, 0.4), color])),
    { group },
  );

/** The ellipse below a soldier, in the colour of its side. */
const ground = (color: string): Picture =>
  svg(
    100,
    34,
    ellipse(
      50,
      17,
      50,
      17,
      radial([`${dark(color, 0.45)}cc`, [0.62, `${dark(color, 0.25)}aa`], `${color}00`]),
    ) + ellipse(50, 17, 40, 12.5, 'none', `stroke="${light(color, 0.15)}" stroke-width="4" opacity=".8"`),
    { group },
  );

const stripes = repeat(19, (i) => path(`M${i * 44 - 40} 0h22l-16 16h-22Z`, '#ffd23a'));
const warning = svg(
  720,
  150,
  rect(
    0,
    0,
    720,
    150,
    0,
    linear(
      [`${red}00`, `${dark(red, 0.1)}ee`, `${dark(red, 0.25)}f4`, `${dark(red, 0.1)}ee`, `${red}00`],
      -90,
    ),
  ) +
    `<g opacity=".95"><g transform="translate(0 8)">${rect(0, 0, 720, 16, 0, ink)}${stripes}</g><g transform="translate(0 126)">${rect(0, 0, 720, 16, 0, ink)}${stripes}</g></g>`,
  { group, scale: 1.5 },
);
const danger = svg(
  160,
  160,
  rect(
    0,
    0,
    160,
    160,
    0,
    radial(
      [
        [0.6, `${red}00`],
        [1, `${red}cc`],
      ],
      0.5,
      0.5,
      0.72,
    ),
  ),
  { nine: [78, 78, 78, 78], scale: 1, group },
);

const pictures: Pictures = {
  gold,
  soldier1: card('#3ba0ff'),
  soldier2: card('#b065f5'),
  soldier3: card('#ffa21f'),
  soldier_cover: svg(108, 98, rect(0, 0, 108, 98, 17, `${ink}b8`), { group }),
  skill,
  skill_ready: svg(
    160,
    160,
    circle(
      80,
      80,
      80,
      radial([
        [0.55, '#fff3a000'],
        [0.72, '#fff3a0ff'],
        [1, '#ffc02e00'],
      ]),
    ),
    {
      group,
      scale: 1,
    },
  ),
  speed1: button('#2f9df4', chevron(30)),
  speed2: button('#ff9a24', chevron(20) + chevron(39)),
  settings: button('#8f6be8', gear),
  front_back: groove(28, 4),
  front_player: bar(blue, 20),
  front_enemy: bar(red, 20),
  fight: shadow(emoji('crossed-swords', { size: 56, group }), { y: 3, blur: 2 }),
  tip_player: tip(blue),
  tip_enemy: tip(red),
  round_player: round(blue),
  round_enemy: round(red),
  life_back: groove(12, 2),
  life: bar('#ffffff', 8),
  shadow_player: ground(blue),
  shadow_enemy: ground(red),
  warning,
  warning_edge: danger,
};

export default Object.fromEntries(
  Object.entries(pictures).map(([name, picture]) => [`images/battle/${name}`, picture]),
);
