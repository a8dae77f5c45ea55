import {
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
import { arenas } from './arenas';
import { width as landWidth } from './battlefield';

/** Where the fights of the arena take place, seen from the sand. 1040 x 1640. */
export function colosseum(): Picture {
  const sand = 940;
  const zoom = 1.22;
  // The stands of the battlefield, which end at 560.
  const stands = `<g transform="translate(${n(520 - (landWidth * zoom) / 2)} ${n(sand - 556 * zoom)}) scale(${zoom})">${arenas[12]!.far}</g>`;
  const rings = [330, 560, 800]
    .map((r) =>
      ellipse(520, sand + 210, r, n(r * 0.3), 'none', 'stroke="#ffffff" stroke-width="6" opacity=".22"'),
    )
    .join('');
  const beams = repeat(
    9,
    (i) =>
      `<g transform="rotate(${-80 + i * 20} 520 560)">${path('M520 560L450 -360H590Z', linear(['#ffffff55', '#ffffff00']))}</g>`,
  );
  return svg(
    1040,
    1640,
    rect(0, 0, 1040, 1640, 0, '#45b5ff') +
      stands +
      rect(0, 0, 1040, 620, 0, linear(['#2a86e0', [0.7, '#45b5ff00']])) +
      beams +
      circle(520, 560, 420, radial(['#fffbe0cc', [0.5, '#fff3b055'], '#fff3b000'])) +
      rect(0, sand - 12, 1040, 20, 0, '#8a5a34') +
      rect(0, sand, 1040, 700, 0, linear(['#f6dca6', '#e8bd78', '#c98b4a'])) +
      rect(0, sand, 1040, 46, 0, linear(['#8a5a3466', '#8a5a3400'])) +
      rings,
    { alone: true, scale: 1, quality: 82 },
  );
}

/** The round stone on which the emblem of a division floats. 460 x 200. */
export function podium(): Picture {
  const stone = '#e8c79a';
  const drum = (y: number, w: number, h: number) =>
    path(
      `M${230 - w} ${y}V${y + h}A${w} ${n(w * 0.26)} 0 0 0 ${230 + w} ${y + h}V${y}Z`,
      linear([light(stone, 0.25), stone, dark(stone, 0.3)], -90),
    ) +
    ellipse(230, y, w, n(w * 0.26), light(stone, 0.5)) +
    ellipse(
      230,
      y,
      n(w * 0.93),
      n(w * 0.23),
      'none',
      `stroke="${dark(stone, 0.22)}" stroke-width="3" opacity=".5"`,
    );
  return svg(
    460,
    200,
    ellipse(230, 148, 226, 50, '#5a2b1c', 'opacity=".3"') +
      drum(112, 206, 24) +
      drum(62, 150, 40) +
      line('M81 84A150 39 0 0 0 379 84', '#e8503f', 15) +
      line('M82 81A150 39 0 0 0 378 81', '#ff8a6a', 4) +
      ellipse(230, 62, 100, 22, radial(['#ffffff', '#fff0b0', '#fff0b000'])),
    { group: 'arena_page' },
  );
}
