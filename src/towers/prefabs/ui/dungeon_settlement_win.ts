import type { Node } from '../../../engine/node';
import { pataChoiceDialog } from '../../pata/pata_choice_dialog';

export default (): Node => pataChoiceDialog('dungeon_settlement_win', true);
