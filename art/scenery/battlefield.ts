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
import { lands } from './lands/lands';
import { bush, type Place } from './lands/parts';
import { landIcons, seededRandom, skyWithSun } from './scenery';

/**
 * Soldiers must stand out on a battlefield. So the lane is light and plain, and the land behind it is pale. The land in
 * front of it is calm, because buttons lie over it.
 */
export const width = 1440;
export const far = { height: 800, horizon: 670 };
/** `back` and `front` are the edges of the lane, measured from the top of the picture. */
export const ground = { height: 760, back: 100, front: 236 };

function swing(x: number, waves: number, phase: number): number {
  const turn = (x / width) * Math.PI * 2;
  return Math.sin(turn * waves + phase) * 0.65 + Math.sin(turn * (waves + 2) + phase * 2.3) * 0.35;
}

/** The path of a wavy line over the whole width. Repeats horizontally. */
export function wavyLine(y: number, amplitude: number, waves: number, phase = 0): string {
  const points = Array.from(
    { length: 37 },
    (_, i) => `${i * 40} ${n(y + swing(i * 40, waves, phase) * amplitude)}`,
  );
  return `M${points.join('L')}`;
}
export const fillBelow = (edge: string, fill: string, extra = '') =>
  path(`${edge}V${ground.height}H0Z`, fill, extra);

/** Draws icons with the opacity `strength`, so that they look less important than soldiers. */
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

/** A range of hills. `top` returns its y at x. */
function range(y: number, amplitude: number, waves: number, phase: number) {
  return {
    edge: wavyLine(y, amplitude, waves, phase),
    top: (x: number) => y + swing(x, waves, phase) * amplitude,
  };
}

/** Draws things on a range of hills. A thing that is cut off at one side of the picture continues at the other. */
const standOnRange = (top: (x: number) => number, things: Place[], scale: number): string =>
  things
    .flatMap(([x, size, thing]) =>
      [x - width, x, x + width]
        .filter((at) => at > -260 && at < width + 260)
        .map(
          (at) =>
            `<g transform="translate(${n(at)} ${n(top(x) + 4)}) scale(${size * scale} ${Math.abs(size) * scale})">${thing}</g>`,
        ),
    )
    .join('');

/**
 * The sky and three ranges of hills. Farther ranges are paler, so that flying soldiers stand out.
 */
export function battleFar(age: number): Picture {
  const { sky } = ages[age]!;
  const { hills, back, middle, near } = lands[age]!;
  const { height } = far;
  const air = (strength: number) => {
    const full = Math.round(strength * 255)
      .toString(16)
      .padStart(2, '0');
    return rect(
      0,
      0,
      width,
      height,
      0,
      linear([`${sky[1]}00`, [0.3, `${sky[1]}00`], [0.62, `${sky[1]}${full}`]]),
    );
  };
  const rows = [
    { ...range(536, 22, 2, 0.4), things: back, size: 1.25, veil: 0.5 },
    { ...range(620, 18, 3, 2.1), things: middle, size: 1.12, veil: 0.34 },
    { ...range(706, 10, 4, 1.2), things: near, size: 1.1, veil: 0.3 },
  ];
  return svg(
    width,
    height,
    skyWithSun(age, width, height, far.horizon, 0.36, 0.46) +
      rows
        .map(
          ({ edge, top, things, size, veil }, i) =>
            standOnRange(top, things, size) +
            path(`${edge}V${height}H0Z`, linear([light(hills[i]!, 0.16), hills[i]!])) +
            air(veil),
        )
        .join(''),
    { alone: true, scale: 1, quality: 84 },
  );
}

export function battleGround(age: number): Picture {
  const { ground: grass, sky } = ages[age]!;
  const { plants, things } = landIcons[age]!;
  const random = seededRandom(age * 17);
  const { height, back, front } = ground;
  const cold = age === 2 || age === 7;
  const earth = cold ? '#d3e2f2' : mix(grass, age === 8 ? '#ffcf9c' : '#f3d9a4', age === 8 ? 0.55 : 0.74);
  const lip = mix(earth, cold ? '#7f9cc4' : '#8a5a34', 0.42);
  const hedge = bush(mix(light(grass, 0.1), sky[1], 0.12));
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
    fillBelow(
      wavyLine(62, 7, 3, 1),
      linear([
        mix(light(grass, 0.16), sky[1], 0.22),
        [0.12, light(grass, 0.1)],
        [0.4, grass],
        dark(grass, 0.3),
      ]),
    ) +
      repeat(19, (i) => {
        const size = n(0.7 + random() * 0.6);
        return `<g transform="translate(${n(i * 76 + 36 + random() * 30)} ${68 + (i % 3) * 8}) scale(${size})">${hedge}</g>`;
      }) +
      tufts(random, 30, back - 14, 8, 8, mix(grass, dark(grass, 0.3), 0.5)) +
      path(`${wavyLine(front + 7, 5, 4, 0.6)}V${back + 30}H0Z`, lip) +
      path(
        `${wavyLine(back, 4, 5, 2)}V${front - 20}${wavyLine(front, 5, 4, 0.6)
          .replace('M', 'L')
          .split('L')
          .slice(1)
          .reverse()
          .map((point) => `L${point}`)
          .join('')}Z`,
        linear([mix(earth, lip, 0.2), [0.16, light(earth, 0.3)], earth]),
      ) +
      pebbles +
      fillBelow(wavyLine(front + 96, 12, 2, 1.4), dark(grass, 0.1), 'opacity=".5"') +
      fillBelow(wavyLine(front + 210, 14, 1, 3.2), dark(grass, 0.16), 'opacity=".5"') +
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
