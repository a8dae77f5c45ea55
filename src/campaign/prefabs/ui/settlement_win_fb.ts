/*
 * Builds a victory dialog from the shared `rewardVictory` layout, with `FubenVictoryUI` as its
 * view.
 */
import { rewardVictory } from '../../../battle/result/reward_victory';
import type { Node } from '../../../engine/node';
import { FubenVictoryUI } from '../../dungeon/fuben_victory_ui';

export default function settlementWinFb(): Node {
  return rewardVictory('settlement_win_fb', { view: FubenVictoryUI });
}
