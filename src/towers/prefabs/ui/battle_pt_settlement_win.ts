/*
 * Builds the gift choice that follows a victory in the hero's tower. `winners` has the form of a
 * lineup but returns the tower's hero alone.
 */
import { GameDefine } from '../../../data/game_define';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { giftChoiceDialog } from '../../gift_choice_dialog';
import { XbjqBattleVictoryUI } from '../../xbjq/xbjq_battle_victory_ui';

export default (): Node =>
  giftChoiceDialog('battle_pt_settlement_win', {
    view: use(XbjqBattleVictoryUI),
    winners: { getSoldierArray: () => [GameDefine.towerHero] },
  });
