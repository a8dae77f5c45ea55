import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText } from '../../../ui/kit';
import { FastScrollViewCell } from '../../../ui/widgets/fast_scroll_view_cell';
import { ArenaRankCellUI } from '../../arena_rank_cell_ui';

export default function arenaRankCell(): Node {
  const medals = [1, 2, 3].map((place) =>
    sprite(`medal${place}`, `images/arena/medal${place}`, { x: -240, w: 76, h: 76, active: false }),
  );
  const rank = plainText('label_rank', '', { x: -240, w: 96, h: 50, size: 40, color: look.heading });
  const head = sprite('head', '', { x: -146, y: 1, w: 76, h: 76 });
  const name = plainText('label_name', '', { x: 16, w: 220, h: 44, size: 32, align: 'left' });
  const detail = button('button_detail', {
    x: 212,
    w: 130,
    h: 70,
    color: 'blue',
    text: 'ui.labelArenaDetail',
  });
  const own = patch('own', 'images/cards/select', { w: 592, h: 112, active: false });
  return node(
    'arena_rank_cell',
    { w: 596, h: 118 },
    use(FastScrollViewCell),
    use(ArenaRankCellUI, {
      nameLabel: name,
      headSprite: head,
      medalNodeArray: medals.map((medal) => medal.node),
      rankLabel: rank,
      detailButton: detail,
      ownNode: own.node,
    }),
    patch('back', 'ui/sheet', { w: 588, h: 108 }),
    own,
    medals,
    rank,
    patch('frame', 'ui/quality1', { x: -146, w: 90, h: 90 }),
    head,
    name,
    detail,
  );
}
