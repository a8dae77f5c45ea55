/*
 * Lays out an age's card icons in two centred rows of seven and builds the icon for one cell.
 */
import { cardIcon } from '../cards/card_icon';
import { grid } from '../engine/components';
import type { Node } from '../engine/node';

const columns = 7;
const size = 76;
const gap = 7;

/** Space for the cards of an age, up to 14. */
export function ageCardGrid(place: { y: number }): Node {
  // Seven cells with six gaps: 7 * 83 - 7 = 574.
  const w = columns * (size + gap) - gap;
  return grid('card_root', {
    ...place,
    w,
    h: size * 2 + gap,
    spacingX: gap,
    spacingY: gap,
    justify: 'center',
  }).node;
}

export const ageCardIcon = (): Node => cardIcon('card_icon', { w: size });
