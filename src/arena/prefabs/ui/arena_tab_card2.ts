/*
 * Builds the hero page for `GameDefine.arenaHero1` under the name arena_tab_card2.
 */
import { GameDefine } from '../../../data/game_define';
import type { Node } from '../../../engine/node';
import { heroPage } from '../../heroes/hero_view';

export default function arenaTabCard2(): Node {
  return heroPage('arena_tab_card2', GameDefine.arenaHero1);
}
