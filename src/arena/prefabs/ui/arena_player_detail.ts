/*
 * Lays out the details of a ranked player: portrait, name and a board for the team.
 * ArenaRankPlayerPopUI gets the empty labels and nodes to fill.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { patch, plainText, popFrame, sectionTitle } from '../../../ui/kit';
import { ArenaRankPlayerPopUI } from '../../ranking/arena_rank_player_pop_ui';

export default function arenaPlayerDetail(): Node {
  const name = plainText('label_name', '', { x: 66, y: 228, w: 380, h: 54, size: 40, align: 'left' });
  const head = sprite('head', '', { x: -206, y: 230, w: 104, h: 104 });
  // Starts empty and is handed over as the parent for the soldiers.
  const soldiers = node('soldiers', {});
  // Both headings have the same place. This one starts hidden, so the heading for another player's
  // lineup shows unless the view swaps them.
  const own = sectionTitle('heading', 'ui.labelDungeonBt2', { y: 128, active: false });
  const other = sectionTitle('heading_other', 'ui.arenaOtherLineup', { y: 128 });
  return popFrame(
    'arena_player_detail',
    { title: 'ui.labelFunctionButtonArenaDetail', w: 680, h: 720 },
    use(ArenaRankPlayerPopUI, {
      nameLabel: name,
      headSprite: head,
      soldierRoot: soldiers,
      ownHeadingNode: own,
      otherHeadingNode: other,
    }),
    patch('frame', 'ui/quality1', { x: -206, y: 228, w: 120, h: 120 }),
    head,
    name,
    own,
    other,
    patch('lineup', 'ui/board', { y: -110, w: 630, h: 400 }, soldiers),
  );
}
