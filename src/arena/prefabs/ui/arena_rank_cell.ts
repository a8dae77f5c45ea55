/*
 * Builds one row of the ranking list, with a button for the player's details.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button } from '../../../ui/kit';
import { FastScrollViewCell } from '../../../ui/widgets/fast_scroll_view_cell';
import { ArenaRankCellUI } from '../../ranking/arena_rank_cell_ui';
import { ownFrame, rankRow } from '../../ranking/rank_row';

export default function arenaRankCell(): Node {
  const detail = button('button_detail', {
    x: 212,
    w: 130,
    h: 70,
    color: 'blue',
    text: 'ui.labelArenaDetail',
  });
  // The same node goes to the view as `ownNode` and into the row, so the view can switch a frame
  // that is already in place.
  const own = ownFrame(false);
  const view = use(ArenaRankCellUI, { detailButton: detail, ownNode: own });
  return rankRow('arena_rank_cell', view, own, use(FastScrollViewCell), detail);
}
