/*
 * Builds the dungeon's team editor from the shared lineup editor, with PataSoldierSettingUI as
 * view.
 */
import { lineupEditor } from '../../../cards/lineup/lineup_editor';
import type { Node } from '../../../engine/node';
import { PataSoldierSettingUI } from '../../pata/pata_lineup';

export default (): Node => lineupEditor('dungeon_team_change', PataSoldierSettingUI);
