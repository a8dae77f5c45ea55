/*
 * Lays out the ranking dialog, with the list of players above and the player's own place fixed
 * below it. Both are handed to ArenaRankUI.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { list, look, popFrame, text } from '../../../ui/kit';
import { ArenaRankUI } from '../../ranking/arena_rank_ui';
import { ownFrame, rankRow } from '../../ranking/rank_row';
import { RankRowUI } from '../../ranking/rank_row_ui';
import arenaRankCell from './arena_rank_cell';

export default function arenaRank(): Node {
  const players = list('scrollview', { y: 46, w: 596, h: 794, cell: arenaRankCell });
  // `rankRow` builds the row for this instance, and ArenaRankUI gets the same one to update the
  // player's place.
  const view = use(RankRowUI);
  const own = rankRow(
    'own_place',
    view,
    ownFrame(),
    text('caption', 'ui.labelMyRankName', { x: 212, w: 130, size: 30, color: look.heading }),
  );
  // The list ends at -351, so the row stays clear of it while the list scrolls.
  own.y = -430;
  return popFrame(
    'arena_rank',
    { title: 'ui.labelArenaRankNameBt', w: 660, h: 1050 },
    use(ArenaRankUI, { fastScrollView: players, ownRow: view }),
    players,
    own,
  );
}
