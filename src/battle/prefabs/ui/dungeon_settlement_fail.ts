import type { Node } from '../../../engine/node';
import { defeatDialog } from '../../result/defeat_dialog';

/** In the tower another team waits for the next try. */
export default function dungeonSettlementFail(): Node {
  return defeatDialog('dungeon_settlement_fail', 'ui.labelRetryTips');
}
