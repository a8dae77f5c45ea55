import type { Node } from '../../../engine/node';
import { pataChoiceDialog } from '../../pata/pata_choice_dialog';

/** Opens later if the player hasn't chosen right after the fight. */
export default (): Node => pataChoiceDialog('dungeon_settlement_win2');
