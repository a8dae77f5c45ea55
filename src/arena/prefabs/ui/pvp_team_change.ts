/*
 * Builds the lineup editor for the arena team, with `PVPSoldierSettingUI` as its view.
 */
import { lineupEditor } from '../../../cards/lineup/lineup_editor';
import type { Node } from '../../../engine/node';
import { PVPSoldierSettingUI } from '../../pvp_lineup';

export default function pvpTeamChange(): Node {
  return lineupEditor('pvp_team_change', PVPSoldierSettingUI);
}
