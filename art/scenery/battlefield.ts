import { ages, dark, ellipse, light, line, linear, mix, type Picture, path, rect, svg } from '../kit';
import { dice, distance, life, stand } from './scenery';

const width = 1440;
const n = (value: number) => Math.round(value * 10) / 10;

/** Sky and far land behind the lane. */
export const battleFar = (age: number): Picture =>
  svg(
    width,
    760,
    distance(age, width, 760, 560, 0.36) + rect(0, 560, width, 200, 0, light(ages[age].ground, 0.3)),
    {
      alone: true,
      scale: 1,
      quality: 82,
    },
  );

/** A scalloped edge of grass along the lane. */
const turf = (y: number, color: string, side: number) =>
  path(`M0 ${y + side * 12}V${y}${`q24 ${-side * 13} 48 0`.repeat(width / 48)}V${y + side * 12}Z`, color);

/** The lane, with a fringe of trees behind it; soldiers walk 150 to 250 units below the upper edge. */
export function battleGround(age: number): Picture {
  const { ground, sky } = ages[age];
  const random = dice(age * 17);
  const { trees, plants, things } = life[age];
  const earth = age === 2 || age === 7 ? '#c4d8ec' : mix(ground, age === 8 ? '#ffcf9c' : '#f0cf92', 0.7);
  const height = 560;
  const edge = 120;
  const grove = Array.from({ length: 17 }, (_, i) =>
    stand(
      trees[i % trees.length],
      50 + i * 84 + random() * 14,
      edge + 6 + (i % 3) * 7,
      74 + (i % 4) * 13,
      i % 2 === 0,
    ),
  ).join('');
  const grass = (y: number, count: number, size: number) =>
    Array.from({ length: count }, () => {
      const [x, dy] = [20 + random() * (width - 40), random() * 60];
      return line(
        `M${n(x - size)} ${n(y + dy - size)}L${n(x)} ${n(y + dy)}V${n(y + dy - size * 1.5)}M${n(x)} ${n(y + dy)}L${n(x + size)} ${n(y + dy - size)}`,
        dark(ground, 0.28),
        3.5,
        'opacity=".5"',
      );
    }).join('');
  const pebbles = Array.from({ length: 40 }, () =>
    ellipse(
      n(20 + random() * (width - 40)),
      n(edge + 50 + random() * 120),
      n(5 + random() * 8),
      n(3 + random() * 4),
      dark(earth, 0.2),
      'opacity=".45"',
    ),
  ).join('');
  const near = Array.from({ length: 12 }, (_, i) => {
    const set = i % 3 === 1 ? things : plants;
    return stand(
      set[Math.floor(random() * set.length)],
      60 + i * 116 + random() * 40,
      edge + 268 + (i % 3) * 40,
      62 + (i % 3) * 14,
      i % 2 === 1,
    );
  }).join('');
  return svg(
    width,
    height,
    rect(
      0,
      edge - 8,
      width,
      height - edge + 8,
      0,
      linear([mix(ground, sky[1], 0.25), [0.2, light(ground, 0.08)], dark(ground, 0.2)]),
    ) +
      rect(0, edge + 28, width, 172, 0, dark(earth, 0.24)) +
      rect(0, edge + 28, width, 162, 0, linear([light(earth, 0.25), earth])) +
      rect(0, edge + 36, width, 8, 0, light(earth, 0.5), 'opacity=".6"') +
      turf(edge + 27, light(ground, 0.08), -1) +
      turf(edge + 199, dark(ground, 0.02), 1) +
      pebbles +
      grove +
      grass(edge + 210, 46, 9) +
      near,
    { alone: true, scale: 1, quality: 82 },
  );
}
