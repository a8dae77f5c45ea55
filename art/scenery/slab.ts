import { dark, ellipse, light, linear, n, path } from '../kit';

/** A round slab of stone, seen slightly from above. (x, y) is the middle of its top. `side` is drawn on its edge. */
export const slab = (x: number, y: number, w: number, h: number, color: string, side = ''): string =>
  path(
    `M${x - w} ${y}V${y + h}A${w} ${n(w * 0.25)} 0 0 0 ${x + w} ${y + h}V${y}Z`,
    linear([light(color, 0.1), [0.4, color], dark(color, 0.4)], -90),
  ) +
  side +
  ellipse(x, y, w, n(w * 0.25), linear([light(color, 0.5), light(color, 0.2)])) +
  ellipse(
    x,
    y,
    n(w * 0.95),
    n(w * 0.22),
    'none',
    `stroke="${light(color, 0.7)}" stroke-width="3" opacity=".6"`,
  );
