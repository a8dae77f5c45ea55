/** images/guide/frame: the golden frame around the node that the tutorial explains (nine-patch). */
import { light, type Pictures, rect, svg } from '../kit';

export const bundle = 'game';

const gold = '#ffc53a';
/**
 * The corner radius shrinks with the inset, so all rings share their corner centres. A stroke
 * covers both sides of its line: the glow, inset 6 and width 11, spans 0.5 to 11.5 and just fits.
 */
const ring = (inset: number, width: number, color: string, opacity = 1) =>
  rect(
    inset,
    inset,
    96 - inset * 2,
    96 - inset * 2,
    32 - inset,
    'none',
    `stroke="${color}" stroke-width="${width}" stroke-opacity="${opacity}"`,
  );

const pictures: Pictures = {
  'images/guide/frame': svg(
    96,
    96,
    ring(6, 11, gold, 0.3) + ring(9, 8, '#7a3b0c') + ring(9, 5, gold) + ring(8, 1.5, light(gold, 0.7)),
    { nine: [38, 38, 38, 38] },
  ),
};

export default pictures;
