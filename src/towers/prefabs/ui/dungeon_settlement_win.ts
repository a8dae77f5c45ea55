/*
 * Builds the gift choice dialog for a victory, with the lineup included.
 */
import type { Node } from '../../../engine/node';
import { pataChoiceDialog } from '../../pata/pata_choice_dialog';
import { pataLineup } from '../../pata/pata_lineup';

export default (): Node => pataChoiceDialog('dungeon_settlement_win', pataLineup);
