/*
 * Builds the hero tower's reset dialog from the shared one, with its own tips and XbjqResetUI as
 * its logic.
 */
import type { Node } from '../../../engine/node';
import { towerResetDialog } from '../../tower_reset_dialog';
import { XbjqResetUI } from '../../xbjq/xbjq_reset_ui';

export default (): Node => towerResetDialog('battle_pt_reset', 'ui.labelBattlePtResetTips', XbjqResetUI);
