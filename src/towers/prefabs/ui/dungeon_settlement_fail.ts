import { defeatDialog } from '../../../battle/result/defeat_dialog';
import type { Node } from '../../../engine/node';
import { pataLineup } from '../../pata/pata_lineup';

/** The hint says that the next try has other enemies. */
export default function dungeonSettlementFail(): Node {
  return defeatDialog('dungeon_settlement_fail', { hint: 'ui.labelRetryTips', lineup: pataLineup });
}
