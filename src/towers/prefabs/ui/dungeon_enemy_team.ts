/*
 * Builds a dialog that shows the current floor and the enemy soldiers on it. PataEnemySoldierUI
 * gets the floor label and the slot root, and the same two nodes are placed in the frame below.
 */
import { soldierSlots } from '../../../cards/lineup/soldier_slot';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, fitRow, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { closeDialog } from '../../../ui/ui_controller';
import { PataEnemySoldierUI } from '../../pata/pata_enemy_soldier_ui';

export default function dungeonEnemyTeam(): Node {
  // Starts empty and sits in a fitRow beside its caption, because the width of its text isn't
  // known here.
  const floor = plainText('label_floor', '', { size: 40, color: look.good });
  const soldiers = soldierSlots('soldiers');
  return popFrame(
    'dungeon_enemy_team',
    { title: 'ui.labelFunctionButtonDungeon2', w: 680, h: 720 },
    use(PataEnemySoldierUI, { soldierRoot: soldiers, currentLabel: floor }),
    fitRow('floor', { y: 246, room: 560 }, text('caption', 'ui.labelNowDungeonLayer', { size: 34 }), floor),
    patch('team', 'ui/board', { y: 18, w: 630, h: 392 }, soldiers),
    button('button_ok', { y: -264, w: 280, text: 'ui.labelDungeonButtonBattleName2', onClick: closeDialog }),
  );
}
