import { defeatDialog } from '../../../battle/result/defeat_dialog';
import type { Node } from '../../../engine/node';
import { pataLineup } from '../../pata/pata_lineup';

/**
 * The hints say that the next try has other enemies, and that new ages have stronger soldiers. Buildings don't strengthen
 * the army here.
 */
export default function dungeonSettlementFail(): Node {
  return defeatDialog('dungeon_settlement_fail', {
    buildingHint: 'ui.labelDungeonFailPromoteDesc1',
    hint: 'ui.labelRetryTips',
    lineup: pataLineup,
  });
}
