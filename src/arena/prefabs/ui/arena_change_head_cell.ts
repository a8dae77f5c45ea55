/*
 * Builds one portrait of the list: a touch area that holds the frame, the picture and the
 * selection mark. The picture starts empty, because PlayerHeadCellUI sets it from the guardian.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, patch, text, touchable } from '../../../ui/kit';
import { FastScrollViewCell } from '../../../ui/widgets/fast_scroll_view_cell';
import { PlayerHeadCellUI } from '../../player_head_cell_ui';

export default function arenaChangeHeadCell(): Node {
  const head = sprite('head', '', { y: 2, w: 124, h: 124 });
  // Starts hidden. PlayerHeadCellUI switches the whole node, so the frame and the tag appear
  // together.
  const chosen = node(
    'selected',
    { active: false },
    patch('frame', 'images/cards/select', { w: 156, h: 156 }),
    patch(
      'tag',
      'images/cards/used',
      { y: -62, w: 104, h: 38 },
      text('label', 'ui.labelArenaChangeHeadTips', { y: 1, w: 92, h: 32, size: 24, color: look.white }),
    ),
  );
  const touch = touchable(
    'touch',
    { w: 144, h: 144 },
    patch('frame', 'ui/quality1', { w: 140, h: 140 }),
    head,
    chosen,
  );
  return node(
    'arena_change_head_cell',
    { w: 176, h: 172 },
    use(FastScrollViewCell),
    use(PlayerHeadCellUI, { sprite: head, nodeSelected: chosen, clickButton: touch }),
    touch,
  );
}
