/*
 * Builds the result dialog for a lost arena fight, with `PVPBattleDefeatUI` as its view.
 */
import type { Node } from '../../../engine/node';
import { PVPBattleDefeatUI } from '../../pvp_battle_defeat_ui';
import { resultDialog } from '../../result_dialog';

export default function pvpSettlementFail(): Node {
  return resultDialog('pvp_settlement_fail', false, PVPBattleDefeatUI);
}
