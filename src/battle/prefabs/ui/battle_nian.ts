import type { Node } from '../../../engine/node';
import { battleScreen } from '../../battle_screen';
import { enumBattleType } from '../../battle_type';

export default function battleNian(): Node {
  return battleScreen('battle_nian', enumBattleType.nian);
}
