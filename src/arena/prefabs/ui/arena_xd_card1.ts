/*
 * Builds the hero dialog for `arenaHero2`, although the dialog's name ends in 1.
 */
import { GameDefine } from '../../../data/game_define';
import type { Node } from '../../../engine/node';
import { heroDialog } from '../../heroes/hero_view';

export default function arenaXdCard1(): Node {
  return heroDialog('arena_xd_card1', GameDefine.arenaHero2);
}
