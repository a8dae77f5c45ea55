import type { Node } from '../../../engine/node';
import { actionBar } from '../../action_bar';
import { battleScreen } from '../../battle_screen';
import { enumBattleType } from '../../battle_type';

export default function battleFb(): Node {
  return battleScreen('battle_fb', enumBattleType.fuben, actionBar());
}
