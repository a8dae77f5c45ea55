import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { giftChoiceDialog } from '../../gift_choice_dialog';
import { XbjqBattleVictoryUI } from '../../xbjq/xbjq_battle_victory_ui';

/** Opens later if the player hasn't chosen right after the fight. */
export default (): Node => giftChoiceDialog('battle_pt_settlement_win2', { view: use(XbjqBattleVictoryUI) });
