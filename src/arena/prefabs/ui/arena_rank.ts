import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { list, popFrame } from '../../../ui/kit';
import { ArenaRankUI } from '../../arena_rank_ui';
import arenaRankCell from './arena_rank_cell';

export default function arenaRank(): Node {
  const players = list('scrollview', { y: -22, w: 596, h: 930, cell: arenaRankCell });
  return popFrame(
    'arena_rank',
    { title: 'ui.labelArenaRankNameBt', w: 660, h: 1050 },
    use(ArenaRankUI, { fastScrollView: players }),
    players,
  );
}
