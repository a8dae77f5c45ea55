/*
 * Builds the hero dialog for `arenaHero1`, although the dialog's name ends in 2.
 */
import { GameDefine } from '../../../data/game_define';
import type { Node } from '../../../engine/node';
import { heroDialog } from '../../heroes/hero_view';

export default function arenaXdCard2(): Node {
  return heroDialog('arena_xd_card2', GameDefine.arenaHero1);
}
