/*
 * Builds the hero page for `GameDefine.arenaHero2` under the name arena_tab_card1.
 */
import { GameDefine } from '../../../data/game_define';
import type { Node } from '../../../engine/node';
import { heroPage } from '../../heroes/hero_view';

export default function arenaTabCard1(): Node {
  return heroPage('arena_tab_card1', GameDefine.arenaHero2);
}
