/*
 * Builds one line of the gift totals, with a name on the left and a value on the right. Both
 * labels start empty and are handed to PataBuffStatCellUI.
 */
import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { look, patch, plainText } from '../../../ui/kit';
import { FastScrollViewCell } from '../../../ui/widgets/fast_scroll_view_cell';
import { PataBuffStatCellUI } from '../../pata/pata_buff_pages';

export default function dungeonBuffListStrip(): Node {
  const name = plainText('label_name', '', {
    x: -264,
    anchor: [0, 0.5],
    w: 340,
    h: 40,
    size: 32,
    align: 'left',
  });
  // Anchored at its right edge, it spans 84 to 264. The name ends at 76, so the boxes stay 8
  // apart.
  const value = plainText('label_value', '', {
    x: 264,
    anchor: [1, 0.5],
    w: 180,
    h: 44,
    size: 36,
    color: look.good,
    align: 'right',
  });
  return node(
    'dungeon_buff_list_strip',
    { w: 612, h: 84 },
    use(FastScrollViewCell),
    use(PataBuffStatCellUI, { nameLabel: name, valueLabel: value }),
    patch('sheet', 'ui/sheet', { w: 600, h: 76 }, name, value),
  );
}
