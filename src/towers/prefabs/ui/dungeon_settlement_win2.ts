import type { Node } from '../../../engine/node';
import { pataChoiceDialog } from '../../pata/pata_choice_dialog';

/** A choice that was left open. */
export default (): Node => pataChoiceDialog('dungeon_settlement_win2');
