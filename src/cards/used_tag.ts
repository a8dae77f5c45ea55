import type { NodeProps } from '../engine/build';
import type { Node } from '../engine/node';
import { look, patch, text } from '../ui/kit';

/** The green mark of a card that goes to battle. */
export const usedTag = (place: NodeProps): Node =>
  patch(
    'used',
    'images/cards/used',
    { ...place, w: 92, h: 36 },
    text('label', 'ui.labelCardsUseTag', { y: 1, w: 84, h: 30, size: 22, color: look.white }),
  ).node;
