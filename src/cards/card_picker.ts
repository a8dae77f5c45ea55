import { type Content, fill, use } from '../engine/build';
import type { ConcreteComponentClass } from '../engine/component';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import { list, look, patch, popFrame, text } from '../ui/kit';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import type { CardEquipCellUI } from './card_equip_cell_ui';
import { cardSlot } from './card_slot';
import type { CardSlotUI } from './card_slot_ui';

interface PickerParts<T extends CardSlotUI> {
  /** Text keys of the dialog's title and of an empty slot. */
  title: string;
  empty: string;
  /** Component and number of the slots for equipped cards. */
  slot: ConcreteComponentClass<T>;
  slots: number;
  cell: ConcreteComponentClass<CardEquipCellUI>;
  isMultiSelect?: boolean;
  /** Height of the list, not of the dialog. */
  h: number;
  /** Creates the component on the list's node. */
  view: (slots: T[]) => Content;
}

/** Layout of a dialog in which the player chooses the equipped cards: the slots above, and his cards below. */
export function cardPicker<T extends CardSlotUI>(name: string, parts: PickerParts<T>): Node {
  const { title, empty, slots: count, isMultiSelect, h } = parts;
  const top = h / 2 + 148;
  const slots = Array.from({ length: count }, (_, i) =>
    cardSlot(`slot${i + 1}`, parts.slot, {
      x: (i - (count - 1) / 2) * (count > 3 ? 122 : 170),
      w: 108,
      // With several slots for one list, the player chooses only in the list.
      still: isMultiSelect,
    }),
  );
  for (const { emptyCardRoot } of slots) {
    fill(emptyCardRoot!, [text('empty', empty, { y: -50, w: 96, h: 30, size: 22, color: look.white })]);
  }
  const cells = list('scrollview', {
    y: top - 270 - h / 2,
    w: 626,
    h,
    isMultiSelect,
    cell: () => pickerCell(parts.cell),
  });
  fill(cells.node, [parts.view(slots)]);
  const made = popFrame(
    name,
    { title, w: 680, h: h + 296 },
    patch('chosen', 'ui/board', { y: top - 162, w: 630, h: 200 }, slots),
    cells,
  );
  return nameForGuide(made, cells);
}

function pickerCell(view: ConcreteComponentClass<CardEquipCellUI>): Node {
  const { node } = cardSlot('card_cell', view, { w: 142, detailed: true }, use(FastScrollViewCell));
  node.setSize(156, 262);
  return node;
}
