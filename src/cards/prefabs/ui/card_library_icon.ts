/*
 * Builds one cell of the card library's list from the shared card icon.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { FastScrollViewCell } from '../../../ui/widgets/fast_scroll_view_cell';
import { cardIcon } from '../../card_icon';
import { CardLibraryIconUI } from '../../card_library_icon_ui';

export default function cardLibraryIcon(): Node {
  const made = cardIcon('card_library_icon', { w: 142 }, use(FastScrollViewCell), use(CardLibraryIconUI));
  // The cell is 14 wider than the 142 wide card, which keeps neighbours apart.
  made.setSize(156, 216);
  return made;
}
