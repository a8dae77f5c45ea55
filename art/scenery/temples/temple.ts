/*
 * Turns the record of a temple into pictures: the background, the table, a brazier and its fire.
 * The records hold shapes and colours, while the functions here hold what the temples have in
 * common: sizes, places and the order of the layers. Parts drawn around (0, 0), such as gate,
 * pillar and post, are moved into place here, and the other parts are inserted as they are.
 * `temples` has no entry for age 2, so a caller has to look up 1 for it.
 */
import { dark, ellipse, emoji, light, linear, type Picture, path, radial, rect, svg } from '../../kit';
import { placed, stars } from '../launch';
import { stand } from '../scenery';
import { slab } from '../slab';
import { bronzeAge } from './bronze';
import { castleAge } from './castle';
import { cityAge } from './city';
import { marsAge } from './mars';
import { moonAge } from './moon';
import { gate, horizon, type Temple } from './parts';
import { steamAge } from './steam';
import { stoneAge } from './stone';

/** By age. Age 2 uses the temple of age 1. */
export const temples: Record<number, Temple> = {
  1: stoneAge,
  3: bronzeAge,
  4: castleAge,
  5: steamAge,
  6: cityAge,
  7: moonAge,
  8: marsAge,
};

/** Scale of the gate. Smaller than 1, so that the panel above doesn't cover it. */
const gateScale = 0.94;

/**
 * The field `gate` is renamed to `drawn`, because the body also needs the imported `gate` with the
 * position. Its distance from the horizon shrinks by the same factor as its size: 740 - 140 * 0.94
 * gives y 608.4, so the gate still meets the ground at the same part of the ring. Sky, far land
 * and gate come before the ground, which hides their lower ends.
 */
export function templeBackdrop({
  sky,
  far,
  gate: drawn,
  pillar,
  ground,
  paving,
  floor,
  things,
  table,
}: Temple): Picture {
  // The round floor gets its thickness from the `edge` ellipse, which is larger and 8 lower than
  // the top. The glow around it appends two digits for the opacity to `shine[1]`, so that colour
  // has to be written as # and six digits.
  const [edge, top, inner] = floor;
  const y = horizon + 156;
  return svg(
    1040,
    1640,
    rect(0, 0, 1040, horizon + 40, 0, linear(sky)) +
      stars(1040, 560, 110, 12) +
      far +
      placed(drawn, gate.x, horizon - (horizon - gate.y) * gateScale, gateScale) +
      path(`M0 ${horizon + 10}Q520 ${horizon - 40} 1040 ${horizon + 10}V1640H0Z`, linear(ground)) +
      ellipse(gate.x, horizon - 14, gate.r + 20, 12, '#140a30', 'opacity=".3"') +
      paving +
      // Darkens the lower part of the floor.
      rect(0, horizon + 240, 1040, 660, 0, linear(['#1a0f3c00', '#1a0f3c80'])) +
      ellipse(520, y + 60, 600, 270, radial([`${table.shine[1]}66`, `${table.shine[1]}00`])) +
      ellipse(520, y + 14, 372, 138, '#140a30', 'opacity=".5"') +
      ellipse(520, y, 364, 133, linear([light(edge, 0.15), edge, dark(edge, 0.35)])) +
      ellipse(520, y - 8, 356, 126, linear([light(top, 0.15), top])) +
      ellipse(520, y - 8, 306, 104, linear([inner, dark(inner, 0.18)])) +
      ellipse(520, y - 8, 306, 104, 'none', `stroke="${light(top, 0.55)}" stroke-width="3" opacity=".6"`) +
      placed(pillar, 208, horizon + 74) +
      `<g transform="translate(832 ${horizon + 74}) scale(-1 1)">${pillar}</g>` +
      things.map(([icon, x, foot, size]) => stand(icon, x, foot, size, x > 520)).join(''),
    { alone: true, scale: 1, quality: 82 },
  );
}

/** The table below the drawn cards, 480 x 250. */
export function altar({ table }: Temple, group: string): Picture {
  // The lower slab comes first, so that the upper one stands on it. The light shares the point
  // (240, 78) with the upper slab, and both have to move together.
  const { shine } = table;
  return svg(
    480,
    250,
    ellipse(240, 196, 232, 50, '#160b38', 'opacity=".45"') +
      slab(240, 150, 214, 26, table.foot, table.rim) +
      slab(240, 78, 150, 62, table.top, table.signs) +
      ellipse(240, 78, 106, 24, radial(shine)) +
      ellipse(240, 78, 106, 24, 'none', `stroke="${light(shine[0], 0.3)}" stroke-width="4"`) +
      ellipse(240, 78, 70, 15, '#ffffff', 'opacity=".75"'),
    { group },
  );
}

/** A bowl on a post, 110 x 190. The fire is a separate picture. */
export function brazier({ post, bowl, table }: Temple, group: string): Picture {
  // The post stands at y 178 and the bowl is drawn over its upper end. The bowl reaches down to y
  // 78, so a post has to be at least 100 tall to meet it. `bowl` needs at least one colour, since
  // the opening is a darker shade of the last one.
  return svg(
    110,
    190,
    ellipse(55, 178, 46, 10, '#160b38', 'opacity=".45"') +
      placed(post, 55, 178) +
      path('M8 34H102Q98 76 55 78Q12 76 8 34Z', linear(bowl, -90)) +
      ellipse(55, 34, 47, 11, dark(bowl.at(-1)!, 0.4)) +
      ellipse(55, 35, 38, 7, table.shine[2]),
    { group },
  );
}

/**
 * A temple without `flame` passes undefined as `hue`, as the stone and steam temples do.
 */
export const flame = ({ flame: hue }: Temple, group: string): Picture =>
  emoji('fire', { size: 120, hue, group });
