/*
 * Builds the result dialog for a won arena fight, with `PVPBattleVictoryUI` as its view.
 */
import type { Node } from '../../../engine/node';
import { PVPBattleVictoryUI } from '../../pvp_battle_victory_ui';
import { resultDialog } from '../../result_dialog';

export default function pvpSettlementWin(): Node {
  return resultDialog('pvp_settlement_win', true, PVPBattleVictoryUI);
}
