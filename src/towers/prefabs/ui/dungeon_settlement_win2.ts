import type { Node } from '../../../engine/node';
import { pataChoiceDialog } from '../../pata/pata_choice_dialog';

/** The choice without the victory, if the player hasn't made it right after the fight. */
export default (): Node => pataChoiceDialog('dungeon_settlement_win2');
