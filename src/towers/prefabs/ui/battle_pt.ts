import { battleScreen } from '../../../battle/battle_screen';
import { enumBattleType } from '../../../battle/battle_type';
import type { Node } from '../../../engine/node';

export default function battlePt(): Node {
  return battleScreen('battle_pt', enumBattleType.xbjq, { smallLane: { player: -200, enemy: 150 } });
}
