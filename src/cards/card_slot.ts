import { cardHeight, cardPicture } from '../economy/card_picture';
import { type Content, type NodeProps, node, use } from '../engine/build';
import type { ConcreteComponentClass } from '../engine/component';
import { sprite } from '../engine/components';
import { patch, touchable } from '../ui/kit';
import { cardFragments } from './card_fragments';
import type { CardSlotUI } from './card_slot_ui';
import { usedTag } from './used_tag';

interface SlotProps extends Omit<NodeProps, 'color' | 'h'> {
  w: number;
  /** Also shows the card's name, its fragments below the card, and the green mark when it is selected. */
  detailed?: boolean;
  /** Ignores taps. */
  still?: boolean;
}

/** Layout of a slot for a small card. Returns its component. */
export function cardSlot<T extends CardSlotUI>(
  name: string,
  view: ConcreteComponentClass<T>,
  { w, detailed = false, still = false, ...place }: SlotProps,
  ...content: Content[]
): T {
  const h = cardHeight(w);
  const picture = cardPicture('picture', { w, stars: 'number', nameless: !detailed });
  const fragments = detailed ? cardFragments('fragments', { y: -h / 2 - 16, w: w - 8, h: 28 }) : undefined;
  const select = detailed
    ? usedTag({ x: 14, y: h / 2 - 2, active: false })
    : patch('select', 'images/cards/select', { w: w + 22, h: h + 22, active: false }).node;
  // The mark lies on the card, the light around it lies behind.
  const full = node('card', {}, detailed ? [picture, fragments, select] : [select, picture]);
  const empty = sprite('empty', 'images/cards/empty', { w, h });
  const touch = still ? undefined : touchable('touch', { w, h }, empty, full);
  const slot = use(view, {
    picture,
    fragments,
    notEmptyCardRoot: full,
    emptyCardRoot: empty.node,
    selectNode: select,
    selectButton: touch,
  } as Partial<T>);
  node(name, { ...place, w, h }, slot, touch ?? [empty, full], content);
  return slot;
}
