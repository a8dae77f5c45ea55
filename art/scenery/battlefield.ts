import {
  ages,
  at,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  mix,
  n,
  type Picture,
  path,
  rect,
  repeat,
  svg,
} from '../kit';
import { cloud, dice, distance, life } from './scenery';

/**
 * A battlefield is a stage: whoever fights on it must stand out. So the lane is light and plain, what grows behind it
 * pales into the distance, and before it lies quiet ground on which buttons can stand.
 */
export const width = 1440;
export const far = { height: 800, horizon: 670 };
/** Heights in the picture of the ground, from its upper edge: the lane's edges, its middle between them. */
export const ground = { height: 760, back: 100, front: 236 };

/** A line that sways along the whole width and goes on with itself. */
export function sway(y: number, reach: number, waves: number, late = 0): string {
  const points = Array.from({ length: 37 }, (_, i) => {
    const turn = (i / 36) * Math.PI * 2;
    const up = Math.sin(turn * waves + late) * 0.65 + Math.sin(turn * (waves + 2) + late * 2.3) * 0.35;
    return `${i * 40} ${n(y + up * reach)}`;
  });
  return `M${points.join('L')}`;
}
export const below = (edge: string, fill: string, extra = '') =>
  path(`${edge}V${ground.height}H0Z`, fill, extra);

/** Things that grow or lie about, paled so that they stay behind the fight. */
export const scatter = (
  names: string[],
  count: number,
  place: (i: number) => { x: number; y: number; size: number },
  strength: number,
): string =>
  `<g opacity="${strength}">${repeat(count, (i) => {
    const [name, hue] = names[i % names.length]!.split(' ');
    const { x, y, size } = place(i);
    return at(emoji(name!, { size: 32, hue: hue ? Number(hue) : undefined }), n(x), n(y - size / 2), {
      width: n(size),
      flip: i % 3 === 1,
    });
  })}</g>`;

const tufts = (random: () => number, count: number, top: number, room: number, size: number, color: string) =>
  Array.from({ length: count }, () => {
    const [x, y] = [24 + random() * (width - 48), top + random() * room];
    const s = size * (0.7 + random() * 0.6);
    return line(
      `M${n(x - s * 0.8)} ${n(y - s * 0.8)}Q${n(x - s * 0.3)} ${n(y - s * 0.4)} ${n(x)} ${n(y)}Q${n(x - s * 0.1)} ${n(y - s)} ${n(x + s * 0.1)} ${n(y - s * 1.4)}M${n(x)} ${n(y)}Q${n(x + s * 0.3)} ${n(y - s * 0.5)} ${n(x + s)} ${n(y - s * 0.8)}`,
      color,
      3,
    );
  }).join('');

/** Sky and far land. */
export function battleFar(age: number): Picture {
  const { sky, ground: grass } = ages[age]!;
  const { trees } = life[age]!;
  const random = dice(age * 5 + 2);
  const { height, horizon } = far;
  const clouds =
    age === 8
      ? ''
      : [
          [170, 330, 210],
          [560, 270, 150],
          [900, 390, 240],
          [1290, 300, 130],
        ]
          .map(
            ([x, y, size]) =>
              `<g transform="translate(${x! - size! / 2} ${y})" opacity="${age === 7 ? 0.22 : 0.6}">${cloud(size!, sky[1])}</g>`,
          )
          .join('');
  const meadow = (y: number, waves: number, late: number, color: string) =>
    path(`${sway(y, 9, waves, late)}V${height}H0Z`, linear([light(color, 0.14), color]));
  return svg(
    width,
    height,
    distance(age, width, height, horizon, 0.36, 0.54) +
      clouds +
      meadow(horizon - 3, 2, 0.4, mix(grass, sky[1], 0.5)) +
      scatter(
        trees,
        26,
        (i) => ({ x: 24 + i * 54 + random() * 20, y: horizon + 20 + (i % 3) * 5, size: 26 + (i % 4) * 5 }),
        0.42,
      ) +
      meadow(horizon + 34, 3, 2.1, mix(grass, sky[1], 0.34)),
    { alone: true, scale: 1, quality: 84 },
  );
}

/** The lane between two borders of grass. */
export function battleGround(age: number): Picture {
  const { ground: grass, sky } = ages[age]!;
  const { trees, plants, things } = life[age]!;
  const random = dice(age * 17);
  const { height, back, front } = ground;
  const cold = age === 2 || age === 7;
  const earth = cold ? '#d3e2f2' : mix(grass, age === 8 ? '#ffcf9c' : '#f3d9a4', age === 8 ? 0.55 : 0.74);
  const lip = mix(earth, cold ? '#7f9cc4' : '#8a5a34', 0.42);
  const pebbles = Array.from({ length: 34 }, () =>
    ellipse(
      n(20 + random() * (width - 40)),
      n(back + 14 + random() * (front - back - 30)),
      n(4 + random() * 9),
      n(2 + random() * 3),
      random() > 0.5 ? light(earth, 0.4) : mix(earth, lip, 0.3),
      'opacity=".55"',
    ),
  ).join('');
  return svg(
    width,
    height,
    below(
      sway(62, 7, 3, 1),
      linear([
        mix(light(grass, 0.16), sky[1], 0.22),
        [0.12, light(grass, 0.1)],
        [0.4, grass],
        dark(grass, 0.3),
      ]),
    ) +
      scatter(
        trees,
        15,
        (i) => ({ x: 44 + i * 93 + random() * 34, y: 76 + (i % 3) * 6, size: 54 + (i % 4) * 8 }),
        0.55,
      ) +
      tufts(random, 30, back - 14, 8, 8, mix(grass, dark(grass, 0.3), 0.5)) +
      path(`${sway(front + 7, 5, 4, 0.6)}V${back + 30}H0Z`, lip) +
      path(
        `${sway(back, 4, 5, 2)}V${front - 20}${sway(front, 5, 4, 0.6)
          .replace('M', 'L')
          .split('L')
          .slice(1)
          .reverse()
          .map((point) => `L${point}`)
          .join('')}Z`,
        linear([mix(earth, lip, 0.2), [0.16, light(earth, 0.3)], earth]),
      ) +
      pebbles +
      below(sway(front + 96, 12, 2, 1.4), dark(grass, 0.1), 'opacity=".5"') +
      below(sway(front + 210, 14, 1, 3.2), dark(grass, 0.16), 'opacity=".5"') +
      tufts(random, 44, front + 14, 40, 10, dark(grass, 0.16)) +
      tufts(random, 40, front + 70, 330, 13, dark(grass, 0.26)) +
      scatter(
        [...plants, things[0]!],
        9,
        (i) => ({ x: 70 + i * 160 + random() * 60, y: front + 74 + (i % 3) * 58, size: 38 + (i % 3) * 6 }),
        0.5,
      ) +
      rect(0, height - 260, width, 260, 0, linear([`${dark(grass, 0.4)}00`, `${dark(grass, 0.4)}99`])),
    { alone: true, scale: 1, quality: 84 },
  );
}
