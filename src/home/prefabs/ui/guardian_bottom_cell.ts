/*
 * Builds one row of the guardian list: picture on the left, three lines of text in the middle and
 * the state on the right. It carries two components: `FastScrollViewCell` for the list and
 * `HomeManCellUI`, which holds the parts to fill.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText, text } from '../../../ui/kit';
import { FastScrollViewCell } from '../../../ui/widgets/fast_scroll_view_cell';
import { HomeManCellUI } from '../../home_man_cell_ui';

export default function guardianBottomCell(): Node {
  const icon = sprite('icon', '', { x: -212, y: 2, w: 122, h: 122 });
  // The columns don't touch: the picture ends at x -151, the texts span -141 to 89, and the state
  // begins at 121.
  const lines = { x: -26, w: 230 } as const;
  const name = plainText('label_name', '', { ...lines, y: 42, h: 40, size: 33, color: look.heading });
  const attribute = plainText('label_attribute', '', { ...lines, y: 4, h: 32, size: 25, color: look.good });
  const desc = plainText('label_desc', '', { ...lines, y: -40, h: 54, size: 22, color: look.softInk });
  // The button and both state texts share this place, so more than one visible at a time would
  // overlap.
  const state = { x: 196, w: 150, h: 44, size: 29 } as const;
  const choose = button('button_use', { x: 196, w: 150, h: 74, text: 'ui.labelGuardianButtonUse' });
  const used = text('used', 'ui.labelGuardianTips', { ...state, color: look.good });
  const missing = text('not_collected', 'ui.labelGuardianNotCollected', { ...state, color: look.softInk });
  const isNew = patch(
    'new',
    'ui/round_yellow',
    { x: -262, y: 52, w: 58, h: 60 },
    text('label', 'ui.labelTipsNew', { y: 3, size: 27, color: look.white }),
  );
  // The sheet is 10 lower than the cell, which leaves 5 free above and below. The tag for new
  // guardians reaches y 82, above the sheet's edge at 79 but still inside the cell's 84.
  return node(
    'guardian_bottom_cell',
    { w: 592, h: 168 },
    use(FastScrollViewCell),
    use(HomeManCellUI, {
      iconSprite: icon,
      nameLabel: name,
      descLabel: desc,
      attrDescLabel: attribute,
      useButton: choose,
      usedNode: used.node,
      notCollectedNode: missing.node,
      isNewTagNode: isNew.node,
    }),
    patch('back', 'ui/sheet', { w: 588, h: 158 }),
    icon,
    name,
    attribute,
    desc,
    choose,
    used,
    missing,
    isNew,
  );
}
