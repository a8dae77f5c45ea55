/*
 * Builds the dungeon's reset dialog from the shared one, with PataResetUI as view.
 */
import type { Node } from '../../../engine/node';
import { PataResetUI } from '../../pata/pata_reset_ui';
import { towerResetDialog } from '../../tower_reset_dialog';

export default (): Node => towerResetDialog('dungeon_enemy_cz', 'ui.labelDungeonEnemyCzTips', PataResetUI);
