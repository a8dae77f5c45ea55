/*
 * Builds one strip of the gift history: a heading above a row of three gift panels. It starts with
 * an empty name, and PataBuffHistoryIconUI gets the label and the panels.
 */
import { node, use } from '../../../engine/build';
import { row } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, plainText } from '../../../ui/kit';
import { FastScrollViewCell } from '../../../ui/widgets/fast_scroll_view_cell';
import { giftPanel } from '../../gift_panel';
import { PataBuffHistoryIconUI } from '../../pata/pata_buff_pages';

export default function dungeonBuffHistoryPreviewStrip(): Node {
  const name = plainText('label_name', '', { y: 126, size: 32, color: look.heading });
  // Three panels of 188 and two gaps of 12 take 588, which fits the strip's width of 612.
  const gifts = [1, 2, 3].map((place) => giftPanel(`buff${place}`, { w: 188 }));
  return node(
    'dungeon_buff_history_preview_strip',
    { w: 612, h: 300 },
    use(FastScrollViewCell),
    use(PataBuffHistoryIconUI, { nameLabel: name, buffRootArray: gifts }),
    name,
    row('gifts', { y: -14, spacingX: 12, resize: 'container' }, gifts),
  );
}
