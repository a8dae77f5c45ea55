import {
  ages,
  circle,
  dark,
  ellipse,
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
import { stands } from './arenas';
import { width as landWidth } from './battlefield';
import { farScenery } from './scenery';
import { slab } from './slab';

/** Colours of the podium and its ribbon. `aside` moves the land sideways, so that its landmark is visible. */
const looks: Record<number, [stone: string, ribbon: string, aside: number]> = {
  1: ['#b08a6c', '#e8833f', -150],
  3: ['#e8c79a', '#e8503f', -90],
  4: ['#b4bccd', '#3f6fd8', -130],
  5: ['#c98a4a', '#7e2f3a', 0],
  6: ['#dbe6f0', '#39a8f0', 0],
  7: ['#a8b4f5', '#35d0d0', -50],
  8: ['#f2e2da', '#ff8a3c', 120],
};

/** The background of the arena's page, 1040 x 1640: the colosseum, with the land of the age behind it. */
export function colosseum(age: number): Picture {
  const sand = 940;
  const zoom = 1.22;
  // The sand begins at y 556 of these stands, and hides what is below.
  const guests = `<g transform="translate(${n(520 - (landWidth * zoom) / 2)} ${n(sand - 556 * zoom)}) scale(${zoom})">${stands}</g>`;
  const zenith = dark(ages[age]!.sky[0], 0.14);
  const rings = [330, 560, 800]
    .map((r) =>
      ellipse(520, sand + 210, r, n(r * 0.3), 'none', 'stroke="#ffffff" stroke-width="6" opacity=".22"'),
    )
    .join('');
  const beams = repeat(
    9,
    (i) =>
      `<g transform="rotate(${-80 + i * 20} 520 560)">${path('M520 560L450 -360H590Z', linear(['#ffffff33', '#ffffff00']))}</g>`,
  );
  return svg(
    1040,
    1640,
    // Larger than on the home page, because the stands hide its lower half.
    `<g transform="translate(${520 + looks[age]![2]} 600) scale(1.36) translate(-520 -590)">${farScenery(age, 1040, 1640, 590)}</g>` +
      rect(0, 0, 1040, 360, 0, linear([zenith, `${zenith}00`])) +
      beams +
      guests +
      circle(520, 560, 420, radial(['#fffbe0cc', [0.5, '#fff3b055'], '#fff3b000'])) +
      rect(0, sand - 12, 1040, 20, 0, '#8a5a34') +
      rect(0, sand, 1040, 700, 0, linear(['#f6dca6', '#e8bd78', '#c98b4a'])) +
      rect(0, sand, 1040, 46, 0, linear(['#8a5a3466', '#8a5a3400'])) +
      rings,
    { alone: true, scale: 1, quality: 82 },
  );
}

/** The round stone below the emblem of a division, 460 x 200. */
export function podium(age: number, group: string): Picture {
  const [stone, ribbon] = looks[age]!;
  return svg(
    460,
    200,
    ellipse(230, 148, 226, 50, '#5a2b1c', 'opacity=".3"') +
      slab(230, 112, 206, 24, stone) +
      slab(230, 62, 150, 40, stone) +
      line('M81 84A150 39 0 0 0 379 84', ribbon, 15) +
      line('M82 81A150 39 0 0 0 378 81', light(ribbon, 0.35), 4) +
      ellipse(230, 62, 100, 22, radial(['#ffffff', '#fff0b0', '#fff0b000'])),
    { group },
  );
}
